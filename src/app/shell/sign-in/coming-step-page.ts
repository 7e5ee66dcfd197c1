/*
 * Shows an empty state titled by the route's data, with a button that hands over to the login
 * steps service for the next route.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { LoginStepsService } from '@core/auth/login-steps-service';
import { Button } from '@design-system/buttons/button';
import { EmptyState } from '@design-system/feedback/empty-state';

/**
 * A route that opens the page must give this data itself: the cast below checks nothing at run
 * time.
 */
export interface ComingStepData {
  title: string;
}

/** Stands for a step after the sign-in that a later version brings, and lets the employee go on. */
@Component({
  selector: 'app-coming-step-page',
  imports: [Button, EmptyState],
  styleUrl: './step-page.css',
  template: `
    <main>
      <app-empty-state variant="h2" text="page.not-there-yet.step-content" [title]="title" />
    </main>
    <footer>
      <app-button label="page.not-there-yet.continue" (click)="steps.navigateToNextRoute()" />
    </footer>
  `,
})
export class ComingStepPage {
  protected readonly steps = inject(LoginStepsService);
  /**
   * Taken from the snapshot, so the title stays fixed for the life of the page.
   */
  protected readonly title = (inject(ActivatedRoute).snapshot.data as ComingStepData).title;
}
