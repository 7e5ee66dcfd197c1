import type { ContextUnit } from '@core/models/context-unit';

/** An offer to talk to an adviser of a partner. */
export interface AppointmentScheduling {
  partnerUrl: string;
  priceAmount?: number | null;
  priceCurrencyCode?: ContextUnit;
  /** Absent without a discount. */
  discountPrice?: number | null;
}
