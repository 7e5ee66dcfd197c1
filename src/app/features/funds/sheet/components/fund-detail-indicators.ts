/*
 * Draws the three indicator tiles of a fund: its asset class, its level of risk and its investment
 * period. The tiles share a stylesheet and a shape, with a name that explains itself in a tooltip
 * above a value. They hold no state of their own; inputs decide the content, and two of them also
 * change their layout on desktop.
 */
import { Component, computed, inject, input } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import type { AssetClass, InvestmentPeriodUnit } from '@core/models/fund-values';
import { AssetsClass } from '@design-system/directives/assets-class';
import { TooltipText } from '@design-system/feedback/tooltip-text';
import { PeriodUnitPipe } from '@design-system/formatters/period-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ProductHelper } from '@widgets/savings/product-helper';
import { range } from 'es-toolkit';

/**
 * The class name is appended to translation keys for both the value and the tooltip, so a new
 * class needs its texts under both prefixes.
 */
@Component({
  selector: 'app-fund-detail-assets-class',
  imports: [AssetsClass, Icon, TooltipText, TranslatePipe],
  styleUrl: './fund-detail-indicators.css',
  template: `
    @let name = 'component.common.assets-class.' + assetsClass();
    <div class="tile" [appAssetsClass]="assetsClass()" [isBackground]="true">
      <p class="name" [appAssetsClass]="assetsClass()">
        <app-icon name="donut_large" size="sm" />
        <app-tooltip-text
          class="min-w-0"
          text="component.fund.assets-class"
          [title]="name"
          [content]="'component.fund.tooltips.assets-class.' + assetsClass()"
          [matTooltipClass]="'tq5-theme-assets-class-' + colorKey()"
        />
      </p>
      <p class="value tq5-component-heading large" [appAssetsClass]="assetsClass()">{{ name | translate }}</p>
    </div>
  `,
})
export class FundDetailAssetsClass {
  readonly assetsClass = input.required<AssetClass>();

  /**
   * A Material tooltip is rendered in an overlay, outside the tile, so the tile's colours do not
   * reach it. This key completes the name of the theme class passed to the tooltip instead.
   */
  protected readonly colorKey = computed(() => ProductHelper.getAssetsClassColorKeys()[this.assetsClass()]);
}

/**
 * On desktop, the scale is written out from 1 to 7 with the fund's level enlarged; the other
 * numbers are hidden from screen readers, which would otherwise read the whole scale. Elsewhere,
 * bars stand for the scale: level 4 colours the first four of seven, and their heights grow from
 * 0.25rem for level 1 to 1rem for level 7.
 */
@Component({
  selector: 'app-fund-detail-assets-level-of-risk',
  imports: [Icon, TooltipText],
  styleUrl: './fund-detail-indicators.css',
  template: `
    <div class="tile shadow-xs">
      <p class="name soft">
        <app-icon name="tq5:risk" size="sm" />
        <app-tooltip-text
          class="min-w-0"
          text="component.fund.level-of-risk"
          title="component.fund.level-of-risk"
          content="component.fund.tooltips.level-of-risk"
        />
      </p>
      @if (media.isDesktop()) {
        <p class="value justify-between">
          @for (level of levelsOfRisk; track level) {
            @if (level === levelOfRisk()) {
              <span class="tq5-component-heading large">{{ level }}</span>
            } @else {
              <span class="soft" aria-hidden="true">{{ level }}</span>
            }
          }
        </p>
      } @else {
        <p class="value">
          <span class="mr-2 flex items-end gap-0.5 md:order-last md:mr-0 md:ml-2" aria-hidden="true">
            @for (level of levelsOfRisk; track level) {
              <span
                class="w-1 rounded-full"
                [class]="level <= levelOfRisk() ? 'bg-primary-600' : 'bg-grey-50'"
                [style.height.rem]="(level + 1) / 8"
              ></span>
            }
          </span>
          <span class="tq5-component-heading large">{{ levelOfRisk() }}</span>
          <span class="soft"> / {{ maxLevelOfRisk }}</span>
        </p>
      }
    </div>
  `,
})
export class FundDetailAssetsLevelOfRisk {
  /**
   * Expected to be a whole number from 1 to 7: on desktop, another value matches no entry of the
   * scale and would not be shown.
   */
  readonly levelOfRisk = input.required<number>();

  protected readonly media = inject(MediaProvider);
  protected readonly maxLevelOfRisk = 7;
  /**
   * The end of `range` is excluded, hence the + 1: `range(1, 8)` gives 1 to 7.
   */
  protected readonly levelsOfRisk = range(1, this.maxLevelOfRisk + 1);
}

/**
 * The icon stands beside the value on desktop and beside the name elsewhere. The count is used
 * twice: printed as the figure, and passed to the pipe with the unit to word what follows it.
 */
@Component({
  selector: 'app-fund-detail-assets-duration',
  imports: [Icon, PeriodUnitPipe, TooltipText],
  styleUrl: './fund-detail-indicators.css',
  template: `
    <div class="tile shadow-xs">
      <p class="name soft">
        @if (!media.isDesktop()) {
          <app-icon name="tq5:duration" size="sm" />
        }
        <app-tooltip-text
          class="min-w-0"
          text="component.fund.duration"
          title="component.fund.duration"
          content="component.fund.tooltips.duration"
        />
      </p>
      <p class="value">
        @if (media.isDesktop()) {
          <app-icon class="self-center" name="tq5:duration" size="sm" />
        }
        <span class="tq5-component-heading large">{{ count() }}</span>
        <span class="soft"> {{ count() | periodUnit: unit() }}</span>
      </p>
    </div>
  `,
})
export class FundDetailAssetsDuration {
  readonly count = input.required<number>();
  readonly unit = input.required<InvestmentPeriodUnit>();

  protected readonly media = inject(MediaProvider);
}
