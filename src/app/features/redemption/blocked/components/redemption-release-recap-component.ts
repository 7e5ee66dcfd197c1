/*
 * Shows the chosen early-release case with its list of documents and a download button for each
 * attestation model. Both come as signals from facade streams, so the component holds no state of
 * its own. Pressing a button emits the model's address through openAttestation and leaves the
 * download to the host.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { DownloadButton } from '@design-system/buttons/download-button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Heading } from '@design-system/text/heading';
import { RedemptionStepTitleComponent } from '../../components/redemption-step-title-component';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { EarlyReleaseItem } from '../../models/early-release-family';

const TEXTS = 'component.redemption.release-recap';
/**
 * Case codes for which the extra note under the list is displayed. They are compared whole and
 * case-sensitively, so a longer code that starts with one of them does not match.
 */
const recapInfoTypes = ['ACQUISITION', 'ACHATPLAN'];

/** What the chosen case will ask for: the documents to gather, and the models to fill in. */
@Component({
  selector: 'app-redemption-release-recap-component',
  imports: [DownloadButton, ExternalLinks, Heading, RedemptionStepTitleComponent, TranslatePipe],
  template: `
    @if (release(); as release) {
      <app-redemption-step-title-component [title]="release.label" />
      <app-heading variant="h2">{{ '${TEXTS}.title' | translate }}</app-heading>
      <div class="tq5-theme-layer-xs grid grid-cols-1 gap-3 p-4">
        <p class="font-bold">
          {{ (release.documents.length > 1 ? '${TEXTS}.doc-list' : '${TEXTS}.subtitle') | translate }}
        </p>
        <ul class="grid list-disc gap-2 pl-5 marker:text-primary-600">
          @for (group of release.documents; track group) {
            <li [appExternalLinks]="group.label"></li>
          }
        </ul>
        @for (model of attestations(); track $index) {
          <app-download-button
            class="mt-1 md:justify-self-start"
            [label]="model.label"
            [type]="model.type"
            (click)="openAttestation.emit(model.uploadUrl)"
          />
        }
      </div>
      @if (isRecapInfoDisplayed(release)) {
        <p class="soft mt-4 italic">{{ '${TEXTS}.info' | translate }}</p>
      }
    }
  `,
})
export class RedemptionReleaseRecapComponent {
  readonly openAttestation = output<string>();

  private readonly facade = inject(RedemptionFacade);

  /**
   * Undefined until a case has been emitted, and the template then renders nothing at all. With
   * two or more document groups the introduction uses the doc-list text, with one or none the
   * subtitle text.
   */
  protected readonly release = toSignal(this.facade.selectedEarlyRelease$);
  protected readonly attestations = toSignal(this.facade.attestationDocuments$);

  /**
   * Takes just the code out of the case: 'ACHATPLAN' gives true, and a code that is not in the
   * list gives false.
   */
  protected isRecapInfoDisplayed({ code }: EarlyReleaseItem): boolean {
    return recapInfoTypes.includes(code);
  }
}
