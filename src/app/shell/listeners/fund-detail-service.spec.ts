/*
 * Checks the way from an event on the bus to the dialog call, with only the dialogs and the screen
 * size faked.
 */
import { TestBed } from '@angular/core/testing';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { FundDetailService } from './fund-detail-service';

// Siblings ['3102'] on desktop give the list ['3101', '3102'] and the side dialog; no siblings on
// a small screen give ['3101'] and the fund dialog.
it.each([
  { siblingIds: undefined, isDesktop: false, opens: 'showFundDialog', fundIds: ['3101'] },
  { siblingIds: ['3102'], isDesktop: true, opens: 'showSideNavDialog', fundIds: ['3101', '3102'] },
] as const)('a fund with siblings $siblingIds: $opens', ({ siblingIds, isDesktop, opens, fundIds }) => {
  const dialogs = { showFundDialog: vi.fn(), showSideNavDialog: vi.fn() };
  TestBed.configureTestingModule({
    providers: [
      { provide: DialogHelper, useValue: dialogs },
      { provide: MediaProvider, useValue: { isDesktop: () => isDesktop } },
    ],
  });
  // Creating the service subscribes it, so this must come before the publish.
  TestBed.inject(FundDetailService);
  TestBed.inject(EventBus).publish('OPEN_FUND_DETAIL', {
    id: '3101',
    label: 'Quillane Monétaire',
    ...(siblingIds && { siblingIds: [...siblingIds] }),
  });

  const datas: unknown = expect.objectContaining({ fundId: '3101', fundIds });
  const sheet: unknown = expect.objectContaining({ title: 'Quillane Monétaire', datas });
  // Comparing the whole call list also proves that the dialog opened exactly once.
  expect(dialogs[opens].mock.calls.map(([data]: unknown[]) => data)).toEqual([sheet]);
});
