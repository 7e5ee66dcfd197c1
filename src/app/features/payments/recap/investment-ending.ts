/*
 * Shows how a payment ended, from the status and total held by the facade. Under review gives the
 * waiting title alone, any other status gives the greeting with the total, and no status gives a
 * hidden heading, plus a line of receipt if the total isn't zero. Leaving is passed to the parent
 * through `goBack`.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { UserProvider } from '@core/context/user-provider';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { PageEnding } from '@widgets/ending/page-ending';
import { InvestmentFacade } from '../data/investment-facade';

const TEXTS = 'component.investment.investment-ending';

/** A paid card payment has no status, and so neither title nor total. */
@Component({
  selector: 'app-investment-ending',
  imports: [ContextUnitPipe, PageEnding, TranslatePipe],
  template: `
    @let isWaiting = status() === 'UNDER_REVIEW';
    <app-page-ending
      [title]="isWaiting ? '${TEXTS}.waiting' : '${TEXTS}.greetings'"
      [showTitleAndSuccess]="!!status()"
      exitLabel="page.ending.see-savings"
      (exitAction)="goBack.emit()"
    >
      @if (!status()) {
        <h1 class="sr-only">{{ '${TEXTS}.page-name' | translate }}</h1>
        @if (totalValue()) {
          <p class="text-xl">{{ '${TEXTS}.received' | translate }}</p>
        }
      } @else if (!isWaiting) {
        <p>{{ '${TEXTS}.greetings-succes' | translate: { total: totalValue() | contextUnit } }}</p>
      }
      @if (webAddress) {
        <p class="mt-6 rounded-lg bg-white/10 px-4 py-3">
          {{ '${TEXTS}.mail-info' | translate }}
          <strong class="block wrap-anywhere">{{ webAddress }}</strong>
        </p>
      }
    </app-page-ending>
  `,
})
export class InvestmentEnding {
  readonly goBack = output();

  private readonly facade = inject(InvestmentFacade);

  /**
   * Undefined until the stream emits; the template treats that like null.
   */
  protected readonly status = toSignal(this.facade.status$);
  protected readonly totalValue = toSignal(this.facade.createVoluntaryInvestmentDemandTotal$);
  /**
   * Read once, when the component is built. Without a value the whole mail paragraph is left out.
   */
  protected readonly webAddress = inject(UserProvider).getUserMail();
}
