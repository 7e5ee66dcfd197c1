/*
 * Drives the facade with a fake HTTP backend and checks what its streams emit. Each test
 * subscribes or starts loads, answers the requests by hand through `call`, and compares the
 * collected values. Requests that a test neither expects nor cancels fail it afterwards.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import type { Observable } from 'rxjs';
import { PartnerContractFacade } from './partner-contract-facade';

/**
 * The id doubles as the product code, so an `InsuredProduct` with code 'a' matches the contract
 * 'a'.
 */
const contract = (id: string, code: string) => ({
  id,
  accountManagerCompany: { code },
  displayableProductCode: id,
  compulsoryContributions: true,
});
const FAILURE = { status: 500, statusText: 'Failed' };

let facade: PartnerContractFacade;
let http: HttpTestingController;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] });
  facade = TestBed.inject(PartnerContractFacade);
  http = TestBed.inject(HttpTestingController);
});
// Catches a surplus request, such as a repeated load. Cancelled ones are ignored because a failing
// `forkJoin` drops its other request.
afterEach(() => http.verify({ ignoreCancelled: true }));

/**
 * `expectOne` throws unless exactly one open request matches, so it also proves that two load
 * commands sent one request.
 */
const call = (name: string) => http.expectOne(({ url }) => url.endsWith(`/12-3/${name}/CURRENT`));

/**
 * The array keeps filling after the return, so a test can subscribe first and look at it again
 * after each answer.
 */
function valuesOf<T>(stream: Observable<T>): T[] {
  const values: T[] = [];
  stream.subscribe((value) => values.push(value));
  return values;
}

it('loads the contracts once, but again after a failure', () => {
  const errors = valuesOf(facade.partnerContractsLoadingError$);
  const cards = valuesOf(facade.partnerBiaCards$);
  const insurers = valuesOf(facade.partnerContractCode$);
  facade.loadPartnerContracts();
  facade.loadPartnerContracts();
  expect(cards).toEqual([]);
  call('partnerContracts').flush(null, FAILURE);
  // A failure ends the waiting too: the cards arrive as one empty list.
  expect(cards).toEqual([[]]);

  facade.loadPartnerContracts();
  call('partnerContracts').flush({ items: [contract('a', 'KVO'), contract('b', 'BRV')] });
  facade.loadPartnerContracts();
  expect(errors).toEqual([false, true, false]);
  // 'KVO' is passed over, and the null left by the failed load is held back.
  expect(insurers).toEqual(['BRV']);
});

it('counts an empty list as a loading error, and does not ask again', () => {
  facade.loadPartnerContracts();
  // An answer without `items` counts as an empty list. The status is 'SUCCESS' nevertheless, which
  // is why the next call sends nothing.
  call('partnerContracts').flush({});
  facade.loadPartnerContracts();
  expect(valuesOf(facade.partnerContractsLoadingError$)).toEqual([true]);
  expect(valuesOf(facade.employeePartnerContracts$)).toEqual([[]]);
});

it('keeps the compulsory payment when a later load fails', () => {
  const payments = valuesOf(facade.partnerCompulsaryPayment$);
  facade.loadPartnerContractsWithDocuments({ code: 'a', partnerContractId: 'a' });
  call('partnerContracts').flush({ items: [contract('a', 'BRQ')] });
  call('partnerContractDocuments').flush({ items: [] });
  facade.loadPartnerContractsWithDocuments({ code: 'b', partnerContractId: 'b' });
  // This failure also cancels the second contracts request, which stays unanswered.
  call('partnerContractDocuments').flush(null, FAILURE);
  expect(payments).toMatchObject([{ productCode: 'a' }]);
  expect(valuesOf(facade.partnerContractsOrDocumentsLoadingError$)).toEqual([true]);
});
