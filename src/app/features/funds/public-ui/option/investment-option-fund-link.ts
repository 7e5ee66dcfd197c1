import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Link } from '@design-system/links/link';

/** The link to the fund sheet. Hosts listen to its click. */
@Component({
  selector: 'app-investment-option-fund-link',
  imports: [Link, TranslatePipe],
  host: { class: 'block w-fit max-w-full' },
  template: `<app-link variant="p1">{{ 'component.fund.details-link' | translate }}</app-link>`,
})
export class InvestmentOptionFundLink {}
