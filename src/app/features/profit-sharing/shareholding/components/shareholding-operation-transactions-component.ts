/*
 * Holds the state and the click handlers behind the ways to take part in the share offer.
 * Operation and allocations come from ShareholdingFacade, with a separate pending signal for the
 * allocations and for the subscription, so each can load on its own. Each handler traces the click
 * and then emits an output; the navigation itself belongs to the ancestors that listen.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Button } from '@design-system/buttons/button';
import { ShimmerLoading } from '@design-system/feedback/shimmer-loading';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ShareholdingPendingKey } from '../../data/shareholding-effects';
import { ShareholdingFacade } from '../../data/shareholding-facade';
import { remainingDays, ShareholdingOperation } from '../../models/shareholding';
import { injectClickTracer } from '../data/shareholding-clicks';
import { injectPending } from '../data/shareholding-pending';
import { ShareholdingDeadline } from './shareholding-deadline';

/** The ways to take part: with a bonus in the app, or with a payment at the shareholding service. */
@Component({
  selector: 'app-shareholding-operation-transactions-component',
  imports: [Button, ContextUnitPipe, ShareholdingDeadline, ShimmerLoading, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  templateUrl: './shareholding-operation-transactions-component.html',
  styles: `
    h2,
    h3 {
      margin: 0.75rem 0.25rem 0;
    }
    .way {
      display: flex;
      flex-direction: column;
      gap: 0.75rem 1rem;
      padding: 1rem;
    }
    @media (width >= 768px) {
      .way {
        flex-direction: row;
        align-items: center;
      }
    }
  `,
})
export class ShareholdingOperationTransactionsComponent {
  /** The allocation's `profitSharingId`. */
  readonly goToProfitSharing = output<string>();
  /**
   * Carries no value: the page takes the address from the current operation.
   */
  readonly goToOstrina = output();

  private readonly facade = inject(ShareholdingFacade);
  private readonly traceClick = injectClickTracer();

  /**
   * Exposed as a member because a template can read members of its class but not imported names;
   * the same holds for remainingDays below.
   */
  protected readonly otherPaymentTypes = ShareholdingOperation.OTHER_PAYMENT_TYPES;
  protected readonly remainingDays = remainingDays;
  protected readonly operation = toSignal(this.facade.currentOperation$);
  /**
   * requireSync makes toSignal throw if the stream does not emit at once, and lets the code below
   * use the list without a check for undefined.
   */
  protected readonly profitSharings = toSignal(this.facade.profitSharings$, { requireSync: true });
  protected readonly isPendingProfitSharings = injectPending(ShareholdingPendingKey.PROFIT_SHARINGS);
  protected readonly isPendingSubscription = injectPending(ShareholdingPendingKey.SUBSCRIPTION);
  /**
   * True as soon as one allocation has no reply: responded values of true and false give true. An
   * empty list gives false.
   */
  protected readonly hasNotRespondedProfitSharings = computed(() =>
    this.profitSharings().some(({ responded }) => !responded),
  );

  /**
   * The trace comes before the emit, so it is sent before the page starts to navigate.
   */
  protected onParticipation(id: string): void {
    this.traceClick('SHAREHOLDING_OPERATION_CLICK_PARTICIPATE');
    this.goToProfitSharing.emit(id);
  }

  /**
   * Emits the same output as onParticipation, since a first reply and a change open through the
   * same opener; the trace code is what tells them apart.
   */
  protected onModification(id: string): void {
    this.traceClick('SHAREHOLDING_OPERATION_CLICK_MODIFY');
    this.goToProfitSharing.emit(id);
  }

  protected onOstrinaPayment(): void {
    this.traceClick('SHAREHOLDING_OPERATION_CLICK_PAYMENT');
    this.goToOstrina.emit();
  }

  /**
   * Shares its trace code with onModification, though this one leads to the shareholding service.
   */
  protected onOstrinaModification(): void {
    this.traceClick('SHAREHOLDING_OPERATION_CLICK_MODIFY');
    this.goToOstrina.emit();
  }
}
