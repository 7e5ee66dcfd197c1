/*
 * Shows a card with the current share offer, the remaining contribution, a status line and one
 * button. Everything derives from the facade's current operation; while there is none, the host
 * stays empty and its `empty:hidden` class takes it out of the layout. `redirectsToPage` drives
 * both the button's label and the output that `press()` emits, so the two can't disagree. The card
 * doesn't navigate itself: the parent has to handle both outputs.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import { Icon } from '@design-system/text/icon';
import { ShareholdingFacade } from '../data/shareholding-facade';
import { buildOperationStatus } from '../shareholding/builders/operation-status';
import { injectClickTracer } from '../shareholding/data/shareholding-clicks';

/** Announces the company's share offer on the home page. */
@Component({
  selector: 'app-shareholding-dashboard-card-component',
  imports: [Button, ContextUnitPipe, ExternalLinks, Icon, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (operation(); as operation) {
      <section
        class="flex flex-col gap-3 rounded-lg border border-primary-50 bg-white p-4 text-center md:flex-row md:items-center md:gap-4 md:text-left"
      >
        <span class="ring-icon flex-none max-md:hidden"><app-icon name="domain" /></span>
        <div class="grid min-w-0 flex-1 grid-cols-1 gap-1 text-balance">
          <h3 class="tq5-component-heading m-0 text-primary-600">{{ operation.name }}</h3>
          @let remaining = contribution()?.remaining ?? null;
          @if (operation.isSubscriptionPeriod && remaining !== null) {
            <p class="m-0 text-sm">
              {{
                'component.ostrina.dashboard-card.remaining-contribution'
                  | translate: { name: operation.name }
              }}
              <strong class="amount">{{ remaining | contextUnit }}</strong>
            </p>
          }
          @if (status(); as status) {
            <p class="m-0 text-sm" [appExternalLinks]="status.label | translate: status.params"></p>
          }
        </div>
        <app-button
          variant="outline"
          [label]="redirectsToPage() ? 'component.ostrina.i-participate' : 'component.ostrina.i-access'"
          (click)="press()"
        />
      </section>
    }
  `,
})
export class ShareholdingDashboardCardComponent {
  /**
   * Emitted when the app's own page is of use; otherwise `goToOstrina` is emitted. One press emits
   * exactly one of them.
   */
  readonly participate = output();
  readonly goToOstrina = output();

  private readonly facade = inject(ShareholdingFacade);
  private readonly texts = inject(Texts);
  private readonly traceClick = injectClickTracer();

  protected readonly operation = toSignal(this.facade.currentOperation$);
  /**
   * The template compares the remaining amount with null rather than testing its truth, so a
   * remainder of 0 is still shown during the subscription period.
   */
  protected readonly contribution = toSignal(this.facade.contribution$);
  /**
   * Recomputed with the operation. The builder is handed a formatter for date and time, which
   * keeps it free of the translation service. An empty result leaves out the status line.
   */
  protected readonly status = computed(() =>
    buildOperationStatus(this.operation()?.calendarPeriod, (parts) =>
      this.texts.get('component.common.date-time', parts),
    ),
  );
  /** The app's own page is only of use while a bonus can go into the offer. */
  protected readonly redirectsToPage = computed(() => {
    // Both conditions are needed: during the subscription period but without profit sharings this
    // is false, and the button leads to Ostrina. No operation gives false as well.
    const operation = this.operation();
    return !!operation?.isSubscriptionPeriod && operation.hasProfitSharings;
  });

  /**
   * The click is traced before the output is emitted, so the trace is already sent when the parent
   * starts to navigate.
   */
  protected press(): void {
    this.traceClick('SHAREHOLDING_OPERATION_DASHBOARD_CARD_CLICK');
    (this.redirectsToPage() ? this.participate : this.goToOstrina).emit();
  }
}
