import type { Locator } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';

export const NEW_DEMAND = 'Faire une nouvelle demande';

/** From any tab to the transfers' home page. */
export async function openTransfers(app: App): Promise<void> {
  await app.goTo('/operations');
  await app.press(/^Modifier mes placements/);
  await expect(app.heading('Mes demandes en cours')).toBeVisible();
}

export const demandCards = (app: App): Locator =>
  app.page
    .locator('app-transferable-products-demand-list-component')
    .getByRole('button', { name: /Voir/ })
    .filter({ hasText: 'Date de la demande' });

/** From the home page to the funds of the first plan of that name. */
export async function choosePlan(app: App, plan: string | RegExp): Promise<void> {
  await app.press(NEW_DEMAND);
  await app.page.locator('app-issuing-product-entry').getByRole('button', { name: plan }).first().click();
  await expect(app.page).toHaveURL(/issuing-option-choice/);
}

export const fundCard = (app: App, fund: string | RegExp): Locator =>
  app.page.getByRole('group', { name: fund });

export async function chooseFund(app: App, fund: string | RegExp): Promise<void> {
  await fundCard(app, fund).getByText('Choisir ce fonds').click();
}

/** From a plan's funds to the parts of one day of availability, or of one compartment. */
export async function chooseGroup(app: App, group: string | RegExp): Promise<void> {
  await app.page.getByRole('tab', { name: /^Par / }).click();
  await app.page
    .getByRole('tabpanel')
    .locator('app-card')
    .filter({ hasText: group })
    .first()
    .getByText('Nombre de fonds')
    .click();
  await expect(app.page).toHaveURL(/issuing-detailed-option-choice/);
  await expect(app.page.getByRole('tablist')).toBeHidden();
}

export const floorValueBox = (app: App): Locator =>
  app.page.getByText(/^Ne vendre qu’à partir/).filter({ visible: true });

/** From any tab to the receiving plans, or with `floorValue` to the floor value page. */
export async function startTransfer(
  app: App,
  plan: string | RegExp,
  fund: string | RegExp,
  { floorValue = false } = {},
): Promise<void> {
  await openTransfers(app);
  await choosePlan(app, plan);
  await chooseFund(app, fund);
  if (floorValue) await floorValueBox(app).click();
  await app.press('Continuer');
  await expect(app.page).toHaveURL(floorValue ? /floor-value$/ : /receiving-product-choice$/);
}
