import { BoPlaceCharity, BoPlaceProduct, ID_CHARITIES } from '../models/bo-place';
import type { BoTexts } from './bo-texts';

/** The charities as one more product; none without charities. */
export function buildDonationProduct(
  charities: readonly BoPlaceCharity[],
  texts: BoTexts,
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
