/*
 * Tests the whole life of a reply that turns days off into savings: typing days, splitting them
 * over plans in percent, euros or days, sending, reopening, changing and deleting. Most steps come
 * from the helpers in steps.ts, which wait for the page they lead to, so the tests mainly hold the
 * sums and the edge cases. Requests are watched, failed or cut off through app.api, and what was
 * posted is compared with what was typed. The keeper's state carries on within a test, so later
 * parts build on the reply that earlier parts sent or deleted.
 */
import { acceptConditions, chooseMode, typeRetirementDate } from '../funds/scheme-screen';
import { cardsOf, HISTORY, openHistory, openTransaction } from '../history/history-list';
import { menuOf, openOperations } from '../operations/tab';
import { expect, HUGO, INES, LUCIE, test } from '../support';
import {
  chooseDays,
  chooseUnit,
  confirmShares,
  continueButton,
  DAYS_STEP,
  daysCard,
  daysPage,
  openDaysCard,
  openPlan,
  optionsPage,
  place,
  pressBack,
  recapOf,
  REPLIES,
  sendReply,
  splitPage,
  typeDays,
  typeShare,
} from './steps';

/**
 * The space at the end matters: without it the PER pattern would also match the PERU plan.
 */
const [PEE, PER] = [/^PEE /, /^PER /];
const FUND = 'Équilibre';
const IN_HISTORY = /Épargne-temps/;
const CHANGE = 'Modifier mon placement';

test('days are split in percent, sent once, and become savings', async ({ app, page }) => {
  // Until the bonus in April, the employer would still add to the company plan.
  await app.tellKeeper('use-up-contribution');
  await app.enter();
  await openDaysCard(app);
  await chooseDays(app, { RTT: '2,5', ancienneté: '0,5' });
  await place(app, PEE, FUND, '100');

  // Going back and on again with nothing typed leaves the 3 days as they were, so the 100 % on the
  // PEE must still stand and allow going on.
  await pressBack(app);
  await chooseDays(app);
  await expect(continueButton(app), 'the same days keep their split').toBeVisible();
  await pressBack(app);
  await app.isReadable();
  await app.fitsLargeText();
  // The days can still change while the split loads.
  const open = await page.getByRole('button', { name: /^Répartir \d/ }).elementHandle();
  // Both clicks run in one call inside the browser, first the one that opens the split, then the
  // half day more. Clicked one after the other from the test, the second could come too late. The
  // 3 days become 3.5, so the earlier split no longer holds and 100 % is left to place.
  await page
    .getByRole('button', { name: 'Une demi-journée de plus : Congés d’ancienneté' })
    .evaluate(
      (more: HTMLElement, first) => [first, more].forEach((one) => (one as HTMLElement).click()),
      open,
    );
  await expect(splitPage(app).getByRole('status')).toContainText(/Reste à placer\s: 100\s%/);

  await place(app, PER, FUND, '60');
  await expect(splitPage(app)).toContainText(/Abondement brut estimé.*98,08/);
  await place(app, PEE, FUND, '40');
  await app.isReadable();
  await app.fitsLargeText();
  await continueButton(app).click();
  // 40 % of 326.93 is 130.77 and 60 % is 196.16, which add up again to the total. The bonus of
  // 98.08 is half of the 196.16 on the PER. The pattern also fixes the order: PEE before PER,
  // although the PER was filled first.
  await expect(recapOf(app)).toContainText(/326,93.*40\s%.*130,77.*60\s%.*196,16.*98,08/);

  const replies = app.api(REPLIES, 'POST');
  // The first attempt fails and leaves the user on the recap, where the same button must work
  // again once the route is mended.
  await replies.fail();
  await app.press('Valider ma demande');
  await app.notice.getByRole('button').click();
  await replies.mend();
  await app.sendWithoutScripts(async () => {
    await page.getByRole('button', { name: 'Valider ma demande' }).dblclick();
    await expect(app.heading('Félicitations')).toBeVisible();
  });
  // One request is the failed attempt, the other comes from the double click, which must not send
  // twice.
  expect(replies.requests).toHaveLength(2);
  await pressBack(app);
  await expect(daysCard(app)).toContainText(/3,5 jours, soit 326,93/);

  await app.tellKeeper('close-day');
  await openHistory(app);
  await expect(cardsOf(app, IN_HISTORY)).toHaveCount(2);
  await openTransaction(app, IN_HISTORY);
  await expect(recapOf(app)).toContainText('326,93');
  // The recap has been seen with its amount just before, so these two absences can't pass on a
  // page that is still empty. After the day is closed the reply can be read but no longer changed.
  await expect(page.getByText('Vous avez déjà répondu')).toBeHidden();
  await expect(page.getByRole('button', { name: CHANGE })).toHaveCount(0);
});

