/*
 * Presents the receiving plans with the total entered and the maximum, and lets the employee
 * change the unit. The plans, their status and the amounts live in the facade; this class only
 * reads them and sends back reloads and unit changes. Two subscriptions start with it: one per
 * visit, which reports an unavailable page, and one for its whole life, which runs the
 * contribution simulation whenever plans are ready. The status stream must have a value at
 * creation, as requireSync throws otherwise.
 */
import { Component, computed, inject, output } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, merge, switchMap, take } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { ContextUnit } from '@core/models/context-unit';
import type { PageLoad } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { LoadState } from '@design-system/feedback/load-state';
import { InvestmentFacade, InvestmentMessageFacade } from '@features/payments/public';
import { ProductList } from '@widgets/placement/product-list';
import { ProductsGlobalAmount } from '@widgets/placement/products-global-amount';
import { UnitSelect } from '@widgets/placement/unit-select';
import { conversionRatioOf } from '../../../builders/transfer-shares';
import { ReblockingFacade } from '../../data/reblocking-facade';
import type { ReblockingReceivingProductVM } from '../../models/reblocking';
import { ContributionNote } from '../contribution-note';

/** The plans among which the chosen savings are shared out, and the unit in which that is typed. */
@Component({
  selector: 'app-reblocking-receiving-component',
  imports: [
    CmsMessages,
    ContributionNote,
    LoadState,
    ProductList,
    ProductsGlobalAmount,
    TranslatePipe,
    UnitSelect,
  ],
  templateUrl: './reblocking-receiving-component.html',
})
export class ReblockingReceivingComponent {
  readonly selectProduct = output<ReblockingReceivingProductVM>();
  readonly navigateToDirectedScheme = output();

  private readonly facade = inject(ReblockingFacade);

  protected readonly messages = toSignal(inject(InvestmentMessageFacade).getMessages('EC_EP_OP_VLIB_TRB_02'));
  protected readonly product = toSignal(this.facade.issuingSelectedProduct$);
  protected readonly option = toSignal(this.facade.issuingSelectedOption$);
  protected readonly selectedUnit = toSignal(this.facade.placeContextUnit$);
  /**
   * Expressed in the selected unit. It starts at 0, so the ratio below is first worked out before
   * the real maximum is known.
   */
  protected readonly maximum = toSignal(this.facade.placeMaxValue$, { initialValue: 0 });
  protected readonly totalEntered = toSignal(this.facade.totalEntered$, { initialValue: 0 });
  protected readonly mutualCeiling = toSignal(this.facade.globalEmployerContribution$);
  /** Follows the store rather than the visit: a change of directed scheme loads the plans again at any time. */
  protected readonly groups = {
    status: toSignal(this.facade.receivingStatus$, { requireSync: true }),
    value: toSignal(this.facade.groupedReceivingProducts$, { initialValue: [] }),
    // The promise resolves at once and says nothing about the outcome: progress and failure show
    // through status, which the facade updates.
    reload: () => {
      this.facade.initRelockableReceivingInvestmentOptions();
      return Promise.resolve();
    },
  } satisfies PageLoad<unknown>;

  /**
   * Empty while no option is selected, so the template gets a list in any case.
   */
  protected readonly units = computed(() =>
    (this.option()?.authorizedAllocationUnits ?? []).map(({ unit }) => unit),
  );
  /**
   * The same maximum in the other unit. For an option of 30 units worth 1500 euros, a demand in
   * euros gets 30 here and a demand in units gets 1500. While no unit is selected the second
   * branch applies.
   */
  protected readonly conversionMaxValue = computed(() =>
    this.selectedUnit()?.unit === ContextUnit.EUR
      ? this.option()?.transferableUnits
      : this.option()?.transferableSavingAmount,
  );
  protected readonly conversionRatio = computed(() =>
    conversionRatioOf(this.option()?.transferableSavingAmount, this.maximum()),
  );

  constructor() {
    const notices = inject(PageNotificationHelper);
    // Only its first value is used for each 'ready', so a later change does not restart the
    // simulation by itself. When the plans become ready again, switchMap drops the simulation
    // still running and starts a new one.
    const { noContribution$ } = inject(InvestmentFacade);
    const { facade } = this;

    // Two sources lead to the same notice: any emission of keepReceivingSide, and a failed load of
    // the plans. The first also has to be subscribed to for its own work to run during the visit.
    onEachVisit(() =>
      merge(
        facade.keepReceivingSide(),
        facade.receivingStatus$.pipe(filter((status) => status === 'failed')),
      ),
    ).subscribe(() => notices.pageUnavailable());

    // Not tied to the visit: the form of a plan, opened meanwhile, waits for this simulation.
    facade.receivingStatus$
      .pipe(
        filter((status) => status === 'ready'),
        switchMap(() => noContribution$.pipe(take(1))),
        switchMap((noContribution) => facade.initGlobalEmployerContributionSimulation(noContribution)),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  /**
   * Changing the unit costs the amounts already typed, since a figure in euros means something
   * else in units.
   */
  protected onUnitChange(unit: ContextUnit): void {
    // The unit must be among those the selected option authorises. Otherwise, or with no option
    // selected, the method stops before the reset and the amounts stay.
    const chosen = this.option()?.authorizedAllocationUnits.find((one) => one.unit === unit);
    if (!chosen) return;
    // In this order no state reads the old figures in the new unit.
    this.facade.resetProductAmounts();
    // The facade receives the whole authorised entry, not just the unit that the event brought.
    this.facade.setSelectedUnit(chosen);
  }
}
