/*
 * Checks the placement widgets by the English text they render, using the real translation files,
 * so a changed wording there can fail a row here. A fixture from show gets its inputs first and is
 * rendered later, by elementOf or textOf. The list of products also talks to a stub of the
 * directed schemes, through which a test plays the part of the server.
 */
import { Type } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideTestApp } from '@core/testing/test-app';
import { UserProvider } from '@core/context/user-provider';
import { ContextUnit } from '@core/models/context-unit';
import { Select } from '@design-system/pickers/select';
import { Subject } from 'rxjs';
import common from '../../../assets/i18n/tq5-kvo-ep-front-i18n/common/en.json';
import designSystem from '../../../assets/i18n/tq5-kvo-ep-front-i18n/design-system/en.json';
import en from '../../../assets/i18n/tq5-kvo-ep-front-i18n/widgets/en.json';
import { DIRECTED_SCHEME_SELECTION, RetirementDateChange } from './directed-scheme-selection';
import { ProductAmount } from './product-amount';
import { ProductCardItem } from './product-card-item';
import { ProductList } from './product-list';
import { ProductsGlobalAmount } from './products-global-amount';
import type { ReceivingProduct } from './receiving-product';
import { UnitSelect } from './unit-select';

const { PART, PERCENT } = ContextUnit;

/**
 * Runs change detection on each call, so calling it again after an event or a signal change gives
 * the updated element.
 */
const elementOf = (fixture: ComponentFixture<unknown>): HTMLElement => {
  fixture.detectChanges();
  return fixture.nativeElement as HTMLElement;
};
/**
 * Collapses runs of white space, non-breaking spaces included, so the expected texts can be
 * written with plain spaces.
 */
const textOf = (fixture: ComponentFixture<unknown>): string =>
  (elementOf(fixture).textContent ?? '').replace(/\s+/g, ' ').trim();

/**
 * Sets the inputs before the first change detection, because a required input that the template
 * reads while unset throws. The fixture comes back not yet rendered.
 */
function show<T>(type: Type<T>, inputs: Record<string, unknown>): ComponentFixture<T> {
  const fixture = TestBed.createComponent(type);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  return fixture;
}

/**
 * One subject and one spy serve the whole file. A Subject replays nothing, so a date must be
 * emitted after the list has been created and has subscribed.
 */
const directedSchemes = {
  selectedRetirementDate$: new Subject<RetirementDateChange>(),
  selectProduct: vi.fn(),
};

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ texts: [common, designSystem, en] }),
      { provide: DIRECTED_SCHEME_SELECTION, useValue: directedSchemes },
    ],
  });
});

// Ten units at 32.73 make 327.30 euros. An amount of zero converts to zero, which drops the euro
// part, and an amount already in euros ignores the ratio.
it.each<[inputs: Record<string, unknown>, text: string]>([
  [{ amount: 12.3456, unit: PERCENT }, '12.346%'],
  [{ amount: 10, unit: PART, conversionRatio: 32.73 }, '10.00000 units or 327.30 EUR'],
  [{ amount: 0, unit: PART, conversionRatio: 32.73 }, '0.00000 units'],
  [{ amount: 10, conversionRatio: 32.73 }, '10.00 EUR'],
])('an amount of %j reads "%s"', (inputs, text) => {
  expect(textOf(show(ProductAmount, inputs))).toBe(text);
});

it('reports a chosen unit, but neither the current one nor one that its host sets', () => {
  const fixture = show<UnitSelect<ContextUnit>>(UnitSelect, {
    label: 'Unit',
    units: [PERCENT, PART],
    selected: PERCENT,
  });
  const chosen: ContextUnit[] = [];
  fixture.componentInstance.unitChange.subscribe((unit) => chosen.push(unit));
  fixture.detectChanges();
  const select = fixture.debugElement.query(By.directive(Select)).injector.get(Select);
  // The first value equals the current unit and must pass silently; the second is the one real
  // choice.
  for (const unit of [PERCENT, PART]) select.control().setValue(unit);
  // The host now confirms the choice, as a parent bound to the output would. A second report at
  // this point would add another PART to the list.
  fixture.componentRef.setInput('selected', PART);
  fixture.detectChanges();
  expect(chosen).toEqual([PART]);
});

