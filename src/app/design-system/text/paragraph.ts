/*
 * Renders projected content in a p element whose size and weight come from two class tables.
 * Colour and alignment are added to the same element by directives, and italic and noWrap by class
 * bindings of their own.
 */
import { Component, computed, input } from '@angular/core';
import { TextAlign, TextAlignKey } from './text-align';
import { TextColor, TextColorKey } from './text-color';

const sizeMap = { p1: 'text-base', p2: 'text-sm', p3: 'text-xs' } as const;
const weightMap = { regular: 'font-normal', medium: 'font-medium', bold: 'font-bold' } as const;

/**
 * Derived from the table, so a new size needs just a new entry there.
 */
export type ParagraphVariant = keyof typeof sizeMap;
export type ParagraphWeight = keyof typeof weightMap;

@Component({
  selector: 'app-paragraph',
  imports: [TextAlign, TextColor],
  host: { class: 'block' },
  template: `<p
    class="tq5-component-paragraph"
    [class]="look()"
    [class.italic]="italic()"
    [class.whitespace-nowrap]="noWrap()"
    [appTextColor]="color()"
    [appTextAlign]="align()"
  >
    <ng-content />
  </p>`,
})
export class Paragraph {
  readonly variant = input<ParagraphVariant>('p1');
  readonly color = input<TextColorKey>();
  readonly weight = input<ParagraphWeight>('regular');
  readonly align = input<TextAlignKey>('left');
  readonly italic = input(false);
  readonly noWrap = input(false);

  /**
   * For p2 and bold this gives text-sm and font-bold.
   */
  protected readonly look = computed(() => [sizeMap[this.variant()], weightMap[this.weight()]]);
}
