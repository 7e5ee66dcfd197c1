/*
 * Checks the details of dividends and incomes, opened from the history list. Amounts are compared
 * with fixed texts, except the value per unit, which is taken from the server's answer, and the
 * years, which are counted back from today.
 */
import { expect, HUGO, test } from '../support';
import { openHistory, openTransaction } from './history-list';

const YEAR = new Date().getFullYear();

test('a dividend shows all decimals of its value per unit, and both funds', async ({ app, page }) => {
  await app.enter();
  await openHistory(app);
  // The wait is set up before the press, or a quick answer would be missed.
  const answered = page.waitForResponse(/DIVIDENDS-/);
  await openTransaction(app, /dividendes.*Actions Monde/);
  const { dividendPerUnit } = (await (await answered).json()) as { dividendPerUnit: { value: number } };
  const card = page.locator('app-dividend-card');
  await expect(card.getByRole('heading')).toHaveText(['Quillane Actions Monde', 'Corvane Actionnariat']);
  // The raw number is turned into text with all its decimals: 1.2345 must show as "1,2345 €", so a
  // rounded display fails.
  await expect(card).toContainText(`${String(dividendPerUnit.value).replace('.', ',')} €`);
  await expect(card).toContainText(/Dividende net\s*41,20\s€/);
  await app.isReadable();
  await app.fitsLargeText();
});

test('a paid dividend explains what was withheld', async ({ app, page }) => {
  await app.enter(HUGO);
  await openHistory(app);
  // The title also fits the dividends paid by the company, as it matches by part; the first match
  // is taken.
  await openTransaction(app, 'Paiement des dividendes');
  await expect(page.locator('app-regulation-card')).toContainText(/Montant net payé\s*94,80\s€/);
  await app.press('Dividende brut');
  await expect(page.getByRole('dialog')).toContainText(/prélèvements sociaux \(-\d+,\d\d\s€\)/);
});

test('incomes of three years show total, years and payment', async ({ app, page }) => {
  await app.enter();
  await openHistory(app);
  await openTransaction(app, 'Paiement des intérêts', 2);
  const years = page.locator('app-transaction-history-bca-income-year-exercice');
  // The years run from the oldest: in 2030 the headings would be Total, 2020, 2021 and 2022.
  await expect(years.getByRole('heading')).toHaveText(['Total', ...[10, 9, 8].map((ago) => `${YEAR - ago}`)]);
  await expect(years.first()).toContainText(/Montant initial\s*2\s655,00\s€/);
  await expect(page.locator('app-bloc-regulation')).toContainText(/Montant brut\s*53,10\s€.*Virement/);
  await app.isReadable();
  await app.fitsLargeText();
});
