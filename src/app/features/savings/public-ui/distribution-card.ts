/*
 * Draws the fund donut by fund and by asset class from a composition handed in by the host, under
 * a button that leads to the funds.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { Icon } from '@design-system/text/icon';
import { FundDonut } from '@features/funds/public-ui/fund-donut';
import type { SavingCompositionMobileVm } from '../composition/models/saving-composition';

/** The donut of all the employee's funds, for the home page of a tablet. */
@Component({
  selector: 'app-distribution-card',
  imports: [Card, FundDonut, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card>
      <button
        type="button"
        class="brand easy-target mb-3 flex w-full cursor-pointer items-center justify-end text-sm font-medium"
        (click)="cardClick.emit()"
      >
        {{ 'component.saving-distribution.see-funds' | translate }}
        <app-icon name="keyboard_arrow_right" />
      </button>
      <app-fund-donut
        [byFcps]="composition()?.compositionsByFund?.get('all')"
        [byAssetsClasses]="composition()?.compositionsByClass?.get('all')"
        [isTotalSaving]="true"
      />
    </app-card>
  `,
})
export class DistributionCard {
  /**
   * Both maps are read under the key `all`, the entry for the total savings. While the composition
   * is absent, the donut gets undefined for both.
   */
  readonly composition = input<SavingCompositionMobileVm>();
  /**
   * Emitted by the button alone, so a click on the donut does not raise it.
   */
  readonly cardClick = output();
}
