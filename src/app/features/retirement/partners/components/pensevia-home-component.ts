/*
 * Renders one card per retirement service and reports the reader's choice. The factory supplies
 * the cards as translation keys, filtered by the two inputs and by the user's right to SORVIK, and
 * the template translates them. The card's button only emits its link, so the parent decides where
 * it leads. The download of the sample report is handled here and depends on the platform.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AppEnvironment } from '@core/config/app-environment';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { FeatureCode } from '@core/models/feature-code';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Tooltip } from '@design-system/feedback/tooltip';
import { Link } from '@design-system/links/link';
import { Badge } from '@design-system/text/badge';
import { Heading } from '@design-system/text/heading';
import { StepBubble } from '../../components/step-bubble';
import { PenseviaFactory } from '../builders/pensevia-factory';
import type { PartnerServiceLink } from '../models/partner-service';
import { PartnerLogo } from './partner-logo';

/**
 * Inserted into the template string, so it must stay a constant that Angular can evaluate at build
 * time. It lands between single quotes in template expressions and must not contain one.
 */
const REPORT = 'page.pensevia.home.pensevia.download-document-step';

/** Presents the retirement services: what each does, what it costs, and its steps. */
@Component({
  selector: 'app-pensevia-home-component',
  imports: [Badge, Button, ExternalLinks, Heading, Link, PartnerLogo, StepBubble, Tooltip, TranslatePipe],
  host: { class: 'grid gap-10' },
  template: `
    @for (service of services(); track service.type) {
      <section>
        <header class="mt-1 mb-4 flex flex-wrap items-center justify-between gap-x-6 gap-y-1">
          <app-heading class="[&>*]:my-0" variant="h2">{{ service.title | translate }}</app-heading>
          @if (service.partnerIcon; as icon) {
            <p class="flex flex-wrap items-center gap-x-2">
              <span class="soft text-sm">{{ 'page.pensevia.home.partnership' | translate }}</span>
              <app-partner-logo class="text-secondary-600" [icon]="icon" />
            </p>
          }
        </header>
        <div class="tq5-theme-layer-xs flex overflow-hidden">
          @if (media.isDesktop()) {
            <img class="w-1/2 object-cover" alt="" [src]="service.picture" />
          }
          <div class="grid min-w-0 flex-1 gap-3 p-4">
            <app-heading class="[&>*]:my-0" variant="h3">{{ service.subtitle | translate }}</app-heading>
            <app-badge color="info" [text]="service.price | translate" />
            <p [appExternalLinks]="service.content | translate"></p>
            <ol class="mt-1 mb-0 grid gap-3 border-t border-(--app-line) pt-4 pl-0">
              @for (step of service.steps; track step.code) {
                <li app-step-bubble [code]="step.code | translate">
                  <span [appExternalLinks]="step.label | translate"></span>
                  @if (step.tooltip; as tooltip) {
                    <app-tooltip [content]="tooltip | translate" />
                  }
                </li>
              }
              @if (service.type === 'PENSEVIA') {
                <li app-step-bubble [code]="'${REPORT}.code' | translate">
                  <strong>{{ '${REPORT}.label-1' | translate }}</strong>&ngsp;
                  <app-link class="[&_a]:font-bold" [inline]="true" (click)="onDownloadDocument()">{{
                    '${REPORT}.download-label' | translate
                  }}</app-link>
                  {{ '${REPORT}.label-2' | translate }}
                </li>
              }
            </ol>
            @if (!media.isAppMobile()) {
              <app-button
                class="justify-self-end"
                [label]="service.link.label"
                (click)="onNavigateTo(service.link)"
              />
            }
          </div>
        </div>
      </section>
    }
  `,
})
export class PenseviaHomeComponent {
  /**
   * A request, not a guarantee: without the matching right the card stays away even when this is
   * true.
   */
  readonly showSorvik = input(true);
  readonly showPensevia = input(true);
  /**
   * Emitted by the card's button, which the template leaves out in the mobile app; there the
   * parent has to offer its own way on.
   */
  readonly navigate = output<PartnerServiceLink>();

  private readonly bus = inject(EventBus);
  private readonly factory = inject(PenseviaFactory);
  /**
   * Read once when the component is created, so a right that changes later does not alter the
   * cards on screen.
   */
  private readonly hasSorvikRight = inject(UserProvider).isAuthorized(FeatureCode.EP_AV_SORVIK);

  /**
   * Decides three things: the picture appears on desktop only, the card's button is absent in the
   * mobile app, and the download takes another path there.
   */
  protected readonly media = inject(MediaProvider);
  /**
   * Recomputed when an input changes. With both inputs left at true and no right to SORVIK, the
   * factory gets (false, true) and returns the PENSEVIA card alone.
   */
  protected readonly services = computed(() =>
    this.factory.buildDisplayableServices(this.showSorvik() && this.hasSorvikRight, this.showPensevia()),
  );

  protected onNavigateTo(link: PartnerServiceLink): void {
    this.navigate.emit(link);
  }

  /**
   * Called from the extra step that the template appends to the PENSEVIA card after the factory's
   * three steps.
   */
  protected onDownloadDocument(): void {
    const url = EnvironmentHelper.getStaticFileUrl(AppEnvironment.config.staticFiles.penseviaReportExample);
    // The mobile app is handed the address over the event bus; elsewhere it opens in a new tab,
    // where `noopener` keeps the document from reaching this window.
    if (this.media.isAppMobile()) this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', url);
    else window.open(url, '_blank', 'noopener');
  }
}
