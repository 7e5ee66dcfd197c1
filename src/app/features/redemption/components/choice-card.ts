import { Component, input } from '@angular/core';
import { Card } from '@design-system/cards/card';
import { Icon } from '@design-system/text/icon';

/** One answer to the question of a step; its content explains it. Pages listen to its click. */
@Component({
  selector: 'app-redemption-choice-card',
  imports: [Card, Icon],
  host: { class: '@container block', '[class.opacity-60]': 'isBusy()', '[attr.aria-busy]': 'isBusy()' },
  template: `
    <app-card [interactive]="true">
      <div class="card-text">
        <div class="flex items-center gap-3.5 @max-3xs:gap-0">
          <span class="ring-icon @max-3xs:hidden"><app-icon [name]="icon()" /></span>
          <p class="min-w-0 flex-1 text-lg/6 font-semibold text-primary-600">{{ label() }}</p>
          <app-icon name="keyboard_arrow_right" color="primary" />
        </div>
        <div class="soft mt-3 grid grid-cols-1 gap-1 border-t border-(--app-line) pt-3 empty:hidden">
          <ng-content />
        </div>
      </div>
    </app-card>
  `,
})
export class ChoiceCard {
  /** Translated. */
  readonly label = input.required<string>();
  readonly icon = input.required<string>();
  /** What the next page needs is loading. */
  readonly isBusy = input(false);
}
