/*
 * Draws the inside of one shortcut: an icon if the action has one, the translated label and a
 * chevron. It handles no click itself, so the parent must wrap it in a link or a button.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ActionLink } from '@design-system/alerts/action-link';
import { Icon } from '@design-system/text/icon';

@Component({
  selector: 'app-action-link',
  imports: [Icon, TranslatePipe],
  host: { class: 'flex min-h-16 items-center gap-[12px] px-[16px] py-2 text-left [--app-icon-limit:24px]' },
  template: `
    @if (action().icon; as icon) {
      <app-icon class="brand" [name]="icon" />
    }
    <span class="min-w-0 flex-1 font-bold text-grey-900">{{ action().label | translate }}</span>
    <app-icon class="brand" name="chevron_right" />
  `,
})
export class ActionLinkComponent {
  readonly action = input.required<ActionLink>();
}
