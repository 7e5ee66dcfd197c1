/*
 * Draws one transaction, as a table row on a tablet and as a card with its own headings otherwise.
 * Both layouts render the amount through the same inner template, so its format and its fallback
 * text cannot drift apart. That template tests the formatted figure and not the amount itself, so
 * a value that formats to nothing shows the fallback text.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import type { Amount } from '@core/models/common';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * Shared with the table, so that the tablet header and the phone cards name the codes alike.
 */
export const codesHeading = (isIfu: boolean): string =>
  isIfu
    ? 'component.tax-information.transaction-ifu-correspondence-codes'
    : 'component.tax-information.transaction-correspondence-codes';

@Component({
  selector: 'app-transaction-table-row-component',
  imports: [ContextNumberPipe, NgTemplateOutlet, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (media.isTablet()) {
      <div class="grid grid-cols-[2fr_1fr_1fr] items-baseline gap-4 py-3.5" role="row">
        <span role="cell">{{ label() }}</span>
        <span class="text-right" role="cell"><ng-container [ngTemplateOutlet]="value" /></span>
        <span class="text-right font-bold" role="cell">{{ codes() }}</span>
      </div>
    } @else {
      <div class="tq5-theme-layer-xs px-4 py-3.5">
        <p class="m-0 font-bold">{{ label() }}</p>
        <hr class="divider" />
        <dl class="rows m-0">
          <div>
            <dt>
              {{ 'component.tax-information.transaction-amount' | translate }}
              <sup>{{ 'component.tax-information.transaction-amount-superscript' | translate }}</sup>
            </dt>
            <dd><ng-container [ngTemplateOutlet]="value" /></dd>
          </div>
          <div>
            <dt>
              {{ codesHeading(isIfu()) | translate }}
              <sup>{{
                'component.tax-information.transaction-correspondence-codes-superscript' | translate
              }}</sup>
            </dt>
            <dd>{{ codes() }}</dd>
          </div>
        </dl>
      </div>
    }
    <ng-template #value>
      @if (amount()?.value | contextNumber: '1.2-2'; as figure) {
        <span class="amount font-bold">{{ figure }} {{ amount()?.currencyCode }}</span>
      } @else {
        <span class="soft text-sm font-normal">{{ noAmountText() | translate }}</span>
      }
    </ng-template>
  `,
})
export class TransactionTableRowComponent {
  readonly label = input<string>();
  readonly amount = input<Amount>();
  readonly correspondenceCodes = input<readonly string[]>();
  readonly isIfu = input(false);

  protected readonly media = inject(MediaProvider);
  protected readonly codesHeading = codesHeading;
  /**
   * `||` and not `??`, because an empty list joins to an empty string, which must give the dash as
   * well. Codes A and B give "A / B".
   */
  protected readonly codes = computed(() => this.correspondenceCodes()?.join(' / ') || '–');
  /**
   * The key is put together from two choices, so four translations must exist: with or without
   * `ifu`, ending in `mobile` or `web`. A search for a full key will not lead here. The ending
   * depends on `isMobile`, while the layout of the row depends on `isTablet`.
   */
  protected readonly noAmountText = computed(() => {
    const layout = this.media.isMobile() ? 'mobile' : 'web';
    return this.isIfu()
      ? `component.tax-information.transaction-ifu-no-amount-${layout}`
      : `component.tax-information.transaction-no-amount-${layout}`;
  });
}
