/*
 * Draws the plan groups of the base class as cards and tells the parent which type was pressed.
 * The empty state depends on the groups, but the note on older rates depends on the rates alone,
 * so it can also stand below an empty list.
 */
import { Component, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { EmptyState } from '@design-system/feedback/empty-state';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import type {
  SavingEstimateItem,
  SavingEstimateItemType,
  SavingEstimatePlan,
} from '../models/saving-estimate';
import { ArchiveTaxesNote } from './archive-taxes-note';
import { SavingEstimateBase } from './saving-estimate-base';

/** The items of the estimate as cards, plan by plan. */
@Component({
  selector: 'app-saving-estimate-mobile',
  imports: [ArchiveTaxesNote, EmptyState, NavigationCard, TranslatePipe],
  host: { class: 'block' },
  template: `
    @for (group of plans(); track group.plan) {
      <h3 class="tq5-component-heading mx-1 mt-7 mb-2.5">{{ getPlanTitle(group.plan) | translate }}</h3>
      <div class="grid grid-cols-1 gap-3">
        @for (item of group.items; track item.type) {
          <app-navigation-card
            [card]="{ isDisplayed: true, useTile: true, actionLabel: item.title, icon: icons[item.type] }"
            (navClick)="onCardClick(item)"
          />
        }
      </div>
    } @empty {
      <app-empty-state
        class="py-8"
        title="component.saving-estimate.empty-title"
        text="component.saving-estimate.empty-text"
      />
    }
    @if (getEmployeePayTaxes()) {
      <app-archive-taxes-note (linkClick)="onArchiveTaxesClick()" />
    }
  `,
})
export class SavingEstimateMobile extends SavingEstimateBase {
  readonly cardClick = output<SavingEstimateItemType>();

  /**
   * The Record type makes the compiler ask for an icon as soon as a new item type is added.
   */
  protected readonly icons: Readonly<Record<SavingEstimateItemType, string>> = {
    pee: 'savings',
    perco: 'savings',
    'percol-residence': 'home',
    'percol-life-accident': 'umbrella',
    'percol-rent': 'calendar_month',
  };

  /**
   * Cards use their own set of keys: the plan percol gives
   * "component.saving-estimate.plans.percol-mobile". A new plan therefore needs a text with and
   * without the suffix.
   */
  protected override getPlanTitle(plan: SavingEstimatePlan): string {
    return `${super.getPlanTitle(plan)}-mobile`;
  }

  /**
   * The trace comes first, since a listener of cardClick may navigate away during emit.
   */
  protected onCardClick(item: SavingEstimateItem): void {
    this.onPlanItemClick(item);
    this.cardClick.emit(item.type);
  }
}
