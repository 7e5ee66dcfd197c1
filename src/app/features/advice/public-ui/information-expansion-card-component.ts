/*
 * Shows an expansion card with a title and three checked lines, followed by a block about the
 * partner. One input selects the set of texts, the other tells the card whether it is open. Only
 * the title and the lines change with the type; the partner block takes its keys from a common
 * branch.
 */
import { booleanAttribute, Component, computed, input } from '@angular/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';

/** The commitments of the advice service, or the reasons to define a profile, and who the advice partner is. */
@Component({
  selector: 'app-information-expansion-card-component',
  imports: [ExpansionCard, ExternalLinks, Heading, Icon, Paragraph, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-expansion-card [expanded]="expanded()">
      <app-heading app-expansion-card-header class="[&>*]:my-0" variant="h4">
        {{ texts() + '.title' | translate }}
      </app-heading>
      <ul class="grid gap-3">
        @for (line of lines; track line) {
          <li class="flex gap-2">
            <app-icon name="check" color="purple" />
            <app-paragraph class="min-w-0" weight="medium">
              <span [appExternalLinks]="texts() + line | translate"></span>
            </app-paragraph>
          </li>
        }
      </ul>
      <div class="tq5-component-oskivor-focus mt-4 rounded-md bg-grey-A200 p-3">
        <app-paragraph variant="p2" weight="bold">
          {{ 'component.advice.information.common.who-is-oskivor' | translate }}
        </app-paragraph>
        <app-paragraph variant="p2">
          {{ 'component.advice.information.common.oskivor-description' | translate }}
        </app-paragraph>
      </div>
    </app-expansion-card>
  `,
})
export class InformationExpansionCardComponent {
  /**
   * The value is itself a segment of the translation key, so a new type needs a title and three
   * lines under its own name.
   */
  readonly informationType = input<'get-advice' | 'define-profile'>('get-advice');
  /**
   * `booleanAttribute` lets a bare `expanded` count as true and the string "false" as false. Left
   * out, the card is open.
   */
  readonly expanded = input(true, { transform: booleanAttribute });

  /**
   * The template tracks the lines by these suffixes, so they must stay distinct.
   */
  protected readonly lines = ['.info-1', '.info-2', '.info-3'];
  /**
   * For `define-profile` the first line becomes
   * `component.advice.information.define-profile.expanded-information.info-1`.
   */
  protected readonly texts = computed(
    () => `component.advice.information.${this.informationType()}.expanded-information`,
  );
}
