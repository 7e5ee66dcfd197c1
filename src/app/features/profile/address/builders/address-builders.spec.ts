/*
 * Pins down the edge cases of the address helpers: splitting a street, comparing addresses, and
 * telling whether a change waits for a letter or the letter has left.
 */
import { isSameAddress, splitStreet } from './address-form';
import { isConfirmedByPost, isSecureMailSent } from './change-request';

// The first line holds at most 30 characters. The first name has exactly 30 and stays whole; the
// last has no space, so it is cut after 30. A space at the break goes to the second line, so
// nothing is lost.
it.each([
  ['123 Boulevard des Belges Libre', ['123 Boulevard des Belges Libre', '']],
  ['12 Avenue du Maréchal Foc Tassignys', ['12 Avenue du Maréchal Foc', ' Tassignys']],
  ['123 Boulevard des Belges Libre Est', ['123 Boulevard des Belges', ' Libre Est']],
  ['Saint-Remy-en-Bouzemont-Saint-Genest', ['Saint-Remy-en-Bouzemont-Saint-', 'Genest']],
])('splits the street "%s"', (name, lines) => {
  expect(splitStreet(name)).toEqual(lines);
});

// Empty fields and the tax flag do not count, but order, a line of one space and an extra country
// do.
it.each([
  [{ lines: ['A', '', 'B'], zipCode: '', taxAddressSameAsAddress: false }, true],
  [{ lines: ['B', 'A'] }, false],
  [{ lines: ['A', 'B', ' '] }, false],
  [{ lines: ['A', 'B'], countryId: '001' }, false],
])('compares %j with the lines A and B: %s', (address, isSame) => {
  expect(isSameAddress(address, { lines: ['A', 'B'] })).toBe(isSame);
});

// The limit lies around 96 hours; six minutes on either side keep the test's own running time from
// mattering.
it.each([
  [95.9, false],
  [96.1, true],
  [undefined, false],
])('the letter of a request made %s hours ago has left: %s', (hours, isSent) => {
  const creationDate = hours ? new Date(Date.now() - hours * 3_600_000).toISOString() : undefined;
  expect(isSecureMailSent({ creationDate })).toBe(isSent);
});

/**
 * Builds a token whose payload is in the URL-safe base64 alphabet without padding.
 */
const proofOf = (claims: unknown): string => {
  const payload = btoa(JSON.stringify(claims)).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
  return `head.${payload}.signature`;
};

// The odd request id makes plain base64 yield both + and /, so the replaced characters are really
// tested. Unreadable proofs must give false and not throw.
it.each([
  [proofOf({ requestId: '???>>>???>>>', requestProcessingType: 'DIFFERED' }), true],
  [proofOf({ requestProcessingType: 'IMMEDIATE' }), false],
  [proofOf(null), false],
  ['head.%%%.signature', false],
  ['no token', false],
])('the proof %s waits for a letter: %s', (proof, isDeferred) => {
  expect(isConfirmedByPost(proof)).toBe(isDeferred);
});
