/*
 * Closes a postal address change that is confirmed by letter. The unfinished entries are cleared
 * on creation, and the component's output leads on to the next page.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { ProfileFacade } from '../../data/profile-facade';
import { SecurePostMailEndingComponent } from '../components/secure-post-mail-ending-component';

@Component({
  selector: 'app-update-postal-details-secure-post-mail-ending-page',
  imports: [SecurePostMailEndingComponent],
  template: `<app-secure-post-mail-ending-component
    (goToNextPageAfterSuccess)="goToNextPageAfterSuccess()"
  />`,
})
export class UpdatePostalDetailsSecurePostMailEndingPage {
  private readonly facade = inject(ProfileFacade);
  private readonly pages = inject(PageStack);

  constructor() {
    this.facade.resetWipAddress();
  }

  protected goToNextPageAfterSuccess(): void {
    // An opener still in the stack is gone back to. One that is no longer there replaces this
    // page, and with no opener the profile root does.
    const opener = this.facade.getAfterSuccessRoute();
    // Going back keeps what was entered on the page that asked for the change.
    if (opener && this.pages.has(opener)) void this.pages.backTo(opener);
    else void this.pages.replace(opener ?? ProfileRoute.ROOT);
  }
}
