/*
 * Pictures the operations tab once its last entry shows a digit.
 */
import { expect, test } from '../support';
import { menuOf, openOperations } from './tab';

test('the tab', async ({ app }) => {
  await app.enter();
  await openOperations(app);
  await expect(menuOf(app).last()).toContainText(/\d/);
  await app.picture('tab');
});
