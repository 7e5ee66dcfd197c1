/*
 * Stacks the name block of a fund above its figures, with the same arrangement on every screen
 * size. Two amounts work together: `displayHeaderAmount` is the one drawn, and `amount` is
 * consulted only when there is nothing to draw. Clicks on the link and the alert icon leave as
 * outputs without a payload.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Link } from '@design-system/links/link';
import type { FundAlertOptionVm } from '../../alerts/models/fund-alert';
import { FundAlertIcon } from '../../public-ui/fund-alert-icon';
import { FundFigures } from './fund-figures';
import { FundHeaderBase } from './fund-header-base';
import { FundName } from './fund-name';

/**
 * The first matching branch wins. A label always brings figures, but no percentage or gain. With
 * no label, `displayHeaderAmount` 50 and `amount` 0 still show 50; the note about missing savings
 * needs `amount` to be exactly 0 and neither the shown figure nor the percentage above 0.
 */
@Component({
  selector: 'app-fund-assets-light-header',
  imports: [FundAlertIcon, FundFigures, FundName, Link, TranslatePipe],
  host: { class: 'grid gap-1.5' },
  template: `
    <app-fund-name
      [name]="title()"
      [subTitle]="subTitle()"
      [detailLabel]="detailLabel()"
      [isHorsPE]="isHorsPE()"
    >
      @if (fundAlertOption(); as option) {
        <app-fund-alert-icon [alertOption]="option" (click)="createOrUpdateAlert.emit()" />
      }
      @if (showFundLink() && fundId() !== 0) {
        <app-link (click)="fundClick.emit()">{{ 'component.fund.details-link' | translate }}</app-link>
      }
    </app-fund-name>
    @if (amountLabel(); as label) {
      <app-fund-figures
        [label]="label"
        [amount]="displayHeaderAmount()"
        [unit]="amountUnit()"
        [noSimpleInterest]="noSimpleInterest()"
      />
    } @else if (hasAmount(displayHeaderAmount())) {
      <app-fund-figures
        label="component.fund.saving"
        [percent]="percent()"
        [amount]="displayHeaderAmount()"
        [unit]="amountUnit()"
        [gainOrLoss]="showsGain() ? gainOrLoss() : null"
      />
    } @else if (amount() === 0) {
      <p class="soft tq5-theme-p2 italic">{{ 'component.fund.no-saving-for-selected-fund' | translate }}</p>
    }
  `,
})
export class FundAssetsLightHeader extends FundHeaderBase {
  /** The figure shown; `amount` only tells whether the fund is empty. */
  readonly displayHeaderAmount = input<number>();
  readonly fundAlertOption = input<FundAlertOptionVm>();
  /**
   * Not enough by itself: a `fundId` of 0 also removes the link.
   */
  readonly showFundLink = input(true);

  readonly fundClick = output();
  readonly createOrUpdateAlert = output();
}
