/*
 * Shows a savings detail under its title, its estimate date and two toggle groups. The toggles
 * report booleans, which are translated into the inherited grouping and unit signals; the signals
 * in turn drive both the toggles and the lines. Choosing plans also forces the unit back to euros.
 */
import { Component, computed } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { ViewToggles } from '../../components/view-toggles';
import { AvailabilityType, AvailabilityUnit } from '../models/availability';
import { AvailabilityChoice } from './availability-choice';
import { AvailabilityDetailComponent } from './availability-detail';

/** A detail below its title and two toggle groups, for desktops. */
@Component({
  selector: 'app-availability-detail-toggle',
  imports: [AvailabilityDetailComponent, LocalDateFormatPipe, TranslatePipe, ViewToggles],
  host: { class: 'block' },
  template: `
    @let detail = availabilityDetail();
    @if (detail.title) {
      <h3 class="tq5-component-heading mb-0">{{ detail.title | translate }}</h3>
    }
    @if (detail.subtitle && (detail.validityDate | localDateFormat); as date) {
      <p class="soft text-sm">{{ detail.subtitle | translate }}{{ date }}</p>
    }
    <app-saving-view-toggles
      class="my-3"
      [byFund]="allowsParts()"
      [inEuros]="inEuros()"
      (byFundChange)="chooseType($event)"
      (inEurosChange)="chooseUnit($event)"
    />
    <app-availability-detail
      [availabilityDetail]="detail"
      [selectedType]="selectedType()"
      [selectedUnit]="selectedUnit()"
    />
  `,
})
export class AvailabilityDetailToggle extends AvailabilityChoice {
  protected readonly inEuros = computed(() => this.selectedUnit() === AvailabilityUnit.EUROS);

  protected chooseType(byFund: boolean): void {
    this.selectedType.set(byFund ? AvailabilityType.FUND : AvailabilityType.PRODUCT);
    // Going through chooseUnit means that the forced change is traced too, but only if parts were
    // shown: from parts, choosing plans publishes a unit trace and then a grouping trace; from
    // euros, the grouping trace alone.
    if (!byFund) this.chooseUnit(true);
    this.traceType();
  }

  protected chooseUnit(inEuros: boolean): void {
    // A repeated choice ends here, without a trace.
    if (inEuros === this.inEuros()) return;
    this.selectedUnit.set(inEuros ? AvailabilityUnit.EUROS : AvailabilityUnit.PARTS);
    this.traceUnit();
  }
}
