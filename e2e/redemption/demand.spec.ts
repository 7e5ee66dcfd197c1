import { test } from '../support';
import { answerExclusion, choosePart, openRedemptionHome, startAvailable, submitRecap } from './road';

test('all available savings are withdrawn', async ({ app, page }) => {
  await app.enter();
  await openRedemptionHome(app);
  await startAvailable(app);
  await answerExclusion(app, 'include');
  await choosePart(app);
  await page.goBack();
  await app.press('Toute mon épargne disponible');
  await submitRecap(app);
});
