import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { DirectedSchemeFacade } from '@features/funds/public';
import { followSchemeUpdate } from '@features/funds/public-ui/follow-scheme-update';
import { CetDirectedSchemeComponent } from '../components/cet-directed-scheme-component';
import { CetFacade } from '../data/cet-facade';

/** Changes a plan's directed scheme in the middle of a reply, then returns to the split. */
@Component({
  selector: 'app-cet-directed-scheme-page',
  imports: [CetDirectedSchemeComponent],
  template: '<app-cet-directed-scheme-component />',
})
export class CetDirectedSchemePage {
  constructor() {
    const facade = inject(CetFacade);
    const pages = inject(PageStack);
    followSchemeUpdate(() => pages.back());
    // The split shows the new date at once, also if its options cannot be renewed.
    inject(DirectedSchemeFacade)
      .savedRetirementDate$.pipe(takeUntilDestroyed())
      .subscribe((change) =>
        facade.updateRetirementDate(change.newRetirementDate, change.specificDirectedSchemeIdToUpdate),
      );
  }
}
