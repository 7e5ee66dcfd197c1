/*
 * Builds one HTML sentence about the employer's ceiling from the contribution and an optional
 * product code, then hands it to the directive that renders it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { escapeHtml } from '@core/helpers/escape-html';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Texts } from '@design-system/formatters/texts';
import type { BoProductContribution } from '../../models/bo-contribution';

const TEXTS = 'component.transaction.bo.place.contribution.employer';

/** The most that the employer adds on a plan, or without a code on all of them. */
@Component({
  selector: 'app-bo-place-product-global-employer-contribution-component',
  imports: [ExternalLinks],
  host: { class: 'tq5-theme-p2 block' },
  template: '<p [appExternalLinks]="html()"></p>',
})
export class BoPlaceProductGlobalEmployerContributionComponent {
  readonly contribution = input.required<BoProductContribution>();
  readonly productCode = input<string>();

  private readonly texts = inject(Texts);

  /**
   * Three outcomes, tested in order: ceiling reached, ceiling unknown, ceiling still open.
   */
  protected readonly html = computed(() => {
    const { employerCeilingReached, employerCeilingAmount, employerOptimizedAmount, hasShareholding } =
      this.contribution();
    const productCode = this.productCode();
    // Joined to the end of the reached sentence, but passed as a parameter to the open one, whose
    // translation decides where it goes.
    const noShareholding = hasShareholding ? this.texts.get(`${TEXTS}.excluding-shareholding`) : '';
    if (employerCeilingReached) {
      const key = productCode ? 'total-ceiling-reached-product' : 'total-ceiling-reached';
      // The code is escaped because the finished text is rendered as HTML.
      return this.texts.get(`${TEXTS}.${key}`, escapeHtml({ productCode })) + noShareholding;
    }
    // Comes after the reached case, which needs no amount. Only undefined gives an empty text; a
    // ceiling of 0 is still written out.
    if (employerCeilingAmount === undefined) return '';
    return this.texts.get(`${TEXTS}.positive-ceiling`, {
      optimizedAmount: this.texts.euros(employerOptimizedAmount),
      ceilingAmount: this.texts.euros(employerCeilingAmount),
      noShareholding,
    });
  });
}
