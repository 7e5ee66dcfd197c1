/*
 * Gives the cents of an allocation to a charity, invests the rest and confirms the reply. The two
 * parts must add up to the whole, because the reply can be validated only when nothing is left to
 * place and the donation is accepted.
 */
import { expect, test } from '../support';
import {
  FUND,
  fundPage,
  keepAmounts,
  placementPage,
  placeOn,
  PLAN,
  withoutAdvice,
  continueOn,
} from './placement';
import { ALLOCATION, openReply } from './reply';

test('Camille gives the solidary rounding, consents and is thanked', async ({ app, page }) => {
  await withoutAdvice(app);
  await app.enter();
  await openReply(app, ALLOCATION.supplement, 'Je place');
  await placementPage(app).getByRole('button', { name: 'Don à une association' }).click();
  // The tab proposes 4,56 as a gift and leaves 1 230,00, together the 1234,56 of the allocation.
  await page.getByRole('tab', { name: /4,56.*1\s230,00/ }).click();
  const charity = fundPage(app).getByRole('group', { name: 'Forêts Vives' });
  await charity.getByText('Je choisis cette association').click();
  await expect(charity.getByRole('radio')).toBeChecked();
  // Nobody typed this amount: choosing the charity fills in the gift of the selected tab.
  await expect(charity.getByRole('textbox')).toHaveValue('4,56');
  await app.isReadable();
  await keepAmounts(app);

  await placeOn(app, PLAN.company, { [FUND.bonds]: '1230' });
  await continueOn(placementPage(app)).click();
  await expect(page.getByRole('button', { name: 'Valider ma réponse' })).toBeDisabled();
  await page.locator('label').filter({ hasText: 'J’accepte que mon don' }).click();
  await app.press('Valider ma réponse');
  await expect(page.getByText('Merci pour votre don')).toContainText(/4,56.*Forêts Vives/);
});