test('a split in euros or days must be whole and within limits; a chosen grid opens its plan', async ({
  app,
  page,
}) => {
  // A locator is looked up anew at each use, so it can be made before the options page exists.
  const banner = optionsPage(app).getByRole('status');
  await app.enter();
  // Without chosen days the recap leads to their choice.
  await app.goTo(`${DAYS_STEP}/recap`, DAYS_STEP);
  await chooseDays(app, { RTT: '6' });
  await chooseUnit(app, '€');
  await openPlan(app, PEE);
  // A day is worth 110.35 € here, so the 5 days that the PEE takes are 551.75 €. One cent more
  // must bring up the banner, and the exact limit must pass.
  await typeShare(app, FUND, '551,76');
  await expect(banner).toContainText(/5,0\sjours au plus sur le PEE, soit 551,75/);
  await app.isReadable();
  await typeShare(app, FUND, '551,75');
  await confirmShares(app);
  // The 6 days are worth 662.10 €. After 551.75 and 110.34 one cent is left, and that alone must
  // keep the button for going on away.
  await place(app, PER, FUND, '110,34');
  await expect(splitPage(app).getByRole('status')).toContainText('0,01');
  await expect(continueButton(app)).toHaveCount(0);

  await chooseUnit(app, 'jours');
  const managed = splitPage(app).getByRole('group', { name: /^PERU / });
  // This plan can't be opened before a retirement date and a managed grid have been chosen and the
  // conditions accepted.
  await expect(managed.getByRole('button', { name: /^PERU / })).toBeDisabled();
  await managed.getByText('Modifier').click();
  await typeRetirementDate(page, '01/06/2045');
  await chooseMode(page, 'Pilotage équilibre');
  await acceptConditions(page);
  await app.press(/^Valider$/);
  await expect(managed).toContainText('01/06/2045');
  // 5.5 of 6 days are placed, so half a day is missing until the PEE takes it.
  await place(app, /^PERU /, 'Pilotage équilibre', '5,5');
  await expect(continueButton(app)).toHaveCount(0);
  await place(app, PEE, FUND, '0,5');
  // toMatchObject wants arrays of the same length, so a share left on the PER from the split in
  // euros would fail here.
  expect(await sendReply(app)).toMatchObject({
    products: [
      { id: '1204-11', investmentOptions: [{ daysToInvest: 0.5 }] },
      { id: '1204-23', investmentOptions: [{ id: '1204-23-1', daysToInvest: 5.5 }] },
    ],
  });
});

test('all the days of a year can be placed in percent, and none beyond', async ({ app }) => {
  await app.enter(LUCIE);
  await app.goTo(DAYS_STEP);
  // Half a day above the yearly limit of 15 is only typed, not sent on, because chooseDays would
  // wait for a split that must not open.
  await typeDays(app, { RTT: '15,5' });
  await expect(daysPage(app)).toContainText(/pas placer plus de 15\sjours/);
  await chooseDays(app, { RTT: '15' });
  // 33 % and 67 % of 15 days are 4.95 and 10.05, no half or whole days, yet the posted total must
  // be exactly 15.
  await place(app, PEE, FUND, '33');
  await place(app, PER, 'Pourcentage', '67');
  expect(await sendReply(app)).toMatchObject({ totalDaysToInvest: 15 });
});

test('without a day left, the first step says why', async ({ app }) => {
  await app.enter(HUGO);
  await openDaysCard(app);
  await expect(daysPage(app)).toContainText(/Vous ne pouvez plus placer de jours.*\(PEE\)/);
  await expect(daysPage(app).getByRole('textbox')).toHaveCount(0);
});

