/*
 * Draws one option as a card and lets a press select it. The selection lives in the facade: a
 * press writes it there, and the card reads it back to draw its outline and radio button, so cards
 * for the same option agree wherever they are shown. The whole host listens for clicks, which is
 * why the fund details link inside it has to keep its own click from travelling up. An option that
 * is not transferable shows a sentence in place of the radio button and ignores presses.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Link } from '@design-system/links/link';
import { GainRow } from '@widgets/savings/gain-row';
import type { IssuingOption } from '../../models/transfer-options';
import { TransferableProductsFacade } from '../data/transferable-products-facade';
import { savingIn } from './options-by-details';

/** One option that savings can leave. A press anywhere selects it; the keyboard has its radio button. */
@Component({
  selector: 'app-transferable-products-issuing-fund-mobile-card-component',
  imports: [Card, ContextUnitPipe, GainRow, Link, RadioButton, TranslatePipe],
  host: {
    class: 'block rounded-lg outline-primary-600',
    '[class.outline-2]': 'isOptionSelected()',
    '[class.cursor-pointer]': 'option().isTransferable',
    '(click)': 'onSelectButton()',
  },
  template: `
    @let fund = option();
    <app-card role="group" [attr.aria-label]="fund.label | translate">
      <div class="card-text">
        <p class="caps text-sm font-bold">{{ fund.label | translate }}</p>
        @if (fund.type === 'FUND' && fund.fundId; as fundId) {
          <app-link class="mt-1 inline-block" icon="description" (click)="openFundDetail(fundId, $event)">{{
            'component.fund.details-link' | translate
          }}</app-link>
        }
        <dl class="rows mt-1 empty:hidden">
          @if (saving(); as saving) {
            <div>
              <dt>{{ 'component.common.saving' | translate }}</dt>
              <dd class="amount">{{ saving | contextUnit: selectedUnit() }}</dd>
            </div>
          }
          @if (viewAll() && fund.amount && fund.gainOrLoss; as gain) {
            <div [appGainRow]="gain"></div>
          }
        </dl>
        @if (fund.isTransferable) {
          <app-radio-button
            class="mt-3 border-t border-(--app-line) pt-3"
            label="component.transferable-products.issuing.mobile.choose-fund"
            [value]="fund.selectionId"
            [checked]="isOptionSelected()"
          />
        } @else {
          <p class="soft mt-1">
            {{ 'component.transferable-products.issuing.mobile.closed-fund' | translate }}
          </p>
        }
      </div>
    </app-card>
  `,
})
export class TransferableProductsIssuingFundMobileCardComponent {
  readonly option = input.required<IssuingOption>();
  readonly selectedUnit = input<ContextUnit>(ContextUnit.EUR);
  /** False hides the gain or loss. */
  readonly viewAll = input(true);

  private readonly bus = inject(EventBus);
  private readonly facade = inject(TransferableProductsFacade);
  /**
   * With requireSync, toSignal throws unless the stream emits at once on subscription, so the
   * facade must hold a current selection from the start. In return this is never undefined, and
   * isOptionSelected can search it directly.
   */
  private readonly selection = toSignal(this.facade.selectedIssuingOptions$, { requireSync: true });

  /**
   * Follows both the unit and the option. A falsy result, such as 0, leaves the saving row out of
   * the card.
   */
  protected readonly saving = computed(() => savingIn(this.selectedUnit(), this.option()));
  /**
   * Compares ids and not objects, so the card stays marked when the products are loaded again as
   * new objects.
   */
  protected readonly isOptionSelected = computed(() =>
    this.selection().some(({ selectionId }) => selectionId === this.option().selectionId),
  );

  /**
   * Replaces the selection and does not add to it: with option a selected, a press on b leaves
   * only b. The test is needed because the host listens for clicks on closed options too.
   */
  protected onSelectButton(): void {
    if (this.option().isTransferable) this.facade.setSelectedIssuingOptions([this.option()]);
  }

  /**
   * Without stopPropagation the click would reach the host and select the option as well. The
   * sheet gets this fund as its only sibling.
   */
  protected openFundDetail(id: number, click: Event): void {
    click.stopPropagation();
    const { label, productTitle: productLabel } = this.option();
    const origin = FundSheetOrigin.ARBITRAGE;
    this.bus.publish('OPEN_FUND_DETAIL', { id, label, productLabel, siblingIds: [id], origin });
  }
}
