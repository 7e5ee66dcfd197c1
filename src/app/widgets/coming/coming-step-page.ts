/*
 * Shows a notice under the title of the current route, with a button that asks `LoginStepsService`
 * for the next step. The page decides nothing about the order of steps itself.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { LoginStepsService } from '@core/auth/login-steps-service';
import { Button } from '@design-system/buttons/button';
import { EmptyState } from '@design-system/feedback/empty-state';

/**
 * The cast below isn't checked at run time, so each route that uses this page has to provide a
 * title in its data.
 */
interface ComingStepData {
  title: string;
}

/** Stands for a step after the sign-in that a later version brings, and lets the employee go on. */
@Component({
  selector: 'app-coming-step-page',
  imports: [Button, EmptyState],
  host: { class: 'overflow-y-auto bg-white' },
  template: `
    <main class="mx-auto grid w-full max-w-120 shrink-0 grow place-content-center p-6">
      <app-empty-state variant="h2" text="page.not-there-yet.step-content" [title]="title" />
    </main>
    <footer class="mx-auto grid w-full max-w-120 px-4 pt-3 pb-[calc(1rem+env(safe-area-inset-bottom))]">
      <app-button label="page.not-there-yet.continue" (click)="steps.navigateToNextRoute()" />
    </footer>
  `,
})
export class ComingStepPage {
  protected readonly steps = inject(LoginStepsService);
  /**
   * Read once on creation; later changes to the route data don't reach a page that is already
   * open.
   */
  protected readonly title = (inject(ActivatedRoute).snapshot.data as ComingStepData).title;
}
