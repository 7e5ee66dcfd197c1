/*
 * Builds the card for paying in, with a line for each deadline still ahead. The origins supply
 * both conditions: a voluntary investment must have something remaining, and the global origin
 * carries the last days for withdrawal and bank card. buildPaymentCard() checks the rights first,
 * whereas buildCardPayment() skips that check and leaves it to its caller.
 */
import { inject, Injectable } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import type { Amount } from '@core/models/common';
import type { TransactionNature } from '@core/models/transaction-values';
import { CardTexts } from '@widgets/dashboard-card/card-texts';
import {
  type CardContent,
  CardState,
  CardType,
  type DashboardCard,
} from '@widgets/dashboard-card/dashboard-card';

export interface PaymentCardOrigin {
  origin: TransactionNature;
  remaining?: { amount?: Pick<Amount, 'value'> };
  withdrawalPaymentDeadline?: string;
  creditCardPaymentDeadline?: string;
}

const KEY = 'component.transaction.card-payment';

/** The API sends a last day; the time at which it ends depends on the way to pay. */
const endOf = (lastDay: string | undefined, time: string): string | undefined =>
  lastDay ? `${lastDay.slice(0, 'YYYY-MM-DD'.length)} ${time}` : undefined;

/** The card that invites to pay in while the employer still adds to payments. */
@Injectable({ providedIn: 'root' })
export class CardPaymentFactory {
  private readonly texts = inject(CardTexts);
  private readonly user = inject(UserProvider);

  isAuthorized(): boolean {
    // Both rights are required; one alone gives no card.
    return this.user.isAuthorizedForAll(['EP_OP_VLIB_NEW', 'EMPLOYEE_CONTRIBUTION_CARD']);
  }

  /** The card, for an employee who has the rights to it. */
  buildPaymentCard(origins: readonly PaymentCardOrigin[]): DashboardCard[] {
    return this.isAuthorized() ? this.buildCardPayment(origins) : [];
  }

  buildCardPayment(origins: readonly PaymentCardOrigin[] = []): DashboardCard[] {
    // A missing remainder counts like 0, and a remainder of any other origin does not help.
    const hasRemainder = origins.some(
      ({ origin, remaining }) => origin === 'VOLUNTARY_INVESTMENT' && !!remaining?.amount?.value,
    );
    if (!hasRemainder) return [];

    const global = origins.find(({ origin }) => origin === 'GLOBAL');
    // A last day of '2026-12-18 00:00:00.000' becomes '2026-12-18 17:00' for a withdrawal, in
    // Paris time. A day that is missing gives an undefined end.
    const deadlines = [
      { label: `${KEY}.withdrawal`, end: endOf(global?.withdrawalPaymentDeadline, '17:00') },
      { label: `${KEY}.bankcard`, end: endOf(global?.creditCardPaymentDeadline, '23:59') },
    ];
    const now = DateHelper.createDate();
    // The card goes only when both ends are known and past. An unknown end is not taken as past,
    // so without a global origin the card stays, with no lines.
    if (deadlines.every(({ end }) => end && ParisTime.instant(end).isBefore(now))) return [];

    // Unknown ends drop out here, so the lines show known deadlines only.
    const ahead = deadlines.filter(({ end }) => end && ParisTime.instant(end).isAfter(now));
    // Tells that the times are those of Paris, in the plural for two lines. It is attached to the
    // last line only, so it appears once and moves up when fewer lines remain.
    const note = `${KEY}.deadline-label-paris-${ahead.length > 1 ? 'times' : 'time'}`;
    return [
      {
        type: CardType.PAYMENT,
        id: String(CardType.PAYMENT),
        state: CardState.NOT_ANSWERED_NO_WARNING,
        header: { title: `${KEY}.title`, titleXs: `${KEY}.title` },
        content: ahead.map(({ label, end }, index): CardContent => ({
          ...this.texts.deadlineLine(end),
          label,
          secondaryValue: index === ahead.length - 1 ? note : undefined,
        })),
        footer: {
          footerColor: this.texts.colour('purple'),
          primaryIndicator: `${KEY}.action`,
          actionLabel: `${KEY}.action`,
          actionRaised: true,
          noFooterIcon: true,
          redirect: false,
        },
      },
    ];
  }
}
