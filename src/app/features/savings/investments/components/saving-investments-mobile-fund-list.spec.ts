/*
 * Renders the fund list over a composition built from fund lines and a plan with 3 euros of cash,
 * then checks its rows, taps and donut dialog. The cases share `show`, which configures the test
 * bed, renders the component and returns its element with spies on the event bus and the sheet
 * opener.
 */
import { TestBed } from '@angular/core/testing';
import dayjs from 'dayjs';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp, render } from '@core/testing/test-app';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { createFundByFcp, FundByFcp } from '@features/funds/public';
import { FundSheetOpener } from '@features/funds/public-ui/fund-sheet-opener';
import { createSavingComposition } from '../../composition/models/saving-composition';
import { euros, plan, savingOf } from '../../testing/records';
import { press, textsOf } from '../../testing/screen';
import { SavingInvestmentsMobileFundList } from './saving-investments-mobile-fund-list';

/**
 * Id 0 is what denies this line a link. It is given neither shares nor a gain, so it adds a row in
 * euros but none in shares.
 */
const ACCOUNT = createFundByFcp({ id: 0, title: 'Account', amount: 50 });
const FUND = createFundByFcp({ id: 4, title: 'Fund', amount: 10, shares: 2, gainOrLoss: -1 });

/**
 * The spies can follow the render because they replace methods on the injected instances, which
 * the component calls only on a tap. `openLine` is stubbed, while `publish` still runs.
 */
async function show(byFcp: FundByFcp[], inputs: object = {}) {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  const products = savingOf([plan('PEE', [], { cashAmount: euros(3) })]).items;
  const composition = createSavingComposition({ byFcp, products });
  const { element } = await render(SavingInvestmentsMobileFundList, { composition, ...inputs });
  return {
    element,
    publish: vi.spyOn(TestBed.inject(EventBus), 'publish'),
    openLine: vi.spyOn(TestBed.inject(FundSheetOpener), 'openLine').mockReturnValue(),
  };
}

describe('the fund list of a plan', () => {
  // In euros both lines have an amount, which makes 2 rows, and the gain of -1 adds a third. In
  // shares only the fund has a quantity, so 1 row is left.
  it.each([
    [{}, 2],
    [{ showGainOrLoss: true }, 3],
    [{ showShares: true }, 1],
  ])('with %o shows %i rows, and no link for the blocked account', async (inputs, rows) => {
    const { element } = await show([ACCOUNT, FUND], inputs);
    expect(textsOf(element, 'dd')).toHaveLength(rows);
    expect(textsOf(element, 'app-link')).toHaveLength(1);
  });

  it('on a past day traces a tap, opens no sheet, and dates the donut', async () => {
    const showAt = dayjs('2024-03-05');
    const { element, publish, openLine } = await show([FUND], { showAt, enableFundLink: false });
    press(element, 'app-paragraph');
    expect(publish).toHaveBeenCalledExactlyOnceWith('ACTION', expect.anything());
    expect(openLine).not.toHaveBeenCalled();

    const showDialog = vi.spyOn(TestBed.inject(DialogHelper), 'showClosableDialog');
    press(element, 'app-button button');
    expect(showDialog.mock.lastCall?.[0].subtitleParams).toEqual({ archiveDate: showAt.format('L') });
  });

  it('shows nothing without funds, not even the cash', async () => {
    const { element } = await show([], { hideFundsHeader: true });
    expect(element.children).toHaveLength(0);
  });
});
