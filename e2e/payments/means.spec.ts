/*
 * Checks the choice of a means of payment and the steps around it: creating and signing a mandate,
 * the questions asked for a large amount, and a plan that takes cards alone. The mandate test is
 * one long path in which each error is put right before the next, so its steps depend on the state
 * left by those before. The others stop once the mode page, or what stands before it, has been
 * checked.
 */
import { AFTER_ANALYSIS, ANALYSIS_ENDED, answerWealth, attach, SEND, tick } from '../controls/steps';
import { expect, test } from '../support';
import { payOnce, PLAN, step } from './amounts';
import {
  choice,
  chooseMode,
  dismiss,
  fillMandate,
  IBAN,
  NEW_MANDATE,
  REFUSED_IBAN,
  SIGN,
  validateRecap,
} from './means';

test('a mandate is created after a wrong IBAN, a missing consent and a refusal', async ({ app, page }) => {
  const mandates = app.api('investment.mandates', 'POST');
  const next = page.locator('app-voluntary-payment-mandate-selection-page').getByTestId('validate-button');
  await app.enter();
  await payOnce(app, 100);
  await expect(choice(page, NEW_MANDATE)).toBeVisible();
  await app.isReadable();
  await chooseMode(app, NEW_MANDATE);
  // The last digit goes from 9 to 0, which breaks the check digits while the length stays right.
  await page.getByTestId('iban').fill(`${IBAN.slice(0, -1)}0`);
  await page.getByTestId('bic').fill('AGRIFRPP');
  await expect(page.getByText('Cet IBAN n’est pas valide')).toBeVisible();
  await expect(next).toHaveCount(0);
  // This IBAN passes the form, which then asks for the consent; the refusal comes later, from the
  // server, when the mandate is signed.
  await page.getByTestId('iban').fill(REFUSED_IBAN);
  await next.click();
  await expect(page.getByText('Cochez la case ci-dessous pour continuer')).toBeInViewport();
  await app.isReadable();

  await fillMandate(app, REFUSED_IBAN);
  await app.press(SIGN);
  // The signature box is still empty, so this first press must send nothing.
  await expect(page.getByText('pour signer votre mandat')).toBeInViewport();
  await choice(page, 'Je signe').click();
  await app.press(SIGN);
  await dismiss(app, 'Un imprévu');
  await expect(page.getByText('n’accepte pas les prélèvements')).toBeInViewport();

  await app.press('Retour');
  await expect(page.locator('app-mandate-recap-component')).toHaveCount(0);
  // The space after the country code tests that pasted spacing is accepted: the request below must
  // hold the account number without it.
  await page.getByTestId('iban').fill(`FR ${IBAN.slice(2)}`);
  // As on a phone, where a tap on a button need not leave the field.
  await next.dispatchEvent('click');
  await choice(page, 'Je signe').click();
  await app.press(SIGN);
  await expect(page).toHaveURL(step('recap'));
  // The last request is the accepted one. FR76 is split off: 76 becomes the key, and the rest of
  // the IBAN, from its fifth character, the account number.
  expect(mandates.requests.at(-1)?.postDataJSON()).toMatchObject({ ibanKey: 76, bban: IBAN.slice(4) });

  await page.evaluate(() => window.pageStack?.back());
  await app.press(SIGN);
  await expect(page).toHaveURL(step('recap'));
  // One request was refused and one accepted. Going back and signing the same mandate again must
  // not create it a second time.
  expect(mandates.requests).toHaveLength(2);
  await app.press('Retour');
  // The new mandate is now a choice of its own, already selected.
  await expect(choice(page, IBAN.slice(4)).getByRole('radio')).toBeChecked();
  await app.press('Continuer');

  // The recap prints the account number in groups of four, with three digits left at the end.
  await expect(page.locator('app-recap').last()).toContainText('3000 6000 0112 3456 7890 189');
  await validateRecap(app);
  await expect(app.heading('Versement enregistré')).toBeVisible();
});

test('above 8,000 the wealth, the origin and the identity are asked before the payment mode', async ({
  app,
  page,
}) => {
  test.slow();
  await app.enter();
  await payOnce(app, 9000);
  // These answers must come in this order, as each page opens once the one before is validated.
  await answerWealth(page);
  await tick(page, 'Succession');
  await attach(page, 'Vos justificatifs', 'notaire.pdf');
  await app.press('Valider mes réponses');
  await app.press('Carte nationale');
  await attach(page, 'Recto, côté photo', 'recto.pdf');
  await attach(page, 'Verso', 'verso.pdf');
  await app.press(SEND);
  // The analysis takes time, so this wait gets its own options.
  await expect(page.getByText(ANALYSIS_ENDED)).toBeVisible(AFTER_ANALYSIS);
  await app.press('Fermer et continuer');
  await expect(page.getByText('Votre pièce d’identité est validée')).toBeVisible();
  // The payment mode must not be offered yet, even with the identity validated.
  await expect(choice(page, 'Carte bancaire')).toHaveCount(0);
});

test('a plan that only takes cards chooses the card and locks the mandates', async ({ app, page }) => {
  await app.enter();
  await payOnce(app, 100, PLAN.pei);
  await expect(page.getByText('n’accepte que la carte bancaire')).toBeVisible();
  // One enabled radio on the page means that all the mandates are locked.
  await expect(page.getByRole('radio', { disabled: false })).toHaveCount(1);
  await expect(page.getByRole('radio', { name: 'Carte bancaire' })).toBeChecked();
  await app.fitsLargeText();
});
