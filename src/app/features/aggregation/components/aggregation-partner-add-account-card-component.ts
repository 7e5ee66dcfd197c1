/*
 * Shows a card that walks the user through three numbered steps for linking savings kept
 * elsewhere, then asks for agreement before going further. The step texts come from a list of
 * translation keys, and the first step also carries a link that opens a dialog about account
 * managers. Ticking the box and pressing the button in the agreement block raises its agreed
 * event, which the template passes straight to the aggregator facade. The card keeps no state of
 * its own.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Link } from '@design-system/links/link';
import { AggregatorFacade } from '../data/aggregator-facade';
import { AccountManagersDialogComponent } from './account-managers-dialog-component';
import { EnrollmentAgreement } from './enrollment-agreement';

/**
 * The step number is hidden from assistive technology because the ordered list already conveys the
 * position. The link is tied to $first, so it follows whichever key stands first in the list
 * rather than a particular text.
 */
@Component({
  selector: 'app-aggregation-partner-add-account-card-component',
  imports: [Card, EnrollmentAgreement, ExternalLinks, Link, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card shadow="line"
      ><div class="card-text grid grid-cols-1 gap-4">
        <h3 class="tq5-component-heading m-0">
          {{ 'component.aggregator.onboarding.other-savings-enrollment.title' | translate }}
        </h3>
        <ol class="m-0 p-0 grid grid-cols-1 gap-4 md:grid-cols-3">
          @for (step of steps; track step) {
            <li class="flex items-start gap-3 md:flex-col">
              <span
                class="grid size-8 flex-none place-items-center rounded-full bg-primary-A200 font-bold text-primary-600"
                aria-hidden="true"
                >{{ $index + 1 }}</span
              >
              <div class="min-w-0 pt-1 md:pt-0">
                <p [appExternalLinks]="step | translate"></p>
                @if ($first) {
                  <app-link
                    class="block w-fit wrap-anywhere"
                    variant="p1"
                    weight="bold"
                    (click)="showAccountManagers()"
                    >{{
                      'component.aggregator.onboarding.other-savings-enrollment.compatible-accounts-link'
                        | translate
                    }}</app-link
                  >
                }
              </div>
            </li>
          }
        </ol>
        <app-enrollment-agreement
          label="component.aggregator.onboarding.other-savings-enrollment.opt-in"
          (agreed)="aggregator.addAggregatedAccount()"
        /></div
    ></app-card>
  `,
})
export class AggregationPartnerAddAccountCardComponent {
  /**
   * Used only from the class, so it can stay private, unlike the facade below.
   */
  private readonly dialogs = inject(DialogHelper);
  /**
   * Protected rather than private because the template calls addAggregatedAccount() on it
   * directly.
   */
  protected readonly aggregator = inject(AggregatorFacade);
  /**
   * Order matters: the number shown is the index plus one, so the third key gets 3. The keys also
   * serve as the loop's track values and so have to stay distinct.
   */
  protected readonly steps = [
    'component.aggregator.onboarding.other-savings-enrollment.step-1',
    'component.aggregator.onboarding.other-savings-enrollment.step-2',
    'component.aggregator.onboarding.other-savings-enrollment.step-3',
  ];

  /**
   * Hands the dialog helper a component class and a translation key as title. Nothing is passed in
   * or read back, so the card doesn't change when the dialog closes.
   */
  protected showAccountManagers(): void {
    this.dialogs.showClosableDialog({
      component: AccountManagersDialogComponent,
      title: 'component.aggregator.account-managers-dialog.title',
    });
  }
}
