import type { Account } from '../account';
import { Aggregation } from '../aggregation';

export interface AggregationData {
  readonly aggregation: Aggregation;
}

export const createAggregationData = ({ name, portfolio }: Account): AggregationData => {
  const aggregation = new Aggregation(portfolio.today, name === 'camille');
  // His company's foundation asks for gifts.
  if (name === 'georges') aggregation.products.push({ id: 'donlumo', status: 'notStarted' });
  return { aggregation };
};
