/*
 * Takes five employees through the investor questionnaire: a full run, a save half-way, failed
 * requests, a jump by the menu, and a profile that needs no question. Each test signs in through
 * the app fixture, works the screens through a Questionnaire built on it, and reaches a profile
 * type known beforehand. The api handles play two parts: they make an endpoint fail or wait, and
 * they record its requests for later checks. A fault or a hold is therefore set before the press
 * or step that sends the request.
 */
import { expect, GEORGES, HUGO, LUCIE, NOE, test } from '../support';
import { ENTRY, Questionnaire, QUESTIONS, RESULT } from './questionnaire';

test('Noé answers every question and sees his profile', async ({ app, page }) => {
  const form = new Questionnaire(app);
  await app.enter(NOE);
  await app.goTo('/profile');
  await app.press('Mon profil d’investisseur');
  // With nothing answered, a later topic cannot be opened. The same kind of button is checked
  // again as enabled once the full run is done.
  await expect(form.card('Mes connaissances').getByRole('button')).toBeDisabled();
  await app.isReadable();
  await form.open('Ma situation');
  // No answer has been typed yet, so there is nothing to save.
  await expect(page.getByRole('button', { name: 'Enregistrer mes réponses' })).toBeHidden();

  await form.type('children', '2');
  await form.next.click();
  // The limit depends on the answer before: after 2 children, 3 dependants are refused and the
  // message names 2 as the maximum.
  await form.type('dependants', '3');
  await expect(page.getByText('La valeur maximale est 2')).toBeVisible();
  // Enter must not get round the refused value. The next button is still there and disabled, so
  // the screen has not moved on.
  await form.field.press('Enter');
  await expect(form.next).toBeDisabled();
  await form.type('dependants', '0');
  await form.next.click();
  await form.choose('Une petite part');
  await form.next.click();

  await form.type('since', '01/03/2015');
  await expect(form.next).toBeEnabled();
  // The button has to follow the field both ways. The second date differs from the first, so the
  // request checked below proves that the latest text is sent: 02/03/2015 becomes 2015-03-02.
  await form.field.clear();
  await expect(form.next).toBeDisabled();
  await form.type('since', '02/03/2015');
  await form.next.click();

  const shares = page.getByRole('checkbox', { name: 'Les actions' });
  await form.choose('Les actions');
  await app.isReadable();
  // "Aucun" excludes the products. Choosing it disables the shares; taking it back enables them
  // but leaves them unticked, so the screen has no answer and cannot be left. The third press
  // chooses it again, and it is sent as an empty list.
  await form.choose('Aucun');
  await expect(shares).toBeDisabled();
  await form.choose('Aucun');
  await expect(shares).toBeEnabled();
  await expect(shares).not.toBeChecked();
  await expect(form.next).toBeDisabled();
  await form.choose('Aucun');
  await form.next.click();
  await form.choose('J’attends');
  await form.next.click();
  await form.choose('Gagner plus');
  await app.press('Découvrir mon profil');

  await form.endsWith('Dynamique');
  // Read after the result page has appeared, when the save has been sent. The values stand in the
  // order of the questions, and the list must have exactly these seven items.
  const [save] = app.api('advice.explicitInvestorProfiles', 'POST').requests;
  expect(save?.postDataJSON()).toMatchObject({
    items: [2, 0, 'LITTLE', '2015-03-02', [], 'WAIT', 'GAIN'].map((value) => ({ value })),
  });
  await app.isReadable();
  await app.fitsLargeText();
  // Held before going back, so that the load of the questions stays open while he types on the
  // reopened screen.
  const late = await app.api('advice.questions').hold();
  await app.press('Retour');
  await expect(page).toHaveURL(ENTRY);
  await expect(page.locator('app-investor-profile-banner-component')).toContainText('Dynamique');
  await expect(form.card('Mon rapport au risque').getByRole('button')).toBeEnabled();
  await app.fitsLargeText();
  await form.open('Ma situation');
  await form.type('children', '1');
  late.release();
  await app.isAtRest();
  // The stored answer is 2 and he has typed 1 since. If the released load overwrote the form, the
  // field would show 2 again.
  await expect(form.field, 'no late load replaces what was typed').toHaveValue('1');
});

