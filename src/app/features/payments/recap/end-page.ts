/*
 * Wraps the shared ending of a payment in a page and decides where leaving it leads. Its own
 * button and the handler given to `onEndingBack` both run `goBack`, so either way out asks for the
 * rating popin and then makes the savings page the root.
 */
import { Component, inject } from '@angular/core';
import { RateStoreHelper } from '@core/device/rate-store-helper';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { onEndingBack } from '@widgets/ending/on-ending-back';
import { StepTracer } from '../flow/step-tracer';
import { InvestmentEnding } from './investment-ending';

@Component({
  selector: 'app-voluntary-payment-end-page',
  imports: [InvestmentEnding],
  template: '<app-investment-ending (goBack)="goBack()" />',
})
export class EndPage {
  private readonly pages = inject(PageStack);
  private readonly rateStore = inject(RateStoreHelper);

  constructor() {
    inject(StepTracer).view('INVESTMENT_INVESTMENT_ENDING_PUNCTUAL', 'INVESTMENT_INVESTMENT_ENDING_RECURING');
    onEndingBack(() => this.goBack());
  }

  protected goBack(): void {
    this.rateStore.showRateStorePopin();
    void this.pages.root(SavingRoute.ROOT);
  }
}
