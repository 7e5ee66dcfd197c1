/*
 * Draws the help cards open to the employee and reports clicks to its parent, which does the
 * navigating. The constructor sets up the loads for each visit; the facade's streams are read as
 * signals, and the cards are computed from these signals and the links. A click on a help card
 * publishes the card's trace and then emits the card, while the appointment card's event is passed
 * on as it is.
 */
import { afterNextRender, Component, computed, inject, input, output, viewChildren } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { merge, onErrorResumeNext } from 'rxjs';
import { ContextProvider } from '@core/context/context-provider';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { onEachVisit } from '@core/page/on-each-visit';
import { Link } from '@design-system/links/link';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { AppointmentSchedulingFacade } from '../../data/appointment-scheduling-facade';
import { HelpFacade } from '../../data/help-facade';
import { HelpTracer } from '../../data/help-tracer';
import { UiTourItem } from '../../tour/components/ui-tour-item';
import { UiTour } from '../../tour/data/ui-tour';
import { buildHelpCards } from '../builders/help-cards';
import type { HelpLinks } from '../models/help-links';
import type { HelpMenuCard } from '../models/help-menu-card';
import { AppointmentSchedulingCardComponent } from './appointment-scheduling-card-component';

/** The ways to get help that are open to this employee. A load that fails only leaves its card out. */
@Component({
  selector: 'app-help-welcome-component',
  imports: [AppointmentSchedulingCardComponent, Heading, Link, NavigationCard, Paragraph, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3 [&_.tq5-help-menu-card-elevated]:shadow-sm [&>:empty]:hidden' },
  template: `
    @let card = cards();
    <app-appointment-scheduling-card-component (linkClicked)="appointmentSchedulingClick.emit($event)" />
    <app-navigation-card [card]="card.chatbot" (navClick)="open(card.chatbot)" />
    <app-navigation-card [card]="card.faq" (navClick)="open(card.faq)" />
    <app-navigation-card [card]="card.messages" (navClick)="open(card.messages)" />
    @if (card.doc.isDisplayed) {
      <app-heading class="mt-4 [&>*]:mb-0" variant="h4">
        {{ 'component.help.welcome-page.doc.title' | translate }}
      </app-heading>
      <app-navigation-card [card]="card.doc" (navClick)="open(card.doc)" />
    }
    @if (hasContactSection) {
      <app-heading class="mt-4 [&>*]:mb-0" variant="h4">
        {{ 'component.help.welcome-page.contacts.title' | translate }}
      </app-heading>
      <app-navigation-card [card]="card.phone" (navClick)="open(card.phone)" />
      <app-navigation-card [card]="card.address" (navClick)="open(card.address)" />
    }
    @if (card.chatbot.isDisplayed) {
      <div class="mt-4">
        <app-paragraph align="center" color="grey">
          {{ 'component.help.welcome-page.complaint.label' | translate }}
        </app-paragraph>
        <app-link align="center" variant="p1" icon="tq5:link" (click)="complain()">
          {{ 'component.help.welcome-page.complaint.link' | translate }}
        </app-link>
      </div>
    }
    <div>
      <img class="mx-auto block mt-4 w-full max-w-96" alt="" width="360" height="120" [src]="picture" />
    </div>
  `,
})
export class HelpWelcomeComponent {
  readonly helpLinks = input.required<HelpLinks>();
  readonly cardClick = output<HelpMenuCard>();
  readonly appointmentSchedulingClick = output<string>();
  readonly complaintClick = output();

  private readonly facade = inject(HelpFacade);
  private readonly bus = inject(EventBus);
  private readonly context = inject(ContextProvider);
  private readonly tracer = inject(HelpTracer);
  private readonly user = inject(UserProvider);
  /**
   * With requireSync the stream must emit as soon as it is subscribed to, or toSignal throws. In
   * return the value is never undefined, so the cards can be built from the first render. The
   * contacts follow the same rule.
   */
  private readonly requests = toSignal(this.facade.requests$, { requireSync: true });
  private readonly contacts = toSignal(this.facade.contacts$, { requireSync: true });
  /**
   * May be undefined before the first value; the phone card is then simply not displayed.
   */
  private readonly callCenterPhone = toSignal(this.facade.callCenterPhone$);
  private readonly tourItems = viewChildren(UiTourItem);

  protected readonly picture = EnvironmentHelper.getImagesUrl('Bottom-Help.svg');
  /**
   * Read once, when the component is created, whereas the rights behind the cards are asked again
   * each time the cards are computed.
   */
  protected readonly hasContactSection = this.user.isAuthorized('EP_CO_CO');
  /**
   * A new value of the links, the requests, the contacts or the phone number makes the whole
   * record be built again on the next read. The template therefore takes it once into a variable
   * and reads the cards from there.
   */
  protected readonly cards = computed(() =>
    buildHelpCards(this.helpLinks(), {
      isFrench: this.context.isFrenchLanguage(),
      // Wrapped in an arrow function so that the call keeps the user provider as its receiver.
      isAuthorized: (right) => this.user.isAuthorized(right),
      requests: this.requests(),
      contacts: this.contacts(),
      callCenterPhone: this.callCenterPhone(),
    }),
  );

  constructor() {
    // This service and the tour are injected here because the callbacks below may run later, when
    // inject is no longer allowed.
    const appointments = inject(AppointmentSchedulingFacade);
    const tour = inject(UiTour);
    // The first two loads are only called, while the other two are returned as streams for the
    // subscription to run. Each of these has its own onErrorResumeNext, which turns an error into
    // a plain completion. Without it, failing contacts would make merge fail and cut off the phone
    // number as well.
    onEachVisit(() => {
      this.facade.loadRequests();
      appointments.loadAppointmentSchedulings();
      return merge(
        onErrorResumeNext(this.facade.loadContacts()),
        onErrorResumeNext(this.facade.loadCallCenterPhone()),
      );
    }).subscribe();
    // Clears the mark of a created request once the list holds exactly one request. With an empty
    // list, or with two or more, the mark stays as it is.
    onEachVisit(() => this.facade.requests$).subscribe(({ length }) => {
      if (length === 1 && this.facade.hasCreatedRequest()) this.facade.setRequestCreated(false);
    });
    afterNextRender(() => tour.configure(this.tourItems()));
  }

  /**
   * The trace goes out before the event, because the parent handles the event at once and may
   * leave the page. A card without a trace still emits.
   */
  protected open(card: HelpMenuCard): void {
    if (card.tagTealium) this.bus.publish('ACTION', card.tagTealium);
    this.cardClick.emit(card);
  }

  /**
   * The complaint link has no card to carry a trace, so the trace is built from its code here. The
   * event has no value; the home page knows which link to follow.
   */
  protected complain(): void {
    this.tracer.publish('ACTION', 'HELP_CONTACT_ACTION_CLAIM');
    this.complaintClick.emit();
  }
}
