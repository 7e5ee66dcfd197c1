/*
 * Fills a dialog with fixed, translated explanations about the partnership: an introduction, a
 * description that goes through the external links directive, two illustrated promises, further
 * paragraphs and a link to the partner's site. It takes no input and emits nothing, so whoever
 * opens it has only to name the class. Apart from the link address, which comes from the
 * environment configuration, the content is made of translation keys.
 */
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AppEnvironment } from '@core/config/app-environment';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';

/** Who the provider is, and what it does with login details. */
@Component({
  selector: 'app-aggregation-partnership-info-dialog-component',
  imports: [ExternalLinks, Icon, Link, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-4' },
  template: `
    <p>{{ 'component.aggregator.onboarding.aggregation-partner-info.more-info.intro' | translate }}</p>
    <p
      [appExternalLinks]="
        'component.aggregator.onboarding.aggregation-partner-info.more-info.description' | translate
      "
    ></p>
    @for (promise of promises; track promise.title) {
      <div class="flex items-start gap-4">
        <span class="ring-icon flex-none"><app-icon [name]="promise.icon" /></span>
        <div class="min-w-0">
          <h3 class="font-bold">{{ promise.title | translate }}</h3>
          <p>{{ promise.text | translate }}</p>
        </div>
      </div>
    }
    <p>
      {{ 'component.aggregator.onboarding.aggregation-partner-info.more-info.id-storage-info' | translate }}
    </p>
    <p>
      {{ 'component.aggregator.onboarding.aggregation-partner-info.more-info.data-access-info' | translate }}
    </p>
    <p>
      {{
        'component.aggregator.onboarding.aggregation-partner-info.more-info.account-management-info'
          | translate
      }}
    </p>
    <app-link variant="p1" weight="bold" icon="tq5:link" target="_blank" [href]="site">{{
      'component.aggregator.onboarding.aggregation-partner-info.more-info.more-info-link' | translate
    }}</app-link>
  `,
})
export class AggregationPartnershipInfoDialogComponent {
  /**
   * Read once, when the component is created, so the configuration has to be in place by then; a
   * later change to it would not reach an open dialog.
   */
  protected readonly site = AppEnvironment.config.links.powens;
  /**
   * Each entry becomes one row of icon, heading and text. The title doubles as the loop's track
   * key, so two entries must not share one. Title and text are keys that the template translates,
   * while the icon name is passed on as it is.
   */
  protected readonly promises = [
    {
      icon: 'security',
      title: 'component.aggregator.onboarding.aggregation-partner-info.more-info.confidentiality',
      text: 'component.aggregator.onboarding.aggregation-partner-info.more-info.confidentiality-info',
    },
    {
      icon: 'lock_outline',
      title: 'component.aggregator.onboarding.aggregation-partner-info.more-info.security',
      text: 'component.aggregator.onboarding.aggregation-partner-info.more-info.security-info',
    },
  ];
}
