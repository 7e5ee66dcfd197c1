import { inject, Injectable } from '@angular/core';
import { ProfileContactTraces, ProfileTraceCode } from '@core/analytics/catalogue/profile-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { TraceBuilder } from '@core/analytics/trace-builder';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import { AlertFactory } from '@design-system/alerts/alert';
import { Observable, tap } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import { RESCUE_MAIL_TEXTS } from '../models/rescue-email-texts';

const VALIDATE_TRACE = {
  analyticsData: ProfileContactTraces[ProfileTraceCode.UPDATE_RESCUE_MAIL_VALIDATE],
  logData: { navigationLog: { featureCode: MobileLogFeatureCode.EP_ADRMAIL_SOS } },
};

/** The writes of the two rescue e-mail pages, for `createWrite`. A failure raises the profile's error notice. */
@Injectable({ providedIn: 'root' })
export class RescueEmailChanges {
  private readonly bus = inject(EventBus);
  private readonly facade = inject(ProfileFacade);
  private readonly requests = inject(Requests);

  update(email: string): Observable<unknown> {
    this.bus.publish('ACTION', TraceBuilder.createTrace(VALIDATE_TRACE));
    return this.facade.updateRescueEmail(email).pipe(this.requests.reportFailure('notice'));
  }

  /** Leaves the success for the connection and security page to show. */
  updateAndNotify(email: string): Observable<unknown> {
    const success = AlertFactory.success([`${RESCUE_MAIL_TEXTS}.update.success`]);
    return this.update(email).pipe(tap(() => this.facade.setConnectionAndSecurityNotification(success)));
  }

  /** The employee wants no rescue e-mail: the one on file goes, or else the keeper stops asking. */
  decline(hasRescueEmail: boolean): Observable<unknown> {
    const write = hasRescueEmail ? this.facade.deleteRescueEmail() : this.facade.deleteNoRescueEmailWarning();
    return write.pipe(this.requests.reportFailure('notice'));
  }
}
