/*
 * Moves a test through the means of payment: choosing a mode, filling a mandate, ticking the
 * recap, and reaching or filling the card form. choice finds a labelled option by its text, and
 * most helpers are built on it. They start where the amount helpers end, and openSavedCards must
 * come before openCardForm. dismiss reads and closes the notices met on the way.
 */
import type { Locator, Page } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';
import { step } from './amounts';

/**
 * Tests cut this value: slice(4) drops FR76 and leaves the account number, the form in which a
 * saved mandate is listed.
 */
export const IBAN = 'FR7630006000011234567890189';
export const REFUSED_IBAN = 'FR7699001000010000001234507';
export const NEW_MANDATE = 'Prélèvement sur un nouveau compte';
export const SAVED_MANDATE = '30004000031234567890143';
export const VALIDATE = 'Valider mon versement';
export const SIGN = 'Valider ces informations';

/**
 * A page left behind can stay in the DOM while hidden, so labels that cannot be seen are left out.
 */
export const choice = (page: Page, text: string): Locator =>
  page.locator('label.choice', { hasText: text }).filter({ visible: true });
export const cardField = (page: Page, name = 'Numéro de carte'): Locator =>
  page.getByRole('textbox', { name });

/** From the payment mode to the step that follows it. */
export async function chooseMode(app: App, text: string): Promise<void> {
  await choice(app.page, text).click();
  await app.press('Continuer');
  await expect(app.page.locator('app-voluntary-payment-mode-page')).toBeHidden();
}

/** Ticks the recap's box and presses its button. */
export async function validateRecap(app: App): Promise<void> {
  // A click toggles the box, so call this while it is empty; once it is ticked, press VALIDATE
  // alone.
  await choice(app.page, 'Je certifie que mes versements').click();
  await app.press(VALIDATE);
}

/** From the payment mode to the saved cards. */
export async function openSavedCards(app: App): Promise<void> {
  await chooseMode(app, 'Carte bancaire');
  await validateRecap(app);
  await expect(app.page).toHaveURL(step('bank-card-selection'));
}

export async function openCardForm(app: App): Promise<void> {
  await app.press('nouvelle carte');
  await expect(cardField(app.page)).toBeVisible();
}

/** The last four digits decide what the local card vendor answers. */
export async function payByNewCard(app: App, ending = '1111'): Promise<void> {
  await cardField(app.page).fill(`4970 1000 0000 ${ending}`);
  await cardField(app.page, 'Date d’expiration').fill('12/39');
  await cardField(app.page, 'Code de sécurité').fill('123');
  // The digit after the word ties the press to the button that shows the amount.
  await app.press(/^Payer \d/);
}

/** From the mandate form to the mandate to sign. */
export async function fillMandate(app: App, iban: string): Promise<void> {
  // Filling replaces earlier text, so a refused mandate can be corrected with this helper, but the
  // holder's box must still be empty, as the click below toggles it.
  await app.page.getByTestId('iban').fill(iban);
  await app.page.getByTestId('bic').fill('AGRIFRPP');
  await choice(app.page, 'Je suis titulaire').click();
  await app.press('Continuer');
  await expect(app.page.locator('app-mandate-form')).toBeHidden();
}

/**
 * The text is checked before the notice is closed, so a wrong message fails the test. The notice
 * must have a single button; one that also offers to cancel has to be answered with app.press.
 */
export async function dismiss(app: App, text: string | RegExp): Promise<void> {
  await expect(app.notice).toContainText(text);
  await app.notice.getByRole('button').click();
}
