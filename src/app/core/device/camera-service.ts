import { DestroyRef, inject, Injectable } from '@angular/core';
import { BehaviorSubject, catchError, Observable, of, Subject, Subscription, switchMap } from 'rxjs';
import { CameraPreview } from '../bridge/ports';
import { PageNotificationHelper } from './page-notification-helper';
import { PermissionService } from './permission-service';

/** The JPEG as Base64. */
export type Snapshot = readonly [base64: string];

/** Lets the page see through to the camera, which the phone shows behind it. */
const OPEN = 'camera-open';

/** Runs the camera for the screen that takes photos. */
@Injectable({ providedIn: 'root' })
export class CameraService {
  private readonly camera = inject(CameraPreview);
  private readonly notices = inject(PageNotificationHelper);
  private readonly permissions = inject(PermissionService);
  private starting = Subscription.EMPTY;

  readonly cameraOpen$ = new BehaviorSubject(false);
  readonly pictureInProgress$ = new BehaviorSubject(false);
  /** Null when the camera closes without a photo. */
  readonly pictureTaken$ = new Subject<Snapshot | null>();

  constructor() {
    inject(DestroyRef).onDestroy(() => {
      if (this.cameraOpen$.value) this.stopCamera();
    });
  }

  /** Opens the camera; the next value is the photo of this call alone. */
  getPicture(): Observable<Snapshot | null> {
    this.starting.unsubscribe();
    // Whoever still waits for an earlier photo must not receive this one.
    this.pictureTaken$.next(null);
    this.starting = this.permissions
      .requestCameraPermission()
      .pipe(
        // A refusal is left to the camera: its start fails.
        catchError(() => of(undefined)),
        switchMap(() => this.camera.start()),
      )
      .subscribe({
        next: () => this.showCamera(),
        error: () => {
          this.stopCamera();
          this.notices.notifyMessage('camera.refused');
        },
      });
    return this.pictureTaken$;
  }

  async takePicture(): Promise<void> {
    this.pictureInProgress$.next(true);
    const picture = await this.camera.capture(100).catch(() => null);
    if (picture) this.pictureTaken$.next([picture]);
    this.stopCamera(picture === null);
  }

  stopCamera(emitNull = true): void {
    this.starting.unsubscribe();
    // It may not have been running.
    this.camera.stop().catch(() => undefined);
    document.body.classList.remove(OPEN);
    this.cameraOpen$.next(false);
    this.pictureInProgress$.next(false);
    if (emitNull) this.pictureTaken$.next(null);
  }

  private showCamera(): void {
    document.body.classList.add(OPEN);
    this.cameraOpen$.next(true);
  }
}