test('Noé saves half-way, and goes on by keyboard after signing in again', async ({ app, page }) => {
  const form = new Questionnaire(app);
  await app.enter(NOE);
  await app.goTo(ENTRY);
  await form.open('Ma situation');
  await form.type('children', '0');
  await app.press('Enregistrer mes réponses');
  // One of the topic's three questions is answered: 1 / 3 gives 33%.
  await expect(form.card('Ma situation').getByRole('img', { name: '33%' })).toBeVisible();

  // Signing in again means that the 33% checked next comes from what was saved, not from what the
  // page remembered.
  await app.enter(NOE);
  await app.goTo(ENTRY);
  await expect(form.card('Ma situation').getByRole('img', { name: '33%' })).toBeVisible();
  await form.open('Ma situation');
  // The topic opens at the first question without an answer. type() checks the heading, so landing
  // on the children again would fail here.
  await form.type('dependants', '0');
  await page.keyboard.press('Enter');
  // The last screen names its button differently, so one locator covers both names.
  const submit = page.getByRole('button', { name: /Question suivante|Découvrir mon profil/ });
  // A space picks the choice that the first Tab reaches. The field tabs counts the further Tabs
  // from there to the button; it is 0 for the date, where Enter is pressed in the text field
  // itself.
  const screens = [
    { question: QUESTIONS.share, answer: ' ', tabs: 1 },
    { question: QUESTIONS.since, answer: '01/03/2015', tabs: 0 },
    { question: QUESTIONS.products, answer: ' ', tabs: 2 },
    { question: QUESTIONS.loss, answer: ' ', tabs: 1 },
    { question: QUESTIONS.wish, answer: ' ', tabs: 1 },
  ];
  for (const { question, answer, tabs } of screens) {
    // Focus on the new heading shows that the screen has changed. Without this wait the keys could
    // still go to the screen before.
    await expect(app.heading(question)).toBeFocused();
    await page.keyboard.press('Tab');
    await page.keyboard.type(answer);
    // A disabled button takes no focus, so tabbing before it is enabled would miss it.
    await expect(submit).toBeEnabled();
    for (let tab = 0; tab < tabs; tab++) await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
  }
  await form.endsWith('Prudent');
});

test('a failed save keeps Camille’s answer, and she gets another type', async ({ app, page }) => {
  const form = new Questionnaire(app);
  await app.enter();
  await app.goTo(ENTRY);
  await expect(app.heading('Équilibré')).toBeVisible();
  await form.open('Mon rapport au risque');
  await form.choose('J’en profite');
  // Fails a single time: the answer has to survive the notice, and the later press must go
  // through.
  await app.api('advice.explicitInvestorProfiles', 'POST').fail(500, { times: 1 });
  await app.press('Enregistrer mes réponses');
  await app.notice.getByRole('button').click();
  await expect(page.getByRole('radio', { name: 'J’en profite' })).toBeChecked();
  await app.fitsLargeText();
  // This screen and the one after it already hold answers, so she can go to the end without
  // choosing again.
  await form.pass('loss');
  await app.press('Découvrir mon profil');
  await form.endsWith('Dynamique');
  // One computation is expected for the whole test, the failed save included.
  expect(app.api('advice.explicitInvestorProfileComputations').requests).toHaveLength(1);
});

test('Hugo is asked the question that he skipped by the menu', async ({ app }) => {
  const form = new Questionnaire(app);
  await app.enter(HUGO);
  await app.goTo(ENTRY);
  await form.open('Mes connaissances');
  // Leaves the question about the date without an answer, which the end of the run must notice.
  await form.jumpTo('Mon rapport au risque');
  await expect(app.heading(QUESTIONS.loss)).toBeFocused();
  await form.pass('loss');
  await form.choose('Ne jamais perdre');
  await app.press('Découvrir mon profil');
  // Instead of the profile, the last button leads back to the skipped question.
  await expect(app.heading(QUESTIONS.since)).toBeFocused();
  await form.type('since', '01/03/2015');
  await form.pass('since');
  await form.isAt('products');
  // isEnabled() reads the state once, whereas toBeEnabled() would retry and hide a short delay.
  // The isAt() before it makes sure that the button read belongs to the new screen.
  expect(await form.next.isEnabled(), 'a screen with an answer can be left at once').toBe(true);
  await form.pass('products', 'loss');
  await app.press('Découvrir mon profil');
  await form.endsWith('Modéré');
});

test('Lucie gets her profile without a question', async ({ app, page }) => {
  await app.enter(LUCIE);
  // Going straight to the result, with no questionnaire finished in this session, ends at the
  // entry page.
  await page.evaluate((address) => window.pageStack?.forward(address), RESULT);
  await expect(page).toHaveURL(ENTRY);
  await app.press('Mettre à jour mon profil');
  await new Questionnaire(app).endsWith('Dynamique');
});

test('Georges gets past failing loads to his earlier type', async ({ app, page }) => {
  await app.enter(GEORGES);
  await app.goTo('/profile');
  // Both loads fail once. After the retry and the notice he is back at his profile page, and the
  // second visit loads normally.
  await app.api('advice.explicitInvestorProfiles/CURRENT').fail(500, { times: 1 });
  await app.api('advice.questions').fail(500, { times: 1 });
  await app.press('Mon profil d’investisseur');
  await expect(app.heading('Pourquoi définir votre profil')).toBeVisible();
  await app.press('Réessayer');
  await app.notice.getByRole('button').click();
  await expect(page).toHaveURL('/profile');
  await app.press('Mon profil d’investisseur');
  await expect(app.heading('Prudent')).toBeVisible();
  await expect(page.getByText('Vos réponses sont-elles à jour')).toBeVisible();
  // One full picture for each of the three topics.
  await expect(page.getByRole('img', { name: '100%' })).toHaveCount(3);
});
