/*
 * Checks when the delete overlay opens, and that a fund name containing markup is displayed
 * literally.
 */
import { TestBed } from '@angular/core/testing';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp, render } from '@core/testing/test-app';
import { FundFacade } from '../../data/fund-facade';
import { createFundByFcp, FundByFcp } from '../../models/fund-by-fcp';
import { PageDeleteFundAlert } from './page-delete-fund-alert';

const texts = { component: { 'fund-alert-delete': { content: 'Stop watching <b>{{fundLabel}}</b>' } } };

async function askToDelete(fund: FundByFcp | undefined): Promise<HTMLElement> {
  // Stubs, so that the overlay can open its dialog even where the test DOM lacks these methods.
  Object.assign(HTMLDialogElement.prototype, { showModal: vi.fn(), close: vi.fn() });
  TestBed.configureTestingModule({
    providers: [provideTestApp({ texts: [texts] })],
  });
  // Rendering comes first because the component subscribes in its constructor. The fund is stored
  // before the event, which makes the component read the store at once.
  const { fixture, element } = await render(PageDeleteFundAlert);
  TestBed.inject(FundFacade).setFundDetailByFcp(fund);
  TestBed.inject(EventBus).publish('ALERT_DELETE');
  await fixture.whenStable();
  return element;
}

describe('PageDeleteFundAlert', () => {
  it.each([
    ['no fund', undefined],
    ['a fund without an alert', createFundByFcp({ id: 1, title: 'A', fundAlertOption: { fundId: 1 } })],
  ])('stays closed with %s stored', async (_, fund) => {
    expect((await askToDelete(fund)).querySelector('dialog')).toBeNull();
  });

  it('names the fund as text, not as markup', async () => {
    const fundAlertOption = { fundId: 1, alert: { id: 7, status: 'ACTIVE' as const } };
    // Unescaped, the name would be parsed and its text would read "A & B", without the tags.
    const element = await askToDelete(createFundByFcp({ id: 1, title: '<i>A</i> & B', fundAlertOption }));
    expect(element.querySelector('b')?.textContent).toBe('<i>A</i> & B');
  });
});
