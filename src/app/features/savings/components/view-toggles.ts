/*
 * Shows two toggle groups whose values belong to the parent: they come in as inputs, and a choice
 * goes out as an output without being stored here. The units button is disabled while plans are
 * shown. Leaving the fund view emits `byFundChange` alone, so `inEuros` keeps its value until the
 * parent changes it.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';

/** By fund or by plan, in euros or in units. Only funds have units. */
@Component({
  selector: 'app-saving-view-toggles',
  imports: [ToggleButton, ToggleButtonGroup, TranslatePipe],
  host: { class: 'flex flex-wrap gap-3' },
  template: `
    <app-toggle-button-group
      [attr.aria-label]="'component.saving.grouping' | translate"
      [value]="byFund()"
      (valueChange)="byFundChange.emit(!!$event)"
    >
      <app-toggle-button [value]="true">{{ fundLabel() | translate }}</app-toggle-button>
      <app-toggle-button [value]="false">{{ 'component.common.by-product' | translate }}</app-toggle-button>
    </app-toggle-button-group>
    <app-toggle-button-group
      [attr.aria-label]="'component.saving.unit' | translate"
      [value]="inEuros()"
      (valueChange)="inEurosChange.emit(!!$event)"
    >
      <app-toggle-button [value]="true">{{ 'component.common.euros' | translate }}</app-toggle-button>
      <app-toggle-button [value]="false" [disabled]="!byFund()">{{
        'component.common.parts' | translate
      }}</app-toggle-button>
    </app-toggle-button-group>
  `,
})
export class ViewToggles {
  readonly byFund = input.required<boolean>();
  readonly inEuros = input.required<boolean>();
  /**
   * A translation key, not a text, since the template passes it through `translate`.
   */
  readonly fundLabel = input('component.common.by-fund');
  /**
   * The template turns the group's value into a boolean first, so an empty value is emitted as
   * false, which means by plan.
   */
  readonly byFundChange = output<boolean>();
  readonly inEurosChange = output<boolean>();
}
