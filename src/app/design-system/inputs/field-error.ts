import { Component } from '@angular/core';
import { Icon } from '../text/icon';

/** A sentence below a field that says what to type. */
@Component({
  selector: 'app-field-error',
  imports: [Icon],
  host: { class: 'error' },
  template: '<app-icon name="error" size="sm" /><span class="min-w-0"><ng-content /></span>',
})
export class FieldError {}
