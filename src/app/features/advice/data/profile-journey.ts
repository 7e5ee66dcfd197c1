import { inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { AdviceRoute } from '@core/navigation/routes/advice-route';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';

/** Whether the page being built was opened from a profit-sharing reply, and where a computed profile then leads. */
export function injectProfileJourney() {
  const pages = inject(PageStack);
  const isProfitSharingJourney = pages.getState().isProfitSharingJourney === true;
  const next = isProfitSharingJourney
    ? ProfitSharingResponseRoute.BO_RESPONSE_ADVICE_SUMMARY_FULL
    : AdviceRoute.COMPLETED_PROFILE_FULL;
  return { isProfitSharingJourney, goToNextStep: (): void => void pages.forward(next) };
}
