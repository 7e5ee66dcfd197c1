/*
 * Lets the user choose between euros and fund units, with a select in the phone app and toggle
 * buttons elsewhere. The `unit` model is the one source of truth. The toggle buttons write to it
 * directly, while the select works on a form control that is kept equal to the model in both
 * directions.
 */
import { Component, effect, inject, model } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { Texts } from '@design-system/formatters/texts';
import { Select } from '@design-system/pickers/select';

/**
 * Shared by all instances, so that two switches on one page get different ids and each is labelled
 * by its own hidden text.
 */
let switches = 0;

/** Shows amounts in euros or in fund units. */
@Component({
  selector: 'app-context-unit-switch-component',
  imports: [Select, ToggleButton, ToggleButtonGroup, TranslatePipe],
  host: { class: 'block' },
  template: `
    <span hidden [id]="nameId">{{ 'component.fund.unit-switch' | translate }}</span>
    @if (media.isAppMobile()) {
      <app-select
        itemValueProperty="unit"
        [ariaLabelledby]="nameId"
        [control]="control"
        [items]="choices"
        [disableHintAndError]="true"
      />
    } @else {
      <app-toggle-button-group
        size="sm"
        [attr.aria-labelledby]="nameId"
        [value]="unit()"
        (valueChange)="unit.set($event ?? unit())"
      >
        @for (choice of choices; track choice.unit) {
          <app-toggle-button [value]="choice.unit">{{ choice.label }}</app-toggle-button>
        }
      </app-toggle-button-group>
    }
  `,
})
export class ContextUnitSwitchComponent {
  /**
   * A toggle event without a value sets the current unit again, so the model is never emptied from
   * there.
   */
  readonly unit = model<ContextUnit>(ContextUnit.EUR);

  private readonly texts = inject(Texts);
  protected readonly media = inject(MediaProvider);
  protected readonly nameId = `unit-switch-name-${switches++}`;
  protected readonly control = new FormControl<ContextUnit>(ContextUnit.EUR, { nonNullable: true });
  protected readonly choices = [
    { unit: ContextUnit.EUR, label: this.texts.get('component.common.euros') },
    { unit: ContextUnit.PART, label: this.texts.get('component.common.parts') },
  ];

  constructor() {
    // The two directions do not loop. When a parent sets PART, the control emits PART and the
    // model is set to the value it already has, which notifies nobody. The effect first runs after
    // the constructor, when the subscription below is in place.
    effect(() => this.control.setValue(this.unit()));
    this.control.valueChanges.pipe(takeUntilDestroyed()).subscribe((unit) => this.unit.set(unit));
  }
}
