import { Component } from '@angular/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';

@Component({
  selector: 'app-no-tax-transaction',
  imports: [ExternalLinks, Icon, Paragraph, TranslatePipe],
  host: { class: 'mx-auto flex max-w-120 flex-col items-center gap-3 py-8 text-center text-balance' },
  template: `
    <span class="ring-icon"><app-icon name="check" /></span>
    <div [appExternalLinks]="'component.tax-information.no-transaction-1' | translate"></div>
    <app-paragraph variant="p2" color="grey" align="center">
      {{ 'component.tax-information.no-transaction-1-note' | translate }}
    </app-paragraph>
  `,
})
export class NoTaxTransaction {}
