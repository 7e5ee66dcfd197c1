/*
 * Turns fund alerts into what the screens show: cards for the alert list, the fund line the alert
 * form opens on, and alert options attached to funds and investment cards. Alerts are copied into
 * view models first, and the cards are built from those copies. A card can later be turned back
 * into a fund line for the form, so it carries raw numbers and dates next to the formatted texts.
 * The service keeps no state of its own, so its methods depend on no order of calls.
 */
import { inject, Injectable } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { Amount } from '@core/models/common';
import { ContextUnit } from '@core/models/context-unit';
import type { FundAlert, FundAlertOption } from '@core/models/fund';
import type { FundAlertStatus } from '@core/models/fund-values';
import type { Alert } from '@design-system/alerts/alert';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { FundTexts } from '../../builders/fund-texts';
import { FundViewModel } from '../../builders/fund-view-model';
import { createFundByFcp, FundByFcp } from '../../models/fund-by-fcp';
import type { FundInvestmentOptionVm } from '../../models/fund-investment-option';
import type { FundDetailModel } from '../../sheet/models/fund-detail';
import type { FundAlertData, FundAlertOptionVm, FundAlertsDetail, FundAlertVm } from '../models/fund-alert';
import { FundAlertHelper } from './fund-alert-helper';

const DETAIL = 'component.fund-alert-management.detail';

/** Builds the cards of the alert list and the fund line that the alert form opens on. */
@Injectable({ providedIn: 'root' })
export class FundAlertsViewModel {
  private readonly fundViewModel = inject(FundViewModel);
  private readonly texts = inject(FundTexts);
  private readonly contextUnit = inject(ContextUnitPipe);
  private readonly localDate = inject(LocalDateFormatPipe);

  /** Cancelled and invalid alerts are in neither list. */
  buildFundAlertsDetail(alerts: readonly FundAlertVm[]): FundAlertsDetail {
    // Filters once per status and keeps the given order within each. Ended cards are therefore
    // grouped by status: TERMINATED 1, EXPIRED 2, TERMINATED 3 come out as 2, 1, 3.
    const cardsOf = (wanted: FundAlertStatus) =>
      alerts.filter(({ status }) => status === wanted).map((alert) => this.buildFundAlertData(alert));
    return {
      activeAlerts: cardsOf('ACTIVE'),
      expiredAlerts: [...cardsOf('EXPIRED'), ...cardsOf('TERMINATED')],
    };
  }

  buildFundAlertData(alert: FundAlertVm): FundAlertData {
    // An alert without a condition yields undefined for both thresholds, and its unit then falls
    // to percent, as does any unit other than EURO.
    const { higherValue, lowerValue, unit } = alert.condition ?? {};
    const thresholdUnit = unit === 'EURO' ? ContextUnit.EUR : ContextUnit.PERCENT;
    // Text and raw value differ when an amount is missing: the text shows zero, the raw field
    // stays undefined. The card decides from `topVal` and `lowVal` whether to draw a threshold
    // row, and the form line is built from the raw amounts, so the texts cannot replace them.
    return {
      alertId: alert.id,
      fundId: alert.fundId,
      fundLabel: alert.label,
      valuePartField: this.texts.get(`${DETAIL}.valuation-field`, {
        valuationDate: this.localDate.transform(alert.lastValuationDate),
      }),
      valuePartValue: this.unitValueText(alert.lastValuationAmount),
      lastValuationAmount: alert.lastValuationAmount?.value ?? undefined,
      lastValuationDate: alert.lastValuationDate,
      referenceValuePartField: this.texts.get(`${DETAIL}.reference-valuation-field`),
      referenceValuePartValue: this.unitValueText(alert.referenceValuationAmount),
      referenceValuationAmount: alert.referenceValuationAmount?.value ?? undefined,
      topVal: higherValue,
      topValue: this.contextUnit.transform(higherValue, thresholdUnit),
      lowVal: lowerValue,
      lowValue: this.contextUnit.transform(lowerValue, thresholdUnit),
      status: this.texts.get(`${DETAIL}.status-list.${alert.status}`),
      alertStatus: alert.status,
      expirationDateValue: alert.expirationDate,
      expirationDate: this.localDate.transform(alert.expirationDate),
    };
  }

