/*
 * Projects its content into a block coloured from the shared card palette. `app-card` picks it by
 * its tag name and places it before the content.
 */
import { Component, computed, input } from '@angular/core';
import { CardBackground, CardStyleMaps } from './card-style-maps';

@Component({
  selector: 'app-card-header',
  host: { class: 'tq5-component-card-header block', '[class]': 'background()' },
  template: '<ng-content />',
})
export class CardHeader {
  readonly backgroundColor = input<CardBackground>('white');
  protected readonly background = computed(() => CardStyleMaps.backgroundColor[this.backgroundColor()]);
}
