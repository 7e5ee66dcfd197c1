import { AmountHelper } from '@core/helpers/amount-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { RelockableIssuingOption } from '@core/models/transfer';
import { isFilled, titleOf } from '../../builders/transfer-shares';
import { TransferOptions } from '../../models/transfer-options';
import type {
  ReblockingIssuingOptionVM,
  ReblockingIssuingProductVM,
  ReblockingReceivingProductVM,
  ReceivingGroups,
} from '../models/reblocking';

/* Products hold fields that follow from their options: they are made here, and never by a spread alone. */

export function createIssuingProduct(
  record: NonNullable<RelockableIssuingOption['issuingProduct']>,
  options: ReblockingIssuingOptionVM[],
): ReblockingIssuingProductVM {
  const { id, productCode, conventionNumber, conventionDenomination } = record;
  return {
    id,
    productCode,
    conventionNumber,
    conventionDenomination,
    title: titleOf(record),
    displayableProductCode: record.displayableCode,
    displayableProductLabel: record.displayableLabel,
    options,
    isPEEOrPEI: productCode === 'PEE' || productCode === 'PEI',
    transferableSavingAmount: AmountHelper.sum(options.map((option) => option.transferableSavingAmount)),
    transferableUnits: AmountHelper.sum(options.map((option) => option.transferableUnits)),
  };
}

export const createReceivingProduct = (
  product: Omit<ReblockingReceivingProductVM, 'value' | 'allowFrenchTaxFreeOpportunity'>,
): ReblockingReceivingProductVM =>
  TransferOptions.receivingProduct({
    ...product,
    allowFrenchTaxFreeOpportunity:
      product.frenchTaxFreeOpportunityTypes.length > 0 || !!product.selectedFrenchTaxFreeOpportunityType,
  });

/** The values go to the options by position; an option without one gets 0. */
export const withValues = (
  product: ReblockingReceivingProductVM,
  values: readonly number[],
): ReblockingReceivingProductVM =>
  createReceivingProduct({
    ...product,
    options: product.options.map((option, index) => ({ ...option, value: values[index] ?? 0 })),
  });

/** The plans as they were loaded again, with the figures typed before wherever they can still be typed. */
export const withFiguresOf = (former: ReceivingGroups, groups: ReceivingGroups): ReceivingGroups => {
  const typed = new Map(former.flat().map(({ id, options }) => [id, options]));
  return groups.map((group) =>
    group.map((product) =>
      withValues(
        product,
        product.options.map(({ id, directedSchemeDisabledMessage: isClosed }) =>
          product.disabled || isClosed
            ? 0
            : (typed.get(product.id)?.find((one) => one.id === id)?.value ?? 0),
        ),
      ),
    ),
  );
};

export const groupByCode = (products: readonly ReblockingReceivingProductVM[]): ReceivingGroups => [
  ...ObjectUtils.groupBy(products, ({ code }) => code).values(),
];

/** The products that take money, each with only the options that do. */
export const placedIn = (groups: ReceivingGroups): ReblockingReceivingProductVM[] =>
  groups
    .flat()
    .filter(isFilled)
    .map((product) => ({ ...product, options: product.options.filter(isFilled) }));

export const totalOf = (products: readonly ReblockingReceivingProductVM[]): number =>
  AmountHelper.sum(products.map(({ value }) => value));
