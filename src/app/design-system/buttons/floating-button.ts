import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '../text/icon';

/**
 * A round button over the page, at the bottom right of its column. Pages listen to its click, and leave 5.5rem free
 * below their content.
 */
@Component({
  selector: 'app-floating-button',
  imports: [Icon, TranslatePipe],
  template: `
    <button
      type="button"
      class="button solid rounded-full not-focus-visible:shadow-md"
      [class]="showsLabel() ? 'min-h-14 max-w-[85vw]' : 'size-14 p-0'"
      [attr.aria-label]="ariaLabel() | translate"
      [attr.aria-expanded]="expanded()"
    >
      <app-icon [name]="icon()" />
      @if (showsLabel()) {
        <span class="min-w-0">{{ ariaLabel() | translate }}</span>
      }
    </button>
  `,
  styles: `
    @layer components {
      :host {
        position: fixed;
        right: calc(var(--app-column-inset) + var(--app-gutter));
        bottom: max(1rem, env(safe-area-inset-bottom));
        z-index: 10;
        display: flex;
        border-radius: 50%;
      }
    }
  `,
})
export class FloatingButton {
  readonly icon = input.required<string>();
  readonly ariaLabel = input.required<string>();
  /** Writes the name beside the icon. */
  readonly showsLabel = input(false);
  /** For a button that opens a menu: whether the menu is open. */
  readonly expanded = input<boolean>();
}
