/*
 * Projects its content into a coloured block, with an optional line below. The colours sit on an
 * inner element and not on the host, so the divider stays outside the tint.
 */
import { Component, computed, input } from '@angular/core';
import { CardBackground, CardStyleMaps } from './card-style-maps';

/** A tinted block within a card. */
@Component({
  selector: 'app-card-panel',
  host: { class: 'tq5-component-card-panel block' },
  template: `
    <div class="tq5-component-card-panel-content" [class]="background()"><ng-content /></div>
    @if (divider()) {
      <hr class="divider mx-3" />
    }
  `,
})
export class CardPanel {
  readonly backgroundColor = input<CardBackground>('white');
  readonly divider = input(false);
  protected readonly background = computed(() => CardStyleMaps.backgroundColor[this.backgroundColor()]);
}
