/*
 * Serves funds with their prices and documents, and lets employees keep alerts on them. Bodies
 * pass through the shapes first, which check each field by itself; checkAlert then applies the
 * rules that span fields or need today's date. Only after both does a request reach the employee's
 * alerts. Prices follow the portfolio's valuation day, whereas expiry is judged against its today.
 */
import type { FundAlertCondition, FundAlertPostRequest, FundAlertPutRequest } from '@core/models/demands';
import type { FundHistoryPage, FundRecord } from '@core/models/fund';
import type { Api, Call } from '../http/api';
import { malformed, notFound } from '../http/failure';
import { day, number, oneOf, record, text, type Shape } from '../http/shape';
import { originOf } from '../identity/page';
import type { Day } from '../world/day';
import { fundOf, historyOf } from '../world/savings/answers/funds';
import { ALL_FUNDS, OPENING, type Fund } from '../world/savings/funds';
import { publicDocument } from '../documents/public-document';

const PAGE = 500;

/**
 * Ids are compared as text, so "012" does not find fund 12. An unknown id ends the request as not
 * found, and callers need no check of their own.
 */
const find = (call: Call): Fund => {
  const fund = ALL_FUNDS.find(({ id }) => String(id) === call.param('fundId'));
  if (!fund) throw notFound(`there is no fund "${call.param('fundId')}"`);
  return fund;
};

/** Fields that a form leaves empty count as absent. */
const threshold: Shape<number | undefined> = (value, path) =>
  value === undefined || value === null || value === '' ? undefined : number(value, path);
/**
 * Takes a day with or without the midnight suffix and gives it back with the suffix: "2026-03-11"
 * and "2026-03-11T00:00:00" both become the latter. Any other time stays in the text and is left
 * for the day check to judge.
 */
const midnight: Shape<string> = (value, path) =>
  `${day(text(value, path).replace('T00:00:00', ''), path)}T00:00:00`;

/**
 * Shared by creating and changing an alert; creating adds the fund's id, so an alert cannot be
 * moved to another fund through its change body.
 */
const change = {
  channel: oneOf('EMAIL', 'SMS'),
  condition: record<FundAlertCondition>({
    higherValue: threshold,
    lowerValue: threshold,
    unit: oneOf('EURO', 'PERCENTAGE'),
  }),
  expirationDate: midnight,
};

const checkAlert = ({ condition, expirationDate }: FundAlertPutRequest, today: Day): void => {
  // Absent thresholds are undefined after the shape, so the type test keeps a 0 that a truthiness
  // test would drop, and the check below can refuse it.
  const thresholds = [condition.higherValue, condition.lowerValue].filter(
    (value) => typeof value === 'number',
  );
  if (!thresholds.length) throw malformed('an alert needs a threshold');
  if (thresholds.some((value) => value <= 0)) throw malformed('a threshold must be above 0');
  // Days written as YYYY-MM-DD sort as text in calendar order. The time is cut off first:
  // "2026-03-10T00:00:00" would otherwise compare as later than "2026-03-10" and let an alert
  // expire today.
  if (expirationDate.slice(0, 10) <= today) throw malformed('an alert must expire in the future');
};

/**
 * A fund without its own list gets the three standard types. Apart from videos, the address is
 * built from the fund's label and the type.
 */
const documentsOf = (call: Call, fund: Fund): FundRecord['documents'] =>
  (fund.documents ?? (['FICHE', 'NOTICE', 'RAPPORT'] as const)).map((type) => ({
    type,
    // The app only reads the video's id from its address, and plays it from the configured host.
    url:
      type === 'VIDEO'
        ? `https://www.youtube.com/watch?v=fund-${fund.id}`
        : `${originOf(call.context)}${publicDocument('fonds', `${fund.label}-${type}`)}`,
  }));

/** Funds with their prices, and the alerts that employees set on them. */
export const addFundRoutes = (api: Api): void => {
  api.get('fund.fund', (call) => {
    const fund = find(call);
    const found = fundOf(fund, call.employee.portfolio.valuationDay);
    return call.listed('embedded').includes('DOCUMENTATION')
      ? { ...found, documents: documentsOf(call, fund) }
      : found;
  });
  api.get('fund.fundHistory', (call) => {
    const values = historyOf(
      find(call),
      call.employee.portfolio.valuationDay,
      day(call.query('fromDate') ?? OPENING, 'fromDate'),
      day(call.query('toDate') ?? call.employee.portfolio.valuationDay, 'toDate'),
    );
    // The export holds the whole period and ignores paging. A day without an amount keeps its line
    // with nothing after the semicolon, and the final empty entry ends the text with a newline.
    if (call.context.req.header('accept') === 'text/csv') {
      const lines = values.map(({ date, amount }) => `${date};${amount?.value ?? ''}`);
      return new Response(['Date;Value', ...lines, ''].join('\n'), {
        headers: { 'Content-Type': 'text/csv' },
      });
    }
    const page = call.whole('page');
    const totalPages = Math.ceil(values.length / PAGE);
    // Pages count from 0. With 1,200 values there are 3 pages; page 2 holds the final 200 and is
    // the last. Without values there are 0 pages, and page 0 is empty and still marked last, as is
    // any page past the end.
    const answer: FundHistoryPage = {
      content: values.slice(page * PAGE, (page + 1) * PAGE),
      last: page >= totalPages - 1,
      totalPages,
    };
    return answer;
  });

  api.get('alert.fundAlerts', ({ employee }) => ({ items: employee.alerts.all }));
  api.get('alert.fundAlertOptions', ({ employee }) => ({ items: employee.alerts.options }));
  api.post(
    'alert.fundAlerts',
    ({ employee, body }) => {
      checkAlert(body, employee.portfolio.today);
      const id = employee.alerts.create(body);
      // Compared with undefined, so an id of 0 would still count as created.
      if (id === undefined) throw notFound(`there is no fund "${body.fundId}"`);
      return Response.json({ id }, { status: 201 });
    },
    { body: record<FundAlertPostRequest>({ fundId: number, ...change }) },
  );
  api.put(
    'alert.fundAlerts/:alertId',
    (call) => {
      // The body replaces the thresholds as a whole: a change that names none is refused, whatever
      // the stored alert holds.
      checkAlert(call.body, call.employee.portfolio.today);
      if (!call.employee.alerts.change(Number(call.param('alertId')), call.body)) {
        throw notFound('there is no such alert');
      }
      return undefined;
    },
    { body: record<FundAlertPutRequest>(change) },
  );
  api.delete('alert.fundAlerts/:alertId', (call) => {
    if (!call.employee.alerts.remove(Number(call.param('alertId')))) throw notFound('there is no such alert');
    return undefined;
  });
};
