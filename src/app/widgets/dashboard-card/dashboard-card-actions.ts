/*
 * Offers the three forms that a card's action can take: a button that reports the tap, a button
 * that goes to a route of the app, and an anchor that leaves through an ordinary link. All three
 * inherit the footer, the state and the look derived from them, so they differ in what a tap does.
 */
import { Component, computed, Directive, inject, input, output } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { Button } from '@design-system/buttons/button';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CardFooter, CardState } from './dashboard-card';

@Directive()
abstract class DashboardCardAction {
  readonly footer = input.required<CardFooter>();
  readonly state = input<CardState>();

  protected readonly variant = computed(() => (this.footer().actionRaised ? 'solid' : 'outline'));
  /**
   * Marks an answer that can still be changed; in other states, or without one, the action has no
   * icon of its own.
   */
  protected readonly ownIcon = computed(() => (this.state() === CardState.ANSWERED ? 'edit' : undefined));
}

@Component({
  selector: 'app-dashboard-card-action-button',
  imports: [Button],
  template: `
    <app-button
      [label]="footer().actionLabel"
      [variant]="variant()"
      [icon]="ownIcon()"
      (click)="cardClick.emit()"
    />
  `,
})
export class DashboardCardActionButton extends DashboardCardAction {
  readonly cardClick = output();
}

@Component({
  selector: 'app-dashboard-card-action-route',
  imports: [Button],
  template: `
    <app-button [label]="footer().actionLabel" [variant]="variant()" [icon]="ownIcon()" (click)="open()" />
  `,
})
export class DashboardCardActionRoute extends DashboardCardAction {
  readonly link = input.required<string>();

  private readonly pages = inject(PageStack);

  protected open(): void {
    // The result of the navigation is not awaited, so nothing here reacts to its outcome.
    void this.pages.forward(this.link());
  }
}

@Component({
  selector: 'app-dashboard-card-action-link',
  imports: [Icon, TranslatePipe],
  template: `
    <a
      class="button"
      rel="noopener"
      [class]="variant()"
      [href]="link()"
      [target]="target()"
      (click)="storeRedirect()"
    >
      @if (icon(); as icon) {
        <app-icon [name]="icon" />
      }
      {{ footer().actionLabel ?? '' | translate }}
    </a>
  `,
})
export class DashboardCardActionLink extends DashboardCardAction {
  readonly link = input.required<string>();
  readonly target = input('_self');

  /**
   * The footer's own icon comes first, then none for a raised action, then the edit icon of an
   * answered card. An empty actionIcon also means no icon, because ?? passes over null and
   * undefined alone.
   */
  protected readonly icon = computed(() => {
    const { actionIcon, actionRaised } = this.footer();
    return actionIcon ?? (actionRaised ? undefined : this.ownIcon());
  });

  /**
   * Runs in the click handler, thus before the browser follows the href, so the value is in place
   * when the next page loads in the same tab. Without a value the storage is left as it is.
   */
  protected storeRedirect(): void {
    const { redirectStorage } = this.footer();
    if (redirectStorage) StorageHelper.setSessionStorage(StorageKey.CARD_REDIRECT, redirectStorage);
  }
}
