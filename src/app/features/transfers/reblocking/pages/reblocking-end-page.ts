/*
 * Closes a reblocking with its recap, and sends both the exit button and the callback given to
 * `onEndingBack` through the same `exit`, which leads to the operations.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { onEndingBack } from '@widgets/ending/on-ending-back';
import { PageEnding } from '@widgets/ending/page-ending';
import { ReblockingEndComponent } from '../components/recap/reblocking-end-component';

@Component({
  selector: 'app-reblocking-end-page',
  imports: [PageEnding, ReblockingEndComponent],
  template: `
    <app-page-ending
      title="page.ending.greetings"
      exitLabel="page.ending.see-operations"
      (exitAction)="exit()"
    >
      <app-reblocking-end-component />
    </app-page-ending>
  `,
})
export class ReblockingEndPage {
  private readonly pages = inject(PageStack);

  constructor() {
    // An arrow function, so that `this` is still the page when the callback runs.
    onEndingBack(() => this.exit());
  }

  protected exit(): void {
    void this.pages.root(OperationsRoute.ROOT);
  }
}
