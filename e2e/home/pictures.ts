import { test } from '../support';

test('home', async ({ app }) => {
  await app.enter();
  await app.picture('home');
});
