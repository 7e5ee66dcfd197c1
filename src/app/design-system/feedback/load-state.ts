import { Component, computed, input } from '@angular/core';
import type { PageLoad } from '@core/page/load-on-visit';
import { TranslatePipe } from '@ngx-translate/core';
import { Button } from '../buttons/button';
import { Heading } from '../text/heading';
import { Icon } from '../text/icon';
import { Paragraph } from '../text/paragraph';
import { EmptyState } from './empty-state';

/**
 * Shows its content once a `loadOnVisit` is ready, and otherwise that it is loading, empty or has failed.
 * An element marked `skeleton` replaces the default placeholder, one marked `emptyAction` follows the empty state.
 */
@Component({
  selector: 'app-load-state',
  imports: [Button, EmptyState, Heading, Icon, Paragraph, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (load().status() === 'loading') {
      <div
        role="progressbar"
        [attr.aria-label]="'component.common.waiting-treatment.default-message' | translate"
      >
        <ng-content select="[skeleton]">
          <div class="tq5-theme-layer-xs grid gap-4 p-4">
            <div class="shimmer h-5 w-2/5"></div>
            <div class="shimmer h-4"></div>
            <div class="shimmer h-4"></div>
            <div class="shimmer h-4 w-3/4"></div>
          </div>
        </ng-content>
      </div>
    } @else if (load().status() === 'failed') {
      <div class="flex flex-col items-center py-8 text-balance">
        <span class="ring-icon mb-4"><app-icon name="sync" /></span>
        <div role="alert">
          <app-heading class="[&>*]:mb-1" align="center" variant="h3">
            {{ 'component.load-state.failed-title' | translate }}
          </app-heading>
          <app-paragraph align="center" color="grey">
            {{ 'component.load-state.failed-text' | translate }}
          </app-paragraph>
        </div>
        <app-button
          class="mt-6"
          variant="outline"
          label="component.load-state.retry"
          (click)="load().reload()"
        />
      </div>
    } @else if (showsEmpty()) {
      <div class="flex flex-col items-center gap-6 py-8">
        <app-empty-state [title]="emptyTitle()" [text]="emptyText()" />
        <ng-content select="[emptyAction]" />
      </div>
    } @else {
      <ng-content />
    }
  `,
})
export class LoadState {
  readonly load = input.required<PageLoad<unknown>>();
  /** Without one there is no empty state. */
  readonly emptyTitle = input('');
  /** One sentence on what will appear here. */
  readonly emptyText = input('');
  /** By default, whether the value is an empty list. */
  readonly isEmpty = input<boolean>();

  protected readonly showsEmpty = computed(() => {
    const value = this.load().value();
    return this.emptyTitle() !== '' && (this.isEmpty() ?? (Array.isArray(value) && value.length === 0));
  });
}