describe('what is still to place', () => {
  // The sum 0.1 + 0.2 is slightly above 0.3 in floating point, so without rounding those rows
  // would warn of an excess. With 50 of 200 euros placed and 10 units as the other maximum, 150 ×
  // 10 / 200 gives 7.5 units. A maximum of zero must not lead to a division, and the "out of" part
  // waits until something is placed.
  it.each<[inputs: Record<string, unknown>, text: string]>([
    [{ current: 100, maximum: 250 }, 'To place 150.00 EUR'],
    [{ current: 250, maximum: 250 }, 'To place 0.00 EUR'],
    [{ current: 0.1 + 0.2, maximum: 0.3 }, 'To place 0.00 EUR'],
    [{ current: 0.1 + 0.2, maximum: 0.3, mustPlaceAll: true }, 'Total distributed'],
    [{ current: 260.5, maximum: 250 }, 'Amount exceeded: 10.50 EUR'],
    [{ current: 101, maximum: 100, selectedUnit: PERCENT }, 'Percentage exceeded: 1%'],
    [{ current: 3, maximum: 1, selectedUnit: PART }, 'Number of units exceeded: 2.00000 units'],
    [{ current: 50, maximum: 200, conversionMaximum: 10 }, 'To place 150.00 EUR or 7.50000 units'],
    [
      { current: 5, maximum: 10, conversionMaximum: 200, selectedUnit: PART },
      'To place 5.00000 units or 100.00 EUR',
    ],
    [{ current: 200, maximum: 200, conversionMaximum: 10 }, 'To place 0.00 EUR'],
    [{ current: 0, maximum: 0, conversionMaximum: 0 }, 'To place 0.00 EUR'],
    [{ current: 0, maximum: 200, showMaximum: true }, 'To place 200.00 EUR'],
    [{ current: 50, maximum: 200, showMaximum: true }, 'To place 150.00 EUR (out of 200.00 EUR)'],
    [{ current: 5, maximum: 10, showMaximum: true, selectedUnit: PERCENT }, 'To place 5% (out of 10%)'],
    [{ current: 50, maximum: 200, customWarning: 'Not that fund' }, 'Not that fund'],
    [
      { current: 200, maximum: 200, customWarning: 'Not that fund', mustPlaceAll: true },
      'Total distributed Not that fund',
    ],
  ])('of %j reads "%s"', (inputs, text) => {
    expect(textOf(show(ProductsGlobalAmount, { label: 'To place', ...inputs }))).toBe(text);
  });
});

/**
 * The smallest product that the card accepts; a row names just what differs from it.
 */
const product = (changes: Partial<ReceivingProduct>): ReceivingProduct => ({
  title: 'Plan',
  value: 0,
  options: [],
  ...changes,
});

// Retirement takes precedence over a number of years, and zero years give no note. A disabled
// product keeps its note but loses its amount. In the last row the fund with zero is left out, and
// the one without a label shows the title of its fund.
it.each<[changes: Partial<ReceivingProduct>, text: string]>([
  [{ blockingPeriodYears: 0 }, 'Plan 0.00 EUR'],
  [{ blockingPeriodYears: 5 }, 'Plan Locked in for 5 years minimum 0.00 EUR'],
  [{ blockingPeriodYears: 5, blockingPeriodRetirement: true }, 'Plan Available upon retirement 0.00 EUR'],
  [{ blockingPeriodYears: 5, disabled: true }, 'Plan Locked in for 5 years minimum'],
  [
    {
      value: 30,
      options: [
        { label: 'Equity', value: 20 },
        { label: 'Bonds', value: 0 },
        { fundDetail: { title: 'Money market' }, value: 10 },
      ],
    },
    'Plan 30.00 EUR Equity 20.00 EUR Money market 10.00 EUR',
  ],
])('a product of %j reads "%s"', (changes, text) => {
  const element = elementOf(show(ProductCardItem, { investmentProduct: product(changes) }));
  // Icons sit inside the heading, so any text they hold would be joined to the name of the plan.
  element.querySelectorAll('mat-icon').forEach((icon) => icon.remove());
  const parts = Array.from(element.querySelectorAll('h4, p'), ({ textContent }) => textContent.trim());
  expect(parts.join(' ').replaceAll('\u00a0', ' ')).toBe(text);
});

describe('retirement dates in the list of products', () => {
  const retirement = { retirementDateLabel: 'Date', retirementDate: '2040-01-01' };
  // The first three have a scheme and so a date button; the fourth has neither scheme nor
  // insurance, which is why three dates are expected. Freezing makes a list that wrote a new date
  // into a product throw, so the date has to come from the list's own state.
  const products = [
    product({ ...retirement, displayableCode: 'PER', directedSchemeId: '1' }),
    product({ ...retirement, displayableCode: 'PER', directedSchemeId: '2' }),
    product({ ...retirement, displayableCode: 'PERO', directedSchemeId: '3' }),
    product({ displayableCode: 'PER' }),
  ].map((each) => Object.freeze(each));

  // Schemes 1 and 2 share the code PER, so the first row shows that a date is matched by scheme
  // and not by product code. Scheme 9 matches no product, and the dates stay as they were.
  it.each<[change: string, specific: string, dates: string]>([
    ['of one scheme', '2', '2040 2050 2040'],
    ['of a scheme that is not listed', '9', '2040 2040 2040'],
  ])('follow the change %s', (_, specific, dates) => {
    TestBed.inject(UserProvider).authorizations = [{ featureCode: 'EP_OP_GDS', authorized: true }];
    const list = show(ProductList, { products });
    // A function, so that the buttons are rendered and looked up again after the new date has
    // arrived.
    const buttons = () => Array.from(elementOf(list).querySelectorAll('app-date-button'));
    buttons()[0]?.querySelector('a')?.click();
    expect(directedSchemes.selectProduct).toHaveBeenCalledWith({ code: 'PER', isInsurance: undefined });
    directedSchemes.selectedRetirementDate$.next({
      newRetirementDate: '2050-01-01',
      specificDirectedSchemeIdToUpdate: specific,
    });
    const years = buttons().map((button) => /\d{4}/.exec(button.textContent)?.[0]);
    expect(years.join(' ')).toBe(dates);
  });
});
