/*
 * Holds the steps of a consolidation demand that the tests and the pictures share. openContacts
 * starts the flow from the operations tab; proveIdentity and attachPapers each go on from a page
 * that the caller has already reached, and neither sends the demand.
 */
import { AFTER_ANALYSIS, attach } from '../controls/steps';
import { expect } from '../support';
import type { App } from '../support/app';

export const SEND = 'Envoyer ma demande';

/** From any tab to the contacts of one kind of plan. */
export async function openContacts(app: App, family: RegExp): Promise<void> {
  await app.goTo('/operations');
  await app.press('Regrouper mon épargne');
  await app.press(family);
  await expect(app.heading('Votre demande en trois étapes')).toBeVisible();
}

/** From the types of identity document to the supporting documents. */
export async function proveIdentity(app: App): Promise<void> {
  await app.press('Passeport');
  await expect(app.heading('Ajoutez votre pièce d’identité')).toBeVisible();
  await expect(app.page.getByRole('button', { name: 'Continuer' })).toBeDisabled();
  await attach(app.page, '', 'passeport.pdf');
  await app.press('Continuer');
  // The page changes only after the file has been analysed, so this wait has its own options.
  await expect(app.page).toHaveURL(/required-documents$/, AFTER_ANALYSIS);
  await app.press('Fermer et continuer');
}

export async function attachPapers(app: App): Promise<void> {
  await attach(app.page, 'Formulaire de transfert', 'formulaire.pdf');
  // One paper of two is not enough: the demand can't be sent until the second is attached as well.
  await expect(app.page.getByRole('button', { name: SEND })).toBeDisabled();
  await attach(app.page, 'Dernier relevé', 'releve.pdf');
}
