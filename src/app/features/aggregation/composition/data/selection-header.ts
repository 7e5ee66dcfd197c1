import { inject } from '@angular/core';
import { of } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { onEachVisit } from '@core/page/on-each-visit';

/** Names the header after what was chosen on the page before. Without a choice, that page opens instead. */
export function setSelectionHeader(title: () => string | undefined, back: string): void {
  const breadcrumbs = inject(BreadcrumbStore);
  const pages = inject(PageStack);

  onEachVisit(() => of(title())).subscribe((chosen) => {
    if (chosen) breadcrumbs.setBreadcrumb(header({ title: chosen, back }));
    else void pages.backTo(back);
  });
}
