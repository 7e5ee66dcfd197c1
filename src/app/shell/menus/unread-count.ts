import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** A small badge on a menu entry; nothing unread, no badge. */
@Component({
  selector: 'app-unread-count',
  imports: [TranslatePipe],
  template: `
    @if (count()) {
      <span class="count" aria-hidden="true">{{ count() }}</span>
      <span class="sr-only">{{ 'component.common.menu.unread' | translate: { count: count() } }}</span>
    }
  `,
})
export class UnreadCount {
  readonly count = input.required<number>();
}
