/*
 * Plays the redemption course while chosen API calls are refused or kept waiting, and checks what
 * stays on the page. The tests share no state: each one enters the app anew and walks to its step
 * with the helpers of the neighbouring modules. A failure or a hold has to be armed before the
 * press that sets off the call. Where a call must be in flight, the test awaits `reached`, acts,
 * then calls `release`. The last two tests arm nothing, and click two cards within one script
 * instead.
 */
import dayjs from 'dayjs';
import { expect, GEORGES, test } from '../support';
import { isAt, placeCards } from './placement';
import { documentBlock, openBlockedChoice, openCase, sendFiles, typeDate } from './release';
import {
  answerExclusion,
  completeRecap,
  openRedemption,
  openRedemptionHome,
  startAvailable,
  submitRecap,
} from './road';

const ALL = 'Toute mon épargne disponible';
const SUBMIT = 'Valider ma demande';

test('payout methods that fail to reload stay, and say nothing once the demand is recorded', async ({
  app,
  page,
}) => {
  const methods = app.api('transaction.paymentMethods');
  await app.enter();
  await openRedemptionHome(app);
  // The methods must have arrived once before the failure is armed. Otherwise the refusal would
  // hit the first load, and there would be nothing on display to keep.
  await app.isAnswered('transaction.paymentMethods');
  await startAvailable(app);
  await methods.fail();
  await app.press(ALL);
  await expect(page.getByText('***7 843')).toBeVisible();
  // `toBeHidden` passes at once on a page where the notice has not appeared yet, so the app must
  // first come to rest.
  await app.isAtRest();
  await expect(app.notice).toBeHidden();

  await app.press('Retour');
  // This reload stays pending through the whole submission: `submitRecap` returns only once the
  // ending is shown, and the release comes after it.
  const late = await methods.hold();
  await app.press(ALL);
  await late.reached;
  await submitRecap(app);
  late.release();
  await app.isAtRest();
  await expect(app.notice).toBeHidden();
});

test('without any payout method the recap waits, and can load them again', async ({ app, page }) => {
  const methods = app.api('transaction.paymentMethods');
  // Holds the load that the home page would otherwise finish, so the recap opens with no method
  // known.
  const early = await methods.hold({ times: 1 });
  await app.enter();
  await openRedemptionHome(app);
  await startAvailable(app);
  // Three loads play a part: the first is held, the second is refused here, and the one behind
  // "Réessayer" gets through because the failure counts for one call only.
  await methods.fail(500, { times: 1 });
  await app.press(ALL);
  await expect(page.getByRole('button', { name: SUBMIT })).toBeDisabled();
  await app.press('Réessayer');
  await expect(page.getByText('***7 843')).toBeVisible();
  // The first answer now comes in after the newer one, and the demand must still go through.
  early.release();
  await submitRecap(app);
});

test('savings that fail to load disturb nobody who has left', async ({ app, page }) => {
  const savings = app.api('redemption.redeemableSavings');
  await app.enter();
  await openRedemptionHome(app);
  // Both settings bear on the same call: the hold decides when it is answered, the failure how.
  await savings.fail();
  const late = await savings.hold();
  await app.press(/^Mon épargne disponible/);
  // Without this wait, the page could be left before the call has started, and nothing would be
  // left to fail late.
  await late.reached;
  await app.press('Retour');
  await expect(page).toHaveURL('/operations');
  late.release();
  await app.isAtRest();
  await expect(app.notice).toBeHidden();
});

test('an eligibility that fails to load keeps what was entered', async ({ app, page }) => {
  await app.enter();
  await openCase(app, 'Résidence principale', 'Achat de la résidence principale');
  await app.press('Continuer');
  await typeDate(app, dayjs().subtract(1, 'month'));
  await page.getByTestId('personal-contribution').fill('12000');
  await app.api('redemption.redeemableSavings').fail(500, { times: 1 });
  await app.press('Calculer mon épargne éligible');
  await app.notice.getByRole('button').click();
  // Neither the date nor the contribution is typed again, so reaching the results relies on what
  // the form has kept.
  await app.press('Calculer mon épargne éligible');
  await expect(page).toHaveURL('/redemption/blocked/eligible/results');
});

test('a demand that fails can be sent again', async ({ app }) => {
  await app.enter();
  await openRedemptionHome(app);
  await startAvailable(app);
  await app.press(ALL);
  await completeRecap(app);
  // Armed once the recap is complete, for one POST only. `submitRecap` would not fit here, since
  // it expects the ending right after its first press.
  await app.api('redemption.redemptionDemands', 'POST').fail(500, { times: 1 });
  await app.press(SUBMIT);
  await app.notice.getByRole('button').click();
  await app.press(SUBMIT);
  await expect(app.heading('Demande enregistrée')).toBeVisible();
});

