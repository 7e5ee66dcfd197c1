/*
 * Hosts the wealth and payment-origin questionnaire, and works out where to go once it is
 * finished, postponed or skipped. The footer's button follows the questionnaire's validity and
 * calls its submit(); the questionnaire answers with goToNext when it is done. Each of these three
 * exits sets the LCBFT session flag before navigating. Opening the photo help leaves the flag
 * alone, since the employee is expected to come back.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { EventBus } from '@core/events/event-bus';
import { KycSkipEvent } from '@core/events/shell-events';
import { PageStack } from '@core/navigation/page-stack';
import { ControlsRoute } from '@core/navigation/routes/controls-route';
import { PictureHelpRoute } from '@core/navigation/routes/picture-help-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { LaterButton } from '../components/later-button';
import { ControlsFacade } from '../data/controls-facade';
import { InvestmentProvideInformationComponent } from '../public-ui/investment-provide-information-component';

@Component({
  selector: 'app-wealth-information-page',
  imports: [InvestmentProvideInformationComponent, LaterButton, PageLayout, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      <app-investment-provide-information-component
        #questionnaire
        previousButtonLabel="page.common.back"
        (goToNext)="goToNext()"
        (goToSupportingDocumentHelp)="goToHelp()"
      />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.investment.investment-provide-information.confirm-button-mobile"
        [disabled]="!questionnaire.isFormValid()"
        (validate)="questionnaire.submit()"
      />
      <app-later-button (postpone)="postpone()" />
    </ng-template>
  `,
})
export class WealthInformationPage {
  private readonly controls = inject(ControlsFacade);
  private readonly pages = inject(PageStack);
  /**
   * Undefined until the facade emits, and then treated as not required: the exits skip the
   * identity page.
   */
  private readonly isKYCRequired = toSignal(this.controls.isKYCRequired$);
  private readonly routeToRedirect = toSignal(this.controls.routeToRedirect$);
  private readonly previousPage = inject(ActivatedRoute).snapshot.data.previousPage as string;
  /**
   * Depends on where the employee came from: with previousPage equal to SavingRoute.ROOT it is the
   * saving variant, with any other value the investment one. It is declared after previousPage
   * because field initialisers run in order.
   */
  private readonly identityPage =
    this.previousPage === SavingRoute.ROOT
      ? ControlsRoute.IDENTITY_VERIFICATION_SAVING
      : ControlsRoute.IDENTITY_VERIFICATION_INVESTMENT;

  constructor() {
    const bus = inject(EventBus);
    // The header counts the page as seen even when the controls cannot be postponed.
    onEachVisit(() => bus.of(KycSkipEvent.SKIP_WEALTH_PAGE)).subscribe(() => {
      this.markAsSeen();
      void this.pages.backTo(this.previousPage);
    });
  }

  protected goToNext(): void {
    this.markAsSeen();
    // Identity comes first if it is still required. Otherwise the redirect route applies, and
    // previousPage stands in while that route is null or undefined.
    void this.pages.forward(
      this.isKYCRequired() ? this.identityPage : (this.routeToRedirect() ?? this.previousPage),
    );
  }

  protected postpone(): void {
    this.markAsSeen();
    // Postponing the wealth questions doesn't postpone the identity check: when that is required,
    // its page comes next. The skip event above differs, as it goes straight to previousPage.
    void this.pages.backTo(this.isKYCRequired() ? this.identityPage : this.previousPage);
  }

  protected goToHelp(): void {
    void this.pages.forward(PictureHelpRoute.HELP);
  }

  private markAsSeen(): void {
    StorageHelper.setBooleanSessionStorage(StorageKey.LCBFT, true);
  }
}
