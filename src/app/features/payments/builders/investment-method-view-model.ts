/*
 * Builds the choices at the start of a payment from the employee's rights, the saved recurring
 * payments and the configured methods. Rights become means of payment, means become tiles, and the
 * tiles are grouped in a one-time and a recurring list, each left out when empty. Periods and the
 * forecast calendar are built by separate calls with their own inputs. The calendar depends on the
 * means inside the chosen method, so the combined means built here also decide which day lists can
 * appear later.
 */
import { inject, Injectable } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { FeatureCode } from '@core/models/feature-code';
import type { InvestmentMethodSetting, WithdrawalInvestmentDemand } from '@core/models/payment';
import { Texts } from '@design-system/formatters/texts';
import type { DemandProduct } from '../models/investment-demand';
import {
  allowsCard,
  allowsWithdrawal,
  type ForecastCalendar,
  type ForecastDay,
  type InvestmentMethod,
  type InvestmentMethodList,
  type InvestmentMethodTile,
} from '../models/investment-method';
import {
  ForecastDayShape,
  type InvestmentMean,
  periodicityNameOf,
  type ValorizationFrequency,
  WithdrawalPeriodicity,
} from '../models/investment-values';
import type { PaymentModeSelection } from '../models/payment-mode';

type Demands = readonly WithdrawalInvestmentDemand[];

const CHOICE = 'component.investment.investment-method.choice';
const CALENDAR = 'component.investment.forcast-calendar';
const { EP_OP_VLIB_PONVCB: CARD, EP_OP_VLIB_REGVVP: WITHDRAWAL, EP_OP_VLIB_VIN: TRANSFER } = FeatureCode;

/** The first row whose rights are all granted wins. */
const ONE_TIME_MEANS: readonly (readonly [InvestmentMean, readonly FeatureCode[]])[] = [
  ['BANK_TRANSFER_CARD_AND_WITHDRAWAL', [CARD, WITHDRAWAL, TRANSFER]],
  ['BANK_TRANSFER_AND_CARD', [CARD, TRANSFER]],
  ['BANK_CARD_AND_WITHDRAWAL', [CARD, WITHDRAWAL]],
  ['BANK_TRANSFER_AND_WITHDRAWAL', [TRANSFER, WITHDRAWAL]],
  ['BANK_CARD', [CARD]],
  ['BANK_WITHDRAWAL', [WITHDRAWAL]],
  ['BANK_TRANSFER', [TRANSFER]],
];

const { MONTHLY, BIMONTHLY, BI_ANNUAL, QUARTERLY, ANNUAL } = WithdrawalPeriodicity;
/**
 * This order is the order on screen: 1, 2, 6, 3 and 12 months.
 */
const DEFAULT_PERIODS = [MONTHLY, BIMONTHLY, BI_ANNUAL, QUARTERLY, ANNUAL];

/** The ways to pay that the employee's rights allow, their periods, and the days until the money is invested. */
@Injectable({ providedIn: 'root' })
export class InvestmentMethodViewModel {
  private readonly user = inject(UserProvider);
  private readonly media = inject(MediaProvider);
  private readonly texts = inject(Texts);

  buildInvestmentMethods(recurring: Demands): InvestmentMethodList[] {
    return [
      ...this.buildInvestmentOneTimeMethodList(),
      ...this.buildInvestmentRecurringMethodList(recurring),
    ];
  }

  buildInvestmentOneTimeMethodList(): InvestmentMethodList[] {
    const means: InvestmentMean[] = [];
    // An employee with CARD and TRANSFER fails the first row for want of WITHDRAWAL and stops at
    // the second. Rows with more rights must stay above the rows they contain: with BANK_CARD on
    // top, the transfer would be lost.
    const row = ONE_TIME_MEANS.find(([, rights]) => this.user.isAuthorizedForAll(rights));
    // The specific rights do not suffice without the base right EP_OP_VLIB. Reblocking, in
    // contrast, depends on its own right alone.
    if (row && this.user.isAuthorized(FeatureCode.EP_OP_VLIB)) means.push(row[0]);
    if (this.user.isAuthorized(FeatureCode.EP_OP_VLIB_TRB)) means.push('REBLOCKING');
    // The empty list of demands is enough here, because one-time labels do not use the count.
    const items = means.map((mean) => this.buildInvestmentMethod({ type: 'ONE_TIME', mean }, []));
    // The title is a translation key, while the tiles' action labels are already translated.
    return items.length ? [{ title: `${CHOICE}.one-time.title`, items }] : [];
  }

  buildInvestmentRecurringMethodList(recurring: Demands): InvestmentMethodList[] {
    const means: InvestmentMean[] = [];
    if (this.user.isAuthorized(WITHDRAWAL)) means.push('BANK_WITHDRAWAL');
    // Salary deduction needs its right and is left out in the mobile app.
    if (this.user.isAuthorized(FeatureCode.EP_OP_DMDPLVSAL) && !this.media.isAppMobile())
      means.push('SALARY_DEDUCTION');
    const items = means.map((mean) => this.buildInvestmentMethod({ type: 'RECURRING', mean }, recurring));
    return items.length ? [{ title: `${CHOICE}.recurring.title`, items }] : [];
  }

  buildInvestmentMethod(investmentMethod: InvestmentMethod, recurring: Demands): InvestmentMethodTile {
    const actionLabel = this.buildInvestmentMethodLabel(investmentMethod, recurring);
    return { actionLabel, investmentMethod, isDisplayed: true, useTile: true };
  }

