/*
 * Tests the waiting overlay through bus events and the game through its moves and its rendered
 * board. The overlay tests share a helper that stubs what the test DOM lacks and reports the
 * visible text, or undefined when closed. The game tests pin Math.random, which decides both who
 * begins and where the bot plays, so that each run is repeatable.
 */
import { TestBed } from '@angular/core/testing';
import { PhonePlatform } from '@core/bridge/ports';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { PageSpinner } from './page-spinner';
import { TicTacToeComponent } from './tic-tac-toe-component';
import { PlayerSymbol, TicTacToeGame } from './tic-tac-toe-game';

const { HUMAN, BOT, NONE } = PlayerSymbol;
const TEXTS = 'component.common.waiting-treatment';

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp()] }));
// Without this, a pinned Math.random or fake timers would leak into the next test.
afterEach(() => vi.restoreAllMocks().useRealTimers());

describe('the waiting overlay', () => {
  function start() {
    // jsdom has no modal dialogs.
    HTMLDialogElement.prototype.showModal = function () {
      this.open = true;
    };
    HTMLDialogElement.prototype.close = function () {
      this.open = false;
    };
    // Must precede createComponent, because TestBed refuses overrides once its injector exists.
    // The stub returns an unsubscribe function, as a subscription would.
    TestBed.overrideProvider(PhonePlatform, { useValue: { onBackButton: () => () => undefined } });
    const fixture = TestBed.createComponent(PageSpinner);
    const dialog = (fixture.nativeElement as HTMLElement).querySelector('dialog') as HTMLDialogElement;
    const bus = TestBed.inject(EventBus);
    // Waits for pending rendering first, so that a test sees the result of all events published
    // before the call.
    const text = async (): Promise<string | undefined> => {
      await fixture.whenStable();
      return dialog.open ? dialog.textContent : undefined;
    };
    return { bus, dialog, text };
  }

  it('closes when the first call ends', async () => {
    // Two opens and a single close: the overlay must not count calls.
    const { bus, text } = start();
    bus.publish('OPEN_EVENT');
    bus.publish('OPEN_EVENT', { delay: 1 });
    expect(await text()).toContain(`${TEXTS}.delay-one-minute`);
    bus.publish('CLOSE_EVENT');
    expect(await text()).toBeUndefined();
  });

  it('stays open during a game, and can be reopened meanwhile', async () => {
    const { bus, dialog, text } = start();
    bus.publish('OPEN_EVENT', { showGame: true });
    // Escape during the wait must change nothing; the same key closes the overlay further down,
    // once the wait has ended.
    dialog.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    expect(await text()).toContain(`${TEXTS}.default-message`);
    bus.publish('CLOSE_EVENT');
    expect(await text()).toContain(`${TEXTS}.treatment-end-message`);

    bus.publish('OPEN_EVENT', { showGame: true });
    expect(await text()).not.toContain(`${TEXTS}.treatment-end-message`);
    bus.publish('CLOSE_EVENT');
    // Lets the end of the wait render before Escape is pressed.
    await text();
    dialog.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    expect(await text()).toBeUndefined();
  });

  it.each(['OPEN_EVENT', 'DIALOG_CLOSE'] as const)(
    'still blocks the page after a dialog and %s in one tick',
    async (next) => {
      const { bus, text } = start();
      const dialog = {};
      bus.publish('OPEN_EVENT');
      await text();
      // No await between these two events, so the overlay has to cope with both at once.
      bus.publish('DIALOG_OPEN', dialog);
      bus.publish(next, dialog);
      expect(await text()).toBeDefined();
    },
  );

  it('makes way for a question that comes up meanwhile, not for one that was there before', async () => {
    const { bus, text } = start();
    // Two distinct empty objects: only their identity tells the dialogs apart.
    const [before, meanwhile] = [{}, {}];
    bus.publish('DIALOG_OPEN', before);
    bus.publish('OPEN_EVENT');
    expect(await text()).toBeDefined();
    bus.publish('DIALOG_OPEN', meanwhile);
    // Closing the older dialog must not bring the overlay back while the newer one is open.
    bus.publish('DIALOG_CLOSE', before);
    expect(await text()).toBeUndefined();
    bus.publish('DIALOG_CLOSE', meanwhile);
    expect(await text()).toBeDefined();
  });

  it('says nothing of success when the call has failed', async () => {
    const { bus, text } = start();
    bus.publish('OPEN_EVENT', { showGame: true });
    // A game would keep the overlay open after a success, but a failure closes it at once.
    bus.publish('CLOSE_EVENT', { failed: true });
    expect(await text()).toBeUndefined();
  });
});

describe('a game', () => {
  it.each<[what: string, moves: number[], winner: PlayerSymbol | undefined]>([
    ['a row', [0, 3, 1, 4, 2], HUMAN],
    ['a diagonal of the second player', [0, 2, 1, 4, 3, 6], BOT],
    ['a line that the last free cell completes', [0, 3, 1, 4, 5, 7, 6, 8, 2], HUMAN],
    ['a full board', [0, 1, 2, 4, 3, 5, 7, 6, 8], NONE],
    ['a taken cell', [0, 0, 3, 0, 4], undefined],
  ])('with %s', (_, moves, winner) => {
    // A draw of 0 is below 0.5, so the human begins and the moves alternate from there.
    vi.spyOn(Math, 'random').mockReturnValue(0);
    const game = new TicTacToeGame();
    // A refused move leaves the turn unchanged. In the taken cell case the second 0 is refused, so
    // the bot also makes the next move, 3.
    for (const cell of moves) game.updateBoard(game.currentPlayer(), cell);
    expect(game.winner()).toBe(winner);
  });

  it('lets the bot think, ends, and makes room for the next one', async () => {
    vi.useFakeTimers();
    vi.spyOn(Math, 'random').mockReturnValue(0.9); // the bot begins, and takes the last free cells
    const fixture = TestBed.createComponent(TicTacToeComponent);
    const element = fixture.nativeElement as HTMLElement;
    const board = (): string => {
      fixture.detectChanges();
      return Array.from(
        element.querySelectorAll('button'),
        ({ className }) => className.slice(0, 2) || '-',
      ).join(' ');
    };
    const play = (cell: number): void => element.querySelectorAll('button')[cell]?.click();

    // Renders the buttons and runs the effect that starts the bot's timer; the click that follows
    // is refused, as the bot is to move.
    board();
    play(0);
    await vi.advanceTimersByTimeAsync(999);
    expect(board()).toBe('- - - - - - - - -');
    await vi.advanceTimersByTimeAsync(1);
    expect(board()).toBe('- - - - - - - - ci');
    // The bot holds 8. After 0, seven cells are free and floor(6.3) picks 7; after 1, five are
    // free and floor(4.5) picks 6, which completes the bottom row.
    for (const cell of [0, 1]) {
      play(cell);
      board();
      await vi.advanceTimersByTimeAsync(1000);
    }
    const end = board();
    expect(element.textContent).toContain('.loose-message');
    play(2);
    expect(board()).toBe(end);
    await vi.advanceTimersByTimeAsync(3000);
    expect(board()).toBe('- - - - - - - - -');
  });
});
