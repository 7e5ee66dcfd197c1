import { Component, computed, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import { Button } from '@design-system/buttons/button';
import { Card } from '@design-system/cards/card';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';
import type { CompanyInvestments } from '@features/savings/public';
import { AggregatorFacade } from '../data/aggregator-facade';
import { OutsideGain } from './outside-gain';

/** What the employee holds in one outside product through one company. */
@Component({
  selector: 'app-company-investments-summary-card-component',
  imports: [Button, Card, ContextUnitPipe, Icon, LocalDateFormatPipe, OutsideGain, Tooltip, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let company = companyInvestments();
    @let amounts = company.globalAmounts;
    <app-card class="h-full" shadow="line"
      ><div class="card-text">
        <h2 class="caps text-sm font-bold">{{ company.companyLabel }}</h2>
        <p class="text-sm">
          <span class="soft">{{
            'component.aggregator.assets-composition.company-header.account-manager' | translate
          }}</span>
          {{ company.accountManagerCompany.label }}
        </p>
        @if (lastUpdate() | localDateFormat; as date) {
          <p class="flex items-center gap-1 text-sm" [class]="alert() ? 'text-warning-700' : 'soft'">
            @if (alert()) {
              <app-icon class="flex-none" name="warning" size="xs" />
            }
            {{
              (hasTime()
                ? 'component.aggregator.assets-composition.company-header.last-update'
                : 'component.aggregator.assets-composition.company-header.last-update-day'
              ) | translate: { date, time: lastUpdate() | localDateFormat: '' : 'LT' }
            }}
          </p>
        }
        <div class="divider"></div>
        <dl class="rows">
          <div>
            <dt>{{ 'component.aggregator.assets-composition.card.savings-label' | translate }}</dt>
            <dd class="amount text-secondary-600">{{ amounts.total | contextUnit }}</dd>
          </div>
          @if (amounts.gainsOrLosses; as gain) {
            <div>
              <dt>{{ (gain < 0 ? 'component.common.losses' : 'component.common.gains') | translate }}</dt>
              <dd><app-outside-gain [gain]="gain" /></dd>
            </div>
          }
          @if (amounts.available > 0 && !company.isAvailableAtRetirement && !company.shareholdings) {
            <div>
              <dt>{{ 'component.aggregator.assets-composition.card.available-label' | translate }}</dt>
              <dd class="amount">{{ amounts.available | contextUnit }}</dd>
            </div>
          }
        </dl>
        @if (company.isAvailableAtRetirement) {
          <div class="soft mt-2 flex items-center gap-2">
            {{ 'component.aggregator.assets-composition.card.retirement-label' | translate }}
            <app-tooltip
              title="component.aggregator.assets-composition.card.retirement-label"
              content="component.aggregator.assets-composition.card.retirement-tooltip"
            />
          </div>
        }
        <div class="divider"></div>
        <app-button
          class="w-full"
          variant="ghost"
          label="component.aggregator.assets-composition.show-my-investments"
          (click)="showInvestments.emit()"
        /></div
    ></app-card>
  `,
})
export class CompanyInvestmentsSummaryCardComponent {
  readonly companyInvestments = input.required<CompanyInvestments>();
  readonly showInvestments = output();

  private readonly aggregator = inject(AggregatorFacade);

  protected readonly alert = toSignal(
    toObservable(this.companyInvestments).pipe(
      switchMap(({ associatedAccountId }) => this.aggregator.accountAlert$(associatedAccountId)),
    ),
  );
  protected readonly lastUpdate = computed(() => {
    const alert = this.alert();
    return alert ? alert.lastUpdate : this.companyInvestments().lastUpdateDate;
  });
  /** A bare day would read "at 00:00". */
  protected readonly hasTime = computed(() => this.lastUpdate()?.includes(':'));
}
