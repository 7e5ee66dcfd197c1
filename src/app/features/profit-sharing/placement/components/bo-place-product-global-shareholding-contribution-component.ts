/*
 * Shows the remaining payment and the remaining contribution for the current share operation. Two
 * sources must agree before anything appears: the contribution must announce a share offer, and
 * the facade must have delivered an operation. Otherwise the host stays empty and hides itself,
 * which the divider in the parent component relies on.
 */
import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { ShareholdingFacade } from '../../data/shareholding-facade';
import type { BoProductContribution } from '../../models/bo-contribution';

const TEXTS = 'component.transaction.bo.place.contribution.shareholding.global';

/** What may still go into the share offer, and what the employer would add to it. */
@Component({
  selector: 'app-bo-place-product-global-shareholding-contribution-component',
  imports: [ContextUnitPipe, EscapeHtmlPipe, ExternalLinks, TranslatePipe],
  host: { class: 'tq5-theme-p2 block empty:hidden' },
  template: `
    @if (contribution().hasShareholding && operation(); as operation) {
      @let values =
        {
          paymentAmount: contribution().shareholdingRemainingPaymentAmount | contextUnit,
          remainingAmount: contribution().shareholdingRemainingAmount | contextUnit,
          operationName: operation.name,
        };
      <p
        [appExternalLinks]="
          (operation.hasSocialShares ? '${TEXTS}.social-share' : '${TEXTS}.stock-share')
            | translate: (values | escapeHtml)
        "
      ></p>
    }
  `,
})
export class BoPlaceProductGlobalShareholdingContributionComponent {
  readonly contribution = input.required<BoProductContribution>();

  /**
   * Undefined until the stream delivers a value, and the subscription ends with the component. The
   * template formats the amounts first and then escapes all the values together, operation name
   * included, as the sentence is rendered as HTML.
   */
  protected readonly operation = toSignal(inject(ShareholdingFacade).currentOperation$);
}
