import type { Locator, Page } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';

export const WEALTH = '/controls/saving/wealth-information';
export const IDENTITY = '/controls/saving/identity-verification';
export const UPLOAD = '/controls/identity-verification/identity-document-upload';
export const LATER = 'Je m’en occuperai plus tard';
export const SEND = 'Envoyer mon document';
export const ANALYSIS_ENDED = 'Analyse terminée';

/** An analysis takes two polls of three seconds. */
export const AFTER_ANALYSIS = { timeout: 30_000 };

/** Sets the controls from the keeper's warnings, as the home page does, and opens one of their pages. */
export async function openFromWarnings(app: App, address: string): Promise<void> {
  // On home, `app.enter()` withholds Lucie's warnings.
  await app.goTo('/about');
  await app.page.evaluate(async () => {
    const controls = await window.loadControls?.();
    await new Promise<void>((resolve, reject) =>
      controls?.getProfileWarningForControls().subscribe({
        next: (warnings) => {
          const wealth = warnings.find(({ reason }) => reason === 'WEALTH');
          const kyc = warnings.find(({ reason }) => reason.startsWith('KYC'));
          controls.setControlsFromProfileWarnings(wealth, kyc, 'saving', kyc?.reason === 'KYC');
          resolve();
        },
        error: reject,
      }),
    );
  });
  await app.page.evaluate((address) => window.pageStack?.replace(address), address);
  await app.page.waitForURL(address);
}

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
  const file = { name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
  await group.locator('input[type=file]').setInputFiles(file);
  await expect(group.getByRole('button', { name })).toBeVisible();
}

export const sessionFlags = (page: Page): Promise<string[]> =>
  page.evaluate(() => ['ngx_lcbft', 'ngx_kyc'].filter((key) => sessionStorage.getItem(key) === 'true'));
