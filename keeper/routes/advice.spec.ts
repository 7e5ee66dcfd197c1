import type {
  Advice,
  AdviceProjectRecord,
  AdvisedOrders,
  AgreementDocument,
  InvestorProfileRecord,
  ProfileQuestion,
} from '@core/models/advice';
import type { ItemsList } from '@core/models/common';
import { deployment } from '@core/config/deployment';
import { Visitor } from '../testing';

it.each<[string, Record<string, unknown>]>([
  ['an unknown question', { 99: 1 }],
  ['an unknown choice', { 3: 'MOST' }],
  ['an unknown choice in a list', { 5: ['none'] }],
  ['a text for a number', { 1: '2' }],
  ['a fraction', { 1: 1.5 }],
  ['a number beyond its bounds', { 1: 21 }],
  ['a date in another format', { 4: '01/03/2015' }],
  ['more dependent children than children', { 1: 0, 2: 1 }],
])('refuses %s, and starts no profile', async (_, values) => {
  const noe = await new Visitor().signIn('noe');
  const items = Object.entries(values).map(([questionId, value]) => ({ questionId, value }));
  expect((await noe.call('POST', 'advice.explicitInvestorProfiles', { body: { items } })).status).toBe(400);
  expect((await noe.call('GET', 'advice.explicitInvestorProfiles/CURRENT')).status).toBe(404);
});

it.each([
  ['PEE', 'URGENCY', 1, true],
  ['PEE', 'SAVING', 0, false],
  ['PEE', 'SAVING', 46, false],
  ['PERCO', 'RETIREMENT', 45, true],
  ['PERCO', 'URGENCY', 5, false],
])('a project on a %s for %s in %i years is accepted: %s', async (code, aim, horizon, isAccepted) => {
  const camille = await new Visitor().signIn('camille');
  const plans = camille.world.people[0]?.accounts[0].adviser.products;
  const productId = plans?.find((plan) => plan.code.startsWith(code))?.id;
  expect((await camille.call('POST', 'advice.projects', { body: { productId, aim, horizon } })).ok).toBe(
    isAccepted,
  );
});

it('advises on a bonus, from the first question to the signature', async () => {
  const camille = await new Visitor().signIn('camille');
  const asked = await camille.open('/advice/v1/explicitInvestorProfileQuestions', {
    headers: { 'Accept-Language': 'fr', 'X-Api-Key': deployment.apiKey },
  });
  const { items } = (await asked.json()) as ItemsList<ProfileQuestion>;
  const [first, ...others] = items.map(({ id, answerType, choices }) => ({
    questionId: id,
    value: { SINGLE_CHOICE: choices?.at(-1)?.code, MULTIPLE_CHOICE: [], INTEGER: 1, DATE: '2015-03-01' }[
      answerType
    ],
  }));
  const begun = await camille.answer<InvestorProfileRecord>('POST', 'advice.explicitInvestorProfiles', {
    body: { items: [first] },
  });
  expect(begun.status).toBe('IN_PROGRESS');
  const { id, status } = await camille.answer<InvestorProfileRecord>(
    'PATCH',
    'advice.explicitInvestorProfiles/CURRENT',
    { body: { items: others } },
  );
  expect(status).toBe('COMPLETED');
  const { profile } = await camille.answer<InvestorProfileRecord>(
    'POST',
    'advice.explicitInvestorProfileComputations',
    { body: { explicitInvestorProfileId: id } },
  );
  expect(profile).toEqual({ type: 'OFFENSIVE', situation: 'ADVANCED', risk: 'PROFITABILITY' });

  const { id: projectId } = await camille.answer<AdviceProjectRecord>('POST', 'advice.projects', {
    body: { productId: '1204-11', aim: 'RETIREMENT', horizon: 12 },
  });
  const profitSharingId = camille.world.people[0]?.accounts[0].bonuses.list()[0]?.profitSharingId ?? '';
  const { id: adviceId } = await camille.answer<Advice>('POST', 'advice.advice', {
    body: {
      type: 'PROFIT_SHARING',
      projectId,
      profitSharingId,
      investmentAmount: { value: 1000, currencyCode: 'EUR' },
    },
  });
  const orders = await camille.answer<AdvisedOrders>('POST', 'advice.profitSharingAdvisedOrders', {
    body: { adviceId },
  });
  expect(orders.product.investmentOptions.map(({ amount }) => amount.value)).toEqual([1000]);
  const { id: documentId, signatureUrl } = await camille.answer<AgreementDocument>(
    'POST',
    'advice.agreementDocuments',
    {
      body: { adviceIds: [adviceId] },
    },
  );
  const { searchParams } = new URL(signatureUrl);
  expect(searchParams.get('end')).toContain('assets/html/finish.html');

  const values = { documentId, profitSharingId };
  const confirm = () => camille.call('PATCH', 'advice.agreementDocuments/:documentId', { values });
  const investmentOptions = orders.product.investmentOptions.map(({ id, amount }) => ({
    id,
    amount,
    adviceId,
  }));
  const body = {
    payment: { amount: { value: 840.35, currencyCode: 'EUR' } },
    products: [{ id: '1204-11', investmentOptions }],
  };
  const reply = () => camille.call('POST', 'profitsharing.postProfitSharing', { values, body });
  expect([(await confirm()).status, (await reply()).status]).toEqual([400, 400]);
  await camille.open(searchParams.get('callback') ?? '', { method: 'POST' });
  expect([(await confirm()).status, (await reply()).status]).toEqual([204, 201]);
  const drop = await camille.call('DELETE', 'profitsharing.profitSharingOrders', { values });
  expect([drop.status, (await reply()).status], 'those of the reply are kept').toEqual([404, 201]);
});
