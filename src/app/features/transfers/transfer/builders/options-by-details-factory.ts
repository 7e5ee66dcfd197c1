/*
 * Cuts the options of one plan into parts and regroups those parts, so one option can appear in
 * several groups. The kind of split is chosen once for the plan; then each raw record is paired by
 * id with the option already built from it, a part is made for each of its details, and the parts
 * are grouped by a key, sorted and wrapped. Both lists must therefore describe the same plan.
 */
import { inject, Injectable } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper } from '@core/helpers/date-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { IssuingOption } from '@core/models/transfer';
import {
  type CompartmentSourceType,
  ProductCompartmentOrder,
  ProductCompartmentTypeFactory,
} from '@design-system/links/product-compartment-type';
import { compareNumbers } from '../../builders/transfer-timeline-factory';
import {
  type IssuingInvestmentOptionVM,
  type OptionAvailabilityVM,
  type OptionCompartmentVM,
  type OptionsByAvailabilityDateVM,
  type OptionsByCompartmentVM,
  type TransferableProductVM,
  TransferOptions,
} from '../../models/transfer-options';
import { readAvailabilityDay } from './availability-day';

type Product = Pick<TransferableProductVM, 'id' | 'options' | 'hasInvestmentOnOldVersion'>;
type Compartment = Partial<NonNullable<IssuingOption['frenchInvestmentCompartments']>[number]>;
type Availability = Partial<NonNullable<IssuingOption['availabilities']>[number]>;

/** The parts of an option can be chosen even when the whole cannot, as long as there is a unit to type in. */
function splitOptions<T>(
  product: Product,
  records: readonly IssuingOption[],
  partsOf: (record: IssuingOption, option: IssuingInvestmentOptionVM) => T[] | undefined,
): T[] {
  // An option without details of the requested kind disappears here: partsOf gives undefined, the
  // fallback turns it into an empty list and flatMap adds nothing. A record whose id has no built
  // option goes the same way.
  return records.flatMap((record) => {
    const option = product.options?.find(({ id }) => id === record.id);
    // Overrides the flag of the whole on a copy: an option that is not transferable but still has
    // euros among its units gets transferable parts.
    const isTransferable = !!option?.authorizedAllocationUnits.length;
    return (option && partsOf(record, { ...option, isTransferable })) ?? [];
  });
}

/** Splits the options of a plan by compartment, or by the day on which they become available. */
@Injectable({ providedIn: 'root' })
export class OptionsByDetailsFactory {
  private readonly compartments = inject(ProductCompartmentTypeFactory);

  /** The first option decides how the plan is split. */
  buildOptionsByDetailsVm(
    product: Product,
    records: readonly IssuingOption[],
  ): OptionsByCompartmentVM[] | OptionsByAvailabilityDateVM[] {
    const [first] = records;
    // Later options follow the first even when they carry the other kind of detail, so beside
    // compartments an option with only availabilities is left out.
    if (first?.frenchInvestmentCompartments?.length)
      return this.buildOptionsByCompartmentVm(product, records);
    return first?.availabilities?.length ? this.buildOptionsByDateVm(product, records) : [];
  }

  private buildOptionsByCompartmentVm(product: Product, records: readonly IssuingOption[]) {
    const parts = splitOptions(product, records, (record, option) =>
      record.frenchInvestmentCompartments?.map((part) =>
        TransferOptions.ofCompartment(option, this.buildCompartment(product, part)),
      ),
    );
    return [...ObjectUtils.groupBy(parts, ({ compartment }) => compartment.componentType)]
      .sort(([a], [b]) => compareNumbers(ProductCompartmentOrder[a], ProductCompartmentOrder[b]))
      .map(([compartmentType, options]) =>
        TransferOptions.byCompartment({ productId: product.id, compartmentType, options }),
      );
  }

  /** What is available comes first, what is locked until retirement last: either may come without a date. */
  private buildOptionsByDateVm(product: Product, records: readonly IssuingOption[]) {
    const parts = splitOptions(product, records, (record, option) =>
      record.availabilities?.map((part) =>
        TransferOptions.ofAvailability(option, this.buildAvailability(part)),
      ),
    );
    // Available parts share the key -Infinity whatever their date, so they form one group ahead of
    // any timestamp. A locked part without a date has the key undefined, which compareNumbers has
    // to place last.
    const groups = ObjectUtils.groupBy(parts, ({ availability: { isAvailable, date } }) =>
      isAvailable ? -Infinity : date?.valueOf(),
    );
    return [...groups]
      .sort(([a], [b]) => compareNumbers(a, b))
      .map(([time, options]) => {
        const isAvailable = time === -Infinity;
        // The parts of a locked group have the same key, so the date of the first one stands for
        // them all.
        const date = isAvailable ? DateHelper.createDate() : options[0].availability.date;
        return TransferOptions.byAvailabilityDate({ productId: product.id, isAvailable, date, options });
      });
  }

  private buildCompartment({ hasInvestmentOnOldVersion }: Product, part: Compartment): OptionCompartmentVM {
    const source = {
      type: part.type as CompartmentSourceType,
      isFrenchTaxFreeOpportunity: part.isFrenchTaxFreeOpportunity,
    };
    // The flag of the plan can change the type, as when EMPLOYEE_SAVINGS becomes
    // EMPLOYEE_SAVINGS_OLD_VERSION; if no type is built, the raw one becomes the group key.
    return {
      ...source,
      componentType:
        this.compartments.buildCompartmentType({
          ...source,
          hasInvestmentOnOldVersion,
        }) ?? source.type,
      savingAmount: AmountHelper.cutToCents(part.savingAmount?.value),
      transferableUnits: part.transferableUnits ?? 0,
    };
  }

  private buildAvailability(part: Availability): OptionAvailabilityVM {
    return {
      isAvailable: !!part.isAvailable,
      isBlockedUntilRetirement: part.isBlockedUntilRetirement,
      date: readAvailabilityDay(part.date),
      amount: AmountHelper.cutToCents(part.amount?.value),
      transferableUnits: part.transferableUnits ?? 0,
    };
  }
}
