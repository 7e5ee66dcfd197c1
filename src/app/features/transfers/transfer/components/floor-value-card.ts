/*
 * Shows one fund with a field for its floor value, the amount and units that can be transferred,
 * and a reference price. An underlying share takes precedence over the fund's own last value, both
 * in the placeholder and in the price row, and it also hides the performances. The form control
 * belongs to the parent, so typed values and validation live outside the card, which only displays
 * the errors. A click on the fund link is published on the event bus.
 */
import { Component, computed, inject, input, model } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Texts } from '@design-system/formatters/texts';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import type { PerformancePeriod } from '@features/funds/public';
import { InvestmentOptionFundLink } from '@features/funds/public-ui/option/investment-option-fund-link';
import { InvestmentOptionFundPerformances } from '@features/funds/public-ui/option/investment-option-fund-performances';
import type { IssuingOption } from '../../models/transfer-options';

/**
 * Interpolated into the template of the decorator, so it has to stay a constant that the Angular
 * compiler can resolve.
 */
const TEXTS = 'component.transferable-products.floor-value';

/** The floor value of one fund, beside the price that it will be held against. */
@Component({
  selector: 'app-floor-value-card',
  imports: [
    ContextNumberPipe,
    ContextUnitPipe,
    FieldError,
    Input,
    InvestmentOptionFundLink,
    InvestmentOptionFundPerformances,
    LocalDateFormatPipe,
    Tooltip,
    TranslatePipe,
  ],
  host: {
    role: 'group',
    class: 'tq5-theme-layer-xs grid grid-cols-1 gap-3 p-4',
    '[attr.aria-label]': 'option().label',
  },
  template: `
    @let fund = option();
    <div class="grid gap-1">
      <p class="caps tq5-theme-p2-bold">{{ fund.label }}</p>
      <app-investment-option-fund-link (click)="onFundDetailClick()" />
    </div>
    <app-input
      class="max-w-sm"
      type="amount"
      step="0.01"
      autocomplete="off"
      label="${TEXTS}.trigger-value.label"
      suffix="component.common.devise"
      [placeHolder]="(fund.underlyingShare ?? fund.lastValue)?.amount | contextNumber: '1.2-2'"
      [control]="control()"
    >
      @if (errors()?.['min']) {
        <app-field-error>{{ 'component.forms.common.errors.positive' | translate }}</app-field-error>
      }
      @if (errors()?.['decimalValidator']) {
        <app-field-error>{{ 'component.forms.common.errors.two-decimal' | translate }}</app-field-error>
      }
    </app-input>
    <dl class="rows border-t border-(--app-line)">
      <div>
        <dt>{{ '${TEXTS}.transferable' | translate }}</dt>
        <dd>
          <span class="amount">{{ fund.amount | contextUnit }}</span>
          <span class="soft tq5-theme-p2 block font-normal">
            {{ 'component.common.or-also' | translate }} {{ fund.shares ?? 0 | contextUnit: inUnits }}
          </span>
        </dd>
      </div>
      @if (fund.underlyingShare; as share) {
        @if (priceLabel(); as price) {
          <div>
            <dt>
              {{
                '${TEXTS}.underlying-share.value' | translate: { price, date: share.date | localDateFormat }
              }}
              <app-tooltip [content]="'${TEXTS}.underlying-share.tooltip' | translate: { price }" />
            </dt>
            <dd class="amount">{{ share.amount | contextUnit: undefined : '' : '1.2-5' }}</dd>
          </div>
        }
      } @else if (fund.lastValue; as last) {
        <div>
          <dt>{{ '${TEXTS}.part-value' | translate: { date: last.date | localDateFormat } }}</dt>
          <dd class="amount">{{ last.amount | contextUnit: undefined : '' : '1.2-5' }}</dd>
        </div>
      }
    </dl>
    @if (!fund.underlyingShare) {
      <app-investment-option-fund-performances [values]="fund.performances" [(period)]="period" />
    }
  `,
})
export class FloorValueCard {
  readonly option = input.required<IssuingOption>();
  /**
   * The card adds no validators of its own. Its messages depend on the error keys 'min' and
   * 'decimalValidator', so the owner of the control must report under exactly these names; an
   * error under another key gets no message here.
   */
  readonly control = input.required<FormControl>();
  /**
   * A model rather than an input, because the performances write the chosen period back; a parent
   * that binds it both ways can keep several cards on the same period.
   */
  readonly period = model<PerformancePeriod>('one');

  private readonly bus = inject(EventBus);
  /**
   * Used in code because the template needs to know whether a name exists. Without one the whole
   * row of the underlying share is left out, and the fund's last value does not replace it, since
   * that branch is only reached when there is no underlying share.
   */
  private readonly texts = inject(Texts);

  /**
   * Templates see only members of the class, so the enum value is exposed here to format the
   * shares; missing shares are shown as 0.
   */
  protected readonly inUnits = ContextUnit.PART;
  /**
   * Turns the errors of the control into a signal, so the messages follow the validation.
   */
  protected readonly errors = fromControl(this.control, ({ errors }) => errors);
  /** Empty for a kind of price that has no name. */
  protected readonly priceLabel = computed(
    () =>
      this.texts.find(`${TEXTS}.underlying-share.prices.${this.option().underlyingShare?.type ?? ''}`) ?? '',
  );

  protected onFundDetailClick(): void {
    const { fundId: id, label, productTitle: productLabel } = this.option();
    // A fund without an id cannot be opened, so the click publishes nothing. The test is against
    // undefined, which lets an id of 0 through.
    if (id !== undefined)
      this.bus.publish('OPEN_FUND_DETAIL', { id, label, productLabel, origin: FundSheetOrigin.ARBITRAGE });
  }
}
