/*
 * Turns a compartment type into two translation keys, a label and an explanation, and shows them
 * as a text with a tooltip. One table holds the group, label and levy of each type, and two static
 * methods build the keys from it. Computed signals call these methods with the current type, so
 * the text follows the input. Without a type the component shows nothing.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TooltipText } from '../feedback/tooltip-text';
import { ContextNumberPipe } from '../formatters/context-number-pipe';
import { LocalDateFormatPipe } from '../formatters/local-date-format-pipe';
import { Paragraph, ParagraphVariant } from '../text/paragraph';
import type { ProductCompartmentType } from './product-compartment-type';

const TEXTS = 'component.product-compartment';
/**
 * Shared by the three compartments below that are not voluntary, so a change of rate or date here
 * reaches all of them.
 */
const SOCIAL_CONTRIBUTIONS = { contributionRate: 17.2, sinceDate: '2018-01-01' };
/**
 * Names `sinceDate` although it is undefined, so that both levies have the same shape and the
 * template can read the date from either.
 */
const FLAT_RATE = { contributionRate: 30, sinceDate: undefined };

/**
 * Types of one group share one explanation and differ in their label.
 * VOLUNTARY_INVESTMENT_TAX_FREE, for instance, gives
 * 'component.product-compartment.voluntary-investments.tax-free-label', but the same
 * '….voluntary-investments.tooltip' as VOLUNTARY_INVESTMENT.
 */
const COMPARTMENTS = {
  EMPLOYEE_SAVINGS: { group: 'employee-savings', label: 'label', levy: SOCIAL_CONTRIBUTIONS },
  EMPLOYEE_SAVINGS_OLD_VERSION: {
    group: 'employee-savings',
    label: 'old-investment-label',
    levy: SOCIAL_CONTRIBUTIONS,
  },
  COMPULSORY_CONTRIBUTIONS: { group: 'compulsory-contributions', label: 'label', levy: SOCIAL_CONTRIBUTIONS },
  VOLUNTARY_INVESTMENT: { group: 'voluntary-investments', label: 'label', levy: FLAT_RATE },
  VOLUNTARY_INVESTMENT_TAX_FREE: { group: 'voluntary-investments', label: 'tax-free-label', levy: FLAT_RATE },
} as const;

/** Names the part of a retirement plan that a fund belongs to, and explains what is levied on its gains. */
@Component({
  selector: 'app-product-compartment-component',
  imports: [ContextNumberPipe, LocalDateFormatPipe, Paragraph, TooltipText, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (tooltip(); as tooltip) {
      <app-paragraph [variant]="variant()"
        ><app-tooltip-text
          [text]="label() ?? ''"
          [title]="label()"
          [content]="
            tooltip.tooltipLabel
              | translate
                : {
                    contributionRate: tooltip.contributionRate | contextNumber,
                    sinceDate: tooltip.sinceDate | localDateFormat,
                  }
          "
        />
      </app-paragraph>
    }
  `,
})
export class ProductCompartmentComponent {
  readonly type = input<ProductCompartmentType | null>();
  readonly variant = input<ParagraphVariant>('p1');

  protected readonly label = computed(() => ProductCompartmentComponent.computeLabel(this.type()));
  protected readonly tooltip = computed(() => ProductCompartmentComponent.computeTooltipLabel(this.type()));

  /**
   * Static, so that other code can get the key without rendering the component.
   */
  static computeLabel(type?: ProductCompartmentType | null): string | undefined {
    // A missing type is passed through as it is, and a value outside the table finds undefined;
    // both end as undefined below.
    const compartment = type && COMPARTMENTS[type];
    return compartment ? `${TEXTS}.${compartment.group}.${compartment.label}` : undefined;
  }

  /** The key of the explanation, with the rate and the day that it names. */
  static computeTooltipLabel(type?: ProductCompartmentType | null) {
    const compartment = type && COMPARTMENTS[type];
    return compartment && { tooltipLabel: `${TEXTS}.${compartment.group}.tooltip`, ...compartment.levy };
  }
}
