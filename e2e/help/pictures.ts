/*
 * Takes pictures of the help pages in their various states, for the default user and for three
 * other employees. Each picture comes after a check on a text, heading or element of the wanted
 * state, so that it does not show a page still loading. The first two tests are long walks in
 * which a step often relies on the page the one before it left.
 */
import { expect, GEORGES, INES, LUCIE, test } from '../support';
import { choose, openRequest, pickFile, requestsOf } from './steps';

test('home and reading', async ({ app, page }) => {
  // Triples the time allowed, as this one test takes eight pictures.
  test.slow();
  await app.enter();
  for (const [address, name, text] of [
    ['/help', 'home', 'Envoyer un courrier'],
    ['/help/phone', 'phone', 'Du lundi'],
    ['/help/address', 'address', 'quai des Tanneurs'],
    ['/help/documentation', 'documentation', 'Télécharger le guide'],
    ['/help/faq', 'faq', 'Mon accès'],
  ] as const) {
    await app.goTo(address);
    // Hidden matches are dropped and the last one is kept, because a text found twice would make
    // the check fail as ambiguous.
    await expect(page.getByText(text).filter({ visible: true }).last()).toBeVisible();
    await app.picture(name);
  }
  // The loop ends on the FAQ, where this entry stands; an address added after it in the list would
  // break the press.
  await app.press('Mon épargne');
  await expect(page.getByText('Quand mon épargne')).toBeVisible();
  await app.picture('faq-questions');
  await app.press('Quand mon épargne');
  await expect(page.getByText('au bout de cinq ans')).toBeVisible();
  await app.picture('faq-response');
  await app.goTo('/help/chatbot/start');
  await expect(page.frameLocator('iframe[title=Chatbot]').getByRole('heading')).toBeVisible();
  await app.picture('chatbot');
});

test('messaging', async ({ app, page }) => {
  test.slow();
  await app.enter();
  await app.goTo('/help/messages');
  // The count holds only at the start, since this test sends a request of its own further down.
  await expect(requestsOf(app)).toHaveCount(5);
  await app.picture('requests');
  for (const [name, text] of [
    ['from-keeper', 'renverrons'],
    ['answered', '31 décembre'],
    ['closed', 'les mêmes'],
  ] as const) {
    await openRequest(app, text);
    await app.picture(`conversation-${name}`);
    await app.press('Retour');
  }
  await openRequest(app, 'Pièce jointe');
  await app.picture('conversation-awaiting');
  // The type of this file gets it refused, which opens the dialog wanted in the picture.
  await pickFile(app, 'notes.txt');
  await expect(page.getByRole('dialog')).toBeVisible();
  await app.picture('file-refused');
  await app.press('Annuler');
  await app.press('Supprimer');
  await expect(page.getByRole('dialog')).toBeVisible();
  await app.picture('file-deletion');
  await app.press('La garder');
  await expect(page.getByRole('dialog')).toBeHidden();

  await app.goTo('/help/messages/new');
  await choose(app, /^Thème/, 'Mon épargne');
  await app.picture('form');
  await choose(app, /^Sujet/, 'Un retrait');
  await page.getByRole('textbox').filter({ visible: true }).fill('Bonjour, quand serai-je payée ?');
  await app.press('Envoyer ma demande');
  await expect(app.heading('Demande envoyée')).toBeVisible();
  await app.picture('sent');
});

// The employee's name goes into the picture names too, which keeps the three runs apart.
for (const employee of [INES, LUCIE, GEORGES])
  test(employee.name, async ({ app, page }) => {
    await app.enter(employee);
    await app.goTo('/help');
    await expect(app.heading('Faites le point')).toBeVisible();
    await app.picture(`home-${employee.name}`);
    await app.goTo('/help/documentation');
    await expect(app.heading('Le guide de l’épargnant')).toBeVisible();
    await app.picture(`documentation-${employee.name}`);
    await app.goTo('/help/messages');
    // Either text ends the wait, so the step also works for an employee without requests.
    await expect(page.getByText(/non lues|Aucune demande/)).toBeVisible();
    await app.picture(`requests-${employee.name}`);
  });
