/*
 * Checks how address views are derived from API addresses: validity, line limits, the tax variant
 * and the body sent for a tax address. The expectations use partial matches for views, so
 * translated texts are not covered here.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { AddressFactory } from './address-factory';

const ADDRESS = {
  lines: ['1 RUE A'],
  zipCode: '69001',
  city: 'LYON',
  country: { id: '001', label: 'France' },
};

let factory: AddressFactory;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  factory = TestBed.inject(AddressFactory);
});

// Only the exact status VALID passes; an absent status counts as not valid.
it.each([
  ['VALID', true],
  ['INVALID', false],
  ['PENDING', false],
  [undefined, false],
])('takes a postal address of status %s for valid: %s', (status, isValid) => {
  expect(factory.buildAddressVM({ ...ADDRESS, status })).toMatchObject({ isValid, maxLengthAddress: 30 });
});

it('makes a tax view without touching the postal one, whose move it drops', () => {
  const changeRequest = { status: 'ONGOING', actions: [], address: { lines: [], city: 'LILLE' } };
  const postal = factory.buildAddressVM({ ...ADDRESS, status: 'INVALID', changeRequest });
  expect(factory.addTaxValuesToAddressVM(postal)).toMatchObject({
    city: 'LYON',
    isValid: true,
    changeRequest: null,
    maxLengthAddress: 32,
  });
  // The postal view must keep its own limit and change request after the tax copy is made. The
  // nested address is valid although its parent is not, because a requested address is viewed
  // without a status.
  expect(postal).toMatchObject({
    maxLengthAddress: 30,
    changeRequest: { addressVM: { city: 'LILLE', isValid: true } },
  });
});

it('sends no address fields for a tax address that is the postal one', () => {
  const own = { lines: ['1 RUE A'], city: 'LYON', countryId: '001', taxAddressSameAsAddress: false };
  expect(factory.transformTaxAddressForBackend(own)).toEqual(own);
  expect(factory.transformTaxAddressForBackend({ ...own, taxAddressSameAsAddress: true })).toEqual({
    lines: [],
    taxAddressSameAsAddress: true,
  });
});
