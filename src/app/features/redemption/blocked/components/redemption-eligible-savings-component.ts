/*
 * Shows the chosen early release case with its explanation, and collects an event date, a personal
 * contribution or both, as the case requires. The facade's streams become signals, from which the
 * texts, the earliest date and the low contribution are computed. Both form controls are read
 * through signals that hold a value only while it is valid, and these drive the button state as
 * well as what gets stored. The entered values reach the facade only when the parent calls
 * `validateForm`.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, type ValidatorFn, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { Dayjs } from 'dayjs';
import { isNil } from 'es-toolkit';
import { ApiProvider } from '@core/api/api-provider';
import { UserProvider } from '@core/context/user-provider';
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { FormValidators } from '@design-system/forms/form-validators';
import { ControlError } from '@design-system/inputs/control-error';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { Heading } from '@design-system/text/heading';
import { DateField } from '@widgets/dates/date-field';
import { RedemptionStepTitleComponent } from '../../components/redemption-step-title-component';
import { RedemptionFacade } from '../../data/redemption-facade';
import { LEGAL_AGE_OF_RETIREMENT_RELEASE_CODE } from '../../rules/constants';
import { EligibilityTexts } from '../builders/eligibility-texts';

const DEFAULT_EVENT_DATE_VALIDATORS = [Validators.required];

/**
 * Turns an invalid, pending or disabled control into null, so readers need no separate validity
 * test.
 */
const validValue = <T>({ valid, value }: FormControl<T | null>): T | null => (valid ? value : null);

/** Explains the case, and asks what the keeper needs to work out its amount. */
@Component({
  selector: 'app-redemption-eligible-savings-component',
  imports: [
    AlertComponent,
    ContextUnitPipe,
    ControlError,
    DateField,
    FieldError,
    Heading,
    Input,
    RedemptionStepTitleComponent,
    Tooltip,
    TranslatePipe,
  ],
  providers: provideDatePicker(DayDateFormats),
  templateUrl: './redemption-eligible-savings-component.html',
})
export class RedemptionEligibleSavingsComponent {
  private readonly facade = inject(RedemptionFacade);
  private readonly sentences = inject(EligibilityTexts);
  private readonly birthDate = inject(UserProvider).getUserData()?.birthDate;
  private readonly isPending = toSignal(inject(ApiProvider).isPending(), { initialValue: false });
  private readonly amounts = toSignal(this.facade.redeemableSavingsAmounts$);

  protected readonly selectedEarlyRelease = toSignal(this.facade.selectedEarlyRelease$);
  protected readonly savings = toSignal(this.facade.redeemableSavingData$);

  /** Set once and for all: replacing the validators later would drop the bounds that the date field adds. */
  private readonly legalAgeRule: ValidatorFn = (control) => {
    // Both signals are read each time the control validates, so one lasting rule follows the
    // current case. For other cases, or without a known legal age, it returns null, which Angular
    // takes as no error.
    const legalAge = this.savings()?.retirementLegalAge;
    return this.selectedEarlyRelease()?.id === LEGAL_AGE_OF_RETIREMENT_RELEASE_CODE && !isNil(legalAge)
      ? FormValidators.legalAgeRetirementValidator(legalAge, this.birthDate)(control)
      : null;
  };

  protected readonly eventDate = new FormControl<Dayjs | null>(null, [
    ...DEFAULT_EVENT_DATE_VALIDATORS,
    this.legalAgeRule,
  ]);
  /**
   * The minimum of 0.01 rules out 0, so the truthiness tests on the valid amount further down
   * reject only a missing or invalid one.
   */
  protected readonly amountControl = new FormControl<number | null>(null, [
    Validators.min(0.01),
    Validators.required,
    FormValidators.decimalValidator,
  ]);
  private readonly validDate = fromControl(signal(this.eventDate), validValue);
  private readonly validAmount = fromControl(signal(this.amountControl), validValue);

  protected readonly maxDate = ParisTime.today();
  protected readonly minDate = computed(() => {
    const day = this.selectedEarlyRelease()?.minDate;
    return day ? DateHelper.createDate(day) : undefined;
  });
  protected readonly reason = computed(() => {
    const release = this.selectedEarlyRelease();
    return (
      release && this.sentences.buildReason(release, this.amounts()?.excludedMandatoryPaymentsCompartment)
    );
  });
  protected readonly delay = computed(() => {
    const release = this.selectedEarlyRelease();
    return release && this.sentences.buildDelay(release);
  });
  protected readonly isBeforeLegalAge = fromControl(signal(this.eventDate), (control) =>
    control.hasError('invalidLegalAgeRetirement'),
  );
  /**
   * Gives the amount back only when it is below the locked-in total: with 500 locked in, 200
   * yields 200 and 500 yields undefined. While the amounts are missing the limit is 0, which no
   * valid amount is under.
   */
  protected readonly lowContribution = computed(() => {
    const amount = this.validAmount();
    return amount && amount < (this.amounts()?.lockedInAmount ?? 0) ? amount : undefined;
  });

  readonly isButtonDisabled = computed(() => {
    const release = this.selectedEarlyRelease();
    if (!release || this.isPending()) return true;
    // From here on, only the fields that the case asks for can block: one that wants a date but no
    // contribution is ready with a valid date, whatever the amount control holds.
    return (
      (release.provideDateOfEvent && !this.validDate()) ||
      (release.providePersonalContribution && !this.validAmount())
    );
  });

  /** Stores what the case asks for. */
  validateForm(): void {
    // Both values are checked again, so a call with an invalid field leaves that field's stored
    // value untouched while the other can still be saved.
    const [release, date, amount] = [this.selectedEarlyRelease(), this.validDate(), this.validAmount()];
    if (release?.provideDateOfEvent && date) this.facade.setEarlyReleaseDateOfEvent(date);
    if (release?.providePersonalContribution && amount)
      this.facade.setEarlyReleasePersonalContribution(amount);
  }
}
