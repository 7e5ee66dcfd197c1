/*
 * Checks the fund list's product filter and the mobile container's view traces against a spied
 * event bus. `spyOnBus` sets up the test module and returns a reader of the published traces by
 * event type; each test calls it before rendering, so traces sent during initialisation are
 * recorded too.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp, render } from '@core/testing/test-app';
import { Select } from '@design-system/pickers/select';
import { createFundByFcp } from '@features/funds/public';
import { press, textsOf } from '../../testing/screen';
import { SavingCompositionContainerMobile } from './saving-composition-container-mobile';
import { SavingCompositionFund } from './saving-composition-fund';

const [one, two] = [1, 2].map((id) => createFundByFcp({ id, title: `Fund ${id}`, amount: id }));
/**
 * A function, so that each call gives a new Map: setting the same reference again would not count
 * as a changed input. The empty 'PER ' list is there to be left out of the filter.
 */
const byFund = () =>
  new Map([
    ['all', [one, two]],
    ['PEE ', [two]],
    ['PER ', []],
  ]);

function spyOnBus() {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  const publish = vi.spyOn(TestBed.inject(EventBus), 'publish');
  // Keeps the second argument of each `publish` call whose first argument matches, in call order.
  return (type: string) => publish.mock.calls.filter(([name]) => name === type).map(([, trace]) => trace);
}

describe('the savings by fund', () => {
  it('offers the groups that have funds, and starts again from all with new lists, without a trace', async () => {
    const published = spyOnBus();
    const { fixture, element } = await render(SavingCompositionFund, { composition: byFund() });
    const select = fixture.debugElement.query(By.directive(Select)).injector.get(Select);
    // `toMatchObject` also compares array lengths, so this proves that 'PER ' is absent. Keys keep
    // their trailing space, as value and as label.
    expect(select.items()).toMatchObject([{ value: 'all' }, { value: 'PEE ', label: 'PEE ' }]);

    select.control().setValue('PEE ');
    await fixture.whenStable();
    expect(textsOf(element, '.caps')).toEqual(['Fund 2']);

    fixture.componentRef.setInput('composition', byFund());
    await fixture.whenStable();
    expect(textsOf(element, '.caps')).toEqual(['Fund 1', 'Fund 2']);
    expect(select.control().value).toBe('all');
    // One trace for two changes of the control: the choice of 'PEE ' counts, the return to 'all'
    // does not.
    expect(published('ACTION')).toEqual([
      SavingTraceBuilder.createSavingMobileTrace(SavingTraceCode.SAVING_FUND_ACTION_PRODUCT_FILTER, 'PEE '),
    ]);
  });

  // The middle value is the index of the tab to press. 'fund' opens on tab 1, so 0 is pressed; an
  // unknown type opens on tab 0, so 1 is pressed.
  it.each([
    ['fund', 0, [SavingTraceCode.SAVING_FUND, SavingTraceCode.SAVING_PRODUCT]],
    ['anything', 1, [SavingTraceCode.SAVING_PRODUCT, SavingTraceCode.SAVING_FUND]],
  ])('opened as "%s", traces its first tab and then the other', async (type, other, codes) => {
    const published = spyOnBus();
    const { fixture, element } = await render(SavingCompositionContainerMobile, { type });
    press(element, '[role=tab]', other);
    await fixture.whenStable();
    expect(published('VIEW')).toEqual(codes.map((code) => SavingTraceBuilder.createSavingMobileTrace(code)));
  });
});
