/*
 * Lists the directed schemes on a wide screen, in up to two blocks that SchemeListBase prepares:
 * the ordinary schemes and the profiled ones. Each block has an accordion of its own, and a
 * scheme's item opens its funds in place. A touched retirement date goes through the base class,
 * which turns the scheme's reference into its plan, while a fund alert is passed on as it came.
 */
import { CdkAccordion } from '@angular/cdk/accordion';
import { Component, inject, input, output } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import type { FundByFcp } from '@features/funds/public';
import { CashCard } from '../../investments/components/cash-card';
import { HoldingsHeading } from '../../investments/components/holdings-heading';
import type { FundAlertMap } from '../../investments/data/fund-alert-options';
import { SavingDirectedSchemeItemDesktop } from './saving-directed-scheme-item-desktop';
import { SchemeListBase } from './scheme-list-base';

/**
 * Items start closed because isExpanded is bound to false, against the item's own default of true.
 * As the accordions are separate, opening a scheme in one block leaves the other block as it is.
 */
@Component({
  selector: 'app-saving-directed-scheme-desktop',
  imports: [CashCard, CdkAccordion, HoldingsHeading, SavingDirectedSchemeItemDesktop],
  host: { class: 'grid grid-cols-1 gap-7' },
  template: `
    @for (block of blocks(); track block.title) {
      <section>
        <app-holdings-heading class="mb-3" [label]="block.title" [explanation]="block.explanation" />
        <cdk-accordion class="grid grid-cols-1 gap-3">
          @for (product of block.products; track product.id) {
            @for (scheme of product.schemes; track scheme.directedSchemeId) {
              <app-saving-directed-scheme-item-desktop
                [directedScheme]="scheme"
                [showGainOrLoss]="showGainOrLoss()"
                [showShares]="showShares()"
                [mapFundAlerts]="mapFundAlerts()"
                [isExpanded]="false"
                (navRetirementDateChange)="onChangeRetirementDate($event)"
                (createOrUpdateAlert)="createOrUpdateAlert.emit($event)"
              />
              @if (product.cash > 0) {
                <app-cash-card [amount]="product.cash" [showIcon]="!media.isMobile()" />
              }
            }
          }
        </cdk-accordion>
      </section>
    }
  `,
})
export class SavingDirectedSchemeDesktop extends SchemeListBase {
  /**
   * False by default here but true in the phone list, so bind it explicitly when swapping the two.
   */
  readonly showShares = input(false);
  readonly mapFundAlerts = input<FundAlertMap>(new Map());

  readonly createOrUpdateAlert = output<FundByFcp>();

  /**
   * Read only to drop the icon of the cash card on a mobile screen.
   */
  protected readonly media = inject(MediaProvider);
}
