/*
 * Explains the annuity in the words meant for the main manager, followed by the contact cards. KVO
 * and OTHER show the conditions and an appendix; KVO adds four numbered steps for the simulation,
 * while OTHER has a single paragraph instead. BRQ shows only the introduction, the cards and the
 * mentions, which KVO has too, and BRV only the introduction and the cards. The component reads
 * the store through the facade and starts no loading, so its host must do that.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Heading } from '@design-system/text/heading';
import { DocumentContactComponent } from '@widgets/document-contact/document-contact-component';
import { StepBubble } from '../../../components/step-bubble';
import { injectDownloadTrace } from '../data/download-trace';
import { LifeAnnuityFacade } from '../data/life-annuity-facade';

/**
 * Some keys are completed with the manager's code when rendered, for instance "introduction."
 * followed by KVO. A further manager therefore needs an introduction text of its own.
 */
const TEXTS = 'component.retirement.life-annuity';

/** How to get an annuity, and whom to ask. What it says depends on who keeps the products. */
@Component({
  selector: 'app-life-annuity-component',
  imports: [DocumentContactComponent, ExternalLinks, Heading, StepBubble, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (manager(); as manager) {
      @let hasConditions = manager === 'KVO' || manager === 'OTHER';
      <p class="mt-1 text-lg/7" [appExternalLinks]="'${TEXTS}.introduction.' + manager | translate"></p>
      @if (hasConditions) {
        <app-heading class="[&>*]:mt-7 [&>*]:mb-3" variant="h2">{{
          '${TEXTS}.notice.condition-question' | translate
        }}</app-heading>
        <div class="tq5-theme-layer-xs grid gap-2 p-4">
          <p>{{ '${TEXTS}.notice.condition-answser-1' | translate }}</p>
          <ul class="list-disc pl-5 marker:text-primary-600">
            <li>{{ '${TEXTS}.notice.condition-answser-2' | translate }}</li>
            <li>{{ '${TEXTS}.notice.condition-answser-3' | translate }}</li>
          </ul>
          <p [appExternalLinks]="'${TEXTS}.notice.condition-answser-4' | translate"></p>
        </div>
        <app-heading class="[&>*]:mt-7 [&>*]:mb-3" variant="h2">{{
          '${TEXTS}.notice.simulation-question' | translate
        }}</app-heading>
        @if (manager === 'KVO') {
          <ol class="mb-0 grid gap-3 p-0">
            @for (step of [1, 2, 3, 4]; track step) {
              <li app-step-bubble [code]="step">
                <span [appExternalLinks]="'${TEXTS}.notice.simulation-answer-' + step | translate"></span>
              </li>
            }
          </ol>
        } @else {
          <p [appExternalLinks]="'${TEXTS}.notice.other' | translate"></p>
        }
      }
      <div class="mt-6 grid gap-3 empty:hidden">
        @for (contact of contacts(); track $index) {
          <app-document-contact-component
            brevaltSubject="${TEXTS}.brevalt-subject"
            [documentContact]="contact"
            (documentDownload)="traceDownloadDocument($event.documentName)"
          />
        }
      </div>
      @if (manager === 'KVO' || manager === 'BRQ') {
        <p class="soft mt-4 text-sm" [appExternalLinks]="'${TEXTS}.mentions' | translate"></p>
      }
      @if (hasConditions) {
        <p class="soft mt-3 text-xs">{{ '${TEXTS}.appendix' | translate }}</p>
      }
    }
  `,
})
export class LifeAnnuityComponent {
  private readonly facade = inject(LifeAnnuityFacade);

  /**
   * Undefined or null until the products have been loaded, and the whole template stays hidden
   * meanwhile.
   */
  protected readonly manager = toSignal(this.facade.mainAccountManagerCompany$);
  /**
   * Filled by a second request, after the products. While there are no cards, the element around
   * them is empty and its class hides it, so it leaves no blank space.
   */
  protected readonly contacts = toSignal(this.facade.documentContacts$);
  /**
   * Created here because it needs the injection context; the template calls it later with the name
   * of the downloaded document.
   */
  protected readonly traceDownloadDocument = injectDownloadTrace();
}
