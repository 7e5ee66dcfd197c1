/*
 * Groups the savings that can be locked again by their plan and builds one view model for each
 * plan that is known. Each record becomes an option first, with its amount cut to the cent, and
 * createIssuingProduct then adds the options up into the plan's totals. The units offered for an
 * option come from the shared transfer factory.
 */
import { inject, Injectable } from '@angular/core';
import { groupBy } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import type {
  AllocationUnit,
  RelockableIssuingOption,
  RelockableIssuingOptions,
} from '@core/models/transfer';
import { RelockingKind } from '@core/models/transfer-values';
import { listOf } from '../../builders/list-of';
import { TransferableOptionFactory } from '../../builders/transferable-option-factory';
import type {
  ReblockingIssuingOptionVM,
  ReblockingIssuingProductVM,
  ReblockingUnitVM,
} from '../models/reblocking';
import { createIssuingProduct } from './reblocking-products';

/** The available savings that can be locked again, by plan. */
@Injectable({ providedIn: 'root' })
export class ReblockingIssuingFactory {
  private readonly options = inject(TransferableOptionFactory);

  buildIssuingProductVmList({ items }: RelockableIssuingOptions): ReblockingIssuingProductVM[] {
    // A plain object on purpose: whole-number ids come first and rising, the others as received.
    const byProduct = groupBy(listOf(items), ({ issuingProduct }) => issuingProduct?.id ?? '');
    // Records without an issuing product share one group, which is dropped below because its first
    // record has no product to show.
    return Object.entries(byProduct).flatMap(([productId, group]) => {
      const options = group.map(({ id, issuingInvestmentOption }) =>
        this.buildIssuingInvestmentOptionVm(id, productId, issuingInvestmentOption),
      );
      // The plan's own fields are read from the first record of the group; the others add just
      // their options.
      return group[0]?.issuingProduct ? [createIssuingProduct(group[0].issuingProduct, options)] : [];
    });
  }

  buildIssuingInvestmentOptionVm(
    fullId: string,
    productId: string,
    record: RelockableIssuingOption['issuingInvestmentOption'],
  ): ReblockingIssuingOptionVM {
    // The three fields named here need conversion and are kept out of the copy. transferableUnits
    // is still in it, so its default of 0 must come after the spread.
    const { transferableSavingAmount, authorizedAllocationUnits, lastValue, ...copied } = record;
    // Cutting before the sum keeps a plan's total equal to its options as shown: 10.129 and 0.2
    // give 10.32, not 10.33.
    return {
      ...copied,
      fullId,
      productId,
      simulationTransferType: RelockingKind.RELOCKIN,
      transferableSavingAmount: AmountHelper.cutToCents(
        AmountHelper.getAmountValue(transferableSavingAmount),
      ),
      transferableUnits: record.transferableUnits ?? 0,
      authorizedAllocationUnits: this.buildContextAllocationUnits(
        record.directedSchemeId,
        authorizedAllocationUnits,
      ),
      lastValueDate: lastValue?.date,
    };
  }

  /** A directed scheme holds several funds, so it has no units of its own. */
  buildContextAllocationUnits(
    directedSchemeId: string | undefined,
    units: readonly AllocationUnit[] | undefined,
  ): ReblockingUnitVM[] {
    return this.options.buildTransferableUnits(units, !!directedSchemeId);
  }
}
