/*
 * Answers TAKE_PICTURE_REQUIRED with a photo taken by the camera service and confirmed by the
 * user. The event carries the id of the zone that asked; it travels through the snapshot and the
 * preview dialog and comes back in PICTURE_TAKEN. The dialog element follows the service's two
 * state streams, while its buttons only call the service. Opening another page stops the camera.
 */
import { Component, inject, input } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { CameraService } from '@core/device/camera-service';
import { EventBus } from '@core/events/event-bus';
import { FileHelper } from '@core/helpers/file-helper';
import { PageStack } from '@core/navigation/page-stack';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { Modal } from '@design-system/dialogs/modal';
import { Spinner } from '@design-system/feedback/spinner';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { take } from 'rxjs';

@Component({
  selector: 'app-page-camera-pj-preview-component',
  template: `<img class="mx-auto max-h-[60dvh] max-w-full" alt="" [src]="datas().photo" />`,
})
export class PageCameraPreview {
  /**
   * Filled with the object that the confirm method hands to the dialog under the same name.
   */
  readonly datas = input.required<{ photo: string }>();
}

/** Takes the photos that upload zones ask for. The camera's picture lies behind the page, which makes way for it. */
@Component({
  selector: 'app-page-camera-pj-component',
  imports: [Icon, Modal, Spinner, TranslatePipe],
  styleUrl: './page-camera.css',
  template: `
    <dialog
      [appModal]="isOpen()"
      [attr.aria-label]="'camera.label' | translate"
      (dismissed)="camera.stopCamera()"
    >
      @if (isBusy()) {
        <app-spinner size="md" />
      } @else {
        <button type="button" [attr.aria-label]="'camera.take' | translate" (click)="camera.takePicture()">
          <app-icon name="add_a_photo" />
        </button>
        <button type="button" [attr.aria-label]="'camera.close' | translate" (click)="camera.stopCamera()">
          <app-icon name="close" />
        </button>
      }
    </dialog>
  `,
})
export class PageCamera {
  private readonly bus = inject(EventBus);
  private readonly dialogs = inject(DialogHelper);
  protected readonly camera = inject(CameraService);
  /**
   * With requireSync the stream must emit as soon as it is subscribed to, or Angular throws. In
   * return the signal has a value from the start and is never undefined for want of one.
   */
  protected readonly isOpen = toSignal(this.camera.cameraOpen$, { requireSync: true });
  protected readonly isBusy = toSignal(this.camera.pictureInProgress$, { requireSync: true });

  constructor() {
    const pages = inject(PageStack);
    // While the phone still asks for the permission, the employee may leave the page that wants the photo.
    pages.opening$.pipe(takeUntilDestroyed()).subscribe(() => this.camera.stopCamera());
    this.bus
      .of('TAKE_PICTURE_REQUIRED')
      .pipe(pages.afterMove(), takeUntilDestroyed())
      .subscribe((uuid) => {
        // Each request takes one result at most, so a later picture cannot be confirmed under this
        // request's id.
        this.camera
          .getPicture()
          .pipe(take(1))
          .subscribe((snapshot) => {
            // An empty result ends the request without a dialog. Otherwise the first element is
            // the bare base64 text, and the prefix makes it a data URL that serves both as the
            // preview's image source and as input for the file.
            if (snapshot) this.confirm(uuid, `data:image/jpeg;base64,${snapshot[0]}`);
          });
      });
  }

  /**
   * The photo is itself the result of the validate button, so what comes back from the dialog is
   * the data URL to convert.
   */
  private confirm(uuid: string, photo: string): void {
    this.dialogs
      .showClosableFullScreenDialog<string>({
        component: PageCameraPreview,
        datas: { photo },
        title: 'camera.title',
        actions: [
          { name: 'component.common.validate', raised: true, actionResult: photo },
          { name: 'component.common.cancel', noResult: true },
        ],
      })
      .subscribe((confirmed) => {
        if (!confirmed) return;
        // The id returns unchanged so that the asking zone can recognise its photo. It also names
        // the file: "a zone" gives "a zone.jpeg".
        this.bus.publish('PICTURE_TAKEN', {
          uuid,
          file: FileHelper.dataURLtoFile(confirmed, `${uuid}.jpeg`),
        });
      });
  }
}
