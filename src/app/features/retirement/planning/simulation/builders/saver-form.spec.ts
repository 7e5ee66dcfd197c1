/*
 * Checks the round trip between a saved saver and the form, which values win when the form is
 * prefilled, and the limits of its number fields. A new form is made for each test, so edited
 * marks do not carry over.
 */
import dayjs from 'dayjs';
import type { SaverInformationVM } from '../../models/retirement-plan';
import { createSaverForm, extractSaverInformation, prefill, type SaverForm } from './saver-form';

/**
 * Complete and valid, so that each row of the validity table fails or passes by its one changed
 * field.
 */
const SAVER: SaverInformationVM = {
  birthDate: dayjs('1980-05-01'),
  childrenNumber: 2,
  careerStartDate: dayjs('2003-09-01'),
  socioprofessionalCategory: 'CRAFTSMAN',
  salary: { amount: 42_000, type: 'GROSS', periodicity: 'YEARLY', evolutionRate: 'HIGH' },
};

describe('the form about the saver', () => {
  let form: SaverForm;
  beforeEach(() => (form = createSaverForm()));

  it('gives a saved saver back, without the last salary of the earlier estimate', () => {
    prefill(form, { ...SAVER, estimatedLastSalary: { amount: 50_000 } });
    expect(extractSaverInformation(form)).toEqual(SAVER);
  });

  it('starts from the known birth date and a net income per month', () => {
    prefill(form, undefined, '1979-04-12');
    // The extracted object also has keys holding undefined, such as careerStartDate, which toEqual
    // overlooks.
    expect(extractSaverInformation(form)).toEqual({
      birthDate: dayjs('1979-04-12'),
      salary: { type: 'NET', periodicity: 'MONTHLY' },
    });
    expect(form.valid).toBe(false);
  });

  it('prefers the known birth date to the saved one, and a typed one to both', () => {
    const { birthDate } = form.controls;
    prefill(form, SAVER, '1979-04-12');
    expect(birthDate.value?.year()).toBe(1979);
    birthDate.setValue(dayjs('1975-01-01'));
    // setValue from code leaves a control pristine. Only this mark makes it count as typed, and so
    // protects it from the second prefill.
    birthDate.markAsDirty();
    prefill(form, SAVER, '1979-04-12');
    expect(birthDate.value?.year()).toBe(1975);
  });

  it.each<[SaverForm['value'], boolean]>([
    [{ numberOfChildren: null }, true],
    [{ numberOfChildren: 0 }, true],
    [{ numberOfChildren: 2.5 }, false],
    [{ numberOfChildren: -2 }, false],
    [{ income: 0.01 }, true],
    [{ income: 0 }, false],
    [{ income: 10.005 }, false],
    [{ incomeEvolution: null }, false],
  ])('with %o is valid: %s', (change, isValid) => {
    prefill(form, SAVER);
    form.patchValue(change);
    expect(form.valid).toBe(isValid);
  });
});
