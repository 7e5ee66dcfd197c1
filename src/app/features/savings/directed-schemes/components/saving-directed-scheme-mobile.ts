/*
 * Lists the directed schemes on the phone, block by block, with a line that counts the schemes and
 * funds of each block. The blocks come from SchemeListBase. Events from the items carry a scheme's
 * id only: the list adds the plan's id before it asks for the funds, and the base class looks up
 * the whole plan for a date.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CashCard } from '../../investments/components/cash-card';
import { HoldingsHeading } from '../../investments/components/holdings-heading';
import type { SchemeReference } from '../models/scheme-reference';
import { SavingDirectedSchemeItemMobile } from './saving-directed-scheme-item-mobile';
import { SchemeListBase } from './scheme-list-base';

/**
 * Cash is drawn once per plan, after its schemes. It sits outside the scheme loop, so a plan with
 * cash but no scheme in a block still shows its cash there.
 */
@Component({
  selector: 'app-saving-directed-scheme-mobile',
  imports: [CashCard, HoldingsHeading, SavingDirectedSchemeItemMobile, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-7' },
  template: `
    @for (block of blocks(); track block.title) {
      <section>
        <app-holdings-heading [label]="block.title" [explanation]="block.explanation" />
        <p class="soft mb-2">
          {{ block.schemeCount }} {{ block.schemeLabel | translate }} / {{ block.fundsAmount }}
          {{ block.fundLabel | translate }}
        </p>
        <div class="grid grid-cols-1 gap-3">
          @for (product of block.products; track product.id) {
            @for (scheme of product.schemes; track scheme.directedSchemeId) {
              <app-saving-directed-scheme-item-mobile
                [directedScheme]="scheme"
                [showGainOrLoss]="showGainOrLoss()"
                [showShares]="showShares()"
                (navAdhesionFundList)="onNavigateAdhesionFundList($event)"
                (navRetirementDateChange)="onChangeRetirementDate($event)"
              />
            }
            @if (product.cash > 0) {
              <app-cash-card [amount]="product.cash" />
            }
          }
        </div>
      </section>
    }
  `,
})
export class SavingDirectedSchemeMobile extends SchemeListBase {
  readonly showShares = input(true);

  readonly navAdhesionFundList = output<SchemeReference>();

  protected onNavigateAdhesionFundList(scheme: SchemeReference): void {
    // productId comes after the spread, so the id worked out from the scheme replaces one that the
    // reference may already hold.
    this.navAdhesionFundList.emit({ ...scheme, productId: this.productIdOf(scheme) });
  }
}
