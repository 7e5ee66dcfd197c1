/*
 * Takes scheduled payments through suspension and resumption, a deletion that fails before it
 * succeeds, the download of a mandate and a change of bank account. The tests go from the list to
 * one payment, picked by its amount in euros, choose an action there and check what the list or a
 * notice then says. Failures and delays are set up ahead of the step that sends the request,
 * because they must be in place when it goes out.
 */
import { expect, test } from '../support';
import { choice, dismiss, fillMandate, IBAN, SIGN } from './means';
import {
  backToList,
  chooseAction,
  demandCard,
  detailPage,
  listPage,
  openDemand,
  openRecurring,
} from './recurring';

const DEMANDS = 'investment.withdrawalInvestmentDemands';

test('a payment is suspended and resumed, and each success shows once', async ({ app, page }) => {
  // A locator is looked up afresh whenever it is used, so this one can be made before the app is
  // entered and serve for both the appearance and the later absence of the message.
  const suspended = listPage(page).getByText('Votre versement programmé est suspendu');
  await app.enter();
  await openRecurring(app);
  await app.isReadable();
  await openDemand(app, 200);
  await chooseAction(app, 'Suspendre');
  await expect(app.notice).toContainText(/Suspendre ce versement.*200,00.*déjà transmis/s);
  await app.notice.getByRole('button', { name: 'Suspendre' }).click();
  await expect(suspended).toBeInViewport();
  await expect(demandCard(page, 200)).toContainText('Suspendu le');

  // Going into the payment and back shows the list a second time; a message that was not used up
  // by its first showing would break the count of zero.
  await openDemand(app, 200);
  await backToList(app);
  await expect(suspended).toHaveCount(0);

  await openDemand(app, 200);
  await chooseAction(app, 'Reprendre');
  await expect(app.notice).toContainText(/Reprendre ce versement.*suspendu le \d/s);
  await app.notice.getByRole('button', { name: 'Reprendre' }).click();
  await expect(page.getByText('Votre versement programmé a repris')).toBeInViewport();

  await openRecurring(app);
  await expect(demandCard(page, 200)).toContainText('En cours');
});

test('a failed deletion leaves the payment; the next one keeps its overlay until the answer', async ({
  app,
  page,
}) => {
  const deletions = app.api(DEMANDS, 'DELETE');
  const confirm = app.notice.getByRole('button', { name: 'Supprimer' });
  await app.enter();
  await openRecurring(app);
  await openDemand(app, 50);
  // One failure is enough: the second deletion below gets its normal answer.
  await deletions.fail(500, { times: 1 });
  await chooseAction(app, 'Supprimer');
  await expect(app.notice).toContainText(/50,00.*par mois/);
  await confirm.click();
  await dismiss(app, 'Un imprévu');
  await expect(detailPage(page)).toContainText('50,00');

  // Without a delay, the answer could close the overlay before its disabled button is observed.
  await deletions.slow();
  await chooseAction(app, 'Supprimer');
  await confirm.click();
  await expect(confirm).toBeDisabled();
  await expect(page.getByText('Votre versement programmé est supprimé')).toBeInViewport();
  await expect(listPage(page)).toContainText('5 versements programmés');
});

test('the mandate is downloaded and its account changed, unless it is unknown', async ({ app, page }) => {
  await app.enter();
  // The list asks again.
  await app.api('investment.mandates', 'GET').fail(500, { times: 1 });
  await openRecurring(app);
  await openDemand(app, 200);
  await chooseAction(app, 'Changer de compte');
  await dismiss(app, 'Un imprévu');
  await backToList(app);

  await openDemand(app, 50);
  await app.press('Gérer ce versement');
  await app.isReadable();
  await app.fitsLargeText();
  // The browser's back step closes the menu and stays on the payment, as the collapsed button
  // shows.
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Gérer ce versement', expanded: false })).toBeVisible();
  await chooseAction(app, 'Changer de compte');
  // The blanks are optional in the pattern, so the check holds whether the field groups its digits
  // or not.
  await expect(page.getByTestId('iban')).toHaveValue(/^FR76 ?3000 ?4000/);
  await fillMandate(app, IBAN);
  await choice(page, 'Je signe').click();
  await app.press(SIGN);
  await expect(page.getByText('Vos coordonnées bancaires ont été modifiées')).toBeVisible();
  await expect(demandCard(page, 50)).toContainText('0 189');

  await openDemand(app, 50);
  await chooseAction(app, 'Télécharger');
  // The file is handed over some time after the press, so the paths are read repeatedly until they
  // match. The one-element array also rules out a second file.
  await expect
    .poll(() => page.evaluate(() => window.simulatedPhone?.handedOver.files.map(({ path }) => path)))
    .toEqual([expect.stringMatching(/^mandate.*\.pdf$/)]);
});
