/*
 * Looks up one outside product for a page and feeds it to two readers: a check that runs while the
 * page is visited, and the signal that is returned. It calls inject, so it has to run in an
 * injection context, such as a field initializer or a constructor.
 */
import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { onEachVisit } from '@core/page/on-each-visit';
import type { AggregatedProductInvestments } from '@features/savings/public';
import { AggregatedSavingFacade } from './aggregated-saving-facade';

/** The product of a page, whose header it names. A page with nothing to show leads home. */
export function injectOutsideProduct(
  productId: string,
  back: string,
  hasContent: (product: AggregatedProductInvestments) => boolean = () => true,
): Signal<AggregatedProductInvestments | undefined> {
  const breadcrumbs = inject(BreadcrumbStore);
  const pages = inject(PageStack);
  const product$ = inject(AggregatedSavingFacade).aggregatedProductInvestments$(productId);

  // An undefined product counts as nothing to show, even when hasContent is left at its default.
  onEachVisit(() => product$).subscribe((product) => {
    if (product && hasContent(product)) breadcrumbs.setBreadcrumb(header({ title: product.label, back }));
    else void pages.backTo(SavingRoute.ROOT);
  });
  return toSignal(product$);
}
