/*
 * Builds what is shown for a payout by cheque: header, postal address, actions, alerts and fee
 * notes. canHandle accepts the two cheque methods, and resolve then combines the fees with the
 * state of the address and, where possible, a hint about switching to a transfer. The actions are
 * callbacks that run later and reach the employee facade, the event bus or a dialog.
 */
import { inject, Injectable } from '@angular/core';
import { escapeHtml } from '@core/helpers/escape-html';
import { FeatureCode } from '@core/models/feature-code';
import type { PaymentMethod } from '@core/models/transaction';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { EmployeeFacade } from '@features/employee/public';
import { AddressHelper } from '@widgets/savings/address-helper';
import { filter, Observable, switchMap } from 'rxjs';
import type { PaymentMethodAction, PaymentMethodAlert } from '../models/payment-methods';
import { EmployeePaymentResolver, modifyAction } from './employee-payment-resolver';
import { asterisksFor } from './keeper-payment-resolver';
import type { PaymentMethodList } from './payment-method-list';
import type { ResolvedPayout } from './payment-method-resolver';

type CheckAddress = NonNullable<PaymentMethod['address']>;
/**
 * The part of the result that depends on the address; resolve merges it with the rest.
 */
type AddressState = Pick<ResolvedPayout, 'address' | 'actions' | 'alerts'>;

const ABANDON_LABEL = 'component.payment-methods.cancel-secure-mail';

/**
 * Each part is escaped on its own before the address is assembled, so a character such as < in an
 * address line is displayed as text in the dialog. Missing lines count as an empty list.
 */
const markupOf = ({ lines = [], zipCode, city, country }: CheckAddress): string =>
  AddressHelper.formatAddress({
    lines: lines.map((line) => escapeHtml(line)),
    zipCode: escapeHtml(zipCode),
    city: escapeHtml(city),
    country: { label: escapeHtml(country?.label) },
  }) ?? '';

@Injectable({ providedIn: 'root' })
export class CheckPaymentResolver extends EmployeePaymentResolver {
  private readonly employee = inject(EmployeeFacade);
  private readonly dialogs = inject(DialogHelper);

  override canHandle(enabled: PaymentMethod): boolean {
    return super.canHandle(enabled) && (enabled.method === 'CHECK' || enabled.method === 'FOREIGN_CHECK');
  }

  resolve(list: PaymentMethodList): ResolvedPayout {
    const { administrativeFees, address, isImposed } = list.getEnabled();
    const transfer = list.getTransferMethod();
    // Switching needs a cheque that is not imposed and a transfer whose bank account can be
    // changed in self-service. Without a transfer method the comparison is false.
    const canSwitch = !isImposed && transfer?.bankAccountModificationChannel === 'SELF_SERVICE';
    // The second fee note exists only beside the first, so both methods must have fees. canSwitch
    // already implies that a transfer exists.
    const hasTransferFee = canSwitch && !!administrativeFees && !!transfer.administrativeFees;
    // Without cheque fees this stays falsy rather than becoming an empty list. With both fees it
    // holds two notes, numbered 1 and 2, and the transfer hint then carries '(**)' to refer to the
    // second.
    const fees = administrativeFees && [
      this.getCheckFeesText(this.getMaxTaxAmountFeesFromFamily(list, 'CHECK'), 1),
      ...(hasTransferFee
        ? [this.getTransferFeesText(this.getMaxTaxAmountFeesFromFamily(list, 'TRANSFER'), 2)]
        : []),
    ];
    const state = this.addressState(address);
    // The alerts must come after the spread, which would otherwise overwrite them. Those about the
    // address go first, then the hint.
    return {
      headerText: this.text('check.header-text', { asterisks: asterisksFor(fees) }),
      ...state,
      alerts: [
        ...(state.alerts ?? []),
        ...(canSwitch ? this.transferHint(hasTransferFee ? '(**)' : '') : []),
      ],
      fees,
    };
  }

  private addressState(address: CheckAddress | undefined): AddressState {
    // The empty result has no alerts, which resolve replaces with an empty list.
    if (!address) return {};
    // A pending change replaces everything else: neither the address nor its actions are returned,
    // only the alert.
    if (address.changeRequest) return { alerts: [this.changeRequestAlert(address)] };

    const { lines = [], city, zipCode, country, status, modificationChannel } = address;
    const isValid = status === 'VALID';
    // The two events are published in this order each time the action is used.
    const modify = modifyAction(() => {
      this.bus.publish('PRE_UPDATE_POSTAL_DETAILS_EVENT');
      this.bus.publish('UPDATE_POSTAL_DETAILS_EVENT');
    });
    const confirm: PaymentMethodAction = {
      label: 'component.payment-methods.correct-address',
      icon: 'check',
      onClick: () => this.employee.validAddress(),
    };
    // In self-service, a valid address offers only the change, and any other status adds the
    // confirmation. Through other channels there are no actions, but an address that is not valid
    // still gets its warning.
    return {
      address: { lines, city, zipCode, country: country?.label },
      actions: modificationChannel === 'SELF_SERVICE' ? [modify, ...(isValid ? [] : [confirm])] : [],
      alerts: isValid ? [] : [{ type: 'warning', text: 'component.payment-methods.check.error-address' }],
    };
  }

  private changeRequestAlert(address: CheckAddress): PaymentMethodAlert {
    const alert = { type: 'warning', text: 'component.payment-methods.check.change-request' } as const;
    // The alert offers a way to abandon the change only if the request itself lists that action;
    // otherwise it just informs.
    if (!address.changeRequest?.actions.includes('ABANDON')) return alert;
    const text = 'component.payment-methods.want-cancel-edit';
    return { ...alert, action: { text, label: ABANDON_LABEL, onClick: () => this.abandonChange(address) } };
  }

  private abandonChange(address: CheckAddress): Observable<unknown> {
    // The cancellation is sent only after a confirmation: filter(Boolean) drops a declined answer,
    // so switchMap never starts the call.
    return this.dialogs
      .showConfirmDialog({
        title: 'component.payment-methods.check.cancel-dialog-title',
        content: this.text('check.cancel-dialog-message', { address: markupOf(address) }),
        declineLabel: 'component.common.i-quit',
        confirmLabel: ABANDON_LABEL,
      })
      .pipe(
        filter(Boolean),
        switchMap(() => this.employee.cancelAddressChangeRequest()),
      );
  }

  /**
   * With a mobile number the transfer is proposed. Without one, a user authorized for the mobile
   * feature gets a text about the missing number, and others get no hint.
   */
  private transferHint(asterisks: string): PaymentMethodAlert[] {
    if (this.user.hasMobileNumber()) return [this.wantTransferAlert(asterisks)];
    if (!this.user.isAuthorized(FeatureCode.EP_OP_MOBILE)) return [];
    return [{ type: 'info', text: this.noMobileText(asterisks) }];
  }
}
