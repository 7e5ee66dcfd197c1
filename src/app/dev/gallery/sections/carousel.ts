/*
 * Shows one carousel for each entry in a list of configurations, from a single item to several per
 * page. The same template draws the cards for all of them: the carousel hands it a list of items,
 * and a loop turns that list into cards. A click on a card writes its item to one shared signal,
 * which a status line under the examples displays.
 */
import { Component, signal } from '@angular/core';
import { Card } from '@design-system/cards/card';
import { CardFooter } from '@design-system/cards/card-footer';
import { Carousel } from '@design-system/carousel/carousel';
import { Heading } from '@design-system/text/heading';
import { GalleryState } from '../state';

/**
 * The loop tracks cards by these strings, so they have to stay distinct.
 */
const OPERATIONS = ['Intéressement', 'Versement volontaire', 'Participation', 'Transfert', 'Rachat'];

/**
 * The click handler sits on the card, so a press on the button in its footer bubbles up and is
 * recorded too.
 */
@Component({
  imports: [Card, CardFooter, Carousel, GalleryState, Heading],
  template: `
    @for (state of states; track state) {
      <app-gallery-state [name]="state.name">
        <app-carousel
          [items]="state.items"
          [showCount]="state.showCount"
          [resizeEvenIfCountLessThanShowCount]="state.keepWidth"
          [disablePagination]="!state.dots"
          [disableTablet]="state.disableTablet"
        >
          <ng-template let-items>
            @for (item of items; track item) {
              <app-card [interactive]="true" (click)="pressed.set(item)">
                <div class="card-text">
                  <app-heading variant="h3" color="primary">{{ item }}</app-heading>
                  <p class="amount-lg">1 842,30 €</p>
                </div>
                <app-card-footer backgroundColor="grey"
                  ><button class="card-text tq5-component-link-native">Répondre</button></app-card-footer
                >
              </app-card>
            }
          </ng-template>
        </app-carousel>
      </app-gallery-state>
    }
    <p role="status">{{ pressed() }}</p>
  `,
})
export default class CarouselSection {
  protected readonly pressed = signal('');
  /**
   * The map fills in the three optional flags. Defaults come first in the spread, so an entry's
   * own value wins: the first entry keeps dots: true, which reaches the carousel as
   * disablePagination false, while the others get true.
   */
  protected readonly states = [
    { name: 'one item per page, with dots', items: OPERATIONS, showCount: 1, dots: true },
    { name: 'two per page', items: OPERATIONS, showCount: 2 },
    { name: 'a single item', items: OPERATIONS.slice(0, 1), showCount: 1 },
    { name: 'two where a page holds three', items: OPERATIONS.slice(0, 2), showCount: 3 },
    {
      name: 'the same, as wide as on a full page',
      items: OPERATIONS.slice(0, 2),
      showCount: 3,
      keepWidth: true,
    },
    { name: 'a column on tablets', items: OPERATIONS.slice(0, 2), showCount: 1, disableTablet: true },
  ].map((state) => ({ dots: false, keepWidth: false, disableTablet: false, ...state }));
}
