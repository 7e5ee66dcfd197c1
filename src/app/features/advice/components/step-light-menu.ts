/*
 * Shows the current step as a button with its progress, and opens the full list of steps in a
 * full-screen dialog. A click copies the inputs into the dialog's data, and a value that comes
 * back on closing goes out through itemClicked. The component does not change the current step
 * itself: the host has to pass in a new index.
 */
import { Component, computed, DestroyRef, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { StepProgress } from '../models/progress';
import type { StepMenuItem } from '../models/questionnaire';
import { CircularProgressComponent } from './circular-progress-component';
import { StepMenuDialog, type StepMenuDialogData } from './step-menu-dialog';

/** The current step in one row, which opens the full menu. */
@Component({
  selector: 'app-step-light-menu',
  imports: [CircularProgressComponent, Icon, TranslatePipe],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    @if (items()[currentItemIdx()]; as current) {
      <button
        type="button"
        class="tq5-theme-layer-xs flex w-full items-center gap-3 py-3 pr-3 pl-4 text-left"
        aria-haspopup="dialog"
        (click)="openMenu()"
      >
        <app-circular-progress-component size="xs" [progress]="progress()" />
        <span class="min-w-0 flex-1">
          <span class="block text-base font-bold text-grey-900">{{ current.label }}</span>
          <span class="block text-sm text-grey-400">{{
            'component.common.step-menu-display-all' | translate
          }}</span>
        </span>
        <app-icon name="keyboard_arrow_right" color="primary" />
      </button>
    }
  `,
})
export class StepLightMenu {
  readonly title = input('');
  readonly subtitle = input('');
  readonly information = input('');
  readonly items = input<readonly StepMenuItem[]>([]);
  /**
   * Counts from 0. With an empty list, or an index outside it, nothing is drawn.
   */
  readonly currentItemIdx = input(0);
  /** Emits once the dialog has closed and given the focus back, so that the host can move it on. */
  readonly itemClicked = output<string>();

  private readonly dialogs = inject(DialogHelper);
  private readonly destroyRef = inject(DestroyRef);

  /**
   * The index counts from 0 and the progress from 1, so index 0 of 5 items gives StepProgress(1,
   * 5).
   */
  protected readonly progress = computed(
    () => new StepProgress(this.currentItemIdx() + 1, this.items().length),
  );

  protected openMenu(): void {
    // The inputs are read once here, so an open dialog does not follow their later changes.
    const data: StepMenuDialogData = {
      title: this.title(),
      subtitle: this.subtitle(),
      information: this.information(),
      currentItemIdx: this.currentItemIdx(),
      items: this.items(),
    };
    // takeUntilDestroyed drops a choice that arrives after this component is gone, when its output
    // may no longer emit.
    this.dialogs
      .open<string>(StepMenuDialog, {
        height: '100vh',
        maxHeight: '100vh',
        width: '100vw',
        maxWidth: '100vw',
        panelClass: ['step-menu-dialog', 'fullscreen'],
        ariaLabel: data.title,
        data,
      })
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((value) => {
        // Closing without a choice gives undefined. Comparing with undefined, rather than testing
        // for a truthy value, lets every string through.
        if (value !== undefined) this.itemClicked.emit(value);
      });
  }
}
