/*
 * Shows two parts of the fund sheet, the asset details and the download of past values, on fixed
 * data. The history store is replaced by an object that answers with a constant CSV text.
 */
import { Component } from '@angular/core';
import { FundDetailAssetsComponent } from '@features/funds/sheet/components/fund-detail-assets';
import { FundDetailDownloadVl } from '@features/funds/sheet/components/fund-detail-download-vl';
import { FundHistoryStore } from '@features/funds/sheet/data/fund-history-store';
import type { FundDetailAssets } from '@features/funds/sheet/models/fund-detail';
import dayjs from 'dayjs';
import { of } from 'rxjs';
import { OnDesktop } from '../on-desktop';
import { GalleryState } from '../state';

/**
 * A header and two rows separated by semicolons; the dates are the two ends of dateRange.
 */
const CSV = 'Date;Value\n2026-03-26;48.7511\n2026-03-27;48.9034\n';

/**
 * The replaced method ignores its arguments, so changing the fund or the range leaves the CSV as
 * it is.
 */
@Component({
  imports: [FundDetailAssetsComponent, FundDetailDownloadVl, GalleryState, OnDesktop],
  providers: [{ provide: FundHistoryStore, useValue: { getFundHistoryCsv: () => of(CSV) } }],
  template: `
    <app-gallery-state name="app-fund-detail-assets on a desktop">
      <app-fund-detail-assets appOnDesktop [fundDetailAssets]="assets" />
    </app-gallery-state>
    <app-gallery-state name="app-fund-detail-download-vl, outside the phone app">
      <app-fund-detail-download-vl [fundId]="1" [dateRange]="dateRange" />
    </app-gallery-state>
  `,
})
export default class FundSheetSection {
  /**
   * Keep in step with the dates in CSV, as nothing links the two.
   */
  protected readonly dateRange = { startDate: dayjs('2026-03-26'), endDate: dayjs('2026-03-27') };
  /**
   * The performances cover a gain, zero and a loss.
   */
  protected readonly assets: FundDetailAssets = {
    assetsClass: 'OBLIGATIONS',
    levelOfRisk: 2,
    minimumInvestmentPeriod: 3,
    periodUnit: 'YEAR',
    performances: [
      { label: 'Sur 1 an', percentagePerformance: 2.4 },
      { label: 'Sur 3 ans', percentagePerformance: 0 },
      { label: 'Sur 5 ans', percentagePerformance: -1.15 },
    ],
  };
}