  /**
   * The number of saved recurring payments picks the text for withdrawals: none gives the plain
   * card, one its own text, and more a text with the number. Salary deduction keeps its plain text
   * whatever the number.
   */
  buildInvestmentMethodLabel({ type, mean }: InvestmentMethod, { length: nb }: Demands): string {
    if (type === 'ONE_TIME') return this.texts.get(`${CHOICE}.one-time.cards.${mean}`);
    if (nb === 0 || mean === 'SALARY_DEDUCTION') return this.texts.get(`${CHOICE}.recurring.cards.${mean}`);
    return nb === 1
      ? this.texts.get(`${CHOICE}.recurring.cards.one-investment`)
      : this.texts.get(`${CHOICE}.recurring.cards.nb-investment`, { nb });
  }

  /** The label of each month count, in the order in which they are offered. */
  buildPeriodicities(methods: readonly InvestmentMethodSetting[]): Map<number, string> {
    // The length test skips a recurring method with an empty list. Such a list would otherwise
    // pass the ?? below, and no period would be offered.
    const offered = methods.find(
      ({ type, withdrawalPeriods }) => type === 'RECURRING' && withdrawalPeriods?.length,
    );
    // A Map keeps the order of insertion, also for number keys. A plain object would sort them, so
    // 12 before 1 would be lost.
    const choices = new Map<number, string>();
    for (const months of offered?.withdrawalPeriods ?? DEFAULT_PERIODS) {
      // A month count without a known name is left out instead of being shown without a label.
      const name = periodicityNameOf(months);
      if (name)
        choices.set(months, this.texts.get(`component.investment.periodicity-choice.periodicity.${name}`));
    }
    return choices;
  }

  /**
   * The result is null when no single calendar fits: insured and other plans together, a payment
   * that is not one-time, no option with a requested frequency, or no usable means.
   */
  buildForcastCalendar(
    method: InvestmentMethod | null,
    products: readonly DemandProduct[],
    paymentMode: PaymentModeSelection | null,
    ...frequencies: ValorizationFrequency[]
  ): ForecastCalendar | null {
    // An undefined flag counts as false, so a plan without the flag and one with false are not a
    // mix.
    const isMixed = new Set(products.map(({ isInsurance }) => isInsurance === true)).size > 1;
    if (isMixed || method?.type !== 'ONE_TIME') return null;

    const options = products.flatMap(({ investmentOptions }) => investmentOptions);
    // A frequency counts if the caller asked for it and at least one option of the payment uses
    // it.
    const applies = (frequency: ValorizationFrequency) =>
      frequencies.includes(frequency) && options.some(({ valorization }) => valorization === frequency);
    const daily = applies('QUOTIDIENNE');
    const weekly = applies('HEBDOMADAIRE');
    // Without a chosen mode, both means stay possible as far as the method allows them; choosing
    // one rules out the other.
    const byCard = allowsCard(method) && paymentMode?.mode !== 'MANDATE';
    const byWithdrawal = allowsWithdrawal(method) && paymentMode?.mode !== 'BANK_CARD';
    if (!(daily || weekly) || !(byCard || byWithdrawal)) return null;

    const { QUOTIDIENNE, HEBDOMADAIRE } = this.getForcastCalandarDayLabels();
    // Spreading false adds no key, so a list that does not apply is absent, not undefined. The
    // weekly list is the same for card and withdrawal.
    return {
      ...(daily && byCard && { daysCardQuotidienne: QUOTIDIENNE.card }),
      ...(daily && byWithdrawal && { daysWithdrawalQuotidienne: QUOTIDIENNE.withdrawal }),
      ...(weekly && { daysHebdomadaire: HEBDOMADAIRE.both }),
    };
  }

  getForcastCalandarDayLabels(): {
    QUOTIDIENNE: Record<'card' | 'withdrawal', ForecastDay[]>;
    HEBDOMADAIRE: Record<'both', ForecastDay[]>;
  } {
    // The texts are looked up on each call, so the labels are built anew each time.
    const text = (name: string, params?: { n: number }) => this.texts.get(`${CALENDAR}.${name}`, params);
    const entry = (label: string): ForecastDay => ({
      form: ForecastDayShape.PENTAGON,
      title: text('day-start'),
      label: text(label),
      number: 1,
      longTitle: false,
    });
    /** Without `n`, the day depends on the fund's own calendar. */
    const later = (label: string, n?: number): ForecastDay => ({
      form: ForecastDayShape.HEXAGON,
      title: n ? text('day-n', { n }) : text('from-funds-calendar'),
      label: text(label),
      number: 2,
      longTitle: !n,
    });
    // The later steps are counted from the day of investment. A card payment invested on day 1
    // shows 1, 2 and 4; a withdrawal invested on day 2 shows 2, 3 and 5.
    const daily = (first: string, investedOn: number) => [
      entry(first),
      later('day-effective-investment', investedOn),
      later('day-valuation-investment', investedOn + 1),
      later('day-in-account-label', investedOn + 3),
    ];
    return {
      QUOTIDIENNE: {
        card: daily('day-investment-entry-card', 1),
        withdrawal: daily('day-investment-entry-withdrawal', 2),
      },
      HEBDOMADAIRE: {
        both: [
          entry('day-investment-entry-card'),
          later('day-effective-investment', 1),
          later('valuation-investment'),
          later('day-in-account-label'),
        ],
      },
    };
  }
}
