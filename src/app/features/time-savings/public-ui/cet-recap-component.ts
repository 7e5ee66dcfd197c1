/*
 * Sums up how the days or euros are split, for the recap page and any other host. Its loads run in
 * a chain: the end of the interrogation, then the recorded replies, then the employer contribution
 * simulation. Apart from that chain the signals mirror the facade, and the products are computed
 * from the options, reduced to what has received something.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, switchMap, take, tap } from 'rxjs';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { loadOnVisit } from '@core/page/load-on-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { LoadState } from '@design-system/feedback/load-state';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { RecapTotalContribution } from '@widgets/placement/recap-total-contribution';
import { CetHelper } from '../builders/cet-helper';
import { CetAmountPipe } from '../components/cet-amount-pipe';
import { CetTotalTransferCard } from '../components/cet-total-transfer-card';
import { CetFacade } from '../data/cet-facade';

/** The reply in the making or, in modify mode, the recorded one, which it loads. The host asks for the interrogation. */
@Component({
  selector: 'app-cet-recap-component',
  imports: [
    AlertComponent,
    CetAmountPipe,
    CetTotalTransferCard,
    ContextUnitPipe,
    ExpansionCard,
    LoadState,
    RecapTotalContribution,
    TranslatePipe,
  ],
  host: { class: 'grid gap-3' },
  templateUrl: './cet-recap-component.html',
})
export class CetRecapComponent {
  private readonly facade = inject(CetFacade);
  /**
   * Read once on creation, so a later change of the screen is not followed.
   */
  protected readonly isDesktop = inject(MediaProvider).isDesktop();
  protected readonly modifyMode = toSignal(this.facade.modifyMode$);
  protected readonly reply = toSignal(this.facade.cetInterrogationReplies$);
  protected readonly options = toSignal(this.facade.cetInterrogationOptions$);
  /**
   * With requireSync, toSignal throws if the stream has no value at once. This and the total are
   * therefore never undefined, and the computed values below need no fallback.
   */
  protected readonly unit = toSignal(this.facade.placeContextUnit$, { requireSync: true });
  protected readonly total = toSignal(this.facade.totalToTransfer$, { requireSync: true });
  protected readonly totalEntered = toSignal(this.facade.totalEntered$);

  /** Fails without a recorded reply, which only matters in modify mode. */
  protected readonly load = loadOnVisit(() =>
    this.facade.initInterrogationDone$.pipe(
      take(1),
      tap(() => this.facade.initInterrogationReplies()),
      switchMap(() => this.facade.initInterrogationRepliesDone$.pipe(take(1))),
      tap(() => this.facade.initInterrogationComputedEmployerContributionSimulation()),
      filter(() => !!this.reply()),
    ),
  );
  /** The loads have ended, well or not. */
  readonly isSettled = computed(() => this.load.status() !== 'loading');

  /**
   * The total is counted in euros, not in days.
   */
  protected readonly isValued = computed(() => this.total().unit === ContextUnit.EUR);
  /**
   * Drops options without a value, then products left without options. Each product is copied with
   * a new options list, so the facade's own objects are not changed.
   */
  protected readonly products = computed(() => {
    const products = (this.options()?.productFamilies ?? [])
      .flatMap((family) => family.products)
      .map((product) => ({ ...product, options: product.options.filter(({ value }) => value > 0) }))
      .filter(({ options }) => options.length);
    // One flat list over all products, in display order. Products with the values 2, 0 and 3, 1
    // give 2, 3, 1.
    const shares = products.flatMap(({ options }) => options.map(({ value }) => value));
    // The worths are read through one iterator shared by all products. The lines below must
    // therefore be built in the same order as the shares, with one next() for each, or a worth
    // would land on the wrong line.
    const worths = CetHelper.getWorths(this.total(), shares, this.unit()).values();
    return products.map((product) => ({
      id: product.id,
      label: product.label,
      total: CetHelper.getTotalAmountProduct(product),
      lines: product.options.map(({ id, value, fundDetail: { title } }) => ({
        id,
        title,
        value,
        worth: worths.next().value,
      })),
    }));
  });
}
