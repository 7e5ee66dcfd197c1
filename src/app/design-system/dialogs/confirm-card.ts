/*
 * Shows a warning icon above a translated message, centred in the available height. The message
 * doubles as the title of the surrounding Material dialog, and `appExternalLinks` receives the
 * translated text.
 */
import { Component, input } from '@angular/core';
import { MatDialogTitle } from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '../directives/external-links';
import { Icon } from '../text/icon';

/** A message that wants an answer. */
@Component({
  selector: 'app-confirm-card',
  imports: [ExternalLinks, Icon, MatDialogTitle, TranslatePipe],
  host: { class: 'flex min-h-full flex-col items-center justify-center gap-4 text-center' },
  template: `
    <span class="grid size-16 place-items-center rounded-full bg-primary-A400 text-primary-600">
      <app-icon name="tq5:warningMono" size="lg" />
    </span>
    <p mat-dialog-title class="max-w-120 text-pretty" [appExternalLinks]="datas().alertInfo | translate"></p>
  `,
})
export class ConfirmCard {
  /**
   * `alertInfo` is a translation key; ngx-translate by default shows the key itself when it finds
   * no entry.
   */
  readonly datas = input.required<{ alertInfo: string }>();
}
