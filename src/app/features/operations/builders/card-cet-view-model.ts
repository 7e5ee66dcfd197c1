/*
 * Turns a time-savings interrogation into a dashboard card, or into an empty list when there is
 * none. The content shows the days, with their worth if the type has one, and the deadline; the
 * footer depends on whether a reply exists. Building is not free of side effects: it also sets or
 * removes the id in the session storage, so each call changes what later readers find there.
 */
import { inject, Injectable } from '@angular/core';
import { AppEnvironment } from '@core/config/app-environment';
import type { InvestmentCode, InvestmentDemandStatus } from '@core/models/payment-values';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { DaysUnitPipe } from '@design-system/formatters/days-unit-pipe';
import { CardTexts } from '@widgets/dashboard-card/card-texts';
import { hasReply } from '@features/time-savings/public';
import {
  type CardContent,
  type CardFooter,
  CardState,
  CardType,
  type DashboardCard,
} from '@widgets/dashboard-card/dashboard-card';

export interface CetCardInterrogation {
  id: number | string;
  type?: InvestmentCode;
  /** Of the reply. */
  status: InvestmentDemandStatus;
  /**
   * Null, undefined and 0 all leave out the line of days.
   */
  investableDays?: number | null;
  /**
   * Here 0 differs from a missing value: 0 is shown as an amount, while null or undefined leaves
   * out the whole line for a type that needs an amount.
   */
  investableAmount?: number | null;
  /** What the last reply invests. */
  daysToInvest?: number | null;
  amountToInvest?: number | null;
  deadline?: string;
}

const KEY = 'component.transaction.card-cet';
/**
 * Typed as unknown so that includes() accepts a type that may be undefined; satisfies still checks
 * that the entries are valid codes.
 */
const DAYS_ONLY: readonly unknown[] = [
  'TIME_SAVING_ACCOUNT_WITH_DAYS_NO_AMOUNT',
  'RESTING_DAYS_WITH_DAYS_NO_AMOUNT',
] satisfies InvestmentCode[];
const DAYS_AND_AMOUNT: readonly unknown[] = [
  'TIME_SAVING_ACCOUNT_WITH_DAYS_AND_AMOUNT',
  'RESTING_DAYS_WITH_DAYS_AND_AMOUNT',
] satisfies InvestmentCode[];

/** The card of an open time-savings interrogation. */
@Injectable({ providedIn: 'root' })
export class CardCetViewModel {
  private readonly daysUnit = inject(DaysUnitPipe);
  private readonly texts = inject(CardTexts);

  /** Also notes in the session storage which interrogation has a reply. */
  buildCardCet(interrogation?: CetCardInterrogation | null, withAction = true): DashboardCard[] {
    // Returns before the storage is touched, so an id noted earlier stays when there is no
    // interrogation.
    if (!interrogation) return [];
    const id = String(interrogation.id);
    const isReplied = hasReply(interrogation);
    // One key serves for all interrogations, so a new id replaces the former one. The removal is
    // needed when a reply is deleted, or the old id would remain for the rest of the session.
    if (isReplied) StorageHelper.setSessionStorage(StorageKey.CET, id);
    else StorageHelper.removeSessionStorage(StorageKey.CET);

    const { deadline } = interrogation;
    const footer = isReplied ? this.buildReplied(interrogation) : this.buildUnanswered();
    return [
      {
        type: CardType.CET,
        id,
        // Also with a reply.
        state: CardState.NOT_ANSWERED_NO_WARNING,
        header: { title: `${KEY}.title`, titleXs: `${KEY}.title-xs` },
        content: [...this.buildDays(interrogation), ...(deadline ? [this.texts.deadlineLine(deadline)] : [])],
        footer: {
          ...footer,
          defaultIndicatorXs: footer.defaultIndicator,
          redirect: withAction,
          navigationUrl: withAction ? AppEnvironment.config.links.gatewayTime : undefined,
        },
      },
    ];
  }

  private buildDays({ type, investableDays, investableAmount }: CetCardInterrogation): CardContent[] {
    // For a type outside DAYS_AND_AMOUNT the amount is dropped even if the API sends one.
    const amount = DAYS_AND_AMOUNT.includes(type) ? this.amountText(investableAmount) : '';
    // The type decides what is required: days alone, or days and an amount. Eight days of a type
    // with an amount give "8 days, worth €0.00" for an amount of 0, but no line if the amount is
    // missing. An unknown type has no line either.
    if (!investableDays || !(amount || DAYS_ONLY.includes(type))) return [];
    const days = this.daysText(investableDays);
    return [
      {
        label: `${KEY}.number-of-days-label`,
        primaryValue: days + amount,
        primaryValueXs: days,
        focusXs: true,
      },
    ];
  }

  private buildUnanswered(): CardFooter {
    return {
      footerColor: this.texts.colour('blue'),
      secondaryIndicator: `${KEY}.optional`,
      defaultIndicator: 'component.transaction.common.no-answer',
      actionLabel: 'component.common.answer',
      actionRaised: true,
    };
  }

  /**
   * Without a number of days the indicator is the empty text, and an amount is not shown on its
   * own.
   */
  private buildReplied({ daysToInvest, amountToInvest }: CetCardInterrogation): CardFooter {
    const days = this.daysText(daysToInvest);
    return {
      footerColor: this.texts.colour('green'),
      secondaryIndicator: `${KEY}.will-transfer`,
      primaryIndicator: days && days + this.amountText(amountToInvest),
      primaryIndicatorXs: 'component.transaction.common.answer-short',
      actionLabel: 'component.common.i-modify',
      actionIcon: 'edit',
      actionRaised: false,
    };
  }

  /**
   * Tests for a number and not for truth, so 0 days still gives a text. The unit follows the
   * number and the language: 3 gives "3 days", and 15.5 in Polish "15,5 dnia".
   */
  private daysText(days?: number | null): string {
    return typeof days === 'number'
      ? `${this.texts.number(days)} ${this.daysUnit.transform(days, `${KEY}.days`)}`
      : '';
  }

  /**
   * The text brings its own separator, as in ", worth €0.00", because the callers append it
   * directly to the days.
   */
  private amountText(amount?: number | null): string {
    return typeof amount === 'number'
      ? this.texts.get(`${KEY}.amount-quantity`, { amount: this.texts.euros(amount) })
      : '';
  }
}
