/*
 * Builds the list of cards on the profile page from what the current user is authorized to see,
 * and marks those that need attention. It reads the user at each call and keeps nothing, so a
 * change of rights or data shows only once the cards are built again.
 */
import { inject, Injectable } from '@angular/core';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { UserProvider } from '@core/context/user-provider';
import { FeatureCode } from '@core/models/feature-code';
import type { ProfileCard } from '../models/profile-card';

@Injectable({ providedIn: 'root' })
export class ProfileCardFactory {
  private readonly user = inject(UserProvider);

  buildProfileCards(): ProfileCard[] {
    const { user } = this;
    if (!user.authorizations.length) return [];
    // A move in progress silences the address warning: an unconfirmed address with a change
    // request that is `ONGOING` gives no warning, and with any other status or no request it does.
    const isMoving = user.getUserData()?.address?.changeRequest?.status === 'ONGOING';
    // The order here is the order of the result. A missing right leaves `false` in a card's place,
    // while the subscriptions card has no condition beyond the check for an empty list above. The
    // security card warns both when there is no mobile number and when a posted code is pending.
    const cards: (ProfileCard | false)[] = [
      user.isAuthorizedToDisplayPersonalDetails() && {
        icon: 'tq5:residence',
        label: 'page.profile.personal-detail.breadcrumb',
        link: 'PERSONAL_DETAILS',
        hasWarning: user.isAddrAuth() && user.hasUnconfirmedAddress() && !isMoving,
      },
      user.isBankAuth() && {
        icon: 'tq5:bourse',
        label: 'page.profile.bank-detail.breadcrumb',
        link: 'BANK_DETAILS',
        hasWarning: user.hasUnconfirmedIban(),
      },
      user.isAuthorized(FeatureCode.EP_OP_OPT_NEW) && {
        icon: 'tq5:growth-curve',
        label: 'page.advice.mobile-menu.label',
        link: 'INVESTOR_PROFILE',
        logMobileFeatureCode: MobileLogFeatureCode.SC_EP_OP_OPT_NEW,
      },
      {
        icon: 'tq5:courrier',
        label: 'page.profile.subscriptions.breadcrumb',
        link: 'SUBSCRIPTIONS',
        hasWarning: false,
      },
      user.isAuthorizedForAnyOf([FeatureCode.EP_OP_ADRMAIL, FeatureCode.EP_OP_MOBILE]) && {
        icon: 'tq5:verrou-valide',
        label: 'component.profile.connection-and-security-details.breadcrumb',
        link: 'CONNECTION_AND_SECURITY',
        hasWarning: !user.hasMobileNumber() || user.hasOtpMobilePosted(),
      },
      user.isAuthorized(FeatureCode.TAX_INFORMATION) && {
        icon: 'tq5:tax-information',
        label: 'page.tax-information.breadcrumb',
        link: 'TAX_INFORMATION',
        hasWarning: false,
      },
    ];
    return cards.filter((card) => card !== false);
  }
}
