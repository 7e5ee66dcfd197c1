/*
 * Follows help requests in both directions: an answer that arrives, is read, replied to and
 * closed, and a new request sent from the form. Failures and holds are set on the API just before
 * the press that should meet them, and the checks then look at what was kept, shown or sent. The
 * keeper produces an answer whenever a test asks for one, so the unread marks can be checked
 * before and after reading.
 */
import { CAMILLE, expect, test } from '../support';
import { acknowledge, answerField, choose, openedFiles, openRequest, pickFile, requestsOf } from './steps';

test('an answer is announced, read, followed by files and another answer, and closed', async ({
  app,
  page,
}) => {
  const conversation = page.getByRole('log');
  const dialog = page.getByRole('dialog');
  // Labels match by part and in either case unless exact is set, so a label such as "3 non lues"
  // would otherwise count as a dot too.
  const dot = page.getByLabel('Non lue', { exact: true });
  await app.tellKeeper('answer-request');
  await app.isKnownTo(CAMILLE.id);
  await app.open('sensor=none');
  await app.signIn(CAMILLE.name);
  await app.press('Lire la réponse');
  await expect(dot).toHaveCount(1);
  await app.isReadable();
  await app.press('Retour');
  // Seeing the list does not count as reading: the card still says 1 after the way back.
  await expect(page.locator('app-navigation-card .count')).toHaveText('1');
  await app.press('Voir mes demandes');
  await openRequest(app, 'bien reçu');

  // One failure only: the first press gets the 500 and must leave the text in the field, the
  // second goes through and empties it.
  await app.api('message.messages', 'POST').fail(500, { times: 1 });
  await answerField(app).fill('Merci <b>beaucoup</b>');
  await app.press('Envoyer');
  await acknowledge(app, /réessay/i);
  await expect(answerField(app)).toHaveValue('Merci <b>beaucoup</b>');
  await app.press('Envoyer');
  // The check reads text content, so it finds the tags only if they are shown as typed; rendered
  // as markup they would be missing.
  await expect(conversation).toContainText('Merci <b>beaucoup</b>');
  await expect(answerField(app)).toHaveValue('');

  // Each case breaks a single rule: the first file is small but of a refused type, the second has
  // a type that is accepted below but is one byte over five million.
  for (const [name, size, reason] of [
    ['notes.txt', 100, 'type de fichier'],
    ['scan.pdf', 5_000_001, 'trop lourd'],
  ] as const) {
    await pickFile(app, name, size);
    await expect(dialog).toContainText(reason);
    await app.press('Annuler');
    await expect(dialog).toBeHidden();
  }
  await pickFile(app, 'Été.pdf');
  await app.press('Été.pdf');
  await expect.poll(() => openedFiles(app)).toEqual([expect.stringMatching(/été\.pdf/i)]);
  await app.isReadable();
  await app.fitsLargeText();
  await conversation.getByRole('button', { name: 'Supprimer' }).last().click();
  await app.press('Supprimer la pièce jointe');
  await expect(conversation).not.toContainText('Été.pdf');
  await expect(dialog).toBeHidden();

  await app.press('Retour');
  await expect(requestsOf(app).first()).toContainText('Merci');
  await expect(dot).toHaveCount(0);
  await app.tellKeeper('answer-request');
  await app.goTo('/help');
  await app.press('Voir mes demandes');
  await openRequest(app, 'bien reçu');
  // The keeper's two answers have the same wording, so the second one is proved by the count.
  await expect(conversation.getByText('bien reçu')).toHaveCount(2);
  await app.press('Clôturer la demande');
  await expect(page.getByText('Demande clôturée le')).toBeVisible();
  await expect(answerField(app)).toBeHidden();
});

test.describe('in English', () => {
  test.use({ locale: 'en-GB' });

  test('a new request survives a failure, and is sent once and confirmed even if the form is left', async ({
    app,
    page,
  }) => {
    const creations = app.api('message.postRequests', 'POST');
    await app.enter();
    await app.goTo('/help');
    await expect(page.getByRole('button', { name: 'Read the common questions' })).toBeVisible();
    await app.press('See my requests');
    await app.press('New request');

    await choose(app, /^Topic/, 'My access');
    await page.getByRole('textbox', { name: 'Your message' }).fill('error');
    await app.isReadable();
    await creations.fail(500, { times: 1 });
    await app.press('Send my request');
    await acknowledge(app, /try again/i);
    // While the answer is held back, the double click and the way back both happen with the
    // request still under way.
    const held = await creations.hold();
    await page.getByRole('button', { name: 'Send my request' }).dblclick();
    await app.press(/^Back$/);
    await expect(page).toHaveURL('/help/messages');
    await app.sendWithoutScripts(async () => {
      await held.release();
      await expect(app.heading('Request sent')).toBeVisible();
    });
    await expect(page.locator('app-help-messages-form-page')).toHaveCount(0);
    // The first entry is the attempt that failed. Exactly one may follow it, so a double click
    // that sent twice would fail here.
    expect(creations.requests.map((request) => request.postDataJSON() as unknown).slice(1)).toEqual([
      { subThemeId: '31', messages: [{ text: 'error', attachmentId: null }] },
    ]);
    await app.press('See my requests');
    await expect(requestsOf(app).first()).toContainText(/Me.*error/);

    await app.press('New request');
    await choose(app, /^Topic/, 'My access');
    await page.getByRole('textbox', { name: 'Your message' }).fill('another');
    const heldAgain = await creations.hold();
    await app.press('Send my request');
    // Once the user has gone elsewhere, the confirmation comes as a notice and must not pull them
    // off the page they opened.
    await app.goTo('/help/phone');
    heldAgain.release();
    await acknowledge(app, 'Request sent');
    await expect(page, 'a page opened since stays').toHaveURL('/help/phone');
  });
});
