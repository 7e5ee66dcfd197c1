/*
 * Decides what the postal and tax address cards show and allow. The postal card depends on
 * `request`, the change request held by the postal address: its status picks the address on
 * display and the right to edit, and its age the alert text and the confirm button. The tax card
 * is simpler and can be edited whenever it is shown. Clicks go up as outputs, except the
 * confirmation of an address, which is written from here.
 */
import { Component, computed, effect, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserProvider } from '@core/context/user-provider';
import { FeatureCode } from '@core/models/feature-code';
import { createWrite } from '@core/page/create-write';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertFactory } from '@design-system/alerts/alert';
import { Texts } from '@design-system/formatters/texts';
import { EmployeeFacade } from '@features/employee/public';
import { ProfileFacade } from '../../data/profile-facade';
import { describeChangeRequest, isSecureMailSent } from '../builders/change-request';
import { AddressCardComponent } from './address-card-component';

const CANCEL_TEXT = 'component.profile.personal-detail.postal-detail.changeRequest.alerts.cancel';

/** The cards of the postal and the tax address. */
@Component({
  selector: 'app-postal-details-component',
  imports: [AddressCardComponent],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (canDisplayAdr && displayedPostalAddressVM(); as address) {
      <app-address-card-component
        [address]="address"
        [canUpdateAddress]="canUpdateEmployeePostalAddress()"
        [isChangeRequest]="isChangeRequest()"
        [requestAlertOnGoing]="requestAlertOnGoing()"
        [cancelRequestAlert]="cancelRequestAlert"
        [canValidateAlert]="canValidateAddress()"
        (updateAddress)="updatePostalAddress.emit()"
        (emitCancelChangeRequest)="cancelChangeRequest.emit()"
        (validateAddress)="confirmation.run()"
      />
    }
    @if (canDisplayTaxAdr && taxAddress(); as address) {
      <app-address-card-component
        [address]="address"
        [canUpdateAddress]="true"
        (updateAddress)="updateTaxAddress.emit()"
      />
    }
  `,
})
export class PostalDetailsComponent {
  readonly updatePostalAddress = output();
  readonly updateTaxAddress = output();
  readonly cancelChangeRequest = output();
  readonly displayCancelChangeRequestInfo = output<boolean>();

  private readonly facade = inject(ProfileFacade);
  private readonly employee = inject(EmployeeFacade);
  private readonly user = inject(UserProvider);
  private readonly texts = inject(Texts);
  private readonly postalAddress = toSignal(this.facade.postalAddress$);
  /**
   * Null both while no address is known and when the address has no request, so the signals below
   * treat the two alike.
   */
  private readonly request = computed(() => this.postalAddress()?.changeRequest ?? null);

  protected readonly canDisplayAdr = this.user.isAuthorized(FeatureCode.EP_OP_ADR);
  protected readonly canDisplayTaxAdr = this.user.isAuthorized(FeatureCode.EP_OP_IFU);
  protected readonly taxAddress = toSignal(this.facade.taxAddress$);
  protected readonly isChangeRequest = computed(() => this.request()?.status === 'ONGOING');
  /**
   * While a change is ongoing the card shows the requested address, and falls back to the recorded
   * one if the request carries none.
   */
  protected readonly displayedPostalAddressVM = computed(
    () => (this.isChangeRequest() ? this.request()?.addressVM : null) ?? this.postalAddress(),
  );
  /**
   * With a request on record, only the status NO_REQUEST allows an edit: ONGOING and any other
   * status block it. With none, editing is open only as long as there are no address lines, that
   * is, to enter a first address.
   */
  protected readonly canUpdateEmployeePostalAddress = computed(() =>
    this.request() ? this.request()?.status === 'NO_REQUEST' : !this.postalAddress()?.lines.length,
  );
  /**
   * Follows the creation date even when the status is NO_REQUEST: at 48 hours the address can
   * still be confirmed, from 96 hours on it can't. Without a date the age is zero, which allows
   * it. The card shows the button only for an invalid address that has rows.
   */
  protected readonly canValidateAddress = computed(
    () => !this.isChangeRequest() && !isSecureMailSent(this.request()),
  );
  protected readonly requestAlertOnGoing = computed(() =>
    AlertFactory.create('WARNING', 'sync', [describeChangeRequest(this.request(), this.texts)]),
  );
  protected readonly cancelRequestAlert = AlertFactory.create('WARNING', 'email', [
    this.texts.get(CANCEL_TEXT),
  ]);
  protected readonly confirmation = createWrite(() => this.employee.validAddress());

  constructor() {
    onEachVisit(() => this.facade.loadTaxAddress()).subscribe();
    // Emits once at the start, false included, and then whenever the answer changes, so the parent
    // can hide its explanation again after a cancellation.
    effect(() => this.displayCancelChangeRequestInfo.emit(this.isChangeRequest()));
  }
}
