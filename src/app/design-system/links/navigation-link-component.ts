/*
 * Renders a `NavigationLink` either as an anchor or as a button that looks the same. With
 * `redirect` the browser follows the address itself, and `navigationClick` stays silent. Without
 * it the component opens nothing: it hands the address to the page, which must listen. Both forms
 * trace the press through the same directive.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TraceAction } from '@core/analytics/directives/trace-action';
import { Icon } from '../text/icon';
import type { NavigationLink } from './navigation-link';

@Component({
  selector: 'app-navigation-link',
  imports: [Icon, NgTemplateOutlet, TraceAction, TranslatePipe],
  template: `
    @if (navigationLink(); as link) {
      <ng-template #content>
        <span class="tq5-component-link-native">{{ link.label | translate }}</span>
        @if (link.icon) {
          <app-icon size="sm" [name]="link.icon" />
        }
      </ng-template>
      @if (link.redirect) {
        <a
          class="link easy-target"
          rel="noopener"
          [href]="link.url"
          [target]="link.urlTarget"
          [appTraceAction]="link.trace"
        >
          <ng-container [ngTemplateOutlet]="content" />
        </a>
      } @else {
        <button
          type="button"
          class="link easy-target"
          [appTraceAction]="link.trace"
          (click)="navigationClick.emit(link.url)"
        >
          <ng-container [ngTemplateOutlet]="content" />
        </button>
      }
    }
  `,
})
export class NavigationLinkComponent {
  /**
   * Null or undefined renders nothing. A link built with just a label and "/contact" has
   * `redirect` false, so it becomes a button that emits "/contact"; its `urlTarget` has no effect
   * then.
   */
  readonly navigationLink = input<NavigationLink | null>();
  /** The link's address, when the page is to open it. */
  readonly navigationClick = output<string>();
}
