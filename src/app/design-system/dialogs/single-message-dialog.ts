import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '../directives/external-links';

export interface SingleMessage {
  /** May hold markup. */
  message: string;
  /** Style class of the text. */
  pClass?: string;
}

/** One text. A dialog that only has a title opens it without one. */
@Component({
  selector: 'app-single-message-dialog',
  imports: [ExternalLinks, TranslatePipe],
  template: `
    @if (datas(); as datas) {
      <p [class]="datas.pClass" [appExternalLinks]="datas.message | translate"></p>
    }
  `,
})
export class SingleMessageDialog {
  readonly datas = input<SingleMessage>();
}
