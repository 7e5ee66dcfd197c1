/*
 * Turns a past transfer record into the view model that the transfer components draw. The issuing
 * and receiving sides are first flattened into lines, one per fund, and the fund counts and totals
 * are then worked out from those lines rather than from the record. On the issuing side the net is
 * derived from the gross amount and its deductions; on the receiving side the gross is derived
 * from the net. Texts come from the history texts service and the company name from the selected
 * transaction, so that selection is read at the moment of building.
 */
import { inject, Injectable } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import { InvestmentOptionType, TransferKind } from '@core/models/transfer-values';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import {
  CompartmentSourceType,
  ProductCompartmentTypeFactory,
} from '@design-system/links/product-compartment-type';
import { deduction, positive } from '../../builders/figures';
import { HistoryTexts } from '../../builders/history-texts';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import type {
  IssuingOption,
  IssuingProduct,
  PastTransfer,
  ReceivingOption,
  ReceivingProduct,
} from '../models/past-transfer';
import type { TransferDetailVm, TransferLineVm } from '../models/transfer-detail-vm';

/**
 * Admits undefined so that includes() can be called with the type of a record that has none; the
 * answer is then false.
 */
type Kinds = readonly (TransferKind | undefined)[];

/**
 * Decides the wording of the fee on issuing lines: these kinds get the arbitration label, while
 * TRANSFER or a missing kind gets the transfer label.
 */
const arbitrationTypes: Kinds = ['ARBITRATION', 'RELOCKIN', 'MERGER', 'REALLOCATION'];
/**
 * Differs from the list above: a MERGER or REALLOCATION names no initiator, while a TRANSFER does.
 */
const ASKED_BY_EMPLOYEE: Kinds = ['ARBITRATION', 'TRANSFER', 'RELOCKIN'];

/**
 * Zero becomes undefined too, so a sum of fees that comes to nothing is left out of the total: -2
 * and -3 give -5, but 0 gives undefined.
 */
const negative = (value: number): number | undefined => (value < 0 ? value : undefined);
/**
 * Uses || rather than ?? between the codes so that an empty displayable code also falls back to
 * the product code. With neither, the result is an empty string.
 */
const codeOf = ({ displayableCode, productCode }: IssuingProduct | ReceivingProduct): string =>
  (displayableCode ?? '') || (productCode ?? '');

/** Redemption and transfer fees are not totalled, though the net amounts are after them. */
function sumsOf(lines: readonly TransferLineVm[]): TransferLineVm {
  // Lines may lack a field, as those with isAdditionalOnly do, so the list handed to the helper
  // can hold undefined.
  const sum = (field: 'amount' | 'entranceFee' | 'csgGrds' | 'totalNetAmount') =>
    AmountHelper.sum(lines.map((line) => line[field]));
  return {
    hasProductLabel: false,
    amount: positive(sum('amount')),
    entranceFee: negative(sum('entranceFee')),
    csgGrds: negative(sum('csgGrds')),
    totalNetAmount: positive(sum('totalNetAmount')),
  };
}

/** Tells a transfer as the funds that savings left and those that they went into. */
@Injectable({ providedIn: 'root' })
export class TransactionHistoryTransferDetailFactory {
  private readonly texts = inject(HistoryTexts);
  private readonly localDate = inject(LocalDateFormatPipe);
  /**
   * Gives the company name, which is not read from the transfer record.
   */
  private readonly transactionFacade = inject(TransactionHistoryFacade);
  private readonly productCompartmentTypeFactory = inject(ProductCompartmentTypeFactory);

