/*
 * Ends the booking with a closing message and a way back to the retirement section. The exit
 * button and the back handling share one method, so both lead to the same place.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { onEndingBack } from '@widgets/ending/on-ending-back';
import { PageEnding } from '@widgets/ending/page-ending';
import { PenseviaEndingComponent } from '../components/pensevia-ending-component';

@Component({
  selector: 'app-retirement-pensevia-ending-page',
  imports: [PageEnding, PenseviaEndingComponent],
  template: `
    <app-page-ending exitLabel="page.ending.see-retirement" (exitAction)="onNavigateBack()"
      ><app-pensevia-ending-component
    /></app-page-ending>
  `,
})
export class RetirementPenseviaEndingPage {
  private readonly pages = inject(PageStack);

  constructor() {
    // Registered in the constructor, so it is in place before the page is rendered.
    onEndingBack(() => this.onNavigateBack());
  }

  protected onNavigateBack(): void {
    void this.pages.backTo(RetirementRoute.ROOT);
  }
}
