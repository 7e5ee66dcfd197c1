import { DestroyRef, inject, Injectable } from '@angular/core';
import { BehaviorSubject, catchError, Observable, of, Subject, Subscription, switchMap } from 'rxjs';
import { CameraPreview } from '../bridge/ports';
import { PageNotificationHelper } from './page-notification-helper';
import { PermissionService } from './permission-service';

/** The JPEG as Base64. */
export type Snapshot = readonly [base64: string];

/** Makes the page transparent: the native preview lies behind the web view. */
const OPEN = 'camera-open';

/** Runs the camera for the screen that takes photos. */
@Injectable({ providedIn: 'root' })
export class CameraService {
  private readonly camera = inject(CameraPreview);
  private readonly notices = inject(PageNotificationHelper);
  private readonly permissions = inject(PermissionService);
  /** Set from the first request until the camera is stopped. */
  private session?: Subscription;
  private lastCommand: Promise<unknown> = Promise.resolve();

  readonly cameraOpen$ = new BehaviorSubject(false);
  readonly pictureInProgress$ = new BehaviorSubject(false);
  /** Null when the camera closes without a photo. */
  readonly pictureTaken$ = new Subject<Snapshot | null>();

  constructor() {
    inject(DestroyRef).onDestroy(() => this.stopCamera());
  }

  /** Opens the camera; the next value is the photo of this call alone. A start under way is taken over. */
  getPicture(): Observable<Snapshot | null> {
    // Whoever still waits for an earlier photo must not receive this one.
    this.pictureTaken$.next(null);
    this.session ??= this.permissions
      .requestCameraPermission()
      .pipe(
        // A refused permission surfaces when the camera fails to start.
        catchError(() => of(undefined)),
        switchMap(() => this.inTurn(() => this.camera.start())),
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
    const { session } = this;
    this.pictureInProgress$.next(true);
    const picture = await this.camera.capture(100).catch(() => null);
    // Closed meanwhile: the next request must not get this photo.
    if (session !== this.session) return;
    if (picture) this.pictureTaken$.next([picture]);
    this.stopCamera(picture === null);
  }

  /** Does nothing unless a photo was asked for. */
  stopCamera(emitNull = true): void {
    if (!this.session) return;
    this.session.unsubscribe();
    this.session = undefined;
    // It may not have been running.
    this.inTurn(() => this.camera.stop()).catch(() => undefined);
    document.body.classList.remove(OPEN);
    this.cameraOpen$.next(false);
    this.pictureInProgress$.next(false);
    if (emitNull) this.pictureTaken$.next(null);
  }

  /** A camera that is still starting ignores a stop, and refuses a second start. */
  private inTurn(command: () => Promise<void>): Promise<void> {
    const done = this.lastCommand.then(command);
    this.lastCommand = done.catch(() => undefined);
    return done;
  }

  private showCamera(): void {
    document.body.classList.add(OPEN);
    this.cameraOpen$.next(true);
  }
}
