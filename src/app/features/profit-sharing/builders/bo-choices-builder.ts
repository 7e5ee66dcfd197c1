/*
 * Builds the cards among which an employee chooses to invest, receive or combine both, according
 * to the splitting method of the allocation. The full-investment and full-payment cards are made
 * first, then the method decides which are returned and in what order. The net amount, the tax
 * rate and the estimated employer contribution shape the explanations and the donuts. An absent
 * estimate means something different from an estimate of zero, so the two must not be merged.
 */
import { inject, Injectable } from '@angular/core';
import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ProfitSharingAllocationChoice, ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { Texts } from '@design-system/formatters/texts';
import type { BoChoice } from '../models/bo-model';
import type { ProfitSharingVM } from '../models/profit-sharing-vm';
import { EmployeeContributionDonutViewModel, TaxAmountDonutViewModel } from './bo-donuts';

const INVEST = 'component.transaction.bo.choice.invest-all';
const MIXED = 'component.transaction.bo.choice.invest-and-receive';
const RECEIVE = 'component.transaction.bo.choice.receive-all';

/** The cards of the choice page. `estimate` is what the employer would add to the whole allocation. */
@Injectable({ providedIn: 'root' })
export class BoChoicesBuilder {
  private readonly texts = inject(Texts);
  private readonly taxDonut = inject(TaxAmountDonutViewModel);
  private readonly contributionDonut = inject(EmployeeContributionDonutViewModel);

  build(allocation: ProfitSharingVM, tmi: number, estimate?: number): BoChoice[] {
    const invest = this.investAll(allocation, estimate);
    const receive = this.receiveAll(allocation, tmi, estimate);
    // Investing comes before receiving wherever both are offered, with the mixed card between
    // them. A method that matches no case gives an empty list, so the page gets no cards.
    switch (allocation.splittingMethod) {
      case ProfitSharingAllocationChoice.INVESTMENT_ONLY:
        return [invest];
      case ProfitSharingAllocationChoice.PAYMENT_ONLY:
        return [receive];
      case ProfitSharingAllocationChoice.PAYMENT_ONLY_OR_INVESTMENT_ONLY:
        return [invest, receive];
      case ProfitSharingAllocationChoice.PAYMENT_AND_INVESTMENT:
        return [invest, this.mixed(allocation, estimate), receive];
      default:
        return [];
    }
  }

  private investAll(allocation: ProfitSharingVM, estimate?: number): BoChoice {
    const { texts } = this;
    // Null is turned into undefined here so that the single checks below cover both.
    const net = allocation.netAmountAllocated?.value ?? undefined;
    // The opposition text applies when a seizure leaves investment as the sole option; it is put
    // in front of the usual explanation rather than replacing it.
    const isForced =
      allocation.isSeizure && allocation.splittingMethod === ProfitSharingAllocationChoice.INVESTMENT_ONLY;
    const explanation =
      (isForced ? texts.get(`${INVEST}.seizure-payment-opposition`) : '') +
      (net === undefined
        ? texts.get(`${INVEST}.explanation-no-amount`)
        : texts.get(`${INVEST}.explanation`, { netAmountAllocated: texts.euros(net) }));
    const choice: BoChoice = {
      replyType: ProfitSharingReplyType.INVEST_ALL,
      title: texts.get(`${INVEST}.title`),
      actionLabel: texts.get(`${INVEST}.action-label`),
      donationAvailable: !!allocation.donationAvailable,
      explanation,
      totalWithAmount: '',
      hasEmployerContributionTooltip: false,
    };
    // An estimate of zero passes this test on purpose of the ceiling text below. With a net of
    // 1,000 and an estimate of 200, the total reads 1,200; with an estimate of 0, the total says
    // that the ceiling is reached and the tooltip is off. A net that is missing, zero or negative
    // keeps the plain card.
    if (net === undefined || net <= 0 || estimate === undefined) return choice;

    return {
      ...choice,
      explanation:
        explanation +
        texts.get(`${INVEST}.employer-contribution`, { employerContrib: texts.euros(estimate) }),
      employerContributionAmountDonut: this.contributionDonut.buildDonut(net, estimate),
      hasEmployerContributionTooltip: estimate > 0,
      totalWithAmount:
        estimate > 0
          ? texts.get(`${INVEST}.total-with-contribution`, {
              value: texts.euros(AmountHelper.sum([net, estimate])),
            })
          : texts.get('component.transaction.bo.place.contribution.employer.total-ceiling-reached'),
    };
  }

  /**
   * The default of 0 makes an unknown estimate and a zero one behave alike here: neither adds the
   * sentence about the employer contribution.
   */
  private mixed(allocation: ProfitSharingVM, estimate = 0): BoChoice {
    const { texts } = this;
    return {
      replyType: ProfitSharingReplyType.MIXED,
      title: texts.get(`${MIXED}.title`),
      actionLabel: texts.get(`${MIXED}.action-label`),
      donationAvailable: !!allocation.donationAvailable,
      explanationInvest:
        texts.get(`${MIXED}.explanation-invest`) +
        (estimate > 0 ? texts.get(`${MIXED}.employer-contribution`) : ''),
      explanationReceive: texts.get(`${MIXED}.explanation-receive`),
    };
  }

  private receiveAll(allocation: ProfitSharingVM, tmi: number, estimate?: number): BoChoice {
    const { texts } = this;
    const net = allocation.netAmountAllocated?.value ?? undefined;
    // Donation is off whatever the allocation says, because this card pays everything out. The
    // warning is a text key, not a translated text, and appears as soon as an estimate is known,
    // even at zero.
    const choice: BoChoice = {
      replyType: ProfitSharingReplyType.RECEIVE_ALL,
      title: texts.get(`${RECEIVE}.title`),
      actionLabel: texts.get(`${RECEIVE}.action-label`),
      donationAvailable: false,
      warning: estimate === undefined ? undefined : `${RECEIVE}.contribution.warning`,
    };
    if (net === undefined) return { ...choice, explanation: texts.get(`${RECEIVE}.explanation-no-amount`) };

    // The rate is a percentage: a net of 1,000 at 30 gives a tax of 300. Decimal avoids binary
    // rounding errors in the product. A net of zero also gets here, unlike in the investment card.
    const tax = Decimal.mul(net, tmi).div(100).toNumber();
    return {
      ...choice,
      explanation: texts.get(`${RECEIVE}.explanation`, {
        netAmountAllocated: texts.euros(net),
        taxesAmount: texts.euros(tax),
      }),
      taxAmountDonut: {
        ...this.taxDonut.buildTaxAmountDonut(net, tax),
        taxLabel: texts.get(`${RECEIVE}.taxes-label`, { TMI: texts.number(tmi, '1.0-2') }),
      },
    };
  }
}
