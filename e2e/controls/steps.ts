/*
 * Holds the addresses, labels and steps that the tests of the control pages share. enterWith
 * brings Camille from her warnings to the first control page; the other steps act on the page that
 * is open and find their elements by role and visible label. choose and attach end with an
 * expectation, so the next step can follow at once, while tick only clicks.
 */
import type { ProfileWarningReason } from '@core/models/profile-values';
import type { Locator, Page } from '@playwright/test';
import { CAMILLE, expect } from '../support';
import type { App } from '../support/app';

export const WEALTH = '/controls/saving/wealth-information';
export const IDENTITY = '/controls/saving/identity-verification';
export const UPLOAD = '/controls/identity-verification/identity-document-upload';
export const LATER = 'Je m’en occuperai plus tard';
export const SEND = 'Envoyer mon document';
export const ANALYSIS_ENDED = 'Analyse terminée';

/** An analysis takes two polls of three seconds. */
export const AFTER_ANALYSIS = { timeout: 30_000 };

/** Signs Camille in with these warnings, for which the home page opens a control page. */
export async function enterWith(app: App, ...reasons: ProfileWarningReason[]): Promise<void> {
  // The warnings must be in place before the sign-in, because they decide which page follows it.
  await app.api('employee.profileWarnings').replace({ items: reasons.map((reason) => ({ reason })) });
  await app.isKnownTo(CAMILLE.id);
  await app.open('sensor=none');
  await app.signIn(CAMILLE.name);
  // Wealth goes first whatever the order of the arguments: 'WEALTH' with 'KYC' expects the
  // questionnaire, 'KYC' alone the identity check.
  await expect(app.page).toHaveURL(reasons.includes('WEALTH') ? WEALTH : IDENTITY);
}

/**
 * A string matches any part of the label and ignores case, so a name contained in two labels finds
 * both and a click on it fails.
 */
export const button = (page: Page, name: string): Locator => page.getByRole('button', { name });

/** The input lies hidden under its drawn box. */
export const tick = (page: Page, name: string): Promise<void> =>
  page
    .locator('label', { has: page.getByRole('checkbox', { name }) })
    .first()
    .click();

export async function choose(page: Page, question: string, answer: string): Promise<void> {
  await page.getByTestId('select').and(button(page, question)).click();
  await page.locator('app-bottom-sheet-options').getByText(answer, { exact: true }).click();
  // The old sheet must be gone, or the next choose could look for its answer in it.
  await expect(page.locator('app-bottom-sheet-options')).toBeHidden();
}

export async function answerWealth(page: Page): Promise<void> {
  await choose(page, 'Votre profession', 'Cadre');
  await choose(page, 'Vos revenus professionnels', 'De 25 000 à 50 000 €');
  await choose(page, 'Vos autres revenus', 'Aucun');
  await tick(page, 'Biens professionnels');
  await tick(page, 'Immobilier');
  await choose(page, 'Sa valeur totale', 'Moins de 100 000 €');
  await tick(page, 'Je certifie');
}

export async function attach(page: Page, zone: string, name: string): Promise<void> {
  const group = page.getByRole('group', { name: zone });
  // The file exists only in memory, and its content is no more than the opening marker of a PDF.
  const file = { name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
  await group.locator('input[type=file]').setInputFiles(file);
  await expect(group.getByRole('button', { name })).toBeVisible();
}

/**
 * The result follows the order of this list, not the order in which the flags were set, so it can
 * be compared with toEqual. Only the exact text 'true' counts; an absent key is left out.
 */
export const sessionFlags = (page: Page): Promise<string[]> =>
  page.evaluate(() => ['ngx_lcbft', 'ngx_kyc'].filter((key) => sessionStorage.getItem(key) === 'true'));
