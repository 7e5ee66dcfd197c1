/*
 * Sends an answer to a request, either as typed text or as one attached file. Text goes to the
 * facade through `sending`; a file is picked through a hidden input, checked, stored and then
 * posted as a message through `upload`. `messageText` links the two ways, since a file can be
 * attached only while the field is empty. A refused file leads to a dialog that can reopen the
 * chooser and start the file's path again.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import { FileService } from '@core/api/services/file-service';
import { MediaProvider } from '@core/context/media-provider';
import type { HelpRequest } from '@core/models/help';
import { createWrite } from '@core/page/create-write';
import { ConfirmCard } from '@design-system/dialogs/confirm-card';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { Spinner } from '@design-system/feedback/spinner';
import { Icon } from '@design-system/text/icon';
import { HelpFacade } from '../../data/help-facade';
import { HelpTracer } from '../../data/help-tracer';
import { attachmentMessage, findFileFault, textMessage } from '../builders/conversation';

/**
 * Used by the class code for the texts of the refusal dialog; the template spells its keys out in
 * full.
 */
const TEXTS = 'component.help.messages-demand-details-page';

/** The answer bar. A text stays in it until the keeper has accepted it. */
@Component({
  selector: 'app-help-messages-demand-details-form-component',
  imports: [Icon, Spinner, TranslatePipe],
  host: { class: 'block [--app-icon-limit:28px]' },
  template: `
    @let attach = 'component.help.messages-demand-details-page.add-file' | translate;
    @let placeholder = 'component.help.messages-demand-details-page.send-message' | translate;
    @let submit = 'component.help.messages-demand-details-page.submit' | translate;
    <form class="flex items-center gap-[8px]" (submit)="$event.preventDefault(); canSend() && sending.run()">
      @if (request().attachmentsAuthorized) {
        <input #picker hidden type="file" [accept]="fileExtensions.join(',')" (change)="takeFile(picker)" />
        <button
          type="button"
          class="button ghost size-[48px] min-h-0 flex-none rounded-full p-0"
          [attr.aria-label]="attach"
          [attr.aria-disabled]="!canAttach() || null"
          [title]="attach"
          (click)="canAttach() && pickFile(picker)"
        >
          @if (upload.pending()) {
            <app-spinner size="sm" />
          } @else {
            <app-icon name="attachment" />
          }
        </button>
      }
      <div class="field min-w-0 flex-1">
        <div class="box">
          <input
            #field
            type="text"
            autocomplete="off"
            enterkeyhint="send"
            [attr.aria-label]="placeholder"
            [placeholder]="placeholder"
            [readOnly]="sending.pending()"
            [value]="messageText()"
            (input)="messageText.set(field.value)"
          />
        </div>
      </div>
      <button
        type="submit"
        class="button solid size-[48px] min-h-0 flex-none rounded-full p-0"
        [attr.aria-label]="submit"
        [title]="submit"
        [attr.aria-disabled]="!canSend() || null"
      >
        <app-icon name="send" />
      </button>
    </form>
  `,
})
export class HelpMessagesDemandDetailsFormComponent {
  readonly request = input.required<HelpRequest>();
  readonly submitted = output();

  private readonly facade = inject(HelpFacade);
  private readonly dialogs = inject(DialogHelper);
  private readonly files = inject(FileService);
  private readonly media = inject(MediaProvider);
  private readonly tracer = inject(HelpTracer);

  /**
   * Joined with commas for the input's `accept`, which merely guides the browser's chooser. That
   * is why takeFile() checks the chosen file against the same list.
   */
  protected readonly fileExtensions = this.facade.authorizedFileExtensions;
  protected readonly messageText = signal('');
  /**
   * Even a single space blocks attaching, while canSend trims and so needs a visible character.
   * Both read a write declared further down, which works because a computed runs when it is first
   * read, not when it is declared.
   */
  protected readonly canAttach = computed(() => this.messageText() === '' && !this.upload.pending());
  protected readonly canSend = computed(() => this.messageText().trim() !== '' && !this.sending.pending());
  /**
   * The second callback empties the field and tells the parent. The field is read-only while the
   * write is pending, so the text being cleared is the text that was sent.
   */
  protected readonly sending = createWrite(
    () => this.facade.updateRequestMessages(this.request().id, textMessage(this.messageText())),
    () => {
      this.messageText.set('');
      this.submitted.emit();
    },
  );
  protected readonly upload = createWrite((file: File) => {
    // Taken once at the start, so the attachment is posted to the request the upload began with,
    // even if the input changes while the file is on its way.
    const { id } = this.request();
    // Each step needs the result of the one before: the URL, then the stored file, then the
    // message that refers to it. An error skips the remaining steps, so a file that could not be
    // stored leaves no message behind.
    return this.facade.getPostFileUrl().pipe(
      switchMap((url) => this.files.postFile(url, file)),
      switchMap((stored) => this.facade.updateRequestMessages(id, attachmentMessage(stored))),
    );
  });

  protected pickFile(picker: HTMLInputElement): void {
    this.tracer.publish('ACTION', 'HELP_MESSAGING_ACTION_ADD_PJ');
    // Opens the browser's file chooser; the choice comes back through the input's change event to
    // takeFile().
    picker.click();
  }

  protected takeFile(picker: HTMLInputElement): void {
    // Has to be read before the reset below, which also empties `picker.files`. The File object
    // itself stays usable.
    const file = picker.files?.[0];
    // Or picking the same file again would change nothing.
    picker.value = '';
    if (!file) return;
    // The fault becomes the last part of a translation key, so each value findFileFault() can
    // return needs its own text under `invalid-file`.
    const fault = findFileFault(file, this.fileExtensions);
    if (fault) this.refuseFile(`${TEXTS}.invalid-file.${fault}`, picker);
    else this.upload.run(file);
  }

  /**
   * Asking for another file clicks the same input again, so the new file goes through the checks
   * in takeFile() too. A falsy result, such as the false of the cancel button, ends the attempt.
   */
  private refuseFile(alertInfo: string, picker: HTMLInputElement): void {
    this.dialogs
      .showClosableDialog<boolean>({
        component: ConfirmCard,
        datas: { alertInfo },
        width: '500px',
        title: this.media.isAppMobile() ? `${TEXTS}.invalid-file.title` : undefined,
        actions: [
          { name: 'component.common.cancel', actionResult: false },
          { name: `${TEXTS}.select-another-file`, actionResult: true, raised: true },
        ],
      })
      .subscribe((wantsAnother) => wantsAnother && picker.click());
  }
}
