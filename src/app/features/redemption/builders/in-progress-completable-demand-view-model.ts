/*
 * Extends the in-progress view of a demand with what is needed to complete it: accepted and
 * rejected files, decline reasons and an alert text. A second step takes that view together with
 * the early release families and adds the matching case, reduced to the document groups still to
 * be sent. It relies on the earlyReleaseId and validAttachments written by the first step, so the
 * order matters.
 */
import { inject, Injectable } from '@angular/core';
import { partition } from 'es-toolkit';
import type { RedemptionDemand } from '@core/models/redemption';
import { Texts } from '@design-system/formatters/texts';
import type { DemandAttachmentVm, InProgressCompletableDemandVm } from '../models/demand-views';
import type { EarlyReleaseFamily } from '../models/early-release-family';
import { InProgressDemandViewModel } from './in-progress-demand-view-model';

type AttachmentRecord = NonNullable<NonNullable<RedemptionDemand['locked']>['attachments']>[number];

const DOCUMENTS = 'component.early-release.documents.libelle-court';

@Injectable({ providedIn: 'root' })
export class InProgressCompletableDemandViewModel {
  private readonly texts = inject(Texts);
  private readonly demands = inject(InProgressDemandViewModel);

  buildInProgressCompletableDemand(demand: RedemptionDemand): InProgressCompletableDemandVm {
    const { attachments, decline, earlyReleaseId } = demand.locked ?? {};
    // A demand without a locked part falls through as two empty lists; a file without the inError
    // flag counts as accepted.
    const [rejected, accepted] = partition(attachments ?? [], ({ inError }) => inError);
    return {
      ...this.demands.buildInProgressDemand(demand),
      validAttachments: accepted.map((attachment) => this.buildAttachment(attachment)),
      inErrorAttachments: rejected.map((attachment) => this.buildAttachment(attachment)),
      declineReasons: (decline?.reasonIds ?? []).flatMap((id) => this.buildDeclineReason(id) ?? []),
      declineComment: decline?.comment?.comment,
      missingAttachmentsAlertMessage: this.texts.get(
        'component.redemption.redemption-complete-demand-info.missing-attachments-alert',
        this.texts.inParis(demand.creationDate),
      ),
      earlyReleaseId,
    };
  }

  /**
   * A code with no caption of its own falls back to the AUTRE caption.
   */
  buildAttachment({ documentId, code, creationDate, _links }: AttachmentRecord): DemandAttachmentVm {
    return {
      documentId,
      caption: this.texts.find(`${DOCUMENTS}.${code}`) ?? this.texts.get(`${DOCUMENTS}.AUTRE`),
      visualizeAttachmentLabel: this.texts.get(
        'component.redemption.redemption-complete-demand-info.visualize-attachment',
        this.texts.inParis(creationDate),
      ),
      downloadLink: _links?.downloadLink?.href,
    };
  }

  /**
   * An id without a text gives undefined, which the flatMap in buildInProgressCompletableDemand
   * turns into no entry, so the list has no gaps.
   */
  buildDeclineReason(id: number): string | undefined {
    return this.texts.find(`component.decline-reasons.${id}`);
  }

  /** One accepted file takes its whole group out of what is still to be sent. */
  buildInProgressCompletableDemandWithEarlyReleaseItem(
    demand: InProgressCompletableDemandVm | undefined,
    families: readonly EarlyReleaseFamily[],
  ): InProgressCompletableDemandVm | undefined {
    const item = families
      .flatMap(({ redemptionEarlyReleaseItems }) => redemptionEarlyReleaseItems)
      .find(({ id }) => id === demand?.earlyReleaseId);
    // Without a matching case the demand is returned as it came, with no earlyReleaseItem added.
    if (!demand || !item) return demand;
    const accepted = new Set(demand.validAttachments.map(({ documentId }) => documentId));
    // If a group offers documents 11 and 12 and 12 is accepted, the group goes. A rejected file is
    // not in the set, so by itself it leaves its group to be sent again.
    const documents = item.documents.filter((group) => !group.documents.some(({ id }) => accepted.has(id)));
    return { ...demand, earlyReleaseItem: { ...item, documents, hasNameChangeInputField: false } };
  }
}
