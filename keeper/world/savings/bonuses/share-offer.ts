import { randomUUID } from 'node:crypto';
import type { ShareholdingCeilings } from '@core/models/profit-sharing';
import { euros, type Cents } from '../amounts';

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
  /** The employer adds half of a purchase, up to what is left. */
  contribution: { received: Cents; left: Cents };
}

export const describeCeiling = ({ whole, left }: Ceiling): ShareholdingCeilings => ({
  globalCeilingAmount: euros(whole),
  remainingCeilingAmount: euros(left),
});

/** The company's share offer, as one employee takes part in it. */
export class ShareOffer {
  /** On the shareholding service's own page; what replies invest is not in it. */
  paid: Cents = 0;
  private readonly tokens = new Set<string>();

  constructor(readonly terms: ShareTerms) {}

  /** The purchase that earns all that the employer still adds. */
  get paymentNeeded(): Cents {
    return this.terms.contribution.left * 2;
  }

  contributionOn(purchase: Cents): Cents {
    return Math.min(this.terms.contribution.left, Math.round(purchase / 2));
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
