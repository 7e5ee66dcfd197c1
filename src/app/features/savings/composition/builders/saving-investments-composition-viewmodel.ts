/*
 * Turns an archived savings snapshot into the compositions shown for it. Products are split into
 * blocked accounts and other plans; each other plan goes alone through `buildArchiveComposition`,
 * while the accounts share a single call. That method converts the products to view models,
 * separates their funds and passes both to `compose`, then adds the snapshot's date and a manager
 * label.
 */
import { inject, Injectable } from '@angular/core';
import { partition } from 'es-toolkit';
import type { ArchivedProduct, ArchivedSavings } from '@core/models/saving';
import { ProductHelper } from '@widgets/savings/product-helper';
import { isDirectedScheme } from '../../builders/plans';
import { SavingProductViewmodel } from '../../builders/saving-product-viewmodel';
import type { ProductVm } from '../../models/savings';
import type { SavingCompositionVm } from '../models/saving-composition';
import { SavingCompositionViewModel } from './saving-composition-view-model';

/** Builds the compositions of a past day. They have no gains. */
@Injectable({ providedIn: 'root' })
export class SavingInvestmentsCompositionViewmodel {
  private readonly compositions = inject(SavingCompositionViewModel);
  private readonly products = inject(SavingProductViewmodel);

  /** One composition per plan, then the blocked accounts together. */
  buildCompositionsFromArchivesSaving(saving: ArchivedSavings): SavingCompositionVm[] {
    const [accounts, plans] = partition(saving.items, (plan) => this.archiveProductIsBCA(plan));
    // The empty array stands in for an undefined result, which `flatMap` then drops, so the list
    // holds compositions only.
    const compositions = plans.flatMap((plan) => this.buildArchiveComposition(saving, [plan]) ?? []);
    const ofAccounts = this.buildArchiveComposition(saving, accounts);
    // Without accounts `ofAccounts` is undefined, and accounts without fund lines give a length of
    // 0; neither adds an entry. Otherwise a copy goes last, under the RSP code.
    if (ofAccounts?.byFcp.length) compositions.push({ ...ofAccounts, productCode: ProductHelper.RSP });
    return compositions.map((composition) => this.compositions.filterFcp(composition));
  }

  /** Looser than `ProductHelper.productIsBCA`, on purpose: either sign is enough. */
  archiveProductIsBCA({ code, investmentOptions }: ArchivedProduct): boolean {
    return code === ProductHelper.RSP || !!investmentOptions?.some(({ type }) => type === ProductHelper.BCA);
  }

  buildArchiveComposition(
    saving: ArchivedSavings,
    archived: readonly ArchivedProduct[],
  ): SavingCompositionVm | undefined {
    if (!archived.length) return undefined;
    const plans = this.products.buildProductVmFromArchiveSavingProduct(archived);
    // The manager label is worked out from every product of the snapshot, not just those in this
    // composition, hence the second conversion.
    const allPlans = this.products.buildProductVmFromArchiveSavingProduct(saving.items);
    const composition = this.compositions.compose(plans, getFundsDsAndFundsWithArchiveProduct(plans));
    return {
      ...composition,
      validityDate: saving.additionalInformation?.date,
      accountManagerLabel: this.compositions.buildAccountManagerLabel(allPlans, composition),
    };
  }
}

function getFundsDsAndFundsWithArchiveProduct(plans: readonly ProductVm[]) {
  // Each fund is paired with its product before the split, as positions must still know their
  // product. Two plans with 2 and 3 options, one of them a directed scheme, give 4 positions and 1
  // scheme.
  const [schemes, positions] = partition(
    plans.flatMap((product) => (product.investmentOptions ?? []).map((fund) => ({ product, fund }))),
    ({ fund }) => isDirectedScheme(fund),
  );
  return { positions, funds: positions.map(({ fund }) => fund), schemes: schemes.map(({ fund }) => fund) };
}
