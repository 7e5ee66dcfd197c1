import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import type { LoaderCloseData, WaitingTreatmentOptions } from '@core/events/ui-events';
import { TranslatePipe } from '@ngx-translate/core';
import { Modal } from '../dialogs/modal';
import { WaitingTreatmentComponent } from './waiting-treatment-component';

/**
 * Lies over everything while a long call runs. There is one for the whole app, and no count: the first call that ends
 * closes it.
 */
@Component({
  selector: 'app-page-spinner',
  imports: [Modal, TranslatePipe, WaitingTreatmentComponent],
  styleUrl: './page-spinner.css',
  template: `
    <dialog
      [appModal]="isOpened()"
      [attr.aria-label]="'component.common.waiting-treatment.default-message' | translate"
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

  constructor() {
    const bus = inject(EventBus);
    bus
      .of('OPEN_EVENT')
      .pipe(takeUntilDestroyed())
      .subscribe((options) => this.open(options));
    bus
      .of('CLOSE_EVENT')
      .pipe(takeUntilDestroyed())
      .subscribe((data) => this.finish(data));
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
  }

  private finish(data?: LoaderCloseData): void {
    if (this.options()?.showGame && !data?.failed) this.isClosable.set(true);
    else this.close();
  }
}
