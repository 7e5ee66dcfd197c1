/*
 * Turns the tax question of a payment into one stored answer. The preset answer is worked out
 * once, at init, and split over two pieces of state: a signal for the checked radio and a form
 * control for the ceiling. Later choices pass through the same pieces and are written to the
 * facade, with a flag that the question was answered. The ceiling can be changed only while the
 * deductible radio is checked and the question is not blocked.
 */
import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { TaxDeductibility } from '@core/models/payment-values';
import { Tooltip } from '@design-system/feedback/tooltip';
import { TooltipText } from '@design-system/feedback/tooltip-text';
import { Texts } from '@design-system/formatters/texts';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Select } from '@design-system/pickers/select';
import { InvestmentFacade } from '../../data/investment-facade';
import type { CreateVoluntaryInvestmentDemand } from '../../models/investment-demand';
import type { TaxDeductibilityVm } from '../../models/investment-product';
import { StepTracer } from '../step-tracer';

const CEILING = 'component.investment.product-choice.tax-deductibility-card.ceiling-application';

/** Asks whether the payment is deducted from the taxable income, and under which ceiling. Answers go to the demand at once. */
@Component({
  selector: 'app-tax-deductibility-card',
  imports: [MatRadioGroup, RadioButton, Select, Tooltip, TooltipText, TranslatePipe],
  host: { class: 'grid gap-3' },
  templateUrl: './tax-deductibility-card.html',
})
export class TaxDeductibilityCard implements OnInit {
  readonly taxDeductibility = input<TaxDeductibilityVm | null>();
  readonly createInvestmentDemand = input<CreateVoluntaryInvestmentDemand>();

  private readonly facade = inject(InvestmentFacade);
  private readonly texts = inject(Texts);
  private readonly tracer = inject(StepTracer);

  protected readonly blocked = computed(() => !!this.taxDeductibility()?.blocked);
  protected readonly selectedDeductionType = signal<TaxDeductibility | null>(null);
  /**
   * Keeps its value while disabled, so a ceiling picked earlier is still there after a detour
   * through NONE.
   */
  protected readonly selectedDeductionTNS = new FormControl<TaxDeductibility>('STANDARD', {
    nonNullable: true,
  });
  protected readonly madelin = computed(() => !!this.taxDeductibility()?.madelin);
  /** The value of the deductible radio, whichever ceiling is chosen. */
  protected readonly radioValue = computed(() =>
    this.madelin() && !this.taxDeductibility()?.standard ? 'MADELIN_LAW' : 'STANDARD',
  );
  /**
   * Holds none, one or two entries, MADELIN_LAW first. The tests are the same as in radioValue, so
   * a single ceiling on offer is also the value of the radio.
   */
  protected readonly ceilings = computed(() => [
    ...(this.madelin() ? [this.describe('MADELIN_LAW', `${CEILING}.categorial-revenue`)] : []),
    ...(this.taxDeductibility()?.standard ? [this.describe('STANDARD', `${CEILING}.global-revenue`)] : []),
  ]);

  /**
   * NONE is an answer too; only null is not, unless the question is blocked.
   */
  readonly isAnswered = computed(() => this.blocked() || this.selectedDeductionType() !== null);

  ngOnInit(): void {
    // Until the flag is raised, the value in the demand does not count as an answer and is passed
    // over.
    const given = this.facade.hasTaxFreeOpportunityBeenSelected()
      ? this.createInvestmentDemand()?.taxFreeOpportunity
      : null;
    const answer = this.taxDeductibility()?.selectedDeductibilityType ?? given ?? null;
    const isDeductible = answer !== null && answer !== 'NONE';
    // With both ceilings on offer and the answer MADELIN_LAW, the control gets MADELIN_LAW while
    // show gets STANDARD, the value of the deductible radio. Given the answer itself, show would
    // find it unequal to radioValue and disable the ceiling.
    this.selectedDeductionTNS.setValue(isDeductible ? answer : this.radioValue());
    this.show(isDeductible ? this.radioValue() : answer);
    // Stores the preset without raising the flag, unlike updateType.
    this.facade.updateTaxFreeOpportunity(answer);
  }

  protected choose(type: TaxDeductibility): void {
    this.show(type);
    // The radio only says that the payment is deducted; which type is stored comes from the
    // ceiling control.
    this.updateType(type === 'NONE' ? type : this.selectedDeductionTNS.value);
  }

  protected chooseCeiling(): void {
    this.tracer.view(
      'INVESTMENT_PRODUCT_CHOICE_PUNCTUAL_TNS_SELECTED',
      'INVESTMENT_PRODUCT_CHOICE_RECURRING_TNS_SELECTED',
    );
    this.updateType(this.selectedDeductionTNS.value);
  }

  private updateType(type: TaxDeductibility): void {
    this.facade.updateTaxFreeOpportunity(type);
    this.facade.setHasTaxFreeOpportunityBeenSelected(true);
  }

  private show(type: TaxDeductibility | null): void {
    this.selectedDeductionType.set(type);
    const ceiling = this.selectedDeductionTNS;
    if (type === this.radioValue() && !this.blocked()) ceiling.enable();
    else ceiling.disable();
  }

  private describe(value: TaxDeductibility, prefix: string) {
    return { value, title: this.texts.get(`${prefix}.title`), label: this.texts.get(`${prefix}.label`) };
  }
}
