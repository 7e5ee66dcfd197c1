/*
 * Turns current and archived plans into view plans and answers questions about them. Both builders
 * give the same type, marked by `isArchiveProduct`: a current plan carries its tree of
 * compartments, an archived one an empty `compartments` and a flat list of investment options. The
 * amount and company queries work on plans already built, because they read
 * `accountManagerCompany.id` and the lists without a check. The class keeps no state, and a
 * missing list of plans is accepted throughout.
 */
import { Injectable } from '@angular/core';
import { partition, pick, uniqBy } from 'es-toolkit';
import type { Amount } from '@core/models/common';
import type { ArchivedProduct, SavingsProduct } from '@core/models/saving';
import type { CompositionGroup, SavingFamily } from '@core/models/saving-values';
import type { CompanyVm, CompartmentVm, ProductVm, SavingsVm } from '../models/savings';
import { List, Maybe, orderByConventionNumber, totalOf } from './plans';
import { buildArchiveInvestmentOptionsVm, buildCompanyVm, buildCompartmentsVm } from './saving-tree';

/**
 * Compared strictly with the company's id as text, so a numeric 1 would count as an insurer.
 */
export const KEEPER_ID = '1';

/** Builds plans, and answers who keeps them and what their compartments hold. */
@Injectable({ providedIn: 'root' })
export class SavingProductViewmodel {
  buildProductVm(products: List<SavingsProduct>): ProductVm[] {
    const plans = orderByConventionNumber(products).map((product) => ({
      ...product,
      accountManagerCompany: buildCompanyVm(product.accountManagerCompany),
      compartments: buildCompartmentsVm(product.compartments),
      isArchiveProduct: false,
    }));
    // Both halves keep the convention order, as `partition` is stable. A plan without an amount is
    // not worth 0, so it stays in the first half.
    return partition(plans, ({ amount }) => amount?.value !== 0).flat();
  }

  buildProductVmFromArchiveSavingProduct(products: List<ArchivedProduct>): ProductVm[] {
    // The plans keep the order they come in, unlike current ones, and the empty `compartments`
    // make the amount queries find nothing in them.
    return (products ?? []).map((product) => ({
      ...pick(product, [
        'id',
        'code',
        'family',
        'displayableProductCode',
        'displayableProductLabel',
        'agreementNumber',
        'conventionNumber',
        'partnerContractId',
        'amount',
        'cashAmount',
      ]),
      accountManagerCompany: buildCompanyVm(product.accountManagerCompany),
      compartments: [],
      investmentOptions: buildArchiveInvestmentOptionsVm(product),
      isArchiveProduct: true,
    }));
  }

  getAmountOfCompartmentTypes(products: List<ProductVm>, ...types: CompositionGroup[]): Amount | undefined {
    return amountOfTypes(compartmentsOf(products), types);
  }

  getAmountOfSubCompartmentTypes(
    products: List<ProductVm>,
    ...types: CompositionGroup[]
  ): Amount | undefined {
    // Goes exactly one level down: neither the compartments themselves nor anything below their
    // sub-compartments is counted.
    return amountOfTypes(
      compartmentsOf(products).flatMap(({ subCompartments }) => subCompartments),
      types,
    );
  }

  getProductsAccountManagerCompanies(products: List<ProductVm>, family?: SavingFamily): CompanyVm[] {
    const companies = (products ?? [])
      .filter((product) => !family || product.family === family)
      .map(({ accountManagerCompany }) => accountManagerCompany);
    // The first company of each id stays. Companies without an id share `undefined` and so count
    // as one.
    return uniqBy(companies, ({ id }) => id);
  }

  /** A plan without a company is neither an insurer's nor the keeper's. */
  isInsuranceProduct(product: Maybe<ProductVm>): boolean {
    const id = product?.accountManagerCompany.id;
    return !!id && id !== KEEPER_ID;
  }

  hasInsuranceProduct(products: List<ProductVm>): boolean {
    return !!products?.some((product) => this.isInsuranceProduct(product));
  }

  hasOnlyInsuranceProducts(products: List<ProductVm>): boolean | undefined {
    // An empty list gives true and a missing one `undefined`, whereas `hasInsuranceProduct` gives
    // false for both.
    return products?.every((product) => this.isInsuranceProduct(product));
  }

  hasKVOProductAndPER(saving: Maybe<SavingsVm>): boolean {
    return (
      !!saving?.additionalInformation.hasPER &&
      saving.items.some(({ accountManagerCompany }) => accountManagerCompany.id === KEEPER_ID)
    );
  }
}

const compartmentsOf = (products: List<ProductVm>): CompartmentVm[] =>
  (products ?? []).flatMap(({ compartments }) => compartments);

function amountOfTypes(compartments: CompartmentVm[], types: CompositionGroup[]): Amount | undefined {
  const found = compartments.filter(({ type }) => types.includes(type));
  // No matching compartment gives `undefined`, but matching ones that sum to 0 give an amount of
  // 0.
  if (!found.length) return undefined;
  // The blank is meant: the code is shown right after the value.
  return { value: totalOf(found), currencyCode: ` ${found[0]?.amount?.currencyCode ?? 'EUR'}` };
}
