/*
 * Flattens each CMS block into texts, items and a table with one cell per known product. A block
 * first adds its products to a list shared by the whole instance; its reasons and cases are then
 * measured against that list, and the table and the exclusion flag are derived from the resulting
 * items. The order of blocks therefore affects the result, and as the service is provided in root,
 * so do earlier calls.
 */
import { Injectable } from '@angular/core';
import { partition, uniqBy } from 'es-toolkit';
import { TraceBuilder } from '@core/analytics/trace-builder';
import type {
  EarlyReleaseBlock,
  EarlyReleaseProduct,
  EarlyReleaseReason as CmsReason,
} from '@core/models/cms';
import type {
  EarlyReleaseApplicableProduct,
  EarlyReleaseData,
  EarlyReleaseInfoItem,
  EarlyReleaseTable,
} from '../models/early-release-info';

/** Turns the CMS's blocks about early releases into what the information page shows. */
@Injectable({ providedIn: 'root' })
export class EarlyReleaseViewModel {
  /** Never emptied: a reason gets a cell for each product of its block, of earlier blocks and of earlier loads. */
  private allApplicableProducts: readonly EarlyReleaseProduct[] = [];

  buildEarlyReleaseItems(blocks: readonly EarlyReleaseBlock[]): EarlyReleaseData[] {
    return blocks.map(({ introduction, conclusion, applicableProducts, reasons, ...block }) => {
      // Must run before the cells are built, which read this list. uniqBy keeps the first entry of
      // a code, so columns stay in the order they were met, with their first label: [PEE] followed
      // by [PER, PEE] gives PEE, PER. Cells built for earlier blocks aren't extended.
      this.allApplicableProducts = uniqBy(
        [...this.allApplicableProducts, ...(applicableProducts ?? [])],
        ({ code }) => code,
      );
      const contents = (block.contents ?? []).map(({ content }) => content);
      // An empty list of reasons counts as none, so the block falls back to its contents.
      const earlyReleases = reasons?.length
        ? this.buildEarlyReleaseItemsFromReasons(reasons)
        : this.buildEarlyReleaseItemsFromProductContents(contents);
      const tableData = this.buildEarlyReleaseTable(earlyReleases);
      return {
        introduction,
        hasIntroduction: !!introduction,
        contents,
        hasContents: contents.length > 0,
        conclusion,
        hasConclusion: !!conclusion,
        earlyReleases,
        hasEarlyReleases: earlyReleases.length > 0,
        tableData,
        hasProductWithExclusion: this.hasDataProductWithExclusion(tableData),
      };
    });
  }

  /**
   * The items carry no text, which stays in the block's contents; they only match its length. Two
   * contents give [{}, {}], and a table with no rows.
   */
  private buildEarlyReleaseItemsFromProductContents(contents: readonly string[]): EarlyReleaseInfoItem[] {
    return contents.map(() => ({}));
  }

  private buildEarlyReleaseItemsFromReasons(reasons: readonly CmsReason[]): EarlyReleaseInfoItem[] {
    return reasons.map((reason) => {
      const { code, longTitle: title, content } = reason;
      // Anything whose format isn't exactly VIDEO, a missing format included, lands among the
      // documents. The order within both lists is kept.
      const [videos, documents] = partition(
        (reason.documents ?? []).map((one) => ({
          typeDoc: one.type,
          title: one.title,
          urlDocument: one.url,
          format: one.format,
        })),
        ({ format }) => format === 'VIDEO',
      );
      const cases = (reason.earlyReleaseCases ?? []).map(({ longTitle, applicableProducts }) => {
        const row = { title: longTitle, products: this.buildCells(applicableProducts) };
        // The case and its table row share the same array of cells, so changing one would change
        // the other.
        return { ...row, earlyReleaseTableItem: row };
      });
      const products = this.buildCells(reason.applicableProducts);
      const item: EarlyReleaseInfoItem = {
        title,
        familyLabel: TraceBuilder.formatParam(reason.shortTitle ?? ''),
        reason: { content, videos, documents, cases, products },
      };
      // Set after the item exists because the row points back to it. The two form a cycle, which
      // JSON.stringify would reject.
      item.productsData = { title, code, products, earlyReleaseItem: item };
      return item;
    });
  }

  /** A single case gets no row of its own: it would repeat its reason's. */
  private buildEarlyReleaseTable(items: readonly EarlyReleaseInfoItem[]): EarlyReleaseTable | undefined {
    // The first item can supply the columns for all, since the known products don't change while
    // one block's items are built.
    const [first] = items;
    if (!first) return undefined;
    return {
      products: first.reason?.products ?? [],
      data: items.flatMap(({ productsData, reason }) => {
        const caseRows = (reason?.cases ?? []).map(({ earlyReleaseTableItem }) => earlyReleaseTableItem);
        // A reason with one case gives one row, with two cases three: its own and one for each
        // case. Items made from contents have neither and add nothing.
        return [...(productsData ? [productsData] : []), ...(caseRows.length > 1 ? caseRows : [])];
      }),
    };
  }

  /**
   * Looks at the rows alone, so an exclusion found only in a reason's single case doesn't count.
   * Without a table the answer is false.
   */
  private hasDataProductWithExclusion(table?: EarlyReleaseTable): boolean {
    return !!table?.data.some(({ products }) => products.some((cell) => cell.excludingMandatoryInvestment));
  }

  /**
   * Walks the known products, not the applicable ones, so rows have equal length and order within
   * a block. Without applicable products the cells are still there, all unchecked; an applicable
   * product that isn't known is dropped.
   */
  private buildCells(applicable?: readonly EarlyReleaseProduct[]): EarlyReleaseApplicableProduct[] {
    return this.allApplicableProducts.map((known) =>
      this.buildApplicableProduct(
        known,
        applicable?.find(({ code }) => code === known.code),
      ),
    );
  }

  private buildApplicableProduct(
    { code, displayableCode }: EarlyReleaseProduct,
    match?: EarlyReleaseProduct,
  ): EarlyReleaseApplicableProduct {
    // The code and label come from the known product; the match decides the two flags, both false
    // when there is none.
    return {
      code,
      displayableCode,
      productChecked: !!match,
      excludingMandatoryInvestment: !!match?.excludingMandatoryInvestment,
    };
  }
}
