import { computed, Directive, input } from '@angular/core';

const ALIGNMENT_MAP = {
  left: 'text-left',
  center: 'text-center',
  right: 'text-right',
  justify: 'text-justify',
} as const;

export type TextAlignKey = keyof typeof ALIGNMENT_MAP;

/** Aligns the text of its host; without a key the host keeps the alignment it inherits. */
@Directive({
  selector: '[appTextAlign]',
  host: { '[class]': 'textClass()' },
})
export class TextAlign {
  readonly appTextAlign = input<TextAlignKey>();
  protected readonly textClass = computed(() => {
    const key = this.appTextAlign();
    return key && ALIGNMENT_MAP[key];
  });
}
