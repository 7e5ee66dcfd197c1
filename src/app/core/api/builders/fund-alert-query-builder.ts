import type { FundAlertPostRequest, FundAlertPutRequest } from '../../models/demands';
import type { FundAlertUnit } from '../../models/fund-values';

/** What the form of a fund alert holds. */
export interface FundAlertForm {
  fundId: string;
  /** "EMAIL" or "SMS". */
  channel: string;
  topValue?: number;
  lowValue?: number;
  unit: FundAlertUnit;
  /** "YYYY-MM-DDT00:00:00" */
  expirationDate: string;
}

export class FundAlertQueryBuilder {
  static buildPostQuery(form: FundAlertForm): FundAlertPostRequest {
    return { fundId: form.fundId, ...this.buildPutQuery(form) };
  }

  static buildPutQuery({
    channel,
    topValue,
    lowValue,
    unit,
    expirationDate,
  }: FundAlertForm): FundAlertPutRequest {
    return { channel, condition: { higherValue: topValue, lowerValue: lowValue, unit }, expirationDate };
  }
}
