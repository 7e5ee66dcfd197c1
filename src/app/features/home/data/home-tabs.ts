/*
 * Holds the state of the home page's two savings tabs and reacts to requests to show savings held
 * elsewhere. At each visit the right is checked again, the aggregators are loaded, and an emission
 * of `displayExternalSavings$` selects the second tab. A separate subscription opens the page of
 * an outside product.
 */
import { inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EMPTY } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { FeatureCode } from '@core/models/feature-code';
import { PageStack } from '@core/navigation/page-stack';
import { onEachVisit } from '@core/page/on-each-visit';
import {
  AggregatedSavingFacade,
  AggregatorFacade,
  ExternalSavingFacade,
  outsideProductAddress,
} from '@features/aggregation/public';

export const HomeTab = { OWN_SAVINGS: 0, OUTSIDE_SAVINGS: 1 } as const;

/** The two tabs of an employee who may show savings held elsewhere, and what each visit does for the second. */
export function injectHomeTabs() {
  const aggregator = inject(AggregatorFacade);
  const { displayProductInvestments$ } = inject(AggregatedSavingFacade);
  const { displayExternalSavings$ } = inject(ExternalSavingFacade);
  const pages = inject(PageStack);
  const user = inject(UserProvider);

  const hasRight = (): boolean =>
    user.isAuthorizedForAnyOf([FeatureCode.AGGREGATED_SAVINGS, FeatureCode.AGGREGATED_SAVINGS_BRQ]);
  // Read once here for the first drawing. Later visits can only turn it true; a right that is lost
  // does not turn it back.
  const isAggregationAuthorized = signal(hasRight());
  const selectedTabIndex = signal<number>(HomeTab.OWN_SAVINGS);

  onEachVisit(() => {
    // Without the right, the visit loads nothing and cannot change the tab.
    if (!hasRight()) return EMPTY;
    isAggregationAuthorized.set(true);
    aggregator.loadAggregators();
    // What it emits is not looked at: the emission alone selects the second tab.
    return displayExternalSavings$;
  }).subscribe(() => selectedTabIndex.set(HomeTab.OUTSIDE_SAVINGS));
  onEachVisit(() => displayProductInvestments$).subscribe(
    (id) => void pages.forward(outsideProductAddress(id)),
  );

  return {
    isAggregationAuthorized: isAggregationAuthorized.asReadonly(),
    selectedTabIndex,
    needsEnrollment: toSignal(aggregator.needsAggregatorEnrollment$),
  };
}
