/*
 * Draws a translated page title as an h1 in a look chosen by name. Both a title and a listed look
 * are needed: an empty or null title leaves no empty heading behind.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ValueOf, valueSet } from '@core/models/value-set';

export const TitleLayoutType = valueSet('BLUE_UNDERLINE', 'BLUE_UNDERLINE_UPPERCASE', 'BLUE');
export type TitleLayoutType = ValueOf<typeof TitleLayoutType>;

/**
 * Classes added to those the h1 already carries. The keys must match the names in TitleLayoutType.
 */
const LOOKS: Readonly<Partial<Record<string, string>>> = {
  BLUE_UNDERLINE: 'border-b-2 border-secondary-100 pb-2',
  BLUE_UNDERLINE_UPPERCASE: 'caps mt-7 border-b-2 border-secondary-100 pb-2',
  BLUE: 'text-secondary-600',
};

/** The title of a text page or of one of its parts. A look that is not listed shows nothing. */
@Component({
  selector: 'app-title-layout',
  imports: [TranslatePipe],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    @if (title() && look()) {
      <h1 class="tq5-component-heading text-secondary-600" [class]="look()">
        {{ title() ?? '' | translate }}
      </h1>
    }
  `,
})
export class TitleLayout {
  /**
   * A translation key. The host clears its own title attribute, since the browser would otherwise
   * show the key as a tooltip.
   */
  readonly title = input<string | null>();
  /**
   * Any string is accepted; one without an entry in LOOKS hides the title.
   */
  readonly titleLayoutTemplate = input<string>(TitleLayoutType.BLUE_UNDERLINE);
  protected readonly look = computed(() => LOOKS[this.titleLayoutTemplate()]);
}
