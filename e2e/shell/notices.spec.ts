/*
 * Checks the notices, questions and dialogs that interrupt the employee, and what follows from
 * each answer. Events go in through the app's event bus, and the handlers set up by the tests
 * write their outcome into the document's title, where it can be awaited from outside. The last
 * test covers pages opened in the in-app browser.
 */
import { CAMILLE, expect, test } from '../support';

test('a page that fails to load its data returns to the previous one', async ({ app, page }) => {
  await app.enter();
  // Another page is opened first, so that there is a previous one to return to.
  await app.press('Fonds');
  await expect(page).toHaveURL('/funds');
  await app.publish('ERROR_DATA_UNAVAILABLE_EVENT');
  await expect(app.notice).toContainText('Page indisponible');
  await expect(page).toHaveURL('/saving');
  await app.isReadable();
  await app.press('J’ai compris');

  // Under the first page lies the sign-in, which is no page to go back to.
  await app.publish('ERROR_DATA_UNAVAILABLE_EVENT');
  await expect(app.notice).toContainText('Page indisponible');
  await expect(page).toHaveURL('/saving');
});

test('a question is answered by its buttons, Escape or the phone’s back button', async ({ app, page }) => {
  await app.enter();
  const ask = () =>
    page.evaluate(() => {
      // Returns a handler that writes its name into the title, so the title tells which of the two
      // was called.
      const answer = (name: string) => () => (document.title = name);
      window.eventBus?.publish('MOBILE_CONFIRMATION_POPUP', {
        titleKey: 'Quitter sans enregistrer ?',
        confirmButtonKey: 'Quitter',
        cancelButtonKey: 'Rester',
        onConfirm: answer('confirmed'),
        onCancel: answer('cancelled'),
      });
    });
  await ask();
  await app.isReadable();
  // The question must not take this key as a confirmation, so it has to be still open afterwards.
  await page.keyboard.press('Enter');
  await expect(app.notice, 'after a key meant for the page').toBeVisible();
  await app.press('Quitter');
  await expect(page).toHaveTitle('confirmed');
  await ask();
  await page.keyboard.press('Escape');
  await expect(page).toHaveTitle('cancelled');
  await ask();
  // The title still reads "cancelled" from Escape. Without clearing it the next check would pass
  // before the back button did anything.
  await page.evaluate(() => (document.title = ''));
  await page.evaluate(() => window.simulatedPhone?.pressBack());
  await expect(page).toHaveTitle('cancelled');
  await expect(app.notice).toBeHidden();
  // The back button was used up by the question and didn't leave the page as well.
  await expect(page).toHaveURL('/saving');
});

test('only a photo that the employee confirms reaches the page that asked for it', async ({ app, page }) => {
  await app.enter();
  await page.evaluate(() => {
    window.eventBus
      ?.of('PICTURE_TAKEN')
      .subscribe(({ file }) => (document.title = `${file.name} ${file.type}`));
  });
  // The first photo is refused and the second confirmed. The title would name the first if a
  // refused photo were passed on.
  await app.takePhoto('first');
  await app.press('Annuler');
  await app.takePhoto('second');
  await app.press('Valider');
  await expect(page).toHaveTitle('second.jpeg image/jpeg');
});

test('a refused camera permission is explained', async ({ app }) => {
  await app.enter(CAMILLE, 'sensor=none&refused=camera');
  await app.publish('TAKE_PICTURE_REQUIRED', 'an upload zone');
  await expect(app.notice).toContainText('Autorisez-le pour Velmora dans les réglages');
});

test('window.open uses the in-app browser, which the app can close', async ({ app, page }) => {
  await app.enter();
  // void drops what window.open returns, so evaluate doesn't try to hand it back to the test.
  await page.evaluate(() => void window.open('/def_int_ep/ep/menu.do'));
  const opened = page.locator('.in-app-browser');
  await expect(opened).toBeVisible();
  await page.evaluate(() => window.close());
  await expect(opened).toBeHidden();
});
