import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { page } from '@core/navigation/page-route';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { InvestmentFacade } from './data/investment-facade';

const requirePayment: CanActivateFn = () =>
  inject(InvestmentFacade).getStateSnapshot().initPageDone ||
  inject(Router).parseUrl(InvestmentsRoute.HOME_FULL);

/** A page that has nothing true to show before the payments home has started a payment, and leads there instead. */
export const flowPage: typeof page = (path, load, options) =>
  page(path, load, { ...options, guards: [requirePayment, ...(options?.guards ?? [])] });
