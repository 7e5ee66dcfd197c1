// Which folder of the texts a key belongs in.
import { join, relative, sep } from 'node:path';
import { assets, readTexts, sourcesBelow, TREE } from './dictionaries.mjs';

/** The sign-in page waits for these folders only. */
export const SIGN_IN_FOLDERS = ['common', 'design-system', 'shell'];

/**
 * The prefixes that more than one folder uses; the longest match wins. Any other prefix (the first two parts of
 * a key) needs no entry: it belongs to the one feature that uses it.
 */
const OWNERS = {
  common: [
    'component.common',
    'component.forms',
    'page.common',
    'error.page',
    'error.technical',
    'error.try-later',
  ],
  'design-system': ['component.contribution', 'component.documentation', 'page.beneficiaries-clause'],
  shell: [
    'component.in-app-browser',
    'component.login',
    'page.about.version',
    'page.profile.home.breadcrumb',
    'themes',
  ],
  widgets: [
    'component.directed-scheme',
    'component.document-contact',
    'component.products-global-amount',
    'component.products-place-container',
    'component.timeline',
    'component.transaction.floor-value-about',
    'page.ending',
    'page.transaction.floor-value-about-title',
  ],
  content: ['page.about'],
  documents: ['page.tax-information'],
  'additional-products': ['component.donation-popin'],
  advice: ['component.advice', 'page.advice'],
  controls: ['component.kyc', 'page.kyc', 'component.investment.investment-provide-information'],
  profile: ['component.profile', 'page.profile'],
  help: ['component.help', 'component.contribution.documentation'],
  retirement: ['component.retirement'],
  funds: [
    'component.directed-scheme-compulsary-payment',
    'component.fund',
    'component.fund-alert-management',
  ],
  savings: [
    'component.availability',
    'component.saving',
    'component.saving-bca-detail',
    'component.saving-detail',
    'component.saving-download-statement',
    'component.saving-evolution',
    'component.saving-origin-donut',
  ],
  aggregation: ['component.aggregator'],
  'time-savings': ['component.cet'],
  payments: ['component.investment'],
  'employer-contribution': ['component.employer-contribution'],
  transfers: [
    'component.account-consolidation',
    'component.investment.reblocking',
    'page.account-consolidation',
    'page.account-consolidation-document-upload',
  ],
  history: ['component.history', 'error.transaction'],
  'profit-sharing': ['component.transaction', 'component.advice.profit-sharing', 'page.transaction'],
  redemption: ['component.redemption'],
  operations: [
    'component.transaction.card-bo',
    'component.transaction.card-br',
    'component.transaction.card-cet',
    'component.transaction.card-instance',
    'component.transaction.card-payment',
    'component.transaction.types',
    'page.transaction.operations-title',
  ],
};

/**
 * Longest prefix first, because find() below takes the first match. A key under
 * component.contribution.documentation must meet the entry of help before the shorter
 * component.contribution, which would give it to design-system.
 */
const PREFIXES = Object.entries(OWNERS)
  .flatMap(([folder, prefixes]) => prefixes.map((prefix) => ({ prefix, folder })))
  .sort((a, b) => b.prefix.length - a.prefix.length);

/** One line for each key in a wrong folder. A folder may spread its keys over sub-folders as it likes. */
export async function misplacedKeys(folder = assets) {
  const tree = join(folder, TREE);
  // The folder in which each prefix without an owner was first met, filled in the order of the
  // sources.
  const firstUsers = new Map();
  const lines = [];
  for (const source of await sourcesBelow(tree, { skip: [] })) {
    // Only the first part of the path below the tree counts as the folder, which is why
    // sub-folders are free.
    const [here] = relative(tree, source).split(sep);
    for (const key of (await readTexts(source)).keys()) {
      // The dot on both sides makes prefixes match in whole parts. The key
      // component.saving-detail.title does not fall under component.saving, while a key that
      // equals a prefix still matches it.
      const owner = PREFIXES.find(({ prefix }) => `${key}.`.startsWith(`${prefix}.`))?.folder;
      if (owner) {
        if (owner !== here) lines.push(`${key} belongs in ${owner}/, not in ${here}/`);
        // An owned key must not reach firstUsers: its first two parts may be shared by several
        // folders on purpose, as component.investment is by payments, controls and transfers.
        continue;
      }
      // The limit of 2 drops the rest instead of joining it to the last part: page.home.title
      // gives page.home.
      const prefix = key.split('.', 2).join('.');
      const first = firstUsers.get(prefix) ?? here;
      firstUsers.set(prefix, first);
      // The folder met first counts as the owner, so the line names the later folder even if the
      // key in the first one is the stray. Look at both before moving texts.
      if (first !== here) lines.push(`${key} is in ${here}/, but ${prefix} is also in ${first}/`);
    }
  }
  return lines;
}
