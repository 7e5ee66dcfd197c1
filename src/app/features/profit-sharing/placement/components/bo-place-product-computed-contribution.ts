/*
 * Lists the employer's computed contributions, one row for the share offer and one for the other
 * funds, and adds a ceiling notice when the latter is exactly zero. The share operation comes from
 * the facade and only affects the first row's label.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { ShareholdingFacade } from '../../data/shareholding-facade';
import { BoContributionTooltip } from './bo-contribution-tooltip';

const TEXTS = 'component.transaction.bo.place.contribution';

/** What the employer would add to the amounts entered. */
@Component({
  selector: 'app-bo-place-product-computed-contribution',
  imports: [BoContributionTooltip, ContextUnitPipe, EscapeHtmlPipe, ExternalLinks, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (rows().length) {
      <dl class="rows">
        @for (row of rows(); track $index) {
          <div>
            <dt>
              {{ row.label | translate }} <app-bo-contribution-tooltip (opened)="tooltipClick.emit()" />
            </dt>
            <dd class="amount gain">+ {{ row.amount | contextUnit }}</dd>
          </div>
        }
      </dl>
    }
    @if (employerContribution() === 0) {
      <p
        class="soft tq5-theme-p2 pt-1"
        [appExternalLinks]="ceilingReached() | translate: ({ productCode: productCode() } | escapeHtml)"
      ></p>
    }
  `,
})
export class BoPlaceProductComputedContribution {
  /**
   * Zero and undefined differ: 0 shows the ceiling notice, undefined shows neither a row nor the
   * notice.
   */
  readonly employerContribution = input<number>();
  readonly shareHoldingContribution = input<number>();
  readonly productCode = input<string>();
  readonly tooltipClick = output();

  private readonly operation = toSignal(inject(ShareholdingFacade).currentOperation$);

  /**
   * Rows without a positive amount are dropped at the end. With 50 on shares and 120 elsewhere
   * there are two rows, the second worded for the other funds; with 0 and 120 a single row
   * remains, with the general wording. With 50 and 0 the share row stands above the ceiling
   * notice.
   */
  protected readonly rows = computed(() => {
    const onShares = this.shareHoldingContribution() ?? 0;
    const operation = this.operation();
    const shares = operation?.hasSocialShares ? 'social-share' : 'stock-share';
    return [
      { label: operation ? `${TEXTS}.shareholding.computed.${shares}` : '', amount: onShares },
      {
        label: `${TEXTS}.employer.${onShares > 0 ? 'computed-other-funds' : 'computed'}`,
        amount: this.employerContribution() ?? 0,
      },
    ].filter(({ amount }) => amount > 0);
  });
  /**
   * The product wording needs a code to insert, so without one the general sentence is chosen.
   */
  protected readonly ceilingReached = computed(
    () =>
      `${TEXTS}.employer.${this.productCode() ? 'total-ceiling-reached-product' : 'total-ceiling-reached'}`,
  );
}
