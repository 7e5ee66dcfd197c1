import type { BirthInformationVM } from '@features/employee/public';
import dayjs from 'dayjs';
import { BirthDetailsForm } from './birth-details-form';

const FRANCE = { id: '001', label: 'France' };
const BELGIUM = { id: '131', label: 'Belgique' };
const ALLIER = { code: '03', name: 'Allier', label: '03 Allier' };
const RECORDED: BirthInformationVM = {
  gender: 'FEMALE',
  givenName: 'Leboeuf',
  date: '1979-04-12',
  place: { country: FRANCE, department: ALLIER, city: { name: 'Vichy', inseeCode: '03310' } },
  socialSecurityNumber: { value: '2790403310042', status: 'VALIDATED' },
};

const open = () => new BirthDetailsForm(RECORDED, 'Lebœuf');

it('gives back the recorded details, also after the same department and day are set again', () => {
  const form = open();
  form.controls.department.setValue({ ...ALLIER });
  form.controls.birthDate.setValue(dayjs('1979-04-12'));
  expect(form.getBirthInformation()).toEqual(RECORDED);
});

it('empties the name when the box is unticked, and puts the last name back when it is ticked', () => {
  const { birthName, noMaidenName } = open().controls;
  expect(birthName.disabled).toBe(true);
  noMaidenName.setValue(false);
  expect([birthName.value, birthName.hasError('required')]).toEqual(['', true]);
  noMaidenName.setValue(true);
  expect([birthName.value, birthName.disabled]).toEqual(['Leboeuf', true]);
});

it('sends no French place from abroad, and keeps no old city code on coming back', () => {
  const form = open();
  form.controls.country.setValue(BELGIUM);
  expect(form.getBirthInformation()?.place).toEqual({ country: BELGIUM });
  form.controls.city.setValue('Namur');
  form.controls.country.setValue(FRANCE);
  expect(form.getBirthInformation()?.place?.city).toEqual({ name: 'Namur', inseeCode: '-1' });
});

it('asks for department and city again after a change of date', () => {
  const form = open();
  form.controls.birthDate.setValue(dayjs('1975-01-01'));
  expect(form.group.value).toMatchObject({ department: null, city: '', cityInseeCode: '-1' });
  expect(form.getBirthInformation()).toBeUndefined();
});

it.each([
  ['montlucon', { name: 'Montluçon', inseeCode: '03185' }],
  ['Montlu', { name: 'Montlu', inseeCode: '-1' }],
])('takes the typed city "%s" for %o', (typed, city) => {
  const form = open();
  form.controls.city.markAsDirty();
  form.controls.city.setValue(typed);
  form.recogniseCity([{ name: 'Montluçon', inseeCode: '03185' }]);
  expect(form.getBirthInformation()?.place?.city).toEqual(city);
});

it('needs a number or the box, unless the company is not French', () => {
  const form = open();
  form.controls.noSocialSecurityNumber.setValue(true);
  expect(form.getBirthInformation()?.socialSecurityNumber).toEqual({
    value: null,
    status: 'HAS_CERTIFIED_NO_NUMBER',
  });
  form.controls.noSocialSecurityNumber.setValue(false);
  expect(form.getBirthInformation()).toBeUndefined();
  form.setCompanyFrench(false);
  expect(form.getBirthInformation()?.socialSecurityNumber).toBeNull();
});
