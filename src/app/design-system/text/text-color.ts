import { computed, Directive, input } from '@angular/core';

/** Every colour a text may have. */
const COLOR_MAP = {
  primary: 'text-primary-600',
  secondary: 'text-secondary-600',
  tertiary: 'text-tertiary-600',
  darkgrey: 'text-grey-900',
  grey: 'text-grey-400',
  purple: 'text-purple-600',
  blue: 'text-blue-600',
  white: 'text-white',
  success: 'text-success-700',
  warning: 'text-warning-700',
  error: 'text-error-700',
  info: 'text-info-700',
  green: 'text-success-700',
  red: 'text-error-700',
} as const;

export type TextColorKey = keyof typeof COLOR_MAP;

/** Colours the text of its host; without a colour the host keeps the one it inherits. */
@Directive({
  selector: '[appTextColor]',
  host: { '[class]': 'textClass()' },
})
export class TextColor {
  readonly appTextColor = input<TextColorKey>();
  protected readonly textClass = computed(() => {
    const key = this.appTextColor();
    return key && COLOR_MAP[key];
  });
}
