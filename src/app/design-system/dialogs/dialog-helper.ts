import { inject, Injectable } from '@angular/core';
import type { ComponentType } from '@angular/cdk/overlay';
import { MatDialog, MatDialogConfig } from '@angular/material/dialog';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import type { Observable } from 'rxjs';
import { ConfirmCard } from './confirm-card';
import { ConfirmDialogComponent, ConfirmDialogData } from './confirm-dialog-component';
import { DialogContainer } from './dialog-container';
import type { DialogAction, DialogData } from './dialog-data';
import {
  InformativeDialogComponent,
  type InformativeDialogData,
  type InformativeDialogResult,
} from './informative-dialog-component';
import { SideNavConfig, SideNavDialogService } from './side-nav-dialog';

type DialogSettings = Omit<MatDialogConfig, 'data'>;

const DEFAULTS: DialogSettings = {
  // Not on the close button or an action, which would come before what they are about.
  autoFocus: 'dialog',
  // The router's guards decide what happens to open dialogs on navigation.
  closeOnNavigation: false,
  maxWidth: '80vw',
  maxHeight: '90vh',
};

/**
 * Opens every dialog. What each method returns gives the result once, when the dialog has closed: that of the action
 * or of the content, or nothing when the employee left by another way. `config` adds settings of Angular Material.
 */
@Injectable({ providedIn: 'root' })
export class DialogHelper {
  private readonly bus = inject(EventBus);
  private readonly dialogs = inject(MatDialog);
  private readonly media = inject(MediaProvider);
  private readonly sideNav = inject(SideNavDialogService);

  showClosableDialog<R = unknown>(data: DialogData, config?: DialogSettings): Observable<R | undefined> {
    if (this.media.isMobile()) return this.showClosableFullScreenDialog(data, config);
    if (data.width) return this.showFixedWidthClosableDialog(data, config);
    return this.showDefaultClosableDialog(data, config);
  }

  showDefaultClosableDialog<R = unknown>(
    data: DialogData,
    config?: DialogSettings,
  ): Observable<R | undefined> {
    return this.showDialog(data, { ...config, maxWidth: '640px' });
  }

  showFixedWidthClosableDialog<R = unknown>(
    data: DialogData,
    config?: DialogSettings,
  ): Observable<R | undefined> {
    return this.showDialog(data, { ...config, width: data.width, maxWidth: data.width });
  }

  /** On phones a dialog without actions can be closed all the same: there would be no other way out. */
  showUnClosableDialog<R = unknown>(data: DialogData, config?: DialogSettings): Observable<R | undefined> {
    if (!this.media.isMobile())
      return this.showDialog(data, { minWidth: 'min(25rem, 80vw)', ...config, disableClose: true });
    return data.actions?.length
      ? this.showUnClosableFullScreenDialog(data)
      : this.showClosableFullScreenDialog(data);
  }

  showUnClosableFullScreenDialog<R = unknown>(
    data: DialogData,
    config?: DialogSettings,
  ): Observable<R | undefined> {
    return this.showClosableFullScreenDialog(data, { ...config, disableClose: true });
  }

  showClosableFullScreenDialog<R = unknown>(
    data: DialogData,
    config?: DialogSettings,
  ): Observable<R | undefined> {
    const ratio = this.media.isMobile() ? 100 : (data.fullScreenRatio ?? 50);
    const [height, width] = [`${ratio}vh`, `${ratio}vw`];
    return this.showDialog(data, {
      ...config,
      height,
      maxHeight: height,
      width,
      maxWidth: width,
      panelClass: ratio === 100 ? 'fullscreen' : undefined,
    });
  }

  showFundDialog<R = unknown>(data: DialogData): Observable<R | undefined> {
    return this.showClosableFullScreenDialog({ ...data, fullScreenRatio: 100 });
  }

  /** For desktops, which the phone app is not: no screen shows these panels. */
  showSideNavDialog<R = unknown>(data: DialogData, config?: SideNavConfig): Observable<R | undefined> {
    return this.sideNav.open({ width: '1100px', ...data }, config).afterClosed() as Observable<R | undefined>;
  }

  showTryLaterDialog(message?: string): Observable<unknown> {
    return this.showErrorMessageDialog(message);
  }

  showErrorMessageDialog(message = 'error.try-later'): Observable<unknown> {
    return this.showMessage(message, [
      { name: 'notification.action.understood', raised: true, noResult: true },
    ]);
  }

  /** Gives true or false. */
  showConfirmMessageDialog(
    message: string,
    declineLabel: string,
    confirmLabel: string,
  ): Observable<boolean | undefined> {
    return this.showMessage(message, [
      { name: declineLabel, actionResult: false },
      { name: confirmLabel, raised: true, actionResult: true },
    ]);
  }

  /** The same question with a title, in a card of its own on every screen. */
  showConfirmDialog(data: ConfirmDialogData): Observable<boolean | undefined> {
    const width = 'min(100vw - 40px, 25rem)';
    return this.open(ConfirmDialogComponent, { disableClose: true, width, maxWidth: width, data });
  }

  showInformativeDialog(data: InformativeDialogData): Observable<InformativeDialogResult | undefined> {
    const width = 'min(100vw - 40px, 32rem)';
    return this.open(InformativeDialogComponent, { width, maxWidth: width, data });
  }

  showDialog<R = unknown>(data: DialogData, config?: DialogSettings): Observable<R | undefined> {
    return this.open(DialogContainer, { ...config, data });
  }

  /** For a component that brings its own frame and close button. */
  open<R>(
    component: ComponentType<unknown>,
    config: DialogSettings & { data: object },
  ): Observable<R | undefined> {
    this.bus.publish('DIALOG_OPEN', config);
    const closed = this.dialogs
      .open<unknown, unknown, R>(component, { ...DEFAULTS, ...config })
      .afterClosed();
    closed.subscribe(() => this.bus.publish('DIALOG_CLOSE', config));
    return closed;
  }

  private showMessage<R>(message: string, actions: DialogAction[]): Observable<R | undefined> {
    return this.showUnClosableDialog({ component: ConfirmCard, datas: { alertInfo: message }, actions });
  }
}
