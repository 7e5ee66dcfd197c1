/*
 * Builds the headers of the address, tax address, birth and bank pages through one shared method,
 * which differs by title and by where a confirmed close leads. The back link comes from the
 * caller, while the exit comes from the back route held in the profile facade.
 */
import { inject, Injectable } from '@angular/core';
import type { BreadcrumbModel } from '@core/navigation/breadcrumb';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { ProfileFacade } from '../data/profile-facade';
import { cancelConfirmation } from './cancel-confirmation';

const POSTAL_DETAIL = 'component.profile.personal-detail.postal-detail';

type Link = string | null | undefined;

/** The headers of the update pages: back leaves at once, close asks first. */
@Injectable({ providedIn: 'root' })
export class BreadcrumbBuilder {
  private readonly facade = inject(ProfileFacade);
  private readonly pages = inject(PageStack);

  buildAddressProfileBreadcrumb(backLink: Link): BreadcrumbModel {
    return this.buildProfileBreadCrumb(`${POSTAL_DETAIL}.breadcrumb-postal-address`, backLink);
  }

  buildTaxAddressProfileBreadcrumb(backLink: Link): BreadcrumbModel {
    return this.buildProfileBreadCrumb(`${POSTAL_DETAIL}.breadcrumb-tax-address`, backLink);
  }

  buildBirthProfileBreadcrumb(backLink: Link): BreadcrumbModel {
    return this.buildProfileBreadCrumb(`${POSTAL_DETAIL}.breadcrumb-birth-address`, backLink);
  }

  buildBankProfileBreadCrumb(backLink: Link): BreadcrumbModel {
    return this.buildProfileBreadCrumb(
      'page.profile.bank-detail.breadcrumb',
      backLink,
      ProfileRoute.BANK_DETAILS_LINK,
    );
  }

  private buildProfileBreadCrumb(
    title: string,
    backLink: Link,
    defaultExit: string = ProfileRoute.PERSONAL_DETAILS_LINK,
  ): BreadcrumbModel {
    // The exit is settled when the header is built, not when close is pressed. A held back route
    // wins; without one the bank page falls back to `BANK_DETAILS_LINK` and the others to
    // `PERSONAL_DETAILS_LINK`.
    const exit = this.facade.getBackRoute() ?? defaultExit;
    const breadcrumb = header({ title, back: backLink ?? undefined, exitEvent: 'MOBILE_CONFIRMATION_POPUP' });
    breadcrumb.eventData = cancelConfirmation(() => {
      // Clearing the held route doesn't affect the move below, because `exit` already has its own
      // copy.
      this.facade.setBackRoute(null);
      void this.pages.backTo(exit);
    });
    return breadcrumb;
  }
}
