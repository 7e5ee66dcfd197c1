/*
 * Renders the given texts in order, each through the external links directive, and nothing when
 * `cms` is null or undefined. Tracking by index lets the same text occur twice.
 */
import { Component, input } from '@angular/core';
import { ExternalLinks } from '../directives/external-links';

/** Longer texts of the keeper: legal notices, terms of service, security rules. */
@Component({
  selector: 'app-cms',
  imports: [ExternalLinks],
  host: { class: 'block' },
  template: `
    @for (text of cms()?.content; track $index; let last = $last) {
      <div class="tq5-component-cms-container" [appExternalLinks]="text"></div>
      @if (displayDivider() && !last) {
        <hr class="divider" />
      }
    }
  `,
})
export class Cms {
  readonly cms = input<{ content: readonly string[] } | null>();
  /**
   * Dividers stand between texts, so a single text gets none.
   */
  readonly displayDivider = input(false);
}
