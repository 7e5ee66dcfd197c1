/*
 * Collects three household figures and emits them once they are valid. The submit button sits
 * outside this component: the parent asks isSubmitButtonDisabled and calls onSubmitForm, which the
 * Enter key reaches directly as well. Both ways end in submitValues, and no request is made from
 * here. The view is traced on creation, while the trace of the validation is left for the parent
 * to call.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, type ValidatorFn, Validators } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { FormValidators } from '@design-system/forms/form-validators';
import { ControlError } from '@design-system/inputs/control-error';
import { Input } from '@design-system/inputs/input';
import { RadioButton } from '@design-system/inputs/radio-button';
import { FamilyStatus, type TaxSimulationValues } from '../../models/bo-values';
import { BoRecapTracer } from '../data/bo-recap-tracer';

/**
 * Has to stay a constant that the Angular compiler can evaluate, since the template literal below
 * builds its translation keys from it.
 */
const TEXTS = 'component.transaction.tax-simulation.fields';

/**
 * Starts at null, meaning not filled in. Validators.min lets an empty value pass, so
 * Validators.required is what refuses it. The bound itself is allowed: with 0.5 as the lowest, 0.5
 * passes the minimum and 0.4 does not.
 */
const numberControl = (lowest: number, format: ValidatorFn) =>
  new FormControl<number | null>(null, [Validators.min(lowest), format, Validators.required]);

/**
 * Gives four error keys the same text, so one message covers them all. A validator that reports
 * another key would find no text in this map.
 */
const forEveryError = (text: string) => ({
  unreadable: text,
  min: text,
  decimalValidator: text,
  required: text,
});

/** The household figures from which the API computes the marginal tax rate. */
@Component({
  selector: 'app-bo-tax-form-component',
  imports: [
    AlertComponent,
    ControlError,
    Input,
    MatRadioGroup,
    RadioButton,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <app-alert type="info" text="${TEXTS}.tool-tip-content" />
    <form
      class="tq5-theme-layer-xs grid grid-cols-1 gap-4 p-4 md:grid-cols-2"
      [formGroup]="form"
      (keydown.enter)="onSubmitForm()"
    >
      <div class="md:col-span-2">
        <p id="tax-family-status" class="mt-0 mb-2 font-semibold">
          {{ '${TEXTS}.family-situation' | translate }}
        </p>
        <mat-radio-group
          class="grid gap-2 md:grid-cols-2 md:gap-4"
          aria-labelledby="tax-family-status"
          [formControl]="form.controls.familyStatus"
        >
          <app-radio-button
            value="MARRIED_PACS"
            label="${TEXTS}.family-status.MARRIED_PACS"
            [outline]="true"
          />
          <app-radio-button value="OTHER" label="${TEXTS}.family-status.OTHER" [outline]="true" />
        </mat-radio-group>
      </div>
      <app-input
        type="number"
        step="1"
        autocomplete="off"
        label="${TEXTS}.incomes"
        [suffix]="'${TEXTS}.unit' | translate"
        [control]="form.controls.taxRevenue"
      >
        <app-control-error
          [control]="form.controls.taxRevenue"
          [texts]="revenueErrors"
          [whileTyping]="true"
        />
      </app-input>
      <!-- With a whole step, the phone's keyboard would have no decimal mark for half a share. -->
      <app-input
        type="number"
        step="0.5"
        autocomplete="off"
        label="${TEXTS}.part-number"
        [control]="form.controls.numberOfTaxesShares"
      >
        <app-control-error
          [control]="form.controls.numberOfTaxesShares"
          [texts]="sharesErrors"
          [whileTyping]="true"
        />
      </app-input>
    </form>
  `,
})
export class BoTaxFormComponent {
  readonly submitValues = output<TaxSimulationValues>();

  private readonly tracer = inject(BoRecapTracer);

  /**
   * The family status starts on a choice, and nonNullable makes a reset return to it instead of
   * null. Both numbers start empty, so the form begins invalid.
   */
  protected readonly form = new FormGroup({
    familyStatus: new FormControl<FamilyStatus>(FamilyStatus.MARRIED_PACS, { nonNullable: true }),
    taxRevenue: numberControl(0, FormValidators.decimalValidator),
    numberOfTaxesShares: numberControl(0.5, FormValidators.partSimulationValidator),
  });
  protected readonly revenueErrors = forEveryError(`${TEXTS}.validation-error`);
  protected readonly sharesErrors = forEveryError(`${TEXTS}.part-number-validation-error`);
  /**
   * statusChanges does not replay the current status, so this is undefined until the form first
   * changes.
   */
  private readonly status = toSignal(this.form.statusChanges);

  constructor() {
    this.tracer.traceTaxView();
  }

  /**
   * Compares with VALID instead of looking for INVALID, so the undefined status before the first
   * change disables the button too.
   */
  isSubmitButtonDisabled(): boolean {
    return this.status() !== 'VALID';
  }

  /**
   * Checks the validity itself because Enter gets here without passing the disabled button. The
   * numbers are compared with null and not tested for truth, so an income of 0 is still emitted;
   * the same comparison narrows their types for the output.
   */
  onSubmitForm(): void {
    const { familyStatus, taxRevenue, numberOfTaxesShares } = this.form.getRawValue();
    if (this.form.invalid || taxRevenue === null || numberOfTaxesShares === null) return;
    this.submitValues.emit({ familyStatus, taxRevenue, numberOfTaxesShares });
  }

  traceSimulationValidationAction(): void {
    this.tracer.traceTaxValidation();
  }
}
