/*
 * Answers what an early release case asks of the user: the title for the date of its event, the
 * pages for its documents, and whether the uploaded files complete it.
 */
import type { EarlyReleaseItem, UploadedDocuments } from '../models/early-release-family';
import { OTHER_DOCUMENT_GROUP } from './constants';

const DATE_OF_EVENT_LABELS: Readonly<Record<string, readonly number[]>> = {
  'end-of-contract': [101, 103],
  'retirement-date': [102],
  'social-mandate': [104, 106],
  'judicial-liquidation': [105],
  'legal-age-retirement': [107],
  acquisition: [201, 204],
  'construction-1': [202],
  'construction-2': [203],
  enlargement: [205],
  repair: [206],
  disability: [601, 602, 603, 604],
  'business-creation': [701, 702, 703, 704, 705, 706, 707],
  expiration: [1001],
  'domestic-violence': [1101, 1102, 1103],
};

/** A translation key. */
export function buildDateOfEventLabel(caseId?: number): string {
  // The first entry that holds the id gives the suffix: 103 gives 'end-of-contract', while an
  // unlisted or undefined id gives 'default'.
  const found = Object.entries(DATE_OF_EVENT_LABELS).find(([, ids]) => ids.some((id) => id === caseId));
  return `component.redemption.eligible-savings.date-of-event.title.${found?.[0] ?? 'default'}`;
}

/** The page that lists the required documents. */
export const hasEarlyReleaseRecapPage = (item?: EarlyReleaseItem): boolean => !!item?.documents.length;

/**
 * Wider than the recap rule: a case with no required group but with a place for other documents
 * counts too.
 */
export const hasEarlyReleaseDocuments = (item?: EarlyReleaseItem): boolean =>
  hasEarlyReleaseRecapPage(item) || !!item?.otherDocument;

export function isUploadOk(
  { documents, uploadInfo }: EarlyReleaseItem,
  uploaded: UploadedDocuments,
): boolean {
  // The map is keyed by group objects, so the group is searched by its id; without it the count is
  // 0.
  const otherFiles = [...uploaded].find(([{ id }]) => id === OTHER_DOCUMENT_GROUP)?.[1].length ?? 0;
  if (otherFiles > uploadInfo.nbMaxOtherFiles) return false;
  // With no required group, at least one other file must be there.
  if (documents.length === 0) return otherFiles > 0;
  const groups = [...uploaded.keys()].filter(({ id }) => id !== OTHER_DOCUMENT_GROUP).length;
  return groups === documents.length && groups <= uploadInfo.maxSupportingDocuments;
}
