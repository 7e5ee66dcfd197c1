/*
 * Reshapes a CMS answer into the item that is displayed, renaming the document fields and
 * splitting videos from other documents while keeping their order within each list.
 */
import { partition } from 'es-toolkit';
import type { EarlyReleaseReason } from '@core/models/cms';
import type { EarlyReleaseInfoItem } from '../early-release/models/early-release-info';

export const EarlyReleaseReasonViewModel = {
  /** The CMS page about a family of cases, for the reason page. */
  buildReasonEarlyReleaseItemVM(answer: EarlyReleaseReason, familyLabel: string): EarlyReleaseInfoItem {
    // An answer without documents gives two empty lists, so readers need no null check.
    const [videos, documents] = partition(
      (answer.documents ?? []).map(({ type, url, format, title }) => ({
        typeDoc: type,
        urlDocument: url,
        format,
        title,
      })),
      ({ typeDoc }) => typeDoc === 'VIDEO',
    );
    return {
      title: answer.longTitle,
      summary: answer.summary,
      reason: { videos, documents, content: answer.content },
      familyLabel,
    };
  },
};
