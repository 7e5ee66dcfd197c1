/*
 * Shows the employer's contribution to the share offer as received over maximum, with a hint on
 * the payment still needed while something remains to be gained. Both signals come from
 * ShareholdingFacade, and the amounts are displayed as they arrive, without calculation here. With
 * no contribution the template renders nothing, and the host's empty:hidden class then removes it
 * from the parent's grid, so no gap is left.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ShareholdingFacade } from '../../data/shareholding-facade';

/**
 * Inserted by the template literal when the class is defined, before Angular reads the template,
 * so it needs no member on the class.
 */
const TEXTS = 'component.ostrina.operation.contribution';

/** What the employer has added so far, and what it takes to receive the rest. */
@Component({
  selector: 'app-shareholding-operation-contribution-component',
  imports: [AlertComponent, ContextUnitPipe, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (contribution(); as contribution) {
      <section class="tq5-theme-layer-xs grid grid-cols-1 gap-3 p-4">
        @if (operation(); as operation) {
          <h2 class="tq5-component-heading m-0 text-(length:--app-h3) leading-(--app-h3-line)">
            {{ '${TEXTS}.title.' + (operation.hasSocialShares ? 'social-share' : 'stock-share') | translate }}
          </h2>
        }
        <p class="m-0 rounded-md bg-grey-A200 p-3 text-center font-bold">
          {{ '${TEXTS}.amount' | translate }}
          <span class="block text-lg text-primary-600">
            <span class="amount">{{ contribution.received | contextUnit: null }}</span> /
            <span class="amount">{{ contribution.maximum | contextUnit }}</span>
          </span>
        </p>
        @if (contribution.remaining > 0) {
          @let amount = contribution.paymentNeeded | contextUnit;
          @let estimatedAmount = contribution.remaining | contextUnit;
          <app-alert type="info" [text]="'${TEXTS}.estimation' | translate: { amount, estimatedAmount }" />
        }
      </section>
    }
  `,
})
export class ShareholdingOperationContributionComponent {
  private readonly facade = inject(ShareholdingFacade);

  /**
   * Needed for the heading alone: while it is undefined the heading is left out, but the amounts
   * still show.
   */
  protected readonly operation = toSignal(this.facade.currentOperation$);
  /**
   * Once remaining reaches 0 the hint goes and the two amounts stay.
   */
  protected readonly contribution = toSignal(this.facade.contribution$);
}
