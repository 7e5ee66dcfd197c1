/*
 * Shows a wait in two phases, switched by one input: a spinner with message and duration, then a
 * success icon with ways to close. The texts and the game need options; without them only the
 * spinner or the icon with its corner button remains. The game sits outside the phase branches, so
 * a running game survives the switch to finished.
 */
import { Component, input, output } from '@angular/core';
import type { WaitingTreatmentOptions } from '@core/events/ui-events';
import { TranslatePipe } from '@ngx-translate/core';
import { Button } from '../buttons/button';
import { Spinner } from '../feedback/spinner';
import { Heading } from '../text/heading';
import { Icon } from '../text/icon';
import { TicTacToeComponent } from './tic-tac-toe-component';

/**
 * Interpolated into the template, so it must stay a constant that Angular can evaluate at build
 * time.
 */
const TEXTS = 'component.common.waiting-treatment';

/** The waiting screen: progress, expected duration, and a game for long waits. */
@Component({
  selector: 'app-waiting-treatment-component',
  imports: [Button, Heading, Icon, Spinner, TicTacToeComponent, TranslatePipe],
  host: { class: 'relative flex min-h-full flex-col items-center justify-center gap-4 p-[24px] text-center' },
  template: `
    @if (isFinished()) {
      <app-button
        class="absolute top-1 right-1"
        variant="ghost"
        icon="close"
        ariaLabel="component.common.i-quit"
        (click)="closed.emit()"
      />
      <app-icon name="tq5:success" size="xl" color="success" />
    } @else {
      <app-spinner size="md" />
    }
    @if (options(); as options) {
      <div role="status">
        @if (options.title; as title) {
          <app-heading variant="h3" align="center">{{ title | translate }}</app-heading>
        }
        @if (isFinished()) {
          <p>{{ '${TEXTS}.treatment-end-message' | translate }}</p>
        } @else {
          <p>{{ options.message ?? '${TEXTS}.default-message' | translate }}</p>
          @if (options.delay; as delay) {
            <p class="soft">
              {{
                '${TEXTS}.' + (delay === 1 ? 'delay-one-minute' : 'delay-more-one-minute')
                  | translate: { delay }
              }}
            </p>
            <p class="soft">{{ '${TEXTS}.thanks' | translate }}</p>
          }
        }
      </div>
      @if (options.showGame) {
        @if (!isFinished()) {
          <p>{{ '${TEXTS}.play-game' | translate }}</p>
        }
        @defer (on immediate) {
          <app-tic-tac-toe-component class="self-stretch" />
        }
      }
      @if (isFinished()) {
        <app-button class="self-stretch" label="${TEXTS}.close" (click)="closed.emit()" />
      }
    }
  `,
})
export class WaitingTreatmentComponent {
  /**
   * A delay of 1 picks the one-minute text and 5 the plural one; 0 or none hides the duration and
   * the thanks.
   */
  readonly options = input<WaitingTreatmentOptions>();
  /** The wait is over, and the employee may still want to end the game. */
  readonly isFinished = input(false);
  /**
   * Emitted by both close buttons, which exist only once finished. Nothing here hides the
   * component, so the parent has to react.
   */
  readonly closed = output();
}
