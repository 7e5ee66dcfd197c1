/*
 * Lays out a notice inside an expansion card: the title as header, then introduction, explanation
 * and example. The texts pass through the appExternalLinks directive, and a block that ends up
 * without content is collapsed by its empty:hidden class. The two images follow their texts and
 * are rendered only when an address is set, so no image element appears without a source.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import type { EmployerContributionNotice } from '../models/rules';

/** The keeper's explanation of a family's rules, closed at first. */
@Component({
  selector: 'app-employer-contribution-notice-panel',
  imports: [ExpansionCard, ExternalLinks, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-expansion-card (opened)="opened.emit()">
      <div app-expansion-card-header class="font-bold" [appExternalLinks]="notice().title"></div>
      <div class="grid gap-3 md:pt-3">
        <div class="empty:hidden" [appExternalLinks]="notice().introduction"></div>
        <div class="empty:hidden" [appExternalLinks]="notice().explanation_text"></div>
        @if (notice().explanation_image; as image) {
          <img
            class="mx-auto max-w-full"
            [src]="image"
            [alt]="'component.employer-contribution.rules.explanation-image' | translate"
          />
        }
        <hr class="divider" />
        <div class="empty:hidden" [appExternalLinks]="notice().example_text"></div>
        @if (notice().example_image; as image) {
          <img
            class="mx-auto max-w-full"
            [src]="image"
            [alt]="'component.employer-contribution.rules.example-image' | translate"
          />
        }
      </div>
    </app-expansion-card>
  `,
})
export class NoticePanel {
  readonly notice = input.required<EmployerContributionNotice>();
  /**
   * Passes on the card's own event, so a parent can react to the opening, for instance with a
   * trace, without knowing the card inside.
   */
  readonly opened = output();
}
