import type { DocumentItem } from '@design-system/links/document-item';

/** What the reason page explains. */
export interface EarlyReleaseInfoItem {
  title?: string;
  summary?: string;
  reason?: EarlyReleaseReason;
  /** Names the reason in traces. */
  familyLabel?: string;
  /** Its row in the table of cases. */
  productsData?: EarlyReleaseTableItem;
}

export interface EarlyReleaseReason {
  /** HTML, written in the CMS. */
  content?: string;
  videos: DocumentItem[];
  documents: DocumentItem[];
  /** Both absent when the blocked course opens the reason. */
  cases?: EarlyReleaseCase[];
  products?: EarlyReleaseApplicableProduct[];
}

export interface EarlyReleaseCase {
  title: string;
  products: EarlyReleaseApplicableProduct[];
  earlyReleaseTableItem: EarlyReleaseTableItem;
}

export interface EarlyReleaseApplicableProduct {
  code: string;
  displayableCode?: string;
  /** The reason or case releases this product's savings. */
  productChecked: boolean;
  excludingMandatoryInvestment: boolean;
}

export interface EarlyReleaseTableItem {
  title?: string;
  products: EarlyReleaseApplicableProduct[];
  /** Only the row of a reason has these two. */
  code?: string;
  earlyReleaseItem?: EarlyReleaseInfoItem;
}

export interface EarlyReleaseTable {
  /** The columns. */
  products: EarlyReleaseApplicableProduct[];
  data: EarlyReleaseTableItem[];
}

/** One block of the information page. Its texts are HTML, written in the CMS. */
export interface EarlyReleaseData {
  introduction?: string;
  hasIntroduction: boolean;
  contents: string[];
  hasContents: boolean;
  conclusion?: string;
  hasConclusion: boolean;
  earlyReleases: EarlyReleaseInfoItem[];
  hasEarlyReleases: boolean;
  tableData?: EarlyReleaseTable;
  /** Some product keeps its mandatory payments locked. */
  hasProductWithExclusion: boolean;
}
