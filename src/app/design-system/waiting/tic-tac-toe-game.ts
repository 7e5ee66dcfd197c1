import { computed, signal } from '@angular/core';
import type { ValueOf } from '@core/models/value-set';

export const PlayerSymbol = { HUMAN: 'cross', BOT: 'circle', NONE: '' } as const;
export type PlayerSymbol = ValueOf<typeof PlayerSymbol>;

const { HUMAN, BOT, NONE } = PlayerSymbol;

/** Cells are counted row by row. */
const LINES = [
  [0, 1, 2],
  [3, 4, 5],
  [6, 7, 8],
  [0, 3, 6],
  [1, 4, 7],
  [2, 5, 8],
  [0, 4, 8],
  [2, 4, 6],
] as const;

/** One game, from the draw of who begins to its end. */
export class TicTacToeGame {
  private readonly cells = signal<readonly PlayerSymbol[]>(Array<PlayerSymbol>(9).fill(NONE));
  private readonly player = signal<PlayerSymbol>(Math.random() < 0.5 ? HUMAN : BOT);

  readonly board = this.cells.asReadonly();
  readonly currentPlayer = this.player.asReadonly();
  readonly emptyCells = computed(() => [...this.board().keys()].filter((cell) => !this.board()[cell]));
  /** Nothing while the game runs, `NONE` for a tie. */
  readonly winner = computed(() => {
    const board = this.board();
    const line = LINES.find(([a, b, c]) => board[a] && board[a] === board[b] && board[a] === board[c]);
    if (line) return board[line[0]];
    return this.emptyCells().length ? undefined : NONE;
  });
  readonly isGameFinished = computed(() => this.winner() !== undefined);

  /** Does nothing when it isn't the player's turn, the cell is taken or the game is over. */
  updateBoard(player: PlayerSymbol, cell: number): void {
    if (this.isGameFinished() || player !== this.currentPlayer() || this.board()[cell]) return;
    this.cells.update((board) => board.with(cell, player));
    this.player.set(player === HUMAN ? BOT : HUMAN);
  }
}
