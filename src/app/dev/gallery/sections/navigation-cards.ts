/*
 * Shows navigation cards, expansion cards and focus boxes. The navigation cards are drawn from an
 * array of models, and clicks on them raise a counter that appears in the name of their state. The
 * expansion cards sit in one accordion, which coordinates which of them is open.
 */
import { CdkAccordion } from '@angular/cdk/accordion';
import { Component, signal } from '@angular/core';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { FocusContent } from '@design-system/navigation-cards/focus-content';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import type { NavigationCardModel } from '@design-system/navigation-cards/navigation-card-model';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { GalleryState } from '../state';

/**
 * The accordion is not set to multi, so opening one card closes the others; for the same reason
 * only the blue one starts expanded. The navigation card with a footer is written apart from the
 * loop because it needs a template reference, and it has no click handler, so pressing it leaves
 * the counter alone.
 */
@Component({
  imports: [CdkAccordion, ExpansionCard, FocusContent, GalleryState, Heading, NavigationCard, Paragraph],
  template: `
    <app-gallery-state [name]="'app-navigation-card; presses: ' + presses()">
      <div class="grid gap-3">
        @for (card of cards; track card) {
          <app-navigation-card [card]="card" (click)="presses.set(presses() + 1)" />
        }
        <app-navigation-card
          footerBackgroundColor="warning"
          [card]="{ isDisplayed: true, useTile: true, label: 'Mes actions' }"
          [footerContent]="footer"
        />
        <ng-template #footer><p class="card-text">Il vous reste une action à faire.</p></ng-template>
      </div>
    </app-gallery-state>
    <app-gallery-state name="app-expansion-card: each border, one open at a time">
      <cdk-accordion class="grid gap-3">
        @for (border of borders; track border) {
          <app-expansion-card [leftBorderColor]="border" [expanded]="border === 'blue'">
            <app-heading variant="h3" app-expansion-card-header>Préparer mon opération</app-heading>
            <app-paragraph>Les fonds sont vendus au prochain cours.</app-paragraph>
          </app-expansion-card>
        }
        <app-expansion-card shadow="line">
          <app-paragraph weight="bold" app-expansion-card-header>Avec un trait</app-paragraph>
          <app-paragraph>Sans ombre.</app-paragraph>
        </app-expansion-card>
      </cdk-accordion>
    </app-gallery-state>
    <app-gallery-state name="app-focus-content with and without a title">
      <app-focus-content class="mb-4" title="Bon à savoir">
        <app-paragraph>Les montants affichés sont des estimations.</app-paragraph>
      </app-focus-content>
      <app-focus-content
        ><app-paragraph>Rien n’est vendu avant votre accord.</app-paragraph></app-focus-content
      >
    </app-gallery-state>
  `,
})
export default class NavigationCardsSection {
  /**
   * The const assertion keeps the colours as literal types, which also lets the template compare
   * border with 'blue' under type checking.
   */
  protected readonly borders = ['blue', 'purple', 'green'] as const;
  protected readonly presses = signal(0);
  /**
   * Each model tries another mix of options: a badge, a disabled tile, an icon aligned to the top,
   * an action with no label, and bank card logos. The template tracks the objects themselves, so
   * they should be created once, as here, and not rebuilt on each read.
   */
  protected readonly cards: readonly NavigationCardModel[] = [
    {
      isDisplayed: true,
      label: 'Relevés et documents',
      suffix: '3 nouveaux',
      svgIcon: 'tq5:documents',
      badge: { value: '3', color: 'primary' },
    },
    {
      isDisplayed: true,
      useTile: true,
      disabled: true,
      label: 'Transférer entre fonds',
      suffix: 'Fermé jusqu’au 02/04/2026',
      svgIcon: 'tq5:transferticon',
    },
    {
      isDisplayed: true,
      label: 'Questions fréquentes',
      suffix: 'Les réponses que les épargnants cherchent le plus',
      actionLabel: 'Voir les questions',
      svgIcon: 'tq5:faq',
      iconAlignTop: true,
    },
    { isDisplayed: true, useTile: true, actionLabel: 'Faire un versement' },
    { isDisplayed: true, label: 'Ajouter une carte bancaire', hasBankCardLogos: true },
  ];
}
