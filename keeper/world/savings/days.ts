/*
 * Lets the employee turn days off into savings, from the employer's question to a planned
 * investment. The getters and options describe what is asked and where the money may go; answer
 * converts days, rates or amounts into cents, has Payments invest them and keeps a reply to show.
 * The reply and its operation are two views of one answer, so they are set together and cleared
 * together. A new answer first takes back the one before it, as long as that one is still planned.
 */
import type {
  DaysInterrogation,
  DaysInterrogationOptions,
  DaysReply,
  DaysReplyRequest,
} from '@core/models/time-savings';
import type { Say } from '../cms';
import { addDays, at } from '../day';
import { cents, euros, groupsOf, type Cents } from './amounts';
import { managerOf } from './answers/savings';
import { offersOf, receivingOptionOf } from './offers';
import type { Payments } from './payments';
import type { Operation, Portfolio } from './portfolio';

const ID = 42;
const TYPE = 'TIME_SAVING_ACCOUNT_WITH_DAYS_AND_AMOUNT';
const DAYS = 8;
/**
 * In cents, so a day is worth 142.50 euros and the 8 days together 1140.
 */
const VALUE_OF_A_DAY: Cents = 14_250;

/** Days off that can become savings: the employer asks, the employee answers. */
export class DaysOff {
  private reply?: DaysReply;
  private operation?: Operation;

  constructor(
    private readonly portfolio: Portfolio,
    private readonly payments: Payments,
    private readonly isAsked: boolean,
  ) {}

  get interrogations(): DaysInterrogation[] {
    if (!this.isAsked) return [];
    const { reply } = this;
    return [
      {
        id: ID,
        type: TYPE,
        webInterrogationOpened: true,
        channels: [{ label: 'WEB', closingDate: at(addDays(this.portfolio.today, 18), '23:59:00') }],
        investableDays: DAYS,
        investableAmount: euros(DAYS * VALUE_OF_A_DAY),
        lastReply: reply
          ? {
              status: 'CREATED',
              daysToInvest: reply.totalDaysToInvest,
              amountToInvest: euros(reply.totalDaysToInvest * VALUE_OF_A_DAY),
            }
          : { status: 'ABSENT' },
      },
    ];
  }

  get current(): DaysReply | undefined {
    return this.reply;
  }

  options(id: string, say: Say): DaysInterrogationOptions | undefined {
    if (!this.isAsked || id !== String(ID)) return undefined;
    const { portfolio } = this;
    // Several plans can belong to one family, and the set lists it once. The amount per family is
    // a plain number in euros, hence the division by 100, where other amounts go through euros().
    const families = [...new Set(portfolio.ledger.plans.map(({ family }) => family))];
    return {
      interrogationId: ID,
      type: TYPE,
      investableAmount: euros(DAYS * VALUE_OF_A_DAY),
      investableDaysTypes: [
        {
          id: '1',
          type: 'GROSS',
          label: say('Compte épargne-temps', 'Time savings account'),
          quantity: DAYS,
          valorization: euros(VALUE_OF_A_DAY),
        },
      ],
      additionalInformation: {
        daysFamilyProducts: families.map((family) => ({
          family,
          maxDaysToInvest: 10,
          remainingDaysToInvest: 10,
          remainingAmountToInvest: (10 * VALUE_OF_A_DAY) / 100,
        })),
      },
      products: groupsOf(offersOf(portfolio), ({ plan }) => plan).map(([plan, offers]) => {
        // Worked out once per plan and used both for the product and for each of its options, so
        // the two agree.
        const blockingPeriod =
          plan.lock === 'retirement' ? { retirement: true } : { retirement: false, value: 5 };
        return {
          id: plan.id,
          code: plan.code,
          displayableCode: plan.shownCode,
          displayableLabel: plan.label,
          family: plan.family,
          blockingPeriod,
          accountManagerCompany: { id: Number(managerOf(plan).id) },
          partnerContractId: plan.contract,
          investmentOptions: offers.map((offer) => ({
            ...receivingOptionOf(portfolio, offer),
            employerContribution: plan.manager === 'KVO',
            blockingPeriod,
          })),
        };
      }),
    };
  }

  /**
   * Returns the id of the new operation, or undefined when nothing is asked or more days are given
   * than there are. That test comes before takeBack, so a refused request leaves the earlier
   * answer in place.
   */
  answer(request: DaysReplyRequest, say: Say): string | undefined {
    const offered = this.options(String(ID), say);
    if (!offered || request.totalDaysToInvest > DAYS) return undefined;
    // The earlier operation has to go first: ids are built from the first product and a fixed
    // number, so a second answer can produce the same id again.
    this.takeBack();
    const worth = request.totalDaysToInvest * VALUE_OF_A_DAY;
    const offers = offersOf(this.portfolio);
    const shares = request.products
      .flatMap(({ investmentOptions }) => investmentOptions)
      .flatMap(({ id, rate, daysToInvest, amount }) => {
        const offer = offers.find((one) => one.id === id);
        // An amount wins over the other figures; otherwise the days and the rate are each
        // converted and added. With 4 days in total, worth 57000 cents, a rate of 50 gives 28500,
        // and so does daysToInvest 2. An entry whose offer is unknown is left out of the
        // investment.
        const value = amount
          ? cents(amount)
          : (daysToInvest ?? 0) * VALUE_OF_A_DAY + Math.round((worth * (rate ?? 0)) / 100);
        return offer ? [{ offer, cents: value }] : [];
      });
    const id = `${request.products[0]?.id ?? ''}-GATEWAYTIME-${ID}`;
    this.operation = this.payments.invest(shares, 'GATEWAYTIME', id);
    this.operation.status = 'INTERROGATION_IN_PROGRESS';
    this.reply = {
      interrogationId: ID,
      date: at(this.portfolio.today, '11:05:00'),
      totalDaysToInvest: request.totalDaysToInvest,
      transferableDaysTypeBreakdown: request.daysTypes.map(({ id, quantity }) => ({
        id,
        quantity,
        label: offered.investableDaysTypes.find((one) => one.id === id)?.label ?? '',
        amount: euros(quantity * VALUE_OF_A_DAY),
      })),
      products: request.products.flatMap((product) => {
        // Names and types come from what was offered and not from the request. Products and
        // options that were not offered are dropped from the stored reply.
        const known = offered.products.find(({ id }) => id === product.id);
        if (!known) return [];
        const { id, code, displayableCode, displayableLabel, family } = known;
        const investmentOptions = product.investmentOptions.flatMap((share) => {
          const option = known.investmentOptions.find((one) => one.id === share.id);
          return option
            ? [
                {
                  ...share,
                  type: option.type,
                  subtype: option.subtype,
                  fundId: option.fundId,
                  label: option.label,
                },
              ]
            : [];
        });
        return [{ id, code, displayableCode, displayableLabel, family, investmentOptions }];
      }),
    };
    return id;
  }

  /**
   * Succeeds only while the operation is still planned; otherwise it returns false and changes
   * nothing. The portfolio forgets the operation before the field is cleared, because its id is
   * read from there.
   */
  takeBack(): boolean {
    if (!this.operation?.planned) return false;
    this.portfolio.forget(this.operation.id);
    this.operation = undefined;
    this.reply = undefined;
    return true;
  }
}
