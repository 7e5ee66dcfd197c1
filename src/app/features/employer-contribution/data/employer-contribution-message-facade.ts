/*
 * Loads and follows the CMS messages of two feature codes through the shared content store. Both
 * calls pass the same groups, so what one loads is what the other looks in.
 */
import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { FeatureCode } from '@core/models/feature-code';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { ContributionStore, type FeatureCodeGroup } from '@features/content/public';

/**
 * Each inner array is one group, here of a single code.
 */
const GROUPS: readonly FeatureCodeGroup[] = [['EP_OP_AV_ABD_SUIVI'], ['EP_OP_AV_ABD_MODALITES']];

/** The CMS messages of the contribution page and of its rules. */
@Injectable({ providedIn: 'root' })
export class EmployerContributionMessageFacade {
  private readonly cms = inject(ContributionStore);

  initMessages(): void {
    this.cms.loadMessagesAlerts(GROUPS);
  }

  getMessages(code: FeatureCode): Observable<ContributionAlerts | null | undefined> {
    return this.cms.followMessages(GROUPS, code);
  }
}
