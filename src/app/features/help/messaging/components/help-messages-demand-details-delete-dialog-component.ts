/*
 * Shows the name of the attachment that is about to be deleted and reports the popup to the
 * tracer. The buttons and the deletion itself belong to the message component that opens the
 * dialog.
 */
import { Component, inject, input } from '@angular/core';
import { Icon } from '@design-system/text/icon';
import { HelpTracer } from '../../data/help-tracer';

/** The file in question; the dialog's title asks. */
@Component({
  selector: 'app-help-messages-demand-details-delete-dialog-component',
  imports: [Icon],
  host: { class: 'flex min-h-full flex-col items-center justify-center gap-4 text-center' },
  template: `
    <span class="ring-icon"><app-icon name="attachment" /></span>
    <p class="max-w-full font-semibold wrap-anywhere">{{ datas().filename }}</p>
  `,
})
export class HelpMessagesDemandDetailsDeleteDialogComponent {
  readonly datas = input.required<{ filename: string }>();

  constructor() {
    // Published once per created dialog, before `datas` is bound.
    inject(HelpTracer).publish('POPIN_LOAD', 'HELP_MESSAGING_POPIN_DEL_PJ');
  }
}
