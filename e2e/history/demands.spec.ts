/*
 * Checks the figures in the details of a payment demand and of a transfer, each opened from the
 * history list. The expected texts are ordered lists, so a missing, extra or misplaced card fails
 * as well as a wrong amount.
 */
import { expect, test } from '../support';
import { openHistory, openTransaction } from './history-list';

test('a payment demand with two payments shows its cards, the total and the tax exemption', async ({
  app,
  page,
}) => {
  const detail = page.locator('app-transaction-history-payment-demand-detail');
  await app.enter();
  await openHistory(app);
  await openTransaction(app, 'Déblocage anticipé', -1);

  // The total card must agree with the two before it: 2 400,00 + 600,00 = 3 000,00 gross, and 2
  // 295,08 + 589,10 = 2 884,18 net.
  await expect(detail.getByRole('article')).toHaveText([
    /Quillane Équilibre \(PEE\).*2\s400,00.*-61,92.*Montant net\s*2\s295,08.*Virement/,
    /Compte courant bloqué \(RSP\).*600,00.*Montant net\s*589,10.*Chèque/,
    /Total.*3\s000,00.*Frais de dossier\s*-25,00.*TVA déduite\s*1,00.*Montant net\s*2\s884,18/,
  ]);
  await expect(detail).toContainText('Cette dispense s’applique aux gains de vos versements volontaires');
  await app.isReadable();
  await app.fitsLargeText();

  await detail.getByRole('button', { name: 'Prélèvements sociaux' }).click();
  await expect(page.getByRole('dialog')).toContainText('au taux de 17,2');
});

test('a transfer into two plans shows both sides, and the employer’s contribution once', async ({
  app,
  page,
}) => {
  const sides = page.locator('app-transaction-history-transfer-detail app-detail-section');
  await app.enter();
  await openHistory(app);
  await openTransaction(app, /^Transfert$/);

  await expect(sides.first().getByRole('article')).toHaveText([
    /Monétaire.*retiré\s*900,00/,
    /Équilibre.*retiré\s*600,00/,
    /Total.*Montant net\s*1\s500,00/,
  ]);
  await expect(sides.last()).toContainText('2 plans, 3 fonds');
  // The third fund receives only the employer's contribution. The contribution is kept out of the
  // transferred sum: 600,00 + 900,00 = 1 500,00, while 180,60 + 90,30 = 270,90 stands apart.
  await expect(sides.last().getByRole('article')).toHaveText([
    /Actions Monde.*placé\s*600,00/,
    /Équilibre.*placé\s*900,00.*Abondement.*Montant net\s*180,60/,
    /Obligations.*retraite\s*Abondement.*Montant net\s*90,30/,
    /Total.*100.*Montant net\s*1\s500,00.*Abondement.*Montant net\s*270,90/,
  ]);
  await app.isReadable();
  await app.fitsLargeText();
});