  /** Confirms a creation and a change alike. */
  createAlert(): Alert {
    return FundAlertHelper.buildAlertsMessage(
      this.texts.get('component.notifications.create.title'),
      this.texts.get('component.notifications.create.message'),
    );
  }

  /**
   * The amount in `valuePart` becomes the unit value that the form hands to its threshold rules.
   * `alertValues` is spread last, so its fields win over any of the same name set above.
   */
  buildFundAlertByFcp(card: FundAlertData): FundByFcp {
    const valuePart = { amount: card.lastValuationAmount, date: card.lastValuationDate };
    return createFundByFcp({
      id: card.fundId,
      title: card.fundLabel,
      valuePart,
      fundAlertOption: { fundId: card.fundId, alert: { id: card.alertId, status: card.alertStatus } },
      fundAlertFormFundTitle: this.texts.fundName(card.fundLabel),
      fundAlertFormPartValue: this.texts.unitValue(valuePart),
      ...this.texts.alertValues(card.referenceValuationAmount, card.lastValuationAmount),
    });
  }

  /** Sets no `valuePart`, so the form's euro thresholds only have to be above 0. */
  buildFundDetailByFcp({ fund, fundDetailValueParts, fundAlertOption }: FundDetailModel): FundByFcp {
    // The first value part serves for the text alone; its amount does not reach the form as a
    // number.
    return createFundByFcp({
      id: fund.id,
      title: fund.label,
      fundAlertOption,
      fundAlertFormFundTitle: this.texts.fundName(fund.label),
      fundAlertFormPartValue: this.texts.unitValue(fundDetailValueParts.parts[0]),
    });
  }

  /**
   * Copies the alert and its condition, so that changing a threshold on a view model leaves the
   * source alert untouched. Deeper objects such as the amounts are still shared.
   */
  transformFundAlertToFundAlertVm(alerts: readonly FundAlert[]): FundAlertVm[] {
    return alerts.map((alert) => ({ ...alert, condition: alert.condition && { ...alert.condition } }));
  }

  /**
   * Keeps just these four fields; the nested `alert` is the same object as in the source.
   */
  transformFundAlertOptionToFundAlertOptionVm(options: readonly FundAlertOption[]): FundAlertOptionVm[] {
    return options.map(({ fundId, lastValuationAmount, lastValuationDate, alert }) => ({
      fundId,
      lastValuationAmount,
      lastValuationDate,
      alert,
    }));
  }

  /**
   * With two options for one fund, the later one wins.
   */
  convertFundAlertOptionListToMap(options: readonly FundAlertOptionVm[]): Map<number, FundAlertOptionVm> {
    return new Map(options.map((option) => [option.fundId, option]));
  }

  /** Returns copies: the lines given belong to a store. */
  fillFundsWithAlertOptions(options: readonly FundAlertOptionVm[], funds: readonly FundByFcp[]): FundByFcp[] {
    const byFund = this.convertFundAlertOptionListToMap(options);
    // A fund without an option gets `undefined`, which also wipes an option it carried before, for
    // instance one whose alert is gone.
    return funds.map((fund) => ({
      ...fund,
      fundAlertOption: byFund.get(fund.id),
      fundAlertFormFundTitle: this.texts.fundName(fund.title),
    }));
  }

  /** Returns copies: the cards given belong to a store. */
  fillInvestmentOptionsWithAlertOptions(
    investmentOptions: readonly FundInvestmentOptionVm[],
    options: readonly FundAlertOptionVm[],
  ): FundInvestmentOptionVm[] {
    const byFund = this.convertFundAlertOptionListToMap(options);
    // The action is built for cards without an option too, from `undefined`, so an outdated action
    // never survives on the copy.
    return investmentOptions.map((card) => ({
      ...card,
      alertAction: this.fundViewModel.buildInvestmentOptionAlertAction(byFund.get(card.id)),
    }));
  }

  /**
   * A missing amount is written as zero, not left blank: the list shows "0.00 €" for it.
   */
  private unitValueText(amount: Amount | undefined): string {
    return this.contextUnit.transform(amount?.value ?? 0, AmountHelper.getAmountCurrency(amount));
  }
}
