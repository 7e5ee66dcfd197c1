/*
 * Asks the phone for storage, camera and tracking permissions and answers with plain booleans.
 * Storage and camera share one private method, which turns to the Android permissions only on
 * Android and answers true elsewhere. The tracking answer is also written to the analytics
 * service, so its flag is not up to date before the promise resolves.
 */
import { inject, Injectable } from '@angular/core';
import { forkJoin, from, Observable, of } from 'rxjs';
import { AnalyticsService } from '../analytics/analytics-service';
import { AndroidPermission, AndroidPermissions, AppTracking } from '../bridge/ports';
import { PlatformService } from './platform-service';

/** Requests system permissions. */
@Injectable({ providedIn: 'root' })
export class PermissionService {
  private readonly analytics = inject(AnalyticsService);
  private readonly permissions = inject(AndroidPermissions);
  private readonly platform = inject(PlatformService);
  private readonly tracking = inject(AppTracking);

  requestReadWritePermissions(): Observable<boolean> {
    return this.request('READ_EXTERNAL_STORAGE', 'READ_MEDIA_IMAGES', 'WRITE_EXTERNAL_STORAGE');
  }

  requestCameraPermission(): Observable<[storage: boolean, camera: boolean]> {
    // On Android both requests are under way before anyone subscribes, since `from` wraps a
    // promise that already runs. The pair comes once both have answered; a single rejection fails
    // it.
    return forkJoin([this.requestReadWritePermissions(), this.request('CAMERA')]);
  }

  /** The system asks only while it has no answer yet; afterwards this only reads it. */
  async requestAppTrackingTransparency(): Promise<boolean> {
    const known = await this.tracking.getStatus();
    const isOpen = known === 'notDetermined' || known === 'restricted';
    const status = isOpen ? await this.tracking.request() : known;
    return (this.analytics.isTrackingAllowed = status === 'authorized');
  }

  /** Other systems ask by themselves when the app first needs something. */
  private request(...permissions: AndroidPermission[]): Observable<boolean> {
    return this.platform.isAndroid ? from(this.permissions.request(permissions)) : of(true);
  }
}
