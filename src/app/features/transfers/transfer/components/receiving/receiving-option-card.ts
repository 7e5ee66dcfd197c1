/*
 * Lays out one option of a receiving plan, with the field for its share of the transfer. A fund
 * gets a link and its characteristics, and risk level, horizon and sustainability appear only when
 * they have a usable value; any other type takes the layout of a scheme, disabled unless it is
 * subscribed. The same control and unit feed the field in both layouts. The card keeps no figures
 * itself: typing changes the parent's control, and a click on the fund link goes out through the
 * event bus.
 */
import { Component, inject, input, model } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { EventBus } from '@core/events/event-bus';
import type { ContextUnit } from '@core/models/context-unit';
import { isRiskLevel, type PerformancePeriod } from '@features/funds/public';
import { FundAssetsFormLabel } from '@features/funds/public-ui/fund-assets-form-label';
import { InvestmentOption } from '@features/funds/public-ui/option/investment-option';
import { InvestmentOptionAmounts } from '@features/funds/public-ui/option/investment-option-amounts';
import { InvestmentOptionFundAssetClass } from '@features/funds/public-ui/option/investment-option-fund-asset-class';
import { InvestmentOptionFundDetail } from '@features/funds/public-ui/option/investment-option-fund-detail';
import { InvestmentOptionFundHorizon } from '@features/funds/public-ui/option/investment-option-fund-horizon';
import { InvestmentOptionFundLink } from '@features/funds/public-ui/option/investment-option-fund-link';
import { InvestmentOptionFundPerformances } from '@features/funds/public-ui/option/investment-option-fund-performances';
import { InvestmentOptionFundRiskLevel } from '@features/funds/public-ui/option/investment-option-fund-risk-level';
import { InvestmentOptionFundSfdr } from '@features/funds/public-ui/option/investment-option-fund-sfdr';
import { InvestmentOptionGridDetail } from '@features/funds/public-ui/option/investment-option-grid-detail';
import type { ReceivingInvestmentOptionVM, ReceivingProductVM } from '../../../models/transfer-options';

/** A fund or a directed scheme with its field. A scheme that is not subscribed has none, and says why. */
@Component({
  selector: 'app-receiving-option-card',
  imports: [
    FundAssetsFormLabel,
    InvestmentOption,
    InvestmentOptionAmounts,
    InvestmentOptionFundAssetClass,
    InvestmentOptionFundDetail,
    InvestmentOptionFundHorizon,
    InvestmentOptionFundLink,
    InvestmentOptionFundPerformances,
    InvestmentOptionFundRiskLevel,
    InvestmentOptionFundSfdr,
    InvestmentOptionGridDetail,
  ],
  host: { class: 'block' },
  template: `
    @let line = option();
    @let isFund = line.type === 'FUND';
    <app-investment-option [name]="line.label">
      @if (isFund) {
        <app-investment-option-fund-link (click)="onFundClick()" />
      }
      @if (line.savingsAmount) {
        <app-investment-option-amounts [amount]="line.savingsAmount" [gainOrLosses]="line.gainOrLoss" />
      }
      @if (isFund) {
        <app-investment-option-fund-detail>
          <app-investment-option-fund-asset-class class="w-30" [assetClass]="line.assetClass" />
          @if (isRiskLevel(line.riskLevel)) {
            <app-investment-option-fund-risk-level [level]="line.riskLevel" />
          }
          <app-investment-option-fund-performances
            class="min-w-42"
            [values]="line.performances"
            [(period)]="period"
          />
          @if (line.horizon; as horizon) {
            <app-investment-option-fund-horizon [period]="horizon" />
          }
          @if (line.esgAllocation; as esgAllocation) {
            <app-investment-option-fund-sfdr [esgAllocation]="esgAllocation" />
          }
          <app-fund-assets-form-label
            appInvestmentOptionControl
            [control]="control()"
            [formUnit]="unit()"
            [fundTitle]="line.label"
          />
        </app-investment-option-fund-detail>
      } @else {
        <app-investment-option-grid-detail
          [productCode]="product().displayableCode ?? product().code ?? ''"
          [dateType]="line.directedSchemeDateType ?? 'horizon'"
          [disabled]="!line.directedSchemeSubscribed"
        >
          <app-fund-assets-form-label
            appInvestmentOptionControl
            [control]="control()"
            [formUnit]="unit()"
            [fundTitle]="line.label"
          />
        </app-investment-option-grid-detail>
      }
    </app-investment-option>
  `,
})
export class ReceivingOptionCard {
  /**
   * Gives the scheme layout its product code, the displayable one before the plain one, and gives
   * the fund event its plan title.
   */
  readonly product = input.required<ReceivingProductVM>();
  /**
   * Savings already held are shown only when the amount is neither missing nor 0, and the gain or
   * loss disappears with them. A scheme without a date type is shown as 'horizon'.
   */
  readonly option = input.required<ReceivingInvestmentOptionVM>();
  /**
   * Created and owned by the parent. It must be the control of this very option, because nothing
   * here checks that the two belong together.
   */
  readonly control = input.required<FormControl>();
  /**
   * Required and never null here, so the parent has to settle on a unit before it renders the
   * card.
   */
  readonly unit = input.required<ContextUnit>();
  /**
   * Written back by the performances of a fund, so a parent can bind it both ways and share one
   * period between cards; a scheme leaves it untouched.
   */
  readonly period = model<PerformancePeriod>('one');

  private readonly bus = inject(EventBus);
  /**
   * An imported function is out of reach for a template, so it is exposed as a member. The level
   * is drawn only if it passes this check, which keeps missing or unexpected levels out of the
   * risk component.
   */
  protected readonly isRiskLevel = isRiskLevel;

  protected onFundClick(): void {
    const { fundId: id, label } = this.option();
    // Without an id there is no fund to open, so nothing is published. Comparing with undefined
    // rather than testing for a falsy value keeps an id of 0 usable.
    if (id === undefined) return;
    // The sibling list holds just this fund, so the event does not mention the other options of
    // the plan.
    this.bus.publish('OPEN_FUND_DETAIL', {
      id,
      label,
      productLabel: this.product().title,
      siblingIds: [id],
      origin: FundSheetOrigin.ARBITRAGE,
    });
  }
}
