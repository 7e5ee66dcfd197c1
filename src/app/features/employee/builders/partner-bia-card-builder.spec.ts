/*
 * Checks which contracts lead to a card, how they are grouped and worded, and which cards offer an
 * action. Contracts come from small helpers, and the clock is fixed because availability is judged
 * against today. The test texts are short words, so each expected line shows which of them were
 * chosen and joined.
 */
import { TestBed } from '@angular/core/testing';
import type { PartnerContract } from '@core/models/employee-details';
import { provideTestApp } from '@core/testing/test-app';
import { PartnerBiaCardBuilder } from './partner-bia-card-builder';

const bia = {
  'pending-title': 'From {{date}}',
  info: 'Invest',
  'info-no-compulsory-contributions': 'Name',
  'info-your-product': 'plan',
  'info-your-products': 'plans',
  'info-your-products-and': 'and',
};
/**
 * The card for forms to fill in has the translation key itself as its title, whereas pending cards
 * have finished text.
 */
const TO_FILL = 'page.profile.bia.title';

const contract = (product: string, code: string, availabilityDate?: string): PartnerContract => ({
  id: product,
  accountManagerCompany: { code: 'BRQ' },
  displayableProductCode: product,
  displayableProductLabel: product,
  affiliationForm: { status: { code, availabilityDate } },
});
const pending = (product: string, day?: string) => contract(product, 'PENDING_AFFILIATION', day);
const open = (product: string, day?: string) => contract(product, 'NOT_COMPLETED', day);
const compulsory = (one: PartnerContract) => ({ ...one, compulsoryContributions: true });

beforeEach(() => {
  // The time has no zone and is therefore local, which makes today 2026-06-15 wherever the tests
  // run.
  vi.setSystemTime('2026-06-15T12:00:00');
  TestBed.configureTestingModule({
    providers: [provideTestApp({ texts: [{ page: { profile: { bia } } }] })],
  });
});
// The fake clock would otherwise stay on for later tests.
afterEach(() => vi.useRealTimers());

// A day equal to today still counts, and the repeated A is named once. In the last two rows the
// card for C follows the last pending group: B, without compulsory contributions, gives "Name",
// while A alone gives "Invest". The row with August before July also shows that groups keep the
// order of the contracts.
it.each<[string, PartnerContract[], string[]]>([
  ['a day that has passed', [pending('A', '2026-06-14'), open('B', '2026-06-14')], []],
  [
    'another insurer or status',
    [{ ...open('A'), accountManagerCompany: { code: 'BRV' } }, contract('B', 'COMPLETED')],
    [],
  ],
  ['no day', [pending('A'), open('B')], [`${TO_FILL}: Name plan B`]],
  [
    'one day',
    ['A', 'B', 'A', 'C'].map((product) => pending(product, '2026-06-15')),
    ['From 15/06/2026: Name plans A, B and C'],
  ],
  [
    'compulsory contributions on the first day',
    [open('C'), compulsory(pending('A', '2026-08-01')), pending('B', '2026-07-01')],
    ['From 01/08/2026: Invest plan A', 'From 01/07/2026: Name plan B', `${TO_FILL}: Name plan C`],
  ],
  [
    'compulsory contributions on the last day',
    [open('C'), compulsory(pending('A', '2026-08-01'))],
    ['From 01/08/2026: Invest plan A', `${TO_FILL}: Invest plan C`],
  ],
])('builds the cards of contracts with %s', (_, contracts, expected) => {
  const cards = TestBed.inject(PartnerBiaCardBuilder).buildCards(contracts);
  expect(cards.map(({ header, content }) => `${header?.title}: ${content?.[0]?.label}`)).toEqual(expected);
});

it('offers an action only for a form that can be filled in', () => {
  const cards = TestBed.inject(PartnerBiaCardBuilder).buildCards([pending('A', '2026-08-01'), open('B')]);
  expect(cards.map(({ state, footer }) => [state, !!footer?.navigationUrl])).toEqual([
    ['NOT_ANSWERABLE', false],
    ['NOT_ANSWERED_NO_WARNING', true],
  ]);
});
