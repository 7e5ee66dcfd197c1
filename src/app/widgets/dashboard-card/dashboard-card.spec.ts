/*
 * Renders whole cards and checks them from outside, through the icons, texts and links in the page
 * and the ids that the card emits. A helper renders each card, collects its clicks and hands back
 * small readers, so that most tests are a table of inputs and expected results. Cards are
 * clickable unless a test says otherwise.
 */
import { TestBed } from '@angular/core/testing';
import { PageStack } from '@core/navigation/page-stack';
import { provideTestApp, render } from '@core/testing/test-app';
import type { CardFooter, CardState, DashboardCard } from './dashboard-card';
import { DashboardCardComponent } from './dashboard-card-component';

/**
 * One mock serves all tests; a single test taps a route, which is what its exactly-once check
 * relies on.
 */
const forward = vi.fn();
const OUTSIDE: CardFooter = {
  redirect: true,
  navigationUrl: 'https://keeper.example/reply',
  actionLabel: 'Reply',
};

beforeEach(() => {
  // The session storage outlives a test, and one test below expects to find it without an entry.
  sessionStorage.clear();
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ texts: [{ key: 'translated' }] }),
      { provide: PageStack, useValue: { forward } },
    ],
  });
});

async function show(card: DashboardCard, clickableCard = true) {
  const { component, element } = await render(DashboardCardComponent, { card, clickableCard });
  const clicks: unknown[] = [];
  component.cardClick.subscribe((id) => clicks.push(id));
  // Keeps the page from following a tapped anchor. The listener sits on the outer element, so the
  // click handlers inside the card have already run when the event bubbles up to it.
  element.addEventListener('click', (event) => event.preventDefault());
  return {
    clicks,
    link: element.querySelector('a'),
    tap: (selector: string) => element.querySelector<HTMLElement>(selector)?.click(),
    texts: (selector: string) =>
      [...element.querySelectorAll(selector)].map((node) => node.textContent.trim()),
  };
}

it.each<[CardState | undefined, CardFooter, string[]]>([
  ['ANSWERED', {}, ['done', 'keyboard_arrow_right']],
  ['ANSWERED', { noFooterIcon: true }, ['keyboard_arrow_right']],
  ['NOT_ANSWERED_WITH_WARNING', {}, ['warning', 'keyboard_arrow_right']],
  ['NOT_ANSWERED_NO_WARNING', {}, ['access_alarm', 'keyboard_arrow_right']],
  ['CONSULT', {}, ['keyboard_arrow_right']],
  ['NOT_ANSWERABLE', {}, []],
  [undefined, {}, []],
])('state %s with footer %j shows the icons %j', async (state, footer, icons) => {
  // An icon is recognised by its text, and the order counts: the state's icon comes before the
  // chevron. The last two rows have no chevron, as those cards cannot be answered.
  expect((await show({ state, footer })).texts('app-icon')).toEqual(icons);
});

it.each<[string, CardFooter, boolean, string[], string | undefined]>([
  ['a clickable card emits its id', {}, true, ['7'], undefined],
  ['an outside link emits nothing', OUTSIDE, true, [], OUTSIDE.navigationUrl],
  ['a redirect without URL is an ordinary card', { redirect: true }, true, ['7'], undefined],
  ['a card that is not clickable ignores it', {}, false, [], undefined],
])('a tap: %s', async (_, footer, isClickable, ids, href) => {
  const { tap, clicks, link } = await show({ id: '7', footer }, isClickable);
  // The tap lands on the content, not on the shell, so an emitted id also shows that the click
  // bubbles up.
  tap('app-dashboard-card-content');
  expect([clicks, link?.href]).toEqual([ids, href]);
});

it('a card that is not clickable offers its action, unless it cannot be answered', async () => {
  (await show({ state: 'CONSULT', footer: { navigationUrl: 'funds' } }, false)).tap('button');
  expect(forward).toHaveBeenCalledExactlyOnceWith('funds');

  // The footer without redirectStorage has to go first: once "42" is stored, the check for null
  // could not pass any more.
  (await show({ state: 'CONSULT', footer: OUTSIDE }, false)).tap('a');
  expect(sessionStorage.getItem('ngx_cardRedirect')).toBeNull();
  (await show({ state: 'CONSULT', footer: { ...OUTSIDE, redirectStorage: '42' } }, false)).tap('a');
  expect(sessionStorage.getItem('ngx_cardRedirect')).toBe('42');

  expect((await show({ state: 'NOT_ANSWERABLE', footer: OUTSIDE }, false)).link).toBeNull();
});

it('shows a label only beside its value, and the indicators in a fixed order', async () => {
  const { texts } = await show({
    content: [
      { label: 'hidden', primaryValueXs: '12 €' },
      { label: 'hidden', showLabelXs: true, primaryValue: 'wide', secondaryValue: 'key' },
    ],
    footer: { primaryIndicator: 'd', additionalIndicator: 'c', defaultIndicator: 'b', warningIndicator: 'a' },
  });
  // The first line lacks showLabelXs and shows its value alone. The second has the flag but no
  // primaryValueXs, so just its secondary value remains, translated from "key". The indicators are
  // given from d to a and appear from a to d.
  expect(texts('p')).toEqual(['12 €', 'translated', 'a', 'b', 'c', 'd']);
});

it('the history card leaves its count untranslated and ignores its state', async () => {
  const { texts } = await show({
    operationHistoryTemplate: true,
    state: 'NOT_ANSWERABLE',
    content: [{ primaryValue: '4', label: 'key' }],
    footer: { actionLabel: 'key' },
  });
  // The label stays "key" here although a translation exists, while the same key in the footer
  // comes out as "translated".
  expect(texts('p')).toEqual(['4', 'key']);
  expect(texts('.operation-footer > *')).toEqual(['access_alarm', 'translated', 'keyboard_arrow_right']);
});
