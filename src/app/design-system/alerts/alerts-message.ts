/*
 * Renders one message: an optional title, its text and an optional link. A followed link is not
 * handled here but passed up as an output, because the message may stand in a page or in a sheet
 * that has to close first.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '../directives/external-links';
import { NavigationLinkComponent } from '../links/navigation-link-component';
import type { AlertMessage } from './alert';

@Component({
  selector: 'app-alerts-message',
  imports: [ExternalLinks, NavigationLinkComponent, TranslatePipe],
  host: { class: 'grid gap-1 text-grey-900' },
  template: `
    @if (message().title; as title) {
      <p class="tq5-component-alert-message-title font-bold">{{ title | translate }}</p>
    }
    @if (isHtmlContent()) {
      <div [appExternalLinks]="message().text"></div>
    } @else {
      <p>{{ message().text | translate }}</p>
    }
    @if (message().navigationLink; as link) {
      <app-navigation-link [navigationLink]="link" (navigationClick)="navigationClick.emit($event)" />
    }
  `,
})
export class AlertsMessage {
  readonly message = input.required<AlertMessage>();
  /**
   * When true, the text goes to `appExternalLinks` as it is, without translation. Otherwise it is
   * translated and interpolated, so markup in it would show as plain characters.
   */
  readonly isHtmlContent = input(false);
  readonly navigationClick = output<string>();
}
