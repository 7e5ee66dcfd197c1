/*
 * Lets an employee correct birth details, either from the profile or as a step of signing in;
 * `isMissingBirthInformation` decides between the two. The confirm button and the return from an
 * identity check both go through `validateBirthInformation`, which reads the form and runs `save`.
 * The outcome then moves the employee on, leads to the certification page or marks the form.
 * Certification is a round trip: details and token are held in stores outside the page, and a
 * later visit finds both and sends again.
 */
import { Component, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { LoginStepsService } from '@core/auth/login-steps-service';
import { InAppBrowser } from '@core/bridge/ports';
import { AppEnvironment } from '@core/config/app-environment';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { FeatureCode } from '@core/models/feature-code';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { createWrite } from '@core/page/create-write';
import { injectHostPage } from '@core/page/host-page';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { Paragraph } from '@design-system/text/paragraph';
import type { BirthInformationVM } from '@features/employee/public';
import { TranslatePipe } from '@ngx-translate/core';
import { EMPTY, filter, finalize, NEVER, Observable, take, tap } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import { ProfileMessageFacade } from '../../data/profile-message-facade';
import { ProfileExit } from '../../models/profile-exit';
import { BirthDetailsUpdateFormComponent } from '../components/birth-details-update-form-component';
import { PersonalUsageComponent } from '../components/personal-usage-component';
import { BirthDetailsUpdate, type BirthUpdateOutcome } from '../data/birth-details-update';
import { BirthInformationFacade } from '../data/birth-information-facade';

/** A page of the profile, and the sign-in step of an employee whose birth details are incomplete. */
@Component({
  selector: 'app-update-birth-details-page',
  imports: [
    BirthDetailsUpdateFormComponent,
    CmsMessages,
    LoadState,
    PageLayout,
    Paragraph,
    PersonalUsageComponent,
    TranslatePipe,
  ],
  template: `
    <app-page-layout [primaryAction]="confirm">
      <app-cms-messages class="mb-4 empty:hidden" [contributionAlerts]="messages()" [spacing]="true" />
      @if (isMissingBirthInformation) {
        <app-paragraph class="mt-1 mb-6">{{
          'component.employee.birth-information.missing' | translate
        }}</app-paragraph>
      }
      <app-load-state [load]="record">
        <app-birth-details-update-form-component
          [inert]="save.pending()"
          [incorrectSocialSecurityNumberResponse]="incorrectSocialSecurityNumberResponse()"
          (resetIncorrectSocialSecurityNumberResponse)="incorrectSocialSecurityNumberResponse.set(false)"
        />
      </app-load-state>
      @if (isMissingBirthInformation) {
        <app-personal-usage-component
          class="mt-5 border-t border-(--app-line) pt-4"
          (linkClicked)="openBrowser()"
        />
      }
    </app-page-layout>
  `,
})
export class UpdateBirthDetailsPage {
  private readonly facade = inject(BirthInformationFacade);
  private readonly update = inject(BirthDetailsUpdate);
  private readonly profile = inject(ProfileFacade);
  private readonly steps = inject(LoginStepsService);
  private readonly breadcrumbs = inject(BreadcrumbStore);
  private readonly pages = inject(PageStack);
  private readonly browser = inject(InAppBrowser);
  private readonly notices = inject(PageNotificationHelper);
  private readonly host = injectHostPage();
  /**
   * A required query throws when it is read before the view exists, so the form is read inside
   * functions that run later, not while the fields are set.
   */
  private readonly form = viewChild.required(BirthDetailsUpdateFormComponent);
  /**
   * `run` takes the information through both functions: the first sends it and tells of a refusal,
   * the second acts on the outcome. The first reads `isMissingBirthInformation`, declared further
   * down, which works because the arrow runs only after construction.
   */
  protected readonly save = createWrite(
    (information: BirthInformationVM) =>
      this.update.send(information, this.isMissingBirthInformation).pipe(
        this.pages.afterMove(),
        tap((outcome) => this.tellOfRefusal(outcome)),
      ),
    (outcome) => this.follow(outcome),
  );

  protected readonly isMissingBirthInformation =
    inject(ActivatedRoute).snapshot.data.isMissingBirthInformation === true;
  protected readonly incorrectSocialSecurityNumberResponse = signal(false);
  protected readonly messages = toSignal(inject(ProfileMessageFacade).getMessages(FeatureCode.EP_OP_DDNA));
  /**
   * The sign-in step loads the record even when one is held. From the profile a held record is
   * reused, and a request goes out only when there is none.
   */
  protected readonly record = loadOnVisit(() =>
    this.isMissingBirthInformation || !this.facade.hasBirthInformation()
      ? this.facade.loadBirthInformation()
      : this.facade.birthInformation$,
  );
  protected readonly confirm = new ButtonConfig({
    label: 'page.profile.update.confirm',
    disabled: () => this.form().isInvalid(),
    onClick: () => this.validateBirthInformation(),
  });

  constructor() {
    if (!this.isMissingBirthInformation) onEachVisit(() => this.visitFromProfile()).subscribe();
    // This resumes a change after the identity check. With both a token and waiting information
    // the details are sent without another click, once the form is valid; with just one of them
    // `EMPTY` ends the visit's stream and nothing is sent. The values come from the form, not from
    // the copy that waits in the store.
    onEachVisit(() => (this.facade.hasCertifiedInformation() ? this.whenValid() : EMPTY)).subscribe(() =>
      this.validateBirthInformation(),
    );
  }

  protected openBrowser(): void {
    this.browser.open(AppEnvironment.config.links.website, '_system', 'location=yes');
  }

  private get backRoute(): string {
    return this.profile.getBackRoute() ?? ProfileRoute.PERSONAL_DETAILS_LINK;
  }

  /** Sets the header, and forgets the back route when the visit ends. */
  private visitFromProfile(): Observable<never> {
    // This has to run before `backRoute` is read for the header, or the header could lead back to
    // a route that is dropped here.
    this.profile.dropStaleReturnRoutes();
    this.breadcrumbs.setBreadcrumb(
      header({
        title: 'component.profile.personal-detail.birth-detail.breadcrumb',
        back: this.backRoute,
        exitEvent: ProfileExit.EXIT_BIRTH,
      }),
    );
    // `NEVER` keeps the stream open for as long as the visit lasts, so `finalize` runs when the
    // visit is unsubscribed. A stream that completed by itself would clear the back route while
    // the page still needs it.
    return NEVER.pipe(finalize(() => this.profile.setBackRoute(null)));
  }

  private whenValid(): Observable<unknown> {
    // `take(1)` limits this to one send for a visit. If the form reports true, false, true, false,
    // the second value triggers it and later edits don't.
    return this.form().invalidForm$.pipe(
      filter((isInvalid) => !isInvalid),
      take(1),
    );
  }

  private validateBirthInformation(): void {
    const information = this.form().getBirthInformation();
    if (!information) return;
    // The form only notices a change of the flag.
    this.incorrectSocialSecurityNumberResponse.set(false);
    this.save.run(information);
  }

  /** A refusal shows on the form, unless the employee has left it meanwhile. */
  private tellOfRefusal(outcome: BirthUpdateOutcome): void {
    if (outcome === 'SAVED' || this.host.isInFront()) return;
    // Only the demand for certification has a message key of its own; the refusals of a field pass
    // undefined.
    this.notices.tryLater(
      outcome === 'CERTIFICATION_REQUIRED' ? 'page.kyc.identity-verification.require-valid-id' : undefined,
    );
  }

  private async follow(outcome: BirthUpdateOutcome): Promise<void> {
    switch (outcome) {
      case 'SAVED':
        // The sign-in step goes on to the next step, while the profile page returns. `backRoute`
        // is evaluated before the move begins, so the clearing at the end of the visit can't
        // change the destination.
        if (this.isMissingBirthInformation) await this.steps.navigateToNextRoute();
        else await this.pages.backTo(this.backRoute);
        break;
      case 'CERTIFICATION_REQUIRED':
        // `send` has already stored the details and the request id when this runs, so the
        // certification page can be opened without passing them along.
        await this.pages.forward(ProfileRoute.UPDATE_BIRTH_DETAILS_CERTIFICATION_LINK);
        break;
      case 'CITY_REQUIRED':
        this.form().requireCity();
        break;
      case 'GIVEN_NAME_INVALID':
        this.form().refuseBirthName();
        break;
      case 'SOCIAL_SECURITY_NUMBER_INVALID':
        // A signal set to the value it already holds notifies nobody. Each send starts by setting
        // false, so a second refusal of the number is again a step from false to true.
        this.incorrectSocialSecurityNumberResponse.set(true);
    }
  }
}
