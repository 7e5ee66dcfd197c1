/*
 * Renders projected content as a quotation with a coloured edge, below an optional bold heading.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Paragraph } from '../text/paragraph';

/** Sets a short text apart, such as what is good to know. */
@Component({
  selector: 'app-focus-content',
  imports: [Paragraph, TranslatePipe],
  host: { class: 'block max-w-160 border-l-4 border-secondary-600 py-1 pl-4', '[attr.title]': 'null' },
  template: `
    <blockquote class="m-0 grid grid-cols-1 gap-1">
      @if (title(); as title) {
        <app-paragraph weight="bold">{{ title | translate }}</app-paragraph>
      }
      <ng-content />
    </blockquote>
  `,
})
export class FocusContent {
  /**
   * A translation key. Written as a plain attribute it would also remain on the host, where
   * browsers show it as a hover text, so the host binding removes it.
   */
  readonly title = input<string>();
}
