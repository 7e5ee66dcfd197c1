import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { LoginStepsService } from '@core/auth/login-steps-service';
import { Button } from '@design-system/buttons/button';
import { EmptyState } from '@design-system/feedback/empty-state';

export interface ComingPageData {
  /** Title of a page on the way in after a sign-in, which must go on from here. */
  loginStep?: string;
}

/** Stands for every page that a later version brings. */
@Component({
  selector: 'app-coming-page',
  imports: [Button, EmptyState],
  styleUrl: './sign-in/step-page.css',
  template: `
    <main>
      <app-empty-state
        variant="h1"
        [title]="loginStep ?? 'page.not-there-yet.title'"
        [text]="loginStep ? 'page.not-there-yet.step-content' : 'page.not-there-yet.content'"
      />
    </main>
    @if (loginStep) {
      <footer>
        <app-button label="page.not-there-yet.continue" (click)="steps.navigateToNextRoute()" />
      </footer>
    }
  `,
})
export class ComingPage {
  protected readonly steps = inject(LoginStepsService);
  protected readonly loginStep = (inject(ActivatedRoute).snapshot.data as ComingPageData).loginStep;
}
