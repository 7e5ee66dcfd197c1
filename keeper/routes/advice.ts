import type { AdviceProjectRequest, AdviceRequest, AdvisedOrders, ProfileAnswer } from '@core/models/advice';
import { AdviceType } from '@core/models/advice-values';
import type { ItemsList } from '@core/models/common';
import type { Api } from '../http/api';
import { notFound } from '../http/failure';
import { list, number, oneOf, optional, record, text, type Shape } from '../http/shape';
import { id, positive } from '../http/shape-common';
import { FINISH_PAGE } from '../identity/confirmation';
import { originOf } from '../identity/page';
import { questions } from '../world/questionnaire';

const type = oneOf(...Object.values(AdviceType));
/** A number, a text or a list of texts, as the question wants it. */
const anything: Shape<unknown> = (value) => value;
const answers = record<ItemsList<ProfileAnswer>>({
  items: list(record<ProfileAnswer>({ questionId: text, value: anything })),
});
const advice = record<AdviceRequest>({
  type: optional(type),
  projectId: optional(text),
  profitSharingId: optional(text),
  investmentAmount: optional(positive),
});
const ofAdvice = record<Pick<AdvisedOrders, 'adviceId'>>({ adviceId: text });

/** What kind of investor the employee is, and what they are advised to do. */
export const addAdviceRoutes = (api: Api): void => {
  api.get('advice.questions', ({ say }) => ({ items: questions(say) }));
  api.get('advice.explicitInvestorProfiles/CURRENT', ({ employee }) => {
    if (!employee.adviser.profile) throw notFound('there is no profile yet');
    return employee.adviser.profile;
  });
  api.post('advice.explicitInvestorProfiles', ({ employee, body }) => employee.adviser.answer(body.items), {
    body: answers,
  });
  api.patch(
    'advice.explicitInvestorProfiles/CURRENT',
    ({ employee, body }) => {
      const { adviser } = employee;
      if (!adviser.profile) throw notFound('there is no profile yet');
      return adviser.answer(body.items, adviser.profile);
    },
    { body: answers },
  );
  api.post(
    'advice.explicitInvestorProfileComputations',
    ({ employee, body }) => employee.adviser.compute(body.explicitInvestorProfileId),
    { body: record<{ explicitInvestorProfileId: string }>({ explicitInvestorProfileId: text }) },
  );

  api.get('advice.advisableProducts', (call) => {
    type(call.required('type'), 'type');
    return { items: call.employee.adviser.products };
  });
  api.get('advice.projects', (call) =>
    call.query('status') === 'UNAVAILABLE' ? [] : call.employee.adviser.projectsFor(call.query('productId')),
  );
  api.post('advice.projects', ({ employee, body }) => employee.adviser.plan(body), {
    body: record<AdviceProjectRequest>({
      productId: text,
      aim: oneOf('SAVING', 'URGENCY', 'RETIREMENT', 'PURCHASE', 'FINANCING'),
      horizon: (value, path) => (typeof value === 'string' ? text(value, path) : number(value, path)),
    }),
  });

  api.post('advice.advice', ({ employee, body }) => employee.adviser.advise(body), { body: advice });
  api.get('advice.advice/:adviceId', (call) => call.employee.adviser.read(call.param('adviceId')));
  api.patch(
    'advice.advice/:adviceId',
    (call) => call.employee.adviser.change(call.param('adviceId'), call.body),
    { body: advice },
  );
  api.post(
    'advice.profitSharingAdvisedOrders',
    ({ employee, body }) => employee.adviser.orders(body.adviceId),
    { body: ofAdvice },
  );
  api.post(
    'advice.advicePortfolioAdvisedOrders',
    ({ employee, body }) => {
      employee.adviser.read(body.adviceId);
      return undefined;
    },
    { body: ofAdvice },
  );

  api.post(
    'advice.agreementDocuments',
    ({ employee, world, context, body }) => {
      const origin = originOf(context);
      const documentId = employee.adviser.draft(body.adviceIds);
      const query = new URLSearchParams({
        end: origin + FINISH_PAGE,
        callback: `${origin}/signatures/${documentId}?world=${world.name}`,
      }).toString();
      return { id: documentId, signatureUrl: `${world.strangersOf(origin)}/signature?${query}` };
    },
    { body: record<{ adviceIds: string[] }>({ adviceIds: list(id) }) },
  );
  api.patch(
    'advice.agreementDocuments/:documentId',
    (call) => {
      call.employee.adviser.confirm(call.param('documentId'));
      return undefined;
    },
    {},
  );

  api.post(
    'advice.adviceIframes',
    ({ employee, world, context, body }) => ({
      id: employee.adviser.advise({ type: 'PORTFOLIO', projectId: body.projectId }).id,
      iframe: { url: `${world.strangersOf(originOf(context))}/oskivor` },
    }),
    { body: record<{ profileId: string; projectId: string }>({ profileId: text, projectId: text }) },
  );
  api.patch('advice.adviceIframes/:adviceId', () => undefined, {
    body: record<{ status: string }>({ status: text }),
  });
};
