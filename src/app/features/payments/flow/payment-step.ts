import { inject, Injectable } from '@angular/core';
import { EMPTY, filter, map, type Observable, of, switchMap, take, takeUntil } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import type { RegulatoryControls } from '@core/models/payment';
import { PageStack } from '@core/navigation/page-stack';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { createWrite } from '@core/page/create-write';
import { waitVisibly } from '@core/page/wait-visibly';
import { Texts } from '@design-system/formatters/texts';
import { ControlsFacade } from '@features/controls/public';
import { InvestmentUtils } from '../builders/investment-utils';
import { InvestmentFacade } from '../data/investment-facade';
import { allowsCard } from '../models/investment-method';
import type { PaymentModeOptions } from '../models/payment-mode';

/** Chooses the page that follows the amounts. Its streams complete without one when the payment cannot be made. */
@Injectable({ providedIn: 'root' })
export class PaymentStep {
  private readonly facade = inject(InvestmentFacade);
  private readonly controls = inject(ControlsFacade);
  private readonly notices = inject(PageNotificationHelper);
  private readonly texts = inject(Texts);

  afterAmounts(): Observable<string> {
    const getDemand = () => this.facade.getStateSnapshot().createVoluntaryInvestmentDemand;
    const confirmed = getDemand();
    return this.facade.waitForSchemes().pipe(
      // Otherwise the employee has confirmed more than what is left.
      filter(() => getDemand() === confirmed),
      switchMap(() =>
        this.needTaxDeductibility()
          ? of(VoluntaryPaymentRoute.TAX_DEDUCTIBILITY_FULL)
          : this.afterTaxQuestion(),
      ),
    );
  }

  afterTaxQuestion(): Observable<string> {
    // A recurring payment that is being changed keeps its mandate and passes no controls.
    if (this.facade.isEditVoluntaryInvestmentDemand()) return of(VoluntaryPaymentRoute.RECAP_FULL);
    return this.getModeOptions().pipe(
      switchMap((options) => {
        const { bankCardPaymentMode, mandatePaymentMode } = options.availablePaymentMode;
        if (!bankCardPaymentMode && !mandatePaymentMode) return this.refuse();
        const { periodicity } = this.facade.getStateSnapshot().createVoluntaryInvestmentDemand;
        return this.controls
          .loadControlsForPayment(
            this.facade.getTotalInvestmentAmount(),
            InvestmentUtils.getPeriodicityEnum(periodicity),
          )
          .pipe(map((required) => this.passControls(required, this.prepareMode(options))));
      }),
    );
  }

  /** Before only a new mandate is offered, asks again whether there is one: the first answer may be late or lost. */
  private getModeOptions(): Observable<PaymentModeOptions> {
    const options$ = this.facade.paymentModeOptions$.pipe(take(1));
    return options$.pipe(
      switchMap((options) =>
        options.availablePaymentMode.mandatePaymentMode && !this.facade.getStateSnapshot().hasUsableMandate
          ? this.facade.loadMandates().pipe(switchMap(() => options$))
          : of(options),
      ),
    );
  }

  private needTaxDeductibility(): boolean {
    const { products } = this.facade.getStateSnapshot().createVoluntaryInvestmentDemand;
    return this.facade.getTotalProductAmount(products.find(({ taxFreeType }) => taxFreeType?.status)) > 0;
  }

  /** Stores the mode where there is only one, and gives the payment step. */
  private prepareMode({
    hasPaymentModeMoreThanOneOption,
    hasOneOptionWithdrawal,
    availablePaymentMode,
  }: PaymentModeOptions): string {
    const { products } = this.facade.getStateSnapshot().createVoluntaryInvestmentDemand;
    // Above the card's maximum a plan for cards only cannot be paid, which the choice of modes explains.
    const isMandateRefused = hasOneOptionWithdrawal && products.some(({ cardOnly }) => cardOnly);
    if (hasPaymentModeMoreThanOneOption || isMandateRefused) return VoluntaryPaymentRoute.PAYMENT_MODE_FULL;
    if (hasOneOptionWithdrawal) {
      this.facade.updatePaymentMode(availablePaymentMode.mandatePaymentMode);
      return VoluntaryPaymentRoute.MANDATE_SELECTION_FULL;
    }
    this.facade.updatePaymentMode(availablePaymentMode.bankCardPaymentMode);
    return VoluntaryPaymentRoute.RECAP_FULL;
  }

  private passControls({ paymentOrigin, wealth, kyc }: RegulatoryControls, paymentStep: string): string {
    if (!paymentOrigin && !wealth && !kyc) return paymentStep;
    this.controls.updateFinalRouteToRedirect(paymentStep);
    return paymentOrigin || wealth
      ? VoluntaryPaymentRoute.PROVIDE_INFORMATION_FULL
      : VoluntaryPaymentRoute.IDENTITY_VERIFICATION_FULL;
  }

  /** Neither card nor withdrawal takes this payment: its recap could never be validated. */
  private refuse(): Observable<never> {
    const { investmentMethod, voluntaryInvestmentProducts } = this.facade.getStateSnapshot();
    const maximum = voluntaryInvestmentProducts.additionalInformation?.cardMaximumInvestment;
    if (allowsCard(investmentMethod) && maximum) {
      const cardMaxInvestment = this.texts.euros(maximum);
      this.notices.notifyMessage(
        this.texts.get('component.investment.product-choice.alerts.gt-max-card-blocking', {
          cardMaxInvestment,
        }),
      );
    } else {
      this.facade.notifySectionUnavailable({ navigateBack: false });
    }
    return EMPTY;
  }
}

/** The action of a page's button: it stays locked until the next page opens, and is abandoned when another one does. */
export function createGoToPaymentMode(choose: (step: PaymentStep) => Observable<string>): () => void {
  const step = inject(PaymentStep);
  const pages = inject(PageStack);
  const bus = inject(EventBus);
  return createWrite(
    () => choose(step).pipe(waitVisibly(bus), takeUntil(pages.opening$)),
    (address) => pages.forward(address),
  ).run;
}
