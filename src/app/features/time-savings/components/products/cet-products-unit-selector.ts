/*
 * Lets the user choose the unit in which the split is entered, with toggle buttons on a desktop
 * and a select elsewhere. Both controls lead to the same handler, so the rules for a change are
 * the same on either layout. The selected unit remains an input: a choice is emitted, and the
 * controls follow once the parent passes the new unit back.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { UnitSelect } from '@widgets/placement/unit-select';
import { CetTracer } from '../../data/cet-tracer';
import type { CetTransferableAmount } from '../../models/cet';
import { CetAmountPipe } from '../cet-amount-pipe';

/** Euros, percent or days. Choosing the current unit again emits nothing, since a change empties the split. */
@Component({
  selector: 'app-cet-products-unit-selector',
  imports: [CetAmountPipe, ToggleButton, ToggleButtonGroup, TranslatePipe, UnitSelect],
  host: { class: 'block' },
  template: `
    @if (media.isDesktop()) {
      @let label = 'component.cet.product.repartition-unit' | translate;
      @let amount = transferAmount().amount | cetAmount: transferAmount().unit;
      <h2 class="tq5-component-heading mt-0 mb-2 text-xl">
        {{ 'component.cet.product.title' | translate: { amount } }}
      </h2>
      <div class="flex flex-wrap items-center gap-3">
        {{ label }}
        <app-toggle-button-group
          [attr.aria-label]="label"
          [value]="selectedUnit()"
          (valueChange)="choose($event)"
        >
          @for (unit of availableUnits(); track unit) {
            <app-toggle-button [value]="unit">{{ unit | translate }}</app-toggle-button>
          }
        </app-toggle-button-group>
      </div>
    } @else {
      <app-unit-select
        label="component.cet.product.repartition-unit"
        [units]="availableUnits()"
        [selected]="selectedUnit()"
        (unitChange)="choose($event)"
      />
    }
  `,
})
export class CetProductsUnitSelector {
  readonly transferAmount = input.required<CetTransferableAmount>();
  readonly selectedUnit = input<ContextUnit>(ContextUnit.PERCENT);
  readonly selectUnit = output<ContextUnit>();

  private readonly tracer = inject(CetTracer);
  protected readonly media = inject(MediaProvider);
  /**
   * When only percent is allowed, the list is percent alone, whatever else the amount says.
   * Otherwise percent and days are offered, with euros in front if the amount has a valorization:
   * EUR, PERCENT, DAY with one and PERCENT, DAY without.
   */
  protected readonly availableUnits = computed(() => {
    const { valorization, onlyPercentAllowed } = this.transferAmount();
    return onlyPercentAllowed
      ? [ContextUnit.PERCENT]
      : [...(valorization ? [ContextUnit.EUR] : []), ContextUnit.PERCENT, ContextUnit.DAY];
  });

  /**
   * Accepts undefined because a control may report no value; that is ignored like a repeated
   * choice. With PERCENT selected, choosing DAY emits and is traced, while choosing PERCENT does
   * neither.
   */
  protected choose(unit?: ContextUnit): void {
    if (!unit || unit === this.selectedUnit()) return;
    // The trace comes after the guard and the emit, so it records real changes and not every
    // click.
    this.selectUnit.emit(unit);
    this.tracer.choice('CET_PRODUCTS_UNIT_CHANGE_ACTION', unit);
  }
}
