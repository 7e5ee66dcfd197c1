/*
 * Drives the help area through three journeys: the default user leaves the chatbot by its links, a
 * second one opens documents and goes on to an appointment, and a third meets first an empty FAQ,
 * then a filled one. Each test enters through the app fixture, acts by visible labels and checks a
 * text or an address before it moves on. Steps within a test depend on their order, since each
 * starts from the page the one before it left.
 */
import { expect, HUGO, INES, test } from '../support';
import { acknowledge, choose, openedFiles } from './steps';

test('the chatbot leads to a complaint, outside and to the history, and a stranger’s frame nowhere', async ({
  app,
  page,
  context,
}) => {
  const chatbot = page.frameLocator('iframe[title=Chatbot]');
  const follow = (name: string) => chatbot.getByRole('button', { name }).click();
  await app.enter();
  await app.publish('OPEN_CHATBOT', { event: 'abondement' });
  await expect(chatbot.getByText('abondement')).toBeVisible();

  // The button in the nested frame is pressed before the address is checked below, so a navigation
  // it caused would show there as a wrong address.
  await chatbot.frameLocator('iframe').getByRole('button').click();
  // The wait for the new page starts before the press; the other way round, a page that opens at
  // once would be missed.
  await Promise.all([context.waitForEvent('page'), follow('Lire le guide')]);
  await expect(page).toHaveURL('/help/chatbot/abondement');

  await follow('Faire une réclamation');
  await expect(page.getByRole('button', { name: /^Thème/ })).toContainText('Réclamation');
  await choose(app, /^Thème/, 'Mon épargne');
  // Another topic must leave the subject unchosen, so that no subject of the former topic stays
  // behind.
  await expect(page.getByRole('button', { name: /^Sujet/ })).toContainText('À choisir');
  await app.press('Retour');
  await follow('Voir mon historique');
  await expect(page).toHaveURL('/operations/history');
});

test('Inès reads her documents and books an appointment', async ({ app, page }) => {
  await app.enter(INES);
  await app.goTo('/help');
  await expect(page.locator('app-navigation-card:visible')).toHaveText([
    /Poser ma question/,
    /documentation/,
    /Appeler/,
    /courrier/,
  ]);
  await app.isReadable();
  await app.fitsLargeText();
  await app.press('Consulter la documentation');
  await app.press('Télécharger le guide');
  await app.press('Notice d’information');
  // The list is read again until it matches, because a press returns before its file has been
  // handed over. Sorting keeps the check independent of which file comes first.
  await expect
    .poll(async () => (await openedFiles(app))?.sort())
    .toEqual([expect.stringMatching(/^guide/i), expect.stringMatching(/^notice/i)]);
  await app.press('Retour');
  await app.press('Prendre rendez-vous');
  await expect(app.identity.getByRole('heading')).toHaveText('Prendre rendez-vous');
});

test('Hugo reads the FAQ, and is told to call when a link leads him to the form', async ({ app, page }) => {
  await app.enter(HUGO);
  await app.goTo('/help');
  await expect(page.locator('app-navigation-card:visible')).toHaveText([
    /questions fréquentes/,
    /Appeler/,
    /courrier/,
  ]);

  // The replacement's condition reads this variable when it is called, so setting it to false
  // below changes the condition without a second registration.
  let isEmpty = true;
  await app.api('contribution.faq').replace({ items: [] }, () => isEmpty);
  await app.press('Lire les questions fréquentes');
  await acknowledge(app, 'pas disponible');
  await expect(page).toHaveURL('/help');
  isEmpty = false;
  await app.press('Lire les questions fréquentes');
  await app.press('Mon accès');
  await app.press('changé de téléphone');
  await expect(page.getByText('votre empreinte')).toBeVisible();
  await app.press('Retour');
  await expect(app.heading('Mon accès')).toBeVisible();

  await app.publish('EXTERNAL_LINKS_NAVIGATE', 'SC_CONTACT');
  await acknowledge(app, 'Appelez-nous au 09 69 39 12 04');
  await app.isAtHomeOf(HUGO);
  await app.goTo('/operation/help_phone');
  await expect(page.getByRole('link', { name: '09 69 39 12 04' })).toHaveAttribute('href', 'tel:0969391204');
});
