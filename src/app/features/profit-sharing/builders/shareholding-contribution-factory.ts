import type { ShareholdingContributionRecord } from '@core/models/transaction';
import type { ShareholdingContribution } from '../models/shareholding';

export class ShareholdingContributionFactory {
  static buildContribution({
    maximum,
    received,
    remaining,
  }: ShareholdingContributionRecord): ShareholdingContribution {
    return {
      maximum: maximum?.value,
      received: received?.value,
      remaining: remaining?.amount?.value,
      paymentNeeded: remaining?.paymentNeeded?.value,
    };
  }
}
