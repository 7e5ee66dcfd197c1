/*
 * Shows a fund's asset class under a label with an explanatory tooltip, or nothing without a
 * class. `freeWording` decides both texts, so the name and its explanation switch together.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { escapeHtml } from '@core/helpers/escape-html';
import { AssetClass } from '@core/models/fund-values';
import { AssetsClass } from '@design-system/directives/assets-class';
import { TextEllipsis } from '@design-system/directives/text-ellipsis';
import { InvestmentOptionFundDetailLabel } from '../../public-ui/option/investment-option-fund-detail-label';

@Component({
  selector: 'app-fund-assets-class',
  imports: [AssetsClass, InvestmentOptionFundDetailLabel, TextEllipsis, TranslatePipe],
  host: { class: 'block max-w-48 empty:hidden' },
  template: `
    @if (assetsClass(); as assetsClass) {
      <app-investment-option-fund-detail-label
        label="component.fund.assets-class"
        [tooltip]="explanation()"
      />
      @if (freeWording(); as wording) {
        <p class="caps tq5-theme-p2-bold" appTextEllipsis>{{ wording }}</p>
      } @else {
        <p class="caps tq5-theme-p2-bold" [appAssetsClass]="assetsClass">
          {{ 'component.common.assets-class.' + assetsClass | translate }}
        </p>
      }
    }
  `,
})
export class FundAssetsClass {
  readonly assetsClass = input<AssetClass | null>();
  /** Replaces the name of the class AUTRE. */
  readonly otherAssetsClass = input<string>();

  /**
   * The wording counts only for AUTRE. If AUTRE comes without one, the name and the tooltip fall
   * back to the translations for that class.
   */
  protected readonly freeWording = computed(() =>
    this.assetsClass() === AssetClass.AUTRE ? this.otherAssetsClass() : undefined,
  );
  /** A tooltip shows HTML, and the free wording is another keeper's plain text. */
  protected readonly explanation = computed(() => {
    const wording = this.freeWording();
    // Only the tooltip needs the escaping. The template inserts the raw wording by interpolation,
    // which Angular renders as text, so escaping it there as well would show the entities to the
    // reader.
    return wording ? escapeHtml(wording) : `component.fund.tooltips.assets-class.${this.assetsClass()}`;
  });
}
