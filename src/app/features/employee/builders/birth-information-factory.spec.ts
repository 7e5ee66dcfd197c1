/*
 * Checks that birth information survives the trip into the view and back, and how the social
 * security number is displayed. The number's status can outweigh its value, which the last table
 * covers.
 */
import type { BirthInformation } from '@core/models/employee-details';
import { BirthInformationFactory as factory } from './birth-information-factory';

const IN_PARIS: BirthInformation = {
  date: '1979-04-02',
  gender: 'FEMALE',
  givenName: 'Roux',
  place: {
    country: { id: '001', label: 'France', code: 'FR' },
    department: { code: '75', label: 'Paris' },
    city: { label: 'Paris 11e', inseeCode: '75111' },
  },
};

// The rows cover a full French place, a foreign one without department or INSEE code, and no
// place.
it.each<[string, BirthInformation]>([
  ['in France', IN_PARIS],
  ['abroad', { ...IN_PARIS, place: { country: { id: '350', label: 'Maroc' }, city: { label: 'Fès' } } }],
  ['nowhere known', { ...IN_PARIS, place: undefined }],
])('sends back what it received of somebody born %s', (_, information) => {
  const view = factory.buildBirthInformationVM(information);
  expect(view && factory.buildBirthInformationFromVM(view)).toEqual(information);
});

// The number is added to the label only; the round trip above still gives back plain Paris.
it('labels a department with its number', () => {
  expect(factory.buildBirthInformationVM(IN_PARIS)?.place?.department?.label).toBe('75 Paris');
});

// The pattern accepts any whitespace between the groups, so 2790475111042 may be split with
// ordinary or no-break spaces.
it.each([
  [{ value: '2790475111042', status: 'VALIDATED' }, expect.stringMatching(/^2\s79\s04\s75\s111\s042$/)],
  [{ value: '2790475111042', status: 'HAS_CERTIFIED_NO_NUMBER' }, 'none'],
  [{ status: 'VALIDATED' }, null],
])('shows the social security number %j', (socialSecurityNumber, shown) => {
  const view = factory.buildBirthInformationVM({ socialSecurityNumber });
  expect(factory.getDisplayedSocialSecurityNumber(view, { get: () => 'none' })).toEqual(shown);
});
