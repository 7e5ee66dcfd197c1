import type {
  AdditionalProduct,
  AccountAlertItem,
  AccountManagerRecord,
  AggregatedAccount,
} from '@core/models/distribution';
import { at, type Day } from './day';
import { euros, groupsOf, sumOf } from './savings/amounts';
import { isOwned, OUTSIDE, type Outside } from './savings/outside';

/** The account managers whose savings can be aggregated. */
export const ACCOUNT_MANAGERS: readonly AccountManagerRecord[] = [
  {
    type: 'EMPLOYEE_SAVING',
    company: { id: '71', label: 'Natesta Épargne' },
    url: 'https://www.natesta.example',
  },
  {
    type: 'EMPLOYEE_SAVING',
    company: { id: '72', label: 'Orvane Gestion' },
    url: 'https://www.orvane.example',
  },
  {
    type: 'COLLECTIVE_INSURANCE',
    company: { id: '2', label: 'Brenvick Assurances' },
    url: 'https://www.brenvick.example',
  },
  { type: 'CUSTODIAN', company: { id: '84', label: 'Sorvalin Titres' }, url: 'https://www.sorvalin.example' },
];

/** What an employee has linked of their savings elsewhere. */
export class Aggregation {
  private readonly sources = new Set<Outside['source']>();
  private readonly removed = new Set<string>();
  readonly products: AdditionalProduct[];

  constructor(
    private readonly today: Day,
    isLinked: boolean,
  ) {
    if (isLinked) for (const source of ['BI', 'BRQ'] as const) this.sources.add(source);
    const status = isLinked ? 'initiated' : 'notStarted';
    this.products = [
      { id: 'aggregation', status },
      { id: 'brqaggregation', status },
    ];
  }

  get outside(): Outside[] {
    return OUTSIDE.filter(({ source, account }) => this.sources.has(source) && !this.removed.has(account));
  }

  has(source: Outside['source']): boolean {
    return this.sources.has(source);
  }

  link(source: Outside['source']): void {
    this.sources.add(source);
    this.removed.clear();
  }

  remove(account: string): boolean {
    const isKnown = this.outside.some((one) => one.account === account);
    this.removed.add(account);
    return isKnown;
  }

  get accounts(): AggregatedAccount[] {
    return groupsOf(this.outside, ({ account }) => account).map(([id, held]) => {
      const [{ company, manager }] = held;
      return {
        id,
        amount: euros(sumOf(held.filter(isOwned), ({ cents }) => cents)),
        products: groupsOf(held, ({ product }) => product.label).map(([label]) => ({ label })),
        accountManagerCompany: { label: manager.label },
        company: { label: company },
        lastUpdate: at(this.today, '06:12:44'),
      };
    });
  }

  /** One of the accounts asks for a password that has changed. */
  alerts(modificationUrl: string): AccountAlertItem[] {
    return this.accounts
      .filter(({ id }) => id.startsWith('sorvalin'))
      .map(({ id, accountManagerCompany }) => ({
        id,
        type: 'WRONG_PASSWORD',
        level: 'WARNING',
        lastUpdate: at(this.today, '06:12:44'),
        url: modificationUrl,
        accountManagerCompany,
      }));
  }
}
