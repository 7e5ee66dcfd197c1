/*
 * Loads the early release behind a completable demand, shows the form for its documents and sends
 * what was uploaded. The families are loaded first, then the demand is read once from the facade.
 * There is no send button in this template: the parent reads the public signals and calls
 * `submit()`. After a successful sending the uploads are reset, a confirmation is stored and the
 * parent is told to leave.
 */
import type { HttpErrorResponse } from '@angular/common/http';
import { Component, computed, inject, output, viewChild } from '@angular/core';
import { catchError, filter, map, switchMap, take, tap } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { createWrite } from '@core/page/create-write';
import { loadOnVisit } from '@core/page/load-on-visit';
import { Button } from '@design-system/buttons/button';
import { LoadState } from '@design-system/feedback/load-state';
import { Texts } from '@design-system/formatters/texts';
import { RedemptionPjComponent } from '../../blocked/components/redemption-pj-component';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { UploadedAttachment } from '../../models/early-release-family';
import { hasEarlyReleaseDocuments } from '../../rules/case-rules';

const TEXTS = 'component.redemption.redemption-complete-demand-pj';

/** Takes the documents that a demand still lacks, and adds them to it. */
@Component({
  selector: 'app-redemption-in-progress-demand-complete-demand-pj-container-component',
  imports: [Button, LoadState, RedemptionPjComponent],
  template: `
    <app-load-state
      emptyTitle="${TEXTS}.nothing-to-send.title"
      emptyText="${TEXTS}.nothing-to-send.text"
      [load]="release"
      [isEmpty]="!hasDocumentsToSend()"
    >
      <app-button
        emptyAction
        variant="outline"
        label="${TEXTS}.nothing-to-send.back"
        (click)="pages.back()"
      />
      @if (release.value(); as release) {
        <app-redemption-pj-component [earlyReleaseItem]="release" [inert]="completion.pending()" />
      }
    </app-load-state>
  `,
})
export class RedemptionInProgressDemandCompleteDemandPjContainerComponent {
  /**
   * Emitted after the documents are sent and the confirmation message is stored, so the next page
   * can pick it up.
   */
  readonly goToInProgressDemand = output();

  private readonly facade = inject(RedemptionFacade);
  private readonly texts = inject(Texts);
  /**
   * Undefined while the form is not rendered, for instance during the load, so the signals built
   * on it have to cope with that.
   */
  private readonly documents = viewChild(RedemptionPjComponent);

  protected readonly pages = inject(PageStack);
  /** Taken once: the reload after the sending would empty the page while it is still on screen. */
  protected readonly release = loadOnVisit(() =>
    this.facade.loadEarlyReleaseFamilies().pipe(
      switchMap(() => this.facade.inProgressCompletableDemandWithEarlyReleaseItem$),
      take(1),
      map((demand) => demand?.earlyReleaseItem),
      tap((release) => {
        // Has to run before `filter(Boolean)`, which drops the empty value. After the filter, a
        // demand without a release would never reach this check.
        if (!release) this.facade.setPageInError();
      }),
      filter(Boolean),
    ),
  );
  /**
   * A failed request is handed to the facade, and the stream it returns takes the place of the
   * failed one.
   */
  protected readonly completion = createWrite(
    (attachments: readonly UploadedAttachment[]) =>
      this.facade
        .patchAttachments(attachments)
        .pipe(catchError((failure: HttpErrorResponse) => this.facade.reportFailedSending(failure))),
    () => {
      // Nothing is left to send while the next page opens.
      this.facade.resetDocuments();
      this.facade.setNextEntryAlertMessage(this.texts.get(`${TEXTS}.confirmation-message`));
      this.goToInProgressDemand.emit();
    },
  );

  /**
   * Also evaluated before the load has delivered, when the release is undefined.
   */
  readonly hasDocumentsToSend = computed(() => hasEarlyReleaseDocuments(this.release.value()));
  /**
   * The strict comparison matters: with no form on screen the left side is undefined, which gives
   * false. Negating it instead would report a missing form as valid.
   */
  readonly isFormValid = computed(() => this.documents()?.isFormInvalid() === false);
  readonly hint = computed(() => this.documents()?.hint());

  /**
   * Called from outside with no arguments, as the uploads are in the facade and not in this
   * component.
   */
  submit(): void {
    // Joins the lists of files into one. Two entries holding two files and one file give three
    // attachments.
    const attachments = [...this.facade.getUploadedFiles().values()].flat();
    // With nothing uploaded, no request is sent and the page stays as it is.
    if (attachments.length > 0) this.completion.run(attachments);
  }
}
