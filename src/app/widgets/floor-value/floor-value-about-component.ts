/*
 * Lays out a fixed explanation from translated texts around one picture, with two inputs filling
 * the gaps. The first is a ready text, handed as a parameter to the translations that name the
 * demand; the second is itself a translation key.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';

/**
 * Inserted into the template string when the class is defined, so '${TEXTS}.payment' reaches
 * Angular as 'component.transaction.floor-value-about.payment'. It has to stay a constant that the
 * Angular compiler can evaluate.
 */
const TEXTS = 'component.transaction.floor-value-about';

/** What a floor value is, for any kind of demand: the whole content of an explanation page. */
@Component({
  selector: 'app-floor-value-about-component',
  imports: [Heading, Paragraph, TranslatePipe],
  host: { class: 'block px-1 [&_h2]:mt-7 [&_h2]:mb-2' },
  template: `
    @let params = { demandType: demandType() };
    <app-paragraph>{{ '${TEXTS}.payment' | translate: params }}</app-paragraph>
    <div
      class="tq5-theme-layer-xs -mx-1 mt-4 grid grid-cols-1 items-center gap-4 p-4 md:grid-cols-2 md:gap-8"
    >
      <app-paragraph>
        <strong class="text-primary-600">{{ '${TEXTS}.example.label' | translate }}</strong><br />
        {{ '${TEXTS}.example.content-1' | translate: params }}<br />
        {{ '${TEXTS}.example.content-2' | translate: params }}<br />
        {{ '${TEXTS}.example.content-3' | translate: params }}
      </app-paragraph>
      <img alt="" class="mx-auto h-auto w-full max-w-md" width="320" height="170" [src]="graphUrl" />
    </div>
    <app-heading variant="h2">{{ '${TEXTS}.timing.question' | translate: params }}</app-heading>
    <app-paragraph>
      {{ '${TEXTS}.timing.answer-1' | translate: params }}<br />
      {{ '${TEXTS}.timing.answer-2' | translate: params }}
    </app-paragraph>
    <app-heading variant="h2">{{ '${TEXTS}.multiple-funds.question' | translate: params }}</app-heading>
    <app-paragraph>{{ multipleFundsAnswer() | translate }}</app-paragraph>
  `,
})
export class FloorValueAboutComponent {
  /** Translated. The French texts need a masculine noun. */
  readonly demandType = input.required<string>();
  /**
   * A translation key, unlike demandType. It is translated without parameters, so a placeholder
   * for the demand type in its text would not be filled.
   */
  readonly multipleFundsAnswer = input.required<string>();

  /**
   * Depends on no input, so a plain field set once per instance is enough.
   */
  protected readonly graphUrl = EnvironmentHelper.getImagesUrl('graphvp.svg');
}
