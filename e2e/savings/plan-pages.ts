/*
 * Addresses, locators and steps for the page of one plan, shared by the specs, the pictures and
 * the bench. A test opens a plan by an entry of PLANS, then changes its origin, unit or day.
 */
import { expect, type Locator, type Page } from '@playwright/test';
import type { App } from '../support/app';

/**
 * Base64 may hold "/", "+" and "=", so it is percent-encoded to stay one part of the address. The
 * title "PER" would give PER/UEVS.
 */
const retirementPlan = (title: string): string =>
  `PER/${encodeURIComponent(Buffer.from(title).toString('base64'))}`;

/** Family and identifier of the sample employees' plans. */
export const PLANS = {
  company: 'PEE/1204-11',
  interCompany: 'PEE/1204-12',
  blockedAccount: 'PEE/1204-31',
  retirement: retirementPlan('PER - Plan d’épargne retraite'),
  oldRetirement: retirementPlan('PERCO - Plan d’épargne pour la retraite collectif'),
  insured: retirementPlan('PERO - Plan d’épargne retraite obligatoire'),
};

/**
 * An earlier plan page may still be in the document, so the last one is taken.
 */
export const planPage = (page: Page): Locator => page.locator('app-saving-investments-page').last();
export const planTotal = (page: Page): Locator => planPage(page).locator('header .amount');
export const dayField = (page: Page): Locator => planPage(page).getByRole('textbox', { name: 'Épargne au' });

export async function openPlan(app: App, plan: string): Promise<void> {
  await app.goTo(`/saving/investments/${plan}`);
  await expect(planTotal(app.page)).toBeVisible();
}

export async function chooseOrigin(app: App, origin: string): Promise<void> {
  await app.press(/^Origine de l’épargne/);
  await app.page.getByRole('dialog').getByRole('button', { name: origin }).click();
  await expect(app.page.getByRole('dialog')).toBeHidden();
}

export const chooseUnit = (page: Page, unit: 'Euros' | 'Parts'): Promise<void> =>
  planPage(page).locator('label', { hasText: unit }).click();

/**
 * From a 29 February, one year back gives 1 March, as the day does not exist in the earlier year.
 */
export function yearsAgo(years: number): string {
  const day = new Date();
  day.setFullYear(day.getFullYear() - years);
  return day.toLocaleDateString('fr-FR', { timeZone: 'Europe/Paris' });
}

export async function chooseDay(page: Page, day: string): Promise<void> {
  await dayField(page).fill(day);
  await dayField(page).blur();
}
