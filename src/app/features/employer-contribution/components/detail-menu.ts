/*
 * Draws a floating button that opens a full-screen list of action links, and renders nothing on
 * desktop. One signal, menuHidden, drives the icon, the focus trap, the expanded state and the
 * list, so these cannot disagree. The button flips it, while Escape and the back navigation can
 * only close the menu. Choosing a link just emits its address and leaves the signal as it was.
 */
import { CdkTrapFocus } from '@angular/cdk/a11y';
import { Component, inject, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { closeOnBack } from '@core/page/close-on-back';
import type { ActionLinks } from '@design-system/alerts/action-link';
import { FloatingButton } from '@design-system/buttons/floating-button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Icon } from '@design-system/text/icon';

/** The shortcuts behind a floating button. It stays open behind the page that it opens. */
@Component({
  selector: 'app-employer-contribution-detail-menu',
  imports: [CdkTrapFocus, ExternalLinks, FloatingButton, Icon, TranslatePipe],
  host: { '(keydown.escape)': 'menuHidden.set(true)' },
  template: `
    @if (!media.isDesktop()) {
      <div [cdkTrapFocus]="!menuHidden()">
        <app-floating-button
          [icon]="menuHidden() ? 'menu' : 'clear'"
          [ariaLabel]="actions().title"
          [expanded]="!menuHidden()"
          (click)="toggle()"
        />
        @if (!menuHidden()) {
          <ul
            class="page-column fixed inset-0 z-9 flex flex-col items-end gap-3 overflow-y-auto bg-white/90 pt-4 pb-[calc(4.5rem+max(1rem,env(safe-area-inset-bottom)))] backdrop-blur-xs"
          >
            @for (link of actions().links; track link.label) {
              <li class="max-w-full first:mt-auto">
                <button
                  type="button"
                  class="flex min-h-12 cursor-pointer items-center gap-3 pr-1.5 text-right font-semibold"
                  (click)="navigateToSpecifiedAction.emit(link.navigationUrl)"
                >
                  <span class="min-w-0" [appExternalLinks]="link.label | translate"></span>
                  <span class="ring-icon"><app-icon name="keyboard_arrow_right" /></span>
                </button>
              </li>
            }
          </ul>
        }
      </div>
    }
  `,
})
export class DetailMenu {
  /**
   * The title goes to the button as it is, while link labels are translation keys. A label is also
   * the key by which the list tracks its rows, so labels should differ within one menu.
   */
  readonly actions = input.required<ActionLinks>();
  readonly fabButtonPressed = output();
  /** The link's `navigationUrl`. */
  readonly navigateToSpecifiedAction = output<string>();
  readonly goBack = output();

  protected readonly media = inject(MediaProvider);
  /**
   * The sense is negative: true means closed, which is also the start.
   */
  protected readonly menuHidden = signal(true);

  /**
   * The first callback tells whether there is an open menu to close, the second closes it.
   */
  constructor() {
    closeOnBack(
      () => !this.menuHidden(),
      () => this.menuHidden.set(true),
    );
  }

  /**
   * The event fires on closing as well as on opening, after the signal has changed. Closing by
   * Escape or back does not pass here and so emits nothing.
   */
  protected toggle(): void {
    this.menuHidden.update((isHidden) => !isHidden);
    this.fabButtonPressed.emit();
  }
}
