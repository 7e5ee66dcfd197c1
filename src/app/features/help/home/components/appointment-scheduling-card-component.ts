/*
 * Shows a card that offers an appointment with a partner whenever the facade gives a scheduling.
 * The facade's stream becomes a signal, the template draws the card from its value and leaves the
 * price to a child component, and the button emits the partner's address. Nothing is opened here:
 * the parent decides what to do with that address.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { AppointmentSchedulingFacade } from '../../data/appointment-scheduling-facade';
import { AppointmentSchedulingPriceComponent } from './appointment-scheduling-price-component';

/**
 * Without a scheduling the host holds no element. The grid of the welcome component hides its
 * empty children, so the card then leaves no gap there. Inside the block, the name scheduling
 * stands for the value and no longer for the signal.
 */
@Component({
  selector: 'app-appointment-scheduling-card-component',
  imports: [
    AppointmentSchedulingPriceComponent,
    Button,
    ExternalLinks,
    Heading,
    Icon,
    Paragraph,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @if (scheduling(); as scheduling) {
      <section class="tq5-theme-layer-xs flex items-center gap-6 p-4 sm:p-6">
        <img class="flex-none max-sm:hidden" alt="" width="164" height="164" [src]="picture" />
        <div class="grid min-w-0 flex-1 grid-cols-1 gap-3">
          <app-heading class="[&>*]:mb-0" variant="h4" color="blue">
            {{ 'page.appointment-scheduling.card.title' | translate }}
          </app-heading>
          <app-appointment-scheduling-price-component [appointmentSchedulingVm]="scheduling" />
          <app-paragraph>{{
            'page.appointment-scheduling.card.content.description' | translate
          }}</app-paragraph>
          <ul class="m-0 grid list-none grid-cols-1 gap-1 p-0">
            @for (item of items; track item) {
              <li class="flex gap-2">
                <app-icon name="done" color="purple" />
                <span class="min-w-0" [appExternalLinks]="item | translate"></span>
              </li>
            }
          </ul>
          <app-button
            class="mt-1 sm:justify-self-start"
            label="page.appointment-scheduling.card.action"
            (click)="linkClicked.emit(scheduling.partnerUrl)"
          />
        </div>
      </section>
    }
  `,
})
export class AppointmentSchedulingCardComponent {
  /** The partner's booking page. */
  readonly linkClicked = output<string>();

  /**
   * Undefined until the stream gives its first value, which the template treats like having no
   * scheduling. The subscription ends with the component.
   */
  protected readonly scheduling = toSignal(inject(AppointmentSchedulingFacade).appointmentScheduling$);
  protected readonly picture = EnvironmentHelper.getImagesUrl('calendar.svg');
  /**
   * Gives the keys ending in item-1, item-2 and item-3. The template translates each one and
   * tracks the rows by key, so the keys must stay distinct, and a further rank needs a text of its
   * own.
   */
  protected readonly items = [1, 2, 3].map((rank) => `page.appointment-scheduling.card.content.item-${rank}`);
}
