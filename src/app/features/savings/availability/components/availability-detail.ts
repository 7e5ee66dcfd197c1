/*
 * Prepares the cards of a savings detail for its template. Each date group is passed through
 * selectLines with the current grouping and unit, and the totals and the fund count are computed
 * from the result. Everything is derived from the three inputs, so a new choice in a parent
 * reorders the lines without any call.
 */
import { afterNextRender, Component, computed, DOCUMENT, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { CardHeader } from '@design-system/cards/card-header';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { selectLines } from '../builders/order-lines';
import { type AvailabilityDetail, AvailabilityType, AvailabilityUnit } from '../models/availability';
import { ReleaseLabelPipe } from './release-label-pipe';

/** The lines of a detail, one card for each release date. */
@Component({
  selector: 'app-availability-detail',
  imports: [Card, CardHeader, ContextUnitPipe, Icon, ReleaseLabelPipe, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  templateUrl: './availability-detail.html',
})
export class AvailabilityDetailComponent {
  readonly availabilityDetail = input.required<AvailabilityDetail>();
  readonly selectedType = input<AvailabilityType>(AvailabilityType.FUND);
  readonly selectedUnit = input<AvailabilityUnit>(AvailabilityUnit.EUROS);

  protected readonly media = inject(MediaProvider);
  protected readonly units = ContextUnit;

  protected readonly displayFunds = computed(() => this.selectedType() === AvailabilityType.FUND);
  protected readonly displayEuros = computed(() => this.selectedUnit() === AvailabilityUnit.EUROS);
  /**
   * selectLines returns copies, so the detail passed in keeps its own order and can be shared with
   * other components.
   */
  protected readonly groups = computed(() =>
    this.availabilityDetail().availabilitiesByDate.map((group) =>
      selectLines(group, this.selectedType(), this.selectedUnit()),
    ),
  );
  /**
   * Adds up the totals of the groups, which are in euros and do not change with the grouping or
   * the unit.
   */
  protected readonly savingAmount = computed(() =>
    AmountHelper.sum(this.groups().map(({ savingAmount }) => savingAmount)),
  );
  /** A fund that is released on two days counts twice. */
  protected readonly fundCount = computed(
    () => this.groups().flatMap(({ availabilitiesByFunds }) => availabilitiesByFunds).length,
  );
  /**
   * Example: one fund released on two dates gives a count of 2 and the plural text; 0 and 1 both
   * take the singular.
   */
  protected readonly fundLabel = computed(
    () => `component.availability-detail.${this.fundCount() > 1 ? 'amount-on-funds' : 'amount-on-fund'}`,
  );

  constructor() {
    const { documentElement } = inject(DOCUMENT);
    // Takes the page back to the top once, after the first rendering that follows creation. Later
    // changes of grouping or unit leave the scroll position alone.
    afterNextRender(() => (documentElement.scrollTop = 0));
  }
}
