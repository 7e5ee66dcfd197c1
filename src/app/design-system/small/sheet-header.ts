/*
 * Shows a translated title beside a close button. Hiding the sheet is left to the parent, which
 * hears of a click on the button through closed.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '../text/icon';

/** The head of a white bottom sheet: its title and the way out. */
@Component({
  selector: 'app-sheet-header',
  imports: [Icon, TranslatePipe],
  host: { class: 'flex items-start justify-between gap-4 pb-2' },
  styles: `
    h2 {
      margin-block: 0.625rem;
      font-size: var(--app-h3);
      line-height: var(--app-h3-line);
    }
  `,
  template: `
    <h2 class="tq5-component-heading">{{ title() ?? '' | translate }}</h2>
    <button
      type="button"
      class="-mr-3 grid size-12 text-grey-900 flex-none place-items-center"
      [attr.aria-label]="'component.common.close' | translate"
      (click)="closed.emit()"
    >
      <app-icon name="close" />
    </button>
  `,
})
export class SheetHeader {
  /**
   * A translation key. Undefined becomes an empty string before the translate pipe, so the heading
   * element stays in place.
   */
  readonly title = input<string>();
  readonly closed = output();
}
