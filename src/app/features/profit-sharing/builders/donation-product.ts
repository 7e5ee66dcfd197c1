/*
 * Wraps the charities in a product of their own, so that lists of plans can show them too. Its
 * fund list stays empty, which keeps it out of the plans in request bodies.
 */
import type { Texts } from '@design-system/formatters/texts';
import { BoPlaceCharity, BoPlaceProduct, ID_CHARITIES } from '../models/bo-place';

/** The charities as one more product; none without charities. */
export function buildDonationProduct(
  charities: readonly BoPlaceCharity[],
  texts: Texts,
): BoPlaceProduct | undefined {
  if (!charities.length) return undefined;
  const title = texts.get('component.transaction.bo.donation.title');
  return {
    id: ID_CHARITIES,
    title,
    displayableLabel: title,
    titleIcon: 'tq5:donation',
    funds: [],
    charities,
    shareHolding: false,
  };
}
