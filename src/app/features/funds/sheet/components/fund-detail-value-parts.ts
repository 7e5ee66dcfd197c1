/*
 * Lists a fund's unit values on reference dates, one row per value, under a heading that may carry
 * the valorization text. The list component marks the first row as the latest value, and the row
 * component then prints it larger. The order is therefore up to the data: nothing here sorts by
 * date. Without parts nothing is rendered, even if there is a valorization.
 */
import { Component, inject, input } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';
import type { FundDetailValuePart, FundDetailValueParts } from '../models/fund-detail';

/**
 * Each amount is formatted in euros with the number of digits that its own part asks for, so rows
 * of one list can differ in precision.
 */
@Component({
  selector: 'app-fund-detail-value-part',
  imports: [ContextUnitPipe],
  host: { class: 'flex flex-wrap items-baseline justify-between gap-x-3 py-2.5' },
  template: `
    <span class="soft text-sm">{{ valuePart().label }}</span>
    <span class="ml-auto" [class]="isLatest() ? 'amount-lg text-primary-600' : 'amount'">
      {{ valuePart().amount | contextUnit: euros : '' : valuePart().digitsInfo }}
    </span>
  `,
})
export class FundDetailValuePartComponent {
  readonly valuePart = input.required<FundDetailValuePart>();
  /** The latest value is the sheet's large figure. */
  readonly isLatest = input(false);

  /**
   * Gives the template access to the enum value, since a template can read members of its class
   * but not imports.
   */
  protected readonly euros = ContextUnit.EUR;
}

/** What one unit was worth on a few reference dates. */
@Component({
  selector: 'app-fund-detail-value-parts',
  imports: [FundDetailValuePartComponent, Heading, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let values = fundDetailValueParts();
    @if (values?.parts?.length) {
      <div class="mb-4 flex flex-wrap items-baseline justify-between gap-x-4">
        <app-heading class="[&>*]:mb-0" variant="h3">{{
          'component.fund.part-value' | translate
        }}</app-heading>
        @if (values?.valorization; as valorization) {
          <p class="text-sm">
            <span class="soft">{{ 'component.fund.valorization.title' | translate }}</span>
            {{ valorization }}
          </p>
        }
      </div>
      <ul
        class="divide-y divide-grey-50"
        [class]="media.isDesktop() ? '' : 'tq5-component-card shadow-xs px-[16px] py-1'"
      >
        @for (part of values?.parts; track $index) {
          <li><app-fund-detail-value-part [valuePart]="part" [isLatest]="$first" /></li>
        }
      </ul>
    }
  `,
})
export class FundDetailValuePartsComponent {
  readonly fundDetailValueParts = input<FundDetailValueParts>();

  /**
   * On desktop the list drops its card styling and keeps just the dividing lines.
   */
  protected readonly media = inject(MediaProvider);
}
