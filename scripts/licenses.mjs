// The notices that the licences of packages and fonts ask for, as a file of the delivered app.
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { root } from './tools.mjs';

const NOTICES = '3rdpartylicenses.txt';
/** Development tools of which something is delivered: icons, and styles. */
const ALSO_DELIVERED = ['@material-symbols/font-400', '@material-symbols/svg-400', 'tailwindcss'];

/** The builder lists the packages whose scripts are in the build, but knows neither fonts nor native plug-ins. */
export async function addLicenses(build) {
  const found = await readFile(join(build, NOTICES), 'utf8');
  const { dependencies } = JSON.parse(await readFile(join(root, 'package.json'), 'utf8'));
  const names = new Set([
    ...Array.from(found.matchAll(/^Package: (.+)$/gm), ([, name]) => name),
    ...Object.keys(dependencies),
    ...ALSO_DELIVERED,
  ]);
  const notices = await Promise.all([...names].sort().map(noticeOf));
  await writeFile(join(build, 'browser', NOTICES), notices.join(`\n${'-'.repeat(80)}\n`));
}

async function noticeOf(name) {
  const folder = join(root, 'node_modules', name);
  const { license } = JSON.parse(await readFile(join(folder, 'package.json'), 'utf8'));
  const files = (await readdir(folder)).filter((file) => /^(licen[cs]e|notice)(?!_)/i.test(file)).sort();
  const texts = await Promise.all(files.map((file) => readFile(join(folder, file), 'utf8')));
  return [`${name} (${license})`, ...texts].join('\n\n');
}
