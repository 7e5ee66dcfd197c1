/*
 * Checks, for both kinds of dialog, that repeated requests lead to one sheet with a tidied list of
 * funds.
 */
import { TestBed } from '@angular/core/testing';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { MediaProvider } from '@core/context/media-provider';
import { provideTestApp } from '@core/testing/test-app';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { NEVER } from 'rxjs';
import { FundSheetOpener } from './fund-sheet-opener';

it.each([
  [false, 'showFundDialog'],
  [true, 'showSideNavDialog'],
] as const)(
  'on a desktop: %s, a double tap opens one sheet by %s, each fund once in it',
  async (isDesktop, opens) => {
    TestBed.configureTestingModule({ providers: [provideTestApp()] });
    vi.spyOn(TestBed.inject(MediaProvider), 'isDesktop').mockReturnValue(isDesktop);
    // NEVER does not emit, so the sheet counts as open until the test ends.
    const show = vi.spyOn(TestBed.inject(DialogHelper), opens).mockReturnValue(NEVER);
    const open = (fundId: number) =>
      TestBed.inject(FundSheetOpener).open('Fund', {
        fundId,
        fundIds: [2, 0, 1, 2],
        fundOrigin: FundSheetOrigin.BO,
      });

    open(1);
    open(1);
    // Id 0 is dropped before it becomes a request, so it does not cancel the pending one.
    open(0);
    // The dialog's code is imported on demand, so the call comes later.
    await vi.waitFor(() => expect(show).toHaveBeenCalled(), { timeout: 5000 });
    expect(show.mock.calls).toHaveLength(1);
    expect(show.mock.calls[0]?.[0]).toMatchObject({ title: 'Fund', datas: { fundId: 1, fundIds: [2, 1] } });
  },
);
