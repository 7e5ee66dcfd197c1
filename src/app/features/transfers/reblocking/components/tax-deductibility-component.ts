/*
 * Combines a radio group and an optional select into one answer, emitted through
 * taxFreeOpportunity. The radio says deductible or not, and the select, shown for isMadelin, says
 * which ceiling applies. A change of either control emits: NONE goes out as it is, while the
 * deductible radio sends the value of the select in place of its own. An effect enables or
 * disables both controls according to isBlocked and the current choice.
 */
import { Component, computed, effect, inject, input, output } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import type { Trace } from '@core/analytics/trace';
import { AppEnvironment } from '@core/config/app-environment';
import { ContextUnit } from '@core/models/context-unit';
import { TaxDeductibility } from '@core/models/payment-values';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Link } from '@design-system/links/link';
import { Select } from '@design-system/pickers/select';

/**
 * Common key prefix of the card's texts, placed into the template string when the class is defined
 * and into the keys that describe builds.
 */
const CARD = 'component.investment.product-choice.tax-deductibility-card';

/** Asks whether the sums placed in retirement plans are deducted from the taxable income, and under which ceiling. */
@Component({
  selector: 'app-tax-deductibility-component',
  imports: [
    ContextUnitPipe,
    ExternalLinks,
    Link,
    MatRadioGroup,
    RadioButton,
    ReactiveFormsModule,
    Select,
    Tooltip,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (!isBlocked()) {
      <h2
        class="tq5-component-heading m-0 px-1 text-xl"
        [appExternalLinks]="
          'component.investment.reblocking.deductibility.title'
            | translate: { amount: amount() | contextUnit: contextUnit() }
        "
      ></h2>
    }
    <app-link
      class="px-1"
      icon="tq5:external_link"
      target="_blank"
      [href]="simulatorUrl"
      [trace]="simulatorTrace()"
      >{{ '${CARD}.simulator' | translate }}</app-link
    >
    <mat-radio-group
      class="grid grid-cols-1 gap-3"
      [attr.aria-label]="'${CARD}.breadcrumb' | translate"
      [formControl]="choiceControl"
    >
      <div class="tq5-theme-layer-xs grid grid-cols-1 gap-3 p-4">
        <div class="flex items-start gap-1">
          <app-radio-button
            class="min-w-0 font-semibold *:-my-2.5 *:py-2.5"
            label="${CARD}.deductible"
            value="MADELIN_LAW"
          />
          @if (!isMadelin()) {
            <app-tooltip title="${CARD}.tooltip.title" content="${CARD}.tooltip.deductible" />
          }
        </div>
        @if (isMadelin()) {
          <app-select
            itemValueProperty="value"
            itemLabelProperty="title"
            itemDetailProperty="label"
            [label]="'${CARD}.info.deductible' | translate"
            [items]="ceilings"
            [control]="selectedDeductionTNS"
            (selectionChange)="setFrenchTaxFreeOpportunity()"
          />
        }
        <p class="soft tq5-theme-p2">{{ '${CARD}.deductible-info' | translate }}</p>
      </div>
      <app-radio-button
        class="tq5-theme-layer-xs font-semibold *:p-4"
        label="${CARD}.non-deductible"
        value="NONE"
      />
    </mat-radio-group>
    <p class="soft tq5-theme-p2 px-1">{{ '${CARD}.warning' | translate }}</p>
    <p class="soft tq5-theme-p2 px-1">
      {{ 'component.investment.reblocking.deductibility.info-sum' | translate }}
    </p>
  `,
})
export class TaxDeductibilityComponent {
  /**
   * Hides the heading and disables both controls; the values they hold stay.
   */
  readonly isBlocked = input(false);
  /** Offers the choice of the ceiling. */
  readonly isMadelin = input(false);
  readonly amount = input(0);
  readonly contextUnit = input<ContextUnit>(ContextUnit.EUR);
  readonly simulatorTrace = input<Trace>();
  readonly taxFreeOpportunity = output<TaxDeductibility>();

  private readonly texts = inject(Texts);
  protected readonly simulatorUrl = AppEnvironment.config.links.taxSavingSimulator;
  /** The deductible radio has one value, whichever ceiling is chosen below it. */
  protected readonly choiceControl = new FormControl<TaxDeductibility | null>(null);
  /**
   * Starts at STANDARD, so the deductible radio emits STANDARD when isMadelin is false and no
   * select is shown. The value outlives being disabled: with the MADELIN_LAW ceiling chosen, going
   * to NONE and back emits MADELIN_LAW again.
   */
  protected readonly selectedDeductionTNS = new FormControl<TaxDeductibility>(TaxDeductibility.STANDARD, {
    nonNullable: true,
  });
  /**
   * Must come after texts, because field initializers run in order and describe reads that field.
   */
  protected readonly ceilings = [
    this.describe(TaxDeductibility.MADELIN_LAW, 'categorial-revenue'),
    this.describe(TaxDeductibility.STANDARD, 'global-revenue'),
  ];
  /**
   * Undefined until the first change, so isDeducted starts false and the select starts disabled.
   */
  private readonly choice = toSignal(this.choiceControl.valueChanges);
  private readonly isDeducted = computed(() => this.choice() === TaxDeductibility.MADELIN_LAW);

  constructor() {
    this.choiceControl.valueChanges.pipe(takeUntilDestroyed()).subscribe((choice) => {
      const isNone = choice === TaxDeductibility.NONE;
      this.taxFreeOpportunity.emit(isNone ? choice : this.selectedDeductionTNS.value);
    });
    effect(() => {
      // Enabling or disabling a control normally fires valueChanges. Without emitEvent false, the
      // first run of this effect would reach the subscription above with a null choice and emit
      // STANDARD before anything was chosen.
      this.choiceControl[this.isBlocked() ? 'disable' : 'enable']({ emitEvent: false });
      // The select is enabled only under the deductible choice, since its changes emit a ceiling
      // without looking at the radio.
      this.selectedDeductionTNS[this.isDeducted() && !this.isBlocked() ? 'enable' : 'disable']();
    });
  }

  protected setFrenchTaxFreeOpportunity(): void {
    this.taxFreeOpportunity.emit(this.selectedDeductionTNS.value);
  }

  /**
   * For the ceiling global-revenue, the title is read from the key that ends in
   * ceiling-application.global-revenue.title.
   */
  private describe(value: TaxDeductibility, ceiling: string) {
    const text = (part: string) => this.texts.get(`${CARD}.ceiling-application.${ceiling}.${part}`);
    return { value, title: text('title'), label: text('label') };
  }
}
