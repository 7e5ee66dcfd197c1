import {
  Component,
  computed,
  effect,
  ElementRef,
  input,
  linkedSignal,
  output,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormControl } from '@angular/forms';
import {
  MatAutocomplete,
  MatAutocompleteOrigin,
  type MatAutocompleteSelectedEvent,
  MatAutocompleteTrigger,
  MatOption,
} from '@angular/material/autocomplete';
import { closeOnBack } from '@core/page/close-on-back';
import { TranslatePipe } from '@ngx-translate/core';
import { fromEvent } from 'rxjs';
import { Icon } from '../text/icon';
import { fromControl, isToCorrect } from './from-control';

/** Texts are shown as they are, never as markup. */
export interface Suggestion<T> {
  value: T;
  label: string;
  /** A second line. */
  detail?: string;
}

let fields = 0;

/**
 * A combobox: a text field with a list of suggestions. The control always holds the text, suggested or not.
 * Projected hints and errors show below it.
 */
@Component({
  selector: 'app-suggestion-field',
  imports: [Icon, MatAutocomplete, MatAutocompleteOrigin, MatAutocompleteTrigger, MatOption, TranslatePipe],
  host: { class: 'block' },
  templateUrl: './suggestion-field.html',
})
export class SuggestionField<T> {
  readonly control = input.required<FormControl<string | null>>();
  readonly suggestions = input<readonly Suggestion<T>[] | null>();
  /** Offers only the suggestions whose label contains the text, ignoring case. Leave it off for search results. */
  readonly filter = input(false);
  /** Enter takes the first suggestion without an arrow key. */
  readonly highlightFirst = input(false);
  /** Whether a choice writes its label into the control. Off when the page fills its fields on `chosen`. */
  readonly writeChoice = input(true);
  readonly clearable = input(false);
  readonly label = input<string>();
  /** The id of what names the field on the page, when it has no label. */
  readonly ariaLabelledby = input<string>();
  readonly maxLength = input<number>();
  readonly inputMode = input<'text' | 'numeric'>('text');
  readonly dataTestId = input('suggestion-field');
  /** The employee has edited or cleared the text: the moment to search. Not emitted for a choice. */
  readonly typed = output<string>();
  readonly chosen = output<T>();

  protected readonly id = `app-suggestion-field-${fields++}`;
  protected readonly text = linkedSignal(() => this.control().value ?? '');
  protected readonly isInvalid = fromControl(this.control, isToCorrect);
  protected readonly isDisabled = fromControl(this.control, ({ disabled }) => disabled);
  protected readonly offered = computed(() => {
    const suggestions = this.suggestions() ?? [];
    if (!this.filter()) return suggestions;
    const text = this.text().trim().toLowerCase();
    return suggestions.filter(({ label }) => label.toLowerCase().includes(text));
  });
  /** Material writes a choice into the field; here only the control decides what the field shows. */
  protected readonly keepText = (): string => this.text();

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  private readonly trigger = viewChild(MatAutocompleteTrigger);

  constructor() {
    // Unlike `valueChanges`, this also reports a value set with `emitEvent: false`.
    effect(() => this.control().registerOnChange(() => this.text.set(this.control().value ?? '')));
    // Pages scroll in a container that Material doesn't watch.
    fromEvent(document, 'scroll', { capture: true, passive: true })
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.trigger()?.updatePosition());
    closeOnBack(
      () => !!this.trigger()?.panelOpen,
      () => this.trigger()?.closePanel(),
    );
  }

  protected edit(text: string): void {
    this.write(text);
    this.typed.emit(text);
    // The page may have corrected the text back to its last value, which the binding would not write again.
    const field = this.field().nativeElement;
    if (field.value !== this.text()) field.value = this.text();
  }

  protected leave({ relatedTarget }: FocusEvent): void {
    // Material closes the list at Tab or a tap elsewhere, but not when a phone keyboard goes to the next field. A tap
    // on the list focuses it where it scrolls.
    const next = relatedTarget as Element | null;
    if (next && !next.closest('[role=listbox]')) this.trigger()?.closePanel();
    // Phone keyboards put a blank behind each word that they suggest.
    const text = this.text().trim();
    if (text !== this.text()) this.write(text);
    this.control().markAsTouched();
  }

  protected clear(): void {
    this.edit('');
    this.field().nativeElement.focus();
  }

  protected choose({ option }: MatAutocompleteSelectedEvent): void {
    const { label, value } = option.value as Suggestion<T>;
    option.deselect(false);
    this.control().markAsDirty();
    if (this.writeChoice()) this.write(label);
    this.chosen.emit(value);
  }

  private write(text: string): void {
    this.control().markAsDirty();
    this.control().setValue(text);
  }
}
