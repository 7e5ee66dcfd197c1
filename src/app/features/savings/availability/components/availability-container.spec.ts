/*
 * Checks the rendered availability page body in app mode, from its inputs to the traces and slices
 * that result. One set of cases presses the last tab and compares the published views; the other
 * varies the retirement amount and reads the slice names. Translations in traces are replaced by
 * their keys.
 */
import { TestBed } from '@angular/core/testing';
import { SavingTraceBuilder, type SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { ContextProvider } from '@core/context/context-provider';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp, render } from '@core/testing/test-app';
import { press, textsOf } from '../../testing/screen';
import type { AvailabilityDetail } from '../models/availability';
import { AvailabilityContainer } from './availability-container';

/**
 * One group without lines is enough for a tab, since only the number of groups decides whether a
 * detail counts as empty.
 */
const detail = (available: boolean): AvailabilityDetail => ({
  available,
  availabilitiesByDate: [
    { savingAmount: 5, availabilitiesByFunds: [], availabilitiesByProduct: [], selectedAvailabilities: [] },
  ],
});
const tabTrace = (code: SavingTraceCode) =>
  SavingTraceBuilder.createSavingMobileTrace(code, 'toutes vos disponibilites');

describe('the availability page’s body', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [provideTestApp(), { provide: TraceTranslate, useValue: { instant: (key: string) => key } }],
    });
    // Views are traced in the app only, so without this flag the first test would collect nothing.
    TestBed.inject(ContextProvider).isAppMobile = true;
  });

  it.each<[AvailabilityDetail | undefined, SavingTraceCode[]]>([
    [detail(true), ['SAVING_AVAILABILITY_AVAILABLE', 'SAVING_AVAILABILITY_BLOCKED']],
    [undefined, ['SAVING_AVAILABILITY_AVAILABLE']],
  ])('traces the locked tab by its position (%#)', async (availableAssetsDetail, codes) => {
    // The subscription comes before the rendering, because the first view is published while the
    // component initialises.
    const views: unknown[] = [];
    TestBed.inject(EventBus)
      .of('VIEW')
      .subscribe((trace) => views.push(trace));
    const { element, fixture } = await render(AvailabilityContainer, {
      availableAssetsDetail,
      blockedAssetsDetail: detail(false),
    });
    // The last tab is pressed. With two tabs that is the locked one and adds a second view; with
    // the locked tab alone it is the tab already open, and just the initial view is expected.
    press(element, '[role=tab]', codes.length - 1);
    await fixture.whenStable();
    expect(element.querySelector('app-availability-summary')).not.toBeNull();
    expect(views).toEqual(codes.map(tabTrace));
  });

  it.each([
    [0, ['available-title', 'locked-title']],
    [3, ['available-title', 'locked-company-title', 'locked-retired-title']],
  ])('with %i euros locked for retirement draws the slices %j', async (lockedRetiredAmount, slices) => {
    const availability = {
      availableSavingAmount: 1,
      lockedInSavingAmount: 5,
      lockedCompanyAmount: 2,
      lockedRetiredAmount,
    };
    const { element } = await render(AvailabilityContainer, { availability });
    const names = Array.from(element.querySelectorAll('path[role=img]'), (path) =>
      path.getAttribute('aria-label'),
    );
    // With 0 for retirement the 5 locked euros are one slice; with 3 they appear as 2 and 3, and
    // the locked title is no longer among the drawn paths.
    expect(names).toEqual(slices.map((slice): unknown => expect.stringContaining(slice)));
    expect(textsOf(element, '[role=tab]')).toEqual([]);
  });
});
