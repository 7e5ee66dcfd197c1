import { Component, computed, inject, input, output } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { TranslatePipe } from '@ngx-translate/core';
import { of } from 'rxjs';
import { fromControl, isToCorrect } from '../inputs/from-control';
import { Icon } from '../text/icon';
import { BottomSheetOptions, BottomSheetOptionsData } from './bottom-sheet-options';
import type { ChoiceFlags } from './sheet-choices';

let selects = 0;

/** A field whose values open in a sheet. What the page places inside shows below it, as in `app-input`. */
@Component({
  selector: 'app-select',
  imports: [Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    <div class="field" [class.has-error]="isInvalid()" [class.hints-errors-disabled]="disableHintAndError()">
      @if (label()) {
        <span class="label" [id]="id + '-label'">{{ label() }}</span>
      }
      <button
        type="button"
        class="box w-full text-left"
        aria-haspopup="dialog"
        [id]="id"
        [disabled]="isDisabled()"
        [attr.aria-labelledby]="names()"
        [attr.aria-describedby]="id + '-notes'"
        [attr.data-testid]="dataTestId()"
        (click)="open()"
      >
        <span class="min-w-0 flex-1 py-3" [class.text-grey-100]="!chosen()">{{
          chosen() || (placeholder() | translate)
        }}</span>
        <app-icon name="keyboard_arrow_down" [color]="isDisabled() ? undefined : 'primary'" />
      </button>
      <div class="notes" aria-live="polite" [id]="id + '-notes'"><ng-content /></div>
    </div>
  `,
  styles: `
    .hints-errors-disabled .notes {
      display: none;
    }
  `,
})
export class Select {
  readonly control = input.required<FormControl>();
  /** Each may carry the `ChoiceFlags`: `heading`, `indented`, `disabled`. */
  readonly items = input<readonly object[] | null>();
  /** Shown as it is, like the items. */
  readonly label = input<string>();
  readonly ariaLabelledby = input<string>();
  readonly placeholder = input('component.forms.choose');
  /** Shown as it is, above the choices. */
  readonly sheetTitle = input<string>();
  /** Closing the sheet without a choice empties the field. */
  readonly clearOnDismiss = input(false);
  readonly itemLabelProperty = input('label');
  /** Explains each choice in the sheet, below its label. */
  readonly itemDetailProperty = input<string>();
  /** Without it an item is its own value. */
  readonly itemValueProperty = input<string>();
  readonly compareWith = input<(a: never, b: never) => boolean>((a: unknown, b: unknown) => a == b);
  readonly disableHintAndError = input(false);
  readonly dataTestId = input('select');
  /** The employee has changed the control. */
  readonly selectionChange = output();
  /** The sheet has closed, with or without a choice. */
  readonly closed = output();

  protected readonly id = `app-select-${selects++}`;
  /** The label and the chosen value; without a label the value has to do. */
  protected readonly names = computed(() => {
    const label = this.ariaLabelledby() ?? (this.label() && `${this.id}-label`);
    return label && `${label} ${this.id}`;
  });
  protected readonly isInvalid = fromControl(this.control, isToCorrect);
  protected readonly isDisabled = fromControl(this.control, ({ disabled }) => disabled);
  private readonly value = fromControl(this.control, (control): unknown => control.value);
  private readonly options = computed(() =>
    (this.items() ?? []).map((item) => {
      const fields = item as Readonly<Record<string, unknown>>;
      const { heading, indented, disabled }: ChoiceFlags = item;
      const property = this.itemValueProperty();
      return {
        value: property ? fields[property] : item,
        label: fields[this.itemLabelProperty()] as string,
        detail: fields[this.itemDetailProperty() ?? ''] as string | undefined,
        heading,
        indented,
        disabled,
      };
    }),
  );
  protected readonly chosen = computed(
    () => this.options().find(({ value, heading }) => !heading && this.isPresent(value))?.label,
  );

  private readonly bottomSheet = inject(MatBottomSheet);

  protected open(): void {
    const data: BottomSheetOptionsData = {
      title: this.sheetTitle(),
      options: of(
        this.options().map(({ detail, ...option }) =>
          detail ? { ...option, title: option.label, label: detail } : option,
        ),
      ),
      isPresent: (value) => this.isPresent(value),
    };
    this.bottomSheet
      .open(BottomSheetOptions, { data, ariaLabel: this.label() ?? this.sheetTitle() })
      .afterDismissed()
      .subscribe((value: unknown) => {
        const control = this.control();
        control.markAsTouched();
        if (value || this.clearOnDismiss()) {
          control.setValue(value ?? null);
          control.markAsDirty();
          this.selectionChange.emit();
        }
        this.closed.emit();
      });
  }

  private isPresent(value: unknown): boolean {
    return this.compareWith()(value as never, this.value() as never);
  }
}
