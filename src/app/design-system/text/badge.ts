/*
 * Draws a short text, with an optional icon before it, in a rounded pill. Size, colour and variant
 * are looked up in two tables: spacing, background and border go to the host, while text size,
 * weight and colour are passed on to the paragraph inside.
 */
import { Component, computed, input } from '@angular/core';
import { ExternalLinks } from '../directives/external-links';
import { Icon } from './icon';
import { Paragraph } from './paragraph';

/**
 * One row sets everything that depends on the size. The const assertion keeps the literal types
 * that the inputs of icon and paragraph expect.
 */
const SIZES = {
  sm: { spacing: 'px-2 py-1', icon: 'xs', variant: 'p3', weight: 'regular' },
  md: { spacing: 'px-4 py-1', icon: 'sm', variant: 'p2', weight: 'regular' },
  lg: { spacing: 'px-4 py-2', icon: 'md', variant: 'p1', weight: 'bold' },
} as const;

/**
 * The keys subtle, solid and outline must equal the names in BadgeVariant, because look uses the
 * variant as a key. The text entry is a colour key for the paragraph, not a class.
 */
const COLORS = {
  neutral: { text: 'grey', subtle: 'bg-grey-A400', solid: 'bg-grey-400', outline: 'border-grey-400' },
  secondary: {
    text: 'secondary',
    subtle: 'bg-secondary-A200',
    solid: 'bg-secondary-600',
    outline: 'border-secondary-600',
  },
  tertiary: {
    text: 'tertiary',
    subtle: 'bg-tertiary-A200',
    solid: 'bg-tertiary-200',
    outline: 'border-tertiary-200',
  },
  success: {
    text: 'success',
    subtle: 'bg-success-200',
    solid: 'bg-success-700',
    outline: 'border-success-700',
  },
  warning: {
    text: 'warning',
    subtle: 'bg-warning-200',
    solid: 'bg-warning-700',
    outline: 'border-warning-700',
  },
  error: { text: 'error', subtle: 'bg-error-200', solid: 'bg-error-700', outline: 'border-error-700' },
  info: { text: 'info', subtle: 'bg-info-200', solid: 'bg-info-700', outline: 'border-info-700' },
} as const;

export type BadgeSize = keyof typeof SIZES;
export type BadgeColor = keyof typeof COLORS;
export type BadgeVariant = 'subtle' | 'solid' | 'outline';

/** A state or an amount in a pill. */
@Component({
  selector: 'app-badge',
  imports: [ExternalLinks, Icon, Paragraph],
  host: { class: 'inline-block h-fit w-fit max-w-full flex-none rounded-[1.25rem]', '[class]': 'look()' },
  template: `
    <app-paragraph [variant]="form().variant" [weight]="form().weight" [color]="textColor()">
      <span class="flex items-center gap-1.5">
        @if (leadIcon(); as icon) {
          <app-icon [name]="icon" [size]="form().icon" />
        }
        <span class="min-w-0" [appExternalLinks]="text()"></span>
      </span>
    </app-paragraph>
  `,
})
export class Badge {
  readonly text = input.required<string>();
  readonly leadIcon = input<string>();
  readonly color = input<BadgeColor>('neutral');
  readonly size = input<BadgeSize>('md');
  readonly variant = input<BadgeVariant>('subtle');

  protected readonly form = computed(() => SIZES[this.size()]);
  /**
   * A solid badge has white text whatever its colour; the others take the text colour of their
   * row.
   */
  protected readonly textColor = computed(() =>
    this.variant() === 'solid' ? 'white' : COLORS[this.color()].text,
  );
  /**
   * Builds the host's classes. The defaults md, neutral and subtle give px-4 py-1 and
   * bg-grey-A400. An outline entry sets just the border colour, so width and style are added here.
   */
  protected readonly look = computed(() => {
    const variant = this.variant();
    const border = variant === 'outline' ? 'border border-solid' : '';
    return `${this.form().spacing} ${COLORS[this.color()][variant]} ${border}`;
  });
}
