/*
 * Gives the tests one handle on the dialog of a fund, its title and its chart. The locators are
 * built once but looked up at each use, so they still hold after a step to another fund or a
 * second opening. Opening needs the list of funds on the page.
 */
import type { Locator } from '@playwright/test';
import { expect, type App } from '../support';

/** The fund sheet, as the funds tab opens it. */
export class Sheet {
  readonly dialog: Locator;
  readonly title: Locator;
  readonly chart: Locator;

  constructor(private readonly app: App) {
    // Filtered by content, so that another dialog on the page is not taken for the sheet.
    this.dialog = app.page.getByRole('dialog').filter({ has: app.page.locator('app-fund-dialog') });
    this.title = this.dialog.getByRole('heading', { level: 2 });
    this.chart = this.dialog.getByRole('slider');
  }

  async open(fund: string): Promise<void> {
    await this.app.page.getByRole('group', { name: fund }).getByText('Voir la fiche du fonds').click();
  }

  async close(): Promise<void> {
    await this.dialog.getByRole('button', { name: 'Fermer' }).click();
    // Keeps a following open from meeting the dialog that is still closing.
    await expect(this.dialog).toBeHidden();
  }

  async choose(period: string): Promise<void> {
    await this.dialog.getByRole('radiogroup').getByText(period).click();
  }

  async chooseRange(start: string, end: string): Promise<void> {
    await this.choose('Période');
    await this.dialog.getByRole('textbox', { name: 'Début' }).fill(start);
    await this.dialog.getByRole('textbox', { name: 'Fin' }).fill(end);
    // Filling leaves the focus in the end field; Tab moves it out, so the field gets its blur.
    await this.app.page.keyboard.press('Tab');
  }
}
