/*
 * Checks the two error functions together with the validity of the group, so that a form is valid
 * exactly when neither field has an error to show.
 */
import { addressErrorOf, confirmationErrorOf, createRescueEmails } from './rescue-email-form';

/**
 * 88 letters and the 12 characters of the domain part make 100, which is already too long.
 */
const TOO_LONG = `${'a'.repeat(88)}@example.org`;

it.each([
  ['a@example.org', 'a@example.org', null, null],
  ['me@example.org', 'me@example.org', 'is-personal-email', null],
  ['Me@example.org', 'Me@example.org', null, null],
  ['a@example.org', 'A@example.org', null, 'emails-not-equals'],
  ['a@example.org', null, null, 'invalid-email'],
  ['noé@example.org', 'a@example.o', 'invalid-email', 'invalid-email'],
  [TOO_LONG, TOO_LONG, 'invalid-email', 'invalid-email'],
])('%s confirmed as %s has the errors %s and %s', (rescueEmail, confirmEmail, address, confirmation) => {
  const emails = createRescueEmails('me@example.org');
  emails.setValue({ rescueEmail, confirmEmail });
  expect([addressErrorOf(emails), confirmationErrorOf(emails)]).toEqual([address, confirmation]);
  expect(emails.valid).toBe(!address && !confirmation);
});

it('does not take a cleared field for a personal e-mail that is missing', () => {
  const emails = createRescueEmails(null);
  // Resetting sets both controls to null, which `required` must report as an ordinary invalid
  // address.
  emails.reset();
  expect(addressErrorOf(emails)).toBe('invalid-email');
});