test('documents that fail to arrive can be sent again', async ({ app, page }) => {
  await app.enter(GEORGES);
  await openRedemption(app);
  await app.press('Renvoyer mes justificatifs');
  // Being visible is not enough: the hint must lie within the screen, without any scrolling by the
  // test.
  await expect(page.getByText('puis appuyez sur')).toBeInViewport();
  await sendFiles(documentBlock(app, 'Le certificat de travail'), 'certificat.pdf');
  // The demand exists already, so its documents go with a PATCH. The second press comes without
  // sending the file to the block again.
  await app.api('redemption.redemptionDemands/:demandId', 'PATCH').fail(500, { times: 1 });
  await app.press('Compléter ma demande');
  await app.notice.getByRole('button').click();
  await app.press('Compléter ma demande');
  await expect(page.getByText('Nous avons bien reçu vos justificatifs')).toBeVisible();
});

test('a demand on its way is not sent again, whatever is pressed', async ({ app, page }) => {
  const demands = app.api('redemption.redemptionDemands', 'POST');
  await app.enter();
  await openRedemptionHome(app);
  await startAvailable(app);
  await app.press(ALL);
  await completeRecap(app);
  // The POST stays unanswered while the button is clicked twice, the recap left and opened again,
  // and the course closed.
  const held = await demands.hold();
  await page.getByRole('button', { name: SUBMIT }).dblclick();
  await held.reached;
  await app.press('Retour');
  await app.press(ALL);
  await expect(app.heading('Vérifiez votre demande')).toBeVisible();
  await expect(page.getByRole('button', { name: SUBMIT })).toBeDisabled();
  await app.press('Fermer');
  await expect(app.notice, 'it can no longer be given up').toBeHidden();
  held.release();
  await expect(app.heading('Demande enregistrée')).toBeVisible();
  // Counted after the ending, when a second demand from the double click or from the reopened
  // recap would have been seen.
  expect(demands.requests).toHaveLength(1);
});

test('whoever has left while a lost demand is looked for is not called back', async ({ app, page }) => {
  await app.enter();
  await openRedemptionHome(app);
  await startAvailable(app);
  await app.press(ALL);
  await completeRecap(app);
  // The request really goes through with `route.fetch()`, and only its answer is replaced by a
  // 504: the demand is recorded, but the app cannot know it. The pattern ends at
  // `redemptionDemands`, so the search under `/CURRENT` does not pass here.
  await page.route('**/redemptionDemands', async (route) => {
    await route.fetch();
    await route.fulfill({ status: 504 });
  });
  const search = await app.api('redemption.redemptionDemands/CURRENT').hold({ times: 1 });
  await app.press(SUBMIT);
  await app.notice.getByRole('button').click();
  // The search must be under way before the page is left, or its late answer would have nobody to
  // call back.
  await search.reached;
  await app.goTo('/help');
  search.release();
  await app.isAtRest();
  await expect(page).toHaveURL('/help');
  // The demand shows up on a new entry, which proves that it was recorded in spite of the 504.
  await openRedemption(app);
  await expect(page.getByText('le retrait de toute votre épargne disponible')).toBeVisible();
});

test('a part that is chosen right after everything starts empty', async ({ app, page }) => {
  await app.enter();
  await openBlockedChoice(app);
  await answerExclusion(app, 'exclude');
  await expect(page.getByRole('button', { name: /^Une partie de mon épargne/ })).toBeVisible();
  // Both clicks run in one script, with no wait between them, whereas two Playwright clicks would
  // each wait for a page ready to be pressed. A card that is not found is skipped silently, hence
  // the check just before. `checkVisibility` passes over cards of the same name on hidden pages.
  await page.evaluate(() => {
    const cards = [...document.querySelectorAll<HTMLElement>('app-redemption-choice-card')];
    for (const name of ['Tout, épargne disponible comprise', 'Une partie de mon épargne'])
      cards.find((card) => card.checkVisibility() && card.textContent.includes(name))?.click();
  });
  await isAt(app, 'product');
  // The count of the first plan must start at 0, although "everything" was pressed just before.
  await expect(placeCards(app).first()).toContainText(/choisis\s*0\//);
});

test('of two cards pressed in a row, the first one opens its course', async ({ app, page }) => {
  await app.enter();
  await openRedemptionHome(app);
  // The blocked card is clicked first, so the next presses, on a family and its case, can succeed
  // only if the second click did not take over.
  await page.evaluate(() => {
    for (const card of ['blocked', 'available'])
      document.querySelector<HTMLElement>(`[data-testid=${card}-savings-card]`)?.click();
  });
  await app.press('Résidence principale');
  await app.press('Achat de la résidence principale');
  await expect(page).toHaveURL('/redemption/blocked/release/recap');
});
