/*
 * Projects its content into a block whose background and border colours come from the shared card
 * palette. `app-card` picks it by its tag name and places it last.
 */
import { Component, computed, input } from '@angular/core';
import { CardBackground, CardStyleMaps } from './card-style-maps';

@Component({
  selector: 'app-card-footer',
  host: { class: 'tq5-component-card-footer block', '[class]': 'background()' },
  template: '<ng-content />',
})
export class CardFooter {
  readonly backgroundColor = input<CardBackground>('white');
  protected readonly background = computed(() => CardStyleMaps.backgroundColor[this.backgroundColor()]);
}
