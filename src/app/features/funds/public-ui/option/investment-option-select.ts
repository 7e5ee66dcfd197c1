import { Component } from '@angular/core';

/** Holds the checkbox or radio button that selects an option card. */
@Component({
  selector: 'app-investment-option-select',
  host: { class: 'block flex-none empty:hidden' },
  template: '<ng-content />',
})
export class InvestmentOptionSelect {}
