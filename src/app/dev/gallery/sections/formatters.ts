/*
 * Lists the formatter pipes with sample values, the raw value on the left and its formatted text
 * on the right. The pipes are injected and their transform methods called from the class, so one
 * generic template serves them all. show() does the formatting while the fields are being
 * initialised, which means the texts are computed once and do not follow a later change, for
 * instance of language.
 */
import { Component, inject } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { AccountNumberFormatterPipe } from '@design-system/formatters/account-number-formatter-pipe';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { AmountGainOrLossContextUnitPipe } from '@design-system/formatters/amount-gain-or-loss-context-unit-pipe';
import { CapitalizeNamePipe } from '@design-system/formatters/capitalize-name-pipe';
import { CapitalizePipe } from '@design-system/formatters/capitalize-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { IbanFormatterPipe } from '@design-system/formatters/iban-formatter-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { LocalDateTimeFormatPipe } from '@design-system/formatters/local-date-time-format-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { PositiveContextUnitPipe } from '@design-system/formatters/positive-context-unit-pipe';
import { SocialSecurityNumberPipe } from '@design-system/formatters/social-security-number-pipe';
import { YearsAndMonthsPipe } from '@design-system/formatters/years-and-months-pipe';
import { GalleryState } from '../state';

/**
 * Covers a fraction, zero, a negative number with more decimals than an amount needs, and null.
 * The pipes given this list must therefore accept null.
 */
const VALUES = [1234.5, 0, -12.345678, null];

/**
 * The examples are bare pairs that may repeat, so they are tracked by index. The dash replaces any
 * falsy output, an empty string as well as null.
 */
@Component({
  imports: [GalleryState],
  template: `
    @for (formatter of formatters; track formatter.name) {
      <app-gallery-state surface="white" [name]="formatter.name">
        <dl class="rows">
          @for (example of formatter.examples; track $index) {
            <div>
              <dt class="min-w-0">{{ example[0] }}</dt>
              <dd class="min-w-0">{{ example[1] || '–' }}</dd>
            </div>
          }
        </dl>
      </app-gallery-state>
    }
  `,
})
export default class FormattersSection {
  /**
   * These pipes have to be available from the injector, as the component lists no providers. They
   * must also stay ahead of formatters, whose initialiser calls them at once.
   */
  private readonly contextUnit = inject(ContextUnitPipe);
  private readonly amountContextUnit = inject(AmountContextUnitPipe);
  private readonly gainOrLoss = inject(AmountGainOrLossContextUnitPipe);
  private readonly positive = inject(PositiveContextUnitPipe);
  private readonly accountNumber = inject(AccountNumberFormatterPipe);
  private readonly iban = inject(IbanFormatterPipe);
  private readonly capitalize = inject(CapitalizePipe);
  private readonly capitalizeName = inject(CapitalizeNamePipe);
  private readonly date = inject(LocalDateFormatPipe);
  private readonly dateTime = inject(LocalDateTimeFormatPipe);
  private readonly periodic = inject(PeriodicPipe);
  private readonly yearsAndMonths = inject(YearsAndMonthsPipe);
  private readonly socialSecurityNumber = inject(SocialSecurityNumberPipe);

  /**
   * The first group has one block per member of ContextUnit, with the member's name in the title
   * to keep the tracked names unique. The amountContextUnit block puts 1200 before the shared
   * values and so shows five examples. For periodic, the amount is fixed at '80' and the sample is
   * the second argument, so the left column shows the period alone.
   */
  protected readonly formatters = [
    ...Object.entries(ContextUnit).map(([name, unit]) =>
      this.show(`contextUnit, ${name}`, VALUES, (value) => this.contextUnit.transform(value, unit)),
    ),
    this.show('amountContextUnit', [1200, ...VALUES], (value) => this.amountContextUnit.transform(value)),
    this.show('amountGainOrLossContextUnit', VALUES, (value) => this.gainOrLoss.transform(value)),
    this.show('positiveContextUnit', VALUES, (value) => this.positive.transform(value)),
    this.show('accountNumberFormatter', ['1234 5678 9012'], (value) => this.accountNumber.transform(value)),
    this.show('ibanFormatter', ['FR7630004000031234567890143'], (value) => this.iban.transform(value)),
    this.show('capitalize', ['septembre'], (value) => this.capitalize.transform(value)),
    this.show('capitalizeName', ['ANNE-LISE DE LA TOUR'], (value) => this.capitalizeName.transform(value)),
    this.show('localDateFormat', ['2026-03-04', null], (value) => this.date.transform(value)),
    this.show('localDateTimeFormat', ['2026-03-31T23:59'], (value) => this.dateTime.transform(value)),
    this.show('periodic', ['MONTHLY', 'YEARLY'], (value) => this.periodic.transform('80', value)),
    this.show('yearsAndMonths', [1, 5.5, 62.97], (value) => this.yearsAndMonths.transform(value)),
    this.show('socialSecurityNumber', ['299122a108042'], (value) =>
      this.socialSecurityNumber.transform(value),
    ),
  ];

  /**
   * Applies format to each value straight away and pairs the result with String(value), so a null
   * sample reads as the word null on the left. For example, [1, 5.5, 62.97] gives three pairs
   * starting with '1', '5.5' and '62.97'. T ties the samples to the parameter of format, so a
   * sample of the wrong type does not compile.
   */
  private show<T>(name: string, values: readonly T[], format: (value: T) => string) {
    return { name, examples: values.map((value) => [String(value), format(value)]) };
  }
}
