/*
 * Applies the design system's attribute directives to small sample elements, one block per
 * directive. The first four blocks are static, fed by constants or by values written in the
 * template. The last one is live: a click runs the write, whose second callback raises the sent
 * signal, and the button's label shows the count.
 */
import { Component, signal } from '@angular/core';
import { AssetClass } from '@core/models/fund-values';
import { createWrite } from '@core/page/create-write';
import { Button } from '@design-system/buttons/button';
import { Card } from '@design-system/cards/card';
import { AssetsClass } from '@design-system/directives/assets-class';
import { DisableAfterClick } from '@design-system/directives/disable-after-click';
import { DisableComponent } from '@design-system/directives/disable-component';
import { GainOrLossClass } from '@design-system/directives/gain-or-loss-class';
import { TextEllipsis } from '@design-system/directives/text-ellipsis';
import { AmountGainOrLossContextUnitPipe } from '@design-system/formatters/amount-gain-or-loss-context-unit-pipe';
import { timer } from 'rxjs';
import { GalleryState } from '../state';

@Component({
  imports: [
    AmountGainOrLossContextUnitPipe,
    AssetsClass,
    Button,
    Card,
    DisableAfterClick,
    DisableComponent,
    GainOrLossClass,
    GalleryState,
    TextEllipsis,
  ],
  template: `
    <app-gallery-state name="appAssetsClass: the text; with isBackground, border and ground">
      <div class="flex flex-wrap gap-2">
        @for (assetClass of assetClasses; track assetClass) {
          <div
            class="rounded-sm border px-2 py-1 text-sm"
            [appAssetsClass]="assetClass"
            [isBackground]="true"
          >
            <span [appAssetsClass]="assetClass">{{ assetClass }}</span>
          </div>
        }
      </div>
    </app-gallery-state>

    <app-gallery-state name="appGainOrLossClass" surface="white">
      @for (amount of [12.3, 0, -12.3]; track amount) {
        <p class="amount" [appGainOrLossClass]="amount">{{ amount | amountGainOrLossContextUnit }}</p>
      }
    </app-gallery-state>

    <app-gallery-state name="appTextEllipsis" surface="white">
      <div class="w-[160px]"><p appTextEllipsis>Plan d’épargne retraite collectif</p></div>
    </app-gallery-state>

    <app-gallery-state name="appDisableComponent">
      <app-card class="rounded-lg" appDisableComponent [componentDisabled]="true">
        <div class="card-text"><app-button label="component.common.modify" /></div>
      </app-card>
    </app-gallery-state>

    <app-gallery-state name="appDisableAfterClick: off during a write">
      <app-button appDisableAfterClick [label]="'Envoyer (' + sent() + ')'" (click)="write.run()" />
    </app-gallery-state>
  `,
})
export default class DirectivesSection {
  /**
   * Taken from the enum, so a new asset class gets its sample without a change here. The loop
   * tracks the values themselves, which therefore have to be distinct.
   */
  protected readonly assetClasses = Object.values(AssetClass);
  /**
   * A signal, so that the label built from it in the template follows each update.
   */
  protected readonly sent = signal(0);
  /**
   * The timer stands in for a request: it emits once after 5000 ms and then completes, which
   * leaves five seconds to watch the button. It is created inside a function, so each call of that
   * function gives a fresh timer.
   */
  protected readonly write = createWrite(
    () => timer(5000),
    () => this.sent.update((count) => count + 1),
  );
}
