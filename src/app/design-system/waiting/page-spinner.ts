import { Component, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { AppEvents, AppEventType } from '@core/events/app-events';
import { EventBus } from '@core/events/event-bus';
import type { LoaderCloseData, WaitingTreatmentOptions } from '@core/events/ui-events';
import { TranslatePipe } from '@ngx-translate/core';
import { Modal } from '../dialogs/modal';
import { WaitingTreatmentComponent } from './waiting-treatment-component';

const TEXTS = 'component.common.waiting-treatment';

/**
 * Lies over the page and its dialogs while a long call runs. There is one for the whole app, and no count: the first
 * call that ends closes it. Only a dialog that opens meanwhile lies above it: the call may depend on the answer.
 */
@Component({
  selector: 'app-page-spinner',
  imports: [Modal, TranslatePipe, WaitingTreatmentComponent],
  styleUrl: './page-spinner.css',
  template: `
    <dialog
      [appModal]="isOpened() && !dialogsAbove().length"
      [attr.aria-label]="
        '${TEXTS}.' + (isClosable() ? 'treatment-end-message' : 'default-message') | translate
      "
      (dismissed)="leave()"
    >
      @if (isOpened()) {
        <app-waiting-treatment-component
          [options]="options()"
          [isFinished]="isClosable()"
          (closed)="close()"
        />
      }
    </dialog>
  `,
})
export class PageSpinner {
  protected readonly options = signal<WaitingTreatmentOptions | undefined>(undefined);
  protected readonly isOpened = signal(false);
  protected readonly isClosable = signal(false);
  protected readonly dialogsAbove = signal<readonly object[]>([]);
  private readonly modal = viewChild.required(Modal);

  constructor() {
    const bus = inject(EventBus);
    const on = <K extends AppEventType>(type: K, answer: (data: AppEvents[K]) => void) =>
      bus.of(type).pipe(takeUntilDestroyed()).subscribe(answer);
    on('OPEN_EVENT', (options) => this.open(options));
    on('CLOSE_EVENT', (data) => this.finish(data));
    on('DIALOG_OPEN', (dialog) => {
      // Synchronously, so that the dialog records the right element to restore the focus to.
      this.modal().interrupt();
      this.dialogsAbove.update((above) => [...above, dialog]);
    });
    on('DIALOG_CLOSE', (dialog) =>
      this.dialogsAbove.update((above) => above.filter((other) => other !== dialog)),
    );
  }

  protected close(): void {
    this.options.set(undefined);
    this.isOpened.set(false);
    this.isClosable.set(false);
  }

  protected leave(): void {
    if (this.isClosable()) this.close();
  }

  private open(options?: WaitingTreatmentOptions): void {
    this.options.set(options);
    this.isOpened.set(true);
    this.isClosable.set(false);
    this.dialogsAbove.set([]);
  }

  private finish(data?: LoaderCloseData): void {
    if (this.options()?.showGame && !data?.failed) this.isClosable.set(true);
    else this.close();
  }
}
