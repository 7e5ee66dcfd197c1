/*
 * Runs the update page against a fake HTTP backend and checks how the form reacts to a reloaded
 * record, and where the page goes after a successful change. openFrom() sets the previous URL and
 * the return routes, renders the page and answers its three requests, so each test goes on from a
 * filled form.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideRouter } from '@angular/router';
import { LoginHelper } from '@core/auth/login-helper';
import { EventBus } from '@core/events/event-bus';
import { NavigationService } from '@core/navigation/navigation-service';
import { PageStack } from '@core/navigation/page-stack';
import { provideTestApp, render } from '@core/testing/test-app';
import { SettingFacade } from '@features/reference/public';
import { of } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import { StrongAuthenticationManagerComponent } from '../../strong-authentication/components/strong-authentication-manager-component';
import { StrongAuthFacade } from '../../strong-authentication/data/strong-auth-facade';
import { UpdateBankDetailsPage } from './update-bank-details-page';

const RECAP = 'redemption/recap';
/**
 * The euro is not mandatory here, so the currency stays an enabled, required control, which the
 * recorded 'EUR' fills.
 */
const FRANCE = { id: '001', label: 'France', code: 'FR', bankSetting: { accountFormats: ['IBAN'] } };
/**
 * The key comes as two digits, apart from its country code; the page shows them joined, as in
 * 'FR76'.
 */
const account = (ibanKey: string, bban: string) => ({
  type: 'IBAN',
  ibanCountryCode: 'FR',
  ibanKey,
  bban,
  currency: 'EUR',
});
const RECORDED = account('73', '30004008250001234567843');
const NEWER = account('76', '30006000011234567890189');
const TYPED = 'FR1420041010050500013M02606';

/**
 * match() takes the requests it finds out of the queue, so a later call sees only new ones.
 * Exactly one must be waiting, which also catches a request sent twice.
 */
function answer(path: string, body: object): void {
  const requests = TestBed.inject(HttpTestingController).match(({ url }) => url.endsWith(path));
  expect(requests, path).toHaveLength(1);
  requests[0]?.flush(body);
}

/** With the return routes that a redemption has set, now or earlier. */
async function openFrom(opener: string) {
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ employeeId: '12-3' }),
      provideRouter([]),
      { provide: LoginHelper, useValue: {} },
    ],
  });
  vi.spyOn(TestBed.inject(NavigationService), 'getPreviousRouteUrl').mockReturnValue(opener);
  const facade = TestBed.inject(ProfileFacade);
  // Both routes are set whatever the opener is; the page has to find out on entry whether they
  // still apply.
  facade.setBackRoute(RECAP);
  facade.setAfterSuccessRoute(RECAP);
  const { fixture, element } = await render(UpdateBankDetailsPage);
  answer('bankDetails/CURRENT', RECORDED);
  answer('countries', { items: [FRANCE] });
  answer('currencies', { items: [{ code: 'EUR', label: 'Euro' }] });
  await fixture.whenStable();
  return { fixture, element, facade };
}

it('follows a newer record until something is typed, and then keeps the entries', async () => {
  const { fixture, element, facade } = await openFrom(`/${RECAP}`);
  const iban = () => element.querySelector<HTMLInputElement>('input[data-testid=iban]');
  const isLocked = () => element.querySelector('app-validate-button-component [aria-disabled=true]') !== null;
  const reload = async (record: object) => {
    facade.loadBankDetails().subscribe();
    answer('bankDetails/CURRENT', record);
    TestBed.inject(SettingFacade).loadCurrencies().subscribe();
    answer('currencies', { items: [{ code: 'EUR', label: 'Euro' }] });
    await fixture.whenStable();
  };

  await reload(NEWER);
  // The newer record is on screen, and the button is locked because the form doesn't differ from
  // it.
  expect([iban()?.value, isLocked()]).toEqual(['FR76 3000 6000 0112 3456 7890 189', true]);

  Object.assign(iban() ?? {}, { value: TYPED });
  // Setting the value alone tells Angular nothing; the input event does.
  iban()?.dispatchEvent(new Event('input', { bubbles: true }));
  await reload(RECORDED);
  expect([iban()?.value, isLocked()]).toEqual([TYPED, false]);
});

it.each([
  [`/${RECAP}`, RECAP],
  ['/operations/history', 'profile/bank-details'],
])('opened from %s, a change ends on %s and is announced on arrival', async (opener, end) => {
  const { fixture } = await openFrom(opener);
  vi.spyOn(TestBed.inject(StrongAuthFacade), 'doFinalRequest').mockReturnValue(of({}));
  let arrive: (isOpen: boolean) => void = () => undefined;
  // The navigation stays open until arrive() is called, so the test can look at the moment in
  // between.
  const backTo = vi
    .spyOn(TestBed.inject(PageStack), 'backTo')
    .mockReturnValue(new Promise((resolve) => (arrive = resolve)));
  const announced = vi.fn();
  TestBed.inject(EventBus).of('POST_UPDATE_BANK_DETAILS_EVENT').subscribe(announced);

  // Raises the child's event directly, without going through the authentication itself.
  fixture.debugElement
    .query(By.directive(StrongAuthenticationManagerComponent))
    .triggerEventHandler('strongAuthenticationSuccess', 'proof');
  // Lets pending promises run first, so that an announcement made too early would be noticed
  // below.
  await new Promise((resolve) => setTimeout(resolve));
  expect(backTo).toHaveBeenCalledExactlyOnceWith(end);
  expect(announced).not.toHaveBeenCalled();
  arrive(true);
  await vi.waitFor(() => expect(announced).toHaveBeenCalledOnce());
});
