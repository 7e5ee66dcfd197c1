/*
 * Flattens a project record, leaving the product's displayable code undefined where there is no
 * product.
 */
import type { AdviceProjectRecord } from '@core/models/advice';
import type { AdviceProject } from '../models/advice';

export const toProject = ({ aim, horizon, id, product }: AdviceProjectRecord): AdviceProject => ({
  aim,
  horizon,
  id,
  productDisplayableCode: product?.displayableCode,
});
