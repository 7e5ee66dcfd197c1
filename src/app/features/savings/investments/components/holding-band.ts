import { Component, input } from '@angular/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';

/** The white band that opens the page of a plan or a scheme: its name, its worth, then the host's content. */
@Component({
  selector: 'app-holding-band',
  imports: [ContextUnitPipe],
  host: { class: 'block bg-white' },
  template: `
    <div class="page-column grid grid-cols-1 gap-4 py-5">
      @if (isLoading() || name()) {
        <header>
          @if (name()) {
            <h2 class="my-0 text-base font-semibold text-primary-600">{{ name() }}</h2>
          } @else {
            <div class="shimmer h-6 w-3/5"></div>
          }
          @if (isLoading()) {
            <div class="shimmer mt-1 h-8 w-2/5"></div>
          } @else {
            <p class="amount amount-lg">{{ amount() | contextUnit }}</p>
          }
        </header>
      }
      <ng-content />
    </div>
  `,
})
export class HoldingBand {
  /** Shown as it is. */
  readonly name = input<string>();
  readonly amount = input<number | null>();
  readonly isLoading = input(false);
}
