import { Component, computed, effect, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { Select } from '@design-system/pickers/select';
import { CetTracer } from '../../data/cet-tracer';
import type { CetTransferableAmount } from '../../models/cet';
import { CetAmountPipe } from '../cet-amount-pipe';

/** Euros, percent or days. Choosing the current unit again emits nothing, since a change empties the split. */
@Component({
  selector: 'app-cet-products-unit-selector',
  imports: [CetAmountPipe, Select, ToggleButton, ToggleButtonGroup, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let label = 'component.cet.product.repartition-unit' | translate;
    @if (media.isDesktop()) {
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
          @for (item of availableUnits(); track item.unit) {
            <app-toggle-button [value]="item.unit">{{ item.label }}</app-toggle-button>
          }
        </app-toggle-button-group>
      </div>
    } @else {
      <app-select
        class="field-row"
        dataTestId="unit"
        itemValueProperty="unit"
        [label]="label"
        [sheetTitle]="label"
        [items]="availableUnits()"
        [control]="control"
      />
    }
  `,
})
export class CetProductsUnitSelector {
  readonly transferAmount = input.required<CetTransferableAmount>();
  readonly selectedUnit = input<ContextUnit>(ContextUnit.PERCENT);
  readonly selectUnit = output<ContextUnit>();

  private readonly translate = inject(TranslateService);
  private readonly tracer = inject(CetTracer);
  protected readonly media = inject(MediaProvider);
  protected readonly control = new FormControl<ContextUnit | null>(null);
  protected readonly availableUnits = computed(() => {
    const { valorization, onlyPercentAllowed } = this.transferAmount();
    const units = onlyPercentAllowed
      ? [ContextUnit.PERCENT]
      : [...(valorization ? [ContextUnit.EUR] : []), ContextUnit.PERCENT, ContextUnit.DAY];
    return units.map((unit) => ({ unit, label: String(this.translate.instant(unit)).trim() }));
  });

  constructor() {
    effect(() =>
      this.control.reset({ value: this.selectedUnit(), disabled: this.availableUnits().length < 2 }),
    );
    this.control.valueChanges.pipe(takeUntilDestroyed()).subscribe((unit) => this.choose(unit));
  }

  protected choose(unit?: ContextUnit | null): void {
    if (!unit || unit === this.selectedUnit()) return;
    this.selectUnit.emit(unit);
    this.tracer.choice('CET_PRODUCTS_UNIT_CHANGE_ACTION', unit);
  }
}
