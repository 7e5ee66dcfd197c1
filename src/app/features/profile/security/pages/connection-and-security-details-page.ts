/*
 * Hosts the connection and security lines and gives each click its destination. The mobile number,
 * personal e-mail, password and secret question are changed on the identity service's pages in an
 * in-app browser, while the rescue e-mail and security settings have pages in the app. When the
 * browser closes, the employee data is loaded again, as the change was made outside the app.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoginHelper } from '@core/auth/login-helper';
import { AppEnvironment } from '@core/config/app-environment';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { PageLayout } from '@design-system/page/page-layout';
import { ProfileFacade } from '../../data/profile-facade';
import { ConnectionAndSecurityDetailsComponent } from '../components/connection-and-security-details-component';

/** The identity service expects the redirect address unencoded. */
const changeLink = (page: string, redirect: string): string => `${page}?redirect_uri=${redirect}`;

/**
 * Reads the configuration when called and not when the module loads, so it must be ready before
 * the page is created. A page 'p' with the redirect 'r' gives 'p?redirect_uri=r', so the
 * configured addresses must not carry a query of their own.
 */
function buildChangeLinks() {
  const { auth } = AppEnvironment.config;
  return {
    mobile: changeLink(
      auth.personalMobilePhoneChangeUri,
      LoginHelper.getChangePersonalMobilePhoneRedirectUri(),
    ),
    personalEmail: changeLink(auth.personalEmailChangeUri, LoginHelper.getChangePersonalEmailRedirectUri()),
    password: changeLink(auth.passwordChangeUri, LoginHelper.getChangePasswordRedirectUri()),
    secretQuestion: changeLink(
      auth.secretQuestionChangeUri,
      LoginHelper.getChangeSecretQuestionRedirectUri(),
    ),
  };
}

@Component({
  selector: 'app-connection-and-security-details-page',
  imports: [ConnectionAndSecurityDetailsComponent, PageLayout],
  template: `
    <app-page-layout>
      <app-connection-and-security-details-component
        (updateMobile)="openChangePage(links.mobile)"
        (updatePersonalEmail)="openChangePage(links.personalEmail)"
        (updatePassword)="openChangePage(links.password)"
        (updateSecretQuestion)="openChangePage(links.secretQuestion)"
        (updateRescueEmail)="pages.forward(routes.UPDATE_RESCUE_MAIL_LINK)"
        (updateSecurity)="pages.forward(routes.SECURITY_SETTINGS_LINK)"
      />
    </app-page-layout>
  `,
})
export class ConnectionAndSecurityDetailsPage {
  private readonly login = inject(LoginHelper);

  protected readonly pages = inject(PageStack);
  /**
   * A template reaches only members of its class, hence this copy of the reference.
   */
  protected readonly routes = ProfileRoute;
  protected readonly links = buildChangeLinks();

  constructor() {
    const facade = inject(ProfileFacade);
    // takeUntilDestroyed without an argument needs an injection context, so this subscription has
    // to be made in the constructor.
    inject(EventBus)
      .of('IN_APP_BROWSER_CLOSED')
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        // Removes an earlier success, which would otherwise stay on screen and seem to concern the
        // page just closed. The event does not tell whether anything was changed, so giving up
        // also causes a reload.
        facade.setConnectionAndSecurityNotification(null);
        facade.forceReloadEmployeeData();
      });
  }

  protected openChangePage(link: string): void {
    this.login.openInAppBrowser(link, '_blank', 'location=no,toolbar=no');
  }
}
