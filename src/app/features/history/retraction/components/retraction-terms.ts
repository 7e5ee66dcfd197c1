/*
 * Lays out the explanatory part of the retraction screen from one optional input. After an
 * introduction come two paragraphs that depend on the additional investment, then an expansion
 * card with the estimated amount in its header and the initial amount and the gain or loss in its
 * rows, and last the notes on tax. The wording is translated text and only the amounts come from
 * the retraction, read so that a missing one doesn't throw. Nothing is emitted: agreeing and
 * submitting are left to the component that hosts this one.
 */
import { Component, computed, input } from '@angular/core';
import type { InvestmentRetraction } from '@core/models/operation-records';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailRow } from '../../detail/detail-row';

/** What a retraction means: the sum that comes back, what is given up, and the tax. */
@Component({
  selector: 'app-retraction-terms',
  imports: [
    ContextUnitPipe,
    DetailRow,
    ExpansionCard,
    ExternalLinks,
    Heading,
    Paragraph,
    Tooltip,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @let terms = retraction();
    <app-heading class="[&>*]:m-0" variant="h2">{{
      'component.history.cancellation.detail' | translate
    }}</app-heading>
    <app-paragraph>{{ 'component.history.cancellation.detail-p1' | translate }}</app-paragraph>
    @if (terms?.initialAdditionalinvestmentAmount; as added) {
      <app-paragraph>
        {{
          'component.history.cancellation.detail-p2'
            | translate
              : {
                  initialValue: terms?.initialAmount?.value | contextUnit,
                  initialInvestmentValue: added.value | contextUnit,
                }
        }}
      </app-paragraph>
      <app-paragraph
        ><strong>{{ 'component.history.cancellation.detail-p3' | translate }}</strong></app-paragraph
      >
    }
    <app-expansion-card>
      <div app-expansion-card-header class="flex flex-wrap items-baseline justify-between gap-x-3 py-1">
        <span
          class="caps text-sm font-bold"
          [appExternalLinks]="'component.history.cancellation.estimated-redemption' | translate"
        ></span>
        <strong class="amount text-xl text-primary-600">{{ terms?.amount?.value | contextUnit }}</strong>
      </div>
      <dl class="rows m-0">
        <div
          appDetailRow
          label="component.history.cancellation.percol"
          format="amount"
          [value]="terms?.initialAmount?.value"
        ></div>
        <div
          appDetailRow
          format="amount"
          [label]="
            isLoss()
              ? 'component.history.cancellation.less-value'
              : 'component.history.cancellation.more-value'
          "
          [value]="terms?.gainsOrLossesAmount?.value"
        ></div>
      </dl>
    </app-expansion-card>
    <app-paragraph class="px-1" variant="p2" color="grey">{{
      'component.history.cancellation.note-redemption' | translate
    }}</app-paragraph>
    <section class="tq5-theme-layer-xs mt-2 grid grid-cols-1 gap-2 p-4">
      <app-heading class="[&>*]:m-0" variant="h3">{{
        'component.history.cancellation.taxation-title' | translate
      }}</app-heading>
      <ul class="m-0 list-disc pl-5 font-bold">
        <li>{{ 'component.history.cancellation.taxation-percol' | translate }}</li>
      </ul>
      <app-paragraph>
        {{ 'component.history.cancellation.taxation-p1' | translate }}
        <strong>{{ 'component.history.cancellation.taxation-p2' | translate }}</strong>
        <app-tooltip content="component.history.cancellation.taxation-p2-tooltip" />
      </app-paragraph>
      <app-paragraph>
        <strong class="text-warning-700">{{
          'component.history.cancellation.taxation-note-important' | translate
        }}</strong>
        {{ 'component.history.cancellation.taxation-note-p1' | translate }}
        <strong>{{ 'component.history.cancellation.taxation-note-p2' | translate }}</strong>
      </app-paragraph>
    </section>
  `,
})
export class RetractionTerms {
  /**
   * The template tests initialAdditionalinvestmentAmount as an object and not by its value, so {
   * value: 0 } still brings the two paragraphs about it. The cancellation component tests the same
   * field for its checkbox and its submit button; keep these conditions alike, or the user is
   * asked to agree to something that the text doesn't explain.
   */
  readonly retraction = input<InvestmentRetraction>();

  /**
   * Chooses the label of the row and leaves the sign on the value: -12.5 stands under
   * 'less-value', still as -12.5, and 12.5 under 'more-value'. A missing retraction or amount
   * counts as 0, which isn't below zero, so it takes 'more-value' too.
   */
  protected readonly isLoss = computed(() => (this.retraction()?.gainsOrLossesAmount?.value ?? 0) < 0);
}
