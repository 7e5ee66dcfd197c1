import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextProvider } from '@core/context/context-provider';
import { formatNumber } from '@core/helpers/format-number';
import { Icon } from '../text/icon';
import { FieldError } from './field-error';
import { fromControl, isToCorrect } from './from-control';
import { type FieldMask, MaskedValue } from './masked-value';
import { NullableNumberMask } from './nullable-number-mask';
import { NumberMask } from './number-mask';
import { CODE_MASK, IBAN_MASK, PASSWORD_MASK, TEXT_MASK } from './text-masks';

let fields = 0;

/**
 * A field bound to a control of the page. An amount or a number arrives there as a number, an empty one as null; an IBAN
 * as banks print it; any other text without blanks at its ends.
 * What the page places inside shows below the field: hints (class "hint") and `app-field-error`.
 */
@Component({
  selector: 'app-input',
  imports: [FieldError, Icon, MaskedValue, ReactiveFormsModule, TranslatePipe],
  host: { class: 'block' },
  template: `
    <div
      class="field"
      [class.amount-field]="isAmount()"
      [class.has-error]="isInvalid() || field.isUnreadable()"
      [class.hints-errors-disabled]="disableHintAndError()"
    >
      @if (label(); as label) {
        <label class="label" [for]="id()">{{ label | translate }}</label>
      }
      <div class="box">
        <input
          #field="appMask"
          class="placeholder:normal-case"
          [class.uppercase]="uppercase() || type() === 'iban'"
          [id]="id()"
          [name]="id()"
          [type]="nativeType()"
          [appMask]="mask()"
          [formControl]="control()"
          [placeholder]="placeHolder() || ' '"
          [readOnly]="readOnly()"
          [attr.inputmode]="keyboard()"
          [attr.maxlength]="isNumeric() ? null : maxLength()"
          [attr.autocomplete]="autocomplete()"
          [attr.data-testid]="dataTestId()"
          [attr.data-cobrowsing-hide]="type() === 'password' ? '' : null"
          [attr.aria-invalid]="isInvalid() || field.isUnreadable()"
          [attr.aria-labelledby]="ariaLabelledby()"
          [attr.aria-describedby]="id() + '-notes'"
        />
        @if (suffix(); as suffix) {
          <label class="suffix" [for]="id()">{{ suffix | translate }}</label>
        }
        @if (clearable() && canClear()) {
          <button
            type="button"
            class="-mr-3 grid size-12 flex-none place-items-center text-primary-600"
            [attr.aria-label]="'component.forms.clear-text' | translate"
            (click)="clear()"
          >
            <app-icon name="close" />
          </button>
        }
        @if (type() === 'password') {
          <button
            type="button"
            class="-mr-3 grid size-12 place-items-center"
            [attr.aria-label]="'component.forms.toggle-password-visibility' | translate"
            [attr.aria-pressed]="!passwordHidden()"
            (click)="passwordHidden.set(!passwordHidden())"
          >
            <app-icon [name]="passwordHidden() ? 'visibility_off' : 'visibility'" />
          </button>
        }
      </div>
      <div aria-live="polite" [id]="id() + '-notes'">
        @if (field.isUnreadable()) {
          <app-field-error>{{
            field.explanation()
              ? ('component.forms.ambiguous-number' | translate: field.explanation())
              : ('component.forms.unreadable-number' | translate: { example: example() })
          }}</app-field-error>
        }
        <div class="notes"><ng-content /></div>
      </div>
    </div>
  `,
  styles: `
    .hints-errors-disabled .notes {
      display: none;
    }
  `,
})
export class Input {
  readonly name = input<string>();
  readonly label = input<string>();
  /** The id of what names the field on the page, when it has no label. */
  readonly ariaLabelledby = input<string>();
  /** Shown as it is. */
  readonly placeHolder = input('');
  readonly control = input<FormControl>(new FormControl());
  /** "text", "amount", "number", "iban", "password" or any other type of the browser. */
  readonly type = input('text');
  readonly readOnly = input(false);
  /** A whole step asks for a keyboard without a decimal mark. */
  readonly step = input<string | number>('any');
  readonly dataTestId = input('input');
  readonly autocomplete = input('on');
  readonly disableHintAndError = input(false);
  /** A unit behind the value. */
  readonly suffix = input<string>();
  readonly autoFocus = input(false);
  /** Of a text. */
  readonly maxLength = input<number>();
  /** Of a code, such as a BIC: it reaches the control in capitals and without blanks. */
  readonly uppercase = input(false);
  /** Shows a button that empties the field. */
  readonly clearable = input(false);
  /** Shows the field as wrong for an error that its group holds. */
  readonly hasGroupError = input(false);

  private readonly language = inject(ContextProvider).currentLanguage;
  private readonly ownId = `app-input-${fields++}`;
  protected readonly id = computed(() => this.name() ?? this.ownId);
  protected readonly passwordHidden = signal(true);
  private readonly hasOwnError = fromControl(this.control, isToCorrect);
  protected readonly isInvalid = computed(() => this.hasOwnError() || this.hasGroupError());
  protected readonly canClear = fromControl(this.control, ({ enabled, value }) => enabled && !!value);

  protected readonly isAmount = computed(() => this.type() === 'amount');
  protected readonly isNumeric = computed(() => this.isAmount() || this.type() === 'number');
  protected readonly mask = computed((): FieldMask => {
    switch (this.type()) {
      case 'amount':
        return new NullableNumberMask(this.language);
      case 'number':
        return new NumberMask(this.language, this.isWhole());
      case 'iban':
        return IBAN_MASK;
      case 'password':
        return PASSWORD_MASK;
      default:
        return this.uppercase() ? CODE_MASK : TEXT_MASK;
    }
  });
  protected readonly nativeType = computed(() => {
    if (this.isNumeric() || this.type() === 'iban') return 'text';
    return this.type() === 'password' && !this.passwordHidden() ? 'text' : this.type();
  });
  private readonly isWhole = computed(() => Number.isInteger(Number(this.step())));
  protected readonly keyboard = computed(() => {
    if (!this.isNumeric()) return null;
    return this.isWhole() ? 'numeric' : 'decimal';
  });
  protected readonly example = computed(() => {
    if (this.isAmount()) return formatNumber(1234.5, this.language, '1.2-2').replace(' ', '\u00a0');
    return formatNumber(this.isWhole() ? 12 : 12.5, this.language);
  });

  private readonly field = viewChild.required<MaskedValue, ElementRef<HTMLInputElement>>('field', {
    read: ElementRef,
  });

  constructor() {
    afterNextRender(() => {
      if (this.autoFocus()) this.field().nativeElement.focus();
    });
  }

  protected clear(): void {
    this.control().markAsDirty();
    this.control().setValue(null);
    this.field().nativeElement.focus();
  }
}
