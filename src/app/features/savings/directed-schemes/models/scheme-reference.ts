import type { SavingsInvestmentOptionVm } from '../../models/savings';

/** The scheme that the employee has touched. An item knows its id; the list adds the plan's. */
export type SchemeReference = Pick<SavingsInvestmentOptionVm, 'directedSchemeId' | 'productId'>;

export const isProfiledScheme = ({ managementType }: SavingsInvestmentOptionVm): boolean =>
  managementType === 'PROFILED';
