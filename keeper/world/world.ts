import { Confirmations } from '../identity/confirmation';
import { Identity } from '../identity/identity';
import type { RouteName } from '../http/route-table';
import { today, type Day } from './day';
import type { Employee, Person } from './employee';
import { Files } from './files';
import { createPeople, PASSWORD } from './people';
import { usualSettings } from './settings';

/** A request that a route has accepted. */
export interface JournalEntry {
  route: RouteName;
  method: string;
  path: string;
  body: unknown;
}

interface WorldOptions {
  name?: string;
  /** The port of the partners' pages. */
  strangersPort?: number;
  today?: Day;
  /** Receives a line for every invalid request. */
  say?: (line: string) => void;
}

/** The whole state of one local keeper, in memory and isolated from other worlds. */
export class World {
  readonly name: string;
  private readonly strangersPort?: number;
  readonly today: Day;
  readonly say: (line: string) => void;
  readonly password = PASSWORD;
  readonly settings = usualSettings();
  /** The names of the switches that are on. */
  readonly switches = new Set<string>();
  readonly journal: JournalEntry[] = [];
  readonly identity = new Identity(() => this.settings.tokenLifetime);
  readonly confirmations = new Confirmations();
  readonly files = new Files();
  readonly people: readonly Person[];

  constructor(options: WorldOptions = {}) {
    this.name = options.name ?? '';
    this.strangersPort = options.strangersPort;
    this.today = options.today ?? today();
    this.say = options.say ?? ((line) => console.warn(`[keeper${this.name && ` ${this.name}`}] ${line}`));
    this.people = createPeople(this.today);
  }

  get accounts(): Employee[] {
    return this.people.flatMap(({ accounts }) => accounts);
  }

  /** Where the partners' pages are found from a page of the keeper. */
  strangersOf(origin: string): string {
    const address = new URL(origin);
    address.port = String(this.strangersPort ?? Number(address.port || 80) + 1);
    return address.origin;
  }
}
