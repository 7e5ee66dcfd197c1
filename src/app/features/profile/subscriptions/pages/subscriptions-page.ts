/*
 * Places the subscriptions component in a page layout with a confirm button in the sticky footer.
 * The page keeps no state: through the template reference the button reads isConfirmEnable and
 * calls confirmClicked, so the form and its write stay in the component.
 */
import { Component } from '@angular/core';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { SubscriptionsComponent } from '../components/subscriptions-component';

@Component({
  selector: 'app-subscriptions-page',
  imports: [PageLayout, SubscriptionsComponent, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      <app-subscriptions-component #subscriptions />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="page.profile.subscriptions.confirm"
        [disabled]="!subscriptions.isConfirmEnable()"
        (validate)="subscriptions.confirmClicked()"
      />
    </ng-template>
  `,
})
export class SubscriptionsPage {}
