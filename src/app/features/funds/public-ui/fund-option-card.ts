/*
 * Fills the generic option card from one record, leaving out the parts for which the record has no
 * value. The alert button depends on the alert action, the link and the indicators on the option
 * being a fund, and the amounts on there being a holding in the chosen unit. Clicks go out as
 * events for the host to act on. The performance period runs both ways, from the card to the
 * performances inside it and back.
 */
import { Component, computed, inject, input, model, output } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { holdingIn, isRiskLevel } from '../lines/models/fund-figures';
import type { PerformancePeriod } from '../lines/models/performance-period';
import type { FundInvestmentOptionVm } from '../models/fund-investment-option';
import { InvestmentOption } from './option/investment-option';
import { InvestmentOptionAmounts } from './option/investment-option-amounts';
import { InvestmentOptionFundAlert } from './option/investment-option-fund-alert';
import { InvestmentOptionFundAssetClass } from './option/investment-option-fund-asset-class';
import { InvestmentOptionFundDetail, OptionIndicators } from './option/investment-option-fund-detail';
import { InvestmentOptionFundHorizon } from './option/investment-option-fund-horizon';
import { InvestmentOptionFundLink } from './option/investment-option-fund-link';
import { InvestmentOptionFundPerformances } from './option/investment-option-fund-performances';
import { InvestmentOptionFundRiskLevel } from './option/investment-option-fund-risk-level';
import { InvestmentOptionFundSfdr } from './option/investment-option-fund-sfdr';

/** The option card of a fund or of the blocked current account, filled from its record. */
@Component({
  selector: 'app-fund-option-card',
  imports: [
    InvestmentOption,
    InvestmentOptionAmounts,
    InvestmentOptionFundAlert,
    InvestmentOptionFundAssetClass,
    InvestmentOptionFundDetail,
    InvestmentOptionFundHorizon,
    InvestmentOptionFundLink,
    InvestmentOptionFundPerformances,
    InvestmentOptionFundRiskLevel,
    InvestmentOptionFundSfdr,
  ],
  host: { class: 'block' },
  template: `
    @let fund = option();
    <app-investment-option [name]="fund.label">
      @if (fund.alertAction; as action) {
        <app-investment-option-fund-alert [action]="action" (click)="createOrUpdateAlert.emit()" />
      }
      @if (fund.isFund) {
        <app-investment-option-fund-link (click)="fundClick.emit()" />
      }
      @if (holding(); as holding) {
        <app-investment-option-amounts [amount]="holding" [gainOrLosses]="fund.gainOrLoss" [unit]="unit()" />
      }
      @if (fund.isFund && indicators.areShown()) {
        <app-investment-option-fund-detail>
          <app-investment-option-fund-asset-class class="w-30" [assetClass]="fund.assetClass" />
          @if (isRiskLevel(fund.levelOfRisk)) {
            <app-investment-option-fund-risk-level [level]="fund.levelOfRisk" />
          }
          <app-investment-option-fund-performances
            class="min-w-42"
            [values]="fund.performances"
            [(period)]="period"
          />
          @if (fund.horizon; as horizon) {
            <app-investment-option-fund-horizon [period]="horizon" />
          }
          @if (fund.esgAllocation; as esgAllocation) {
            <app-investment-option-fund-sfdr [esgAllocation]="esgAllocation" />
          }
        </app-investment-option-fund-detail>
      }
    </app-investment-option>
  `,
})
export class FundOptionCard {
  readonly option = input.required<FundInvestmentOptionVm>();
  /**
   * Selects which holding is shown and how it is formatted. The gain or loss is handed on as the
   * record has it.
   */
  readonly unit = input<ContextUnit>(ContextUnit.EUR);
  /** Of the performance. A list binds one period to all its cards, so that they switch together. */
  readonly period = model<PerformancePeriod>('one');

  /**
   * Neither event carries the fund, so a host with several cards must tie each listener to the
   * option it bound.
   */
  readonly fundClick = output();
  readonly createOrUpdateAlert = output();

  /**
   * Asked in addition to the isFund test, so a blocked current account gets no indicators whatever
   * the answer is.
   */
  protected readonly indicators = inject(OptionIndicators);
  /**
   * Templates reach only members of the class, hence the field for an imported function. A level
   * that fails the test leaves out the risk indicator alone; the other indicators stay.
   */
  protected readonly isRiskLevel = isRiskLevel;
  /**
   * The template tests the result for truth, so a holding of zero is left out just like a missing
   * one, and the gain or loss goes with it.
   */
  protected readonly holding = computed(() => holdingIn(this.unit(), this.option()));
}
