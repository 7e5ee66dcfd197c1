/*
 * Translates transfer demands between the API's records and the view models of the screens.
 * Reading starts in buildInvestmentChangeDemand, which the list and the answer to a save both
 * reuse: it settles one unit for the whole demand, then builds the issuing and receiving products
 * with it. Writing goes through buildPostTransferVm, which turns the chosen option, the filled
 * product and the unit into a request, or null while one is lacking. The factory keeps no state
 * between calls.
 */
import { inject, Injectable } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import { ContextUnit } from '@core/models/context-unit';
import type {
  CreatedTransfer,
  TransferDemandRequest,
  TransferIssuingOption,
  TransferIssuingProduct,
  TransferReceivingProduct,
  TransferRecord,
} from '@core/models/transfer';
import { InvestmentOptionType, RelockingKind, TransferKind } from '@core/models/transfer-values';
import {
  type CompartmentSource,
  ProductCompartmentTypeFactory,
} from '@design-system/links/product-compartment-type';
import { listOf } from '../../builders/list-of';
import { figureOf, shareOf, titleOf } from '../../builders/transfer-shares';
import { TransferTimelineFactory } from '../../builders/transfer-timeline-factory';
import type { InvestmentChangeDemandVM } from '../../models/transfer-demand';
import {
  type IssuingInvestmentOptionVM,
  type IssuingOption,
  type ReceivingProductVM,
  type TransferableUnitVM,
  TransferCompartmentType,
  TransferOptions,
} from '../../models/transfer-options';
import { readAvailabilityDay } from './availability-day';

/** Transfer demands: those that the API holds, and the body of a new one. */
@Injectable({ providedIn: 'root' })
export class InvestmentChangeFactory {
  private readonly compartments = inject(ProductCompartmentTypeFactory);
  private readonly timelines = inject(TransferTimelineFactory);

  /** Newest first, without reblockings. */
  buildInvestmentChangeDemandVMList(
    records: readonly TransferRecord[] | null | undefined,
  ): InvestmentChangeDemandVM[] {
    // A null list gives an empty one. Filtering makes a new array, so the sort leaves the caller's
    // records in their order. The date difference is positive when b is later, which puts b first,
    // and on a difference of 0 the product codes decide, with a missing code sorted as an empty
    // text.
    return (records ?? [])
      .filter(({ type }) => type !== TransferKind.RELOCKIN)
      .map((record) => this.buildInvestmentChangeDemand(record))
      .sort((a, b) => b.date.diff(a.date) || (a.productCode ?? '').localeCompare(b.productCode ?? ''));
  }

  /**
   * A demand may hold several products and options. The title, product code, floor value and the
   * two has… flags describe the first option of the first issuing product, while the product lists
   * keep them all.
   */
  buildInvestmentChangeDemand(record: TransferRecord): InvestmentChangeDemandVM {
    const { id, date, time, isDeletable, deadlineTime } = record;
    const issuingProducts = listOf(record.issuingProducts);
    const receivingProducts = listOf(record.receivingProducts);
    const option = listOf(issuingProducts[0]?.issuingInvestmentOptions)[0];
    // Settled before the receiving products are built, because it decides which figure of each
    // option is read as its value.
    const unit = this.buildTransferableUnit(receivingProducts);
    return {
      id,
      date: DateHelper.createDate(time ? `${date}T${time}` : date),
      hasDateTime: !!time,
      title: option?.label,
      productCode: issuingProducts[0]?.productCode,
      isDeletable: !!isDeletable,
      deadline: deadlineTime ? ParisTime.instant(deadlineTime) : undefined,
      floorValue: option?.floorValue ?? undefined,
      hasAvailabilities: !!option?.availability,
      hasCompartment: !!option?.frenchInvestmentCompartment,
      nextValorization: null,
      issuingProducts: issuingProducts.map((product) => this.buildIssuingProductVm(product)),
      receivingProducts: receivingProducts.map((product) => this.buildReceivingProductVm(product, unit)),
      timeline: this.timelines.buildTimelineMultipleIssuingOptions(record),
      unit,
    };
  }

  /** The answer to a save, which names its one product and option. */
  buildInvestmentChangeDemandVMV1(record: CreatedTransfer): InvestmentChangeDemandVM {
    // The option is lifted out of the product and put back as a list of one, the shape that
    // buildInvestmentChangeDemand reads.
    const { issuingInvestmentOption: option, ...product } = record.issuingProduct;
    const issuingProducts = [{ ...product, issuingInvestmentOptions: [option] }];
    // The spread comes first so that the next two fields replace its results: a next valorization
    // of null and the timeline meant for several issuing options.
    return {
      ...this.buildInvestmentChangeDemand({ ...record, issuingProducts }),
      nextValorization: option.nextValorization ? DateHelper.createDate(option.nextValorization) : null,
      timeline: this.timelines.buildTimelineSingleIssuingOption(record),
    };
  }

