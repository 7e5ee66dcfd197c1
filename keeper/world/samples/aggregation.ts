import type { Account } from '../account';
import { Aggregation } from '../aggregation';

export interface AggregationData {
  readonly aggregation: Aggregation;
}

export const createAggregationData = ({ name, portfolio }: Account): AggregationData => ({
  aggregation: new Aggregation(portfolio.today, name === 'camille'),
});
