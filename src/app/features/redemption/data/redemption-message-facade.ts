/*
 * Holds the fixed list of feature codes for which the redemption pages need messages, and hands it
 * to the shared contribution store, which does the loading.
 */
import { inject, Injectable } from '@angular/core';
import { ContributionStore, type FeatureCodeGroup } from '@features/content/public';

/**
 * The first group holds two codes, the others one each.
 */
const MESSAGE_GROUPS: readonly FeatureCodeGroup[] = [
  ['EC_EP_OP_DMD_RMB_DEMANDE', 'EP_OP_DMD_RMB'],
  ['EC_EP_OP_DMD_RMB_ENCOURS'],
  ['EC_EP_OP_DMD_RMB_INCOMPLETE'],
  ['EC_EP_OP_DMD_RMB_DSP_RMB'],
  ['EC_EP_OP_DMD_RMB_DEBLO_RMB'],
  ['EC_EP_OP_DMD_RMB_MOD'],
  ['EC_EP_OP_DMD_RMB_INDISPO_SITUATION'],
  ['EC_EP_OP_DMD_RMB_RECAP'],
];

@Injectable({ providedIn: 'root' })
export class RedemptionMessageFacade {
  private readonly contributions = inject(ContributionStore);

  /** The CMS messages of all redemption pages, in one call. */
  initMessages(): void {
    this.contributions.loadMessagesAlerts(MESSAGE_GROUPS);
  }
}
