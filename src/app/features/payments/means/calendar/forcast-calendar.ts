/*
 * Decides which investment days to show and lays them out in cards, under the messages of the
 * given feature code. The calendar input and two product signals go into blocks, from which the
 * template draws one card for each entry, or an alert when there is none. Weekly days belong to no
 * single way of paying, so the template reads them from the input and repeats them in each card.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, switchMap } from 'rxjs';
import type { FeatureCode } from '@core/models/feature-code';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Card } from '@design-system/cards/card';
import { Heading } from '@design-system/text/heading';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import type { ForecastCalendar } from '../../models/investment-method';
import { ForecastDays } from './forecast-days';

const TEXTS = 'component.investment.forcast-calendar';

/** When a one-time payment is invested and valued, by way of paying. An insurer's plan has no such calendar. */
@Component({
  selector: 'app-forcast-calendar',
  imports: [AlertComponent, Card, CmsMessages, ForecastDays, Heading, TranslatePipe],
  template: `
    <app-cms-messages
      [contributionAlerts]="messages()"
      [showBlocking]="false"
      [showInfo]="false"
      [spacing]="true"
    >
      @for (block of blocks(); track block.title) {
        <app-card>
          <div class="card-text">
            @if (block.daily; as days) {
              <app-heading class="[&>*]:mt-0 [&>*]:mb-3" variant="h2">{{
                block.title | translate
              }}</app-heading>
              <app-forecast-days label="${TEXTS}.fund-label" [days]="days" />
            }
            @if (forcastCalendar()?.daysHebdomadaire; as days) {
              @if (block.daily) {
                <hr class="divider my-4" />
              }
              <app-forecast-days label="${TEXTS}.fund-hebdo-label" [days]="days" />
            }
          </div>
        </app-card>
      } @empty {
        <app-alert type="info" text="${TEXTS}.none" />
      }
    </app-cms-messages>
  `,
})
export class ForcastCalendar {
  readonly forcastCalendar = input<ForecastCalendar | null>();
  readonly featureCode = input<FeatureCode>();

  private readonly facade = inject(InvestmentFacade);
  private readonly messageFacade = inject(InvestmentMessageFacade);
  /**
   * Undefined until the facade answers. For hasNonInsurerProduct that counts as no, so blocks
   * stays empty until then.
   */
  private readonly hasInsurerProduct = toSignal(this.facade.hasInsurerProduct$);
  private readonly hasNonInsurerProduct = toSignal(this.facade.hasNonInsurerProduct$);

  /**
   * Waits for a feature code, as the input may start undefined. When the code changes, switchMap
   * drops the messages of the earlier one.
   */
  protected readonly messages = toSignal(
    toObservable(this.featureCode).pipe(
      filter(Boolean),
      switchMap((code) => this.messageFacade.getMessages(code)),
    ),
  );
  protected readonly blocks = computed(() => {
    const calendar = this.forcastCalendar();
    // One insurer's product is enough to empty the list, even when other products are chosen
    // beside it.
    if (!calendar || this.hasInsurerProduct() || !this.hasNonInsurerProduct()) return [];
    // A way of paying without daily days gets no card. An empty array is truthy and would keep its
    // card.
    const blocks = [
      { title: `${TEXTS}.method-card-title`, daily: calendar.daysCardQuotidienne },
      { title: `${TEXTS}.method-withdrawal-title`, daily: calendar.daysWithdrawalQuotidienne },
    ].filter(({ daily }) => daily);
    // With weekly days only, both entries are filtered out, and one block without title or daily
    // days takes their place. The template then skips the heading, the daily list and the divider,
    // and shows the weekly days in a single card rather than the alert.
    return blocks.length || !calendar.daysHebdomadaire ? blocks : [{ title: '', daily: undefined }];
  });
}
