/*
 * Collects what the simulation needs to know about the saver: dates, children, professional
 * category and income. It builds the form, fills it from the facade's saver and the user data, and
 * exposes it with isValid. The values are not written back from here: the page around it reads the
 * form when the user confirms. Because isValid only hears status events, validation is run once
 * more after the first render.
 */
import { afterNextRender, Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { ParisTime } from '@core/helpers/paris-time';
import {
  PaymentFrequency,
  RetirementPlanningProfessionalClass,
  SalaryType,
} from '@core/models/retirement-values';
import { Tooltip } from '@design-system/feedback/tooltip';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { Texts } from '@design-system/formatters/texts';
import { ControlError } from '@design-system/inputs/control-error';
import { Input } from '@design-system/inputs/input';
import { Select } from '@design-system/pickers/select';
import { Heading } from '@design-system/text/heading';
import { DateField } from '@widgets/dates/date-field';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { createSaverForm, dateBoundsOn, prefill } from '../builders/saver-form';
import { IncomeEvolutionCards } from './income-evolution-cards';

const TEXTS = 'page.retirement.planning.form';
const ERRORS = 'component.forms.common.errors';
/**
 * Shared by the dates and the income, so both show the same sentence when left empty.
 */
const REQUIRED = 'component.retirement.planning.errors.required';

/**
 * Each app-control-error gets one entry of `errors`, whose keys are the names of validation errors
 * and whose values are translation keys. Children and income show their errors while the user
 * types; the dates do not set that option. The amount, its type and its period are three controls
 * under one visible label, so all of them point to the id saver-income. The date picker is
 * provided here, which limits its format to this component and its children.
 */
@Component({
  selector: 'app-retirement-planning-form-component',
  imports: [ControlError, DateField, Heading, IncomeEvolutionCards, Input, Select, Tooltip, TranslatePipe],
  providers: provideDatePicker(DayDateFormats),
  host: { class: 'grid grid-cols-1 gap-5 md:grid-cols-2' },
  template: `
    @let controls = userInformationForm.controls;
    <app-heading variant="h2" class="col-span-full [&>*]:m-0">{{
      '${TEXTS}.heading' | translate
    }}</app-heading>
    <app-date-field
      label="${TEXTS}.birthdate"
      placeholder="${TEXTS}.date-placeholder"
      outOfRangeText="${ERRORS}.incorrect-input"
      unreadableText="${ERRORS}.incorrect-input"
      [control]="controls.birthDate"
      [min]="bounds.minBirthDate"
      [max]="bounds.maxBirthDate"
    >
      <app-control-error [control]="controls.birthDate" [texts]="errors.date" />
    </app-date-field>
    <app-input
      type="number"
      step="1"
      label="${TEXTS}.children"
      placeHolder="0"
      autocomplete="off"
      [control]="controls.numberOfChildren"
    >
      <app-control-error
        [control]="controls.numberOfChildren"
        [texts]="errors.children"
        [whileTyping]="true"
      />
    </app-input>
    <app-date-field
      label="${TEXTS}.careerDate"
      placeholder="${TEXTS}.date-placeholder"
      outOfRangeText="${ERRORS}.incorrect-input"
      unreadableText="${ERRORS}.incorrect-input"
      [control]="controls.careerDate"
      [min]="bounds.minCareerDate"
      [max]="bounds.maxCareerDate"
    >
      <app-control-error [control]="controls.careerDate" [texts]="errors.date" />
    </app-date-field>

    <div class="field">
      <p class="label">
        <span id="saver-category">{{ '${TEXTS}.professionalCategory.title' | translate }}</span>
        <app-tooltip class="-my-2" content="${TEXTS}.professionalCategory.tooltip" />
      </p>
      <app-select
        ariaLabelledby="saver-category"
        placeholder="${TEXTS}.professionalCategory.placeholder"
        itemValueProperty="value"
        [sheetTitle]="'${TEXTS}.professionalCategory.title' | translate"
        [control]="controls.socioProfessionalCategory"
        [items]="professionalClassOption"
      />
    </div>

    <div class="field col-span-full">
      <p class="label">
        <span id="saver-income">{{ '${TEXTS}.income' | translate }}</span>
        <app-tooltip class="-my-2" content="${TEXTS}.incomeTooltip" />
      </p>
      <div class="grid grid-cols-1 gap-2 md:grid-cols-3">
        <app-input
          type="amount"
          ariaLabelledby="saver-income"
          suffix="EUR"
          autocomplete="off"
          [placeHolder]="'${TEXTS}.income-placeholder' | translate"
          [control]="controls.income"
        >
          <app-control-error [control]="controls.income" [texts]="errors.income" [whileTyping]="true" />
        </app-input>
        <app-select
          ariaLabelledby="saver-income"
          itemValueProperty="value"
          [sheetTitle]="'${TEXTS}.income' | translate"
          [control]="controls.incomeType"
          [items]="incomeTypes"
        />
        <app-select
          ariaLabelledby="saver-income"
          itemValueProperty="value"
          [sheetTitle]="'${TEXTS}.income' | translate"
          [control]="controls.incomePeriod"
          [items]="incomePeriods"
        />
      </div>
    </div>

    <div class="field col-span-full">
      <p class="label" id="saver-evolution">{{ '${TEXTS}.incomeEvolution.title' | translate }}</p>
      <app-income-evolution-cards aria-labelledby="saver-evolution" [control]="controls.incomeEvolution" />
    </div>
  `,
})
export class RetirementPlanningFormComponent {
  /**
   * Public because the page reads the values from it on confirmation.
   */
  readonly userInformationForm = createSaverForm();
  /**
   * statusChanges does not replay the current status to a new subscriber, so the signal starts at
   * false and the page's button starts disabled. INVALID, PENDING and DISABLED all count as not
   * valid.
   */
  readonly isValid = toSignal(
    this.userInformationForm.statusChanges.pipe(map((status) => status === 'VALID')),
    {
      initialValue: false,
    },
  );

  /**
   * Must stay above the option lists. Field initialisers run from top to bottom and optionsOf
   * reads this.texts, so moving it below them would make the component fail on creation.
   */
  private readonly texts = inject(Texts);

  /**
   * Worked out once, when the component is created; the template hands the same limits to both
   * date fields.
   */
  protected readonly bounds = dateBoundsOn(ParisTime.today());
  /**
   * Built once with the labels already translated, which is why the template passes the list on
   * without a translate pipe. The items follow the order in which the values are declared.
   */
  protected readonly professionalClassOption = this.optionsOf(
    'professionalCategories',
    RetirementPlanningProfessionalClass,
  );
  protected readonly incomeTypes = this.optionsOf('income-type', SalaryType);
  protected readonly incomePeriods = this.optionsOf('income-period', PaymentFrequency);
  /** The fields have their own sentence for a text that they cannot read. */
  protected readonly errors = {
    date: { matDatepickerParse: null, required: REQUIRED },
    children: { noDecimalValidator: `${ERRORS}.no-decimal`, min: `${ERRORS}.positive` },
    income: {
      unreadable: null,
      required: REQUIRED,
      min: 'component.retirement.planning.errors.minimum-amount',
      pattern: `${ERRORS}.two-decimal`,
    },
  };

  /**
   * inject and takeUntilDestroyed without an argument both need the injection context, which the
   * constructor has and the callbacks do not. The user data is read inside the callback, so every
   * new saver is combined with the birth date known at that moment. It may be missing, and prefill
   * then gets undefined. The final updateValueAndValidity makes the form emit its status, and that
   * is how isValid learns of the limits added by the date fields even if the user touches nothing.
   */
  constructor() {
    const user = inject(UserProvider);
    inject(RetirementPlanningFacade)
      .saver$.pipe(takeUntilDestroyed())
      .subscribe((saver) => prefill(this.userInformationForm, saver, user.getUserData()?.birthDate));
    // The date fields add their bounds when they are drawn, without an event.
    afterNextRender(() => this.userInformationForm.updateValueAndValidity());
  }

  /**
   * Turns the values of a string enum into select items. The item keeps the original value for the
   * form, and only the translation key is in lower case: a value 'ABC' in the group 'income-type'
   * would look up 'page.retirement.planning.form.income-type.abc'. A new enum value therefore
   * needs a text under its lower-case name.
   */
  private optionsOf(group: string, values: Readonly<Record<string, string>>) {
    return Object.values(values).map((value) => {
      // The one value whose text key is not its lower-case form. The test runs for all three lists
      // but compares with this value alone.
      const name =
        value === RetirementPlanningProfessionalClass.CIVIL_SERVANT ? 'civil' : value.toLowerCase();
      return { value, label: this.texts.get(`${TEXTS}.${group}.${name}`) };
    });
  }
}
