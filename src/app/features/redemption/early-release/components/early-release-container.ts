/*
 * Connects the list of early releases to the facade. Blocks and messages arrive as signals, while
 * a separate load fetches them anew on a visit. Choosing an item publishes a trace, stores the
 * item and then signals the parent, which does the navigating.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { EarlyReleaseTraceBuilder } from '@core/analytics/catalogue/early-release-traces';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { loadOnVisit } from '@core/page/load-on-visit';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Card } from '@design-system/cards/card';
import { JaliosParagraph } from '@design-system/directives/jalios-paragraph';
import { LoadState } from '@design-system/feedback/load-state';
import { Icon } from '@design-system/text/icon';
import { EarlyReleaseFacade } from '../data/early-release-facade';
import type { EarlyReleaseInfoItem } from '../models/early-release-info';
import { EarlyReleaseComponent } from './early-release-component';

/** The reasons for an early release. Those held from an earlier visit stay when a load fails. */
@Component({
  selector: 'app-early-release-container',
  imports: [Card, CmsMessages, EarlyReleaseComponent, Icon, JaliosParagraph, LoadState, TranslatePipe],
  host: { class: 'block' },
  templateUrl: './early-release-container.html',
})
export class EarlyReleaseContainer {
  /**
   * Carries no item: whoever listens has to find the choice in the store.
   */
  readonly goToEarlyReleaseReason = output();
  readonly goToRedemptionPage = output();

  private readonly bus = inject(EventBus);
  private readonly facade = inject(EarlyReleaseFacade);
  private readonly user = inject(UserProvider);

  /**
   * Undefined until the facade emits, so readers must allow for a missing list.
   */
  protected readonly blocks = toSignal(this.facade.earlyReleaseDatas$);
  protected readonly messages = toSignal(this.facade.getMessages('EP_GP_CDD'));
  /**
   * The employee id is asked for inside the function, when a load starts, not when the component
   * is created.
   */
  protected readonly load = loadOnVisit(() => this.facade.loadEarlyReleases(this.user.requireEmployeeId()));
  protected readonly canRedeem = this.user.isAuthorized('EP_OP_RMB_DEBLO');

  protected choose(item: EarlyReleaseInfoItem): void {
    this.bus.publish(
      'ACTION',
      EarlyReleaseTraceBuilder.createEarlyReleaseTraceMobile('MENU_EARLY_RELEASE_ACTION_CHOICE', item.title),
    );
    // Has to come before the output, whose listeners run synchronously and would otherwise find
    // the previous choice, or none.
    this.facade.setChosenEarlyRelease(item);
    this.goToEarlyReleaseReason.emit();
  }
}
