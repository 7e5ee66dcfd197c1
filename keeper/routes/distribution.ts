/*
 * Covers services beside the savings plans: additional products, accounts kept with other
 * managers, and appointments. Nearly all of it works on employee.aggregation, which holds the
 * products, the links and the accounts. A link to outside managers starts at an enrolment address,
 * continues on the pages of the provider and ends when the app posts back the code it was given
 * there. The second source has no such address and is linked by setting its product to
 * "initiated".
 */
import type { AdviceStatus } from '@core/models/aggregation-values';
import type { AggregatorEntry } from '@core/models/distribution';
import type { Api, Call } from '../http/api';
import { malformed, notFound } from '../http/failure';
import { oneOf, record, text } from '../http/shape';
import { originOf } from '../identity/page';
import { redeemCode } from '../strangers/provider-codes';
import { ACCOUNT_MANAGERS } from '../world/aggregation';
import { euros } from '../world/savings/amounts';

/**
 * Builds the base address of the provider from the origin of the request; the enrolment,
 * modification and alert links all start with it.
 */
const provider = ({ world, context }: Call<unknown>): string =>
  `${world.strangersOf(originOf(context))}/aggregation`;
/** The app appends its return URL. */
const modificationUrl = (call: Call): string => `${provider(call)}/accounts?client=velmora&redirect_uri=`;

/**
 * Returns the stored product itself, not a copy, so what the PUT route sets on it is seen by later
 * reads.
 */
const productOf = (call: Call<unknown>) => {
  const id = call.param('additionalProductId');
  const product = call.employee.aggregation.products.find((one) => one.id === id);
  if (!product) throw notFound(`there is no product "${id}"`);
  return product;
};

/** Services beside the savings plans, and savings that others keep. */
export const addDistributionRoutes = (api: Api): void => {
  api.get('distribution.additionalProducts', ({ employee }) => ({ items: employee.aggregation.products }));
  api.get('distribution.additionalProduct', (call) => productOf(call));
  api.put(
    'distribution.additionalProduct',
    (call) => {
      const product = productOf(call);
      product.status = call.body.status;
      // Just this product, and just this status, links the insurer; other changes merely store the
      // new status.
      if (product.id === 'brqaggregation' && product.status === 'initiated')
        call.employee.aggregation.linkInsurer();
      return product;
    },
    {
      body: record<{ status: AdviceStatus }>({
        status: oneOf('notStarted', 'initiated', 'validated', 'onHold'),
      }),
    },
  );

  api.get('distribution.aggregators', (call) => {
    const { aggregation } = call.employee;
    const items: AggregatorEntry[] = [
      {
        id: 'budgetInsight',
        enrolled: aggregation.has('BI'),
        enrollmentUrl: `${provider(call)}/enrol?client=velmora&redirect_uri=`,
        modificationUrl: modificationUrl(call),
      },
      { id: 'morvane', enrolled: aggregation.has('BRQ') },
    ];
    // Entries are built for both sources and then cut down to those this employee can have. Here
    // "morvane" stands for the code BRQ and the other id for BI.
    return { items: items.filter(({ id }) => aggregation.sources.includes(id === 'morvane' ? 'BRQ' : 'BI')) };
  });
  api.post(
    'distribution.aggregatorsTokens',
    ({ employee: { aggregation }, body }) => {
      // Redeeming uses the code up, so it must happen once per request; a repeated post finds
      // nothing and is refused.
      const grant = redeemCode(body.token);
      if (!grant) throw malformed('the provider has not given out this token, or it is used');
      // A grant carries either a manager, which makes a new link, or an account, whose existing
      // link is renewed.
      if ('manager' in grant) aggregation.linkManager(grant.manager);
      else aggregation.renew(grant.account);
      return undefined;
    },
    { body: record<{ token: string }>({ token: text }) },
  );
  api.get('distribution.aggregatedAccounts', ({ employee }) => ({ items: employee.aggregation.accounts }));
  api.delete('distribution.aggregatedAccount', (call) => {
    // The removal reports whether it found the account, which makes a second deletion of the same
    // id a "not found".
    if (!call.employee.aggregation.remove(call.param('accountId')))
      throw notFound('there is no such account');
    return undefined;
  });
  api.get('distribution.aggregatedAccountAlerts', (call) => ({
    items: call.employee.aggregation.alerts(provider(call)),
  }));
  api.get('distribution.accountManagers', () => ({ items: ACCOUNT_MANAGERS }));
  api.get('distribution.appointmentSchedulings', ({ world, context, employee: { appointment } }) => {
    // No appointment on offer is a normal state and gives an empty list.
    if (!appointment) return { items: [] };
    const { price, discounted } = appointment;
    const partnerUrl = `${world.strangersOf(originOf(context))}/appointments`;
    // The test is against undefined and not for a falsy value, so a discounted price of 0 would
    // still be formatted as an amount.
    const discountPrice = discounted === undefined ? undefined : euros(discounted);
    return { items: [{ partnerUrl, price: euros(price), discountPrice }] };
  });
};
