/*
 * Shows the minimum investment warning as an alert, with the rule's amount formatted and put into
 * the translated text as `minInvestment`. Without a warning no alert is rendered, so a host can
 * place the component before the value arrives.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { MinimumInvestmentWarning } from '../../models/investment-product';

@Component({
  selector: 'app-minimum-investment-warning-component',
  imports: [AlertComponent, ContextUnitPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (minimumInvestmentWarning(); as warning) {
      <app-alert
        type="warning"
        [text]="warning.text | translate: { minInvestment: warning.minimumRuleValue | contextUnit }"
      />
    }
  `,
})
export class MinimumInvestmentWarningComponent {
  readonly minimumInvestmentWarning = input<MinimumInvestmentWarning>();
}
