import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { root } from './tools.mjs';

/**
 * Addresses and keys of the deployment that is built for, as JSON in the variable DEPLOYMENT or in the file
 * deployment.json; src/app/core/config/deployment.ts names them.
 */
export async function deploymentSettings() {
  const given =
    process.env.DEPLOYMENT ?? (await readFile(join(root, 'deployment.json'), 'utf8').catch(() => '{}'));
  try {
    return JSON.parse(given);
  } catch {
    // The parse error would print the input, secrets included.
    console.error('The settings of the deployment (DEPLOYMENT or deployment.json) are no valid JSON.');
    process.exit(1);
  }
}
