/*
 * Lists the employee's requests and leads to the details of one or, for those allowed to send, to
 * the form for a new one. The list and the button only signal a click, and this page does the
 * navigation and the tracing.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { FloatingButton } from '@design-system/buttons/floating-button';
import { PageLayout } from '@design-system/page/page-layout';
import { HelpFacade } from '../../data/help-facade';
import { HelpTracer } from '../../data/help-tracer';
import { HelpMessagesDemandsListComponent } from '../components/help-messages-demands-list-component';

@Component({
  selector: 'app-help-messages-page',
  imports: [FloatingButton, HelpMessagesDemandsListComponent, PageLayout],
  template: `
    <app-page-layout>
      <app-help-messages-demands-list-component
        [class.pb-22]="canSendRequest"
        [showCount]="true"
        [showNoDemand]="true"
        (showRequestDetail)="openRequest()"
      />
      @if (canSendRequest) {
        <app-floating-button
          icon="email"
          ariaLabel="component.help.messages-form-page.title"
          [showsLabel]="true"
          (click)="openForm()"
        />
      }
    </app-page-layout>
  `,
})
export class HelpMessagesPage {
  private readonly pages = inject(PageStack);
  private readonly tracer = inject(HelpTracer);

  /**
   * One flag shows the floating button and adds the bottom padding of the list, which leaves room
   * for the button below the last request.
   */
  protected readonly canSendRequest = inject(HelpFacade).doesUserCanSendRequest();

  constructor() {
    this.tracer.publish('VIEW', 'HELP_MESSAGING');
  }

  /**
   * Takes nothing from the list's event: the link is the same for each request, so which one was
   * chosen does not travel through this page.
   */
  protected openRequest(): void {
    void this.pages.forward(HelpRoute.HELP_MESSAGES_DETAIL_LINK);
  }

  protected openForm(): void {
    this.tracer.publish('ACTION', 'HELP_MESSAGING_ACTION_FILL_A_REQUEST');
    void this.pages.forward(HelpRoute.HELP_MESSAGES_NEW_LINK);
  }
}
