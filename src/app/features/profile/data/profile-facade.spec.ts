/*
 * Tests `ProfileFacade` inside the test app: which cards result from rights and warnings, which
 * return routes survive the opening of an update page, and whether a write of something else
 * leaves the personal e-mail alone. Each test gets a new facade and user, and puts its own state
 * in them first.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { ProfileWarningReason } from '@core/models/profile-values';
import { NavigationService } from '@core/navigation/navigation-service';
import { provideTestApp } from '@core/testing/test-app';
import { ProfileFacade } from './profile-facade';

let facade: ProfileFacade;
let user: UserProvider;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] });
  facade = TestBed.inject(ProfileFacade);
  user = TestBed.inject(UserProvider);
});

describe('the cards', () => {
  /** A card with a warning ends in "!". */
  function cardsOf(rights: string[], warnings: ProfileWarningReason[] = []): string[] {
    // Rights and warnings have to be in place before the load, which takes no arguments and builds
    // from what the user holds at that moment.
    user.authorizations = rights.map((featureCode) => ({ featureCode, authorized: true }));
    user.profileWarnings = warnings.map((reason) => ({ reason }));
    // The cards arrive synchronously during the load, so the list is filled before it is returned.
    // It stays empty if the stream emits nothing.
    let shown: string[] = [];
    facade.cards$.subscribe(
      (cards) => (shown = (cards ?? []).map((card) => card.link + (card.hasWarning ? '!' : ''))),
    );
    facade.loadManageProfileCards();
    return shown;
  }

  // Each row holds the rights, the warnings and the expected links in their order on the page. A
  // warning marks a card only together with the right it belongs to: `INVALID_ADDRESS` marks
  // `PERSONAL_DETAILS` with `EP_OP_ADR`, but not with `EP_OP_DDNA`.
  it.each<[string[], ProfileWarningReason[], string[]]>([
    [['EP_GP_DOC'], [], ['SUBSCRIPTIONS']],
    [['EP_OP_DDNA'], ['INVALID_ADDRESS'], ['PERSONAL_DETAILS', 'SUBSCRIPTIONS']],
    [
      ['EP_OP_RIB', 'EP_OP_ADR'],
      ['INVALID_ADDRESS', 'NO_BANK_DETAIL'],
      ['PERSONAL_DETAILS!', 'BANK_DETAILS!', 'SUBSCRIPTIONS'],
    ],
    [['EP_OP_MOBILE'], ['OTP_MOBILE_POSTED'], ['SUBSCRIPTIONS', 'CONNECTION_AND_SECURITY!']],
    [
      ['EP_OP_ADRMAIL', 'EP_OP_OPT_NEW'],
      ['NO_RESCUE_EMAIL'],
      ['INVESTOR_PROFILE', 'SUBSCRIPTIONS', 'CONNECTION_AND_SECURITY'],
    ],
  ])('with the rights %j and the warnings %j are %j', (rights, warnings, cards) => {
    expect(cardsOf(rights, warnings)).toEqual(cards);
  });

  it('do not warn of an address whose change is under way', () => {
    user.setUserData({ address: { lines: [], changeRequest: { status: 'ONGOING', actions: [] } } });
    // `toContain` compares whole entries of the list, so a marked `PERSONAL_DETAILS!` would fail
    // here.
    expect(cardsOf(['EP_OP_ADR'], ['INVALID_ADDRESS'])).toContain('PERSONAL_DETAILS');
  });

  it('give way to the unavailable notice when no rights are known', () => {
    const unavailable = vi.fn();
    TestBed.inject(EventBus).of('ERROR_DATA_UNAVAILABLE_EVENT').subscribe(unavailable);
    expect(cardsOf([])).toEqual([]);
    expect(unavailable).toHaveBeenCalledOnce();
  });
});

it.each([
  ['/transaction/synthesis?step=2', 'transaction/synthesis'],
  ['/profile/bank-details', null],
  [undefined, null],
])('an update page opened from %s has the return route %s', (opener, kept) => {
  vi.spyOn(TestBed.inject(NavigationService), 'getPreviousRouteUrl').mockReturnValue(opener as string);
  facade.setBackRoute('transaction/synthesis');
  facade.setAfterSuccessRoute('transaction/synthesis');
  // Both routes are equal in this test, so it shows them kept together or cleared together, not
  // what happens when only one matches.
  facade.dropStaleReturnRoutes();
  expect([facade.getBackRoute(), facade.getAfterSuccessRoute()]).toEqual([kept, kept]);
});

it('keeps the personal e-mail through a change of something else', () => {
  facade.setPersonalEmail('me@example.org');
  facade.updateEmployeeData({ rescueEmail: 'other@example.org' }).subscribe();
  // The e-mail in the store could only be touched when the answer arrives, so without this flush
  // the check below would prove nothing.
  TestBed.inject(HttpTestingController).expectOne({ method: 'PATCH' }).flush({});
  expect(facade.getPersonalEmail()).toBe('me@example.org');
});
