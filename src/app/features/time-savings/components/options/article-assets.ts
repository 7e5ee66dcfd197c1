/*
 * Draws a heading, a legal text and an amount field inside a shadow layer, each part only when its
 * input is given. The field is the `app-article-assets-form` element, which comes from
 * `FundAssetsFormLabel`. The control belongs to the caller, so what is typed goes straight into
 * the caller's form.
 */
import { Component, inject, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import type { ContextUnit } from '@core/models/context-unit';
import { LayerType, Shadow } from '@design-system/feedback/shadow';
import { FundAssetsFormLabel } from '@features/funds/public-ui/fund-assets-form-label';

/** The line of an option that is only an amount to enter, such as an article 83 contract. Texts are keys. */
@Component({
  selector: 'app-article-assets',
  imports: [FundAssetsFormLabel, Shadow, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-shadow [layerType]="layer">
      <div class="grid gap-3" [class]="layer === 'FLAT' ? 'card-text' : 'p-4'">
        @if (label()) {
          <p class="caps tq5-theme-p2-bold">{{ label() | translate }}</p>
        }
        @if (legalInformations()) {
          <p class="soft tq5-theme-p2">{{ legalInformations() | translate }}</p>
        }
        @if (control(); as control) {
          <app-article-assets-form
            [control]="control"
            [fundTitle]="label()"
            [formUnit]="formUnit()"
            [placeholder]="formPlaceholder()"
          />
        }
      </div>
    </app-shadow>
  `,
})
export class ArticleAssets {
  /**
   * Translated for the heading, but passed to the field as the bare key. An empty label leaves out
   * the heading.
   */
  readonly label = input('');
  readonly legalInformations = input('');
  /**
   * Without a control the texts are shown alone, with no field.
   */
  readonly control = input<FormControl>();
  readonly formUnit = input<ContextUnit>();
  readonly formPlaceholder = input<string>();

  /**
   * Chosen once, at creation. The template also takes its padding from it: `card-text` when flat,
   * `p-4` otherwise.
   */
  protected readonly layer = inject(MediaProvider).isDesktop() ? LayerType.VERY_LIGHT : LayerType.FLAT;
}
