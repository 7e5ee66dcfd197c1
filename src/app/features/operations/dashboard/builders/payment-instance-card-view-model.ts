/*
 * Sums the pending payouts and makes one profile card of them, or none below a minimum. The
 * payouts also decide on a remedy: with one, the card links to the profile page; without one, it
 * has no action and its text adds the advice to contact us.
 */
import { inject, Injectable } from '@angular/core';
import { AppEnvironment } from '@core/config/app-environment';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { PaymentStatusReason, PendingPayment } from '@core/models/dashboard';
import { CardTexts } from '@widgets/dashboard-card/card-texts';
import type { ProfileCard } from '../models/dashboard-cards';

const KEY = 'component.transaction.card-instance';
/**
 * Compared with the sum and not with each payout: 5 and 5 give a card, 4 and 5 do not.
 */
const SMALLEST_SUM_SHOWN = 10;
/**
 * A reason that is not listed has no remedy. Each value is also the end of a translation key, so a
 * new one needs a text of that name.
 */
const REMEDIES: Partial<Record<PaymentStatusReason, string>> = {
  INVALID_ADDRESS: 'update-address',
  INVALID_BANK_DETAIL: 'update-bank-details',
};

/** What the employee can correct alone; several things at once get the general label. */
const remedyFor = (payments: readonly PendingPayment[]): string | undefined =>
  payments
    .filter(({ solvingChannel }) => solvingChannel === 'SELF_SERVICE')
    .map(({ statusReason }) => statusReason && REMEDIES[statusReason])
    .reduce((chosen, remedy) => (chosen && chosen !== remedy ? 'update-personal-data' : remedy), undefined);

/** The card of payouts that did not reach the employee. */
@Injectable({ providedIn: 'root' })
export class PaymentInstanceCardViewModel {
  private readonly texts = inject(CardTexts);

  buildPaymentInstanceCard(payments: readonly PendingPayment[]): ProfileCard | undefined {
    // The sum has to be exact: plain addition turns 0.1 + 8.2 + 1.7 into 9.999999999999998, and
    // the card would be lost.
    const sum = AmountHelper.sum(payments.map(({ netAmount }) => netAmount?.value));
    if (sum < SMALLEST_SUM_SHOWN) return undefined;
    const isSingle = payments.length === 1;
    const info = this.texts.get(`${KEY}.${isSingle ? 'single' : 'several'}-instance`, {
      amount: this.texts.euros(sum),
    });
    // Two payouts with an invalid address keep 'update-address'; an address and a bank detail give
    // the general label.
    const remedy = remedyFor(payments);
    return {
      icon: 'tq5:false',
      important: true,
      title: `${KEY}.${isSingle ? 'title' : 'title-plural'}`,
      info: remedy ? info : `${info} ${this.texts.get(`${KEY}.contact-us`)}`,
      actions: remedy
        ? [{ label: `${KEY}.${remedy}`, link: AppEnvironment.config.links.profile, redirect: true }]
        : [],
    };
  }
}
