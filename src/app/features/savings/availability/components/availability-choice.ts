/*
 * Holds the chosen grouping and unit of a savings detail as signals and publishes a trace for a
 * change of either. Subclasses supply the controls: they set a signal first and call the matching
 * trace method afterwards, because the trace reads its label from the signal's current value.
 */
import { computed, Directive, inject, input, signal } from '@angular/core';
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { type AvailabilityDetail, AvailabilityType, AvailabilityUnit } from '../models/availability';

export const TYPE_LABELS: Readonly<Record<AvailabilityType, string>> = {
  [AvailabilityType.FUND]: 'component.common.by-fund',
  [AvailabilityType.PRODUCT]: 'component.common.by-product',
};
export const UNIT_LABELS: Readonly<Record<AvailabilityUnit, string>> = {
  [AvailabilityUnit.EUROS]: 'component.common.euros',
  [AvailabilityUnit.PARTS]: 'component.common.parts',
};

/** The grouping and the unit of a detail, with their traces; the select lists and the toggles both extend it. */
@Directive()
export abstract class AvailabilityChoice {
  readonly availabilityDetail = input.required<AvailabilityDetail>();

  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly french = inject(TraceTranslate);

  /**
   * Nothing here ties the two signals together. A subclass that leaves the fund grouping has to
   * put the unit back to euros itself.
   */
  protected readonly selectedType = signal<AvailabilityType>(AvailabilityType.FUND);
  protected readonly selectedUnit = signal<AvailabilityUnit>(AvailabilityUnit.EUROS);
  /** Units of different funds cannot be added up by plan. */
  protected readonly allowsParts = computed(() => this.selectedType() === AvailabilityType.FUND);

  protected traceType(): void {
    this.trace('PLACEMENT', TYPE_LABELS[this.selectedType()]);
  }

  protected traceUnit(): void {
    this.trace('CURRENCY', UNIT_LABELS[this.selectedUnit()]);
  }

  private trace(filter: 'PLACEMENT' | 'CURRENCY', label: string): void {
    const list = this.availabilityDetail().available ? 'AVAILABLE' : 'BLOCKED';
    // The code is put together from two parts: a change of unit on the locked list gives
    // SAVING_AVAILABILITY_BLOCKED_ACTION_CURRENCY_FILTER. Renaming a code in the catalogue
    // therefore has to respect this pattern.
    const code = SavingTraceCode[`SAVING_AVAILABILITY_${list}_ACTION_${filter}_FILTER`];
    this.bus.publish(
      'ACTION',
      SavingTraceBuilder.createSavingTrace(this.media.isAppMobile(), code, this.french.instant(label)),
    );
  }
}
