/*
 * Turns the tax records received from the API into what the tax information page shows. The years
 * are worked out first from the clock and a limit, then each is given at most one document of each
 * type, whose transactions are sorted by rank and files by id. Missing lists become empty ones, so
 * components can loop over them without a check. It keeps no data between calls; its one
 * dependency supplies the translated labels.
 */
import { inject, Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import {
  TaxInformationDocumentRecord,
  TaxInformationDocumentType,
  TaxInformationFileRecord,
  TaxInformationFileType,
  TaxInformationTransactionRecord,
} from '@core/models/transaction';
import { Texts } from '@design-system/formatters/texts';
import { LegacyTabs } from '@design-system/tabs/legacy-tabs';
import type {
  TaxInformationDocument,
  TaxInformationFile,
  TaxInformationTransaction,
  TaxInformationTransactionType,
  TaxInformationYear,
} from '../models/tax-information';

const MOST_YEARS = 5;

/**
 * `satisfies` makes the compiler demand a rank for each known type, while the looser declared type
 * lets any string be looked up and give undefined. Equal ranks keep the order received.
 */
const RANKS: Partial<Record<string, number>> = {
  PROFIT_SHARINGS: 1,
  GATEWAY_TIME_OR_EMPLOYER_CONTRIBUTION_INVESTMENT: 1,
  GATEWAY_TIME_INVESTMENT: 1,
  EMPLOYER_CONTRIBUTION_INVESTMENT: 1,
  DEDUCTIBLE_INVESTMENT: 1,
  CAPITAL_REDEMPTION: 2,
  BENEFITS_REDEMPTION: 3,
  DISTRIBUTED_DIVIDENDS: 4,
  CCB_INTERESTS: 5,
  SAVINGS_PLAN_EXCLUDED_ASSETS: 6,
} satisfies Record<TaxInformationTransactionType, number>;
/**
 * Two unranked rows subtract to 0 and so count as equal, where Infinity minus Infinity would give
 * NaN.
 */
const UNRANKED = Number.MAX_SAFE_INTEGER;

const FILE_LABELS: Partial<Record<string, string>> = {
  IFU: 'component.tax-information.file-labels.ifu',
  ATTFIS: 'component.tax-information.file-labels.tax-certificate',
  C_PERC: 'component.tax-information.file-labels.perco-certificate',
} satisfies Record<TaxInformationFileType, string>;

@Injectable({ providedIn: 'root' })
export class TaxInformationDocumentFactory {
  private readonly texts = inject(Texts);

  static buildTaxInformationTransactions(
    records?: readonly TaxInformationTransactionRecord[],
  ): TaxInformationTransaction[] {
    // `map` makes a new array, so the sort does not reorder the caller's records. `this` is the
    // class here, so the method must be called on it and not passed around detached.
    return (records ?? [])
      .map((record) => this.buildTaxInformationTransactionViewModel(record))
      .sort((a, b) => (a.order ?? UNRANKED) - (b.order ?? UNRANKED));
  }

  static buildTaxInformationTransactionViewModel(
    record: TaxInformationTransactionRecord,
  ): TaxInformationTransaction {
    const { type, label, amount, frenchAdministrationCorrespondenceCodes: codes } = record;
    return { type, label, amount, correspondenceCodes: codes ?? [], order: RANKS[type] };
  }

  /** From last year back to `limitYear`, which without one is that of the oldest record. */
  buildTaxInformationYears(
    records: readonly TaxInformationDocumentRecord[],
    limitYear = Math.min(...records.map(({ year }) => year)),
  ): TaxInformationYear[] {
    // With no records and no limit, `Math.min()` gives Infinity and no year passes the filter. In
    // 2026, records for 2023 and 2025 give 2025, 2024 and 2023: the gap year is kept, without
    // documents.
    const lastYear = DateHelper.createDate().year() - 1;
    return Array.from({ length: MOST_YEARS }, (_, age) => lastYear - age)
      .filter((year) => year >= limitYear)
      .map((year) => {
        const latest = (type: TaxInformationDocumentType) => {
          // The latest is the last one in the order received; no date is compared. Without a match
          // the field stays undefined.
          const record = records.filter((each) => each.year === year && each.type === type).at(-1);
          return record && this.buildTaxInformationDocumentViewModel(record);
        };
        return {
          year,
          label: this.texts.get('component.tax-information.year-label', { year }),
          taxInformationDocumentProfitSharings: latest(
            TaxInformationDocumentType.PROFIT_SHARINGS_ATTESTATION,
          ),
          taxInformationDocumentPerco: latest(TaxInformationDocumentType.PERCO_ATTESTATION),
          taxInformationDocumentIfu: latest(TaxInformationDocumentType.IFU),
        };
      });
  }

  /**
   * The first year is the one selected, so the order of `years` decides which tab opens.
   */
  buildTaxInformationYearsTabs(years: readonly TaxInformationYear[]): LegacyTabs<number> {
    return new LegacyTabs(
      years.map(({ year, label }, index) => ({
        displayedLabel: label,
        eventValue: year,
        isSelected: index === 0,
      })),
    );
  }

  buildTaxInformationDocumentViewModel({
    id,
    type,
    transactions,
    files,
  }: TaxInformationDocumentRecord): TaxInformationDocument {
    return {
      id,
      type,
      transactions: TaxInformationDocumentFactory.buildTaxInformationTransactions(transactions),
      files: this.buildTaxInformationFiles(files),
    };
  }

  /** The ids are numbers sent as text. */
  buildTaxInformationFiles(files?: readonly TaxInformationFileRecord[]): TaxInformationFile[] {
    return (files ?? [])
      .map(({ id, type, url }) => ({ id, label: this.getFileLabel(type), url }))
      .sort((a, b) => Number(a.id) - Number(b.id));
  }

  /**
   * An unknown type gives undefined, and its file stays in the list without a label.
   */
  getFileLabel(type: string): string | undefined {
    const key = FILE_LABELS[type];
    return key && this.texts.get(key);
  }
}
