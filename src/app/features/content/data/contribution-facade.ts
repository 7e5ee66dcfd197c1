import { inject, Injectable } from '@angular/core';
import { filter, map, Observable, tap } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import type { TosChannel } from '@core/models/cms-values';
import type { FeatureCode } from '@core/models/feature-code';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { ContributionStore } from './contribution-store';
import type { CmsVm } from '../models/content';

@Injectable({ providedIn: 'root' })
export class ContributionFacade {
  private readonly store = inject(ContributionStore);
  private readonly user = inject(UserProvider);

  /** Silent until messages are held or on their way. */
  readonly contributionMessages$ = this.store
    .select('messages')
    .pipe(filter((messages) => messages.size > 0));
  readonly associations$ = this.store.select('charities').pipe(filter((charities) => charities.length > 0));
  readonly tos$ = this.store.select('tos');
  readonly generalDataProtectionRegulation$ = this.store.select('generalDataProtectionRegulation');

  /** Loads them only while no page has: normally a page loads its own when it starts. */
  getMessages(code: FeatureCode): Observable<ContributionAlerts | null | undefined> {
    return this.store.state$.pipe(
      tap(({ messages }) => {
        if (!messages.size) this.store.getMessagesAlerts(null, code);
      }),
      map(({ messages }) => messages.get(code)),
    );
  }

  getMessagesAlerts(organizationNumber: string | null | undefined, ...codes: FeatureCode[]): void {
    this.store.getMessagesAlerts(organizationNumber, ...codes);
  }

  loadDonationFromLink(charityId: string, link: string): void {
    this.store.loadCharity(this.user.getEmployeeId(), charityId, link);
  }

  loadTOS(channel: TosChannel, employeeId?: string | null): Observable<CmsVm> {
    return this.store.loadTOS(channel, employeeId);
  }

  getTosByUrl(path: string): Observable<CmsVm> {
    return this.store.getTosByUrl(path);
  }

  loadSecurityRules(): Observable<CmsVm> {
    return this.store.loadSecurityRules();
  }

  loadGeneralDataProtectionRegulation(): Observable<null> {
    return this.store.loadGeneralDataProtectionRegulation();
  }
}
