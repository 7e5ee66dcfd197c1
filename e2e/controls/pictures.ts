/*
 * Walks through the wealth questionnaire, the payment origin page and the identity check, and
 * takes a named picture at each stop. Before most pictures a test waits for something that belongs
 * to the new screen, so that the picture does not show the one before it.
 */
import { expect, test } from '../support';
import { openFamily } from '../support/gallery';
import { AFTER_ANALYSIS, answerWealth, attach, button, enterWith, SEND, tick } from './steps';

test('wealth', async ({ app, page }) => {
  await enterWith(app, 'WEALTH', 'KYC');
  await expect(app.heading('Votre patrimoine')).toBeVisible();
  await app.picture('wealth');
  await answerWealth(page);
  await app.picture('wealth-answered');
});

test('payment origin', async ({ app, page }) => {
  await openFamily(page, 'controls');
  await tick(page, 'Succession');
  await attach(page, 'Vos justificatifs', 'attestation-notaire.pdf');
  await app.picture('payment-origin');
});

test('identity', async ({ app, page }) => {
  test.slow();
  await enterWith(app, 'KYC');
  await expect(button(page, 'Passeport')).toBeVisible();
  await app.picture('identity');
  await app.press('Carte nationale');
  await attach(page, 'Recto, côté photo', 'carte-recto.pdf');
  await app.picture('identity-upload');
  await app.press('Nos conseils');
  await expect(app.heading('Une bonne photo')).toBeVisible();
  await app.picture('picture-help');
  await app.press('J’ai compris');

  await attach(page, 'Verso', 'carte-verso-flou.pdf');
  // The hold must be set before the document is sent; set later, the answer could already be
  // through and the analysis screen gone.
  const analysis = await app.api('employee.currentIdentityDocument').hold();
  await app.press(SEND);
  await analysis.reached;
  await app.picture('identity-analysis');
  analysis.release();
  // Even when released, the analysis goes on for several polls, so the usual timeout would be too
  // short.
  await expect(button(page, 'Réessayer')).toBeVisible(AFTER_ANALYSIS);
  await app.picture('identity-refused');
});
