/*
 * Answers what an employee can still get from the employer, the rules per product family and the
 * notices behind those rules. The figures come from the employee's contribution board, and two
 * switches bend the list of origins for a deadline that has passed or an employer without plans.
 */
import type { Api } from '../http/api';
import { notFound } from '../http/failure';
import { originOf } from '../identity/page';
import { contributionNotices } from '../world/contribution-notices';
import { defineSwitch } from '../world/switches';
import { addressOf } from './transaction';

const isTooLate = defineSwitch(
  'contributionDeadlinePassed',
  'Employer contribution: the last day was yesterday',
);
const namesNoPlan = defineSwitch('contributionWithoutPlans', 'Employer contribution: no plan offers one');

/** The employer contribution and its rules. */
export const addEmployerContributionRoutes = (api: Api): void => {
  api.get('employerContribution.employerContributionOrigins', (call) => {
    const { contributionBoard, portfolio } = call.employee;
    const wanted = call.listed('origins');
    const all = contributionBoard.origins(portfolio.today, isTooLate(call.world) ? { card: -1 } : undefined);
    // Relies on the board putting the total first: the slice keeps that entry alone, and the
    // undefined families vanish from the JSON.
    const items = namesNoPlan(call.world)
      ? all.slice(0, 1).map((total) => ({ ...total, productFamilies: undefined }))
      : all;
    // An empty filter means all origins, not none.
    return { items: wanted.length ? items.filter(({ origin }) => wanted.includes(origin)) : items };
  });
  // Each rule carries the address of its notice, so the ids handed to this callback have to be
  // ones that the notices route below can find.
  api.get('employerContribution.employerContributionProductFamilyRules', (call) => ({
    items: call.employee.contributionBoard.rules((noticeId) =>
      addressOf(call, 'employerContribution.employerContributionNotices', { noticeId }),
    ),
  }));
  api.get('employerContribution.employerContributionNotices', (call) => {
    const notices = contributionNotices(call.say, (name) => `${originOf(call.context)}/gl/pictures/${name}`);
    const notice = notices.find(({ id }) => id === call.param('noticeId'));
    if (!notice) throw notFound('there is no such notice');
    return notice;
  });
};
