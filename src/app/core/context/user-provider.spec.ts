/*
 * Runs UserProvider against the session storage of the test environment: ids go in and company
 * numbers come out, a list of rights is set and then queried from several sides, and warnings and
 * user data are set and read back. TestBed gives each test a new provider, but session storage
 * outlives it, so it is cleared before the provider is injected. The tables pair an input with
 * what the getters must return.
 */
import { TestBed } from '@angular/core/testing';
import type { UserData } from '../models/employee';
import { UserProvider } from './user-provider';

describe('UserProvider', () => {
  let user: UserProvider;

  beforeEach(() => {
    sessionStorage.clear();
    user = TestBed.inject(UserProvider);
  });

  it.each([
    ['1234-5678-90', 1234],
    ['1234', 1234],
    ['', null],
    [null, null],
  ])('reads the company number of employee %s', (id, company) => {
    user.setEmployeeId(id);
    expect(user.getCompanyNumber()).toBe(company);
  });

  // A real id is stored first, so that an empty storage afterwards proves a removal and not just a
  // skipped write.
  it.each([null, undefined, ''])('forgets the employee when the id becomes %s', (nobody) => {
    user.setEmployeeId('1234-5678-90');
    user.setEmployeeId(nobody);
    expect(sessionStorage).toHaveLength(0);
  });

  it('knows what the employee may do', () => {
    expect(user.isAuthorizedForAnyOf(['EP_OP_BO'])).toBe(false);

    // EP_OP_RIB has a denied and a granted record, and the granted one wins: `isBankAuth` is true.
    // EP_OP_BO is denied for OPPOSITION, which passes only the query that tolerates it.
    user.authorizations = [
      { featureCode: 'EP_OP_BO', authorized: false, denialReason: 'OPPOSITION' },
      { featureCode: 'EP_OP_RIB', authorized: false, denialReason: 'DECEASED' },
      { featureCode: 'EP_OP_RIB', authorized: true },
      { featureCode: 'EP_AV_ABD', authorized: true },
    ];

    expect(user.isAuthorized('EP_OP_BO')).toBe(false);
    expect(user.isAuthorized('EP_AV_ABD')).toBe(true);
    expect(user.isAuthorizedOrInOppositionForAnyOf(['EP_OP_BO'])).toBe(true);
    expect(user.hasDenialReason('EP_OP_BO', 'OPPOSITION')).toBe(true);
    expect(user.hasDenialReason('EP_OP_BO', 'DECEASED')).toBe(false);
    expect(user.isBankAuth()).toBe(true);
    expect(user.isAuthorizedForAnyOf(['EP_OP_BO', 'EP_OP_RIB'])).toBe(true);
    expect(user.isAuthorizedForAll(['EP_OP_BO', 'EP_OP_RIB'])).toBe(false);
    expect(user.isAuthorizedForAll(['EP_OP_RIB'])).toBe(true);
    // `every` is true for an empty list, so this pins down that asking for no right at all is
    // answered with false.
    expect(user.isAuthorizedForAll([])).toBe(false);
    expect(user.isAuthorizedForAnyOf([])).toBe(false);
  });

  it('takes a mobile number and a rescue e-mail for granted until a warning denies them', () => {
    user.profileWarnings = undefined;
    expect([user.hasMobileNumber(), user.hasRescueEmail(), user.hasUnconfirmedIban()]).toEqual([
      true,
      true,
      false,
    ]);

    user.profileWarnings = [{ reason: 'NO_MOBILE_NUMBER' }, { reason: 'NO_RESCUE_EMAIL' }];
    expect([user.hasMobileNumber(), user.hasRescueEmail()]).toEqual([false, false]);
  });

  // The columns are the record, the address to write to and the personal address. A personal
  // address wins even when it is listed after the rescue one; a rescue address alone is used for
  // writing but not reported as personal.
  it.each<[UserData | null, string | null, string | null]>([
    [null, 'no - Email', null],
    [{}, null, null],
    [{ emails: [{ type: 'RESCUE', value: 'b@velmora.example' }] }, 'b@velmora.example', null],
    [
      {
        emails: [
          { type: 'RESCUE', value: 'b@velmora.example' },
          { type: 'PERSONAL', value: 'a@velmora.example' },
        ],
      },
      'a@velmora.example',
      'a@velmora.example',
    ],
  ])('finds the e-mail to write to in %j', (data, mail, personal) => {
    user.setUserData(data);
    expect([user.getUserMail(), user.getPersonalEmail()]).toEqual([mail, personal]);
  });

  it('updates address and birth details in place, without emitting', () => {
    const seen: (UserData | null)[] = [];
    user.setUserData({ birthDate: '1980-01-01' });
    user.userData$.subscribe((data) => seen.push(data));

    user.setUserAddress({ lines: ['1 rue des Aulnes'] });
    user.updateUserBirthInformation({ givenName: 'Aubry', place: { country: { id: '001' } } });

    // The single value is the one replayed on subscribing. It is the very object that the setters
    // changed, so only the count shows that nothing was emitted.
    expect(seen).toHaveLength(1);
    expect(user.getUserData()).toEqual({
      address: { lines: ['1 rue des Aulnes'] },
      maidenName: 'Aubry',
      birthDate: undefined,
      birthPlace: { country: { id: '001' }, department: {}, city: {} },
    });
  });
});
