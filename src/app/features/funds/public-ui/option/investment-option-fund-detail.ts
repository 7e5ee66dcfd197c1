import { BreakpointObserver } from '@angular/cdk/layout';
import { Component, inject, Injectable } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';

/** Whether option cards show their indicators. A long list asks too, so as not to create what stays hidden. */
@Injectable({ providedIn: 'root' })
export class OptionIndicators {
  readonly areShown = toSignal(
    inject(BreakpointObserver)
      .observe('(min-width: 1280px)')
      .pipe(map(({ matches }) => matches)),
    { requireSync: true },
  );
}

/** The strip under a card's header: its indicators on wide screens, what is marked `appInvestmentOptionControl` on all. */
@Component({
  selector: 'app-investment-option-fund-detail',
  host: { class: 'hidden gap-3 border-t border-(--app-line) pt-3 has-[>:not(:empty)]:grid' },
  template: `
    @if (indicators.areShown()) {
      <div class="flex gap-2.5 divide-x divide-(--app-line) *:flex-auto *:not-last:pr-2.5 empty:hidden">
        <ng-content />
      </div>
    }
    <div class="empty:hidden"><ng-content select="[appInvestmentOptionControl]" /></div>
  `,
})
export class InvestmentOptionFundDetail {
  protected readonly indicators = inject(OptionIndicators);
}
