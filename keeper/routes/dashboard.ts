/*
 * Gives the dashboard cards their content. Three routes pass on lists kept with the employee, and
 * the last one builds a teaser in the language of the request.
 */
import type { Teaser } from '@core/models/dashboard';
import type { Api } from '../http/api';

/** What the dashboard's cards announce: elections, availability interrogations, payouts on hold, teasers. */
export const addDashboardRoutes = (api: Api): void => {
  api.get('saving.supervisoryBoardElections', ({ employee }) => ({ items: employee.elections }));
  api.get('transaction.availabilityResponse', ({ employee }) => ({ items: employee.availabilityResponses }));
  api.get('transaction.payments', ({ employee }) => ({ items: employee.pendingPayments }));
  api.get('contribution.teasing', (call) => {
    call.required('featureCode');
    const teaser: Teaser = {
      editionDate: call.world.today,
      content: call.say(
        '<p>Un versement régulier, même petit, fait grandir votre épargne.</p>',
        '<p>A regular payment, even a small one, builds up your savings.</p>',
      ),
    };
    // An employee without a teaser gets an empty list rather than an error.
    return { items: call.employee.hasTeaser ? [teaser] : [] };
  });
};
