import { Component, inject, input } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';

/** The card of a fund or a directed scheme. The host fills its slots with the widgets of this folder. */
@Component({
  selector: 'app-investment-option',
  host: {
    role: 'group',
    class: 'flex items-start gap-3 p-4',
    '[class]': "variant() === 'outline' ? 'border border-(--app-line) bg-white' : ''",
    '[class.rounded-lg]': '!media.isDesktop()',
    '[attr.aria-label]': 'name()',
  },
  template: `
    <ng-content select="app-investment-option-select" />
    <div class="grid min-w-0 flex-1 gap-3">
      <div class="flex flex-col gap-x-8 gap-y-1.5 md:flex-row md:items-start">
        <div class="grid min-w-0 flex-1 gap-1">
          <div class="flex items-start justify-between gap-4 md:justify-start">
            <p class="caps tq5-theme-p2-bold min-w-0 py-0.5">{{ name() }}</p>
            <ng-content select="app-investment-option-fund-alert" />
          </div>
          <ng-content select="app-investment-option-badges" />
          <ng-content select="app-investment-option-fund-link" />
        </div>
        <div class="empty:hidden md:-mt-2 md:w-1/2">
          <ng-content select="app-investment-option-amounts" />
        </div>
      </div>
      <ng-content select="app-investment-option-fund-detail" />
      <ng-content select="app-investment-option-grid-detail" />
    </div>
  `,
})
export class InvestmentOption {
  /** Shown as it is. */
  readonly name = input('');
  /** Any other than "outline" has neither border nor ground. */
  readonly variant = input('outline');

  protected readonly media = inject(MediaProvider);
}
