/*
 * Draws one transaction as a card and decides whether it can be opened. The card's type, link and
 * flags, together with the facade's knowledge of which details are implemented, settle two
 * questions: whether the title is a button and whether there is a tooltip. Both also pick the icon
 * at the end of the heading. A click hands the card to the parent, which does the opening.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import type { TransactionStatus } from '@core/models/transaction-values';
import { Tooltip } from '@design-system/feedback/tooltip';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import { DetailRow } from '../../detail/detail-row';
import type { TransactionCard } from '../../models/transaction-card';

/**
 * These give the badge its warning colour whatever finished says.
 */
const NEEDS_ACTION: readonly TransactionStatus[] = ['PENDING_MISSING_DOCUMENT', 'REQUEST_TO_BE_COMPLETED'];
/**
 * These leave the badge without a colour class, even on a finished transaction.
 */
const CAME_TO_NOTHING: readonly TransactionStatus[] = ['CANCELED', 'DELETED', 'INVALID', 'INVALID_REQUEST'];

/** One operation of the history. The button of its title covers the whole card. */
@Component({
  selector: 'app-transaction-card',
  imports: [DetailRow, Icon, Tooltip, TranslatePipe],
  host: { class: 'block' },
  styles: `
    .opener::after {
      content: '';
      position: absolute;
      inset: 0;
      border-radius: var(--radius-lg);
      transition: box-shadow var(--app-time-quick);
    }
    @media (hover: hover) {
      .opener:hover::after {
        box-shadow: var(--shadow-xs-hover);
      }
    }
    .opener:focus-visible {
      box-shadow: none;
    }
    .opener:focus-visible::after {
      box-shadow: var(--app-focus-ring);
    }
  `,
  template: `
    @let card = transaction();
    <article class="tq5-theme-layer-xs relative p-4">
      <div class="flex items-start gap-1" [class]="opens() ? 'completed text-primary-600' : ''">
        <h3 class="m-0 min-w-0 text-base font-bold wrap-anywhere">
          @if (opens()) {
            <button type="button" class="opener cursor-pointer text-left" (click)="clickAction.emit(card)">
              {{ card.natureLabel }}
            </button>
          } @else {
            {{ card.natureLabel }}
          }
        </h3>
        @if (hasTooltip()) {
          <app-tooltip
            class="flex flex-none"
            title="component.history.transaction-detail-tooltip.title"
            content="component.history.transaction-detail-tooltip.content"
            [class.ml-auto]="opens()"
          />
        }
        @if (!opens()) {
          <app-icon class="soft mt-0.5 ml-auto" name="query_builder" size="sm" />
        } @else if (!hasTooltip()) {
          <app-icon class="-mr-1.5 ml-auto" name="keyboard_arrow_right" />
        }
      </div>
      <dl class="rows mt-1 mb-0 *:py-0.5">
        @if (card.amount !== card.total) {
          <div
            appDetailRow
            label="component.history.net-invested-amount"
            format="amount"
            [value]="card.amount"
          ></div>
        }
        <div
          appDetailRow
          label="component.history.net-contribution"
          format="amount"
          [value]="card.contribution"
        ></div>
        @if ((card.total ?? 0) > 0) {
          <div appDetailRow label="component.history.net-total" format="amount" [value]="card.total"></div>
        }
        @if (!card.isByCompany) {
          <div appDetailRow label="component.history.request-date" format="date" [value]="card.date"></div>
        }
        <div>
          <dt class="basis-0">{{ 'component.history.status' | translate }}</dt>
          <dd>
            <span class="badge sm whitespace-normal" [class]="statusColor()">{{ card.statusLabel }}</span>
            @if (card.statusSubLabel) {
              <span class="soft mt-1 block text-sm font-normal">{{ card.statusSubLabel }}</span>
            }
          </dd>
        </div>
      </dl>
    </article>
  `,
})
export class TransactionCardComponent {
  /**
   * The amount row shows when amount differs from total, and the total row when total is above 0.
   * So 50 and 50 give the total alone, 50 and 0 the amount alone, and 50 and 60 both. A card with
   * isByCompany has no request date.
   */
  readonly transaction = input.required<TransactionCard>();
  /**
   * Emits the card as it was received. A card that does not open has no button and so never emits.
   */
  readonly clickAction = output<TransactionCard>();

  private readonly facade = inject(TransactionHistoryFacade);

  /**
   * A filterType decides alone and needs no link. Without one, the type has to be implemented and
   * the card has to have a link.
   */
  private readonly isImplemented = computed(() => {
    const { filterType, type, link } = this.transaction();
    return filterType
      ? this.facade.isImplementedDetail(filterType)
      : this.facade.isImplementedDetail(type) && !!link;
  });
  /**
   * An implemented detail is not enough: until the card is completed, its title is plain text
   * beside a query_builder icon.
   */
  protected readonly opens = computed(() => this.isImplemented() && this.transaction().completed);
  /**
   * Leaves completed out, so a card that does not open can still have the tooltip. On one that
   * opens, the tooltip takes the place of the arrow.
   */
  protected readonly hasTooltip = computed(() => this.isImplemented() && this.transaction().displayTooltip);
  /**
   * The order matters: both status lists are tested before finished, so a finished CANCELED card
   * gets no colour instead of success. Other statuses are success when finished and info when not.
   */
  protected readonly statusColor = computed(() => {
    const { status, finished } = this.transaction();
    if (NEEDS_ACTION.includes(status)) return 'warning';
    if (CAME_TO_NOTHING.includes(status)) return '';
    return finished ? 'success' : 'info';
  });
}
