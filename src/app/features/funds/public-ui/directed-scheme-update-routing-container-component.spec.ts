/*
 * Drives the directed scheme screen through its radios, checkbox and footer, against a fake HTTP
 * backend. `open` prepares the context, renders the screen and answers its first load, then
 * returns helpers that query the live DOM. The tests follow the choice, the consent and the update
 * request through success, failure and cancelling.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ContextProvider } from '@core/context/context-provider';
import { provideTestApp, render } from '@core/testing/test-app';
import { DirectedSchemeFacade } from '../directed-schemes/data/directed-scheme-facade';
import type { DirectedSchemeRecord } from '../directed-schemes/models/directed-scheme';
import { schemeRecord } from '../testing/records';
import { DirectedSchemeUpdateRoutingContainerComponent } from './directed-scheme-update-routing-container-component';

/**
 * The subscribed scheme "a" is the one checked at the start, so index 1 picks "b" and index 2
 * picks "c".
 */
const SCHEMES = [schemeRecord('a', { subscribed: true }), schemeRecord('b'), schemeRecord('c')];

async function open(items: DirectedSchemeRecord[], isAppMobile = true) {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '1-2-3' })] });
  // Set before the render, because the component reads the kind of device once, while it is
  // created. The product must be selected by then too, as the screen does not select one itself.
  TestBed.inject(ContextProvider).isAppMobile = isAppMobile;
  TestBed.inject(DirectedSchemeFacade).selectProduct({ code: 'PER' });
  const http = TestBed.inject(HttpTestingController);
  const { fixture, element } = await render(DirectedSchemeUpdateRoutingContainerComponent);
  const answerLoad = async () => {
    // `expectOne` fails unless exactly one GET is pending, so a second call also proves that the
    // list was requested again.
    http.expectOne({ method: 'GET' }).flush({ items });
    await fixture.whenStable();
  };
  await answerLoad();
  const all = (selector: string) => [...element.querySelectorAll<HTMLInputElement>(selector)];
  return {
    all,
    answerLoad,
    // `match` takes the requests it returns off the pending list, so a later call sees just the
    // newer ones.
    updates: () => http.match({ method: 'PATCH' }),
    checked: (type: string) => all(`[type=${type}]`).map(({ checked }) => checked),
    click: async (selector: string, index = 0) => {
      all(selector)[index]?.click();
      await fixture.whenStable();
    },
  };
}

describe('the directed scheme screen', () => {
  beforeEach(() => {
    Element.prototype.scrollIntoView = vi.fn();
  });

  it('withdraws the consent when another scheme is chosen, and accepts a new one at once', async () => {
    const { click, checked, updates, all } = await open(SCHEMES);
    await click('[type=radio]', 1);
    await click('[type=checkbox]');
    expect(checked('checkbox')).toEqual([true]);

    await click('[type=radio]', 2);
    expect(checked('checkbox')).toEqual([false]);
    await click('footer button');
    // Without consent, the footer button sends nothing and shows one error. Ticking the box is
    // then enough, with no need to choose the scheme again.
    expect(updates()).toEqual([]);
    expect(all('.tq5-error-color')).toHaveLength(1);

    await click('[type=checkbox]');
    await click('footer button');
    expect(updates().map(({ request }) => request.url.split('/').at(-1))).toEqual(['c']);
  });

  it('offers the same scheme again after a failed update', async () => {
    const { click, updates, all } = await open(SCHEMES);
    await click('[type=radio]', 1);
    await click('[type=checkbox]');
    await click('footer button');
    updates()[0]?.flush(null, { status: 500, statusText: 'Error' });
    await vi.waitFor(() => expect(all('footer button')).toEqual([]));

    // A click on a radio that is still checked fires no change event. The footer therefore returns
    // only if the failed update has also cleared the choice.
    await click('[type=radio]', 1);
    expect(all('footer button')).toHaveLength(1);
  });

  it('lets only the chosen scheme and those that cannot be chosen change their date', async () => {
    const { all } = await open([...SCHEMES.slice(0, 2), schemeRecord('open', { managementType: 'OPEN' })]);
    // In order: "a" is the current choice, "b" could be chosen but is not, and the open one cannot
    // be chosen. The last has no radio, hence two radios for three schemes.
    expect(all('dd button').map(({ disabled }) => disabled)).toEqual([false, true, false]);
    expect(all('[type=radio]')).toHaveLength(2);
  });

  it('has a header outside the phone app, and a footer that drops the choice', async () => {
    const { click, checked, answerLoad, all } = await open(SCHEMES, false);
    expect(all('h1')).toHaveLength(1);
    await click('[type=radio]', 1);
    await click('footer button.outline');
    // Cancelling asks the server for the schemes again. Once they arrive, "a" is checked as at the
    // start and the footer is gone.
    await answerLoad();
    expect(checked('radio')).toEqual([true, false, false]);
    expect(all('footer')).toEqual([]);
  });
});
