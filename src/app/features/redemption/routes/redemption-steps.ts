import { inject, Injectable } from '@angular/core';
import type { StackedPage } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { RedemptionStore } from '../data/redemption-store';
import { hasEarlyReleaseDocuments, hasEarlyReleaseRecapPage } from '../rules/case-rules';

/** The pages that have an address on each course. */
export type SharedStep =
  | 'MANAGER_CHOICE'
  | 'INSURER'
  | 'CHOICE'
  | 'MODE_CHOICE'
  | 'SIMPLE_PLACE'
  | 'PRODUCT_PLACE'
  | 'ORIGIN_PLACE'
  | 'FUND_PLACE'
  | 'RECAP'
  | 'ENDING';

/** The home page, and what stands below its address. */
export const isRedemptionPage = (page?: StackedPage): boolean =>
  !!page?.url.startsWith(`/${RedemptionRoute.REDEMPTION_HOME}`);

/** Where a course leads next. It goes by the type in the state, never by the address that is open. */
@Injectable({ providedIn: 'root' })
export class RedemptionSteps {
  private readonly store = inject(RedemptionStore);

  addressOf(step: SharedStep): string {
    return RedemptionRoute[`REDEMPTION_${this.isAvailable() ? 'AVAILABLE' : 'BLOCKED'}_${step}`];
  }

  /** The key of the course's title in the header. */
  getTitle(): string {
    return this.isAvailable()
      ? 'component.redemption.breadcrumb.redemption-available'
      : 'component.redemption.breadcrumb.redemption-locked-in';
  }

  /** Once the savings of all managers are loaded. Where the keeper holds them all, it becomes the chosen one. */
  chooseManagerStep(): string {
    const { hasInsurerSavings, hasKvoSavings } = this.store.state;
    if (hasInsurerSavings) return this.addressOf(hasKvoSavings ? 'MANAGER_CHOICE' : 'INSURER');
    this.store.patchState({ accountManagerCompany: 'KVO' });
    return this.afterKeeperChosen();
  }

  afterKeeperChosen(): string {
    if (this.isAvailable()) return RedemptionRoute.REDEMPTION_AVAILABLE_CHOICE;
    return hasEarlyReleaseRecapPage(this.store.state.selectedRedemptionEarlyRelease)
      ? RedemptionRoute.REDEMPTION_BLOCKED_RELEASE_RECAP
      : RedemptionRoute.REDEMPTION_BLOCKED_ELIGIBLE_SAVINGS;
  }

  afterPlacement(): string {
    return !this.isAvailable() && hasEarlyReleaseDocuments(this.store.state.selectedRedemptionEarlyRelease)
      ? RedemptionRoute.REDEMPTION_BLOCKED_PJ
      : this.addressOf('RECAP');
  }

  private isAvailable(): boolean {
    return this.store.state.redemptionType === 'AVAILABLE';
  }
}
