/*
 * Checks the way into a reply: deadlines and tax on the choice, changing a reply, arriving from a
 * timeline, and the page of a lower share. Many steps make a service fail, hold or lose its answer
 * and then mend it, to see that the page recovers. Such a fault has to be set before the action
 * that sends the request. Where a figure is expected, it comes from the allocation opened at the
 * start of the test.
 */
import { confirmCode } from '../profile/identity-code';
import { expect, LUCIE, test } from '../support';
import {
  ALLOCATION,
  allocationCard,
  choicePage,
  choose,
  modifyPage,
  openAllocation,
  startPage,
} from './reply';
import { sendButton } from './recap';
import { openTimeline, timelinePage } from './timeline';

test.describe('on a phone set to Réunion', () => {
  // Holds for this group alone. In Réunion, 23:59 in Paris is already 01:59 the next day in
  // summer, or 02:59 in winter, so a deadline written in the phone's own time would fail the
  // checks.
  test.use({ timezoneId: 'Indian/Reunion' });

  test('Camille reads the deadline in Paris time, estimates her tax and receives all', async ({
    app,
    page,
  }) => {
    await app.enter();
    await expect(allocationCard(app, ALLOCATION.supplement)).toContainText('23:59');
    await openAllocation(app, ALLOCATION.supplement);
    await expect(startPage(app)).toContainText(/à 23:59\s*\(heure de Paris\)/);
    await app.press('Répondre');

    const receiveAll = choicePage(app).locator('app-bo-choice-card').last();
    // 11 % of 1234,56 is 135,80. After the simulation the rate is 30 %, which gives 370,37.
    await expect(receiveAll).toContainText('135,80');
    // The button to press is the one on the last card, so that card is brought in front.
    await app.press('Page 3/3');
    await app.press('Estimer mon impôt');
    await page.getByText('Marié(e) ou pacsé(e)').click();
    await page.getByRole('textbox', { name: 'Revenu net imposable' }).fill('120000');
    await page.getByRole('textbox', { name: 'Nombre de parts' }).fill('2,5');
    await page.keyboard.press('Enter');
    await expect(receiveAll).toContainText('370,37');
    // At least half of the card must be on screen: coming back from the form may not send the
    // carousel to its first page.
    await expect(receiveAll).toBeInViewport({ ratio: 0.5 });

    await choose(app, 'Je perçois');
    // Turning back at the warning must leave the choice open, so that the same choice can be made
    // again and confirmed.
    await app.press('Revoir mon choix');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page).toHaveURL(/choice\/mandatory/);
    await choose(app, 'Je perçois');
    await page.getByRole('dialog').getByRole('button', { name: 'Je perçois' }).click();
    await expect(page.locator('app-payment-methods')).toContainText('par virement');
  });
});

test('Camille changes a reply, and nothing of it shows in her next allocation', async ({ app, page }) => {
  await app.enter();
  // Limited to one request, so the first press shows the notice and the next one can succeed.
  await app.api('profitsharing.profitSharingOption').fail(500, { times: 1 });
  await allocationCard(app, ALLOCATION.answered).press('Enter');
  await app.notice.getByRole('button').click();
  // The answer is held back long enough to see the waiting screen, then let go below.
  const option = await app.api('profitsharing.profitSharingOption').hold({ times: 1 });
  await allocationCard(app, ALLOCATION.answered).press('Enter');
  await expect(page.locator('app-waiting-treatment-component')).toBeVisible();
  const payouts = app.api('transaction.paymentMethods');
  option.release();
  await expect(modifyPage(app).locator('app-bo-synthesis')).toContainText('962,10');
  // This count is read once, without waiting, so it comes after the reply has been drawn.
  expect(payouts.requests, 'nothing of this reply is paid out').toHaveLength(0);
  await app.press('Modifier ma réponse');
  await expect(choicePage(app).locator('app-bo-choice')).toBeVisible();
  await app.press('Retour');
  await expect(page).toHaveURL(/modify\/mandatory/);
  await app.press('Modifier ma réponse');
  await choose(app, 'Je perçois');
  await page.getByRole('dialog').getByRole('button', { name: 'Je perçois' }).click();
  // The answer gets lost, so the app cannot tell whether the reply was recorded and has to say
  // just that.
  await app.api('profitsharing.postProfitSharing', 'POST').lose();
  await sendButton(app).click();
  await expect(app.notice).toContainText('peut-être déjà enregistrée');
  await app.notice.getByRole('button').click();
  await app.press('Retour');
  await app.press('Retour');
  // Two steps back lead to the reply in force. It now shows an amount received, so the reply did
  // arrive.
  await expect(modifyPage(app)).toContainText('Total perçu');

  await app.goTo('/operations');
  await openAllocation(app, ALLOCATION.incentive);
  // The earlier allocation was 962,10. From here each text has to belong to the one of 1840,35,
  // down to the address after going back.
  await expect(startPage(app)).toContainText(ALLOCATION.incentive);
  await startPage(app)
    .getByRole('button', { name: /si je ne réponds pas/ })
    .click();
  await expect(page.getByRole('dialog')).toContainText('pour votre intéressement');
  await page.keyboard.press('Escape');
  await app.press('Répondre');
  await expect(choicePage(app)).toContainText('Pour acheter des actions');
  await app.press('Retour');
  await expect(page).toHaveURL(/init\/complementary/);
});

