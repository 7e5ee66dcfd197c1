/*
 * Drives the alert form and the alert list for the tests. The locators are built once from the
 * app's page and search anew at each use, so one instance can be made before entering and serves
 * every form opened later. showList must come before card and manage, which need the list on
 * screen.
 */
import type { Locator } from '@playwright/test';
import { expect, type App } from '../support';

/** The alert form, and the list in the funds tab that leads to it. */
export class Alerts {
  readonly form: Locator;
  readonly upper: Locator;
  readonly lower: Locator;

  constructor(private readonly app: App) {
    this.form = app.page.locator('app-fund-alert-form');
    this.upper = this.form.getByRole('textbox', { name: 'Seuil haut' });
    this.lower = this.form.getByRole('textbox', { name: 'Seuil bas' });
  }

  card(fund: string): Locator {
    return this.app.page.getByRole('article', { name: fund });
  }

  /**
   * Does not go to the funds itself: it waits for their address and for the form to be gone, then
   * opens the tab.
   */
  async showList(): Promise<void> {
    await expect(this.app.page).toHaveURL('/funds');
    await expect(this.form).toHaveCount(0);
    await this.app.page.getByRole('tab', { name: /alertes/i }).click();
  }

  async manage(fund: string): Promise<void> {
    await this.card(fund).getByText('Gérer l’alerte').click();
    await expect(this.form).toContainText(fund);
  }

  async chooseValidity(validity: string): Promise<void> {
    await this.app.press('Durée de l’alerte');
    const sheet = this.app.page.getByRole('dialog');
    await sheet.getByText(validity, { exact: true }).click();
    // Until the sheet is gone, it could catch the next click.
    await expect(sheet).toBeHidden();
  }
}
