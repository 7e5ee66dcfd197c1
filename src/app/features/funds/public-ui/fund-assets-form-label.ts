/*
 * Renders a form control as a labelled amount field holding its validation errors, with optional
 * notes below. The errors are read from the control as a signal and turned into translation keys,
 * which the template fills with the share value and the share maximum. The unit sets the suffix,
 * the kind of field and, without a placeholder, the label. Hiding the field leaves the notes in
 * place, and the host hides itself once neither part is there.
 */
import { Component, computed, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { Icon } from '@design-system/text/icon';

/**
 * Partial on purpose: a unit without an entry falls back to an empty label.
 */
const UNIT_LABELS: Readonly<Partial<Record<ContextUnit, string>>> = {
  [ContextUnit.EUR]: 'component.common.amount',
  [ContextUnit.PERCENT]: 'component.common.percent-label',
  [ContextUnit.PART]: 'component.common.parts',
  [ContextUnit.DAY]: 'component.common.days',
};

/** The end of each error's translation key, in the order shown. */
const ERROR_TEXTS = {
  min: 'positive',
  max: 'max',
  decimalValidator: 'two-decimal',
  nbrDecimalValidator: 'nbr-decimal',
  noDecimalValidator: 'no-decimal',
  shareHolding: 'share-holding',
  shareHoldingMax: 'share-holding-max',
};

/**
 * Shared by all instances in the module, so that two lines on one page never get the same element
 * id.
 */
let entries = 0;

/** The amount entry of a fund line. It follows only its own control, so a key press redraws no other line. */
@Component({
  selector: 'app-fund-assets-form-label, app-grid-assets-form-label, app-article-assets-form',
  imports: [ContextUnitPipe, FieldError, Icon, Input, TranslatePipe],
  host: { class: 'grid gap-3 empty:hidden' },
  template: `
    @if (!hideFormInput()) {
      <span hidden [id]="nameId">{{ label() | translate }} {{ fundTitle() | translate }}</span>
      <app-input
        class="field-row"
        autocomplete="off"
        step="0.01"
        [type]="isInEuros() ? 'amount' : 'number'"
        [control]="control()"
        [label]="label()"
        [ariaLabelledby]="nameId"
        [suffix]="formUnit()"
      >
        @for (key of errorKeys(); track key) {
          <app-field-error>
            {{
              key
                | translate
                  : {
                      shareValue: shareValue() | contextUnit: undefined : '' : '1.2-5',
                      amount: shareHoldingMax() | contextUnit,
                    }
            }}
          </app-field-error>
        }
      </app-input>
    }
    @if (showLabelForm() && (shareHolding() || labelForm())) {
      <div class="tq5-theme-p2 grid gap-1 border-t border-(--app-line) pt-2 font-semibold">
        @if (shareHolding()) {
          <p class="brand">{{ 'component.transaction.bo.fund.shareholding.stock-share' | translate }}</p>
        }
        @if (labelForm(); as note) {
          <p class="gain flex gap-1.5">
            <app-icon name="tq5:abondement" size="sm" />
            <span class="min-w-0">{{ note | translate }}</span>
          </p>
        }
      </div>
    }
  `,
})
export class FundAssetsFormLabel {
  readonly control = input.required<FormControl>();
  /** Tells the fields of a form apart for screen readers. */
  readonly fundTitle = input('');
  readonly labelForm = input<string | null>();
  /**
   * The default holds only while the input is left unbound. A host that binds undefined hides the
   * notes.
   */
  readonly showLabelForm = input<boolean | undefined>(true);
  readonly placeholder = input<string>();
  readonly formUnit = input<ContextUnit>();
  readonly businessDomain = input('common');
  readonly hideFormInput = input<boolean>();
  readonly shareHolding = input<boolean | undefined>(false);
  readonly shareValue = input<number | null>();
  readonly shareHoldingMax = input<number | null>();

  /**
   * Names the hidden text that labels the field. The counter moves on after each use: the first
   * instance takes fund-entry-name-0, the next fund-entry-name-1.
   */
  protected readonly nameId = `fund-entry-name-${entries++}`;
  protected readonly isInEuros = computed(() => this.formUnit() === ContextUnit.EUR);
  /**
   * A bound placeholder wins over the unit's label, even an empty one, since only null and
   * undefined fall through.
   */
  protected readonly label = computed(() => {
    const unit = this.formUnit();
    return this.placeholder() ?? (unit && UNIT_LABELS[unit]) ?? '';
  });

  /**
   * Null while the control is valid, hence the empty object used below.
   */
  private readonly errors = fromControl(this.control, ({ errors }) => errors);
  /**
   * Walks the text table rather than the errors, so the order stays fixed and an error without a
   * text shows nothing. With max and min both set and the domain common, the keys are
   * component.forms.common.errors.positive, then component.forms.common.errors.max. The share
   * maximum gives way when the shareHolding error is present too.
   */
  protected readonly errorKeys = computed(() => {
    const errors = this.errors() ?? {};
    return Object.entries(ERROR_TEXTS)
      .filter(([error]) => error in errors && !(error === 'shareHoldingMax' && 'shareHolding' in errors))
      .map(([, text]) => `component.forms.${this.businessDomain()}.errors.${text}`);
  });
}
