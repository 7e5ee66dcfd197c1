import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { root } from './tools.mjs';

const NAMES = 'src/app/core/config/deployment.ts';

/**
 * Addresses and keys of the deployment that is built for, as JSON in the variable DEPLOYMENT or in the file
 * deployment.json.
 */
export async function deploymentSettings() {
  const given =
    process.env.DEPLOYMENT ?? (await readFile(join(root, 'deployment.json'), 'utf8').catch(() => '{}'));
  try {
    return await readSettings(given);
  } catch (error) {
    console.error(`The settings of the deployment (DEPLOYMENT or deployment.json): ${error.message}`);
    process.exit(1);
  }
}

/** With a misspelt name the app would be built without that setting, and nobody would know before it runs. */
export async function readSettings(given) {
  const settings = parse(given);
  const source = await readFile(join(root, NAMES), 'utf8');
  const names = source.match(/interface DeploymentSettings {(.*?)\n}/s)[1].match(/^ {2}\w+(?=:)/gm);
  const unknown = Object.keys(settings).filter((name) => !names.includes(`  ${name}`));
  if (unknown.length) throw new Error(`${unknown.join(', ')} is none of the names in ${NAMES}`);
  if (settings.local) throw new Error('"local" is for builds that stay on this machine');
  return settings;
}

function parse(given) {
  try {
    return JSON.parse(given);
  } catch {
    // The parse error would print the input, secrets included.
    throw new Error('this is no valid JSON');
  }
}
