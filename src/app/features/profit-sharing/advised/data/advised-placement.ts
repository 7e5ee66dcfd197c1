import { computed, inject, Injectable } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { combineLatest, filter, map, type Observable, switchMap, take } from 'rxjs';
import { ApiProvider } from '@core/api/api-provider';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { AmountHelper } from '@core/helpers/amount-helper';
import { AdviceFacade, AdvicePendingKey, type AdvisedOrder } from '@features/advice/public';
import { BoPlaceFormValidationHelper } from '../../builders/bo-place-form-validation-helper';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import { BoFacade } from '../../data/bo-facade';
import type { BoPlaceReplyFund } from '../../models/bo-reply';
import { injectAdvisedProduct } from './advised-product';

/** The distribution shown before an amount is typed is computed on this one. */
const NOMINAL_AMOUNT = 100;
const CALLS = [
  AdvicePendingKey.createProfitSharingAdvice,
  AdvicePendingKey.updateProfitSharingAdvice,
  AdvicePendingKey.createProfitSharingAdvisedOrders,
];

const euros = (value: number) => ({ value, currencyCode: 'EUR' });

const toReplyFund = ({ fundId, fundIdPrefix, amount, adviceId }: AdvisedOrder): BoPlaceReplyFund => ({
  id: Number(fundId),
  investmentId: fundIdPrefix,
  amount,
  adviceId,
});

/** From an advice on the selected plan to its funds in the reply. The advice store reports the failures. */
@Injectable()
export class AdvisedPlacement {
  private readonly adviceFacade = inject(AdviceFacade);
  private readonly boFacade = inject(BoFacade);
  private readonly calls = inject(ApiProvider);
  private readonly notices = inject(PageNotificationHelper);
  private readonly rules = inject(BoPlaceFormValidationHelper);
  private readonly plan = injectAdvisedProduct();
  private readonly reply = toSignal(this.boFacade.getBoPlaceReply$);
  private readonly boAmount = toSignal(this.boFacade.boAmount$);

  readonly project = toSignal(this.adviceFacade.selectCurrentProject$);
  readonly advice = toSignal(this.adviceFacade.selectCurrentProfitSharingAdvice$);
  readonly isPending = toSignal(
    combineLatest(CALLS.map((key) => this.calls.isPending(key))).pipe(map((flags) => flags.includes(true))),
    { requireSync: true },
  );
  /** What the other products leave of the invested part, if that is known. */
  readonly netAmount = computed(() => {
    const invested = this.boAmount()?.netPlacementAmount;
    const elsewhere = BoPlaceUtils.getTotalEnteredElsewhere(this.reply(), this.plan.product.id);
    return invested === undefined ? undefined : AmountHelper.sum([invested, -elsewhere]);
  });
  /** The API refuses a reply with two exclusive plans, advised or not. */
  readonly exclusionError = computed(() => {
    const place = this.boFacade.getBoPlace();
    return place ? this.rules.checkExclusionErrors(place, this.plan.product, this.reply()) : undefined;
  });

  /** Empties the plan and asks for a new advice. */
  requestAdvice(): void {
    const [projectId, profitSharingId] = [this.project()?.id, this.boFacade.getBo()?.profitSharingId];
    this.plan.resetAdvice();
    this.adviceFacade.createProfitSharingAdvice({
      projectId,
      profitSharingId,
      investmentAmount: euros(NOMINAL_AMOUNT),
    });
  }

  /** Starts at once. Emits when the orders for that amount are the plan's funds; stays silent after a failure. */
  place(amount: number): Observable<void> {
    const { adviceFacade, plan } = this;
    plan.resetAdvice();
    adviceFacade.updateProfitSharingAdvice({ investmentAmount: euros(amount) });
    return adviceFacade.updateProfitSharingAdviceSuccessAction$.pipe(
      switchMap(() => {
        adviceFacade.createProfitSharingAdvisedOrders();
        return adviceFacade.createProfitSharingAdvisedOrdersSuccessAction$;
      }),
      switchMap(() => adviceFacade.ordersByProductId$(plan.product.id)),
      take(1),
      filter((orders) => {
        if (!orders.length) this.notices.tryLater();
        return orders.length > 0;
      }),
      map((orders) => this.boFacade.updateReplyProduct(plan.product, { funds: orders.map(toReplyFund) })),
    );
  }
}
