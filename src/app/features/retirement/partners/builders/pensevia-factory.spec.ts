/*
 * Checks the form addresses built for an employee, for a phone number and for a booked
 * appointment. Each case stores the employee in the user provider, then asks a factory from the
 * same test injector, which therefore reads that employee. The partner's address is replaced for
 * the length of a test.
 */
import { TestBed } from '@angular/core/testing';
import { AppEnvironment } from '@core/config/app-environment';
import { UserProvider } from '@core/context/user-provider';
import type { UserData } from '@core/models/employee';
import { provideTestApp } from '@core/testing/test-app';
import { PenseviaFactory } from './pensevia-factory';

const ORIGIN = 'https://partner.example';
let configured: string;

function factoryFor(employee: UserData | null): PenseviaFactory {
  TestBed.inject(UserProvider).setUserData(employee);
  return TestBed.inject(PenseviaFactory);
}

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  // The configuration object is shared, so the old link is kept and put back after each test.
  configured = AppEnvironment.config.links.pensevia;
  // The trailing slash must not show up doubled in the expected addresses.
  AppEnvironment.config.links.pensevia = `${ORIGIN}/`;
});
afterEach(() => {
  AppEnvironment.config.links.pensevia = configured;
});

it.each<[UserData | null, string]>([
  [null, ''],
  [{}, '/?prenom=&nom=&civilite=&dt_naissance=&email='],
  [
    {
      firstName: 'Inès',
      lastName: "D'Arc&Co",
      title: { code: 'MME' },
      birthDate: '1965-04-09',
      phones: [{ type: 'PERSONAL', value: '0671829340' }],
      emails: [{ type: 'PERSONAL', value: 'a+b@c.fr' }],
    },
    '/?prenom=In%C3%A8s&nom=D%27Arc%26Co&civilite=MME&dt_naissance=09%2F04%2F1965&mobile=0671829340&email=a%2Bb%40c.fr',
  ],
])('prefills the form for %j', (employee, query) => {
  // An id alone does not lead to the edition page, so these rows get the prefilled form.
  expect(factoryFor(employee).getFormUrl('an id without its token')).toBe(ORIGIN + query);
});

it.each([
  ['(+33) 6 71 82 93 40', '&mobile=0671829340'],
  ['01 47 58 69 20', '&tel=0147586920'],
  ['+33 1 47 58 69 20', '&tel=%2B33147586920'],
  ['47 58 69', ''],
])('passes the phone %s on as "%s"', (value, parameter) => {
  expect(factoryFor({ phones: [{ type: 'PERSONAL', value }] }).getPhoneString()).toBe(parameter);
});

it('keeps the id and the token of a booked appointment in their segments', () => {
  expect(factoryFor({}).getFormUrl('a/b', 'c?d')).toBe(`${ORIGIN}/edition/a%2Fb/c%3Fd`);
});
