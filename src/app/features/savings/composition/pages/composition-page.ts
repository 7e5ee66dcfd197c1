/*
 * Shows one employee's compositions in the mobile container, or an empty state when nothing can be
 * shown. The tab comes from the route and the compositions from the facade, both read once when
 * the component is created.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { EmptyState } from '@design-system/feedback/empty-state';
import { PageLayout } from '@design-system/page/page-layout';
import { SavingFacade } from '../../data/saving-facade';
import { SavingCompositionContainerMobile } from '../components/saving-composition-container-mobile';
import { CompositionViewType } from '../models/composition-view-type';

/** The savings that are already held, by plan and by fund. It loads nothing. */
@Component({
  selector: 'app-composition-page',
  imports: [EmptyState, PageLayout, SavingCompositionContainerMobile],
  template: `
    <app-page-layout [fullWidth]="true">
      @if (held.compositions.length && held.savingCompositionMobile; as byFund) {
        <app-saving-composition-container-mobile
          [type]="type"
          [compositionByProduct]="held.compositions"
          [compositionsByFund]="byFund.compositionsByFund"
          [compositionsByClass]="byFund.compositionsByClass"
        />
      } @else {
        <app-empty-state
          class="page-column py-12"
          title="component.saving-investments.empty.title"
          text="component.saving-composition.empty"
        />
      }
    </app-page-layout>
  `,
})
export class CompositionPage {
  /**
   * `??` replaces only a missing parameter, so without one the page opens on the product tab.
   */
  protected readonly type =
    inject(ActivatedRoute).snapshot.paramMap.get(CompositionViewType.TYPE) ?? CompositionViewType.PRODUCT;
  /**
   * Kept in a field because each call with a held saving builds new compositions and drops the
   * filtered products.
   */
  protected readonly held = inject(SavingFacade).getComposition();
}
