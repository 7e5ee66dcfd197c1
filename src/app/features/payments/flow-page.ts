import { inject } from '@angular/core';
import { page } from '@core/navigation/page-route';
import { requirePrepared } from '@core/navigation/require-prepared';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { InvestmentFacade } from './data/investment-facade';

const requirePayment = requirePrepared(
  InvestmentsRoute.HOME_FULL,
  () => inject(InvestmentFacade).getStateSnapshot().voluntaryInvestmentProducts.items.length,
);

/** A page that has nothing true to show before the payments home has started a payment, and leads there instead. */
export const flowPage: typeof page = (path, load, options) =>
  page(path, load, { ...options, guards: [requirePayment, ...(options?.guards ?? [])] });
