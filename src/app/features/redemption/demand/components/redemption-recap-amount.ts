/*
 * Prints the amount of the demand on the recap page. A demand that names its funds gets a card
 * that unfolds into plans and their filled options; the others get the bare total, drawn from the
 * same template. The total, the tree and the floor value switch are followed as signals from the
 * facade, while the choice between the two layouts is made once, at creation. Nothing here changes
 * the demand.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { RedemptionFacade } from '../../data/redemption-facade';
import {
  getAskedAmountForRedeemableSaving,
  isOptionFilled,
  isUnitPlacement,
} from '../../rules/placement-rules';
import { optionsOf } from '../../rules/savings-tree';
import { isExpandedDisplay } from '../builders/taxation';

const TEXTS = 'component.redemption.recap';

/** The amount asked; that of a detailed demand opens onto its plans and funds. */
@Component({
  selector: 'app-redemption-recap-amount',
  imports: [
    ContextUnitPipe,
    ExpansionCard,
    ExternalLinks,
    LocalDateFormatPipe,
    NgTemplateOutlet,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    <ng-template #total>
      <p class="soft" [appExternalLinks]="'${TEXTS}.estimated-amount' | translate"></p>
      <p class="amount-lg text-primary-600">{{ amount() | contextUnit }}</p>
    </ng-template>
    @if (isDetailed) {
      <app-expansion-card>
        <div app-expansion-card-header class="py-2 md:py-0"><ng-container [ngTemplateOutlet]="total" /></div>
        @for (plan of plans(); track plan.id) {
          <dl class="rows mt-3 rounded-md bg-primary-A200 px-3 pt-1 pb-2 first:mt-1 md:first:mt-3">
            <div>
              <dt class="font-semibold text-primary-600">{{ plan.title }}</dt>
              <dd class="amount">{{ plan.amount | contextUnit }}</dd>
            </div>
          </dl>
          @for (option of plan.options; track $index) {
            <dl class="rows border-b border-(--app-line) px-3 pt-1 pb-2 text-sm last:border-0">
              <div>
                <dt class="caps font-bold text-grey-900">{{ option.title }}</dt>
                <dd class="amount text-base">
                  @if (isUnitPlacement(option)) {
                    {{ option.askedUnits | contextUnit: units }}
                  } @else {
                    {{ option.askedAmount | contextUnit }}
                  }
                </dd>
              </div>
              @if (isUnitPlacement(option)) {
                <div>
                  <dt>
                    {{
                      '${TEXTS}.unit-value-on-date'
                        | translate: { date: option.lastValueDate | localDateFormat }
                    }}
                  </dt>
                  <dd class="amount">{{ option.lastValue | contextUnit }}</dd>
                </div>
              }
              @if (option.askedFloorValue && hasFloorValues()) {
                <div>
                  <dt>{{ '${TEXTS}.floor-value' | translate }}</dt>
                  <dd class="amount">{{ option.askedFloorValue | contextUnit }}</dd>
                </div>
              }
            </dl>
          }
        }
      </app-expansion-card>
    } @else {
      <div class="tq5-theme-layer-xs p-4"><ng-container [ngTemplateOutlet]="total" /></div>
    }
  `,
})
export class RedemptionRecapAmount {
  private readonly facade = inject(RedemptionFacade);
  /**
   * Undefined until the stream has emitted, hence the fallback to an empty list in plans.
   */
  private readonly savings = toSignal(this.facade.askedSavingData$);

  /**
   * Tells the contextUnit pipe to print a number of units; without this argument the template uses
   * the pipe for amounts.
   */
  protected readonly units = ContextUnit.PART;
  /**
   * A template can reach only members of its class, so the imported function is exposed as a
   * field. It decides whether an option shows units with their value and its date, or an amount.
   */
  protected readonly isUnitPlacement = isUnitPlacement;
  /**
   * Taken from a snapshot, so a later change of mode would not switch the layout of a component
   * that is already on screen.
   */
  protected readonly isDetailed = isExpandedDisplay(this.facade.getStateSnapshot());
  protected readonly amount = toSignal(this.facade.currentModeAmount$);
  /**
   * A switch for the whole demand. A floor value is printed only when this is on and the option
   * has one that isn't 0.
   */
  protected readonly hasFloorValues = toSignal(this.facade.enableFloorValueManagement$);
  /**
   * Options come first and plans second: each plan keeps its filled options, then plans left with
   * none are dropped. A plan with one filled option out of three is listed with that one; a plan
   * with none disappears. The test is on the options and not on the amount, which can't vouch for
   * units that lack a price.
   */
  protected readonly plans = computed(() =>
    (this.savings()?.redeemableSavings ?? [])
      .map((plan) => ({
        id: plan.id,
        title: plan.title,
        amount: getAskedAmountForRedeemableSaving(plan),
        options: optionsOf([plan]).filter(isOptionFilled),
      }))
      // Units without a known price are sent too.
      .filter(({ options }) => options.length > 0),
  );
}
