import type { Type } from '@angular/core';
import type { Route } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page, type PageOptions } from '@core/navigation/page-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import type { SharedStep } from './redemption-steps';

/** The same page twice: for available savings, and for blocked ones. */
export const coursePages = (
  step: SharedStep,
  load: () => Promise<Type<unknown>>,
  options: PageOptions,
): Route[] =>
  ([`REDEMPTION_AVAILABLE_${step}`, `REDEMPTION_BLOCKED_${step}`] as const).map((name) =>
    page(RedemptionRoute[name], load, { log: MobileLogFeatureCode[name], ...options }),
  );
