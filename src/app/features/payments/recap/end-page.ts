import { Component, inject } from '@angular/core';
import { RateStoreHelper } from '@core/device/rate-store-helper';
import { EventBus } from '@core/events/event-bus';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { StepTracer } from '../flow/step-tracer';
import { InvestmentEnding } from './investment-ending';

declare module '@core/events/app-events' {
  interface AppEvents {
    EXIT_PAYMENT_ENDING: undefined;
  }
}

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

    // The bar stays hidden; its exit event makes the phone's back button do what the close button does.
    inject(BreadcrumbStore).setBreadcrumb(header({ back: false, exitEvent: 'EXIT_PAYMENT_ENDING' }));
    const bus = inject(EventBus);
    onEachVisit(() => bus.of('EXIT_PAYMENT_ENDING')).subscribe(() => this.goBack());
  }

  protected goBack(): void {
    this.rateStore.showRateStorePopin();
    void this.pages.root(SavingRoute.ROOT);
  }
}
