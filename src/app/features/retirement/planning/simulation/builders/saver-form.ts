/*
 * Creates the form about the saver, fills it from what is already known and turns it back into the
 * saver's information. Empty fields are null inside the form and undefined outside it, and prefill
 * and extractSaverInformation translate between the two. Neither checks validity, so callers must
 * look at the form's own state.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Dayjs } from 'dayjs';
import { DateHelper } from '@core/helpers/date-helper';
import type {
  PaymentFrequency,
  RetirementPlanningProfessionalClass,
  SalaryEvolution,
  SalaryType,
} from '@core/models/retirement-values';
import { FormValidators } from '@design-system/forms/form-validators';
import type { SaverInformationVM } from '../../models/retirement-plan';

/**
 * In years, and used for the career start as well as the birth date. On 10 March 2026 the earliest
 * day for both is 10 March 1921.
 */
const OLDEST_AGE = 105;
const YOUNGEST_AGE = 14;

const required = <T>() => new FormControl<T | null>(null, Validators.required);

/**
 * The number of children is optional: null passes, and so does 0. An income must be above 0 with
 * at most two decimals, so 0.01 passes while 0 and 10.005 fail.
 */
export const createSaverForm = () =>
  new FormGroup({
    birthDate: required<Dayjs>(),
    numberOfChildren: new FormControl<number | null>(null, [
      FormValidators.noDecimalValidator,
      Validators.min(0),
    ]),
    careerDate: required<Dayjs>(),
    socioProfessionalCategory: required<RetirementPlanningProfessionalClass>(),
    income: new FormControl<number | null>(null, [
      Validators.required,
      Validators.min(0.001),
      Validators.pattern(FormValidators.TWO_DECIMAL_REGEX),
    ]),
    incomeType: required<SalaryType>(),
    incomePeriod: required<PaymentFrequency>(),
    incomeEvolution: required<SalaryEvolution>(),
  });

export type SaverForm = ReturnType<typeof createSaverForm>;

/** Each bound includes its day. */
export const dateBoundsOn = (today: Dayjs) => ({
  minBirthDate: today.subtract(OLDEST_AGE, 'year'),
  maxBirthDate: today.subtract(YOUNGEST_AGE, 'year'),
  minCareerDate: today.subtract(OLDEST_AGE, 'year'),
  maxCareerDate: today,
});

/** Leaves edited fields alone. The birth date that the keeper knows goes before the one of an earlier simulation. */
export function prefill(
  form: SaverForm,
  saver: SaverInformationVM = {},
  knownBirthDate?: string | null,
): void {
  // Required makes the compiler ask for an entry here whenever a control is added to the form.
  const values: Required<SaverForm['value']> = {
    birthDate: knownBirthDate ? DateHelper.createDate(knownBirthDate) : (saver.birthDate ?? null),
    numberOfChildren: saver.childrenNumber ?? null,
    careerDate: saver.careerStartDate ?? null,
    socioProfessionalCategory: saver.socioprofessionalCategory ?? null,
    income: saver.salary?.amount ?? null,
    incomeType: saver.salary?.type ?? 'NET',
    incomePeriod: saver.salary?.periodicity ?? 'MONTHLY',
    incomeEvolution: saver.salary?.evolutionRate ?? null,
  };
  // patchValue leaves the controls pristine, so a later prefill may replace these values again,
  // but not those that the saver has typed.
  form.patchValue(Object.fromEntries(Object.entries(values).filter(([name]) => form.get(name)?.pristine)));
}

/**
 * Uses ?? so that 0 children stays 0. The salary object is present even when all its fields are
 * empty.
 */
export const extractSaverInformation = ({ value }: SaverForm): SaverInformationVM => ({
  birthDate: value.birthDate ?? undefined,
  childrenNumber: value.numberOfChildren ?? undefined,
  socioprofessionalCategory: value.socioProfessionalCategory ?? undefined,
  careerStartDate: value.careerDate ?? undefined,
  salary: {
    amount: value.income ?? undefined,
    type: value.incomeType ?? undefined,
    periodicity: value.incomePeriod ?? undefined,
    evolutionRate: value.incomeEvolution ?? undefined,
  },
});
