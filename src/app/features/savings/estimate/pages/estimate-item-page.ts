/*
 * Shows one item of the stored estimate, chosen by the type in the route. It builds nothing itself
 * and relies on a list having been created earlier in the session, so a page opened directly finds
 * no item and gives way to the estimate page, which builds the list. With an item, the header is
 * set from its plan, and a press on the link to older rates is traced before the page moves on.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { of } from 'rxjs';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { ArchiveTaxesRoute } from '@core/navigation/routes/archive-taxes-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { SavingFacade } from '../../data/saving-facade';
import { archiveTaxesTrace } from '../builders/estimate-traces';
import { SavingEstimateItemComponent } from '../components/saving-estimate-item';

/** One item of the estimate. Without that item in the stored list, the estimate page takes its place. */
@Component({
  selector: 'app-estimate-item-page',
  imports: [PageLayout, SavingEstimateItemComponent, TranslatePipe],
  template: `
    <app-page-layout>
      @if (item(); as item) {
        <h2 class="tq5-component-heading mx-1 mt-1 mb-4">{{ item.title ?? '' | translate }}</h2>
        <app-saving-estimate-item [type]="item.type" (archiveTaxesClick)="onOpenArchiveTaxesDialog()" />
      }
    </app-page-layout>
  `,
})
export class EstimateItemPage {
  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly pages = inject(PageStack);

  /**
   * Read once when the page is created. A missing or unknown type matches no item and is handled
   * like an empty store.
   */
  private readonly type = inject(ActivatedRoute).snapshot.paramMap.get('type');
  private readonly items = toSignal(inject(SavingFacade).savingEstimateItems$);

  protected readonly item = computed(() => this.items()?.find(({ type }) => type === this.type));

  constructor() {
    // Injected here because inject would fail in the callback below if that runs after
    // construction.
    const breadcrumbs = inject(BreadcrumbStore);
    // The item is read when the callback is called, not when the page is created. An item of the
    // plan percol sets the title key "component.saving-estimate.plans.percol", without the suffix
    // that the cards add.
    onEachVisit(() => of(this.item())).subscribe((item) => {
      if (item) breadcrumbs.setBreadcrumb(header({ title: `component.saving-estimate.plans.${item.plan}` }));
      else void this.pages.replace(SavingRoute.ESTIMATE_LINK);
    });
  }

  /**
   * Publishes the trace itself, since the item component only passes the press on and the base
   * class of the lists plays no part on this page.
   */
  protected onOpenArchiveTaxesDialog(): void {
    this.bus.publish('ACTION', archiveTaxesTrace(this.media.isAppMobile()));
    void this.pages.forward(ArchiveTaxesRoute.ARCHIVE_TAXES);
  }
}
