/*
 * Draws one profile card as a button, with a mark and an outline when its section has a warning. A
 * tap publishes a log event if the card has a code for it, and then emits the link. The component
 * does not navigate itself; that is left to the parent. A card without a link renders no button,
 * and the empty host is hidden so that it leaves no gap in the grid.
 */
import { Component, inject, input, output } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { ProfileCard, ProfileCardLink } from '../../models/profile-card';

/** A tile that opens one section of the profile. */
@Component({
  selector: 'app-manage-profile-card-component',
  imports: [Icon, TranslatePipe],
  host: { class: 'grid empty:hidden' },
  template: `
    @let section = card();
    @if (section.link) {
      <button
        type="button"
        class="tq5-component-navigation-card-container flex flex-col gap-3 p-4 text-left"
        [class.has-warning]="section.hasWarning"
        (click)="open(section)"
      >
        <span class="ring-icon"><app-icon [name]="section.icon" /></span>
        <span class="font-semibold wrap-anywhere">{{ section.label | translate }}</span>
        @if (section.hasWarning) {
          <span class="-mt-1 flex items-center gap-1.5 text-sm font-semibold text-warning-700">
            <app-icon name="tq5:warning" size="sm" />{{ 'page.profile.home.to-check' | translate }}
          </span>
        }
      </button>
    }
  `,
  styles: `
    .has-warning {
      outline: 2px solid var(--color-warning-700);
      outline-offset: -2px;
    }
  `,
})
export class ManageProfileCardComponent {
  readonly card = input.required<ProfileCard>();
  /**
   * Carries only the name of the section; `ProfilePage.open` makes a route of it.
   */
  readonly navigateTo = output<ProfileCardLink>();

  private readonly bus = inject(EventBus);

  protected open({ link, logMobileFeatureCode: featureCode }: ProfileCard): void {
    // Logged before the link is emitted, because the parent's handler runs synchronously inside
    // `emit`. A card without a code opens just the same, unlogged.
    if (featureCode) this.bus.publish('VIEW', { logData: { navigationLog: { featureCode } } });
    this.navigateTo.emit(link);
  }
}
