/*
 * Draws one profile card with an icon, a title, a text and a link for each action. The icon takes
 * the warning colours only when the card is important, and an empty list of actions leaves no
 * link.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';
import type { ProfileCard } from '../models/dashboard-cards';

@Component({
  selector: 'app-profile-card',
  imports: [Icon, Link, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs flex flex-wrap gap-3.5 p-4' },
  template: `
    <span class="ring-icon" [class]="card().important ? 'bg-warning-200 text-warning-700' : ''">
      <app-icon [name]="card().icon" />
    </span>
    <div class="grid min-w-0 flex-[1_1_10rem] gap-1">
      <h3 class="tq5-component-heading m-0">{{ card().title | translate }}</h3>
      <p class="soft">{{ card().info | translate }}</p>
      @for (action of card().actions; track action.label) {
        <app-link [href]="action.link" [trace]="action.trace">{{ action.label | translate }}</app-link>
      }
    </div>
  `,
})
export class ProfileCardComponent {
  /**
   * Actions are tracked by label, so labels have to differ within a card. The info may already be
   * translated: by default the pipe gives back a string that it has no translation for.
   */
  readonly card = input.required<ProfileCard>();
}
