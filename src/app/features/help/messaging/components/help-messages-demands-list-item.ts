/*
 * Draws one request of the list: who wrote last, the date, marks for unread and attachments, and
 * up to two lines of text. Its content comes from the `request` input, while the highlight
 * compares that request with the facade's current one. Clicks and keys are not handled here; the
 * list binds them on the item from outside.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import type { HelpRequest } from '@core/models/help';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';
import { HelpFacade } from '../../data/help-facade';
import { fromEmployee } from '../../models/help';
import { KeeperAvatar } from './keeper-avatar';

@Component({
  selector: 'app-help-messages-demands-list-item',
  imports: [Icon, KeeperAvatar, LocalDateFormatPipe, TranslatePipe],
  host: {
    class: 'flex cursor-pointer items-center gap-3.5 px-4 py-3.5 first:rounded-t-lg last:rounded-b-lg',
    '[class.bg-primary-A200]': 'current()?.id === request().id',
  },
  template: `
    @let shown = request();
    <span class="relative flex-none self-start">
      @if (isOwn()) {
        <span
          class="grid size-[44px] place-items-center rounded-full bg-secondary-600 text-white [--app-icon-limit:24px]"
        >
          <app-icon name="person" />
        </span>
      } @else {
        <app-keeper-avatar class="size-[44px]" />
      }
      @if (!shown.isRead) {
        <app-icon
          class="absolute -top-0.5 -left-0.5 rounded-full bg-warning-700 ring-2 ring-white [--app-icon-limit:14px]"
          name="lens"
          color="warning"
          [ariaLabel]="'component.help.messages-page.unread' | translate"
        />
      }
    </span>
    <span class="min-w-0 flex-1">
      <span class="flex flex-wrap items-center gap-x-2">
        <span class="mr-auto font-semibold">
          {{ (isOwn() ? 'component.help.messages-page.me' : 'component.common.velmora') | translate }}
        </span>
        @if (shown.hasAttachments) {
          <app-icon
            name="attachment"
            size="sm"
            color="grey"
            [ariaLabel]="'component.help.messages-page.attachment' | translate"
          />
        }
        <span class="soft text-sm">{{ shown.lastModified | localDateFormat }}</span>
      </span>
      <span class="line-clamp-2 whitespace-pre-line" [class]="shown.isRead ? 'soft' : 'font-bold'">{{
        isOwn() && shown.lastMessageType === 'ATTACHMENT'
          ? ('component.help.messages-page.message-send' | translate)
          : shown.summary
      }}</span>
    </span>
  `,
})
export class HelpMessagesDemandsListItem {
  readonly request = input.required<HelpRequest>();

  /**
   * Without requireSync this can be undefined until the facade emits; the optional chaining in the
   * host binding then leaves the item without a highlight.
   */
  protected readonly current = toSignal(inject(HelpFacade).currentRequest$);
  /**
   * Picks avatar and name, and affects the text too: if the employee's last message is an
   * ATTACHMENT, a fixed translated text replaces the summary, while an ATTACHMENT from the other
   * side still shows `summary`.
   */
  protected readonly isOwn = computed(() => fromEmployee(this.request()));
}
