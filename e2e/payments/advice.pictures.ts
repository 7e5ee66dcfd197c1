/*
 * Pictures the choice between paying alone and with advice, reached by its address once the
 * payments home has been opened.
 */
import { expect, test } from '../support';
import { openPayments, step } from './amounts';

test('alone or advised', async ({ app }) => {
  await app.enter();
  await openPayments(app);
  await app.goTo(step('advice-choice'));
  await expect(app.page.getByRole('button', { name: 'Voir le conseil' })).toBeVisible();
  await app.isReadable();
  await app.picture('advice-choice');
});
