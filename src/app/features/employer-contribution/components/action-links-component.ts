/*
 * Lists shortcuts under a translated title and chooses the element that carries each one. A link
 * marked as a redirect becomes a real anchor that the browser follows, while the others become
 * buttons that emit their target for the parent to navigate. With no links nothing is rendered,
 * and the host then hides itself through its empty:hidden class.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ActionLinks } from '@design-system/alerts/action-link';
import { Heading } from '@design-system/text/heading';
import { ActionLinkComponent } from './action-link-component';

/** The shortcuts as a card, outside the phone app. */
@Component({
  selector: 'app-action-links',
  imports: [ActionLinkComponent, Heading, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @let list = actions();
    @if (list && list.links.length) {
      <app-heading variant="h2">{{ list.title | translate }}</app-heading>
      <ul class="tq5-theme-layer-xs divide-y divide-(--app-line)">
        @for (link of list.links; track link.label) {
          <li>
            @if (link.redirect) {
              <a
                class="block"
                rel="noopener"
                [href]="link.navigationUrl"
                [target]="link.navigationUrlTarget ?? '_self'"
              >
                <app-action-link [action]="link" />
              </a>
            } @else {
              <button
                type="button"
                class="block w-full cursor-pointer"
                (click)="actionClick.emit(link.navigationUrl)"
              >
                <app-action-link [action]="link" />
              </button>
            }
          </li>
        }
      </ul>
    }
  `,
})
export class ActionLinksComponent {
  /**
   * Undefined and an empty list look the same here; the action factory can return either.
   */
  readonly actions = input<ActionLinks>();
  /** The link's `navigationUrl`. */
  readonly actionClick = output<string>();
}
