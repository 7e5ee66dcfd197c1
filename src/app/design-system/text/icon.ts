import { Component, computed, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TextColor } from './text-color';

export type IconSize = 'xs' | 'sm' | 'md' | 'lg' | 'xl';

/** Names that pages use and the icon font does not know. An empty one keeps the icon's place and draws nothing. */
const FONT_ALIASES: Readonly<Record<string, string>> = { arrow_backward: 'arrow_back', none: '' };

/** An icon: "tq5:" and a name for one of the registered drawings, any other name for one of the icon font. */
@Component({
  selector: 'app-icon',
  imports: [MatIcon],
  hostDirectives: [{ directive: TextColor, inputs: ['appTextColor: color'] }],
  host: { '[class]': 'size()' },
  template: `
    @if (name()) {
      @if (svgIcon(); as svg) {
        <mat-icon [svgIcon]="svg" [attr.aria-label]="ariaLabel()" [attr.aria-hidden]="!ariaLabel()" />
      } @else {
        <mat-icon
          fontSet="material-symbols-rounded"
          [attr.aria-label]="ariaLabel()"
          [attr.aria-hidden]="!ariaLabel()"
          >{{ glyph() }}</mat-icon
        >
      }
    }
  `,
  styles: `
    @layer components {
      :host {
        --size: 1.5rem;
        --box: min(var(--size), var(--app-icon-limit, var(--size)));
        display: inline-block;
        flex: none;
        /* the middle of a line lies 0.36em above its foot */
        vertical-align: calc(0.36em - var(--box) / 2);
      }
      :host(.xs) {
        --size: 1rem;
      }
      :host(.sm) {
        --size: 1.25rem;
      }
      :host(.lg) {
        --size: 2rem;
      }
      :host(.xl) {
        --size: 3rem;
      }
    }
    mat-icon {
      display: block;
      width: var(--box);
      height: var(--box);
      font-size: var(--box);
      line-height: 1;
    }
  `,
})
export class Icon {
  readonly name = input<string>();
  readonly size = input<IconSize>('md');
  readonly ariaLabel = input<string>();

  protected readonly svgIcon = computed(() => {
    const name = this.name();
    return name?.startsWith('tq5:') ? name : undefined;
  });
  protected readonly glyph = computed(() => {
    const name = this.name() ?? '';
    return FONT_ALIASES[name] ?? name;
  });
}