test('a reply is reopened by a link, the card, the tab and the history, changed and deleted', async ({
  app,
  page,
}) => {
  // Expectations on a value accept a single match only, so this also holds that the user has just
  // one kind of days to fill in.
  const days = daysPage(app).getByRole('textbox');
  const recorded = app.api(`${REPLIES}/CURRENT`, 'GET');
  await app.enter(INES);
  // A link leads to the form before any page has read the reply.
  await recorded.fail();
  await app.goTo(DAYS_STEP);
  await expect(daysPage(app)).toContainText('Réessayer');
  await recorded.mend();
  await app.press('Réessayer');
  await expect(days).toHaveValue('3');

  await pressBack(app);
  await openDaysCard(app);
  await expect(recapOf(app)).toContainText(/déjà répondu.*427,50/);
  await app.press(CHANGE);
  await expect(days).toHaveValue('3');
  await chooseDays(app);
  await expect(continueButton(app), 'the recorded split stands').toBeVisible();

  // A look at the recorded reply turns modify mode on; the contribution's shortcut must turn it off.
  await app.goTo('/saving');
  await openDaysCard(app);
  await expect(recapOf(app)).toContainText('427,50');
  await app.goTo('/employer-contribution');
  await app.press('Obtenir mon abondement');
  await app.press('Je place mes jours de repos');
  // A day is worth 142.50 € here: 427.50 for the recorded 3 days, 285 for 2. So 285 places
  // everything, and the posted reply shows that the share counted as euros without a unit being
  // chosen.
  await chooseDays(app, { 'épargne-temps': '2' });
  await place(app, PEE, FUND, '285');
  expect(await sendReply(app)).toMatchObject({
    totalDaysToInvest: 2,
    products: [{ investmentOptions: [{ amount: { value: 285, currencyCode: 'EUR' } }] }],
  });
  await app.press('Fermer');

  await openOperations(app);
  await menuOf(app).getByText('Placer mes jours de repos').click();
  await expect(recapOf(app)).toContainText(/déjà répondu.*285,00/);
  await pressBack(app);

  await openHistory(app);
  await openTransaction(app, IN_HISTORY);
  await app.press('Supprimer la répartition');
  await app.notice.getByRole('button', { name: 'Annuler' }).click();
  // Cancelling must give the focus back to the button that opened the notice. The Enter that
  // follows relies on it to open the notice again.
  await expect(page.getByRole('button', { name: 'Supprimer la répartition' })).toBeFocused();
  await page.keyboard.press('Enter');
  await app.notice.getByRole('button', { name: 'Confirmer la suppression' }).click();
  await expect(daysPage(app)).toContainText('a été supprimée');
  await expect(days).toHaveValue('0');
  // The cancelled attempt must have sent nothing, so only the confirmed one is counted.
  expect(app.api(`${REPLIES}/CURRENT`, 'DELETE').requests).toHaveLength(1);
  await expect(recapOf(app), 'no recap stays below').toHaveCount(0);
  await pressBack(app);
  await expect(page).toHaveURL('/operations');
  // The message about the deletion belongs to that one visit; a fresh opening shows the empty form
  // without it.
  await openDaysCard(app);
  await expect(days).toBeVisible();
  await expect(daysPage(app)).not.toContainText('a été supprimée');

  await app.goTo(HISTORY);
  // The reply behind this address has just been deleted, so a second deletion can't succeed and
  // the user must be told.
  await app.goTo('/operation/history/cet/none/SAVED');
  await app.press('Supprimer la répartition');
  await app.notice.getByRole('button', { name: 'Confirmer la suppression' }).click();
  await expect(app.notice).toContainText(/Réessayez/);
});

test('a deletion and a reply count although their answers get lost', async ({ app }) => {
  await app.enter(INES);
  await openDaysCard(app);
  await app.api(`${REPLIES}/CURRENT`, 'DELETE').lose();
  await app.press('Supprimer la répartition');
  await app.notice.getByRole('button', { name: 'Confirmer la suppression' }).click();
  await expect(daysPage(app)).toContainText('a été supprimée');

  // After the deletion the form starts afresh, and 100 places both days, so the share is a
  // percentage here.
  await chooseDays(app, { 'épargne-temps': '2' });
  await place(app, PEE, FUND, '100');
  await continueButton(app).click();
  // Set only now, so that the reply reaches the keeper while its answer never reaches the page.
  // The notice may therefore say only that the reply is perhaps recorded.
  await app.api(REPLIES, 'POST').lose();
  await app.press('Valider ma demande');
  await expect(app.notice).toContainText('peut-être déjà enregistrée');
  await app.notice.getByRole('button').click();
  await app.goTo('/operations');
  // The card proves that the reply was counted in spite of the lost answer.
  await expect(daysCard(app)).toContainText('2 jours');
  await menuOf(app).getByText('Placer mes jours de repos').click();
  await expect(recapOf(app).last()).toContainText('déjà répondu');
});
