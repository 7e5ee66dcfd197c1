/*
 * Drives the address form through its fields and checks what it would send and whether it offers
 * to send. `show` renders the form, answers the request for the countries, which triggers the
 * first fill, and returns small helpers that type, choose a country and count searches. Each
 * helper that changes the form waits until the fixture is stable, so expectations can follow
 * directly. The cases cover change detection, surplus lines, rules by country and a tax address
 * that equals the postal one.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import type { PostalAddress } from '@core/models/employee';
import { provideTestApp, render } from '@core/testing/test-app';
import { Select } from '@design-system/pickers/select';
import { AddressFactory, type AddressVM } from '@features/employee/public';
import { UpdatePostalDetailsComponent } from './update-postal-details-component';

const FRANCE = { id: '001', label: 'FRANCE', code: 'FR' };
const BRITAIN = { id: '132', label: 'ROYAUME-UNI', code: 'GB' };
const HOME: PostalAddress = { lines: ['1 RUE NEUVE'], zipCode: '35000', city: 'RENNES', country: FRANCE };

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] }));

const viewOf = (address: PostalAddress): AddressVM => {
  const factory = TestBed.inject(AddressFactory);
  return factory.buildAddressVM(address) ?? factory.buildEmptyAddressVM();
};

/**
 * An address that carries an `addressVM` gets no original value, so the form counts it as changed
 * from the start.
 */
async function show(address: AddressVM) {
  const http = TestBed.inject(HttpTestingController);
  const { fixture, component, element } = await render(UpdatePostalDetailsComponent, {
    address,
    originalFormValue: address.addressVM
      ? undefined
      : TestBed.inject(AddressFactory).buildUpdateAddressFromAddressVm(address),
  });
  // Keeps the last emitted value. The subscription comes before the countries are answered,
  // because the first fill already emits.
  let canSend: boolean | undefined;
  component.formValidityUpdateEvent.subscribe((value) => (canSend = value));
  http.expectOne(({ url }) => url.includes('countries')).flush({ items: [FRANCE, BRITAIN] });
  await fixture.whenStable();
  // Matching takes requests out of the queue, so each call counts only the searches made since the
  // last one. The call right below discards those of the setup.
  const searches = () => http.match(({ url }) => url.includes('search/'));
  searches();
  return {
    component,
    element,
    searches,
    canSend: () => canSend,
    // Sets the value and sends an input event, as typing would, so filters and searches tied to
    // that event run too.
    type: async (id: string, text: string) => {
      const field = element.querySelector<HTMLInputElement>(`[data-testid=${id}]`);
      if (!field) throw new Error(`No field ${id}`);
      field.value = text;
      field.dispatchEvent(new Event('input', { bubbles: true }));
      await fixture.whenStable();
    },
    chooseCountry: async (id: string) => {
      (fixture.debugElement.query(By.directive(Select)).componentInstance as Select).control().setValue(id);
      await fixture.whenStable();
    },
  };
}

// 31 characters break the length rule and block sending. Clearing the line makes the address equal
// to the original again, since empty lines don't count.
it('offers to send only a valid change, and no longer once it is undone', async () => {
  const form = await show(viewOf(HOME));
  expect(form.canSend()).toBe(false);
  await form.type('address-line-2', 'BATIMENT B');
  expect(form.canSend()).toBe(true);
  await form.type('address-line-2', 'B'.repeat(31));
  expect(form.canSend()).toBe(false);
  expect(form.element.textContent).toContain('long-address');
  await form.type('address-line-2', '');
  expect(form.canSend()).toBe(false);
});

// The form has three line fields, so D is lost on filling. The original still holds four lines,
// and the difference makes the form ready to send untouched.
it('drops a fourth line, which counts as a change', async () => {
  const form = await show(viewOf({ ...HOME, lines: ['A', 'B', 'C', 'D'] }));
  expect(form.component.getFormValues().lines).toEqual(['A', 'B', 'C']);
  expect(form.canSend()).toBe(true);
});

// In France 69 0031 loses its blank and is cut to five digits, 69003, and typing it starts one
// search. In Britain only the hyphen goes, as letters and blanks are allowed there.
it('shapes and checks the postal code by country, and searches only in France', async () => {
  const form = await show(viewOf(HOME));
  await form.type('postal-code', '69 0031');
  expect(form.component.getFormValues().zipCode).toBe('69003');
  expect(form.searches()).toHaveLength(1);

  await form.chooseCountry(BRITAIN.id);
  await form.type('postal-code', 'EC1-A 1');
  await form.type('address-line-1', '1 High Street');
  expect(form.component.getFormValues()).toMatchObject({ zipCode: 'EC1A 1', countryId: BRITAIN.id });
  expect(form.canSend()).toBe(true);
  expect(form.searches()).toHaveLength(0);

  // The British code EC1A 1 stays in the field, fails the rule of five digits and shows its error
  // at once, without the field being visited.
  await form.chooseCountry(FRANCE.id);
  expect(form.canSend()).toBe(false);
  expect(form.element.textContent).toContain('long-french-postal-code');
});

// The markup in the address must appear as literal characters. Sending is allowed although the
// hidden fields are empty.
it('shows the postal address as text when it is the tax address, ready to send', async () => {
  const postal = viewOf({ ...HOME, lines: ['<b>A & B</b>'], city: '<i>RENNES</i>' });
  const form = await show({ ...postal, taxAddressSameAsAddress: true, addressVM: postal });
  expect(form.element.textContent).toContain('<b>A & B</b>35000 <i>RENNES</i>');
  expect(form.element.querySelector('[data-testid=city]')).toBeNull();
  expect(form.canSend()).toBe(true);
});
