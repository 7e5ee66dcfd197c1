/*
 * Shows the step indicator on its own and then a full page layout with sticky parts, steps and two
 * actions. The header and footer are templates declared beside the framed page and passed to the
 * layout as inputs. The framed page is inert, so it can be neither clicked nor focused, and its
 * amounts are fixed text or numbers that nothing recalculates.
 */
import { Component } from '@angular/core';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { Card } from '@design-system/cards/card';
import { InformativeStepper } from '@design-system/page/informative-stepper';
import { PageLayout } from '@design-system/page/page-layout';
import { Paragraph } from '@design-system/text/paragraph';
import { ProductsGlobalAmount } from '@widgets/placement/products-global-amount';
import { GalleryState } from '../state';

/** The frame in a page as high as a phone. */
@Component({
  imports: [Card, GalleryState, InformativeStepper, PageLayout, Paragraph, ProductsGlobalAmount],
  styles: `
    .page {
      position: relative;
      display: flex;
      flex-direction: column;
      height: 34rem;
      border: 1px solid var(--app-line);
    }
  `,
  template: `
    <app-gallery-state name="app-informative-stepper: first, middle and last step, none, done ones lead back">
      <div class="-mx-4 grid grid-cols-1 gap-2">
        <app-informative-stepper [steps]="steps" [currentStep]="0" />
        <app-informative-stepper [steps]="steps" [currentStep]="2" />
        <app-informative-stepper [steps]="steps" [currentStep]="3" />
        <app-informative-stepper [steps]="steps" />
        <app-informative-stepper [steps]="steps" [currentStep]="2" [navigable]="true" />
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-page-layout with steps, sticky header and footer, two actions">
      <!-- A still: the gallery already has its one main region. -->
      <div inert class="page">
        <app-page-layout
          [steps]="steps"
          [currentStep]="1"
          [stickyHeaderContent]="header"
          [stickyFooterContent]="footer"
          [primaryAction]="pay"
          [secondaryAction]="leave"
        >
          @for (fund of funds; track fund) {
            <app-card class="mb-3">
              <div class="card-text">
                <p class="caps tq5-theme-p2-bold">{{ fund }}</p>
                <app-paragraph variant="p2" color="grey">Bloqué 5 ans minimum</app-paragraph>
              </div>
            </app-card>
          }
        </app-page-layout>
      </div>
    </app-gallery-state>

    <ng-template #header>
      <app-products-global-amount label="Reste à placer" [fullWidth]="true" [maximum]="500" [current]="250" />
    </ng-template>
    <ng-template #footer>
      <p class="flex flex-wrap justify-between gap-x-4">
        Abondement brut estimé <b class="amount gain">+ 250,00 €</b>
      </p>
    </ng-template>
  `,
})
export default class PageSection {
  /**
   * Each id is the label's position, from 0 for 'Montants' to 3 for 'Confirmation'. The template's
   * currentStep values count from 0 in the same way, so adding or removing a step means checking
   * them, above all the 3 that stands for the last one.
   */
  protected readonly steps = ['Montants', 'Paiement', 'Récapitulatif', 'Confirmation'].map((label, id) => ({
    id,
    label,
  }));
  /**
   * The names serve as track keys in the loop, so they must differ from one another.
   */
  protected readonly funds = [
    'Quillane Actions Monde',
    'Quillane Équilibre Responsable',
    'Quillane Monétaire',
    'Quillane Obligations Euro',
  ];
  /**
   * Leaves the variant to ButtonConfig's default, while the second action asks for an outline, so
   * the two can be told apart in the layout.
   */
  protected readonly pay = new ButtonConfig({ label: 'Verser 500,00 € sur 2 fonds' });
  protected readonly leave = new ButtonConfig({ label: 'component.common.cancel', variant: 'outline' });
}
