/*
 * Keeps track of which outside savings an employee has linked, and derives accounts, product
 * statuses and alerts from that. `links` is the shared state: it maps an account to the time in
 * milliseconds from which its figures count, so a synchronisation ends by the clock alone, without
 * a timer. The getters compute their result afresh at each reading, while the product statuses are
 * stored, so a method that adds or removes links must call `updateProducts` afterwards.
 */
import type {
  AdditionalProduct,
  AccountAlertItem,
  AccountManagerRecord,
  AggregatedAccount,
} from '@core/models/distribution';
import type { Day } from './day';
import { euros, groupsOf, sumOf } from './savings/amounts';
import { isOwned, type Outside, updatedAt } from './savings/outside';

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
  {
    type: 'OTHER',
    company: { id: '90', label: 'Mutuelle des Trois Rives' },
    url: 'https://www.trois-rives.example',
  },
];

/**
 * In milliseconds, like `Date.now()`: an account linked now shows its figures one minute later.
 */
const SYNCHRONISATION_TIME = 60_000;

type Source = Outside['source'];

/**
 * Products whose id is not listed here keep their status in `updateProducts`.
 */
const SOURCES: Partial<Record<AdditionalProduct['id'], Source>> = {
  aggregation: 'BI',
  brqaggregation: 'BRQ',
};

/** Why an account no longer synchronises. */
export interface Trouble {
  type: string;
  hasNoAddress?: boolean;
}

export interface AggregationSample {
  /** The sources that are open to the employee. */
  sources: readonly Source[];
  /** All that they hold elsewhere, linked or not. */
  held: readonly Outside[];
  /** The sources whose accounts are linked from the start. */
  linked?: readonly Source[];
  /** Accounts linked a moment ago, whose figures arrive when the day closes. */
  synchronising?: readonly string[];
  /** By account. */
  troubles?: readonly (readonly [string, Trouble])[];
}

/**
 * Troubles of these types are raised as INFO; other types become WARNING.
 */
const INFORMATIVE = ['ACCOUNT_WITHOUT_SAVINGS', 'ACCOUNT_DELETED'];

/** What an employee has linked of their savings elsewhere. */
export class Aggregation {
  readonly sources: readonly Source[];
  readonly products: AdditionalProduct[];
  private readonly held: readonly Outside[];
  /** For each linked account, the time from which its figures are there. */
  private readonly links = new Map<string, number>();
  private readonly troubles: Map<string, Trouble>;

  constructor(
    private readonly today: Day,
    { sources, held, linked, synchronising = [], troubles }: AggregationSample,
  ) {
    this.sources = sources;
    this.held = held;
    this.troubles = new Map(troubles);
    // Time 0 is long past, so these figures are there at once.
    for (const { source, account } of held) if (linked?.includes(source)) this.links.set(account, 0);
    // Infinity never comes by the clock: these accounts wait for `endSynchronisation`. Running
    // after the loop above, this wins for an account that is in both lists.
    for (const account of synchronising) this.links.set(account, Infinity);
    this.products = [
      { id: 'aggregation', status: 'notStarted' },
      { id: 'brqaggregation', status: 'notStarted' },
    ];
    this.updateProducts();
  }

  get outside(): Outside[] {
    // An account without a link counts as Infinity, and so is left out just like one still
    // synchronising.
    return this.held.filter(({ account }) => (this.links.get(account) ?? Infinity) <= Date.now());
  }

  /**
   * Looks at the link and not at its time, so a source counts as soon as one account starts
   * synchronising.
   */
  has(source: Source): boolean {
    return this.held.some((one) => one.source === source && this.links.has(one.account));
  }

  linkInsurer(): void {
    // Insurer accounts skip the wait that `linkManager` imposes; one that was still synchronising
    // becomes ready too.
    for (const { source, account } of this.held) if (source === 'BRQ') this.links.set(account, 0);
    this.updateProducts();
  }

  linkManager(managerId: string): void {
    for (const { source, manager, account } of this.held) {
      // Accounts already linked keep their time, so linking the same manager twice does not
      // restart the wait or hide figures already shown.
      if (source === 'BI' && manager.id === managerId && !this.links.has(account))
        this.links.set(account, Date.now() + SYNCHRONISATION_TIME);
    }
    this.updateProducts();
  }

  endSynchronisation(): void {
    // Only times change, not the set of links, so the product statuses need no update.
    for (const account of this.links.keys()) this.links.set(account, 0);
  }

  /**
   * Clears the alert and leaves the link as it was.
   */
  renew(account: string): void {
    this.troubles.delete(account);
  }

  /**
   * Returns false if the account was not linked, though its trouble is forgotten either way. The
   * holdings stay in `held`, so the account can be linked again later.
   */
  remove(account: string): boolean {
    this.troubles.delete(account);
    const isRemoved = this.links.delete(account);
    this.updateProducts();
    return isRemoved;
  }

  /** A source is enrolled as long as one of its accounts is linked. */
  private updateProducts(): void {
    for (const product of this.products) {
      const source = SOURCES[product.id];
      if (source) product.status = this.has(source) ? 'initiated' : 'notStarted';
    }
  }

  get accounts(): AggregatedAccount[] {
    // One account may span several holdings. Company, manager and date come from the first, and
    // products with the same label are listed once. Holdings that fail `isOwned` add nothing to
    // the amount, yet their products still appear.
    return groupsOf(this.outside, ({ account }) => account).map(([id, held]) => {
      const [{ company, manager, isUndated }] = held;
      return {
        id,
        amount: euros(sumOf(held.filter(isOwned), ({ cents }) => cents)),
        products: groupsOf(held, ({ product }) => product.label).map(([label]) => ({ label })),
        accountManagerCompany: { label: manager.label },
        company: { label: company },
        lastUpdate: isUndated ? undefined : updatedAt(this.today),
      };
    });
  }

  /** `provider` is the root of the provider's pages. */
  alerts(provider: string): AccountAlertItem[] {
    // These are read from `links` because `accounts` leaves them out until their figures arrive.
    // For the same reason a trouble on such an account stays silent until then.
    const synchronising = [...this.links]
      .filter(([, readyAt]) => readyAt > Date.now())
      .map(([id]): AccountAlertItem => ({ id, type: 'ONGOING_SYNCHRONISATION', level: 'VALID' }));
    const troubled = this.accounts.flatMap(
      ({ id, accountManagerCompany, lastUpdate }): AccountAlertItem[] => {
        const trouble = this.troubles.get(id);
        if (!trouble) return [];
        const { type, hasNoAddress } = trouble;
        // The id is encoded so that a character such as `&` in it cannot end the parameter early.
        const url =
          type === 'ACTION_REQUIRED'
            ? `${provider}/manager`
            : `${provider}/renew?account=${encodeURIComponent(id)}&redirect_uri=`;
        const level = INFORMATIVE.includes(type) ? 'INFO' : 'WARNING';
        return [{ id, type, level, lastUpdate, url: hasNoAddress ? undefined : url, accountManagerCompany }];
      },
    );
    return [...synchronising, ...troubled];
  }
}
