import type { Products } from '@core/models/saving';
import { SavingDonutBuilder } from '../builders/saving-donut-builder';
import { SavingFactory } from '../builders/saving-factory';
import { SavingApiActions } from './saving-slice';

/** The keys under which `ApiProvider` reports the two loads as pending. */
export const SavingPendingKey = { PRODUCTS: 'saving/products', INVESTMENTS: 'saving/investments' } as const;

/** The action for an answer of the products route, whether the effect or the saving store asked. */
export function productsLoaded(answer: Products) {
  const outside = answer.additionalInformation?.externalAmounts;
  return SavingApiActions.productsLoadSuccess({
    savingDetail: SavingFactory.buildDetail(answer),
    externalTotalAmount: outside?.total?.value,
    externalTotalGainOrLossAmount: outside?.gainsOrLosses?.value,
    externalSavingByProductDonut: SavingDonutBuilder.buildSavingByProductDonut(answer, true),
    externalSavingByAccountManagerDonut: SavingDonutBuilder.buildSavingByAccountManagerDonut(answer, true),
  });
}
