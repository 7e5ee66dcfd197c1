import { Component, computed, input } from '@angular/core';
import { CardBackground, CardLeftBorder, CardShadow, CardStyleMaps } from './card-style-maps';

/** A frame with a header, a content and a footer. Pages listen to the click of an interactive one. */
@Component({
  selector: 'app-card',
  host: { class: 'block' },
  template: `
    <div class="tq5-component-card h-full" [class]="look()">
      <ng-content select="app-card-header" />
      <div class="tq5-component-card-content"><ng-content /></div>
      <ng-content select="app-card-footer" />
    </div>
  `,
})
export class Card {
  readonly backgroundColor = input<CardBackground>('white');
  readonly interactive = input(false);
  readonly leftBorder = input<CardLeftBorder>();
  readonly shadow = input<CardShadow>('xs');

  protected readonly look = computed(() => {
    const leftBorder = this.leftBorder();
    return [
      CardStyleMaps.backgroundColor[this.backgroundColor()],
      this.interactive() ? 'interactive cursor-pointer' : '',
      leftBorder ? CardStyleMaps.leftBorder[leftBorder] : '',
      CardStyleMaps.shadow[this.shadow()],
    ].join(' ');
  });
}
