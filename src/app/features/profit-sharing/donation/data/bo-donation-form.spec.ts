/*
 * Checks the donation form on its own, without rendering a component. `open` builds a form from
 * charity ids, a net amount and the products already in the reply. The cases cover the amounts
 * offered, selection, mode changes and the comparison with the stored gift.
 */
import type { BoPlaceProduct } from '../../models/bo-place';
import type { BoPlaceReplyProduct } from '../../models/bo-reply';
import { DonationType } from '../../models/bo-values';
import { BoDonationForm } from './bo-donation-form';

const { FREE, SOLIDARY_ROUNDED } = DonationType;

/**
 * Its id differs from that of the donation product, so its amount counts as entered elsewhere.
 */
const plan = (amount: number): BoPlaceReplyProduct => ({
  id: 'plan',
  funds: [{ investmentId: 'fund', amount }],
  charities: [],
});
const gift = (amount: number, donationType: DonationType): BoPlaceReplyProduct => ({
  id: 'charities',
  funds: [],
  charities: [{ id: 1, amount }],
  donationType,
});

function open(ids: number[], netPlacementAmount: number, ...products: BoPlaceReplyProduct[]) {
  const charities = ids.map((id) => ({ id, label: `Charity ${id}` }));
  const product: BoPlaceProduct = {
    id: 'charities',
    title: '',
    displayableLabel: '',
    funds: [],
    charities,
    shareHolding: false,
  };
  return new BoDonationForm(product, { products }, { netPlacementAmount });
}

describe('BoDonationForm', () => {
  // The stored gift of 3 belongs to the product itself and must not reduce what is available. In
  // the second row 4512.89 less 692.89 is 3820, already a multiple of ten, so a full 10 is offered
  // and 3810 remains. The last row is overspent and stops at 0.
  it.each([
    [1234.56, 0, 4.56, 1230],
    [4512.89, 692.89, 10, 3810],
    [7, 0, 1, 6],
    [0.8, 0, 0.8, 0],
    [100, 120, 0, 0],
  ])('of %d with %d placed offers %d and leaves %d', (net, placed, solidary, remaining) => {
    const form = open([1], net, plan(placed), gift(3, FREE));
    expect([form.solidaryRoundedAmount, form.remainingBonus]).toEqual([solidary, remaining]);
  });

  it('keeps an only charity selected through both modes', () => {
    const form = open([1], 1234.56);
    expect(form.selectedDonation()?.id).toBe(1);
    form.changeType(SOLIDARY_ROUNDED);
    expect(form.replyCharities).toEqual([{ id: 1, amount: 4.56 }]);
    form.changeType(FREE);
    expect([form.replyCharities, form.selectedDonation()?.id, form.isChanged]).toEqual([[], 1, false]);
  });

  // Selecting the second line clears the 20.2 of the first, so the total falls from 120.3 to
  // 100.1.
  it('withdraws a stored gift when another charity is selected', () => {
    const form = open([1, 2], 500, plan(100.1), gift(20.2, FREE));
    expect([form.selectedDonation()?.id, form.totalEntered, form.isChanged]).toEqual([1, 120.3, false]);
    form.select(form.lines[1]);
    expect([form.replyCharities, form.totalEntered, form.isChanged]).toEqual([[], 100.1, true]);
  });

  // Here 1234.56 less 2 leaves 1232.56, hence 2.56 against the stored 4.56.
  it('counts a solidary amount recomputed on opening as a change', () => {
    const form = open([1, 2], 1234.56, plan(2), gift(4.56, SOLIDARY_ROUNDED));
    expect([form.replyCharities, form.isChanged]).toEqual([[{ id: 1, amount: 2.56 }], true]);
  });
});
