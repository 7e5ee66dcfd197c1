/*
 * Lists the filtered transactions under one heading a year and draws them in batches, so that a
 * long history does not block the page. The facade supplies the groups and their total; drawnCount
 * limits how many cards drawnGroups lets through. After each render an effect raises that limit
 * until it reaches the total, and a change of filter sets it back to one batch.
 */
import { afterRenderEffect, Component, computed, inject, linkedSignal, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { combineLatest } from 'rxjs';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import type { TransactionCard } from '../../models/transaction-card';
import { CompanyDisclaimers } from './company-disclaimers';
import { HistoryFilters } from './history-filters';
import { TransactionCardComponent } from './transaction-card-component';

/** How many cards are drawn in one task: five years can hold thousands. */
const BATCH = 25;

type YearGroup = readonly [year: string, cards: readonly TransactionCard[]];

/**
 * Compares as text, which puts '2024' before '2021'; for years of four digits that is also their
 * order as numbers.
 */
const reverseKeyOrder = ([a]: YearGroup, [b]: YearGroup): number => b.localeCompare(a);

/** The filters and the cards that pass them, newest year first. */
@Component({
  selector: 'app-transaction-history-container',
  imports: [CompanyDisclaimers, HistoryFilters, Icon, TransactionCardComponent, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-company-disclaimers class="mb-4" />
    <app-history-filters />
    <p class="soft mx-1 mt-3 mb-1 text-right text-sm" role="status">
      {{
        total()
          ? ('component.common.n-results' | translate: { n: total() })
          : ('component.history.no-history' | translate)
      }}
    </p>
    @for (group of drawnGroups(); track group.year) {
      <section class="mb-6 space-y-3 last:mb-0">
        <h2
          class="tq5-component-heading mx-1 mt-0 flex items-center gap-2 text-lg font-bold text-primary-600 after:h-px after:flex-1 after:bg-(--app-line)"
        >
          <app-icon name="query_builder" size="sm" />{{ group.year }}
        </h2>
        @for (card of group.cards; track $index) {
          <app-transaction-card [transaction]="card" (clickAction)="clickAction.emit($event)" />
        }
      </section>
    }
  `,
})
export class TransactionHistoryContainer {
  readonly clickAction = output<TransactionCard>();

  private readonly facade = inject(TransactionHistoryFacade);
  private readonly groups = toSignal(this.facade.filteredTransactionsByYearWithAmount$, {
    requireSync: true,
  });
  /**
   * combineLatest emits a new array each time, so any emission of a filter counts as a change and
   * resets drawnCount.
   */
  private readonly filters = toSignal(
    combineLatest([
      this.facade.transactionType$,
      this.facade.transactionYear$,
      this.facade.transactionFinished$,
    ]),
  );
  /** A newer answer keeps what is drawn, and so the scroll position; other filters start again. */
  private readonly drawnCount = linkedSignal({ source: this.filters, computation: () => BATCH });

  /**
   * Also tells the effect below when to stop, so a total lower than the number of cards could
   * leave the last ones undrawn.
   */
  protected readonly total = toSignal(this.facade.transactionsTotalWithAmount$, { requireSync: true });
  /**
   * Spends the limit from the newest year down. With 25 left and years of 20, 10 and 8 cards, it
   * gives 20 and 5, and the third year is dropped so that no empty heading shows.
   */
  protected readonly drawnGroups = computed(() => {
    let left = this.drawnCount();
    // sort works in place, so it gets a copy and the emitted groups keep their order.
    return [...this.groups()].sort(reverseKeyOrder).flatMap(([year, all]) => {
      const cards = all.slice(0, left);
      left -= cards.length;
      return cards.length ? [{ year, cards }] : [];
    });
  });

  constructor() {
    afterRenderEffect((onCleanup) => {
      // With 60 cards the limit goes 25, 50, 75 and stops there. An empty history stops at once.
      if (this.drawnCount() >= this.total()) return;
      // The timer lets the browser paint and take input between two batches.
      const timer = setTimeout(() => this.drawnCount.update((count) => count + BATCH));
      // Runs before the effect's next run and on destruction, so there is never more than one
      // timer pending.
      onCleanup(() => clearTimeout(timer));
    });
  }
}
