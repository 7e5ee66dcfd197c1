/*
 * Runs the facade with its real store against a fake HTTP backend, to check when an answer about
 * contacts is kept and when it is asked for again.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { provideTestApp } from '@core/testing/test-app';
import { AccountConsolidationFacade } from './account-consolidation-facade';

it('does without contacts, and holds those of the first answer that has some', async () => {
  // The employee id is needed because the store requires one before it asks for consolidations.
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '1-2' }) });
  const facade = TestBed.inject(AccountConsolidationFacade);
  // Fails unless exactly one pending request matches, so each use also proves that a request went
  // out.
  const answer = (route: string, item: object) =>
    TestBed.inject(HttpTestingController)
      .expectOne(({ url }) => url.includes(route))
      .flush({ items: [item] });
  const contacts = () => firstValueFrom(facade.getConsolidationContacts());

  facade.initializeAccountConsolidationProducts().subscribe();
  answer('/consolidations', {
    id: 'C1',
    issuingProduct: { family: { code: 'PEE' } },
    receiverProduct: { displayableCode: 'PEE' },
    receiverProductAccountManagerCompany: { code: 'KVO' },
    demandChannels: [],
    requiredDocuments: [],
  });
  // Has to come before the contacts, whose cards are built from the chosen families.
  facade.setSelectedProductsCodeToTransfer(['PEE']);

  // The promise is awaited only after the flush; awaited here, it would wait for an answer that
  // nobody gives.
  const without = contacts();
  answer('/transactionTypeContacts', {});
  expect(await without).toMatchObject([{ documentContact: { email: null } }]);

  const asked = contacts();
  answer('/transactionTypeContacts', { accountManagerCompanies: [{ code: 'KVO', emails: ['a@b.example'] }] });
  expect(await asked).toMatchObject([{ documentContact: { email: 'a@b.example' } }]);
  // Nothing is flushed for this call: it resolves only because the second answer is held.
  expect(await contacts()).toEqual(await asked);
});
