import { Component } from '@angular/core';
import { EmptyState } from '@design-system/feedback/empty-state';

/** Last year has no documents before spring, so this says nothing about what to declare. */
@Component({
  selector: 'app-no-tax-transaction',
  imports: [EmptyState],
  host: { class: 'block py-8' },
  template: `
    <app-empty-state
      variant="h2"
      title="component.tax-information.no-transaction-1"
      text="component.tax-information.no-transaction-1-note"
    />
  `,
})
export class NoTaxTransaction {}
