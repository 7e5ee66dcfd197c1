/*
 * Stands between the home page and a course: open() either navigates or publishes a popup that
 * says what is missing. The check and the call centre's number are kept as signals, so the
 * decision is made at once on the latest values. Updated bank or postal details make the facade
 * reload the payment methods, and the check is read afresh on the next call. When the check has a
 * blocking screen, the phone number is loaded during the visit, ahead of the click that needs it.
 */
import { inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { catchError, EMPTY, filter, merge, switchMap } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { ConfirmationPopupOptions } from '@core/events/shell-events';
import { escapeHtml } from '@core/helpers/escape-html';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { Texts } from '@design-system/formatters/texts';
import { HelpFacade } from '@features/help/public';
import { returnHereAfterProfileUpdate } from '@features/profile/public';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { PaymentMethodCheck } from '../../models/payment-method-check';

const TEXTS = 'component.redemption.redemption-in-progress-demand.payment-method-check';

/** Keeps an employee who could not be paid out of the courses. Create it in a field of the home page. */
export class PayoutCheck {
  private readonly facade = inject(RedemptionFacade);
  private readonly help = inject(HelpFacade);
  private readonly user = inject(UserProvider);
  private readonly texts = inject(Texts);
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);

  private readonly check = toSignal(this.facade.paymentMethodCheck$);
  private readonly callCenterPhone = toSignal(this.help.callCenterPhone$);

  constructor() {
    returnHereAfterProfileUpdate();
    // Also while the page is covered: the profile's pages lie above it when they announce the change.
    merge(this.bus.of('POST_UPDATE_BANK_DETAILS_EVENT'), this.bus.of('POST_UPDATE_POSTAL_DETAILS_EVENT'))
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.facade.reloadPaymentMethods());

    // The error is caught inside switchMap, so a failed load ends only that attempt and a later
    // check can start another. The load's result is dropped here; askToCall() reads the number
    // from the callCenterPhone signal.
    onEachVisit(() =>
      this.facade.paymentMethodCheck$.pipe(
        filter((check) => !!check?.hasBlockingScreen),
        switchMap(() => this.help.loadCallCenterPhone().pipe(catchError(() => EMPTY))),
      ),
    ).subscribe();
  }

  /** Opens the address, or says what is missing. Nothing is checked before the payout methods have loaded. */
  open(address: string): void {
    const check = this.check();
    if (!check || check.hasNoScreen) void this.pages.forward(address);
    else
      this.bus.publish('MOBILE_CONFIRMATION_POPUP', {
        titleKey: `${TEXTS}.missing-infos`,
        ...this.ask(check),
      });
  }

  private ask({
    hasBlockingScreen,
    hasRedirectToProfileScreen,
  }: PaymentMethodCheck): ConfirmationPopupOptions {
    // Tested first, so it wins when both flags are set. It has no onConfirm: the button only
    // acknowledges the message, whereas the other two answers lead to a place where the details
    // can be entered.
    if (hasBlockingScreen) return { message: this.askToCall(), confirmButtonKey: 'error.page.understand' };
    if (hasRedirectToProfileScreen) {
      return {
        messageKey: `${TEXTS}.missing-infos-description`,
        confirmButtonKey: `${TEXTS}.missing-infos-action`,
        onConfirm: () => void this.pages.forward(ProfileRoute.ROOT),
      };
    }
    // What remains once hasNoScreen, hasBlockingScreen and hasRedirectToProfileScreen are all
    // falsy: the employee is sent to the bank details.
    return {
      messageKey: `${TEXTS}.missing-bank-details-description`,
      confirmButtonKey: `${TEXTS}.missing-bank-details-action`,
      onConfirm: () => this.openBankDetails(),
    };
  }

  private askToCall(): string {
    const text = (name: string) => this.texts.get(`${TEXTS}.${name}`);
    // The loaded number comes first, then the one known for the user, then an empty text, so the
    // message can be built even if the load failed or is still running.
    const { phone } = escapeHtml({ phone: this.callCenterPhone() ?? this.user.getCallCenterPhone() ?? '' });
    const hours = text(this.user.hasBrevaltIntermediary() ? 'hours-brevalt' : 'hours');
    return `${text('needed-infos')} ${text('contact')} ${phone}${text('days')} ${hours}`;
  }

  private openBankDetails(): void {
    // With a mobile number the update is started by two events, the PRE event published before the
    // update itself. Without one, the employee is taken to the bank details page of the profile.
    if (this.user.hasMobileNumber()) {
      this.bus.publish('PRE_UPDATE_BANK_DETAILS_EVENT');
      this.bus.publish('UPDATE_BANK_DETAILS_EVENT');
    } else void this.pages.forward(ProfileRoute.BANK_DETAILS_LINK);
  }
}
