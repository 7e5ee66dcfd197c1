/*
 * Closes the flow of writing to the help service with an ending screen. Its exit action and its
 * outlined button share one handler, which replaces this page with the list of requests.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { Button } from '@design-system/buttons/button';
import { PageEnding } from '@widgets/ending/page-ending';

@Component({
  selector: 'app-help-message-success-page',
  imports: [Button, PageEnding],
  template: `
    <app-page-ending
      title="component.help.message-success-page.title"
      subtitle="component.help.message-success-page.subtitle"
      (exitAction)="openRequests()"
    >
      <app-button
        variant="outline"
        label="component.help.welcome-page.messages.action"
        (click)="openRequests()"
      />
    </app-page-ending>
  `,
})
export class HelpMessageSuccessPage {
  private readonly pages = inject(PageStack);

  /**
   * `void` discards the result of the navigation, so nothing here waits for it or reacts to its
   * outcome.
   */
  protected openRequests(): void {
    void this.pages.replace(HelpRoute.HELP_MESSAGES_LINK);
  }
}
