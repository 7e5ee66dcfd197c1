/*
 * Shows one amount on a card behind a translated label, with an icon that the host can switch off.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { ColonPipe } from '@design-system/formatters/colon-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';

/** Money on its way into or out of a plan, which is in no fund. */
@Component({
  selector: 'app-cash-card',
  imports: [Card, ColonPipe, ContextUnitPipe, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card shadow="line">
      <p class="card-text flex flex-wrap items-center gap-x-2">
        @if (showIcon()) {
          <app-icon name="swap_horiz" color="primary" />
        }
        <span class="soft flex-[1_1_40%]">{{ label() | translate | colon }}</span>
        <b class="amount ml-auto">{{ amount() | contextUnit }}</b>
      </p>
    </app-card>
  `,
})
export class CashCard {
  /**
   * Required, and shown even when it is 0; a host that wants no card for an empty amount has to
   * leave the card out itself.
   */
  readonly amount = input.required<number>();
  /**
   * A translation key, not a text; the template translates it and then adds the colon.
   */
  readonly label = input('component.saving-directed-scheme.labels.transfers');
  readonly showIcon = input(true);
}
