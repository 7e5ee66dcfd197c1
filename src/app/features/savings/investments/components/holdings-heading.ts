/*
 * Shows an icon, a translated heading and a tooltip that explains the block.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Tooltip } from '@design-system/feedback/tooltip';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';

/** Names a block of schemes or funds. */
@Component({
  selector: 'app-holdings-heading',
  imports: [Heading, Icon, Tooltip, TranslatePipe],
  host: { class: 'flex items-center gap-2' },
  template: `
    <app-icon name="tq5:triple_layer" color="primary" />
    <app-heading class="min-w-0 [&>*]:mb-0" variant="h3">{{ label() | translate }}</app-heading>
    <app-tooltip [title]="label()" [content]="explanation()" />
  `,
})
export class HoldingsHeading {
  /**
   * A translation key: the heading translates it here, while the tooltip receives the key itself
   * as its title.
   */
  readonly label = input.required<string>();
  /**
   * Optional; when it is left out, the tooltip is still created and gets undefined as its content.
   */
  readonly explanation = input<string>();
}
