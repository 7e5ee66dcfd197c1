/*
 * Turns reblocking demands held by the API into view models, and the user's choices into the body
 * of a new demand. On the way in, the list is filtered and ordered by status, then each record is
 * built from its issuing product, its receiving plans grouped by code, a total and a timeline. On
 * the way out, placedIn first removes plans and lines without money, and what is left is written
 * in the one chosen unit. The products go through the shared create functions, which work out sums
 * and flags from the options.
 */
import { inject, Injectable } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import type { ItemsList } from '@core/models/common';
import { ContextUnit } from '@core/models/context-unit';
import { TaxDeductibility } from '@core/models/payment-values';
import type {
  RelockingDemandRequest,
  TransferIssuingOption,
  TransferIssuingProduct,
  TransferReceivingOption,
  TransferReceivingProduct,
  TransferRecord,
} from '@core/models/transfer';
import { RelockingKind, TransferStatus } from '@core/models/transfer-values';
import { createFundByFcp } from '@features/funds/public';
import { listOf } from '../../builders/list-of';
import { figureOf, shareOf, titleOf } from '../../builders/transfer-shares';
import { TransferTimelineFactory } from '../../builders/transfer-timeline-factory';
import type {
  ReblockingIssuingOptionVM,
  ReblockingIssuingProductVM,
  ReblockingReceivingOptionVM,
  ReblockingUnitVM,
  ReceivingGroups,
  RelockingInvestmentVM,
} from '../models/reblocking';
import { createIssuingProduct, createReceivingProduct, groupByCode, placedIn } from './reblocking-products';

/**
 * This is both the filter and the display order: a demand with another status is left out.
 */
const LISTED = [TransferStatus.SAVED, TransferStatus.IN_PROGRESS];
/** The first of these that a line holds is its figure. */
const UNITS = [ContextUnit.EUR, ContextUnit.PART, ContextUnit.PERCENT];

/**
 * The order of UNITS decides when a line holds several figures: one with an amount and a number of
 * units is read in euros. A figure of 0 does not count, so a line may have no unit.
 */
const unitOf = (line?: TransferReceivingOption) => line && UNITS.find((unit) => figureOf(line, unit) > 0);

/** Reblocking demands: those that the API holds, and the body of a new one. */
@Injectable({ providedIn: 'root' })
export class ReblockingInvestmentFactory {
  private readonly timelines = inject(TransferTimelineFactory);

  buildInvestmentVmList({ items }: ItemsList<TransferRecord>): RelockingInvestmentVM[] {
    // The records are filtered once for each listed status, which puts saved demands first and
    // keeps the received order within a status.
    return LISTED.flatMap((status) => listOf(items).filter((record) => record.status === status)).map(
      (record) => this.buildInvestmentVm(record),
    );
  }

  buildInvestmentVm(record: TransferRecord): RelockingInvestmentVM {
    const { id, date, time, status, deadlineTime } = record;
    // A demand is shown with its first issuing product; when there is none, issuingProduct stays
    // undefined.
    const [issuing] = listOf(record.issuingProducts);
    const receiving = listOf(record.receivingProducts);
    // The amount fields come from a spread that may be undefined, which adds nothing: such a
    // demand has neither amount nor contextUnit. Without a time, the date is passed on alone.
    return {
      ...this.buildInvestmentVmAmountValues(receiving),
      id,
      status,
      date: DateHelper.createDate(time ? `${date}T${time}` : date),
      deadlineDate: deadlineTime ? ParisTime.instant(deadlineTime) : undefined,
      isDeletable: !!record.isDeletable,
      issuingProduct: issuing && this.buildInvestmentIssuingProductVm(id, issuing),
      receivingProducts: groupByCode(
        receiving.map((product) => this.buildInvestmentReceivingProductVM(product)),
      ),
      timeline: this.timelines.buildTimelineMultipleIssuingOptions(record),
    };
  }

