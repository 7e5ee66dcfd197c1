/*
 * Takes pictures of the fund sheet while it loads, with five years, with a period of its own,
 * without values and after a failure. Each state is closed before the next fund is opened from the
 * list.
 */
import { expect, test } from '../support';
import { Sheet } from './sheet';

test('fund sheet', async ({ app }) => {
  const sheet = new Sheet(app);
  await app.enter();
  await app.goTo('/funds');
  // Held so that the loading state lasts until its picture is taken.
  const answer = await app.api('fund.fund').hold();
  await sheet.open('Quillane Solidaire');
  await answer.reached;
  await app.picture('sheet-loading');
  answer.release();
  await sheet.choose('5 ans');
  await app.picture('sheet');
  await sheet.close();

  await sheet.open('Corvane Actionnariat');
  await sheet.chooseRange('01/01/2023', '31/03/2023');
  await app.picture('sheet-own-period');
  await sheet.close();

  await sheet.open('Quillane Garanti 2018');
  await expect(sheet.dialog.getByText('Aucune valeur sur cette période')).toBeVisible();
  await app.picture('sheet-old-values');
  await sheet.close();

  // Set last, as it would spoil the loads of the funds before.
  await app.api('fund.fund').fail();
  await sheet.open('Quillane Monétaire');
  await expect(sheet.dialog.getByRole('alert')).toBeVisible();
  await app.picture('sheet-failed');
});
