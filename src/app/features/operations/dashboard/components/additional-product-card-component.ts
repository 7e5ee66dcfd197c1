/*
 * Draws one additional product: its icon, title, descriptions, further information and a link. The
 * texts all go through the translate pipe, so the card carries keys, and the link takes its
 * address and target from the card unchanged.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';
import type { AdditionalProductCard } from '../models/dashboard-cards';

@Component({
  selector: 'app-additional-product-card',
  imports: [Icon, Link, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs flex flex-wrap gap-3.5 p-4' },
  template: `
    <span class="ring-icon"><app-icon [name]="card().icon" /></span>
    <div class="grid min-w-0 flex-[1_1_10rem] gap-1">
      <h3 class="tq5-component-heading m-0">{{ card().title | translate }}</h3>
      @for (item of card().descriptionItems; track $index) {
        <p>{{ item.value | translate }}</p>
      }
      @for (item of card().additionalInfoItems; track $index) {
        <p class="soft tq5-theme-p2">{{ item.value | translate }}</p>
      }
      <app-link [href]="card().navigationUrl" [target]="card().navigationUrlTarget">{{
        card().actionLabel | translate
      }}</app-link>
    </div>
  `,
})
export class AdditionalProductCardComponent {
  /**
   * The template reads it without a check, so a parent has to bind it. Both lists are tracked by
   * position, so the same text may occur twice.
   */
  readonly card = input.required<AdditionalProductCard>();
}
