import type { InvestmentDemandStatus } from '@core/models/payment-values';
import { NO_DATE, type RecurringInvestmentVm } from '../models/recurring-investment';

type Dates = Pick<RecurringInvestmentVm, 'status' | 'nextLevyDate' | 'suspensionDate'>;

const STATUS_CLASSES: Partial<Record<InvestmentDemandStatus, string>> = {
  IN_PROGRESS: 'in-progress info',
  SUSPENDED: 'suspended warning',
};

/** The status's badge. */
export const getStatusClass = (status: InvestmentDemandStatus): string => STATUS_CLASSES[status] ?? '';

/** When the payment is next withdrawn, or since when it is suspended. `label` ends the row's text key. */
export function getDateRow({
  status,
  nextLevyDate,
  suspensionDate,
}: Dates): { label: string; date: string } | null {
  if (status === 'SUSPENDED')
    return suspensionDate ? { label: 'suspension-date', date: suspensionDate } : null;
  return nextLevyDate && nextLevyDate !== NO_DATE ? { label: 'next-levy-date', date: nextLevyDate } : null;
}
