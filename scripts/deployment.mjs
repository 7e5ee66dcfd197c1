import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { deployment as placeholders } from '../src/app/core/config/deployment.ts';
import { root } from './tools.mjs';

/** Their defaults are no placeholders. */
const OPTIONAL = ['fileHosts', 'local'];

/**
 * Addresses and keys of the deployment that is built for, as JSON in the variable DEPLOYMENT or in the file
 * deployment.json.
 */
export async function deploymentSettings() {
  const given =
    process.env.DEPLOYMENT ?? (await readFile(join(root, 'deployment.json'), 'utf8').catch(() => '{}'));
  try {
    return readSettings(given);
  } catch (error) {
    console.error(`The settings of the deployment (DEPLOYMENT or deployment.json): ${error.message}`);
    process.exit(1);
  }
}

/** What is wrong here would otherwise only show when the app runs. Errors hold no value: it may be a secret. */
export function readSettings(given) {
  const settings = parse(given);
  const unknown = Object.keys(settings).filter((name) => !(name in placeholders));
  if (unknown.length)
    throw new Error(`${unknown.join(', ')} is none of the names in src/app/core/config/deployment.ts`);
  if (settings.local) throw new Error('"local" is for builds that stay on this machine');
  for (const [name, value] of Object.entries(settings)) {
    const needsList = Array.isArray(placeholders[name]);
    if (Array.isArray(value) !== needsList)
      throw new Error(`${name} must ${needsList ? '' : 'not '}be a list`);
    // Capacitor's plug-ins find no text in a number.
    if (typeof value === 'number') throw new Error(`${name} must stand in quotes`);
    const needsAddress = isAddress(placeholders[name]);
    if ([value].flat().every((each) => isAddress(each) === needsAddress)) continue;
    throw new Error(`${name} must ${needsAddress ? 'be an address that begins' : 'not begin'} with https://`);
  }
  return settings;
}

/** The names of the settings for which placeholders are built in. */
export const missingSettings = (settings) =>
  Object.keys(placeholders).filter((name) => !(name in settings) && !OPTIONAL.includes(name));

const isAddress = (value) => URL.canParse(value) && new URL(value).protocol === 'https:';

function parse(given) {
  try {
    return JSON.parse(given);
  } catch {
    // The parse error would print the input, secrets included.
    throw new Error('this is no valid JSON');
  }
}
