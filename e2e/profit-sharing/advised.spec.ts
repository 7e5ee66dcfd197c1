/*
 * Plays the advised placement to its end: for a person with an investor profile, for one who must
 * first answer the questionnaire, and for one whose profile fails to load. The first test splits
 * one allocation over two plans, so each amount depends on what the former plan left. It then
 * signs for both together, after one signature broken off. Double presses and requests that fail
 * once run along the way, and the requests received are checked for number and content.
 */
import { Questionnaire } from '../advice/questionnaire';
import { expect, INES, test } from '../support';
import { adviceAmount, advicePage, askAdvice, consent, placeAdvised } from './advised';
import { chooseUnit, continueOn, fundPage, openFunds, placementPage, PLAN } from './placement';
import { ALLOCATION, openReply } from './reply';

test('Camille takes advice on two plans, signs for both and replies', async ({ app, page }) => {
  // The clock must be replaced before the page starts its timers, so that fastForward below can
  // act on them.
  await page.clock.install();
  await app.enter();
  await openReply(app, ALLOCATION.supplement, 'Je place');
  // Advised orders are euros: in percent the plan opens its funds.
  await chooseUnit(app, placementPage(app), '%');
  await openFunds(app, PLAN.company);
  await app.press('Retour');
  await expect(fundPage(app)).toHaveCount(0);
  await chooseUnit(app, placementPage(app), '€');

  await askAdvice(app, PLAN.company);
  await app.api('advice.advice', 'POST').fail(500, { times: 1 });
  await app.press('Voir le conseil');
  await app.press('J’ai compris');
  await app.press('Réessayer');
  await placeAdvised(app, '400,10');
  // 1234,56 less the 400,10 just placed leaves 834,46.
  await expect(placementPage(app).getByRole('status')).toContainText('834,46');
  // The helper double-clicks its button, so a single request shows that the second click ordered
  // nothing.
  expect(app.api('advice.profitSharingAdvisedOrders', 'POST').requests).toHaveLength(1);

  await askAdvice(app, PLAN.retirement);
  await continueOn(advicePage(app, 'summary')).click();
  await expect(page.getByRole('radio')).toHaveCount(3);
  await page.getByText('Préparer ma retraite').click();
  await app.press('Question suivante');
  const horizon = advicePage(app, 'project').getByRole('textbox');
  // One year above the limit of 45, to bring up the message; 25 then replaces it and is accepted.
  await horizon.fill('46');
  await expect(page.getByText('La valeur maximale est 45')).toBeVisible();
  await horizon.fill('25');
  await horizon.press('Enter');
  // One cent more than the 834,46 left: the excess shown is 0,01 and the button stays disabled
  // until the helper types the right amount.
  await adviceAmount(app).fill('834,47');
  await expect(page.getByText('Montant dépassé de 0,01')).toBeVisible();
  await expect(page.getByTestId('with-advice-button')).toBeDisabled();
  await app.isReadable();
  await placeAdvised(app, '834,46');

  const sign = continueOn(advicePage(app, 'consent-and-sign'));
  // Goes from the placement page to the signature. It runs twice, because declining to sign leads
  // back to the placement page and the consents have to be given again. The check between them
  // shows that one consent is not enough.
  const giveConsents = async () => {
    await continueOn(placementPage(app)).click();
    await consent(app, 'J’autorise');
    await expect(sign).toBeDisabled();
    await consent(app, 'Je confirme');
    await sign.click();
    await app.press(/^Signer$/);
  };
  await giveConsents();
  await page.locator('.in-app-browser[open]').getByRole('button', { name: 'Fermer' }).click();
  await expect(app.heading('Signature électronique interrompue')).toHaveCount(1);
  await app.press('Ne pas signer');
  await expect(advicePage(app, 'consent-and-sign')).toHaveCount(0);

  await giveConsents();
  await app.identity.getByText('Signer', { exact: true }).click();
  await expect(app.heading('Signature électronique terminée')).toBeVisible();
  // Moves the page's clock on by five seconds without waiting for them.
  await page.clock.fastForward(5000);
  await app.press('Valider ma réponse');
  await expect(page.getByText('Votre réponse est enregistrée')).toBeVisible();
  // The consents were given twice, so the latest request is the one for the completed signature.
  // It holds two identifiers, one for each advised plan.
  const document = app.api('advice.agreementDocuments', 'POST').requests.at(-1);
  expect(document?.postDataJSON()).toEqual({ adviceIds: [expect.any(String), expect.any(String)] });
});

test('Inès has no profile: the questionnaire leads back into her reply', async ({ app, page }) => {
  const form = new Questionnaire(app);
  await app.enter(INES);
  // Amounts in French put a non-breaking space between the thousands, which \s matches and a plain
  // typed space would not.
  await openReply(app, /2\s000,00/, 'Je place');
  await placementPage(app).getByRole('button', { name: PLAN.company }).click();
  await app.press('Définir mon profil');
  await form.open('Ma situation');
  await form.type('children', '0');
  await form.next.click();
  await form.type('dependants', '0');
  await form.next.click();
  await form.choose('Une petite part');
  await form.next.click();
  await form.type('since', '01/03/2015');
  await form.next.click();
  for (const answer of ['Aucun', 'J’attends']) {
    await form.choose(answer);
    await form.next.click();
  }
  await form.choose('Gagner plus');
  await app.press('Découvrir mon profil');
  await expect(advicePage(app, 'summary').getByRole('heading', { name: 'Dynamique' })).toBeVisible();

  // Going back from the summary skips the questions just answered: first the onboarding, then the
  // placement page with advice now on offer.
  await app.press('Retour');
  await expect(page).toHaveURL(/bo-advice-onboarding$/);
  await app.press('Retour');
  await expect(page.getByRole('button', { name: 'Obtenir un conseil' })).toBeVisible();
});

test('advice is offered once the investor profile is known', async ({ app }) => {
  const profile = app.api('advice.explicitInvestorProfiles/CURRENT', 'GET');
  await app.enter();
  // Without a number of times the failure lasts until mend is called, so the retry can succeed
  // only after it.
  await profile.fail();
  await openReply(app, ALLOCATION.supplement, 'Je place');
  await placementPage(app).getByRole('button', { name: PLAN.company }).first().click();
  await expect(app.page.getByRole('button', { name: 'Réessayer' })).toBeVisible();
  await app.isReadable();
  await profile.mend();
  await app.press('Réessayer');
  await expect(app.page.getByRole('button', { name: 'Obtenir un conseil' })).toBeVisible();
});
