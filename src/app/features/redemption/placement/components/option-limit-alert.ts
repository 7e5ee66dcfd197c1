/*
 * Turns a count of filled options into a warning once the shared placement rule says the limit is
 * reached. The parent supplies the count, and the decision stays in the rule, so the constant held
 * here serves the wording alone.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { INVESTMENT_OPTION_LIMIT } from '../../rules/constants';
import { isFilledOptionLimitReached } from '../../rules/placement-rules';

/** Says that too many options are filled; below the limit it takes no room. */
@Component({
  selector: 'app-redemption-option-limit-alert',
  imports: [AlertComponent, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (isReached()) {
      <app-alert
        alertType="WARNING"
        icon="report_problem"
        [text]="'component.redemption.common.option-limit-warning' | translate: { n: limit }"
      />
    }
  `,
})
export class OptionLimitAlert {
  /**
   * Undefined is accepted because parents pass signals that may not have received a value yet; it
   * counts as 0.
   */
  readonly filledOptionCount = input.required<number | undefined>();

  protected readonly limit = INVESTMENT_OPTION_LIMIT;
  protected readonly isReached = computed(() => isFilledOptionLimitReached(this.filledOptionCount() ?? 0));
}
