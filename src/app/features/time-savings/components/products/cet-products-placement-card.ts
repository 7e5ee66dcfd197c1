/*
 * Guards the way forward from the split: the continue button stays disabled until the helper finds
 * everything placed. On a desktop a summary appears above it, with the total entered, the
 * employer's estimate if there is one, and a reset once something is placed. The card changes
 * nothing itself; continuing and resetting are emitted to the parent.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { Button } from '@design-system/buttons/button';
import { TooltipText } from '@design-system/feedback/tooltip-text';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { CetHelper } from '../../builders/cet-helper';
import type { CetTransferableAmount } from '../../models/cet';
import { CetAmountPipe } from '../cet-amount-pipe';

const TEXTS = 'component.cet.product.placement';

/** Leads on from the split outside the phone app. A desktop has room for a summary around the button. */
@Component({
  selector: 'app-cet-products-placement-card',
  imports: [Button, CetAmountPipe, ContextUnitPipe, TooltipText, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs grid gap-3 p-4' },
  template: `
    @if (media.isDesktop()) {
      <dl class="rows">
        <div>
          <dt>{{ titleKey() | translate }}</dt>
          <dd class="amount">{{ totalEntered() | cetAmount: contextUnit() }}</dd>
        </div>
        @if (totalEmployerContribution() !== undefined) {
          <div>
            <dt>
              <app-tooltip-text
                text="${TEXTS}.estimated-employer-contribution"
                content="${TEXTS}.estimated-employer-contribution-tooltip"
              />
            </dt>
            <dd class="amount gain">{{ totalEmployerContribution() | contextUnit }}</dd>
          </div>
        }
      </dl>
      @if (hasPlaced()) {
        <p class="soft tq5-theme-p2">{{ '${TEXTS}.submit-info' | translate }}</p>
        <app-button variant="ghost" label="${TEXTS}.reset" (click)="resetCet.emit()" />
      }
    }
    <app-button label="component.common.i-continue" [disabled]="notAllPlaced()" (click)="continue.emit()" />
  `,
})
export class CetProductsPlacementCard {
  readonly transferAmount = input.required<CetTransferableAmount>();
  readonly totalEntered = input(0);
  /**
   * Undefined hides the row, whereas an estimate of 0 is still shown, since the template compares
   * with undefined.
   */
  readonly totalEmployerContribution = input<number>();
  readonly contextUnit = input.required<ContextUnit>();
  readonly resetCet = output();
  readonly continue = output();

  protected readonly media = inject(MediaProvider);
  /**
   * Shows the hint and the reset button as soon as one entry counts, long before the split is
   * complete.
   */
  protected readonly hasPlaced = computed(() => this.totalEntered() > 0);
  /**
   * The unit is needed because the entered total is expressed in it, so what counts as complete
   * differs between percent, days and euros.
   */
  protected readonly notAllPlaced = computed(
    () => !CetHelper.isAllPlaced(this.transferAmount(), this.totalEntered(), this.contextUnit()),
  );
  /**
   * The first match wins. An incomplete split gets the to-place title in every unit; a complete
   * one in percent or days gets the plain total; a complete one in euros says net or gross,
   * depending on whether the transfer amount is net.
   */
  protected readonly titleKey = computed(() => {
    if (this.notAllPlaced()) return `${TEXTS}.to-place`;
    if (this.contextUnit() !== ContextUnit.EUR) return `${TEXTS}.total`;
    return this.transferAmount().net ? `${TEXTS}.total-net` : `${TEXTS}.total-gross`;
  });
}
