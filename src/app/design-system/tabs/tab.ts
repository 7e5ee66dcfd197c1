import { Component, input, TemplateRef, viewChild } from '@angular/core';

/** One view of an `app-tabs`; what stands inside it shows while the tab is selected. */
@Component({
  selector: 'app-tab',
  host: { class: 'hidden' },
  template: '<ng-template #body><ng-content /></ng-template>',
})
export class Tab {
  /** Shown as it is. */
  readonly label = input('');
  readonly disabled = input(false);
  readonly body = viewChild.required<TemplateRef<unknown>>('body');
}
