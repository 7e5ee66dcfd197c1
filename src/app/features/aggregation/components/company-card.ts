/*
 * Lays out the common frame of a company's card: heading, optional plan, account manager, date of
 * the last update, projected rows and an optional button. The parent supplies the figures as dt
 * and dd groups, which land inside the card's own dl. The card derives only how the date is worded
 * and reports a press of the button through an output; what opens is the parent's decision.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Button } from '@design-system/buttons/button';
import { Card } from '@design-system/cards/card';
import { Tooltip } from '@design-system/feedback/tooltip';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';

/** What is held through one company: who keeps it, since when it is known, and the rows that it is given. */
@Component({
  selector: 'app-company-card',
  imports: [Button, Card, Icon, LocalDateFormatPipe, Tooltip, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card class="h-full" shadow="line"
      ><div class="card-text">
        <h4 class="tq5-component-heading m-0" aria-level="2">{{ company() }}</h4>
        @if (plan()) {
          <p class="text-sm">{{ plan() }}</p>
        }
        <p class="text-sm">
          <span class="soft">{{
            'component.aggregator.assets-composition.company-header.account-manager' | translate
          }}</span>
          {{ accountManager() }}
        </p>
        @if (lastUpdate() | localDateFormat; as date) {
          <p class="flex items-center gap-1 text-sm" [class]="isOutdated() ? 'text-warning-700' : 'soft'">
            @if (isOutdated()) {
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
        <dl class="rows"><ng-content /></dl>
        @if (isAvailableAtRetirement()) {
          <div class="soft mt-2 flex items-center gap-2">
            {{ 'component.aggregator.assets-composition.card.retirement-label' | translate }}
            <app-tooltip
              title="component.aggregator.assets-composition.card.retirement-label"
              content="component.aggregator.assets-composition.card.retirement-tooltip"
            />
          </div>
        }
        @if (buttonLabel(); as label) {
          <div class="divider"></div>
          <app-button class="w-full" variant="ghost" [label]="label" (click)="opened.emit()" />
        }</div
    ></app-card>
  `,
})
export class CompanyCard {
  /**
   * Required, yet undefined is accepted: the parent has to bind it even when the label may be
   * unknown.
   */
  readonly company = input.required<string | undefined>();
  /**
   * Left out or empty, its paragraph is not rendered.
   */
  readonly plan = input<string>();
  /**
   * The caption before it is rendered even when the value is undefined.
   */
  readonly accountManager = input.required<string | undefined>();
  /**
   * A date string with or without a time. The whole line, warning icon included, disappears when
   * the date pipe gives nothing to show.
   */
  readonly lastUpdate = input<string>();
  /** The account has an alert. */
  readonly isOutdated = input(false);
  /**
   * Adds the retirement note with its tooltip below the rows. It does not filter the projected
   * rows, so a parent that wants to hide an available amount has to do so itself.
   */
  readonly isAvailableAtRetirement = input(false);
  /** Without one there is no button. */
  readonly buttonLabel = input<string>();
  /**
   * Carries no value, as the parent already knows which company it bound to this card.
   */
  readonly opened = output();

  /** A bare day would read "at 00:00". */
  protected readonly hasTime = computed(() => this.lastUpdate()?.includes(':'));
}
