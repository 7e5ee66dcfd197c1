/*
 * Shows savings in two tabs, one card per product or the list by fund, and publishes a view trace
 * for the tab on display. The `type` input picks the opening tab; `ngOnInit` traces that one, and
 * later changes reach the same `traceView` through the tabs' `changeTab` event. The compositions
 * themselves pass unchanged from the inputs to the child components.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { EventBus } from '@core/events/event-bus';
import { Card } from '@design-system/cards/card';
import { Tab } from '@design-system/tabs/tab';
import { Tabs } from '@design-system/tabs/tabs';
import type { FundByAssetsClass, FundByFcp } from '@features/funds/public';
import { CompositionViewType } from '../models/composition-view-type';
import type { SavingCompositionVm } from '../models/saving-composition';
import { SavingCompositionFund } from './saving-composition-fund';
import { SavingCompositionProductMobile } from './saving-composition-product-mobile';

/**
 * Zero-based position of the fund tab in the template. Reordering the tabs without changing this
 * would open and trace the wrong one.
 */
const FUND_TAB = 1;

@Component({
  selector: 'app-saving-composition-container-mobile',
  imports: [Card, SavingCompositionFund, SavingCompositionProductMobile, Tab, Tabs, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-tabs [fitted]="true" [selectedIndex]="selectedTab()" (changeTab)="traceView($event)">
      <app-tab [label]="'component.common.by-product' | translate">
        <div class="page-column grid py-4 grid-cols-1 gap-3 md:grid-cols-2">
          @for (composition of compositionByProduct(); track composition) {
            <app-card><app-saving-composition-product-mobile [composition]="composition" /></app-card>
          }
        </div>
      </app-tab>
      <app-tab [label]="'component.common.by-fund' | translate">
        <app-saving-composition-fund
          class="page-column py-4"
          [composition]="compositionsByFund()"
          [compositionsByClass]="compositionsByClass()"
        />
      </app-tab>
    </app-tabs>
  `,
})
export class SavingCompositionContainerMobile implements OnInit {
  readonly type = input<string>(CompositionViewType.PRODUCT);
  readonly compositionByProduct = input<readonly SavingCompositionVm[]>([]);
  readonly compositionsByFund = input<ReadonlyMap<string, FundByFcp[]>>();
  readonly compositionsByClass = input<ReadonlyMap<string, FundByAssetsClass[]>>();

  private readonly bus = inject(EventBus);

  /**
   * Only the exact FUND value opens the second tab; any other string falls back to index 0. This
   * follows the input alone, so a tap on a tab does not change it.
   */
  protected readonly selectedTab = computed(() => (this.type() === CompositionViewType.FUND ? FUND_TAB : 0));

  /**
   * The opening tab is traced here by hand. It can't move to the constructor, where `type` would
   * still hold its default and a screen opened on funds would be traced as products.
   */
  ngOnInit(): void {
    this.traceView(this.selectedTab());
  }

  protected traceView(tab: number): void {
    const code = tab === FUND_TAB ? SavingTraceCode.SAVING_FUND : SavingTraceCode.SAVING_PRODUCT;
    this.bus.publish('VIEW', SavingTraceBuilder.createSavingMobileTrace(code));
  }
}
