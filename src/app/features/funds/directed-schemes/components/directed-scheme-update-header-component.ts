/*
 * Renders the title, subtitle and success alerts of the update screen purely from streams of the
 * facade, turned into signals. Nothing appears until the scheme data counts as loaded, so the
 * title never shows first in one wording and then in the other. The subtitle waits further for a
 * selected product, whose full label it quotes.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Alerts } from '@design-system/alerts/alerts';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';
import { DirectedSchemeFacade } from '../data/directed-scheme-facade';

/** The title of the update screen and its confirmation, outside the phone app. */
@Component({
  selector: 'app-directed-scheme-update-header-component',
  imports: [Alerts, Heading, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (isLoaded()) {
      <app-heading class="[&>*]:my-0" variant="h1">
        {{ 'component.directed-scheme-update.title' + (hasOnlyPERProducts() ? '-per' : '') | translate }}
      </app-heading>
      @if (product(); as product) {
        <p class="soft mt-1">
          {{
            'component.directed-scheme-update.subtitle' | translate: { schemeProductLabel: product.fullLabel }
          }}
        </p>
      }
      <app-alerts class="mt-4 empty:hidden" [alerts]="success()" />
    }
  `,
})
export class DirectedSchemeUpdateHeaderComponent {
  private readonly facade = inject(DirectedSchemeFacade);

  /**
   * Undefined until the stream emits, which the template treats the same as false.
   */
  protected readonly isLoaded = toSignal(this.facade.directedSchemeDataLoaded$);
  /**
   * Picks the translation key: true appends "-per" to the title key, false or undefined leaves it
   * bare.
   */
  protected readonly hasOnlyPERProducts = toSignal(this.facade.hasOnlyPERProducts$);
  protected readonly product = toSignal(this.facade.selectedSchemeProduct$);
  protected readonly success = toSignal(this.facade.updateSuccessAlerts$);
}
