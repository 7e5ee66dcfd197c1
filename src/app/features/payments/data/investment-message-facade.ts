/*
 * Requests the messages of the payment pages and hands them out by feature code. `initMessages`
 * passes all groups to the contribution store; `getMessages` only reads that store, so it loads
 * nothing itself. The two code streams follow the investment method, and a page can feed their
 * value to `getMessages`.
 */
import { inject, Injectable } from '@angular/core';
import { filter, map, Observable } from 'rxjs';
import type { FeatureCode } from '@core/models/feature-code';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { ContributionStore, type FeatureCodeGroup } from '@features/content/public';
import { InvestmentFacade } from './investment-facade';

/** One group a page; its messages are read under its first code. */
const GROUPS: readonly FeatureCodeGroup[] = [
  ['EP_OP_VLIB', 'EC_EP_OP_DMDVERS_ACCUEIL'],
  ['EP_OP_VLIB_TRB', 'EC_EP_OP_VLIB_TRB_01'],
  ['EC_EP_OP_VLIB_TRB_02'],
  ['RECURRING_INVESTMENTS'],
  ['EC_EP_OP_VLIB_REGVVP_CHOIX'],
  ['EC_EP_OP_DMDVERS_SAISIE'],
  ['EC_EP_OP_DMDVERS_SAISIE_REG'],
  ['EC_EP_OP_DMDVERS_PAIEMENT'],
  ['EC_EP_OP_DMDVERS_PAIEMENT_REG'],
  ['MANDATE_SELECTION'],
  ['MANDATE_SELECTION_REG'],
  ['EC_EP_OP_VLIB_REGVVP_RECAP'],
  ['VLIB_PON_RECAP'],
  ['BANK_CARD_SELECTION'],
  ['BANK_CARD_PAYMENT'],
  ['BANK_CARD_MANAGEMENT'],
  ['EC_EP_OP_VLIB_REGVVP_MODIFICATION'],
];

/** The CMS messages of all payment pages, loaded in one request. */
@Injectable({ providedIn: 'root' })
export class InvestmentMessageFacade {
  private readonly contributions = inject(ContributionStore);
  private readonly investments = inject(InvestmentFacade);

  /**
   * Must stay below `investments`: `byMethod` reads that field while the instance is being built.
   */
  readonly paymentFeatureCode$ = this.byMethod('EC_EP_OP_DMDVERS_PAIEMENT', 'EC_EP_OP_DMDVERS_PAIEMENT_REG');
  readonly recapFeatureCode$ = this.byMethod('VLIB_PON_RECAP', 'EC_EP_OP_VLIB_REGVVP_RECAP');

  initMessages(): void {
    this.contributions.loadMessagesAlerts(GROUPS);
  }

  /**
   * Gives null while the store has no entry for the code, so a caller can subscribe before the
   * messages arrive.
   */
  getMessages(code: FeatureCode): Observable<ContributionAlerts | null> {
    return this.contributions.state$.pipe(map(({ messages }) => messages.get(code) ?? null));
  }

  /**
   * Silent while no method is chosen. Any type but `ONE_TIME` takes the second code: for the
   * recap, `ONE_TIME` gives `VLIB_PON_RECAP`.
   */
  private byMethod(oneTime: FeatureCode, recurring: FeatureCode): Observable<FeatureCode> {
    return this.investments.investmentMethod$.pipe(
      filter((method) => method !== null),
      map(({ type }) => (type === 'ONE_TIME' ? oneTime : recurring)),
    );
  }
}
