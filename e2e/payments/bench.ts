/*
 * Times how long the placement button takes to change after a key is pressed in the last field of
 * a long plan. The listeners are set up in the page first, then the key is pressed, then the
 * measured time is read back.
 */
import { benchTime } from '../support/measures';
import { openFunds, openPayments, placeButton, placementPage, startOneTime } from './amounts';

benchTime('a key pressed in a plan of 40 funds, to the new total', { goal: 16 }, async (app) => {
  await app.tellKeeper('heavy-saver');
  await app.enter();
  await openPayments(app);
  await startOneTime(app);
  await openFunds(app, /Plan d’épargne 1\b/);
  // Counting starts at 0, so nth(39) is the fortieth field.
  const field = placementPage(app.page).getByRole('textbox').nth(39);
  await field.fill('100');
  // The promise is wrapped in an object because evaluateHandle would wait for a bare one, and the
  // key that settles it is pressed only afterwards.
  const total = await placeButton(app.page).evaluateHandle((button) => ({
    shown: new Promise<number>((done) => {
      let pressed = 0;
      addEventListener('keydown', ({ timeStamp }) => (pressed = timeStamp), { capture: true, once: true });
      const changes = { subtree: true, characterData: true, childList: true };
      // An event's timeStamp and performance.now() share one clock, so their difference is the
      // delay in milliseconds.
      new MutationObserver(() => done(performance.now() - pressed)).observe(button, changes);
    }),
  }));
  await field.press('0');
  return total.evaluate(({ shown }) => shown);
});