test('a timeline leads to answering, changing and viewing, also when home had no allocations', async ({
  app,
  page,
}) => {
  const allocations = app.api('profitsharing.profitSharing');
  await allocations.fail();
  await app.enter();
  // Makes sure that home has asked for the allocations and failed, so that the timeline has to do
  // without them.
  await expect.poll(() => allocations.requests.length).toBeGreaterThan(0);
  await openTimeline(app, ALLOCATION.incentive);
  // Mended after the timeline is open and before the button that needs an allocation.
  await allocations.mend();
  await app.press('Répondre pour votre intéressement');
  await expect(startPage(app)).toContainText(ALLOCATION.incentive);

  await openTimeline(app, ALLOCATION.answered);
  await app.press(/^Modifier la réponse/);
  await expect(modifyPage(app).locator('app-bo-synthesis')).toContainText('962,10');

  // With the deadline passed, the timeline offers to view the reply instead of changing it.
  await app.switchKeeper('bonusDeadlinePassed');
  await openTimeline(app, ALLOCATION.answered);
  const replies = app.api('profitsharing.profitSharingReplies');
  await replies.fail();
  await app.press('Voir ma réponse');
  await expect(page.locator('app-bo-data-response-page')).toContainText('Réessayer');
  await replies.mend();
  await app.press('Réessayer');
  await expect(page.locator('app-bo-data-response-page app-bo-synthesis')).toContainText('962,10');
  await app.press('Retour');
  await expect(timelinePage(app)).toBeVisible();
});

test('Lucie sees her lower share, and comes back to it from her bank details', async ({ app, page }) => {
  const payouts = app.api('transaction.paymentMethods');
  await app.enter(LUCIE);
  // Fails after entering and before the card is opened, so it is the page of the lower share that
  // has to offer another try.
  await payouts.fail();
  await openAllocation(app, '€');
  const lowerShare = page.locator('app-bo-response-lowershare-page');
  await expect(lowerShare).toContainText('versé en entier');
  await lowerShare.getByRole('button', { name: 'Réessayer' }).waitFor();
  await payouts.mend();
  await app.press('Réessayer');
  await expect(lowerShare.locator('app-payment-methods')).toContainText('Indiquer mes coordonnées bancaires');
  await app.isReadable();

  await lowerShare.getByText('Indiquer mes coordonnées bancaires').click();
  await page.getByTestId('iban').fill('FR7630006000011234567890189');
  await app.press('Recevoir mon code de sécurité');
  // Fails again just before the code is confirmed, so the new bank details are saved but the
  // payment methods cannot be read back.
  await payouts.fail();
  await confirmCode(app);
  await lowerShare.getByRole('button', { name: 'Réessayer' }).waitFor();
  // The earlier request for bank details may not stay on screen next to the error.
  await expect(lowerShare.locator('app-payment-methods')).toHaveCount(0);
  await payouts.mend();
  await app.press('Réessayer');
  // The page ends with the last digits of the account typed above.
  await expect(lowerShare).toContainText(/compte bancaire est enregistré.*0 189/s);
});
