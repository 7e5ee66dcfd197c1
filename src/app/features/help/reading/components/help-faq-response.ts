/*
 * Shows the question held by the facade with its answer. It has no input, so a question must be
 * selected before this component has something to show.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Cms } from '@design-system/alerts/cms';
import { ExternalLinks } from '@design-system/directives/external-links';
import { HelpFacade } from '../../data/help-facade';

@Component({
  selector: 'app-help-faq-response',
  imports: [Cms, ExternalLinks],
  template: `
    @if (item(); as item) {
      <article class="tq5-theme-layer-xs p-4 sm:p-6">
        <h1 class="tq5-component-heading mt-0 mb-3 text-xl font-bold">
          <span [appExternalLinks]="item.question"></span>
        </h1>
        <app-cms [cms]="item.response" />
      </article>
    }
  `,
})
export class HelpFaqResponse {
  protected readonly item = toSignal(inject(HelpFacade).selectedQuestion$);
}
