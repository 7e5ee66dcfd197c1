/*
 * Holds an account's interrogations as a fixed list and picks the one a call is about. A lookup
 * goes by id, while an estimate goes to the first open one in list order, which does the computing
 * itself.
 */
import type { EmployerContributionRequest, EmployerContributionSimulation } from '@core/models/payment';
import { malformed, notFound } from '../../../http/failure';
import type { Plan } from '../ledger';
import type { Interrogation } from './interrogation';

/** The time-savings interrogations of one account. */
export class DaysOff {
  constructor(readonly interrogations: readonly Interrogation[]) {}

  get unopened(): Plan[] {
    return this.interrogations.flatMap(({ terms }) => terms.unopened ?? []);
  }

  /**
   * Ids are compared as text, so "7" finds 7 but "07" is refused as not found.
   */
  find(id: string): Interrogation {
    const found = this.interrogations.find(({ terms }) => String(terms.id) === id);
    if (!found) throw notFound(`there is no interrogation "${id}"`);
    return found;
  }

  /** The request names no interrogation: it is about the open one. */
  estimate(request: EmployerContributionRequest): EmployerContributionSimulation {
    const open = this.interrogations.find(({ isOpen }) => isOpen);
    if (!open) throw malformed('no interrogation is open');
    return open.estimate(request);
  }
}
