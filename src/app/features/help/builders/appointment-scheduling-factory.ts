/*
 * Flattens an appointment record into plain amounts and a currency unit, leaving undefined what
 * the record lacks.
 */
import { ContextUnit } from '@core/models/context-unit';
import type { AppointmentSchedulingRecord } from '@core/models/distribution';
import type { AppointmentScheduling } from '../models/appointment-scheduling';

/**
 * Keyed by the member names of `ContextUnit`. An unknown code, or no price at all, finds nothing
 * and gives undefined.
 */
const UNITS = new Map<string | undefined, ContextUnit>(Object.entries(ContextUnit));

export class AppointmentSchedulingFactory {
  static create({ partnerUrl, price, discountPrice }: AppointmentSchedulingRecord): AppointmentScheduling {
    return {
      partnerUrl,
      priceAmount: price?.value,
      priceCurrencyCode: UNITS.get(price?.currencyCode),
      discountPrice: discountPrice?.value,
    };
  }
}
