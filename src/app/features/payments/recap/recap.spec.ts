/*
 * Checks the wording of the recap and of the ending by filling the store, rendering the component
 * and reading text keys out of the DOM. The samples are one plain plan and one tax-free plan,
 * combined as each case needs.
 */
import { TestBed } from '@angular/core/testing';
import type { TaxDeductibility } from '@core/models/payment-values';
import { render } from '@core/testing/test-app';
import { InvestmentStore } from '../data/investment-store';
import type { DemandProduct } from '../models/investment-demand';
import { catalogue, paidPlan, plan, setUpPayments } from '../testing/samples';
import { InvestmentEnding } from './investment-ending';
import { Recap } from './recap';

const PLAIN = paidPlan('pee', { money: 100 });
/**
 * Only `status: true` makes this plan count as tax-free for the consent label; `PLAIN` serves as
 * its counterpart.
 */
const TAX_FREE: DemandProduct = {
  ...paidPlan('per', { shares: 50 }),
  taxFreeType: { status: true, types: ['STANDARD'] },
};

beforeEach(setUpPayments);

describe('the recap', () => {
  // Number of tax-free plans against all plans: 0 of 1, 1 of 2, 1 of 1. The last one expects no
  // box.
  it.each([
    ['no', [PLAIN], 'certification.tax-free'],
    ['one', [PLAIN, TAX_FREE], 'certification.standard'],
    ['every', [TAX_FREE], undefined],
  ])('words its box for a payment where %s plan is tax-free', async (_, products, label) => {
    TestBed.inject(InvestmentStore).setCreateVoluntaryInvestmentDemand({ products });
    const { fixture, element } = await render(Recap);
    // Takes the first certification key in the text; without a match the optional chain gives
    // undefined, as the third case expects.
    expect(element.textContent.match(/certification\.[a-z-]+/)?.[0]).toBe(label);
    // A box that was just rendered is unticked, so the answer is false; with no box there is
    // nothing to accept and it is true.
    expect(fixture.componentInstance.certificationHasBeenChecked()).toBe(!label);
  });

  it('says that the account stays the same when the mandate is unknown', async () => {
    TestBed.inject(InvestmentStore).patchState({
      createVoluntaryInvestmentDemand: { products: [PLAIN] },
      paymentMode: {
        mode: 'MANDATE',
        creation: false,
        mandate: { id: '7', bban: '', bic: '', validityStartDate: '2026-01-05' },
      },
    });
    const { element } = await render(Recap);
    expect(element.textContent).toContain('payment-mode.same-account');
  });

  it.each([
    [['STANDARD'], 'Deducted'],
    [['STANDARD', 'MADELIN_LAW'], 'deductibility-tns.MADELIN_LAW'],
  ] as const)('words the deduction for a plan with %s, whatever others offer', async (types, label) => {
    // The first catalogue plan offers both types in every case, so the expected label must come
    // from the paid plan's own types.
    const paid = { ...TAX_FREE, taxFreeType: { status: true, types: [...types] } };
    const both = { status: true, types: ['STANDARD', 'MADELIN_LAW'] as TaxDeductibility[] };
    TestBed.inject(InvestmentStore).patchState({
      voluntaryInvestmentProducts: catalogue(
        plan({ taxFreeOpportunity: both }),
        plan({ id: paid.id, taxFreeOpportunity: paid.taxFreeType }),
      ),
      createVoluntaryInvestmentDemand: { products: [PLAIN, paid], taxFreeOpportunity: 'MADELIN_LAW' },
    });
    const { element } = await render(Recap);
    // The tax paragraph directly follows the plan's heading. Two plans are paid, yet one label is
    // expected, because the plain plan must show none.
    const labels = [...element.querySelectorAll('h4 + p')].map(({ textContent }) => textContent);
    expect(labels).toEqual([expect.stringContaining(label)]);
  });
});

describe('the ending', () => {
  it.each([
    ['a card payment', null, [PLAIN], ['page-name', 'received']],
    ['a demand under review', 'UNDER_REVIEW', [PLAIN], ['waiting']],
    ['a saved demand', 'SAVED', [PLAIN], ['greetings', 'greetings-succes']],
    ['no payment at all', null, [], ['page-name']],
  ] as const)('after %s', async (_, status, products, texts) => {
    TestBed.inject(InvestmentStore).patchState({
      status,
      createVoluntaryInvestmentDemand: { products: [...products] },
    });
    const { element } = await render(InvestmentEnding);
    // Leaves out the mail paragraph, the one that contains a `strong`, so the cases don't depend
    // on the user's address.
    const shown = [...element.querySelectorAll('h1, p:not(:has(strong))')];
    // Reduces each text key to its last part, so a key ending in ".waiting" is compared as
    // "waiting".
    expect(shown.map(({ textContent }) => textContent.trim().split('.').at(-1))).toEqual(texts);
  });
});
