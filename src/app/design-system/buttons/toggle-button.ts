import { Component, input, TemplateRef, viewChild } from '@angular/core';

/** One choice of an `app-toggle-button-group`; what stands inside it is its label. */
@Component({
  selector: 'app-toggle-button',
  host: { class: 'hidden' },
  template: '<ng-template #label><ng-content /></ng-template>',
})
export class ToggleButton<T = unknown> {
  readonly value = input.required<T>();
  readonly disabled = input(false);
  readonly label = viewChild.required<TemplateRef<unknown>>('label');
}
