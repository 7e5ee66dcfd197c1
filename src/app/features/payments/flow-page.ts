import { inject } from '@angular/core';
import { page } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { requirePrepared } from '@core/navigation/require-prepared';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { InvestmentFacade } from './data/investment-facade';
import type { InvestmentState } from './data/investment-state';

/** Without what it needs, the page leads to the payments home, where a payment starts. */
const pageWith =
  (isPrepared: (state: InvestmentState) => unknown): typeof page =>
  (path, load, options) =>
    page(path, load, {
      ...options,
      guards: [
        requirePrepared(InvestmentsRoute.HOME_FULL, () =>
          isPrepared(inject(InvestmentFacade).getStateSnapshot()),
        ),
        ...(options?.guards ?? []),
      ],
    });

/** A page that needs the catalogue, which the payments home loads. It may hold no plan: the page then says so. */
export const flowPage = pageWith(
  ({ voluntaryInvestmentProducts: { additionalInformation } }) => additionalInformation?.methods?.length,
);

/** A step after the amounts: without one it would offer to pay nothing. */
export const amountPage = pageWith((state) => state.createVoluntaryInvestmentDemand.products.length);

/** The mandate in progress. Once it is signed there is none, but going back still shows its page as it was left. */
export const mandatePage = pageWith((state) => state.mandateWip ?? inject(PageStack).pendingMove === 'back');
