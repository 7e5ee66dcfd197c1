/*
 * Outlines its content and shows the card while the shared tour stands at its index. The card's
 * action moves the tour on, which switches this item off and the one with the next index on.
 */
import { Component, computed, inject, input } from '@angular/core';
import { UiTour, UiTourPlacement } from '../data/ui-tour';
import { UiTourCard } from './ui-tour-card';

/** Wraps what one step of the tour highlights. */
@Component({
  selector: 'app-ui-tour-item',
  imports: [UiTourCard],
  host: { class: 'block', '[attr.title]': 'null' },
  styles: `
    .tq5-component-ui-tour-item-active {
      z-index: 10001;
      border-radius: var(--radius-lg);
      outline: 3px solid var(--color-resin);
      outline-offset: 3px;
    }
  `,
  template: `
    <div class="tq5-component-ui-tour-item relative" [class.tq5-component-ui-tour-item-active]="isActive()">
      <ng-content />
      @if (isActive()) {
        <app-ui-tour-card
          [placement]="placement()"
          [title]="title()"
          [content]="content()"
          [action]="action()"
          [offset]="cardOffset()"
          (actionClick)="tour.next()"
        />
      }
    </div>
  `,
})
export class UiTourItem {
  /**
   * Counts from 0, like the steps of the tour. Items with the same index light up together.
   */
  readonly index = input(0);
  readonly placement = input<UiTourPlacement>('TOP_START');
  readonly title = input<string>();
  readonly content = input<string>();
  readonly action = input<string>();
  /** In pixels. */
  readonly cardOffset = input(10);

  protected readonly tour = inject(UiTour);
  /**
   * The step alone would not do: it is also 0 while no tour runs, which would highlight the first
   * item.
   */
  protected readonly isActive = computed(() => this.tour.active() && this.tour.current() === this.index());
}
