/*
 * Declares the routes by which an employee answers an interrogation about days off, along with the
 * shapes of the request bodies. The handlers stay thin: they find the interrogation that the call
 * names and pass the rest to its methods, where totals, limits and closing are judged. A shape
 * therefore says only which fields a body may have, not whether its figures make sense together.
 */
import type { Amount } from '@core/models/common';
import type { EmployerContributionRequest } from '@core/models/payment';
import type { CetGlobalSimulationRequest, CetReplyOption, DaysReplyRequest } from '@core/models/time-savings';
import type { Api, Call } from '../http/api';
import { list, number, optional, record, text } from '../http/shape';
import { id, money } from '../http/shape-common';

/**
 * The body may not have been checked yet, so null or a value of another shape has to give false
 * here and must not throw.
 */
export const isAboutDays = (request: unknown): boolean =>
  (request as EmployerContributionRequest | null)?.origin === 'GATEWAY_TIME_INVESTMENT';

/** Unlike a payment's, an amount may be 0 or have no value. */
export const daysSimulationRequest = record<Omit<EmployerContributionRequest, 'investmentAmount'>>({
  origin: text,
  products: list(
    record({
      id: text,
      investmentOptions: list(
        record({ id: text, amount: record<Pick<Amount, 'value'>>({ value: optional(number) }) }),
      ),
    }),
  ),
});

/**
 * All three figures are optional at this level. That a reply keeps to one unit throughout is
 * checked later, in `answer`.
 */
const share = record<CetReplyOption>({
  id: text,
  rate: optional(number),
  daysToInvest: optional(number),
  amount: optional(money),
});
const reply = record<DaysReplyRequest>({
  totalDaysToInvest: number,
  daysTypes: list(record({ id, quantity: number })),
  products: list(record({ id: text, investmentOptions: list(share) })),
});

/**
 * The callers use the result without a check, so `find` has to throw for an unknown id and not
 * return undefined.
 */
const interrogationOf = (call: Call<unknown>) => call.employee.daysOff.find(call.param('interrogationId'));

export const addTimeSavingsRoutes = (api: Api): void => {
  api.get('investment.transferableDaysInvestmentInterrogations', ({ employee }) => ({
    items: employee.daysOff.interrogations.map((one) => one.describe()),
  }));
  api.get('investment.transferableDaysInvestmentInterrogationOptions/:interrogationId', (call) =>
    interrogationOf(call).options(call.say),
  );
  api.post(
    'investment.transferableDaysInvestmentInterrogationGlobalEmployerContributionSimulations',
    (call) => interrogationOf(call).ceilings(call.body.investmentAmount),
    { body: record<CetGlobalSimulationRequest>({ investmentAmount: optional(money) }) },
  );
  api.get('investment.transferableDaysInvestmentInterrogationReplies/CURRENT', (call) => ({
    items: [interrogationOf(call).currentReply(call.say)],
  }));
  api.delete('investment.transferableDaysInvestmentInterrogationReplies/CURRENT', (call) => {
    interrogationOf(call).takeBack();
    // Having no result is what gives the deletion its 204 status.
    return undefined;
  });
  api.post(
    'investment.transferableDaysInvestmentInterrogationReplies',
    (call) => Response.json({ id: interrogationOf(call).answer(call.body) }, { status: 201 }),
    { body: reply },
  );
};
