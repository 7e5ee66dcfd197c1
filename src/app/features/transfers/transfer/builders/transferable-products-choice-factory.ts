/*
 * Builds the view models of a transfer from raw records. Each plan that savings can leave gets its
 * options, each option carries the receiving plans open to it, and the finished options are then
 * split by their details. Receiving plans are therefore built once per issuing option, not once
 * per choice, and the same plan may appear under several options with its own objects.
 */
import { inject, Injectable } from '@angular/core';
import type { ReceivingProduct, TransferableProduct } from '@core/models/transfer';
import { InvestmentOptionType } from '@core/models/transfer-values';
import { listOf } from '../../builders/list-of';
import { buildDirectedSchemeInterrogationProduct } from '../../builders/receiving-schemes';
import { titleOf } from '../../builders/transfer-shares';
import { TransferableOptionFactory } from '../../builders/transferable-option-factory';
import type { TransferableProductsChoiceVM } from '../../models/transfer-demand';
import {
  type ReceivingProductVM,
  TransferableProductKind,
  type TransferableProductVM,
  TransferOptions,
} from '../../models/transfer-options';
import { OptionsByDetailsFactory } from './options-by-details-factory';

const { FUND, DIRECTED_SCHEME } = InvestmentOptionType;

/** What the employee may transfer, and where to. */
@Injectable({ providedIn: 'root' })
export class TransferableProductsChoiceFactory {
  private readonly details = inject(OptionsByDetailsFactory);
  private readonly options = inject(TransferableOptionFactory);

  buildProductsChoice(
    records: readonly TransferableProduct[] | null | undefined,
    disvestmentType?: string,
  ): TransferableProductsChoiceVM {
    // Null, undefined and an empty list all count as having no plans, and the disvestment type is
    // dropped. A list that only becomes empty through the filter below does not set
    // transferNotAvailable.
    if (!records?.length) return { products: [], transferNotAvailable: true, transferFetchError: false };
    const products = records
      .filter(
        (record) =>
          record.type === TransferableProductKind.EXTERNAL || record.issuingInvestmentOptions?.length,
      )
      .map((record) => this.buildProduct(record));
    return { products, disvestmentType, transferNotAvailable: false, transferFetchError: false };
  }

  buildReceivingProduct(record: ReceivingProduct): ReceivingProductVM {
    // The unfiltered list describes the schemes of the plan, so a hidden scheme still counts: an
    // exclusive grid that is not subscribed leaves options empty but sets directedSchemeId and
    // disabled.
    const options = listOf(record.receivingInvestmentOptions);
    // The scheme fields are spread first so that the plan's own fields win on a shared name.
    // Options are filtered after they are built, because directedSchemeHide is read from the built
    // option. Other types, such as BCA, cannot receive savings.
    return TransferOptions.receivingProduct({
      ...buildDirectedSchemeInterrogationProduct(options),
      id: record.id,
      code: record.productCode,
      label: record.displayableLabel,
      title: titleOf(record),
      displayableCode: record.displayableCode,
      blockingPeriodRetirement: record.blockingPeriod?.retirement,
      blockingPeriodYears: record.blockingPeriod?.years,
      options: options
        .map((option) => this.options.buildReceivingInvestmentOption(option))
        .filter(
          ({ type, directedSchemeHide }) =>
            type === FUND || (type === DIRECTED_SCHEME && !directedSchemeHide),
        ),
    });
  }

  private buildProduct(record: TransferableProduct): TransferableProductVM {
    const { id, type, productCode, displayableCode, hasInvestmentOnOldVersion, partnerContractId } = record;
    const records = listOf(record.issuingInvestmentOptions);
    // The receiving plans must be attached before the split below, which copies these options into
    // its parts; parts made earlier would lack them.
    const options = records.map((option) => ({
      ...this.options.buildIssuingInvestmentOption(record, option),
      receivingProducts: listOf(option.receivingProducts).map((product) =>
        this.buildReceivingProduct(product),
      ),
    }));
    return TransferOptions.transferableProduct({
      id,
      type,
      productCode,
      displayableCode,
      hasInvestmentOnOldVersion,
      partnerContractId,
      title: titleOf(record),
      blockingPeriod: record.blockingPeriod?.years,
      blockingPeriodRetirement: record.blockingPeriod?.retirement,
      accountManagerCompanyCode: record.accountManagerCompany?.code,
      accountManagerCompanyLabel: record.accountManagerCompany?.label || null,
      compartments: record.compartments,
      options,
      optionsByDetails: this.details.buildOptionsByDetailsVm(
        { id, hasInvestmentOnOldVersion, options },
        records,
      ),
    });
  }
}
