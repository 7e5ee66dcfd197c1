/*
 * Checks the birth facade against a fake HTTP backend: what becomes of the certification token,
 * how a lost answer is settled, and that the cities of one department don't outlast it. Each test
 * starts with a token already in the controls store, which the token checks rely on.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { ControlsStore } from '@features/controls/public';
import { firstValueFrom } from 'rxjs';
import { BirthInformationFacade } from './birth-information-facade';

let facade: BirthInformationFacade;
const request = (path: string) =>
  TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes(path));

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] });
  facade = TestBed.inject(BirthInformationFacade);
  TestBed.inject(ControlsStore).patchState({ KYCCertificationToken: 'token' });
});

// The token goes in two of the four cases: when the write succeeded and when the server asked for
// certification. A 403 with another code and a 500 keep it for another try.
it.each([
  [200, undefined, null],
  [403, 'body_certification_required', null],
  [403, 'other', 'token'],
  [500, undefined, 'token'],
])(
  'after an answer %i %s the held token is %s, and what was accepted is held',
  async (status, code, token) => {
    // RxJS rethrows an error that a subscription doesn't handle, and three of the rows end in one,
    // hence the empty handler.
    facade.updateBirthInformation({ gender: 'MALE' }).subscribe({ error: () => undefined });
    const put = request('birthInformation');
    expect(put.request.headers.get('X-Body-Certification')).toBe('token');
    put.flush({ errors: [{ code }] }, { status, statusText: 'Answer' });
    expect(await firstValueFrom(facade.controlsStoreCertificationToken$)).toBe(token);
    expect(facade.hasBirthInformation()).toBe(status === 200);
  },
);

it.each([
  ['was saved', 'MALE', ['saved']],
  ['was not saved', 'FEMALE', ['failed']],
])('a change whose answer was lost is looked for, and %s', (_, held, outcome) => {
  const seen: string[] = [];
  facade
    .updateBirthInformation({ gender: 'MALE' })
    .subscribe({ next: () => seen.push('saved'), error: () => seen.push('failed') });
  request('birthInformation').error(new ProgressEvent('error'));
  // The failed write is no longer open, so this matches the read that follows it. Finding `MALE`,
  // the value sent, counts as saved; finding `FEMALE` makes the update fail.
  request('birthInformation').flush({ gender: held });
  expect(seen).toEqual(outcome);
});

it('takes a token for a certification only while information waits for one', () => {
  expect(facade.hasCertifiedInformation()).toBe(false);
  facade.updateBirthInformationToCertify({ gender: 'MALE' });
  expect(facade.hasCertifiedInformation()).toBe(true);
});

it('holds no cities of the last department when those of the next fail to load', async () => {
  facade.loadFrenchCitiesForDepartment('03', '1979-04-12').subscribe();
  request('/03/cities').flush({ items: [{ id: '03310', label: 'Vichy' }] });
  expect(await firstValueFrom(facade.departmentCities$)).toHaveLength(1);
  facade.loadFrenchCitiesForDepartment('06', '1979-04-12').subscribe();
  // The list was emptied before this request went out, so its failure leaves nothing of Vichy.
  request('/06/cities').flush(null, { status: 500, statusText: 'Down' });
  expect(await firstValueFrom(facade.departmentCities$)).toEqual([]);
});
