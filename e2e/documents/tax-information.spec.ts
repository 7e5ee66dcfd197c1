/*
 * Checks the tax page: the download of a form, years that have fewer documents or none, a failed
 * load and an employee without any document. Years are counted back from last year, so the tests
 * do not depend on the date they run.
 */
import { expect, NOE, test } from '../support';

const lastYear = new Date().getFullYear() - 1;

test('download a file, and see the years with a retirement certificate only and with nothing', async ({
  app,
  page,
}) => {
  await app.enter();
  await app.goTo('/tax-information');
  await expect(app.heading('Et pour votre épargne retraite')).toBeVisible();
  await expect(page.getByText('Voir l’imprimé')).toBeVisible();
  await app.isReadable();
  await app.fitsLargeText();
  // Held so that the waiting screen stays long enough to be seen; the file can be handed over only
  // after the release.
  const address = await app.api('transaction.taxInformationDocuments/:fileId').hold();
  await app.press('Imprimé fiscal unique');
  await expect(page.locator('app-waiting-treatment-component')).toBeVisible();
  address.release();
  // The whole record becomes one text, in which both the file name and the label can be looked
  // for.
  const handedOver = () => page.evaluate(() => JSON.stringify(window.simulatedPhone?.handedOver));
  await expect.poll(handedOver).toContain('imprimé_fiscal_unique.pdf');
  await expect.poll(handedOver).toContain('telecharger - [imprime fiscal unique]');

  await app.press('Année des revenus');
  await app.press(`Année ${lastYear - 3}`);
  // The pattern is tied to the start of the heading, because the heading of the first year, 'Et
  // pour votre épargne retraite', contains nearly the same words and must not pass for this one.
  await expect(app.heading(/^\s*Votre épargne retraite/)).toBeVisible();
  await expect(app.heading('Vos revenus et vos primes')).toBeHidden();
  await expect(page.getByText('860,00 EUR')).toBeVisible();
  await expect(page.getByText('votre entreprise peut vous confirmer')).toBeVisible();

  // At this width the years are tabs, and the year chosen on the phone must still be the selected
  // one.
  await page.setViewportSize({ width: 820, height: 1100 });
  await expect(
    page.getByRole('tab', { name: `Année ${lastYear - 3}`, exact: true, selected: true }),
  ).toBeVisible();
  await app.isReadable();
  await page.getByRole('tab').last().click();
  await expect(app.heading('Aucun document fiscal')).toBeVisible();
  await expect(page.getByText('paraissent ici au printemps suivant')).toBeVisible();
  await expect(app.heading('Pour aller plus loin')).toBeHidden();
});

test('a failed load leads to the profile; without any document, it says when they come', async ({
  app,
  page,
}) => {
  await app.enter(NOE);
  // The single failure is used up by the first visit, so the second visit below loads normally.
  await app.api('transaction.taxInformationDocuments').fail(500, { times: 1 });
  await app.goTo('/tax-information');
  await app.notice.getByRole('button').click();
  await expect(page).toHaveURL('/profile');
  await app.goTo('/tax-information');
  await expect(page.getByText('paraissent ici au printemps suivant')).toBeVisible();
});
