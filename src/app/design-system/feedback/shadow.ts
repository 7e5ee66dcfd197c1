import { Component, input } from '@angular/core';
import { ValueOf, valueSet } from '@core/models/value-set';

export const LayerType = valueSet('FLAT', 'VERY_LIGHT', 'LIGHT', 'MEDIUM', 'HIGHT');
export type LayerType = ValueOf<typeof LayerType>;

/** The named shadows of layers and cards. */
export type ShadowVariant = 'xs' | 'sm' | 'md';

/** Lifts its content on a white layer: to a level or, with a variant, by a named shadow. */
@Component({
  selector: 'app-shadow',
  host: { class: 'block' },
  template: `
    <div
      [class]="variant() ? 'tq5-theme-layer-' + variant() : 'tq5-theme-layer'"
      [class.interactive]="variant() && interactive()"
      [attr.tq5LayerType]="variant() ? null : layerType()"
    >
      <ng-content />
    </div>
  `,
})
export class Shadow {
  readonly layerType = input<LayerType>(LayerType.FLAT);
  readonly variant = input<ShadowVariant>();
  readonly interactive = input(false);
}
