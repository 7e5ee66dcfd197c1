import { computed, Directive, effect, inject, input, linkedSignal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { Subject, switchMap, timer } from 'rxjs';
import { Button } from '../buttons/button';

const PAUSE = 5000;

/**
 * Keeps an `app-button` that sends a demand from sending it twice: it is off for a while after each press, and as long as a
 * write is under way. The attribute's value switches it off for the page's own reasons.
 */
@Directive({ selector: '[appDisableAfterClick]', host: { '(click)': 'pause()' } })
export class DisableAfterClick {
  readonly appDisableAfterClick = input(false, { transform: (value: boolean | '') => value === true });

  private readonly presses = new Subject<void>();
  private readonly progress = inject(QueryProgressIndicator);
  /** Ends early when the page has its say. */
  private readonly isPaused = linkedSignal({ source: this.appDisableAfterClick, computation: () => false });
  private readonly isDisabled = computed(
    () => this.appDisableAfterClick() || this.progress.isWriting() || this.isPaused(),
  );

  constructor() {
    const button = inject(Button, { self: true });
    effect(() => button.lock(this.isDisabled()));

    this.presses
      .pipe(
        switchMap(() => timer(PAUSE)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.isPaused.set(false));
    this.progress.isWriteQueryInProgress.pipe(takeUntilDestroyed()).subscribe(() => this.isPaused.set(false));
  }

  protected pause(): void {
    this.isPaused.set(true);
    this.presses.next();
  }
}
