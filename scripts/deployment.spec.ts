/*
 * Runs readSettings and missingSettings on small JSON texts and checks either the settings that
 * come back or the message of the error. The names are checked against the real placeholders of
 * the app, so renaming a setting there can break these tests.
 */
import { missingSettings, readSettings } from './deployment.mjs';

const SETTINGS = { apiRoot: 'https://api.example', fileHosts: ['files.example'], biometricSecret: 's3cret' };

it('takes the settings of a deployment, and knows which ones are missing', () => {
  expect(readSettings(JSON.stringify(SETTINGS))).toEqual(SETTINGS);
  const missing = missingSettings(SETTINGS);
  expect(missing).toEqual(expect.arrayContaining(['identityRoot', 'hostname', 'apiKey']));
  // "local" is absent from SETTINGS too, yet it must not be reported, because its default counts
  // as a real value.
  for (const name of [...Object.keys(SETTINGS), 'local']) expect(missing).not.toContain(name);
});

// Patterns closed with $ leave no room for a value after the message, so "s3cret" cannot slip into
// it. The address with a space has the right scheme but does not parse as a URL.
it.each([
  ['{ "apiKeys": "s3cret" }', /^apiKeys is none of the names in [\w./]+$/],
  ['{ "local": true }', /stay on this machine/],
  ['{ "apiKey": s3cret }', /^this is no valid JSON$/],
  ['{ "website": "www.savers.example" }', /^website must be an address that begins with https:/],
  ['{ "website": "https://www savers.example" }', /^website must be/],
  ['{ "apiRoot": "http://api.example" }', /^apiRoot must be/],
  ['{ "hostname": "https://app.example" }', /^hostname must not begin with https:/],
  ['{ "fileHosts": "files.example" }', /^fileHosts must be a list$/],
  ['{ "appleId": 1234567890 }', /^appleId must stand in quotes$/],
  ['{ "website": ["https://savers.example"] }', /^website must not be a list$/],
  ['{ "fileHosts": ["files.example", "https://more.example"] }', /^fileHosts must not/],
])('refuses %s before the build', (given, reason) => {
  expect(() => readSettings(given)).toThrow(reason);
});
