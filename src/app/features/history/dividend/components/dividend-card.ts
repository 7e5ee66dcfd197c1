/*
 * Lays out the calculation of a dividend in up to two blocks: the issuing fund with units and
 * gross figures, then the receiving fund with the net result. The figures come ready from the view
 * model, signs included, and DetailRow formats them and drops the rows without a value. What is
 * computed here is whether the money moves to another fund, which adds a caption above each fund,
 * and the tooltip of the gross dividend.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { TranslatePipe } from '@ngx-translate/core';
import { HistoryTexts } from '../../builders/history-texts';
import { DetailCard } from '../../detail/detail-card';
import { DetailRow } from '../../detail/detail-row';
import type { DividendCardVm } from '../models/dividend-detail-vm';

/** How the dividend comes about, from the fund that paid it to the fund that received it. */
@Component({
  selector: 'app-dividend-card',
  imports: [DetailCard, DetailRow, TranslatePipe],
  host: { class: 'tq5-component-dividend-card block' },
  template: `
    @let card = dividendCard();
    <app-detail-card>
      <header class="mb-1">
        @if (changesFund()) {
          <p class="soft m-0 text-sm">{{ 'component.history.from-placement' | translate }}</p>
        }
        <h3 class="caps m-0 text-sm font-bold text-primary-600">{{ card.issuingFundLabel }}</h3>
      </header>
      <dl class="rows m-0">
        <div
          appDetailRow
          label="component.history.dividend.initial-units"
          format="units"
          [value]="card.initialUnits"
          [strong]="true"
        ></div>
        <div
          appDetailRow
          label="component.history.dividend.dividend-per-unit"
          format="exactAmount"
          [value]="card.dividendPerUnit"
        ></div>
        <div
          appDetailRow
          label="component.history.dividend.gross-dividend"
          format="amount"
          [value]="card.grossDividend"
          tooltipTitle="component.history.dividend.tooltip.gross-dividend.title"
          [tooltip]="grossDividendTooltipData()"
        ></div>
        <div
          appDetailRow
          label="component.history.dividend.social-contribution"
          format="amount"
          [value]="card.socialContribution"
        ></div>
        <div
          appDetailRow
          label="component.history.dividend.mandatory-contribution"
          format="amount"
          [value]="card.mandatoryContribution"
        ></div>
      </dl>
      @if (card.receivingFundLabel !== null) {
        <hr class="divider my-4" />
        <header class="mb-1">
          @if (changesFund()) {
            <p class="soft m-0 text-sm">{{ 'component.history.to-placement' | translate }}</p>
          }
          <h3 class="caps m-0 text-sm font-bold text-primary-600">{{ card.receivingFundLabel }}</h3>
        </header>
        <dl class="rows m-0">
          <div
            appDetailRow
            label="component.history.dividend.net-dividend"
            format="amount"
            [value]="card.netDividend"
            [strong]="true"
          ></div>
          <div
            appDetailRow
            label="component.history.dividend.dividend-units"
            format="units"
            [value]="card.dividendUnits"
          ></div>
        </dl>
      }
    </app-detail-card>
  `,
})
export class DividendCard {
  /**
   * A null receivingFundLabel removes the whole second block, so a net dividend of 41.2 is not
   * shown without a receiving fund.
   */
  readonly dividendCard = input.required<DividendCardVm>();

  private readonly texts = inject(HistoryTexts);
  /**
   * Injected because the pipe is called from code, for the tooltip, and not from the template.
   */
  private readonly contextUnit = inject(ContextUnitPipe);

  /**
   * Both conditions are needed. A paid dividend without a receiving fund also has fundsAreTheSame
   * false, and only the check of reinvested keeps the "from" caption away from it. A reinvested
   * dividend whose receiving fund is absent does get that caption, without the second one.
   */
  protected readonly changesFund = computed(
    () => this.dividendCard().reinvested && !this.dividendCard().fundsAreTheSame,
  );
  /**
   * Null leaves the tooltip out. The view model already turns a contribution of 0 into null, so
   * the text appears only where there is a contribution to explain. A contribution of 12.5 arrives
   * here as -12.5, and the amount is formatted from that negative value before it is put into the
   * text. The result is translated already, which DetailRow accepts as well as a key.
   */
  protected readonly grossDividendTooltipData = computed(() => {
    const { socialContribution } = this.dividendCard();
    if (socialContribution === null) return null;
    const amount = this.contextUnit.transform(socialContribution);
    return this.texts.get('dividend.tooltip.gross-dividend.content', { amount });
  });
}
