/*
 * Stacks the birth card and the address cards of the profile under an optional alert. Clicks on
 * the cards are passed on as outputs for the page to act on. The one state kept here is whether a
 * change of address is pending: the postal details report it, and it brings up an explanation
 * below the cards.
 */
import { Component, inject, input, output, signal } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import { FeatureCode } from '@core/models/feature-code';
import type { Alert } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { BirthDetailsComponent } from './birth-details-component';
import { PostalDetailsComponent } from './postal-details-component';

@Component({
  selector: 'app-personal-details-component',
  imports: [Alerts, BirthDetailsComponent, Paragraph, PostalDetailsComponent, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <app-alerts class="empty:hidden" [alerts]="alert()" />
    @if (canDisplayBirth) {
      <app-birth-details-component (updateBirth)="updateBirthDetails.emit()" />
    }
    <app-postal-details-component
      (updatePostalAddress)="updatePostalAddress.emit()"
      (updateTaxAddress)="updateTaxAddress.emit()"
      (cancelChangeRequest)="cancelChangeRequest.emit()"
      (displayCancelChangeRequestInfo)="isChangePending.set($event)"
    />
    @if (isChangePending()) {
      <app-paragraph class="px-1" variant="p2" color="grey">{{
        'component.profile.personal-detail.postal-detail.changeRequest.info' | translate
      }}</app-paragraph>
    }
  `,
})
export class PersonalDetailsComponent {
  readonly alert = input<Alert | null>();
  readonly updatePostalAddress = output();
  readonly updateTaxAddress = output();
  readonly updateBirthDetails = output();
  readonly cancelChangeRequest = output();

  /**
   * Read once at creation, so a right that changes later has no effect on a living component. The
   * address cards check their own rights.
   */
  protected readonly canDisplayBirth = inject(UserProvider).isAuthorized(FeatureCode.EP_OP_DDNA);
  /**
   * Written only by the postal details. It starts as false, so the explanation waits for their
   * first report.
   */
  protected readonly isChangePending = signal(false);
}
