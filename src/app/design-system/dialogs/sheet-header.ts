/*
 * Shows a sheet's title beside a close button and links that title to the dialog around it. Each
 * instance draws its own id from a module-wide counter, the template puts it on the heading, and
 * after the first render the constructor writes it to the closest dialog element. The close button
 * only emits an event, so the parent has to do the closing.
 */
import { afterNextRender, Component, ElementRef, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '../text/icon';

let headers = 0;

/** The head of a white bottom sheet: its title, which also names it for screen readers, and the way out. */
@Component({
  selector: 'app-sheet-header',
  imports: [Icon, TranslatePipe],
  host: { class: 'flex items-start justify-between gap-4 pb-2', '[attr.title]': 'null' },
  styles: `
    h2 {
      flex: 1;
      margin-block: 0.625rem;
      font-size: var(--app-h3);
      line-height: var(--app-h3-line);
    }
  `,
  template: `
    @if (title(); as title) {
      <h2 class="tq5-component-heading" [id]="id">{{ title | translate }}</h2>
    }
    <button
      type="button"
      class="-mr-3 ml-auto grid size-12 text-grey-900 flex-none place-items-center"
      [attr.aria-label]="'component.common.close' | translate"
      (click)="closed.emit()"
    >
      <app-icon name="close" />
    </button>
  `,
})
export class SheetHeader {
  readonly title = input<string>();
  readonly closed = output();
  protected readonly id = `app-sheet-header-${headers++}`;

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Waits for the render, when the host sits inside the dialog and `closest` can find it. It
    // runs once: a title that arrives later is shown but does not name the dialog.
    afterNextRender(() => {
      if (this.title()) host.closest('[role=dialog]')?.setAttribute('aria-labelledby', this.id);
    });
  }
}
