import { inject } from '@angular/core';
import { AdviceFacade } from '@features/advice/public';
import { boAddress, type BoStep } from '../../builders/bo-address';
import { BoFacade } from '../../data/bo-facade';

/** The plan that the advice pages are about. Their routes make sure that one is selected. */
export function injectAdvisedProduct() {
  const boFacade = inject(BoFacade);
  const adviceFacade = inject(AdviceFacade);
  const product = boFacade.getSelectedProduct();
  if (!product) throw new Error('No product is selected');
  return {
    product,
    addressOf: (step: BoStep): string => boAddress(step, !!boFacade.getBo()?.mandatory),
    /** Forgets the plan's advised orders and empties it in the reply. */
    resetAdvice: (): void => {
      adviceFacade.deleteProfitSharingAdviceOrdersByProductId(product.id);
      boFacade.updateReplyProduct(product, { funds: [] });
    },
  };
}
