/*
 * Supplies the template of the demand summary with the demand and a few helpers. The layout is in
 * the separate HTML file.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { isNotNil } from 'es-toolkit';
import { ContextUnit } from '@core/models/context-unit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { demandOptionsOf } from '../../builders/in-progress-demand-view-model';
import type { DemandOptionVm, InProgressDemandVm } from '../../models/demand-views';

/** What a received demand asks. */
@Component({
  selector: 'app-redemption-in-progress-demand-info-container-component',
  imports: [
    ContextUnitPipe,
    ExpansionCard,
    ExternalLinks,
    LocalDateFormatPipe,
    NgTemplateOutlet,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  templateUrl: './redemption-in-progress-demand-info-container-component.html',
})
export class RedemptionInProgressDemandInfoContainerComponent {
  readonly demandVM = input.required<InProgressDemandVm>();

  /**
   * Templates can reach only members of the class, so the enum value and the imported function
   * below are exposed as fields.
   */
  protected readonly units = ContextUnit.PART;
  protected readonly optionsOf = demandOptionsOf;

  /**
   * Tells whether an option has a unit value worth showing, together with its date.
   */
  protected showsUnitValue({
    allocationUnitType,
    floorValue,
    lastValue,
    lastValueDate,
  }: DemandOptionVm): boolean {
    // An option that is not in `UNIT` qualifies through a floor value: floor 12, last value 10 and
    // a date give true, but no floor gives false. `isNotNil` lets 0 count as a value.
    return (allocationUnitType === 'UNIT' || isNotNil(floorValue)) && isNotNil(lastValue) && !!lastValueDate;
  }
}