  /** Null until an option, a unit and at least one figure are chosen. The figures go out as typed. */
  buildPostTransferVm(
    [option]: readonly IssuingOption[],
    receivingProducts: readonly ReceivingProductVM[],
    unit: TransferableUnitVM | null,
  ): TransferDemandRequest | null {
    // The request has room for one receiving product, so the first one with a positive value is
    // taken. Its options at 0 are filtered out further down.
    const product = receivingProducts.find(({ value }) => value > 0);
    if (!option || !product || !unit) return null;
    return {
      issuingProduct: {
        id: option.productId,
        issuingInvestmentOption: {
          id: option.id,
          floorValue: option.triggerFloorValue,
          availability: this.buildPostIssuingOptionAvailability(option),
          frenchInvestmentCompartment: this.buildPostIssuingOptionCompartment(option),
        },
      },
      receivingProduct: {
        id: product.id,
        receivingInvestmentOptions: product.options
          .filter(({ value }) => value > 0)
          .map(({ id, value }) => shareOf(id, value, unit.unit)),
      },
    };
  }

  /**
   * Rebuilds the options of a demand already made in the shape used for choosing. A missing amount
   * becomes 0, and the list of allocation units stays empty. The title is worked out once and
   * repeated on each option as productTitle.
   */
  private buildIssuingProductVm(product: TransferIssuingProduct) {
    const title = titleOf(product);
    const options = listOf(product.issuingInvestmentOptions).map((record) =>
      this.buildIssuingOptionDetailsVm(record, {
        id: record.id,
        selectionId: record.id,
        type: record.type,
        label: record.label,
        productId: product.id,
        productTitle: title,
        amount: AmountHelper.getAmountValue(record.amount) ?? 0,
        triggerFloorValue: record.floorValue ?? undefined,
        authorizedAllocationUnits: [],
        simulationTransferType: RelockingKind.ARBITRATION_TRANSFER,
      }),
    );
    return { id: product.id, title, options };
  }

  /**
   * An option is described by its compartment or by its availability, not both, and the
   * compartment goes first.
   */
  private buildIssuingOptionDetailsVm(
    { frenchInvestmentCompartment: compartment, availability }: TransferIssuingOption,
    option: IssuingInvestmentOptionVM,
  ): IssuingOption {
    // Stays empty when the record has no compartment or when no compartment type can be built from
    // it. In both cases the availability is tried next.
    const componentType =
      compartment && this.compartments.buildCompartmentType(compartment as CompartmentSource);
    if (componentType) return TransferOptions.ofCompartment(option, { componentType });
    if (!availability) return option;
    const { isAvailable, date } = availability;
    // The day is read in UTC: "2027-06-01T00:00:00+02:00" is 22:00 on 31 May in UTC and is held as
    // 2027-05-31. A missing date stays null.
    return TransferOptions.ofAvailability(option, { isAvailable, date: readAvailabilityDay(date) });
  }

  /**
   * The one unit of the demand is applied to each option, so the values of a product can be
   * compared and added up.
   */
  private buildReceivingProductVm(
    product: TransferReceivingProduct,
    unit?: TransferableUnitVM,
  ): ReceivingProductVM {
    return TransferOptions.receivingProduct({
      id: product.id,
      title: titleOf(product),
      options: listOf(product.receivingInvestmentOptions).map((option) => ({
        id: option.id,
        label: option.label,
        type: option.type ?? InvestmentOptionType.FUND,
        value: figureOf(option, unit?.unit),
      })),
    });
  }

  /**
   * The record does not say in which unit the figures were typed, so this is inferred from the
   * first option of the first receiving product.
   */
  private buildTransferableUnit([product]: readonly TransferReceivingProduct[]):
    TransferableUnitVM | undefined {
    const first = listOf(product?.receivingInvestmentOptions)[0];
    // Without a receiving option there is nothing to infer from, and the demand has no unit.
    if (!first) return undefined;
    // The order matters, since a line can carry several figures: a rate above 0 wins over units. A
    // rate of 0 with 12.5 units gives PART, and when neither is above 0 the unit is EUR.
    const unit = [ContextUnit.PERCENT, ContextUnit.PART].find((one) => figureOf(first, one) > 0);
    // The number of decimals is read from the amount whichever unit was found, and stays undefined
    // when there is no amount.
    return { unit: unit ?? ContextUnit.EUR, decimalPlaces: first.amount?.numberDecimalToDisplay };
  }

  private buildPostIssuingOptionAvailability(option: IssuingOption) {
    // The availability key exists on options that were split by availability. For the others the
    // field is undefined and drops out of the JSON body.
    if (!('availability' in option)) return undefined;
    const { isAvailable, date } = option.availability;
    // Counterpart of readAvailabilityDay: the day is held as local midnight and formatted as a
    // day, so 2027-06-01 goes back as the same day. An option without a date sends isAvailable
    // alone.
    return { isAvailable, date: date ? DateHelper.formatYYYYMMDD(date) : undefined };
  }

  private buildPostIssuingOptionCompartment(option: IssuingOption) {
    // As with the availability, an option without a compartment leaves the field out of the
    // request.
    if (!('compartment' in option)) return undefined;
    // Just the type and the tax flag identify the compartment in the request, so its amounts and
    // units stay behind. A type without an entry in TransferCompartmentType becomes undefined, and
    // a missing flag is sent as false.
    const { type, isFrenchTaxFreeOpportunity } = option.compartment;
    return {
      type: type && TransferCompartmentType[type],
      isFrenchTaxFreeOpportunity: !!isFrenchTaxFreeOpportunity,
    };
  }
}