  buildTransferDetail(record: PastTransfer | null | undefined): TransferDetailVm | undefined {
    // A transfer without issuing products, or with an empty list of them, has no detail at all,
    // and the page then draws none.
    if (!record?.issuingProducts?.length) return undefined;
    const { issuingProducts, type } = record;
    const receivingProducts = record.receivingProducts ?? [];
    // A product without options adds no line but still counts as a product: two products with two
    // options and none give 2 products and 2 funds.
    const issuingOptions = issuingProducts.flatMap((product) =>
      (product.issuingInvestmentOptions ?? []).map((option) =>
        this.buildIssuingInvestmentOption(option, product, type),
      ),
    );
    const receivingOptions = this.buildReceivingLines(receivingProducts);
    return {
      dataTitle: this.buildTitle(record),
      detailStatus: this.buildStatus(record),
      demandeDate: record.date,
      initiator: this.buildInitiator(record),
      companyName: this.transactionFacade.selectedTransaction?.companyName,
      issuingOptions,
      issuingProductFundsNumber: this.texts.productsAndFunds(issuingProducts.length, issuingOptions.length),
      totalIssuingBlock: this.buildTotalBlock(issuingOptions),
      receivingOptions,
      receivingProductFundsNumber: this.texts.productsAndFunds(
        receivingProducts.length,
        receivingOptions.length,
      ),
      totalBlock: this.buildTotalBlock(receivingOptions),
    };
  }

  private buildTitle({ type, issuingProducts }: PastTransfer): string {
    // The kind becomes part of a text key below, so one that is not a key of TransferKind gets the
    // default title instead.
    if (!type || !(type in TransferKind)) return this.texts.get('transfer.title.default');
    // These two kinds have one title each, whatever funds were left.
    if (type === 'REALLOCATION' || type === 'RELOCKIN') return this.texts.get(`transfer.title.${type}`);
    // Looks at the first issuing product. A lone option of a known type gives a title that can
    // name the fund; two options of an ARBITRATION give transfer.title.other-types.ARBITRATION.
    const [option, ...others] = issuingProducts?.[0]?.issuingInvestmentOptions ?? [];
    return option?.type && option.type in InvestmentOptionType && !others.length
      ? this.texts.get(`transfer.title.${option.type}.${type}`, { fundLabel: option.label ?? '' })
      : this.texts.get(`transfer.title.other-types.${type}`);
  }

  private buildStatus({ status }: PastTransfer): string | undefined {
    // Completed transfers have a text of their own; if it is not found, the raw status is shown.
    if (status === 'COMPLETED') return this.texts.find('transfer.status.completed') ?? status;
    return status && this.texts.status('TRANSFERS', status);
  }

  private buildInitiator({ type }: PastTransfer): string | undefined {
    return ASKED_BY_EMPLOYEE.includes(type) ? this.texts.get('transfer.initiator') : undefined;
  }

  private buildIssuingInvestmentOption(
    option: IssuingOption,
    product: IssuingProduct,
    kind?: TransferKind,
  ): TransferLineVm {
    const { availability, disvestmentValue, frenchInvestmentCompartment: compartment } = option;
    // Keep nothing here but the parts of the net amount, since the values of this object are
    // summed as they stand. An amount of 100 with deductions of -2, -1 and -10 gives a net of 87.
    const figures = {
      amount: option.amount?.value ?? 0,
      redemptionFee: deduction(option.redemptionFees?.value),
      arbitrationFee: deduction(option.transferFees?.value),
      csgGrds: deduction(option.socialContributions?.value),
    };
    // Lines of this type carry no number of shares, share value or tooltip.
    const isBca = option.type === 'BCA';
    // The fee label is set even when there is no fee. The compartment type is looked up among the
    // known source types, so an unknown one is passed on as undefined.
    return {
      title: option.label,
      productLabel: codeOf(product),
      hasProductLabel: true,
      ...figures,
      totalNetAmount: AmountHelper.sum(Object.values(figures)),
      arbitrationFeeLabel: this.texts.get(
        arbitrationTypes.includes(kind) ? 'transfer.detail.arbitration-fee' : 'transfer.detail.transfer-fee',
      ),
      isBca,
      ...(!isBca && {
        sharesDivestedNumber: option.units,
        sharesDivestedValue: disvestmentValue?.amount?.value ?? undefined,
        ...this.unitValueTooltip(disvestmentValue?.date),
      }),
      floorValue: option.floorValue,
      availabilityDate: availability?.date,
      isAvailable: availability?.isAvailable,
      compartmentType: this.productCompartmentTypeFactory.buildCompartmentType({
        type: Object.values(CompartmentSourceType).find((type) => type === compartment?.type),
        isFrenchTaxFreeOpportunity: compartment?.isFrenchTaxFreeOpportunity,
      }),
    };
  }

