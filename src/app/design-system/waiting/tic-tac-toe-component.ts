/*
 * Plays tic-tac-toe against a bot in an endless loop, with one signal holding the current game.
 * Clicks and the bot's timer both go through the game's updateBoard, which refuses moves out of
 * turn. An effect watches the game's signals and schedules what comes next, the bot's move or a
 * fresh game. The status texts derive from the same signals.
 */
import { Component, computed, effect, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '../text/icon';
import { PlayerSymbol, TicTacToeGame } from './tic-tac-toe-game';

const TEXTS = 'component.common.waiting-treatment.tic-tac-toe';
const BOT_THINKS = 1000;
const UNTIL_NEXT_GAME = 3000;

/** Game after game against a bot that plays at random. */
@Component({
  selector: 'app-tic-tac-toe-component',
  imports: [Icon, TranslatePipe],
  host: { class: 'block' },
  styleUrl: './tic-tac-toe-component.css',
  template: `
    <div class="board">
      @for (symbol of game().board(); track $index) {
        <button
          type="button"
          [class]="symbol"
          [attr.aria-label]="
            '${TEXTS}.cell.' + (symbol || 'free')
              | translate: { row: ($index - ($index % 3)) / 3 + 1, column: ($index % 3) + 1 }
          "
          (click)="play($index)"
        >
          @if (symbol) {
            <app-icon size="lg" [name]="symbol === 'cross' ? 'close' : 'radio_button_unchecked'" />
          }
        </button>
      }
    </div>
    <p role="status">
      @for (text of texts(); track $index) {
        {{ text | translate }}
      }
    </p>
  `,
})
export class TicTacToeComponent {
  protected readonly game = signal(new TicTacToeGame());
  protected readonly texts = computed(() => {
    const game = this.game();
    switch (game.winner()) {
      case PlayerSymbol.HUMAN:
        return [`${TEXTS}.win-message`, `${TEXTS}.restart-message`];
      case PlayerSymbol.BOT:
        return [`${TEXTS}.loose-message`, `${TEXTS}.restart-message`];
      case PlayerSymbol.NONE:
        return [`${TEXTS}.tie-message`, `${TEXTS}.restart-message`];
      default:
        // An undefined winner means the game still runs; a tie is the empty string and has its own
        // case above.
        return [`${TEXTS}.${game.currentPlayer() === PlayerSymbol.HUMAN ? 'human' : 'bot'}-turn`];
    }
  });

  constructor() {
    effect((onCleanup) => {
      const game = this.game();
      let timer: ReturnType<typeof setTimeout> | undefined;
      // The end is tested first: a winning human move still passes the turn to the bot, which must
      // not answer.
      if (game.isGameFinished())
        timer = setTimeout(() => this.game.set(new TicTacToeGame()), UNTIL_NEXT_GAME);
      else if (game.currentPlayer() === PlayerSymbol.BOT) timer = setTimeout(() => this.answer(), BOT_THINKS);
      // Runs before each rerun and on destroy, so no old timer touches a later game.
      onCleanup(() => clearTimeout(timer));
    });
  }

  protected play(cell: number): void {
    this.game().updateBoard(PlayerSymbol.HUMAN, cell);
  }

  private answer(): void {
    const cells = this.game().emptyCells();
    // With 8 free cells and a draw of 0.9, floor(7.2) picks index 7; an empty list gives
    // undefined.
    const cell = cells[Math.floor(Math.random() * cells.length)];
    if (cell !== undefined) this.game().updateBoard(PlayerSymbol.BOT, cell);
  }
}
