/*
 * Collects the files for a case: one upload block per document group, one for other documents if
 * the case has them, and a name question when it asks for that. Each block reports changes by
 * event, and the component then judges the uploaded files held by the facade against the case. The
 * parent passes the case in and reads `isFormInvalid` and `hint`, which build on that verdict.
 * Uploads from the file browser and the camera are also logged, each under its own feature code.
 */
import {
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  type TemplateRef,
  viewChild,
  viewChildren,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { map, merge } from 'rxjs';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { EventBus } from '@core/events/event-bus';
import { onEachVisit } from '@core/page/on-each-visit';
import { FocusContent } from '@design-system/navigation-cards/focus-content';
import { Heading } from '@design-system/text/heading';
import { FileUploadEvent } from '@widgets/upload/file-upload-event';
import { RedemptionStepTitleComponent } from '../../components/redemption-step-title-component';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { EarlyReleaseItem } from '../../models/early-release-family';
import { isUploadOk } from '../../rules/case-rules';
import { OtherNameComponent } from './other-name-component';
import { RedemptionSupportingDocumentComponent } from './redemption-supporting-document-component';

const TEXTS = 'component.redemption.early-release-upload';

/** Takes the supporting documents of a case, for a new demand or for one that is to be completed. */
@Component({
  selector: 'app-redemption-pj-component',
  imports: [
    FocusContent,
    Heading,
    OtherNameComponent,
    RedemptionStepTitleComponent,
    RedemptionSupportingDocumentComponent,
    TranslatePipe,
  ],
  template: `
    @let release = earlyReleaseItem();
    @let limits = release.uploadInfo;
    <app-redemption-step-title-component class="md:hidden" [title]="release.label" />
    <app-heading class="[&>*]:mb-2" variant="h2">{{ '${TEXTS}.title' | translate }}</app-heading>
    <p class="soft tq5-theme-p2 mb-4">
      {{ limits.maxFileNumberLabel }}<br />{{ limits.filesFormatsLabel }}<br />{{ limits.maxSizeLabel }}
    </p>
    <div class="grid grid-cols-1 gap-3">
      @for (group of release.documents; track group) {
        <app-redemption-supporting-document-component
          [docGroup]="group"
          [allowedTypes]="limits.filesFormats"
          [maxSizeInBytes]="limits.filesMaxSizeInBytes"
          [fileLock]="true"
          [fileLimit]="limits.maxSupportingDocuments"
          [automatedValidationEnabled]="automatedValidationEnabled()"
          (updateDocgroupValidation)="isUploaded.set(judgeUploads())"
        />
      }
      @if (release.otherDocument; as group) {
        <app-redemption-supporting-document-component
          [docGroup]="group"
          [allowedTypes]="limits.filesFormats"
          [maxSizeInBytes]="limits.filesMaxSizeInBytes"
          [fileLock]="true"
          [fileLimit]="limits.nbMaxOtherFiles"
          (updateDocgroupValidation)="isUploaded.set(judgeUploads())"
        >
          @if (release.documents.length > 0) {
            <span class="soft tq5-theme-p2">{{ '${TEXTS}.optional' | translate }}</span>
          }
        </app-redemption-supporting-document-component>
      }
      @if (release.hasNameChangeInputField) {
        <app-redemption-other-name-component />
      }
      <app-focus-content class="mt-3">{{ '${TEXTS}.focus' | translate }}</app-focus-content>
    </div>
    <ng-template #howToSend>
      <p class="soft tq5-theme-p2 text-center">{{ '${TEXTS}.how-to-send' | translate }}</p>
    </ng-template>
  `,
})
export class RedemptionPjComponent {
  readonly earlyReleaseItem = input.required<EarlyReleaseItem>();
  /**
   * Reaches only the blocks of the listed documents; the block for other documents is not given
   * it.
   */
  readonly automatedValidationEnabled = input(false);

  private readonly facade = inject(RedemptionFacade);
  /**
   * Finds both kinds of block, listed and other, and is empty until the view has been created.
   */
  private readonly blocks = viewChildren(RedemptionSupportingDocumentComponent);
  private readonly otherName = viewChild(OtherNameComponent);
  private readonly howToSend = viewChild<TemplateRef<unknown>>('howToSend');

  /**
   * Writable and derived at once: a new case computes the verdict afresh, and a block's event sets
   * it by judging again, for files that changed while the case stayed the same.
   */
  protected readonly isUploaded = linkedSignal(() => this.judgeUploads());

  /**
   * With no blocks, `some` would return false and the form could look complete, so an empty list
   * counts as lacking files. Otherwise one unsettled block is enough: two settled and one not
   * still gives true, even if the verdict is good.
   */
  private readonly lacksFiles = computed(
    () =>
      this.blocks().length === 0 || this.blocks().some((block) => !block.isSettled()) || !this.isUploaded(),
  );

  /**
   * The name field exists only for some cases; when it is absent, `!!` turns undefined into false
   * and the files alone decide.
   */
  readonly isFormInvalid = computed(() => this.lacksFiles() || !!this.otherName()?.isInvalid());
  /** For the page to say why its button is off: a file that was only added looks much like a sent one. */
  readonly hint = computed(() => (this.lacksFiles() ? this.howToSend() : undefined));

  constructor() {
    // Kept in a constant because the subscription publishes on the same bus later, outside the
    // injection context where `inject` may be called.
    const bus = inject(EventBus);
    onEachVisit(() =>
      merge(
        bus
          .of(FileUploadEvent.BROWSED_FILE_UPLOADED)
          .pipe(map(() => MobileLogFeatureCode.REDEMPTION_USE_FILE)),
        bus
          .of(FileUploadEvent.CAMERA_FILE_UPLOADED)
          .pipe(map(() => MobileLogFeatureCode.REDEMPTION_USE_CAMERA)),
      ),
    ).subscribe((featureCode) => bus.publish('VIEW', { logData: { navigationLog: { featureCode } } }));
  }

  protected judgeUploads(): boolean {
    return isUploadOk(this.earlyReleaseItem(), this.facade.getUploadedFiles());
  }
}
