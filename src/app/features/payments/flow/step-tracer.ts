/*
 * Publishes the view events of the payment steps, choosing between a one-time and a recurring
 * code. The method is read from the facade's snapshot at each call, so a step has to store it
 * before tracing.
 */
import { inject, Injectable } from '@angular/core';
import { InvestmentTraceBuilder, InvestmentTraceCode } from '@core/analytics/catalogue/investment-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { EventBus } from '@core/events/event-bus';
import { InvestmentFacade } from '../data/investment-facade';

/** The views of the steps, most of which have one trace for a one-time payment and one for a recurring one. */
@Injectable({ providedIn: 'root' })
export class StepTracer {
  private readonly bus = inject(EventBus);
  private readonly facade = inject(InvestmentFacade);

  /**
   * With one code given, `recurring` takes the same value; the trace still carries the `isOneTime`
   * flag.
   */
  view(
    oneTime: InvestmentTraceCode,
    recurring = oneTime,
    { isAppMobile = true, product }: { isAppMobile?: boolean; product?: string } = {},
  ): void {
    const isOneTime = this.isOneTime();
    this.bus.publish(
      'VIEW',
      InvestmentTraceBuilder.createCompleteTrace(isAppMobile, isOneTime ? oneTime : recurring, {
        isOneTime,
        product,
      }),
    );
  }

  log(oneTime: MobileLogFeatureCode, recurring: MobileLogFeatureCode): void {
    this.bus.publish('VIEW', {
      logData: { navigationLog: { featureCode: this.isOneTime() ? oneTime : recurring } },
    });
  }

  /**
   * A method that is not set yet counts as recurring.
   */
  private isOneTime(): boolean {
    return this.facade.getStateSnapshot().investmentMethod?.type === 'ONE_TIME';
  }
}
