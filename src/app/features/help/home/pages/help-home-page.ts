/*
 * Hosts the alerts and the welcome component of the help home page, and turns that component's
 * events into navigation. On creation it publishes the view trace and asks for the alerts, which
 * arrive through a stream from which only the EP_CO entry is shown. Card and complaint clicks move
 * forward in the page stack, while the appointment's address opens as a web page.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { GoToWebsiteService } from '@core/device/go-to-website-service';
import { PageStack } from '@core/navigation/page-stack';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { isOutsideAddress } from '@design-system/links/outside-address';
import { PageLayout } from '@design-system/page/page-layout';
import { ContributionFacade } from '@features/content/public';
import { HelpTracer } from '../../data/help-tracer';
import { HelpWelcomeComponent } from '../components/help-welcome-component';
import { HELP_LINKS } from '../models/help-links';

@Component({
  selector: 'app-help-home-page',
  imports: [CmsMessages, HelpWelcomeComponent, PageLayout],
  template: `
    <app-page-layout>
      <app-cms-messages class="mb-4 empty:hidden" [contributionAlerts]="messages()" [spacing]="true" />
      <app-help-welcome-component
        [helpLinks]="helpLinks"
        (cardClick)="navigate($event.link)"
        (complaintClick)="navigate(helpLinks.chatbotReclamation)"
        (appointmentSchedulingClick)="onAppointmentSchedulingClick($event)"
      />
    </app-page-layout>
  `,
})
export class HelpHomePage {
  private readonly content = inject(ContributionFacade);
  private readonly pages = inject(PageStack);
  private readonly website = inject(GoToWebsiteService);

  protected readonly helpLinks = HELP_LINKS;
  /**
   * Undefined until the stream gives its first value. The constructor's request does not return
   * the alerts, so this stream is the way they reach the template.
   */
  protected readonly messages = toSignal(
    this.content.contributionMessages$.pipe(map((messages) => messages.get('EP_CO'))),
  );

  constructor() {
    // The tracer is needed only this once, so it is injected in place and not kept in a field.
    inject(HelpTracer).publish('VIEW', 'HELP_CONTACT');
    this.content.getMessagesAlerts(null, 'EP_CO', 'EP_CO_CO', 'EC_EP_CO_MAIL_01', 'EC_EP_CO_MAIL_03');
  }

  protected navigate(link: string): void {
    // The result is deliberately not waited for, so the click handler ends before the outcome is
    // known.
    void this.pages.forward(link, { animated: false });
  }

  protected onAppointmentSchedulingClick(url: string): void {
    // An address that does not count as an outside one is ignored, with no message to the
    // employee.
    if (isOutsideAddress(url)) this.website.openWebpage(url);
  }
}
