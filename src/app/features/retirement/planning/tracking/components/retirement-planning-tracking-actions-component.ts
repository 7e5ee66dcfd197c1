/*
 * Lists the tracked actions of the current project as cards, each with a status badge, the amounts
 * and a link that fits what is left to do. The data comes from the facade as a signal, and nothing
 * but the title shows until it has a value. Links do not navigate: they emit outputs, and the
 * parent page picks the destination. An empty list gives a message in place of the cards, and the
 * history link stays.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import type { TrackingOperationStatus } from '@core/models/retirement-values';
import { Card } from '@design-system/cards/card';
import { ColonPipe } from '@design-system/formatters/colon-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Link } from '@design-system/links/link';
import { Badge, type BadgeColor } from '@design-system/text/badge';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import type { TrackedAction } from '../../models/retirement-plan';

/**
 * Root of the translation keys. The template appends the type and status of an action to it, so a
 * new value of either needs its own texts.
 */
const TEXTS = 'component.retirement.planning.tracking.actions';

/**
 * Partial on purpose of the type: a status without an entry here gets no badge, and the rest of
 * its card still shows.
 */
const badgeStatusList: Readonly<
  Partial<Record<TrackingOperationStatus, { color: BadgeColor; icon: string }>>
> = {
  REMINDER: { color: 'neutral', icon: 'tq5:arrow_right_circle' },
  INCOMPLETE: { color: 'info', icon: 'tq5:incomplete' },
  DONE: { color: 'success', icon: 'check_circle_outline' },
};

/** Each planned kind of payment, with what has been paid of it. */
@Component({
  selector: 'app-retirement-planning-tracking-actions-component',
  imports: [Badge, Card, ColonPipe, ContextUnitPipe, Link, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <h2 class="tq5-component-heading mx-1 my-0">{{ '${TEXTS}.title' | translate }}</h2>
    @if (tracking(); as tracking) {
      @for (action of tracking.actions; track $index) {
        <app-card>
          <div class="card-text grid grid-cols-1 justify-items-start gap-2">
            @if (badges[action.status]; as badge) {
              <app-badge
                size="sm"
                [color]="badge.color"
                [leadIcon]="badge.icon"
                [text]="'${TEXTS}.status.' + action.status | translate"
              />
            }
            <p class="font-semibold">
              {{ '${TEXTS}.types.' + action.type | translate | colon }}
              <br class="md:hidden" />
              @if (isUnderWay(action)) {
                <span class="amount">{{ action.currentAmount | contextUnit }}</span>
                {{ '${TEXTS}.amount-on' | translate }}
              }
              <span class="amount">{{ action.expectedAmount | contextUnit }}</span>
            </p>
            <p class="soft tq5-theme-p2">
              {{ '${TEXTS}.labels.' + action.type + '.' + action.status | translate }}
            </p>
            @if (action.status !== 'DONE') {
              @if (action.type === 'VOLUNTARY_PAYMENT') {
                <app-link icon="tq5:link" (click)="goToPayments.emit()">
                  {{
                    (action.status === 'REMINDER'
                      ? '${TEXTS}.links.i-do-payment'
                      : '${TEXTS}.links.i-modify-payment'
                    ) | translate
                  }}
                </app-link>
              } @else {
                <app-link icon="tq5:link" (click)="goToModify.emit()">{{
                  '${TEXTS}.links.i-edit-action-plan' | translate
                }}</app-link>
              }
            }
          </div>
        </app-card>
      } @empty {
        <p class="mx-1">{{ '${TEXTS}.none' | translate }}</p>
      }
      <div class="mx-1 mt-2">
        <p class="soft mb-1">{{ '${TEXTS}.history.label' | translate }}</p>
        <app-link icon="tq5:link" variant="p1" (click)="goToHistory.emit()">{{
          '${TEXTS}.history.link' | translate
        }}</app-link>
      </div>
    }
  `,
})
export class RetirementPlanningTrackingActionsComponent {
  readonly goToHistory = output();
  /**
   * Emitted for an action that is not DONE and is of another type than VOLUNTARY_PAYMENT: it is
   * changed in the plan itself.
   */
  readonly goToModify = output();
  /**
   * Emitted for a VOLUNTARY_PAYMENT that is not DONE. REMINDER changes the wording of the link,
   * not the event.
   */
  readonly goToPayments = output();

  /**
   * Templates see members of the class and not constants of the module, hence this field.
   */
  protected readonly badges = badgeStatusList;
  protected readonly tracking = toSignal(inject(RetirementPlanningFacade).currentProjectTracking$);

  /**
   * Decides whether the card reads "current on expected" or shows the expected amount alone. 300
   * of 1200 is under way; 0 of 1200 and 1200 of 1200 are not, nor is a missing amount. The test is
   * for a difference, not for less: 1500 of 1200 shows both figures as well.
   */
  protected isUnderWay({ currentAmount, expectedAmount }: TrackedAction): boolean {
    return !!currentAmount && !!expectedAmount && currentAmount !== expectedAmount;
  }
}
