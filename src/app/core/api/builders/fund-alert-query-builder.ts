/*
 * Turns the form of a fund alert into the bodies that create and change it; the first is the
 * second plus the fund's id.
 */
import type { FundAlertPostRequest, FundAlertPutRequest } from '../../models/demands';
import type { FundAlertChannel, FundAlertUnit } from '../../models/fund-values';

/** What the form of a fund alert holds. */
export interface FundAlertFormData {
  fundId: number;
  channel: FundAlertChannel;
  topValue?: number | null;
  lowValue?: number | null;
  unit: FundAlertUnit;
  /** "YYYY-MM-DDT00:00:00" */
  expirationDate: string;
}

export class FundAlertQueryBuilder {
  static buildPostQuery(form: FundAlertFormData): FundAlertPostRequest {
    return { fundId: form.fundId, ...this.buildPutQuery(form) };
  }

  static buildPutQuery({
    channel,
    topValue,
    lowValue,
    unit,
    expirationDate,
  }: FundAlertFormData): FundAlertPutRequest {
    // An empty limit passes through as null or undefined, so both limits can be absent in one
    // condition.
    return { channel, condition: { higherValue: topValue, lowerValue: lowValue, unit }, expirationDate };
  }
}
