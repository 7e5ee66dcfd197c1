/*
 * Draws one amount field of a split, entered in euros or as a percentage, with the messages that
 * depend on it. The parent owns the form control; its value is read as a signal, and the tax is
 * derived from it together with the unit, the net amount and the rate. The same unit and net
 * amount give the maximum quoted in the error text. Nothing is saved here: leaving the field,
 * pressing Enter or asking for the tax simulation emits an output and leaves the rest to the
 * parent.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Decimal } from 'decimal.js';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { CardFooter } from '@design-system/cards/card-footer';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import { ControlError } from '@design-system/inputs/control-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { Icon } from '@design-system/text/icon';
import type { BoGlobalContribution } from '../../models/bo-contribution';
import type { BoUnit } from '../../models/bo-reply';
import { wholeOf, worthOf } from '../builders/bo-split';
import { BoPlaceTracer } from '../data/bo-place-tracer';
import { BoContributionTooltip } from './bo-contribution-tooltip';

const CHOICE = 'component.transaction.bo.choice';
const ERRORS = 'component.forms.common.errors';

/**
 * Shared by all instances, so that each block on a page gets its own heading id. It only grows:
 * the number of a destroyed block is not reused.
 */
let blocks = 0;

/** One part of a split: the paid-out one with its income tax, or the invested one with the employer's contribution. */
@Component({
  selector: 'app-bo-mixed-repartition',
  imports: [
    BoContributionTooltip,
    Card,
    CardFooter,
    ContextNumberPipe,
    ContextUnitPipe,
    ControlError,
    ExternalLinks,
    Icon,
    Input,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @let contribution = globalContribution();
    <app-card>
      <div class="card-text grid gap-3">
        <h3 class="tq5-component-heading brand m-0" [id]="titleId">
          {{ label() | translate }}
          @if (donationAvailable()) {
            {{ 'component.transaction.bo.donation.choice' | translate }}
            <app-icon name="tq5:donation" size="sm" />
          }
        </h3>
        <div class="flex items-start gap-3">
          <span class="ring-icon mt-7"><app-icon [name]="iconValue()" /></span>
          <app-input
            class="min-w-0 flex-1"
            autocomplete="off"
            step="0.01"
            [type]="isInEuros() ? 'amount' : 'number'"
            [label]="isInEuros() ? 'component.common.amount' : 'component.common.percent-label'"
            [ariaLabelledby]="titleId"
            [suffix]="selectedUnit()"
            [control]="control()"
            (focusout)="changeField.emit()"
            (keydown.enter)="changeField.emit()"
          >
            <app-control-error [control]="control()" [texts]="errorTexts()" [whileTyping]="true" />
          </app-input>
        </div>
        @if (tax(); as tax) {
          <p
            [appExternalLinks]="
              '${CHOICE}.receive-all.taxes-amount-label' | translate: { taxAmount: tax | contextUnit }
            "
          ></p>
        }
        @if (contribution?.employerEstimatedAmount; as amount) {
          <p
            class="gain"
            [appExternalLinks]="
              '${CHOICE}.invest-and-receive.employer-contibution-info'
                | translate: { employerContrib: amount | contextUnit }
            "
          ></p>
        }
      </div>
      @if (isTaxed()) {
        <app-card-footer backgroundColor="grey">
          <div class="tq5-theme-p2 flex items-center justify-between gap-2 pl-2 md:pl-0">
            <p
              class="min-w-0"
              [appExternalLinks]="
                '${CHOICE}.receive-all.taxes-label' | translate: { TMI: tmi() | contextNumber: '1.0-2' }
              "
            ></p>
            <button
              type="button"
              class="tq5-design-icon-button brand flex-none"
              [attr.aria-label]="'component.transaction.tax-simulation.title-mobile' | translate"
              (click)="updateSimulationClick()"
            >
              <app-icon name="edit" />
            </button>
          </div>
        </app-card-footer>
      }
      @if (contribution && contribution.employerInvestmentMaximizationAmount) {
        <app-card-footer backgroundColor="blue">
          <p class="card-text tq5-theme-p2">
            <span
              [appExternalLinks]="
                '${CHOICE}.invest-and-receive.employer-max-contribution-info'
                  | translate
                    : {
                        maximizationInvestmentAmountValue:
                          contribution.employerInvestmentMaximizationAmount | contextUnit,
                        maximizationEmployerContributionAmountValue:
                          contribution.employerMaximizationAmount | contextUnit,
                      }
              "
            ></span>
            <app-bo-contribution-tooltip />
          </p>
        </app-card-footer>
      }
    </app-card>
  `,
})
export class BoMixedRepartition {
  /** Not named `formControl`, which is a directive of Angular's forms. */
  readonly control = input.required<FormControl<number | null>>();
  readonly selectedUnit = input.required<BoUnit>();
  readonly label = input.required<string>();
  readonly iconValue = input.required<string>();
  /**
   * Tells the two sides of the split apart. True removes the tax and its footer and quotes the
   * maxPlacement message; false lets netAmount decide on the tax and quotes maxRegulation.
   */
  readonly isPlacementBlock = input(false);
  readonly donationAvailable = input<boolean>();
  /**
   * A percentage, not a fraction: 30 stands for 30 %, because the tax calculation divides by 100.
   */
  readonly tmi = input(0);
  /**
   * Undefined means that there is no base for a tax, which hides the tax footer. Zero counts as a
   * known amount and keeps the footer.
   */
  readonly netAmount = input<number>();
  /**
   * The template tests the object and its amounts for truth, so null, undefined and an amount of
   * zero hide the matching lines alike.
   */
  readonly globalContribution = input<BoGlobalContribution | null>();
  /**
   * Emitted when focus leaves the field and on Enter, not at each keystroke. Enter followed by
   * leaving the field emits twice for the same value, so a listener must bear the repeat.
   */
  readonly changeField = output();
  readonly updateSimulation = output();

  private readonly bus = inject(EventBus);
  private readonly tracer = inject(BoPlaceTracer);
  private readonly texts = inject(Texts);
  private readonly contextUnit = inject(ContextUnitPipe);

  /**
   * Fixed once per instance. The heading carries this id and the input refers to it as its label,
   * so both must keep the same value.
   */
  protected readonly titleId = `bo-mixed-repartition-${blocks++}`;
  /**
   * Unit and net amount travel together because worthOf and wholeOf both read the entered number
   * against them; the tax and the maximum therefore rest on the same terms.
   */
  private readonly terms = computed(() => ({ unit: this.selectedUnit(), netAmount: this.netAmount() }));
  /**
   * Receives the input signal itself, not the control in it: a required input can't be read yet
   * while the fields are being initialised.
   */
  private readonly value = fromControl(this.control, ({ value }) => value);
  protected readonly isInEuros = computed(() => this.selectedUnit() === ContextUnit.EUR);
  /**
   * Compared with undefined and not tested for truth, so that a net amount of 0 still shows the
   * rate and the button for changing it.
   */
  protected readonly isTaxed = computed(() => !this.isPlacementBlock() && this.netAmount() !== undefined);
  /**
   * The tax follows the typed value, before changeField is emitted. An amount worth 1000 at a rate
   * of 30 gives 1000 × 30 / 100 = 300.
   */
  protected readonly tax = computed(() => {
    // An empty field counts as 0, and so does a value for which worthOf has no result; both end in
    // a tax of 0, which the template hides.
    const paidOut = this.isTaxed() ? (worthOf(this.value() ?? 0, this.terms()) ?? 0) : 0;
    // Decimal keeps the product free of binary rounding errors. The result isn't rounded here, and
    // a negative entry is held at 0 so that no negative tax appears.
    return Math.max(Decimal.mul(paidOut, this.tmi()).div(100).toNumber(), 0);
  });
  /**
   * The max entry is a finished sentence because it carries an amount; the others are plain
   * translation keys. Being computed, the sentence is rebuilt when the unit or the net amount
   * changes.
   */
  protected readonly errorTexts = computed(() => ({
    min: `${ERRORS}.positive`,
    max: this.getMaxValidationErrorMessage(),
    decimalValidator: `${ERRORS}.two-decimal`,
    nbrDecimalValidator: `${ERRORS}.nbr-decimal`,
    noDecimalValidator: `${ERRORS}.no-decimal`,
  }));

  protected updateSimulationClick(): void {
    // Traced before the output is emitted, so the trace is published whatever the parent does in
    // response.
    this.bus.publish('ACTION', this.tracer.getTraceForTax());
    this.updateSimulation.emit();
  }

  private getMaxValidationErrorMessage(): string {
    // The limit is the whole of the split in the selected unit, formatted in that same unit so
    // that it compares directly with what was typed.
    const amount = this.contextUnit.transform(wholeOf(this.terms()), this.selectedUnit());
    return this.texts.get(`${ERRORS}.${this.isPlacementBlock() ? 'maxPlacement' : 'maxRegulation'}`, {
      amount,
    });
  }
}
