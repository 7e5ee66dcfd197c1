/*
 * Takes the first video among a fund's documents and passes on its URL; without documents or
 * without a video the result is undefined.
 */
import { Injectable } from '@angular/core';
import type { FundRecord } from '@core/models/fund';
import { FundCode } from '@core/models/fund-values';
import type { FundDetailPresentation } from '../models/fund-detail';

@Injectable({ providedIn: 'root' })
export class FundDetailPresentationViewModel {
  buildFundDetailPresentation({ documents }: FundRecord): FundDetailPresentation | undefined {
    const video = documents?.find(({ type }) => type === FundCode.VIDEO);
    return video && { url: video.url };
  }
}
