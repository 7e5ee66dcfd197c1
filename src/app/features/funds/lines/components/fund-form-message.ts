import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';

/** What a form says about a fund's entry; as an error, why there is none. */
@Component({
  selector: 'app-fund-form-message',
  imports: [ExternalLinks, TranslatePipe],
  host: { class: 'tq5-theme-p2 block', '[class.text-error-700]': 'isError()' },
  template: '<div class="cms-text" [appExternalLinks]="message() | translate"></div>',
})
export class FundFormMessage {
  readonly message = input.required<string>();
  readonly isError = input<boolean>();
}