  /**
   * Within a product the ordinary options go first, because the employer's contributions are then
   * attached to the lines already made. If savings went into fund A and the employer added to A
   * and B, A's line gets a nested contribution and B gets a line of its own, marked
   * isAdditionalOnly.
   */
  private buildReceivingLines(products: readonly ReceivingProduct[]): TransferLineVm[] {
    const lines: TransferLineVm[] = [];
    for (const product of products) {
      for (const option of product.receivingInvestmentOptions ?? [])
        lines.push(this.buildReceivingInvestmentOption(option, product));

      const added = (product.additionalInvestments ?? []).flatMap(
        (one) => one.additionalInvestmentOptions ?? [],
      );
      for (const option of added) {
        const additionalInvestmentOptions = this.buildReceivingAdditionalInformation(option);
        // The product must match as well as the fund, since lines holds those of earlier products
        // too and the same fund may be in several.
        const line = lines.find(({ id, productId }) => id === option.id && productId === product.id);
        if (line) line.additionalInvestmentOptions = additionalInvestmentOptions;
        else
          lines.push({
            ...this.namesOf(option, product),
            isAdditionalOnly: true,
            additionalInvestmentOptions,
          });
      }
    }
    return lines;
  }

  private buildReceivingInvestmentOption(option: ReceivingOption, product: ReceivingProduct): TransferLineVm {
    // Adds the ids and the product label, which a nested contribution goes without. The ids are
    // what later contributions are matched on.
    return { ...this.buildReceivingAdditionalInformation(option), ...this.namesOf(option, product) };
  }

  /** The record's amount is net: the gross one is found by adding the fees back. */
  private buildReceivingAdditionalInformation(option: ReceivingOption): TransferLineVm {
    // With a net of 95, entrance fees of 2 and levies of 3, the gross amount is 100. The share
    // value and its tooltip are set only if the record has a reinvestment amount.
    const { amount, entranceFees, socialContributions, reinvestmentValue } = option;
    return {
      title: option.label,
      hasProductLabel: true,
      rate: option.rate,
      amount: AmountHelper.sum([amount?.value, entranceFees?.value, socialContributions?.value]),
      entranceFee: deduction(entranceFees?.value),
      csgGrds: deduction(socialContributions?.value),
      totalNetAmount: amount?.value ?? 0,
      sharesInvestedNumber: option.unit,
      ...(reinvestmentValue?.amount && {
        sharesInvestedValue: reinvestmentValue.amount.value ?? 0,
        ...this.unitValueTooltip(reinvestmentValue.date),
      }),
    };
  }

  /** A single line needs no total. */
  private buildTotalBlock(lines: readonly TransferLineVm[]): TransferLineVm | undefined {
    if (lines.length < 2) return undefined;
    // Contributions are totalled apart from the savings themselves: lines of 100 and 50 with 20
    // and 30 added give a total of 150 and a nested total of 50.
    const added = lines.flatMap((line) => line.additionalInvestmentOptions ?? []);
    return {
      ...sumsOf(lines),
      title: this.texts.get('investment.total'),
      rate: positive(AmountHelper.sum(lines.map(({ rate }) => rate))),
      additionalInvestmentOptions: added.length ? sumsOf(added) : undefined,
    };
  }

  /**
   * Empty parts are dropped before joining, so a product without a code or a label gets no stray
   * space.
   */
  private namesOf({ id, label }: ReceivingOption, product: ReceivingProduct): TransferLineVm {
    return {
      id,
      productId: product.id,
      title: label,
      productLabel: [codeOf(product), product.displayableLabel].filter(Boolean).join(' '),
      hasProductLabel: true,
    };
  }

  /**
   * Without a date that can be shown, the empty object adds nothing when spread into the line.
   * Divested and invested shares use the same texts.
   */
  private unitValueTooltip(day?: string): Partial<TransferLineVm> {
    const date = this.localDate.transform(day);
    if (!date) return {};
    return {
      sharesValueTooltipTitle: this.texts.get('transfer.detail.shares-divested-value'),
      sharesValueTooltipContent: this.texts.get('transfer.detail.shares-divested-value-tooltip-message', {
        date,
      }),
    };
  }
}
