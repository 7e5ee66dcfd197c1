/*
 * Wraps projected content in a heading element of the chosen level and gives it colour and
 * alignment through two directives. The content is declared once in a template, and the matching
 * case stamps it out, because Angular does not project the same content into several slots.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, input } from '@angular/core';
import { TextAlign, TextAlignKey } from './text-align';
import { TextColor, TextColorKey } from './text-color';

export type HeadingVariant = 'h1' | 'h2' | 'h3' | 'h4';

/** A title. Its level is also its size; without one nothing shows. */
@Component({
  selector: 'app-heading',
  imports: [NgTemplateOutlet, TextAlign, TextColor],
  host: { class: 'block' },
  template: `
    <ng-template #content><ng-content /></ng-template>
    @switch (variant()) {
      @case ('h1') {
        <h1 class="tq5-component-heading" [appTextColor]="color()" [appTextAlign]="align()">
          <ng-container [ngTemplateOutlet]="content" />
        </h1>
      }
      @case ('h2') {
        <h2 class="tq5-component-heading" [appTextColor]="color()" [appTextAlign]="align()">
          <ng-container [ngTemplateOutlet]="content" />
        </h2>
      }
      @case ('h3') {
        <h3 class="tq5-component-heading" [appTextColor]="color()" [appTextAlign]="align()">
          <ng-container [ngTemplateOutlet]="content" />
        </h3>
      }
      @case ('h4') {
        <h4 class="tq5-component-heading" [appTextColor]="color()" [appTextAlign]="align()">
          <ng-container [ngTemplateOutlet]="content" />
        </h4>
      }
    }
  `,
})
export class Heading {
  /**
   * Picks the element itself, so changing it replaces the heading. Undefined matches no case.
   */
  readonly variant = input<HeadingVariant>();
  /**
   * Left out, it adds no colour class and the heading inherits its colour.
   */
  readonly color = input<TextColorKey>();
  readonly align = input<TextAlignKey>('left');
}
