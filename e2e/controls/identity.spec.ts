/*
 * Takes identity documents through choice, upload and analysis, with blurred files, a failed
 * upload and lists that fail or come late. Each test enters with the same control, KYC_MANDATORY,
 * and lands where the country and the document are chosen. Files are attached by the label of
 * their side, and the outcome is awaited with the longer limit in AFTER_ANALYSIS. Two tests end on
 * the home page, the third on the upload page.
 */
import { CAMILLE, expect, test } from '../support';
import {
  AFTER_ANALYSIS,
  ANALYSIS_ENDED,
  attach,
  button,
  enterWith,
  IDENTITY,
  SEND,
  sessionFlags,
  UPLOAD,
} from './steps';

const CARD = 'Carte nationale d’identité';
const CONTINUE = 'Continuer quand même';
const CLOSE_OVERLAY = 'Fermer et continuer';

test('a country in capitals, both sides of a card, and "continue" after two blurred attempts', async ({
  app,
  page,
}) => {
  // Triples the time limit, as this test waits for two analyses.
  test.slow();
  await enterWith(app, 'KYC_MANDATORY');
  const country = page.getByRole('combobox', { name: 'Votre pays de résidence' });
  await expect(country).toHaveValue('France');
  await expect(button(page, 'Titre de séjour')).toBeVisible();
  await app.isReadable();
  await app.fitsLargeText();
  await country.fill('');
  await expect(page.getByText('Saisissez le pays où vous vivez.')).toBeVisible();
  await country.fill('ALLEMAGNE');
  // The documents on offer depend on the country: the residence permit, shown for France, goes as
  // soon as Germany is recognised. Enter then puts the name in its usual spelling.
  await expect(button(page, 'Titre de séjour')).toBeHidden();
  await country.press('Enter');
  await expect(country).toHaveValue('Allemagne');

  const sendBlurredCard = async (): Promise<void> => {
    await app.press(CARD);
    await expect(app.heading('Ajoutez votre carte d’identité')).toBeVisible();
    await expect(button(page, SEND), 'nothing is left of an earlier attempt').toBeDisabled();
    await attach(page, 'Recto, côté photo', 'recto.pdf');
    // One side of the card is not enough; the button waits for both.
    await expect(button(page, SEND)).toBeDisabled();
    await attach(page, 'Verso', 'verso-flou.pdf');
    await app.press(SEND);
    await expect(button(page, 'Réessayer')).toBeVisible(AFTER_ANALYSIS);
  };

  await sendBlurredCard();
  // The first blurred attempt offers a retry and no way on. The second one adds the button to
  // continue.
  await expect(button(page, CONTINUE)).toBeHidden();
  await app.isReadable();
  await app.press('Réessayer');
  await expect(page).toHaveURL(IDENTITY);
  await app.press(CLOSE_OVERLAY);

  await sendBlurredCard();
  await app.press(CONTINUE);
  await app.press(CLOSE_OVERLAY);
  await app.isAtHomeOf(CAMILLE);
  // Compared as a whole list, so any further flag left in the session would fail the test.
  expect(await sessionFlags(page)).toEqual(['ngx_kyc']);
});

test('a failed upload is no finished analysis, and the same files pass afterwards', async ({ app, page }) => {
  await enterWith(app, 'KYC_MANDATORY');
  await app.press('Passeport');
  await attach(page, 'Page avec votre photo', 'passeport.pdf');
  await app.isReadable();
  await app.fitsLargeText();
  await app.press('Nos conseils');
  await expect(app.heading('Ces photos seraient refusées')).toBeVisible();
  await app.isReadable();
  await app.fitsLargeText();
  await app.press('J’ai compris');
  await expect(page).toHaveURL(UPLOAD);

  // The upload fails once. The second press of the button attaches nothing anew, so the chosen
  // file must have outlived the notice.
  await app.api('file.postFile').fail(500, { times: 1 });
  await app.press(SEND);
  await expect(app.notice).toContainText('Un imprévu est survenu');
  await app.press('J’ai compris');
  await expect(page.getByText(ANALYSIS_ENDED)).toBeHidden();

  // Slower than the polling interval.
  await app.api('employee.currentIdentityDocument').slow(4500);
  await app.press(SEND);
  await expect(page.getByText('Nous analysons votre passeport.')).toBeVisible();
  await expect(page.getByText(ANALYSIS_ENDED)).toBeVisible(AFTER_ANALYSIS);
  await app.press(CLOSE_OVERLAY);
  await app.isAtHomeOf(CAMILLE);
  const controls = app.api('employee.automatedDocumentControls').requests;
  // The list must match in length too: the failed upload asked for no control, and the good one
  // asked for a single one.
  expect(controls.map((request) => request.postDataJSON() as unknown)).toMatchObject([
    { documentType: 'PASSPORT', reason: 'PERSONAL_DATA', requestId: null },
  ]);
});

test('lists that failed can be loaded again, and a late one leaves the chosen document', async ({
  app,
  page,
}) => {
  const documents = app.api('setting.identityDocuments');
  await app.api('setting.countries').fail(500, { times: 1 });
  await documents.fail(500, { times: 1 });
  await enterWith(app, 'KYC_MANDATORY');
  // Each list failed by itself and needs its own retry; the country field is back before the
  // documents are.
  await app.press('Réessayer');
  await expect(page.getByRole('combobox')).toBeVisible();
  await app.press('Réessayer');
  await expect(button(page, CARD)).toBeVisible();

  const late = await documents.hold();
  await page.getByRole('combobox').fill('Allem');
  await page.getByRole('option', { name: 'Allemagne' }).click();
  // Waits until the new country's request for documents has arrived, so that the passport is
  // chosen while it is surely still open.
  await late.reached;
  await app.press('Passeport');
  // The late list arrives after the choice. The passport's upload page must stay as it is, ready
  // to take the file.
  late.release();
  await attach(page, 'Page avec votre photo', 'passeport.pdf');
  await expect(app.heading('Ajoutez votre passeport')).toBeVisible();
});
