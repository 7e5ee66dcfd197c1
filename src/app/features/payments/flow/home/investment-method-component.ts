/*
 * Presents the available payment methods as cards in titled groups, followed by the help. The
 * groups arrive from the facade, and each tile is given its icon here before the template draws
 * it. No navigation is decided in this component: a pressed card emits its method, and the help's
 * request for the tax simulator is passed on to the parent.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import type { InvestmentMethod } from '../../models/investment-method';
import { InvestmentHelp } from './investment-help';

/**
 * The type is tested before the mean, so a recurring method gets event_repeat whatever its mean.
 */
const iconOf = ({ type, mean }: InvestmentMethod): string => {
  if (type === 'RECURRING') return 'event_repeat';
  return mean === 'REBLOCKING' ? 'autorenew' : 'payments';
};

/** The ways to pay that the employee's rights allow. */
@Component({
  selector: 'app-investment-method',
  imports: [CmsMessages, InvestmentHelp, NavigationCard, TranslatePipe],
  template: `
    <app-cms-messages [contributionAlerts]="messages()" [spacing]="true">
      <div class="grid gap-7">
        @for (group of groups(); track group.title) {
          <section class="grid gap-3">
            <h3 class="tq5-component-heading mb-0" aria-level="2">{{ group.title | translate }}</h3>
            @for (tile of group.items; track tile.investmentMethod.mean) {
              <app-navigation-card [card]="tile" (navClick)="goToNextStep.emit(tile.investmentMethod)" />
            }
          </section>
        }
        <app-investment-help (goToTaxSavingSimulator)="goToTaxSavingSimulator.emit()" />
      </div>
    </app-cms-messages>
  `,
})
export class InvestmentMethodComponent {
  readonly goToNextStep = output<InvestmentMethod>();
  readonly goToTaxSavingSimulator = output();

  private readonly facade = inject(InvestmentFacade);
  /**
   * The empty initial list lets groups run before the facade has emitted; no section is drawn
   * then.
   */
  private readonly methods = toSignal(this.facade.availableInvestmentMethods$, { initialValue: [] });

  protected readonly messages = toSignal(inject(InvestmentMessageFacade).getMessages('EP_OP_VLIB'));
  /**
   * Copies each tile instead of writing to it, since the objects belong to the facade. The icon
   * comes after the spread and so replaces one the tile may already have.
   */
  protected readonly groups = computed(() =>
    this.methods().map(({ title, items }) => ({
      title,
      items: items.map((tile) => ({ ...tile, icon: iconOf(tile.investmentMethod) })),
    })),
  );
}
