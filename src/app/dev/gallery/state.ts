/*
 * Frames one sample with its name above and a chosen background behind the projected content.
 */
import { Component, computed, input } from '@angular/core';

/**
 * The keys are also the type of the surface input, so a new background only needs an entry here.
 */
const SURFACES = {
  page: '',
  white: 'rounded-lg bg-white p-4',
  brand: 'on-brand rounded-lg bg-primary-600 p-4 text-white',
} as const;

/** One state of a part, with its name above it. */
@Component({
  selector: 'app-gallery-state',
  host: { class: 'mb-5 block' },
  template: `
    <p class="mb-2 text-xs text-grey-400">{{ name() }}</p>
    <div [class]="look()"><ng-content /></div>
  `,
})
export class GalleryState {
  readonly name = input.required<string>();
  readonly surface = input<keyof typeof SURFACES>('page');
  protected readonly look = computed(() => SURFACES[this.surface()]);
}