  /** The one tax answer goes to every plan that asks for one. */
  buildPostInvestmentVm(
    product: ReblockingIssuingProductVM | undefined,
    option: ReblockingIssuingOptionVM | undefined,
    groups: ReceivingGroups,
    taxDeductibility: TaxDeductibility | null,
    unit: ReblockingUnitVM | null,
  ): RelockingDemandRequest | null {
    const placed = placedIn(groups);
    // There is no body to send until a plan, an option and a unit are chosen and at least one line
    // holds money.
    if (!product || !option || !unit || !placed.length) return null;
    // Spreading false or null adds no key, so a plan that asks no tax question, or a missing
    // answer, leaves frenchTaxFreeOpportunity out of the body. All lines share the one unit: 40 in
    // PERCENT becomes a rate of 40.
    return {
      issuingProduct: { id: product.id, issuingInvestmentOption: { id: option.id } },
      receivingProducts: placed.map(({ id, options, frenchTaxFreeOpportunityTypes: types }) => ({
        id,
        ...(types.length > 0 && taxDeductibility && { frenchTaxFreeOpportunity: taxDeductibility }),
        receivingInvestmentOptions: options.map((line) => shareOf(line.id, line.value, unit.unit)),
      })),
    };
  }

  /**
   * The demand's id is handed down as the fullId of its options.
   */
  private buildInvestmentIssuingProductVm(demandId: string, product: TransferIssuingProduct) {
    const options = listOf(product.issuingInvestmentOptions).map((option) =>
      this.buildInvestmentIssuingInvestmentOptionVm(demandId, product.id, option),
    );
    return createIssuingProduct(product, options);
  }

  private buildInvestmentIssuingInvestmentOptionVm(
    fullId: string,
    productId: string,
    { id, label, amount, units, nextValorization, lastValue }: TransferIssuingOption,
  ): ReblockingIssuingOptionVM {
    // Missing amounts and units become 0 because createIssuingProduct adds them up. The list of
    // units is empty, as the record read here brings none to choose from.
    return {
      id,
      fullId,
      productId,
      label,
      nextValorization,
      simulationTransferType: RelockingKind.RELOCKIN,
      transferableSavingAmount: AmountHelper.getAmountValue(amount) ?? 0,
      transferableUnits: units ?? 0,
      authorizedAllocationUnits: [],
      lastValueDate: lastValue?.date,
    };
  }

  private buildInvestmentReceivingProductVM(product: TransferReceivingProduct) {
    const { id, displayableCode, family, frenchTaxFreeOpportunity: tax } = product;
    // The tax question is not asked again, so its types are empty. An answer already given is
    // kept, and it alone makes createReceivingProduct set allowFrenchTaxFreeOpportunity.
    return createReceivingProduct({
      id,
      displayableCode,
      family,
      code: product.productCode,
      label: product.displayableLabel,
      title: titleOf(product),
      frenchTaxFreeOpportunityTypes: [],
      selectedFrenchTaxFreeOpportunityType: tax && TaxDeductibility[tax],
      options: listOf(product.receivingInvestmentOptions).map((line) =>
        this.buildInvestmentReceivingInvestmentOptionVM(line),
      ),
    });
  }

  private buildInvestmentReceivingInvestmentOptionVM(
    line: TransferReceivingOption,
  ): ReblockingReceivingOptionVM {
    // Here the unit is looked up for the line itself, whereas the total of the demand uses the
    // unit of the first line.
    return {
      id: line.id,
      fundDetail: createFundByFcp({ id: line.fundId ?? 0, title: line.label }),
      value: figureOf(line, unitOf(line)),
    };
  }

  /** All lines of a demand are in the unit of its first. */
  private buildInvestmentVmAmountValues(products: readonly TransferReceivingProduct[]) {
    // Lines of all plans are joined before the first is read. With units 1.5 and 2, the first
    // gives PART and the total is 3.5. If the first line has no figure above 0, no total is built.
    const lines = products.flatMap((product) => listOf(product.receivingInvestmentOptions));
    const contextUnit = unitOf(lines[0]);
    return contextUnit && { contextUnit, amount: this.sumProductInvestmentOptionValue(lines, contextUnit) };
  }

  private sumProductInvestmentOptionValue(lines: readonly TransferReceivingOption[], unit: ContextUnit) {
    return AmountHelper.sum(lines.map((line) => figureOf(line, unit)));
  }
}
