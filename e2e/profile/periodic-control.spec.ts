/*
 * Runs one scenario for two answers on the periodic control page: the first press meets a failed
 * request and its notice, the second gets through to the page paired with that answer.
 */
import { expect, NOE, test } from '../support';

for (const [answer, next] of [
  ['Mes informations sont à jour', '/saving'],
  ['Modifier mes informations', '/profile'],
] as const) {
  test(`the periodic control reports a failure, then "${answer}" leads to ${next}`, async ({ app, page }) => {
    await app.enter(NOE);
    await app.goTo('/profile/periodic-control');
    await expect(page.getByTestId('card')).toHaveCount(5);
    await app.isReadable();
    await app.fitsLargeText();
    // One failure only, so the second press of the same answer succeeds.
    await app.api('employee.profileWarnings/:reason', 'DELETE').fail(500, { times: 1 });
    await app.press(answer);
    await expect(app.notice).toContainText('Un imprévu est survenu');
    await app.press('J’ai compris');
    await app.press(answer);
    await expect(page).toHaveURL(next);
  });
}
