/*
 * Follows replies from the card to the ending, and checks the amounts, the messages and what is
 * posted. The placement helpers fill plans and funds, openRecap moves on once nothing is left to
 * place, and sendReply waits for the confirmation. Each test starts its own session, but inside a
 * test the entries carry over from one screen to the next, so the order of the steps matters. The
 * expected figures follow from the allocation's amount, and must be worked out again if that
 * amount changes.
 */
import { expect, test } from '../support';
import { GEORGES } from '../support/employees';
import {
  chooseUnit,
  continueOn,
  FUND,
  fundPage,
  keepAmounts,
  openFunds,
  placementPage,
  placeOn,
  PLAN,
  split,
  splitPage,
  typeAmounts,
  typeSplit,
  withoutAdvice,
} from './placement';
import { endingPage, openRecap, recapPage, sendButton, sendReply, simulateTax } from './recap';
import { ALLOCATION, allocationCard, openReply } from './reply';

test('a bonus is invested over two plans, to the cent, and sent once', async ({ app, page }) => {
  const post = app.api('profitsharing.postProfitSharing', 'POST');
  await withoutAdvice(app);
  await app.enter();
  await openReply(app, ALLOCATION.supplement, 'Je place');
  await openFunds(app, PLAN.interCompany);
  await typeAmounts(app, { [FUND.money]: '490' });
  // This plan takes 40 % of the bonus: 1234,56 × 0,40 = 493,82 once rounded. The s flag lets the
  // dot run over line breaks between the two parts of the message.
  await expect(fundPage(app)).toContainText(/exactement 493,82.*à corriger\s:\sQuillane Monétaire/s);
  await typeAmounts(app, { [FUND.money]: '493,82' });
  await keepAmounts(app);
  await placeOn(app, PLAN.company, { [FUND.bonds]: '740,73' });
  // 493,82 + 740,73 = 1234,55, so one cent is still to be placed and there is no way on. With
  // 740,74 the sum is exact.
  await expect(continueOn(placementPage(app))).toHaveCount(0);
  await placeOn(app, PLAN.company, { [FUND.bonds]: '740,74' });
  await openRecap(app);
  await expect(recapPage(app)).toContainText(/Total placé\s+net\s*1\s234,56/);

  await app.press('Fermer');
  // Nothing is typed again after this, so the reply sent below is the one kept when the recap was
  // closed.
  await app.press('Reprendre ma réponse');
  await post.fail(500, { times: 1 });
  await sendButton(app).click();
  await app.press('J’ai compris');
  // The first attempt failed and this one is a double click. Two requests in all therefore mean
  // that the second click sent nothing.
  await app.sendWithoutScripts(async () => {
    await sendButton(app).dblclick();
    await expect(endingPage(app)).toContainText('Votre réponse est enregistrée');
  });
  expect(post.requests).toHaveLength(2);

  // Going back from the ending must lead home, not to a recap that could be sent again.
  await page.goBack();
  await expect(page).toHaveURL('/saving');
  await expect(allocationCard(app, ALLOCATION.supplement)).toContainText('Vous placez tout');
});

test('a split follows the tax simulation, names the plan it breaks, and is sent in percent', async ({
  app,
}) => {
  await withoutAdvice(app);
  await app.enter();
  await openReply(app, ALLOCATION.supplement, 'Je place et je perçois');
  // typeSplit stays on the split page, where the estimate can be read, while split below goes on
  // to the placement.
  await typeSplit(app, '300');
  await expect(splitPage(app)).toContainText(/revenu estimé\s:\s33,00/);
  // The estimate for 300 goes from 33,00, which is 11 %, to 90,00, which is 30 %.
  await simulateTax(app, splitPage(app), '120000', '2,5');
  await expect(splitPage(app)).toContainText(/revenu estimé\s:\s90,00/);
  await split(app, '300');
  // 1234,56 − 300 leaves 934,56 to place, and 40 % of it is 373,82.
  await placeOn(app, PLAN.interCompany, { [FUND.money]: '373,82' });
  await app.press('Retour');
  // Receiving 200 leaves 1034,56, whose 40 % is 413,82. The 373,82 typed before no longer fits,
  // and the placement has to say so.
  await split(app, '200');
  await expect(placementPage(app)).toContainText('nouvelle répartition');

  await app.press('Retour');
  await chooseUnit(app, splitPage(app), '%');
  // From here the figures are percentages: 40 received leaves 60 to place.
  await split(app, '40');
  await placeOn(app, PLAN.company, { [FUND.money]: '60' });
  await openRecap(app);
  await expect(recapPage(app)).toContainText(
    /Total placé\s+net\s*60\s%.*Total perçu\s+avant impôt\s*40\s%.*se déclare en/s,
  );
  await sendReply(app);
});

test('shares are bought by the piece, once their terms are accepted', async ({ app, page }) => {
  await withoutAdvice(app);
  await app.enter();
  await openReply(app, ALLOCATION.incentive, 'Je place');
  await openFunds(app, PLAN.company);
  // A share costs 20,40, so 50 is no whole number of shares and the nearest amount is two of them,
  // 40,80. Below, 61,20 buys three, and 61,20 + 1779,15 makes the full 1840,35.
  await typeAmounts(app, { [FUND.company]: '50' });
  await expect(fundPage(app).getByText('le plus proche')).toContainText('40,80');
  await typeAmounts(app, { [FUND.company]: '61,20', [FUND.money]: '1779,15' });
  await keepAmounts(app);
  // Her other plan offers shares too.
  await expect(placementPage(app).getByText('estimé sur les actions')).toHaveCount(1);
  await openRecap(app);
  await expect(sendButton(app)).toBeDisabled();
  await app.press('Lire les conditions de l’opération');
  // evaluate reads the page once, so the poll repeats it until the document has been handed to the
  // phone.
  await expect.poll(() => page.evaluate(() => window.simulatedPhone?.handedOver.files.length)).toBe(1);
  await recapPage(app).getByText('J’ai lu et j’accepte').click();
  await sendReply(app);
  // The handle is asked for after the sending and still lists the request. The body carries the
  // number of shares, 61,20 / 20,40 = 3, not their price.
  expect(app.api('profitsharing.postProfitSharing', 'POST').requests[0]?.postData()).toMatch(
    /[sS]hares":3\b/,
  );
});

test('Georges is invited to give on home and after a reply, and a message blocks one recap', async ({
  app,
  page,
}) => {
  const invitation = page.getByRole('dialog').filter({ hasText: 'Envie de soutenir une cause' });
  await app.enter(GEORGES);
  await openReply(app, /2\s150,00/, 'Je perçois');
  await expect(recapPage(app).locator('app-alerts')).toBeVisible();
  await expect(recapPage(app).locator('app-bo-synthesis')).toBeHidden();
  await expect(sendButton(app)).toBeDisabled();

  // The key is removed before leaving the recap, because the invitation is expected again as soon
  // as the reply is quitted.
  await page.evaluate(() => sessionStorage.removeItem('donlumo_dialog'));
  await app.press('Fermer');
  await app.press('Quitter');
  await invitation.getByRole('button', { name: 'Retour' }).click();
  // The dialog has to be gone before the next card is used.
  await expect(invitation).toHaveCount(0);

  await openReply(app, /480,00/, 'Je perçois');
  await sendReply(app);
  await invitation.getByRole('button', { name: 'Découvrir la fondation' }).click();
  await expect(app.identity.getByText('Faire un don')).toBeVisible();
});
