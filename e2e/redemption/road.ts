import { expect } from '../support';
import type { App } from '../support/app';

/** From any tab to the entry page, which shows the demand in progress or leads on. */
export async function openRedemption(app: App): Promise<void> {
  await app.goTo('/operations');
  await app.press('Retirer mon épargne');
}

/** For an employee without a demand in progress. */
export async function openRedemptionHome(app: App): Promise<void> {
  await openRedemption(app);
  await expect(app.heading('Que voulez-vous retirer')).toBeVisible();
}

/** From the home page to the choice, for savings that are all the keeper's. */
export async function startAvailable(app: App): Promise<void> {
  await app.press(/^Mon épargne disponible/);
  await expect(app.page).toHaveURL('/redemption/available/choice');
}

/** From the home page to the families of cases. */
export async function startBlocked(app: App): Promise<void> {
  await app.press(/^Mon épargne bloquée/);
  await expect(app.page).toHaveURL('/redemption/blocked/release-family');
}

/** On the choice of the blocked course, where Camille's savings hold payments that she deducted from her taxes. */
export async function answerExclusion(app: App, answer: 'exclude' | 'include'): Promise<void> {
  await app.page.getByText(answer === 'exclude' ? 'Oui, je laisse' : 'Non, j’inclus').click();
}

/** From the choice to the mode choice, and on to a placement if one is named. */
export async function choosePart(app: App, mode?: 'Un seul montant' | 'Fonds par fonds'): Promise<void> {
  await app.press(/^Une partie de mon épargne/);
  await expect(app.heading('Comment voulez-vous indiquer le montant')).toBeVisible();
  if (mode) await app.press(mode);
}

/** On the recap: ticks every confirmation, and gives the social security number where it is asked. */
export async function completeRecap(app: App): Promise<void> {
  await expect(app.heading('Vérifiez votre demande')).toBeVisible();
  const recap = app.page.locator('app-redemption-recap-component');
  const number = recap.getByLabel('Numéro de sécurité sociale');
  if (await number.count()) await number.fill('2850375123456');
  for (const box of await recap.getByText(/^(J’ai compris|Je certifie)/).all()) await box.click();
}

/** From the recap to the ending. */
export async function submitRecap(app: App): Promise<void> {
  await completeRecap(app);
  await app.sendWithoutScripts(async () => {
    await app.press('Valider ma demande');
    await expect(app.heading('Demande enregistrée')).toBeVisible();
  });
}
