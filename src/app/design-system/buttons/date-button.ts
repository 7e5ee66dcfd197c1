/*
 * Shows a date, on its own or worked into a translated sentence with its label, next to a link
 * that asks the page to let the user change it. Label and date pass through `escapeHtml` before
 * they are merged into the translation, because the result goes to `appExternalLinks` and not into
 * a text binding. With `insurerSpecialDisplay` the date is left out and the link gets another
 * wording.
 */
import { Component, inject, input, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { DateInput } from '@core/helpers/date-helper';
import { FeatureCode } from '@core/models/feature-code';
import { ExternalLinks } from '../directives/external-links';
import { IsAuthorized } from '../directives/is-authorized';
import { EscapeHtmlPipe } from '../formatters/escape-html-pipe';
import { LocalDateFormatPipe } from '../formatters/local-date-format-pipe';
import { Link } from '../links/link';
import { Paragraph } from '../text/paragraph';

/** A date of a directed scheme and the way to change it. */
@Component({
  selector: 'app-date-button',
  imports: [EscapeHtmlPipe, ExternalLinks, IsAuthorized, Link, LocalDateFormatPipe, Paragraph, TranslatePipe],
  host: { class: 'flex flex-wrap items-baseline justify-between gap-2.5' },
  template: `
    @if (!insurerSpecialDisplay()) {
      <app-paragraph variant="p2">
        @if (label(); as label) {
          <span
            [appExternalLinks]="
              'component.composed-date-label'
                | translate
                  : ({ label: label | translate, date: date() | localDateFormat: noDate } | escapeHtml)
            "
          ></span>
        } @else {
          <strong>{{ date() | localDateFormat }}</strong>
        }
      </app-paragraph>
    }
    <app-link
      *appIsAuthorized="featureCodes()"
      icon="edit"
      (click)="navigateToDirectedScheme.emit(directedSchemeId())"
    >
      {{
        (insurerSpecialDisplay() ? 'component.common.modify-insurer' : 'component.common.modify') | translate
      }}
    </app-link>
  `,
})
export class DateButton {
  readonly directedSchemeId = input.required<string>();
  /** Names the date, such as that of the retirement. */
  readonly label = input('');
  readonly date = input<DateInput>();
  /** The insurer keeps the date: only the way to change shows. */
  readonly insurerSpecialDisplay = input(false);
  /** The rights that the change asks for. */
  readonly featureCodes = input<readonly FeatureCode[]>([FeatureCode.EP_OP_GDS]);
  /**
   * Carries the id given in `directedSchemeId`. The component does not navigate; the listener
   * does.
   */
  readonly navigateToDirectedScheme = output<string>();

  /**
   * Looked up once, when the component is created, so the translations must be loaded by then and
   * a later change of language does not reach it. The date without a label is formatted without
   * this argument.
   */
  protected readonly noDate = String(inject(TranslateService).instant('component.directed-scheme.undefined'));
}
