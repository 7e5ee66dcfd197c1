/*
 * Turns a units adjustment record into two sides of the same shape, the holding before and the
 * holding after, under a shared header. Figures are copied from the record rather than calculated,
 * so nothing here checks that the ratio agrees with the units.
 */
import { inject, Injectable } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { UnitsAdjustmentRecord } from '@core/models/operation-records';
import type { AppliedValue } from '@core/models/transfer';
import { HistoryTexts } from '../../builders/history-texts';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import type { UnitsAdjustmentDetail, UnitsAdjustmentFigures } from '../models/units-adjustment-detail';

/**
 * A missing value gives an empty object, so neither a unit value nor a date is set. This differs
 * from amounts, which become 0 when missing.
 */
const unitValueOf = (applied?: AppliedValue): UnitsAdjustmentFigures =>
  applied ? { unitValue: AmountHelper.getAmountValue(applied.amount), date: applied.date } : {};

@Injectable({ providedIn: 'root' })
export class UnitsAdjustmentDetailFactory {
  /**
   * Read while building, for the company name that the record does not supply.
   */
  private readonly facade = inject(TransactionHistoryFacade);
  private readonly texts = inject(HistoryTexts);

  buildDetail(record?: UnitsAdjustmentRecord | null): UnitsAdjustmentDetail | undefined {
    if (!record) return undefined;
    // Both sides concern the same fund, so they share this label.
    const labelHeader = record.investmentOption?.label;
    // The ratio is put on the side before alone. With a ratio of 2 and 5 units, the record's own
    // 10 units are shown after, not a product worked out here.
    return {
      dataTitle: this.texts.get('nature-label.UNIT_ADJUSTMENTS'),
      demandeDate: record.date,
      detailStatus: this.buildStatus(record),
      companyName: this.facade.selectedTransaction?.companyName,
      beforeAdjustment: {
        header: { titleHeader: this.texts.get('units-adjustment.before-title'), labelHeader },
        datas: {
          ratio: record.ratio,
          ...unitValueOf(record.initialUnitValue),
          unitNumber: record.initialUnits,
          unitDividendNumber: record.initialDividendUnits,
          unitPlegedNumber: record.initialPledgedUnits,
          amount: AmountHelper.getAmountValue(record.initialAmount),
        },
      },
      afterAdjustment: {
        header: { titleHeader: this.texts.get('units-adjustment.after-title'), labelHeader },
        datas: {
          ...unitValueOf(record.unitValueAfter),
          unitNumber: record.unitsAfter,
          unitDividendNumber: record.dividendUnitsAfter,
          unitPlegedNumber: record.pledgedUnitsAfter,
          amount: AmountHelper.getAmountValue(record.amountAfter),
        },
      },
    };
  }

  /**
   * A completed adjustment has its own text, or the raw status if that is not found. Other
   * statuses go through the shared wording, and a missing one stays undefined.
   */
  buildStatus({ status }: Partial<UnitsAdjustmentRecord>): string | undefined {
    if (status === 'COMPLETED') return this.texts.find('units-adjustment.status') ?? status;
    return status && this.texts.status('UNIT_ADJUSTMENTS', status);
  }
}
