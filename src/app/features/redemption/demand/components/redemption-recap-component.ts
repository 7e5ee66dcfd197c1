/*
 * Gathers the demand for a last look and holds the form that confirms it. A snapshot of the state
 * taken at creation decides which confirmations the form needs, and live signals supply the
 * amount, the payment methods and the tax options. On creation the page also starts the
 * simulation, sets back the tax exemption and social security answers in the store, and records
 * the tax note shown to the employee. It does not send the demand; it exposes the validity of its
 * form.
 */
import { Component, inject, output } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, EMPTY, map } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { loadOnVisit } from '@core/page/load-on-visit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { RetryAlert } from '@design-system/feedback/retry-alert';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Texts } from '@design-system/formatters/texts';
import { Checkbox } from '@design-system/inputs/checkbox';
import { PaymentMethods } from '@features/payouts/public-ui/payment-methods';
import { returnHereAfterProfileUpdate } from '@features/profile/public';
import { RedemptionRecapUploadedFilesComponent } from '../../blocked/components/redemption-recap-uploaded-files-component';
import { RedemptionStepTitleComponent } from '../../components/redemption-step-title-component';
import { RedemptionFacade } from '../../data/redemption-facade';
import { RedemptionTimelineContainer } from '../../follow-up/components/redemption-timeline-container';
import { hasEarlyReleaseDocuments } from '../../rules/case-rules';
import { findTaxedPayments } from '../builders/taxation';
import { buildRecapForm } from '../data/recap-form';
import { RedemptionRecapAmount } from './redemption-recap-amount';
import { RedemptionSocialSecurityNumberComponent } from './redemption-social-security-number-component';
import { RedemptionTaxExemptionComponent } from './redemption-tax-exemption-component';
import { RedemptionTaxationRecapComponent } from './redemption-taxation-recap-component';

const TEXTS = 'component.redemption.taxation.recap';

/** The demand as it will be sent, and its confirmations. Every change to the demand builds this page anew. */
@Component({
  selector: 'app-redemption-recap-component',
  imports: [
    AlertComponent,
    Checkbox,
    ContextUnitPipe,
    ExternalLinks,
    LocalDateFormatPipe,
    PaymentMethods,
    RedemptionRecapAmount,
    RedemptionRecapUploadedFilesComponent,
    RedemptionSocialSecurityNumberComponent,
    RedemptionStepTitleComponent,
    RedemptionTaxationRecapComponent,
    RedemptionTaxExemptionComponent,
    RedemptionTimelineContainer,
    RetryAlert,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-7' },
  templateUrl: './redemption-recap-component.html',
})
export class RedemptionRecapComponent {
  readonly goToRedemptionPj = output();

  private readonly facade = inject(RedemptionFacade);
  private readonly texts = inject(Texts);
  /**
   * Field initializers run in order: the tax note below reads both this snapshot and the texts, so
   * it has to stay after them.
   */
  private readonly draft = this.facade.getStateSnapshot();
  private readonly importantNoteAboutTax = this.buildImportantNoteAboutTax();

  readonly isLockedCourse = !this.facade.isRedemptionTypeAvailable();
  /**
   * Null is the mark for no note. When there is a note, the form is built with a confirmation for
   * it.
   */
  readonly isTaxConfirmationRequired = this.importantNoteAboutTax !== null;
  protected readonly earlyRelease = this.draft.selectedRedemptionEarlyRelease;
  protected readonly formGroup = buildRecapForm({
    isLockedCourse: this.isLockedCourse,
    isTaxConfirmationRequired: this.isTaxConfirmationRequired,
    earlyRelease: this.earlyRelease,
  });
  /**
   * A form control does not emit its status on subscription, so the initial value supplies the
   * validity at the start.
   */
  readonly isValid = toSignal(this.formGroup.statusChanges.pipe(map(() => this.formGroup.valid)), {
    initialValue: this.formGroup.valid,
  });

  protected readonly dateOfEvent = this.draft.earlyReleaseDateOfEvent;
  protected readonly personalContribution = this.draft.earlyReleasePersonalContribution;
  protected readonly hasDocuments = hasEarlyReleaseDocuments(this.earlyRelease);
  /**
   * Three texts, with keys that end in 1, 2 and 3, make up the lines of one checkbox label.
   */
  protected readonly exceptionalMeasureLabel = [1, 2, 3]
    .map((line) => this.texts.get(`${TEXTS}.exceptional-measure-checkbox.${line}`))
    .join('</br>');
  protected readonly isAboveContribution = toSignal(
    this.facade.isRedemptionEligibleSavingsPersonalContributionWarningDisplayed$,
  );
  protected readonly paymentMethods = toSignal(this.facade.paymentMethods$);
  /** The payout method and its fees depend on the amount. */
  protected readonly payout = loadOnVisit(() => this.facade.loadPaymentMethods(this.currentAmount() ?? 0));
  protected readonly taxExemptionAvailable = toSignal(this.facade.taxExemptionAvailable$);
  protected readonly socialSecurityNumberRequired = toSignal(this.facade.socialSecurityNumberRequired$);
  /**
   * The loader of the payout reads this signal, so the field has to be set before that loader
   * first runs. Until an amount is known, 0 is used.
   */
  private readonly currentAmount = toSignal(this.facade.currentModeAmount$);

  /**
   * Bugs are reported before the error is swallowed; in the other order the reporting step would
   * see only a completion. The subscription ends with the page.
   */
  constructor() {
    // The demand can be sent without its timeline.
    this.facade
      .postRedemptionSimulation()
      .pipe(
        reportBugs,
        catchError(() => EMPTY),
        takeUntilDestroyed(),
      )
      .subscribe();
    this.facade.setTaxExemptionAvailability();
    // The exemption and the number below are cleared on every creation, so answers from an earlier
    // pass can't travel with a demand that has changed since.
    this.facade.setTaxExemptionDemand(false);
    this.facade.setSocialSecurityNumberRequired();
    this.facade.setSocialSecurityNumber(null);
    // Stored in the very wording built for this page, or null, which also removes the note of an
    // earlier demand.
    this.facade.updateImportantNoteAboutTax(this.importantNoteAboutTax);
    returnHereAfterProfileUpdate();
  }

  /**
   * The child component owns the input and hands over its control. Once it replaces the one in the
   * form, the validity of the number counts towards isValid.
   */
  protected bindSSNInput(control: FormControl<string>): void {
    this.formGroup.setControl('socialSecurityNumberControl', control);
  }

  /**
   * Three outcomes: no taxed payments give null, an unknown amount gives the text without a
   * figure, and a known amount gives the text with it.
   */
  private buildImportantNoteAboutTax(): string | null {
    const taxed = findTaxedPayments(this.draft);
    if (!taxed) return null;
    // Compared with undefined on purpose: a simplified partial demand returns an object without an
    // amount, and still needs its note. In the other text the spaces of the amount become no-break
    // ones, so a figure such as 1 250 € is not split across two lines.
    return taxed.amount === undefined
      ? this.texts.get(`${TEXTS}.important-note-about-tax-without-amount`)
      : this.texts.get(`${TEXTS}.important-note-about-tax-with-amount`, {
          amount: this.texts.euros(taxed.amount).replaceAll(' ', '\u00a0'),
        });
  }
}
