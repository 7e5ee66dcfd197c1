/*
 * Keeps one employee's fund alerts in memory and works out what each is worth telling. The list
 * holds the requests with the day they count from; prices and status are computed anew on each
 * read, for the portfolio's valuation day. That starting day also gives the reference price for
 * percentage conditions, so a change to an alert restarts its measurement. Creating, changing and
 * removing edit the same list, which the constructor may fill with a few first alerts.
 */
import type { FundAlertPostRequest, FundAlertPutRequest } from '@core/models/demands';
import type { FundAlert, FundAlertOption } from '@core/models/fund';
import { addMonths, at, type Day } from '../day';
import { unitValue } from './answers/funds';
import { ALL_FUNDS, eurosPerUnit, FUNDS, type Fund } from './funds';
import type { Portfolio } from './portfolio';

/**
 * The day in since does three jobs: it is told as creation date and as modification date, and its
 * price is the base of a percentage condition.
 */
type Stored = Pick<FundAlert, 'id' | 'channel' | 'condition' | 'expirationDate'> & {
  fund: Fund;
  since: Day;
  isCanceled?: boolean;
};

/** An employee's fund alerts. Their state is computed from the prices, not stored. */
export class FundAlerts {
  private alerts: Stored[] = [];
  private last = 0;

  constructor(private readonly portfolio: Portfolio) {
    const { today } = portfolio;
    // Without this fund in one of the plans, the employee starts with an empty list.
    if (!portfolio.ledger.plans.some(({ funds }) => funds.includes(FUNDS.corvane))) return;
    const shares = eurosPerUnit(FUNDS.shares, today);
    this.add(
      FUNDS.shares,
      {
        channel: 'EMAIL',
        condition: {
          higherValue: Math.round(shares * 1.1),
          lowerValue: Math.round(shares * 0.85),
          unit: 'EURO',
        },
        expirationDate: at(addMonths(today, 5)),
      },
      addMonths(today, -2),
    );
    this.add(
      FUNDS.bonds,
      {
        channel: 'SMS',
        condition: { lowerValue: 5, unit: 'PERCENTAGE' },
        expirationDate: at(addMonths(today, -1)),
      },
      addMonths(today, -13),
    );
    const inAYear = at(addMonths(today, 12));
    // Set below the current price so that the condition is already met: a price of 31.40 gives 29,
    // and the alert reads as terminated unless the valuation day's price is lower.
    const reached = Math.floor(eurosPerUnit(FUNDS.balance, today)) - 2;
    this.add(
      FUNDS.balance,
      { channel: 'EMAIL', condition: { higherValue: reached, unit: 'EURO' }, expirationDate: inAYear },
      addMonths(today, -9),
    );
    this.add(
      FUNDS.corvane,
      {
        channel: 'EMAIL',
        condition: { higherValue: 50, unit: 'PERCENTAGE' },
        expirationDate: inAYear,
        isCanceled: true,
      },
      addMonths(today, -4),
    );
  }

  get all(): FundAlert[] {
    const day = this.portfolio.valuationDay;
    // Cancellation is tested before statusOf, so a cancelled alert stays cancelled even after its
    // expiry or once its limit is reached.
    return this.alerts.map(({ fund, since, isCanceled, ...alert }) => {
      const { amount, date } = unitValue(fund, day);
      return {
        ...alert,
        fundId: fund.id,
        label: fund.label,
        createdDate: at(since),
        lastModificationDate: at(since),
        lastValuationAmount: amount,
        lastValuationDate: date,
        referenceValuationAmount: unitValue(fund, since).amount,
        status: isCanceled ? 'CANCELED' : this.statusOf({ fund, since, ...alert }),
      };
    });
  }

  /** One for each fund that the employee's plans offer. */
  get options(): FundAlertOption[] {
    const offered = ALL_FUNDS.filter(
      (fund) => !fund.isOutsidePlan && this.portfolio.ledger.plans.some(({ funds }) => funds.includes(fund)),
    );
    // Read once, because the getter prices the whole list again at each access.
    const { all } = this;
    return offered.map((fund) => {
      const { amount, date } = unitValue(fund, this.portfolio.valuationDay);
      const alert = all.find(({ fundId }) => fundId === fund.id);
      return {
        fundId: fund.id,
        lastValuationAmount: amount,
        lastValuationDate: date,
        ...(alert && { alert: { id: alert.id, status: alert.status } }),
      };
    });
  }

  create({ fundId, ...request }: FundAlertPostRequest): number | undefined {
    const fund = ALL_FUNDS.find(({ id }) => id === fundId);
    if (!fund || fund.isOutsidePlan) return undefined;
    // A fund has at most one alert, so the earlier one goes and the new one gets a new id.
    this.alerts = this.alerts.filter((alert) => alert.fund !== fund);
    return this.add(fund, request, this.portfolio.today);
  }

  change(id: number, request: FundAlertPutRequest): boolean {
    const alert = this.alerts.find((one) => one.id === id);
    // The stored object is changed in place and keeps its id. Fields the request lacks keep their
    // values, while a cancelled alert becomes live again and its reference price moves to today.
    if (alert) Object.assign(alert, request, { since: this.portfolio.today, isCanceled: false });
    return !!alert;
  }

  remove(id: number): boolean {
    const before = this.alerts.length;
    this.alerts = this.alerts.filter((alert) => alert.id !== id);
    return this.alerts.length < before;
  }

  private add(fund: Fund, request: FundAlertPutRequest & Pick<Stored, 'isCanceled'>, since: Day): number {
    // The counter only grows, so the id of a removed alert is not given out again.
    this.last += 1;
    this.alerts.push({ id: this.last, fund, since, ...request });
    return this.last;
  }

  private statusOf({
    fund,
    since,
    condition = { unit: 'EURO' },
    expirationDate = '',
  }: Stored): FundAlert['status'] {
    const { today, valuationDay } = this.portfolio;
    // Days compare as text, year first. An alert that expires today still counts.
    if (expirationDate.slice(0, 10) < today) return 'EXPIRED';
    const priceOn = (day: Day) => eurosPerUnit(fund, unitValue(fund, day).date);
    const now = priceOn(valuationDay);
    // A limit that was not set becomes infinite, so no price can reach it.
    const higherValue = condition.higherValue ?? Infinity;
    const lowerValue = condition.lowerValue ?? -Infinity;
    if (condition.unit === 'EURO') return now >= higherValue || now <= lowerValue ? 'TERMINATED' : 'ACTIVE';
    // The fall is compared with the limit's absolute value, so 5 and -5 mean the same. From 20 to
    // 18 euros the change is -10, which passes a lower limit of 5 and terminates the alert.
    const change = (now / priceOn(since) - 1) * 100;
    return change >= higherValue || -change >= Math.abs(lowerValue) ? 'TERMINATED' : 'ACTIVE';
  }
}
