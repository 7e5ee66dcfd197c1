/*
 * Renders the fund lines, the detail widgets and the donut in a test app and checks the DOM that
 * comes out: how many figures or messages appear, which radio is checked and which text is shown.
 * The funds come from one helper that fills in the fields a case leaves out, so a case states just
 * what it is about. The inputs go in through `render`, and the checks then query the element that
 * it returns.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { ContextUnit } from '@core/models/context-unit';
import { provideTestApp, render } from '@core/testing/test-app';
import { createFundByFcp, FundByFcp } from '../models/fund-by-fcp';
import { FundAssets } from '../public-ui/fund-assets';
import { FundAssetsLight } from '../public-ui/fund-assets-light';
import { FundDonut } from '../public-ui/fund-donut';
import { GridAssets } from '../public-ui/grid-assets';
import type { FundLineBase } from './components/fund-line-base';
import { FundAssetsClass } from './details/fund-assets-class';
import { FundAssetsLevelOfRisk } from './details/fund-assets-levelofrisk';
import { FundAssetsPerf } from './details/fund-assets-perf';

/**
 * The fields of a case are spread last, so `{ amount: 0 }` replaces the 100. A gain that is left
 * out stays `null`, the default of `createFundByFcp`, which the cases below tell apart from 0.
 */
const fund = (fields: Partial<FundByFcp> = {}) =>
  createFundByFcp({ id: 1, title: 'World', amount: 100, ...fields });

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp()] }));

describe('the rows of figures on the full, the light and the grid line', () => {
  // The three numbers follow the order of `lines` below: full, light, grid. A gain of 0 and a
  // missing gain differ on the grid alone, with 1 row against 2. In units, a gain of 5 adds no
  // row. With no savings, a percentage of 40 still brings two rows.
  it.each<[string, Partial<FundByFcp>, ContextUnit, number[]]>([
    ['a gain', { gainOrLoss: 5 }, ContextUnit.EUR, [2, 2, 2]],
    ['a gain of 0', { gainOrLoss: 0 }, ContextUnit.EUR, [1, 1, 1]],
    ['no gain given', {}, ContextUnit.EUR, [1, 1, 2]],
    ['units', { gainOrLoss: 5, shares: 2 }, ContextUnit.PART, [1, 1, 1]],
    ['no savings', { amount: 0 }, ContextUnit.EUR, [0, 0, 0]],
    ['a share without savings', { amount: 0, percent: 40, gainOrLoss: 0 }, ContextUnit.EUR, [2, 2, 2]],
  ])('%s', async (_, fields, amountUnit, expected) => {
    const lines: Type<FundLineBase>[] = [FundAssets, FundAssetsLight, GridAssets];
    const rows: number[] = [];
    for (const line of lines) {
      const { element } = await render(line, { detail: fund(fields), amountUnit });
      rows.push(element.querySelectorAll('dd').length);
    }
    expect(rows).toEqual(expected);
  });
});

// The second case has two errors but expects one message, because the two shareholding errors
// share it. The third shows that hiding the input hides its error too.
it.each([
  [{ min: true, decimalValidator: true }, false, 2],
  [{ shareHolding: true, shareHoldingMax: true }, false, 1],
  [{ min: true }, true, 0],
])('an entry with the errors %j, hidden: %s, shows %i messages', async (errors, hideFormInput, count) => {
  // The validator ignores the value and returns the errors of the case, so the control is invalid
  // from its creation.
  const control = new FormControl(1, () => errors);
  const { element } = await render(FundAssetsLight, { detail: fund(), control, hideFormInput });
  expect(element.querySelectorAll('app-field-error')).toHaveLength(count);
});

it('a performance starts on the first period with a value, and keeps it when the next has none', async () => {
  // The 0 over three years has to count as a value. A test for truthiness would skip it and start
  // on five years, at index 2 instead of 1.
  const performances = { percentagePerformance3years: 0, percentagePerformance5years: -4 };
  const { fixture, element } = await render(FundAssetsPerf, { performances });
  const shown = async (period: string) => {
    fixture.componentRef.setInput('defaultDateUnit', period);
    await fixture.whenStable();
    const pressed = Array.from(element.querySelectorAll('input')).findIndex(({ checked }) => checked);
    // The second item is `undefined`, not `false`, when no `.amount` is rendered at all, which is
    // what the 0 percent case expects.
    return [pressed, element.querySelector('.amount')?.textContent.includes('-4')];
  };
  expect(await shown('one')).toEqual([1, undefined]);
  expect(await shown('five')).toEqual([2, true]);
  // The same input as in the first call gives another result: five years has a value and is
  // already selected, so a period without one does not move the selection.
  expect(await shown('one')).toEqual([2, true]);
});

it('the free wording of an asset class is explained as text', async () => {
  const otherAssetsClass = 'Bonds <b>A</b>';
  const { element } = await render(FundAssetsClass, { assetsClass: 'AUTRE', otherAssetsClass });
  element.querySelector('button')?.click();
  // The tooltip is searched in the whole document and awaited, as it need not be inside the
  // rendered element or there right after the click. Parsed as HTML, the wording would read "Bonds
  // A" and the check would fail.
  await vi.waitFor(() =>
    expect(document.querySelector('app-tooltip-content')?.textContent).toContain(otherAssetsClass),
  );
});

it.each([
  [3, '1234567', '3'],
  [8, '1234567', undefined],
  [null, '', undefined],
])('a risk level of %s shows the scale "%s" and marks %s', async (levelOfRisk, scale, marked) => {
  const { element } = await render(FundAssetsLevelOfRisk, { levelOfRisk });
  // Dropping all but the digits leaves the scale itself, so any digit added to the widget's
  // wording would break this check.
  expect(element.textContent.replace(/\D/g, '')).toBe(scale);
  expect(element.querySelector('b')?.textContent).toBe(marked);
});

describe('the donut', () => {
  const byAssetsClasses = [{ assetsClass: 'ACTION', fundIds: [1], amount: 100 }];

  // One boolean stands for each radio, so an empty array means that no grouping is offered. An
  // empty list of asset classes counts like an absent one.
  it.each([
    ['no list', {}, []],
    ['both lists', { byFcps: [fund()], byAssetsClasses }, [true, false]],
    ['no asset class', { byFcps: [fund()], byAssetsClasses: [] }, [true]],
    ['only asset classes', { byAssetsClasses }, [true]],
  ])('offers its groupings for %s', async (_, inputs, checked) => {
    const { element } = await render(FundDonut, inputs);
    expect(Array.from(element.querySelectorAll('input'), (radio) => radio.checked)).toEqual(checked);
  });
});

// Either decimal separator is accepted, so the locale does not matter. The character after the
// number must not be a digit, and after 12 not a separator either, which rules out 12.00.
it.each([
  [12.3456, /^12[.,]3456\D/],
  [12, /^12[^\d.,]/],
])('a unit value of %d shows its decimals and adds none', async (amount, text) => {
  const { element } = await render(FundAssets, {
    detail: fund({ levelOfRisk: 1, valuePart: { amount } }),
    showPerf: false,
  });
  expect(element.querySelector('app-fund-assets-value-part .amount')?.textContent).toMatch(text);
});
