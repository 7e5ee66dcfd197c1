/*
 * Renders one message of a conversation, as text or as a downloadable attachment, with sender and
 * date when the parent asks for them. Own messages sit on the right in a coloured bubble, the
 * others on the left. A download obtains a URL and hands it to the event bus. A deletion has to be
 * confirmed in a dialog first, and is offered only on own attachments while the request is still
 * AWAITING_PROCESSING.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import type { HelpAttachment, HelpMessage, HelpRequest } from '@core/models/help';
import { createWrite } from '@core/page/create-write';
import { waitVisibly } from '@core/page/wait-visibly';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { LocalDateTimeFormatPipe } from '@design-system/formatters/local-date-time-format-pipe';
import { Icon } from '@design-system/text/icon';
import { HelpFacade } from '../../data/help-facade';
import { HelpTracer } from '../../data/help-tracer';
import { HelpMessagesDemandDetailsDeleteDialogComponent } from './help-messages-demand-details-delete-dialog-component';
import { KeeperAvatar } from './keeper-avatar';

/**
 * Shared start of the translation keys for the dialog's title and its two buttons.
 */
const DIALOG = 'component.help.messages-demand-details-page.dialog';

@Component({
  selector: 'app-help-messages-demand-details-message-component',
  imports: [Icon, KeeperAvatar, LocalDateTimeFormatPipe, TranslatePipe],
  host: { class: 'flex flex-col', '[class]': "isOwn() ? 'items-end pl-[12%]' : 'items-start pr-[8%]'" },
  template: `
    @let bubble =
      isOwn() ? 'on-brand rounded-lg rounded-br-xs bg-secondary-600 px-4 py-2.5 text-white' : 'py-1';
    @if (showSender()) {
      <p class="mb-1 flex items-center gap-2 font-semibold">
        <app-keeper-avatar class="size-[32px]" />{{ 'component.common.velmora' | translate }}
      </p>
    }
    @if (message().attachment; as attachment) {
      <div class="flex max-w-full items-center gap-1">
        @if (isOwn() && request().status === 'AWAITING_PROCESSING') {
          <button
            type="button"
            class="tq5-design-icon-button"
            [attr.aria-label]="'component.common.i-delete' | translate"
            [attr.aria-disabled]="deletion.pending() || null"
            (click)="deletion.pending() || askToDelete(attachment)"
          >
            <app-icon name="delete" />
          </button>
        }
        <button
          type="button"
          class="flex min-h-11 min-w-0 items-center gap-2 text-left font-semibold"
          [class]="bubble"
          [class.text-primary-600]="!isOwn()"
          (click)="download(attachment)"
        >
          <app-icon class="rotate-180" name="tq5:download" size="sm" />
          <span class="min-w-0 wrap-anywhere underline">{{ attachment.filename }}</span>
        </button>
      </div>
    } @else {
      <p
        class="max-w-full wrap-anywhere whitespace-pre-line select-text"
        [class]="bubble"
        [textContent]="message().text"
      ></p>
    }
    @if (showDate()) {
      <p class="soft mt-1 mb-4 text-xs">{{ message().creationDate | localDateTimeFormat }}</p>
    }
  `,
})
export class HelpMessagesDemandDetailsMessageComponent {
  readonly message = input.required<HelpMessage>();
  readonly request = input.required<HelpRequest>();
  /**
   * This flag and the next stay false unless the parent sets them; the conversation works out line
   * by line which message carries a date or a sender.
   */
  readonly showDate = input(false);
  readonly showSender = input(false);

  private readonly facade = inject(HelpFacade);
  private readonly bus = inject(EventBus);
  private readonly dialogs = inject(DialogHelper);
  private readonly requests = inject(Requests);
  private readonly tracer = inject(HelpTracer);

  /**
   * Decides side and colours, and is one of the two conditions for the delete button. 'KVO' is the
   * one sender value that is not treated as own.
   */
  protected readonly isOwn = computed(() => this.message().sender !== 'KVO');
  /**
   * Each message component has its own write, so a pending deletion blocks the delete button of
   * this message and not those of its neighbours.
   */
  protected readonly deletion = createWrite((id: string) =>
    this.facade.deleteRequestFile(this.request().id, id),
  );

  protected download({ id, filename: fileName }: HelpAttachment): void {
    // 'contract.pdf' gives 'application/pdf', while 'photo.png' gives undefined and leaves the
    // type open for the listener.
    const mimeType = fileName.endsWith('.pdf') ? 'application/pdf' : undefined;
    // The facade yields a URL, not the file. Fetching the content is left to whoever handles
    // DOWNLOAD_FROM_API, which also receives the name to use.
    this.facade
      .getFileURL(id)
      .pipe(waitVisibly(this.bus), this.requests.reportFailure('notice'))
      .subscribe((url) => this.bus.publish('DOWNLOAD_FROM_API', { url, fileName, mimeType }));
  }

  /**
   * The dialog gets just the filename it displays; the id stays in this closure until the answer
   * arrives.
   */
  protected askToDelete({ id, filename }: HelpAttachment): void {
    this.tracer.publish('ACTION', 'HELP_MESSAGING_ACTION_DEL_PJ');
    this.dialogs
      .showClosableDialog<boolean>({
        component: HelpMessagesDemandDetailsDeleteDialogComponent,
        datas: { filename },
        width: '500px',
        title: `${DIALOG}.title`,
        actions: [
          { name: `${DIALOG}.cancel`, actionResult: false },
          { name: `${DIALOG}.confirm`, actionResult: true, raised: true },
        ],
      })
      .subscribe((isConfirmed) => {
        // The answer is traced before the deletion starts. True gives
        // HELP_MESSAGING_ACTION_CONFIRM_DEL_PJ; false gives HELP_MESSAGING_ACTION_CANCEL_DEL_PJ,
        // and so would an undefined result.
        this.tracer.publish('ACTION', `HELP_MESSAGING_ACTION_${isConfirmed ? 'CONFIRM' : 'CANCEL'}_DEL_PJ`);
        if (isConfirmed) this.deletion.run(id);
      });
  }
}
