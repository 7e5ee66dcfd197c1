/*
 * Shows the wide help cards and a working tour of two steps. The cards come from the same builder
 * as the help page, fed with a fixed reader whose requests are the only thing that varies. The
 * tour is shared through an injected object: the constructor gives it the steps, the button starts
 * it, and the template draws one tour item per step from the same array.
 */
import { Component, inject } from '@angular/core';
import { Button } from '@design-system/buttons/button';
import { buildHelpCards } from '@features/help/home/builders/help-cards';
import { HugeNavigationCard } from '@features/help/home/components/huge-navigation-card';
import { HELP_LINKS } from '@features/help/home/models/help-links';
import { UiTourItem } from '@features/help/tour/components/ui-tour-item';
import { UiTour } from '@features/help/tour/data/ui-tour';
import { GalleryState } from '../state';

/**
 * Authorises everything and passes no contacts, so two calls can differ only through their
 * requests.
 */
const cardsWith = (requests: { isRead: boolean }[]) =>
  buildHelpCards(HELP_LINKS, { isFrench: true, isAuthorized: () => true, requests, contacts: [] });

@Component({
  imports: [Button, GalleryState, HugeNavigationCard, UiTourItem],
  template: `
    <app-gallery-state name="Wide card: in a column, with a badge">
      <app-huge-navigation-card [card]="cards.messages" />
    </app-gallery-state>
    <app-gallery-state name="Wide card: in a row"
      ><app-huge-navigation-card [card]="cards.doc"
    /></app-gallery-state>
    <app-gallery-state name="Wide card: with a large icon"
      ><app-huge-navigation-card [card]="alone"
    /></app-gallery-state>
    <app-gallery-state name="Tour of two steps">
      <app-button variant="outline" label="Start the tour" (click)="tour.start()" />
      @for (step of steps; track step.placement) {
        <app-ui-tour-item
          class="mt-4"
          action="component.common.next"
          [index]="$index"
          [placement]="step.placement"
          [title]="step.title"
          [content]="step.content"
        >
          <p class="tq5-theme-layer-xs p-4">{{ step.title }}</p>
        </app-ui-tour-item>
      }
    </app-gallery-state>
  `,
})
export default class HelpSection {
  protected readonly tour = inject(UiTour);
  /**
   * Two unread requests, for the state that shows a card with a badge.
   */
  protected readonly cards = cardsWith([{ isRead: false }, { isRead: false }]);
  /**
   * Builds a full set with no requests but keeps only the chatbot card.
   */
  protected readonly alone = cardsWith([]).chatbot;
  /**
   * The template tracks steps by placement, so each placement must be unique. The const assertion
   * keeps placements as literal types instead of plain strings.
   */
  protected readonly steps = [
    { placement: 'TOP_START', title: 'Your requests', content: 'Our answers wait for you here.' },
    { placement: 'TOP_END', title: 'Documentation', content: 'The rules of your plans.' },
  ] as const;

  /**
   * Runs before the template is rendered, so the tour knows its steps before the start button can
   * be pressed.
   */
  constructor() {
    this.tour.configure(this.steps);
  }
}
