/*
 * Turns one address view model into the rows of a detail card and puts the notices that fit its
 * state above them. The rows come first: with none, the empty-address message is shown, otherwise
 * an invalid address shows its error, with a confirm button if the parent allows one. A change
 * request adds its two alerts and a cancel button, whatever the state of the address. The
 * component changes nothing itself: clicks leave as outputs, and the parent decides what they do.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import type { Alert } from '@design-system/alerts/alert';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Alerts } from '@design-system/alerts/alerts';
import { Button } from '@design-system/buttons/button';
import { DisableAfterClick } from '@design-system/directives/disable-after-click';
import { capitalizeName } from '@design-system/formatters/capitalize-name-pipe';
import { Texts } from '@design-system/formatters/texts';
import type { AddressVM } from '@features/employee/public';
import { PersonalDetailCard, type PersonalDetailRow } from './personal-detail-card';

const TEXTS = 'component.profile.personal-detail.postal-detail';

@Component({
  selector: 'app-address-card-component',
  imports: [AlertComponent, Alerts, Button, PersonalDetailCard, DisableAfterClick],
  host: { class: 'block' },
  template: `
    <app-personal-detail-card
      [heading]="address().title"
      [rows]="rows()"
      [canEdit]="canUpdateAddress()"
      (edit)="updateAddress.emit()"
    >
      @if (!rows().length) {
        <app-alert class="mb-1" type="warning" [text]="address().emptyAddressMessage" />
      } @else if (!address().isValid) {
        <app-alert type="warning" [text]="address().errorMessage" />
        @if (canValidateAlert()) {
          <app-button
            label="component.profile.personal-detail.postal-detail.validation.button"
            [appDisableAfterClick]="false"
            (click)="validateAddress.emit()"
          />
        }
      }
      @if (isChangeRequest()) {
        <app-alerts [alerts]="requestAlertOnGoing()" />
        <app-alerts [alerts]="cancelRequestAlert()" [isHtmlContent]="true" />
        <app-button
          variant="outline"
          label="component.profile.personal-detail.postal-detail.changeRequest.cancel-button"
          (click)="emitCancelChangeRequest.emit()"
        />
      }
    </app-personal-detail-card>
  `,
})
export class AddressCardComponent {
  readonly address = input.required<AddressVM>();
  readonly canUpdateAddress = input(false);
  readonly isChangeRequest = input(false);
  readonly requestAlertOnGoing = input<Alert>();
  readonly cancelRequestAlert = input<Alert>();
  readonly canValidateAlert = input(false);
  readonly updateAddress = output();
  readonly emitCancelChangeRequest = output();
  readonly validateAddress = output();

  private readonly texts = inject(Texts);

  /**
   * The address card of the template tests the length of this list, so a blank value must drop out
   * here rather than reach the card, which would mark it as missing.
   */
  protected readonly rows = computed((): PersonalDetailRow[] => {
    const { taxAddressSameAsAddress, lines, zipCode, city, country } = this.address();
    // One sentence replaces the address fields. As the list then has a row, the empty-address
    // warning stays away even if the address has no lines.
    if (taxAddressSameAsAddress) {
      return [{ value: this.texts.get(`${TEXTS}.tax-address-same-as-address`) }];
    }
    // Blank lines go before the join, so ['1 RUE NEUVE', '', 'BAT B'] gives two lines of text
    // without a gap. An address with no texts at all ends as an empty list.
    return [
      { value: lines.filter(Boolean).join('\n') },
      { label: `${TEXTS}.postal-code`, value: zipCode ?? '' },
      { label: `${TEXTS}.city`, value: capitalizeName(city ?? '') },
      { label: `${TEXTS}.country`, value: capitalizeName(country?.label ?? '') },
    ]
      .filter(({ value }) => value)
      .map((row) => ({ ...row, isUppercase: true }));
  });
}
