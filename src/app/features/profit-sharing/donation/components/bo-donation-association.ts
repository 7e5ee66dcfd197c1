/*
 * Shows a charity with its amount field and a radio button, and reports when the user picks it.
 * The parent owns the selection: the card only emits, and changes its look once `selected` comes
 * back as true. Focusing the field picks the charity as well, so that typing an amount needs no
 * separate click.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Link } from '@design-system/links/link';
import type { AmountControl } from '../../placement/data/bo-fund-form';

const TEXTS = 'component.transaction.bo.donation.place';
/**
 * Pairs each validator's error key with its message. Their order here is the order in which
 * messages appear.
 */
const ERROR_TEXTS = Object.entries({
  min: 'component.forms.common.errors.positive',
  max: 'component.forms.common.errors.max',
  decimalValidator: 'component.forms.common.errors.two-decimal',
  nbrDecimalValidator: 'component.forms.common.errors.nbr-decimal',
  noDecimalValidator: 'component.forms.common.errors.no-decimal',
});

/** The card of one charity, with its amount. */
@Component({
  selector: 'app-bo-donation-association',
  imports: [FieldError, Input, Link, RadioButton, TranslatePipe],
  host: {
    class: 'tq5-theme-layer-xs block overflow-hidden outline-primary-600 -outline-offset-2',
    role: 'group',
    '[class.outline-2]': 'selected()',
    '[attr.aria-label]': 'title()',
    '[attr.title]': 'null',
  },
  template: `
    <div class="grid gap-2 p-4">
      <div class="flex flex-col gap-x-4 md:flex-row md:items-baseline md:justify-between">
        <h2 class="brand m-0 min-w-0 text-lg font-bold">{{ title() }}</h2>
        <app-link icon="tq5:link" (click)="moreInfoClick.emit()">{{
          '${TEXTS}.more-info' | translate
        }}</app-link>
      </div>
      <p class="soft empty:hidden">{{ description() }}</p>
      <app-input
        class="field-row mt-2"
        type="amount"
        step="0.01"
        autocomplete="off"
        label="${TEXTS}.placeholder-amount"
        suffix="component.common.devise"
        [control]="control()"
        [readOnly]="readOnly()"
        [hasGroupError]="errors().length > 0"
        (focusin)="onFocus()"
      >
        @for (error of errors(); track error) {
          <app-field-error>{{ error | translate }}</app-field-error>
        }
      </app-input>
    </div>
    <app-radio-button
      class="font-semibold *:px-4 *:py-3"
      label="${TEXTS}.select-label"
      [class]="selected() ? 'bg-primary-A200' : 'bg-grey-A200'"
      [checked]="selected()"
      (click)="choose()"
    />
  `,
})
export class BoDonationAssociation {
  /**
   * Labels the group for screen readers. The host sets the `title` attribute to null, so a title
   * written as a plain attribute brings up no browser tooltip.
   */
  readonly title = input.required<string>();
  /**
   * May be left out; the empty paragraph is then hidden.
   */
  readonly description = input<string>();
  readonly control = input.required<AmountControl>();
  readonly selected = input(false);
  readonly readOnly = input(false);
  readonly moreInfoClick = output();
  /** Not `select`: the field's DOM event of that name bubbles up to the same listener. */
  readonly selectCharity = output();

  /**
   * One message for each error present, so a value that breaks two rules shows two. Errors missing
   * from the table show nothing.
   */
  protected readonly errors = fromControl(this.control, (control) =>
    ERROR_TEXTS.flatMap(([error, text]) => (control.hasError(error) ? text : [])),
  );

  /**
   * `focusin` bubbles up from the field inside `app-input`. A read-only field can still take
   * focus, and that must not change the selection.
   */
  protected onFocus(): void {
    if (!this.readOnly()) this.choose();
  }

  /**
   * Reached from the radio button as well as from focus, so a card that is already selected stays
   * silent and the parent is not told again.
   */
  protected choose(): void {
    if (!this.selected()) this.selectCharity.emit();
  }
}
