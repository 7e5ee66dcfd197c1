import { Visitor } from '../testing';

describe('a consolidation demand', () => {
  const sound = {
    attachmentDocuments: [],
    documentContext: 'DEFAULT',
    receiverAccountManagerCompanyCode: 'KVO',
  };

  it.each([
    ['with the identity check alone', 'perco-OTHER', {}, true],
    ['for another company', 'perco-OTHER', { receiverAccountManagerCompanyCode: 'BRV' }, false],
    [
      'in another context',
      'perco-OTHER',
      { documentContext: 'ART83_TERMINATION_OF_COMPANY_CONTRACT' },
      false,
    ],
    ['without its documents', 'pee-PEE', {}, false],
  ])('%s', async (_, consolidationId, changes, isAccepted) => {
    const georges = await new Visitor().signIn('georges');
    const answer = await georges.call('POST', 'transfer.postConsolidationDemand', {
      values: { consolidationId },
      body: { ...sound, ...changes },
    });
    expect(answer.status).toBe(isAccepted ? 204 : 400);
  });
});
