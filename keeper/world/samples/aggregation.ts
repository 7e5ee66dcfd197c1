/*
 * Prepares, for each sample account, the savings held elsewhere and the state of the links to
 * them. The samples list the sources, the accounts held, those in trouble and those still
 * synchronising; `createAggregationData` hands the right one to a new `Aggregation`. Troubles
 * refer to savings by their `account` value, so they are derived from the same objects as the
 * holdings.
 */
import type { Account, ByAccount } from '../account';
import { Aggregation, type AggregationSample, type Trouble } from '../aggregation';
import { elsewhere, OUTSIDE, type Outside, registrar, withAccount } from '../savings/outside';

export interface AggregationData {
  readonly aggregation: Aggregation;
}

const BOTH = ['BI', 'BRQ'] as const;
const INSURED = OUTSIDE.filter(({ source }) => source === 'BRQ');

const orvane = { id: '72', code: 'ORVANE', label: 'Orvane Gestion' };
/**
 * Spread into the last argument of `formerPlan`, this replaces the default product and family of a
 * PEE.
 */
const PER = {
  product: { code: 'PER', shownCode: 'PER', label: 'Plan d’épargne retraite' },
  family: 'PER',
} as const;

/**
 * `more` is spread last, so it wins over every default, including the units. An amount of 26_075
 * cents gives 104_300 units, while Verreries Maurel sets them to 0 in spite of its 84_310 cents.
 */
const formerPlan = (
  company: string,
  manager: Outside['manager'],
  cents: number,
  more: Partial<Outside> = {},
): Outside =>
  withAccount({
    source: 'BI',
    product: { code: 'PEE', shownCode: 'PEE', label: 'Plan d’épargne entreprise' },
    family: 'PEE',
    company,
    manager,
    option: { id: `${manager.code}-EQ`, label: 'Horizon Équilibre', assetClass: 'MIXTE', risk: 4 },
    cents,
    units: cents * 4,
    ...more,
  });

/** Inès has had many employers, and each account shows another trouble. */
const OF_INES: readonly (readonly [Outside, Trouble])[] = [
  [formerPlan('Imprimerie Delorme', elsewhere, 312_040, { gain: 21_015 }), { type: 'WRONG_PASSWORD' }],
  [formerPlan('A/B Conseil', elsewhere, 150_000, { gain: -8_420 }), { type: 'WRONG_PASSWORD' }],
  [
    formerPlan('Verreries Maurel', orvane, 84_310, { ...PER, units: 0 }),
    { type: 'WRONG_PASSWORD', hasNoAddress: true },
  ],
  [formerPlan('Studio Lorme', orvane, 42_000, { ...PER, isUndated: true }), { type: 'SERVICE_UNAVAILABLE' }],
  [formerPlan('Cartonnerie Vidal', registrar, 26_075), { type: 'SCA_REQUIRED' }],
  [formerPlan('Librairie Aubin', registrar, 18_900), { type: 'ACTION_REQUIRED' }],
  [formerPlan('Tissages Morel', orvane, 9_950), { type: 'UNEXPECTED_ERROR' }],
  [formerPlan('Cycles Perrin', orvane, 7_420), { type: 'SYNCHRONIZATION_ERROR' }],
  [formerPlan('Comptoir Sabatier', orvane, 0), { type: 'ACCOUNT_WITHOUT_SAVINGS' }],
  [formerPlan('Papeterie Roche', orvane, 0), { type: 'ACCOUNT_DELETED' }],
];

/**
 * Kept out of the list above because it has no trouble: it is held and still synchronising, and
 * both places need the same `account`.
 */
const LATEST_OF_INES = formerPlan('Brasserie Colin', registrar, 6_300);

/**
 * Camille's troubles are picked by comparing the manager with the `registrar` object itself, so an
 * equal copy would not match. Hugo's empty lists are deliberate data: without an entry he would
 * get the default below.
 */
const SAMPLES: ByAccount<AggregationSample> = {
  camille: {
    sources: BOTH,
    held: OUTSIDE,
    linked: BOTH,
    troubles: OUTSIDE.filter(({ manager }) => manager === registrar).map(({ account }) => [
      account,
      { type: 'WRONG_PASSWORD' },
    ]),
  },
  ines: {
    sources: BOTH,
    held: [...OF_INES.map(([held]) => held), LATEST_OF_INES, ...INSURED],
    troubles: OF_INES.map(([{ account }, trouble]) => [account, trouble]),
    linked: ['BI'],
    synchronising: [LATEST_OF_INES.account],
  },
  georges: { sources: ['BRQ'], held: INSURED },
  lucie: { sources: BOTH, held: OUTSIDE, linked: ['BRQ'] },
  hugo: { sources: [], held: [] },
};

export const createAggregationData = ({ name, portfolio }: Account): AggregationData => {
  // Accounts without a sample, such as Noé's or Camille's second, get both sources and all the
  // outside savings, with no links or troubles listed.
  const aggregation = new Aggregation(portfolio.today, SAMPLES[name] ?? { sources: BOTH, held: OUTSIDE });
  // His company's foundation asks for gifts.
  if (name === 'georges') aggregation.products.push({ id: 'donlumo', status: 'notStarted' });
  return { aggregation };
};
