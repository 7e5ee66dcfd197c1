/*
 * Puts the postal addresses in the page layout and passes their `pageUnavailable` event to the
 * notification helper, which takes over when there is no address.
 */
import { Component, inject } from '@angular/core';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageLayout } from '@design-system/page/page-layout';
import { HelpAddressComponent } from '../components/help-address-component';

@Component({
  selector: 'app-help-address-page',
  imports: [HelpAddressComponent, PageLayout],
  template: `
    <app-page-layout
      ><app-help-address-component (pageUnavailable)="notices.pageUnavailable()"
    /></app-page-layout>
  `,
})
export class HelpAddressPage {
  protected readonly notices = inject(PageNotificationHelper);
}
