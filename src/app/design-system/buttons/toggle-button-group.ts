import { NgTemplateOutlet } from '@angular/common';
import { Component, contentChildren, input, model } from '@angular/core';
import { ToggleButton } from './toggle-button';

let groups = 0;

/** A choice between a few values that are all in sight. Give it an `aria-label` when no heading names the choice. */
@Component({
  selector: 'app-toggle-button-group',
  imports: [NgTemplateOutlet],
  host: { class: 'toggle-group', role: 'radiogroup', '[class.sm]': "size() === 'sm'" },
  template: `
    @for (option of options(); track option) {
      <label>
        <input
          type="radio"
          [name]="name"
          [checked]="option.value() === value()"
          [disabled]="option.disabled()"
          (change)="value.set(option.value())"
        />
        <ng-container [ngTemplateOutlet]="option.label()" />
      </label>
    }
  `,
})
export class ToggleButtonGroup<T> {
  readonly size = input<'md' | 'sm'>('md');
  readonly value = model<T>();

  protected readonly name = `app-toggle-button-group-${groups++}`;
  protected readonly options = contentChildren<ToggleButton<T>>(ToggleButton);
}
