/*
 * Presents one family's plans and passes the user's choices up to the parent. Amounts come from a
 * shared helper, so the template does not add up option values itself. Opening a directed scheme
 * takes two steps: the product is stored in the scheme facade, then the id is emitted for
 * navigation.
 */
import { Component, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ContextUnit } from '@core/models/context-unit';
import { DateButton } from '@design-system/buttons/date-button';
import { Card } from '@design-system/cards/card';
import { CardHeader } from '@design-system/cards/card-header';
import { DirectedSchemeFacade } from '@features/funds/public';
import { PlanLine } from '@widgets/placement/plan-line';
import { CetHelper } from '../../builders/cet-helper';
import type { CetInterrogationProduct, CetProductFamily } from '../../models/cet';
import { CetAmountPipe } from '../cet-amount-pipe';
import { CetProductsEmployerContribution } from './cet-products-employer-contribution';

/** The plans of one family, with what the split places on each. */
@Component({
  selector: 'app-cet-products-family',
  imports: [
    Card,
    CardHeader,
    CetAmountPipe,
    CetProductsEmployerContribution,
    DateButton,
    PlanLine,
    TranslatePipe,
  ],
  host: { class: 'block' },
  templateUrl: './cet-products-family.html',
})
export class CetProductsFamily {
  readonly family = input.required<CetProductFamily>();
  readonly contextUnit = input.required<ContextUnit>();
  readonly selectProduct = output<CetInterrogationProduct>();
  /** The scheme's id. Its product is already selected for the directed-scheme screen. */
  readonly navigateToDirectedScheme = output<string>();

  private readonly schemes = inject(DirectedSchemeFacade);

  /**
   * Gives the template access to the static helper, which it cannot reach by itself.
   */
  protected getProductAmount(product: CetInterrogationProduct): number {
    return CetHelper.getTotalAmountProduct(product);
  }

  protected onNavigateToDirectedScheme(id: string, product: CetInterrogationProduct): void {
    // The scheme facade uses other names for two of these fields, hence the renaming:
    // displayableCode becomes code, and insurance becomes isInsurance.
    const { displayableCode: code, partnerContractId, insurance: isInsurance } = product;
    this.schemes.selectProduct({ code, partnerContractId, isInsurance });
    // Emitted last, because the parent may navigate at once and the next screen relies on the
    // selection made above.
    this.navigateToDirectedScheme.emit(id);
  }
}
