/*
 * Lists the demands from the facade as cards, each with its title, date, floor value and the
 * action it allows. Two signals feed the template: the demands themselves, and a legend worked out
 * from them that explains only the marks in use. The component changes no state and opens no page;
 * it emits the chosen demand, or the wish to see the history, and leaves the rest to its parent.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { ShimmerLoading } from '@design-system/feedback/shimmer-loading';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Link } from '@design-system/links/link';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import type { InvestmentChangeDemandVM } from '../../models/transfer-demand';
import { TransferableProductsFacade } from '../data/transferable-products-facade';

/**
 * Put into the template string when the class is defined, so '${TEXTS}.title' is already a full
 * key by the time Angular reads it. The double braces are evaluated later, in the view.
 */
const TEXTS = 'component.transferable-products.home.in-progress';

/** Marks for a demand that moves only one part of its fund. */
const MARKS = [
  { flag: 'hasAvailabilities', icon: 'date_range', text: `${TEXTS}.legend.availability` },
  { flag: 'hasCompartment', icon: 'pie_chart', text: `${TEXTS}.legend.compartment` },
] as const;

@Component({
  selector: 'app-transferable-products-demand-list-component',
  imports: [Card, Heading, Icon, Link, LocalDateFormatPipe, ShimmerLoading, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-heading class="[&>*]:mt-7 [&>*]:mb-3" variant="h2">{{ '${TEXTS}.title' | translate }}</app-heading>
    <div class="grid grid-cols-1 gap-3">
      @for (demand of transfers(); track demand.id) {
        <app-card [interactive]="true" (click)="demandClick.emit(demand)">
          <div class="card-text">
            <p class="flex items-start gap-2 text-primary-600">
              <span class="caps min-w-0 flex-1 text-sm font-bold">{{ demand.title }}</span>
              @for (mark of legend(); track mark.flag) {
                @if (demand[mark.flag]) {
                  <app-icon size="sm" [name]="mark.icon" />
                  <span class="sr-only">{{ mark.text | translate }}</span>
                }
              }
            </p>
            <dl class="rows mt-1">
              <div>
                <dt>{{ '${TEXTS}.floor-value.header' | translate }}</dt>
                <dd>
                  {{ '${TEXTS}.floor-value.' + ((demand.floorValue ?? 0) > 0 ? 'yes' : 'no') | translate }}
                </dd>
              </div>
              <div>
                <dt>{{ '${TEXTS}.date' | translate }}</dt>
                <dd>{{ demand.date | localDateFormat }}</dd>
              </div>
            </dl>
            <p
              class="mt-3 flex items-center justify-between gap-2 border-t border-(--app-line) pt-3 font-semibold text-primary-600"
            >
              <span class="min-w-0">{{
                '${TEXTS}.actions.' + (demand.isDeletable ? 'delete' : 'see') | translate
              }}</span>
              <app-icon name="keyboard_arrow_right" />
            </p>
          </div>
        </app-card>
      } @empty {
        @if (transfers()) {
          <p class="soft">{{ '${TEXTS}.no-demand' | translate }}</p>
        } @else {
          <app-shimmer-loading class="h-24" />
        }
        <app-link class="justify-self-start" variant="p1" (click)="operationHistoryClick.emit()">{{
          '${TEXTS}.see-history' | translate
        }}</app-link>
      }
    </div>
    @for (mark of legend(); track mark.flag) {
      <p class="soft tq5-theme-p2 mt-2 flex gap-2 px-1">
        <app-icon size="sm" [name]="mark.icon" />
        <span class="min-w-0">{{ mark.text | translate }}</span>
      </p>
    }
  `,
})
export class TransferableProductsDemandListComponent {
  /**
   * Carries the whole demand, so the parent can select it without looking it up by id.
   */
  readonly demandClick = output<InvestmentChangeDemandVM>();
  readonly operationHistoryClick = output();

  /**
   * Undefined until the facade's stream first emits, and null while the list is to be loaded; both
   * count as loading in the template.
   */
  protected readonly transfers = toSignal(inject(TransferableProductsFacade).transfers$);
  /**
   * Keeps the order of MARKS and drops a mark that no demand bears: if one demand has
   * hasCompartment and none has hasAvailabilities, only the pie chart is explained. While there is
   * no list, some is not called and the result is undefined, so the legend is empty. The cards
   * loop over this same legend, which is enough because a flag set on any card is in it.
   */
  protected readonly legend = computed(() =>
    MARKS.filter(({ flag }) => this.transfers()?.some((demand) => demand[flag])),
  );
}
