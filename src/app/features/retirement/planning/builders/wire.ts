/*
 * Wraps numbers as euro amounts, turns texts into days, and converts both back; absent amounts,
 * empty texts and absent days give undefined, while an absent number still gives an amount.
 */
import type { Dayjs } from 'dayjs';
import { DateHelper } from '@core/helpers/date-helper';
import type { Amount } from '@core/models/common';
import { Currency } from '../models/retirement-values';

export const euros = (value?: number): Amount => ({ value, currencyCode: Currency.EUR });

export const valueOf = (amount?: Amount | null): number | undefined => amount?.value ?? undefined;

export const readDay = (text?: string): Dayjs | undefined => (text ? DateHelper.createDate(text) : undefined);

export const writeDay = (day?: Dayjs): string | undefined => day && DateHelper.formatYYYYMMDD(day);
