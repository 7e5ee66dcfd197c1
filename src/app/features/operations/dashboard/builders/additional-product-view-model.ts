/*
 * Keeps the products with one given id and turns each into the same card, made of translation keys
 * and a configured link. Nothing but the id is read, so a product listed twice gives two equal
 * cards, and a list without that id gives none.
 */
import { AppEnvironment } from '@core/config/app-environment';
import { AdditionalProductId } from '@core/models/aggregation-values';
import type { AdditionalProduct } from '@core/models/distribution';
import type { AdditionalProductCard } from '../models/dashboard-cards';

const KEY = 'component.distribution.additional-product.brenvick';

export class AdditionalProductViewModel {
  static buildAdditionalProductCards(products: readonly AdditionalProduct[]): AdditionalProductCard[] {
    return products
      .filter(({ id }) => id === AdditionalProductId.BRENVICK)
      .map(() => ({
        icon: 'tq5:eurohand',
        title: `${KEY}.title`,
        descriptionItems: [{ value: `${KEY}.description` }],
        additionalInfoItems: [{ value: `${KEY}.additional-info` }],
        actionLabel: `${KEY}.action`,
        navigationUrl: AppEnvironment.config.links.brenvick,
        navigationUrlTarget: '_self',
        redirect: true,
      }));
  }
}
