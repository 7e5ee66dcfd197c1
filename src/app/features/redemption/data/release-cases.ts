/*
 * Loads the early-release families, records which case is chosen and keeps the files uploaded for
 * it. The redemption store holds all of this, except the text of the reason page, which goes to
 * the early-release store. A family has to be chosen before its case, because setting the case
 * reads the family from the state to fetch the attestation models. Document groups serve as map
 * keys by identity, so the loaded family records must stay the same objects for as long as files
 * are attached to them.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, defer, EMPTY, map, type Observable, of, tap } from 'rxjs';
import { acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { BaseApiService } from '@core/api/base-api-service';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { ContributionService } from '@core/api/services/contribution-service';
import { RedemptionService } from '@core/api/services/redemption-service';
import { UserProvider } from '@core/context/user-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { EarlyReleaseReason } from '@core/models/cms';
import type { UploadedFile } from '@widgets/upload/uploaded-file';
import { EarlyReleaseReasonViewModel } from '../builders/early-release-reason-view-model';
import { RedemptionEarlyReleaseFamilyViewmodel } from '../builders/redemption-early-release-family-viewmodel';
import { EarlyReleaseStore } from '../early-release/data/early-release-store';
import type {
  EarlyReleaseDocGroup,
  EarlyReleaseFamily,
  EarlyReleaseItem,
} from '../models/early-release-family';
import { RedemptionStore } from './redemption-store';

/** The cases of the blocked course: their load, the choice of one, and its documents. */
@Injectable({ providedIn: 'root' })
export class ReleaseCases {
  private readonly store = inject(RedemptionStore);
  private readonly information = inject(EarlyReleaseStore);
  private readonly service = inject(RedemptionService);
  private readonly cms = inject(ContributionService);
  private readonly user = inject(UserProvider);
  private readonly requests = inject(Requests);
  private readonly families = inject(RedemptionEarlyReleaseFamilyViewmodel);

  /** Once between resets: new records would orphan the uploaded files, whose keys are the document groups. */
  loadEarlyReleaseFamilies(): Observable<EarlyReleaseFamily[]> {
    // Deferred so that the held list is looked up at each subscription, not when the method is
    // called. An empty answer is not treated as held, so the next call asks again.
    return defer(() => {
      const held = this.store.state.redemptionEarlyReleaseFamilies;
      if (held.length > 0) return of(held);
      return this.service.getEarlyReleaseFamilies(this.user.requireEmployeeId()).pipe(
        map(({ items }) => this.families.buildRedemptionEarlyReleaseFamilies(items)),
        tap((redemptionEarlyReleaseFamilies) => this.store.patchState({ redemptionEarlyReleaseFamilies })),
      );
    }).pipe(this.requests.reportFailure('notice'), this.store.latest('families'));
  }

  /** Everything given for the previous case goes, also when the same case is chosen again. */
  setSelectedEarlyReleaseItem(item?: EarlyReleaseItem): void {
    // Compared by identity, and before the patch below overwrites the earlier choice. Choosing the
    // same case again leaves a savings load or a simulation under way.
    if (item !== this.store.state.selectedRedemptionEarlyRelease) this.store.drop('savings', 'simulation');
    // Dropped in any case: a late answer for the previous choice would otherwise refill the list
    // that is emptied below.
    this.store.drop('attestations');
    this.store.patchState({
      selectedRedemptionEarlyRelease: item,
      // That of an earlier case would hide what the insurer holds for this one.
      accountManagerCompany: undefined,
      earlyReleaseDateOfEvent: undefined,
      earlyReleasePersonalContribution: undefined,
      attestationDocuments: [],
      documents: new Map(),
      otherName: undefined,
    });
    const family = this.store.state.selectedRedemptionEarlyReleaseFamily;
    // Started after the patch, so that the emptied list cannot overwrite the new models.
    if (family && item?.hasDocumentToDownload) this.loadJaliosContribution(family);
  }

  buildReasonEarlyReleaseItem(family: EarlyReleaseFamily): Observable<void> {
    return this.loadReason(family).pipe(
      map((answer) => EarlyReleaseReasonViewModel.buildReasonEarlyReleaseItemVM(answer, family.label)),
      map((reason) => this.information.setChosenEarlyRelease(reason)),
    );
  }

  /** Replaces the files of the group, which moves to the end of the map. */
  pushAttachement(group: EarlyReleaseDocGroup, documentId: number, files: readonly UploadedFile[]): void {
    // Writes into the group that was passed in, not into a copy, since a copy would no longer
    // match the key in the map. An id that the group does not have leaves `undefined`.
    group.selectedDocument = group.documents.find(({ id }) => id === documentId);
    // A file without an id is left out: three files of which one has no id give two attachments.
    const attachments = files.flatMap(({ id: fileId, file }) =>
      fileId ? { documentId, fileId, supportingDocumentId: group.id, fileName: file.name, file } : [],
    );
    // The change is made in a copy, so that the store receives a new map and its streams emit.
    const documents = new Map(this.store.state.documents);
    // Needed even when the group is set again: `set` on an existing key would keep its old
    // position, and with no attachments the old entry would remain.
    documents.delete(group);
    if (attachments.length > 0) documents.set(group, attachments);
    this.store.patchState({ documents });
  }

  validateDocument(fileId: string, documentId: number): Observable<void> {
    // The state is read on subscription, and a missing case or employee id reaches the caller as
    // an error of the stream, not as an exception from the call.
    return defer(() => {
      const { state } = this.store;
      const { selectedRedemptionEarlyRelease: item, earlyReleasePersonalContribution: contribution } = state;
      if (!item) throw new Error('No early-release case is chosen');
      // A contribution that is missing or 0 is sent as `null`, not as an amount of zero.
      return this.service.validateDocument(this.user.requireEmployeeId(), documentId, {
        fileId,
        earlyReleaseId: item.id,
        redemptionDemandEventDate: BaseApiService.getApiDateParam(state.earlyReleaseDateOfEvent),
        redemptionDemandPersonalContributionAmount: contribution
          ? AmountHelper.initAmount('EUR', contribution)
          : null,
        redemptionDemandNewName: state.otherName ?? null,
      });
    }).pipe(
      acceptUnreadableAnswer,
      map(() => undefined),
    );
  }

  /** The attestation models; the course goes on without them. */
  private loadJaliosContribution(family: EarlyReleaseFamily): void {
    // The order of the operators matters: `reportBugs` has to come before `catchError`, which ends
    // the stream quietly and would leave it no failure to see.
    this.loadReason(family)
      .pipe(
        map(({ documents }) => (documents ?? []).filter(({ type }) => type === 'ATTESTATION')),
        reportBugs,
        catchError(() => EMPTY),
        this.store.latest('attestations'),
      )
      .subscribe((models) =>
        this.store.patchState({ attestationDocuments: this.families.buildAttestationDocuments(models) }),
      );
  }

  /**
   * The code is escaped before it is handed over, so `A/B` becomes `A%2FB`.
   */
  private loadReason({ featureCode = '' }: EarlyReleaseFamily): Observable<EarlyReleaseReason> {
    return defer(() =>
      this.cms.getEarlyReleasesCurrentReason(this.user.requireEmployeeId(), encodeURIComponent(featureCode)),
    );
  }
}
