/*
 * Helpers for the blocked course, its documents and the declined demands. `openBlockedChoice`
 * builds on `openCase` and `giveHomeDetails`, and ends on the page where road.ts takes over with
 * `answerExclusion` and `choosePart`. Documents go in two steps: `addFiles` puts files into a
 * block, and `sendFiles` sends what the block holds. Several helpers end by waiting for an
 * address, a heading or a button, so that the next call finds its page ready.
 */
import type { Locator } from '@playwright/test';
import dayjs from 'dayjs';
import { cardsOf, openHistory } from '../history/history-list';
import { type App, expect } from '../support';
import { openRedemptionHome, startBlocked } from './road';

/** From any tab, for an employee without a demand in progress. */
export async function openCase(app: App, family: string, release: string | RegExp): Promise<void> {
  await openRedemptionHome(app);
  await startBlocked(app);
  await app.press(family);
  // Limited to the list of cases, because a family can have the same name as its case.
  await app.page
    .locator('app-redemption-release-item-choice-component')
    .getByRole('button', { name: release })
    .click();
}

export async function typeDate(app: App, day: dayjs.Dayjs): Promise<void> {
  const field = app.page.getByTestId('date-of-event');
  await field.fill(day.format('DD/MM/YYYY'));
  // Leaving the field marks the entry as finished, so callers can check messages and buttons
  // straight away.
  await field.blur();
}

/** On the eligibility of a home bought last month; leads to the results. */
export async function giveHomeDetails(app: App, contribution = '12000'): Promise<void> {
  await typeDate(app, dayjs().subtract(1, 'month'));
  await app.page.getByTestId('personal-contribution').fill(contribution);
  await app.press('Calculer mon épargne éligible');
  await expect(app.page).toHaveURL('/redemption/blocked/eligible/results');
}

/** From any tab to the choice of the blocked course: Camille buys her home. */
export async function openBlockedChoice(app: App, contribution?: string): Promise<void> {
  await openCase(app, 'Résidence principale', 'Achat de la résidence principale');
  await app.press('Continuer');
  await giveHomeDetails(app, contribution);
  await app.press('Continuer ma demande');
  await expect(app.page).toHaveURL('/redemption/blocked/choice');
}

export const documentBlock = (app: App, caption: string): Locator =>
  app.page.getByRole('group', { name: caption });

export async function addFiles(block: Locator, ...names: string[]): Promise<void> {
  // The files exist in memory only: any name will do, and nothing has to lie on the disk.
  const files = names.map((name) => ({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }));
  await block.locator('input[type=file]').setInputFiles(files);
  // Waiting for the last name is enough to know that the block has taken the files. At least one
  // name is needed: with none, this would look for "Supprimer undefined".
  await expect(block.getByRole('button', { name: `Supprimer ${names.at(-1)}` })).toBeVisible();
}

/**
 * Called without names, it sends the files that are already in the block. The button disappears
 * once they are sent, so a block with nothing left to send cannot be passed here.
 */
export async function sendFiles(block: Locator, ...names: string[]): Promise<void> {
  if (names.length > 0) await addFiles(block, ...names);
  await block.getByTestId('upload-files').click();
  await expect(block.getByTestId('upload-files')).toBeHidden();
}

/**
 * Reads the list as it is at that moment, and gives `undefined` where there is no simulated phone.
 * Callers poll it, since files arrive after the press.
 */
export const openedFiles = (app: App) =>
  app.page.evaluate(() => window.simulatedPhone?.handedOver.files.map(({ mimeType }) => mimeType));

/** From any tab: Camille's declined demand of that name. */
export async function openDeclined(app: App, name: string): Promise<void> {
  await openHistory(app);
  // Playwright refuses to click when several buttons match, so the name and the status together
  // must single out one card.
  await cardsOf(app, name).filter({ hasText: 'Demande refusée' }).getByRole('button').click();
  await expect(app.heading('Rappel de votre demande')).toBeVisible();
}
