/*
 * Gathers the parts of the share offer page and works out the figures its template shows: the
 * total invested, the day the price is known and the time left. The data comes from
 * ShareholdingFacade as signals, and the child components read the same facade rather than receive
 * inputs. Both outputs are requests to navigate, which the parent page carries out.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { interval } from 'rxjs';
import { MediaProvider } from '@core/context/media-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ParisTime } from '@core/helpers/paris-time';
import { ShimmerLoading } from '@design-system/feedback/shimmer-loading';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ShareholdingPendingKey } from '../../data/shareholding-effects';
import { ShareholdingFacade } from '../../data/shareholding-facade';
import { injectPending } from '../data/shareholding-pending';
import { ShareholdingOperationContributionComponent } from './shareholding-operation-contribution-component';
import { ShareholdingOperationDocumentationComponent } from './shareholding-operation-documentation-component';
import { ShareholdingOperationTransactionsComponent } from './shareholding-operation-transactions-component';

const MINUTE = 60_000;

@Component({
  selector: 'app-shareholding-operation-component',
  imports: [
    ContextUnitPipe,
    ShareholdingOperationContributionComponent,
    ShareholdingOperationDocumentationComponent,
    ShareholdingOperationTransactionsComponent,
    ShimmerLoading,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  templateUrl: './shareholding-operation-component.html',
})
export class ShareholdingOperationComponent {
  /**
   * Carries the id of the allocation to open, which the page hands to its reply opener.
   */
  readonly goToProfitSharing = output<string>();
  readonly goToOstrina = output();

  private readonly facade = inject(ShareholdingFacade);
  /**
   * Emits once a minute to drive remainingTime; toSignal ends the subscription when the component
   * is destroyed.
   */
  private readonly tick = toSignal(interval(MINUTE));
  /**
   * With requireSync the stream must emit on subscription, or toSignal throws; in return the list
   * is never undefined when total maps over it.
   */
  private readonly profitSharings = toSignal(this.facade.profitSharings$, { requireSync: true });
  /** While the operation is on its way its detail is not asked for yet, and the total would read 0. */
  private readonly pending = [
    injectPending(),
    injectPending(ShareholdingPendingKey.PROFIT_SHARINGS),
    injectPending(ShareholdingPendingKey.SUBSCRIPTION),
  ];

  protected readonly isApp = inject(MediaProvider).isAppMobile();
  protected readonly operation = toSignal(this.facade.currentOperation$);
  /** The price is known when the period that fixes it ends. */
  protected readonly priceDay = computed(() => {
    // Stays undefined without an operation, a period or an end date, so nothing is formatted from
    // a missing value.
    const end = this.operation()?.calendarPeriod?.endDate;
    return end && ParisTime.format(end, 'L');
  });
  protected readonly isTotalUnknown = toSignal(this.facade.isDetailMissing$);
  /**
   * One request under way is enough to make the total provisional, since it adds up figures from
   * several of them.
   */
  protected readonly isPendingTotal = computed(() => this.pending.some((isPending) => isPending()));
  /**
   * Adds the replies on allocations to the subscription's own: replies of 100 and 50 with a
   * subscription of 30 give 180. Without an operation the subscription counts as 0.
   */
  protected readonly total = computed(() =>
    AmountHelper.sum([
      ...this.profitSharings().map(({ replyAmount }) => replyAmount),
      this.operation()?.subscription.replyAmount ?? 0,
    ]),
  );
  /**
   * Reading tick makes this signal depend on the clock, so remainingTime is read again each minute
   * even though the operation itself has not changed. Without that call the computed value would
   * stay cached.
   */
  protected readonly remainingTime = computed(() => {
    this.tick();
    return this.operation()?.remainingTime;
  });
}
