import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '@design-system/text/icon';

/** The partner's mark and name, in the colour of the text around it. */
@Component({
  selector: 'app-partner-logo',
  imports: [Icon, TranslatePipe],
  host: { class: 'inline-flex items-center gap-1.5 text-xl font-bold tracking-wide' },
  template: `<app-icon [name]="icon()" />{{ 'page.pensevia.name' | translate }}`,
})
export class PartnerLogo {
  readonly icon = input('tq5:pensevia');
}
