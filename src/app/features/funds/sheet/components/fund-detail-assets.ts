/*
 * Renders two optional sections from one input: the indicator tiles and the list of performances.
 * A tile appears when its value is present, and the heading above the tiles when at least one of
 * the three does. The two fields of the investment period are first joined into `duration`, so
 * that its tile gets both or is left out. With neither section, the host has no content and its
 * `empty:hidden` class takes it out of the layout.
 */
import { Component, computed, input } from '@angular/core';
import { TitleCasePipe } from '@design-system/formatters/title-case-pipe';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';
import type { FundDetailAssets } from '../models/fund-detail';
import { FundDetailAssetsPerfs } from './fund-detail-assets-perfs';
import {
  FundDetailAssetsClass,
  FundDetailAssetsDuration,
  FundDetailAssetsLevelOfRisk,
} from './fund-detail-indicators';

/** What kind of fund it is, and how it has done. */
@Component({
  selector: 'app-fund-detail-assets',
  imports: [
    FundDetailAssetsClass,
    FundDetailAssetsDuration,
    FundDetailAssetsLevelOfRisk,
    FundDetailAssetsPerfs,
    Heading,
    TitleCasePipe,
    TranslatePipe,
  ],
  host: { class: 'flex flex-col gap-7 empty:hidden' },
  template: `
    @if (fundDetailAssets(); as assets) {
      @if (assets.assetsClass || assets.levelOfRisk || duration()) {
        <section>
          <app-heading variant="h3">{{ 'component.fund.indicators' | translate | titlecase }}</app-heading>
          <div class="flex flex-col gap-2.5 md:grid md:grid-cols-3">
            @if (assets.assetsClass; as assetsClass) {
              <app-fund-detail-assets-class [assetsClass]="assetsClass" />
            }
            @if (assets.levelOfRisk; as levelOfRisk) {
              <app-fund-detail-assets-level-of-risk [levelOfRisk]="levelOfRisk" />
            }
            @if (duration(); as duration) {
              <app-fund-detail-assets-duration [count]="duration.count" [unit]="duration.unit" />
            }
          </div>
        </section>
      }
      @if (assets.performances.length) {
        <section>
          <app-heading variant="h3">{{ 'component.fund.performances' | translate | titlecase }}</app-heading>
          <app-fund-detail-assets-perfs [performances]="assets.performances" />
        </section>
      }
    }
  `,
})
export class FundDetailAssetsComponent {
  readonly fundDetailAssets = input<FundDetailAssets>();

  protected readonly duration = computed(() => {
    // The `{}` lets the destructuring run while the input has no value; both names are then
    // undefined.
    const { minimumInvestmentPeriod: count, periodUnit: unit } = this.fundDetailAssets() ?? {};
    // The type check keeps a count of 0, which a truthiness test would drop: 0 with a unit still
    // gives an object, so the tile shows. A count without a unit gives undefined.
    return typeof count === 'number' && unit ? { count, unit } : undefined;
  });
}
