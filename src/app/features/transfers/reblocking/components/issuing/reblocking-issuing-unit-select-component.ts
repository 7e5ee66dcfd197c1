/*
 * Offers a toggle between euros and units and emits the choice, without storing it or telling the
 * facade. The facade is only asked whether units exist at all, which decides if the second button
 * appears.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { ContextUnit } from '@core/models/context-unit';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { ReblockingFacade } from '../../data/reblocking-facade';

/** Shows the available savings in euros or in units. It has no say in the unit of the demand. */
@Component({
  selector: 'app-reblocking-issuing-unit-select-component',
  imports: [ToggleButton, ToggleButtonGroup, TranslatePipe],
  host: { class: 'flex flex-wrap items-center justify-between gap-x-3' },
  template: `
    @let label = 'component.investment.reblocking.issuing.display-in' | translate;
    <span class="soft">{{ label }}</span>
    <app-toggle-button-group
      size="sm"
      [attr.aria-label]="label"
      [value]="initialUnit"
      (valueChange)="selectUnit.emit($event ?? initialUnit)"
    >
      @for (unit of availableUnits(); track unit) {
        <app-toggle-button [value]="unit">{{ (unit | translate).trim() }}</app-toggle-button>
      }
    </app-toggle-button-group>
  `,
})
export class ReblockingIssuingUnitSelectComponent {
  /**
   * Emits a unit at each change: when the toggle group reports null or undefined, the euro goes
   * out instead, so listeners need no case for an empty choice.
   */
  readonly selectUnit = output<ContextUnit>();

  protected readonly initialUnit: ContextUnit = ContextUnit.EUR;
  /**
   * Without units the list holds the euro alone. Before the facade has answered it is undefined,
   * and no button is drawn.
   */
  protected readonly availableUnits = toSignal(
    inject(ReblockingFacade).hasIssuingPartUnit$.pipe(
      map((hasUnits) => (hasUnits ? [ContextUnit.EUR, ContextUnit.PART] : [ContextUnit.EUR])),
    ),
  );
}
