/*
 * Draws a plan in one of two forms, chosen by the company code that manages its account. One form
 * is plain text that sends the employee to the web; the other has a button that emits choose,
 * followed by a few figures if the plan is managed internally. Everything shown comes from the
 * product input, and the parent decides what a choice leads to.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CardPanel } from '@design-system/cards/card-panel';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import { Icon } from '@design-system/text/icon';
import type { TransferableProductVM } from '../../models/transfer-options';

/**
 * Becomes part of the template's keys when the class is defined. A suffix then picks the variant:
 * without a company label the key ends in '-unnamed', so the sentence does not have a gap where
 * the name would be.
 */
const TEXTS = 'component.transferable-products.issuing';

/** One plan that savings can leave. A plan at BRQ is only named: its transfers are made elsewhere. */
@Component({
  selector: 'app-issuing-product-entry',
  imports: [CardPanel, ContextUnitPipe, CountKeyPipe, Icon, TranslatePipe],
  host: { class: 'relative block rounded-md has-focus-visible:shadow-(--app-focus-ring)' },
  template: `
    @let plan = product();
    @if (plan.accountManagerCompanyCode === 'BRQ') {
      <div class="tq5-component-card-panel-content soft bg-grey-A400">
        <h4 class="tq5-component-heading soft m-0" aria-level="3">{{ plan.title }}</h4>
        <p class="tq5-theme-p2">
          {{
            '${TEXTS}.insurance-managed-by' + (plan.accountManagerCompanyLabel ? '' : '-unnamed')
              | translate: { accountManager: plan.accountManagerCompanyLabel }
          }}
        </p>
      </div>
      <p class="soft px-3 pt-2 pb-1">{{ '${TEXTS}.mobile.go-to-web' | translate }}</p>
    } @else {
      <app-card-panel backgroundColor="lightpurple">
        <h4 class="tq5-component-heading m-0" aria-level="3">
          <button
            type="button"
            class="flex w-full items-center justify-between gap-2 text-primary-600 shadow-none after:absolute after:inset-0"
            (click)="choose.emit()"
          >
            <span class="min-w-0">{{ plan.title }}</span>
            <app-icon name="chevron_right" />
          </button>
        </h4>
      </app-card-panel>
      @if (plan.isManagedInternally) {
        <dl class="rows px-3 pt-1 pb-2">
          <div>
            <dt>{{ '${TEXTS}.mobile.total-savings' | translate }}</dt>
            <dd class="amount">{{ plan.savingAmount ?? 0 | contextUnit }}</dd>
          </div>
          @if (plan.blockingPeriodRetirement || plan.blockingPeriod) {
            <div>
              <dt>{{ '${TEXTS}.mobile.blocking-period.title' | translate }}</dt>
              <dd>
                @if (plan.blockingPeriodRetirement) {
                  {{ '${TEXTS}.mobile.blocking-period.retirement' | translate }}
                } @else {
                  {{
                    '${TEXTS}.mobile.blocking-period.years'
                      | countKey: plan.blockingPeriod
                      | translate: { years: plan.blockingPeriod }
                  }}
                }
              </dd>
            </div>
          }
          <div>
            <dt>{{ '${TEXTS}.mobile.fund-count' | translate }}</dt>
            <dd>{{ plan.options?.length ?? 0 }}</dd>
          </div>
        </dl>
      }
    }
  `,
})
export class IssuingProductEntry {
  /**
   * Missing figures have a fallback: no saving amount is shown as 0, and no options as a fund
   * count of 0. Retirement takes precedence over a number of years, so a plan with both shows only
   * the retirement text. With neither, or with a period of 0, the whole row is left out. Required,
   * so the parent must bind it.
   */
  readonly product = input.required<TransferableProductVM>();
  /**
   * Emitted only by the button of the second form; a plan at BRQ has none and cannot be chosen.
   * The button's after layer is stretched over the host, which is positioned as relative for this
   * purpose, so a tap on the figures below the title counts as well.
   */
  readonly choose = output();
}
