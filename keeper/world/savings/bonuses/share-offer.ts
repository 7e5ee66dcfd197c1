import { randomUUID } from 'node:crypto';
import type { ShareholdingCeilings } from '@core/models/profit-sharing';
import { euros, sumOf, type Cents } from '../amounts';

/** How much may be bought in a year, and what remains of it. */
export interface Ceiling {
  whole: Cents;
  left: Cents;
}

export interface ShareTerms {
  id: string;
  name: string;
  hasSocialShares: boolean;
  /** Of one share. Once it is fixed, shares are bought by the piece. */
  price?: Cents;
  ceiling: Ceiling;
  /** Of the company's fund in each plan, by plan id. */
  fundCeilings: Readonly<Partial<Record<string, Ceiling>>>;
  /** The employer adds half of what is bought, up to this amount. */
  maximumContribution: Cents;
}

/** Promised on purchases under way counts as received. */
export interface ShareContribution {
  received: Cents;
  left: Cents;
}

/** The purchase that earns all that the employer still adds. */
export const purchaseNeeded = ({ left }: ShareContribution): Cents => left * 2;

export const describeCeiling = ({ whole, left }: Ceiling): ShareholdingCeilings => ({
  globalCeilingAmount: euros(whole),
  remainingCeilingAmount: euros(left),
});

/** The company's share offer, as one employee takes part in it. */
export class ShareOffer {
  /** On the shareholding service's own page. */
  paid: Cents = 0;
  /** What the current reply about each bonus buys. */
  private readonly replied = new Map<string, Cents>();
  private readonly tokens = new Set<string>();

  constructor(readonly terms: ShareTerms) {}

  buyWith(bonusId: string, amount: Cents): void {
    this.replied.set(bonusId, amount);
  }

  /** What the employer has added to all purchases, or to those beside one bonus, and what it still adds. */
  contribution(besideBonus?: string): ShareContribution {
    const others = [...this.replied].filter(([id]) => id !== besideBonus);
    const bought = this.paid + sumOf(others, ([, amount]) => amount);
    const received = Math.min(this.terms.maximumContribution, Math.round(bought / 2));
    return { received, left: this.terms.maximumContribution - received };
  }

  /** A token for the shareholding service. It opens nothing of the web API. */
  grantToken(): string {
    const token = randomUUID();
    this.tokens.add(token);
    return token;
  }

  /** False when the token is not this employee's. */
  pay(token: string, amount: Cents): boolean {
    if (!this.tokens.has(token)) return false;
    this.paid += amount;
    return true;
  }
}
