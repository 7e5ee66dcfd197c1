/*
 * First step of the flow, where the days are chosen in a form that the page reaches through the
 * template variable home. The form's validity decides whether the footer button exists at all, and
 * the same button passes the form back to goToProducts. From here the user goes on to the
 * description or to the products.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { CetRoute } from '@core/navigation/routes/cet-route';
import { Button } from '@design-system/buttons/button';
import { PageLayout } from '@design-system/page/page-layout';
import { CetHomeComponent } from '../components/days/cet-home-component';
import { CetTracer } from '../data/cet-tracer';

@Component({
  selector: 'app-cet-home-page',
  imports: [Button, CetHomeComponent, PageLayout],
  template: `
    <app-page-layout [stickyFooterContent]="home.isValidForm() ? footer : undefined">
      <app-cet-home-component #home (goToDescription)="goToMobileDescription()" />
    </app-page-layout>
    <ng-template #footer>
      <app-button [label]="home.submitLabel()" (click)="goToProducts(home)" />
    </ng-template>
  `,
})
export class CetHomePage {
  private readonly pages = inject(PageStack);
  private readonly tracer = inject(CetTracer);

  protected goToMobileDescription(): void {
    this.tracer.action('CET_HOME_DETAILS_ACTION');
    void this.pages.forward(CetRoute.CET_HOME_DESCRIPTION_LINK);
  }

  /**
   * Only navigates: the chosen days are confirmed by the products page when it is created.
   */
  protected goToProducts(home: CetHomeComponent): void {
    // The press may just have taken a typed number that passes the limit.
    if (!home.isValidForm()) return;
    void this.pages.forward(CetRoute.CET_PRODUCTS_LINK);
  }
}
