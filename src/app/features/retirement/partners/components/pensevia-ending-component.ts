/*
 * Shows the closing text of a booking with the partner's logo; it has no inputs and leaves the way
 * out to the page around it.
 */
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PartnerLogo } from './partner-logo';

@Component({
  selector: 'app-pensevia-ending-component',
  imports: [PartnerLogo, TranslatePipe],
  host: { class: 'block' },
  template: `
    <p>{{ 'page.pensevia.ending' | translate }}</p>
    <p class="mt-8 flex flex-wrap items-center justify-center gap-x-2">
      <span class="text-sm">{{ 'page.pensevia.partnership' | translate }}</span>
      <app-partner-logo />
    </p>
  `,
})
export class PenseviaEndingComponent {}
