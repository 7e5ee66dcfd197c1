/*
 * Shows the demands in progress as clickable cards and hands the id of the pressed one to the
 * parent. The facade supplies both the list and its load status, and that status decides between a
 * retry alert, the cards, or nothing at all. A press is traced and then emitted; acting on the
 * demand is left to whoever listens.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ReblockingTraces } from '@core/analytics/catalogue/reblocking-traces';
import { TraceService } from '@core/analytics/trace-service';
import { Card } from '@design-system/cards/card';
import { RetryAlert } from '@design-system/feedback/retry-alert';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { ReblockingFacade } from '../../data/reblocking-facade';
import type { RelockingInvestmentVM } from '../../models/reblocking';

const TEXTS = 'component.investment.reblocking.issuing.in-progress';

/**
 * With neither alert nor cards the host is empty, and empty:hidden takes it out of the parent's
 * layout. An amount of 0 is falsy like null, so the sentence then leaves the amount out. Only the
 * first issuing option is named.
 */
@Component({
  selector: 'app-reblocking-demand-list-component',
  imports: [Card, ContextUnitPipe, Icon, RetryAlert, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3 empty:hidden' },
  template: `
    @if (status() === 'failed') {
      <app-retry-alert title="${TEXTS}.title" (retry)="facade.initRelockingInvestments()" />
    } @else if (investments().length) {
      <h2 class="tq5-component-heading mt-4 mb-0 px-1 text-xl">{{ '${TEXTS}.title' | translate }}</h2>
    }
    @for (demand of investments(); track demand.id) {
      <app-card [interactive]="true" (click)="onDemandClick(demand)">
        <div class="card-text">
          <p>
            {{ '${TEXTS}.operations.reinvest' | translate }}
            @if (demand.amount; as amount) {
              <b class="font-semibold">
                {{
                  '${TEXTS}.operations.amount'
                    | translate: { amount: amount | contextUnit: demand.contextUnit }
                }}
              </b>
            }
            @if (demand.issuingProduct?.options?.[0]; as option) {
              {{ '${TEXTS}.operations.from' | translate: { option: option.label } }}
            }
          </p>
          <p
            class="brand mt-3 flex items-center justify-between gap-2 border-t border-(--app-line) pt-3 font-semibold"
          >
            {{
              (demand.isDeletable ? '${TEXTS}.actions.delete' : '${TEXTS}.actions.see-history') | translate
            }}
            <app-icon name="chevron_right" />
          </p>
        </div>
      </app-card>
    }
  `,
})
export class ReblockingDemandListComponent {
  /** With the id of the demand. */
  readonly demandClick = output<string>();

  private readonly traces = inject(TraceService);
  protected readonly facade = inject(ReblockingFacade);
  private readonly held = toSignal(this.facade.investments$, { initialValue: [] });
  /**
   * Undefined until the facade emits, which hides the cards just as any status other than 'ready'
   * does. On 'failed' the alert therefore stands alone.
   */
  protected readonly status = toSignal(this.facade.investmentsStatus$);
  /** While they are read anew, those held may lack the one that the employee looks for. */
  protected readonly investments = computed(() => (this.status() === 'ready' ? this.held() : []));

  /**
   * The same flag picks the wording of the card and the trace, so both must change together. The
   * id goes out alike in both cases: the event does not tell which wording was shown.
   */
  protected onDemandClick({ id, isDeletable }: RelockingInvestmentVM): void {
    const analyticsData = isDeletable
      ? ReblockingTraces.ISSUING_MOBILE_DEMAND_DELETE_CLICK_ACTION
      : ReblockingTraces.ISSUING_MOBILE_DEMAND_HISTORY_CLICK_ACTION;
    this.traces.trace({ analyticsData, type: 'ACTION' });
    this.demandClick.emit(id);
  }
}
