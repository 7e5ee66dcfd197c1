/*
 * Closes the planning with an end screen whose two outputs lead to the retirement root or to the
 * investments home.
 */
import { Component, inject } from '@angular/core';
import { of } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { RetirementPlanningEndComponent } from '../components/retirement-planning-end-component';

@Component({
  selector: 'app-retirement-planning-end-page',
  imports: [RetirementPlanningEndComponent],
  template: `
    <app-retirement-planning-end-component
      (navigateToRetirementPlanningHome)="onNavigateBack()"
      (navigateToInvestmentHome)="onNavigateNext()"
    />
  `,
})
export class RetirementPlanningEndPage {
  private readonly pages = inject(PageStack);

  constructor() {
    // The page shows no header, but the phone's back button follows this one.
    const breadcrumbs = inject(BreadcrumbStore);
    // Set again at each visit, since the breadcrumb store is shared with other pages that put
    // their own header in it.
    onEachVisit(() => of(header({ back: RetirementRoute.ROOT }))).subscribe((bar) =>
      breadcrumbs.setBreadcrumb(bar),
    );
  }

  protected onNavigateBack(): void {
    // Same target as the header's back entry, so both ways of going back end on the same page.
    void this.pages.backTo(RetirementRoute.ROOT);
  }

  protected onNavigateNext(): void {
    // Enters another feature, so it moves forward on the stack.
    void this.pages.forward(InvestmentsRoute.HOME_FULL);
  }
}
