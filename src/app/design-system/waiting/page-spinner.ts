import { afterRenderEffect, Component, ElementRef, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PhonePlatform } from '@core/bridge/ports';
import { EventBus } from '@core/events/event-bus';
import type { LoaderCloseData, WaitingTreatmentOptions } from '@core/events/ui-events';
import { TranslatePipe } from '@ngx-translate/core';
import { WaitingTreatmentComponent } from './waiting-treatment-component';

/** Above the kit's own overlays and menus, which answer the phone's back button at 100 and below. */
const BACK_BUTTON_PRIORITY = 200;

/**
 * Lies over everything while a long call runs. There is one for the whole app, and no count: the first call that ends
 * closes it.
 */
@Component({
  selector: 'app-page-spinner',
  imports: [TranslatePipe, WaitingTreatmentComponent],
  styleUrl: './page-spinner.css',
  template: `
    <dialog
      #dialog
      closedby="none"
      autofocus
      tabindex="-1"
      [attr.aria-label]="'component.common.waiting-treatment.default-message' | translate"
      (cancel)="$event.preventDefault()"
      (keydown.escape)="leave($event)"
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
  private readonly dialog = viewChild.required<ElementRef<HTMLDialogElement>>('dialog');

  protected readonly options = signal<WaitingTreatmentOptions | undefined>(undefined);
  protected readonly isOpened = signal(false);
  protected readonly isClosable = signal(false);

  constructor() {
    const bus = inject(EventBus);
    const phone = inject(PhonePlatform);
    bus
      .of('OPEN_EVENT')
      .pipe(takeUntilDestroyed())
      .subscribe((options) => this.open(options));
    bus
      .of('CLOSE_EVENT')
      .pipe(takeUntilDestroyed())
      .subscribe((data) => this.finish(data));

    afterRenderEffect((onCleanup) => {
      if (!this.isOpened()) return;
      const dialog = this.dialog().nativeElement;
      dialog.showModal();
      const release = phone.onBackButton(BACK_BUTTON_PRIORITY, () => this.leave());
      onCleanup(() => {
        release();
        dialog.close();
      });
    });
  }

  protected close(): void {
    this.options.set(undefined);
    this.isOpened.set(false);
    this.isClosable.set(false);
  }

  protected leave(event?: Event): void {
    // A dialog below would take the key for itself.
    event?.stopPropagation();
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
