/*
 * Draws one small outlined badge for each entry, translating its text. The text is also the
 * tracking key, so it should be unique within a list. An empty list hides the host.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Badge, BadgeColor } from '@design-system/text/badge';

@Component({
  selector: 'app-investment-option-badges',
  imports: [Badge, TranslatePipe],
  host: { class: 'flex flex-wrap gap-1.5 empty:hidden' },
  template: `
    @for (badge of badges(); track badge.text) {
      <app-badge variant="outline" size="sm" [text]="badge.text | translate" [color]="badge.color" />
    }
  `,
})
export class InvestmentOptionBadges {
  readonly badges = input<readonly { text: string; color: BadgeColor }[]>([]);
}
