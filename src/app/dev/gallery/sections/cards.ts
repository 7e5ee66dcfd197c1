/*
 * Shows the card component with its header, panel and footer, then runs through its backgrounds,
 * left borders and shadows. The first example is written out in full, while the other three blocks
 * loop over constant lists in the class and print the current value inside the card as its
 * caption. There is no state and no handler, so adding a value to a list is enough to get a
 * further card.
 */
import { Component } from '@angular/core';
import { Card } from '@design-system/cards/card';
import { CardFooter } from '@design-system/cards/card-footer';
import { CardHeader } from '@design-system/cards/card-header';
import { CardPanel } from '@design-system/cards/card-panel';
import { Paragraph } from '@design-system/text/paragraph';
import { GalleryState } from '../state';

/**
 * White text is set for the purple background alone; for the other backgrounds the colour input
 * receives undefined. A further dark background would need its own case in that condition.
 */
@Component({
  imports: [Card, CardFooter, CardHeader, CardPanel, GalleryState, Paragraph],
  template: `
    <app-gallery-state name="app-card with header, panel, text and footer">
      <app-card>
        <app-card-header backgroundColor="blue">
          <div class="card-text">Vous recevez ici un abondement</div>
        </app-card-header>
        <app-card-panel backgroundColor="lightpurple" [divider]="true">
          <app-paragraph color="primary" weight="bold">PER · Épargne retraite</app-paragraph>
        </app-card-panel>
        <dl class="rows card-text">
          <div>
            <dt>Disponible à la retraite</dt>
            <dd>750,00 €</dd>
          </div>
          <div>
            <dt>Voraussichtlicher Gesamtbetrag</dt>
            <dd>123 456 789,12 €</dd>
          </div>
        </dl>
        <app-card-footer backgroundColor="grey">
          <app-paragraph class="card-text" variant="p2">Bloqué 5 ans minimum</app-paragraph>
        </app-card-footer>
      </app-card>
    </app-gallery-state>

    <app-gallery-state name="backgrounds, with a line">
      <div class="grid grid-cols-2 gap-3 md:grid-cols-4">
        @for (background of backgrounds; track background) {
          <app-card shadow="line" [backgroundColor]="background">
            <app-paragraph class="card-text" [color]="background === 'purple' ? 'white' : undefined">
              {{ background }}
            </app-paragraph>
          </app-card>
        }
      </div>
    </app-gallery-state>

    <app-gallery-state name="left borders">
      <div class="grid gap-3">
        @for (border of borders; track border) {
          <app-card [leftBorder]="border"
            ><div class="card-text">{{ border }}</div></app-card
          >
        }
      </div>
    </app-gallery-state>

    <app-gallery-state name="shadows, interactive">
      <div class="grid grid-cols-3 gap-3 md:grid-cols-5">
        @for (shadow of shadows; track shadow) {
          <app-card [shadow]="shadow" [interactive]="true"
            ><div class="card-text">{{ shadow }}</div></app-card
          >
        }
      </div>
    </app-gallery-state>
  `,
})
export default class CardsSection {
  /**
   * Literal types let the template check both the backgroundColor input and the comparison with
   * 'purple'. The seven entries fill rows of four and three on wide screens.
   */
  protected readonly backgrounds = [
    'white',
    'grey',
    'blue',
    'info',
    'warning',
    'lightpurple',
    'purple',
  ] as const;
  /**
   * These cards sit below one another, so the order here is the order on the page.
   */
  protected readonly borders = ['blue', 'purple', 'green'] as const;
  /**
   * Five entries make one full row from the md breakpoint on, and rows of three and two below it.
   */
  protected readonly shadows = ['none', 'line', 'xs', 'sm', 'md'] as const;
}
