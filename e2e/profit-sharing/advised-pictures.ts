/*
 * Takes pictures of the advised placement, from the choice of a plan to an interrupted signature,
 * and of the donation form with its explanations. The first test is one long path: each press
 * opens the page that the next picture shows, so a step cannot be left out or moved. Most of its
 * pictures go through a local helper that also checks legibility and large text. Amounts add up to
 * the whole allocation where the path has to go on.
 */
import { expect, test } from '../support';
import { adviceAmount, advicePage, consent, placeAdvised } from './advised';
import { continueOn, fundPage, placementPage, PLAN } from './placement';
import { ALLOCATION, openReply } from './reply';

test('the advised placement', async ({ app, page }) => {
  // Waits for a text of the new page before the picture and the two checks. The last match is
  // taken because an expectation on a locator with several matches fails.
  const show = async (name: string, text: string) => {
    await expect(page.getByText(text).last()).toBeVisible();
    await app.picture(name);
    await app.isReadable();
    await app.fitsLargeText();
  };
  await app.enter();
  await openReply(app, ALLOCATION.supplement, 'Je place');
  await placementPage(app).getByRole('button', { name: PLAN.company }).click();
  await show('choice', 'Obtenir un conseil');
  await app.press('Obtenir un conseil');
  await show('onboarding', 'en trois étapes');
  await continueOn(advicePage(app, 'onboarding')).click();
  await show('summary', 'Modifier mon projet');
  await app.press('Modifier mon projet');
  await advicePage(app, 'project').getByText('Préparer un achat').click();
  await show('aim', 'Question 1/2');
  await app.press('Question suivante');
  await advicePage(app, 'project').getByRole('textbox').fill('8');
  await show('horizon', 'Question 2/2');
  await app.press('Voir le conseil');
  // Typed for the picture only. The helper below replaces it with 1234,56, the whole allocation,
  // which leaves nothing to place before going on to the consents.
  await adviceAmount(app).fill('400,10');
  await show('advice', 'Les fonds conseillés');
  await placeAdvised(app, '1234,56');
  await continueOn(placementPage(app)).click();
  await consent(app, 'J’autorise');
  await consent(app, 'Je confirme');
  await app.press('Voir les informations transmises');
  await show('consent', 'Adresse postale');
  await continueOn(advicePage(app, 'consent-and-sign')).click();
  await app.press(/^Signer$/);
  // Closing the browser without signing is what brings up the interrupted state.
  await page.locator('.in-app-browser[open]').getByRole('button', { name: 'Fermer' }).click();
  await show('interrupted', 'Signature électronique interrompue');
});

test('the donation', async ({ app, page }) => {
  await app.enter();
  await openReply(app, ALLOCATION.supplement, 'Je place');
  await placementPage(app).getByRole('button', { name: 'Don à une association' }).click();
  await fundPage(app).getByRole('textbox').first().fill('20');
  await app.picture('form');
  await app.fitsLargeText();
  await page.getByRole('button', { name: 'Découvrir l’association' }).first().click();
  await expect(page.getByRole('dialog').locator('.cms-text')).toBeVisible();
  await app.picture('charity');
  await app.press('Fermer');
  // The page is left only once the dialog has gone.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await app.goTo('/operations/profit-sharing/response/donation-info');
  await expect(app.heading('Un exemple')).toBeVisible();
  await app.picture('explanation');
  await app.isReadable();
  await app.fitsLargeText();
});
