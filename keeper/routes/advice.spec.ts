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

it('advises on a bonus, from the first question to the signature', async () => {
  const camille = await new Visitor().signIn('camille');
  expect((await camille.call('GET', 'advice.explicitInvestorProfiles/CURRENT')).status).toBe(404);

  const asked = await camille.open('/advice/v1/explicitInvestorProfileQuestions', {
    headers: { 'Accept-Language': 'fr', 'X-Api-Key': deployment.apiKey },
  });
  const { items } = (await asked.json()) as ItemsList<ProfileQuestion>;
  const [first, ...others] = items.map(({ id, choices }) => ({
    questionId: id,
    value: choices?.at(-1)?.code ?? 1,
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
  const { id: adviceId } = await camille.answer<Advice>('POST', 'advice.advice', {
    body: { type: 'PROFIT_SHARING', projectId, investmentAmount: { value: 1000, currencyCode: 'EUR' } },
  });
  const orders = await camille.answer<AdvisedOrders>('POST', 'advice.profitSharingAdvisedOrders', {
    body: { adviceId },
  });
  expect(orders.product.investmentOptions.map(({ amount }) => amount.value)).toEqual([1000]);
  const { signatureUrl } = await camille.answer<AgreementDocument>('POST', 'advice.agreementDocuments', {
    body: { adviceIds: [adviceId] },
  });
  expect(new URL(signatureUrl).searchParams.get('end')).toContain('assets/html/finish.html');
});
