/*
 * Shows one origin's overview in a frame that depends on whether the phone app hosts it. The full
 * display gets the progress bar, the simple one just the received amount. Outside the phone app a
 * heading, a link and, in the full display, a subtitle are added around the same figures.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AppEnvironment } from '@core/config/app-environment';
import { MediaProvider } from '@core/context/media-provider';
import { Link } from '@design-system/links/link';
import { Heading } from '@design-system/text/heading';
import type { EmployerContributionOverview } from '../models/overview';
import { OverviewProgressBar } from './overview-progress-bar';
import { OverviewSubtitle } from './overview-subtitle';
import { ReceivedAmount } from './received-amount';

/** The figures of one origin. Outside the phone app it is a block of its own, with a title and a link. */
@Component({
  selector: 'app-employer-contribution-overview-component',
  imports: [Heading, Link, OverviewProgressBar, OverviewSubtitle, ReceivedAmount, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (overview(); as overview) {
      @if (isWeb) {
        <app-heading variant="h1">{{ overview.title }}</app-heading>
      }
      <div class="grid gap-4" [class]="isWeb ? 'tq5-theme-layer-xs p-4' : ''">
        @if (!overview.isSimpleDisplay) {
          @if (isWeb) {
            <app-employer-contribution-overview-subtitle-component [overview]="overview" />
          }
          <app-employer-contribution-overview-progress-bar-component [overview]="overview" />
        } @else if (overview.receivedAmount) {
          <app-employer-contribution-received-amount [amount]="overview.receivedAmount" />
        }
        @if (isWeb) {
          <app-link icon="tq5:link" [href]="webPage">{{
            'component.employer-contribution.overview.employer-contribution-link.web' | translate
          }}</app-link>
        }
      </div>
    }
  `,
})
export class OverviewComponent {
  /**
   * Nothing is rendered while this is undefined. In the simple display the received amount is
   * tested for truth, so an amount of 0 is left out just like an undefined one.
   */
  readonly overview = input<EmployerContributionOverview>();

  /**
   * Read once when the component is created, so the frame stays the same for its lifetime.
   * Whatever is not the phone app counts as web here.
   */
  protected readonly isWeb = !inject(MediaProvider).isAppMobile();
  protected readonly webPage = AppEnvironment.config.links.employerContribution;
}
