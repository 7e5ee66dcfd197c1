/*
 * Follows the sign-in from the identity page to the home page, with its detours: the offer of
 * biometrics, the tour, notices, failures and blocked employees. Faults, held answers and a
 * replaced clock are set up before the step they should disturb. Where the offer and the tour
 * aren't the subject, `isKnownTo` is called before opening, and the sign-in then leads straight
 * home. The last group starts with a quick sign-in already stored for one employee and checks who
 * may use it, replace it or lose it.
 */
import { BRUNO, CAMILLE, expect, INES, NOE, test } from '../support';

test('a first sign-in offers biometrics, then the tour', async ({ app }) => {
  await app.open();
  await app.signIn('camille');

  await expect(app.heading('Associer mon compte à cet appareil')).toBeVisible();
  await app.isReadable();
  await app.press('Activer la connexion rapide');
  await app.press('Autoriser');

  await expect(app.heading('Toute votre épargne au même endroit')).toBeVisible();
  await app.isReadable();
  await app.press('Étape 4 sur 4');
  await app.press('Voir mon épargne');

  await app.isAtHomeOf(CAMILLE);
  await app.isReadable();
});

test('a wrong password can be corrected', async ({ app }) => {
  await app.isKnownTo(CAMILLE.id);
  await app.open();
  await app.signIn('camille', 'wrong');
  // The mistake is told on the identity page itself, so the second attempt goes into the same form
  // without reopening the app.
  await expect(app.identity.getByRole('alert')).toBeVisible();
  await app.signIn('camille');
  await app.isAtHomeOf(CAMILLE);
});

test.describe('a failed sign-in brings the choices back with a notice', () => {
  test('closed by hand', async ({ app }) => {
    await app.open();
    await app.press('Fermer');
    await expect(app.notice).toContainText('La connexion n’a pas abouti');
    await app.isReadable();
    await app.press('J’ai compris');
    await app.isReadable();
    await app.press('Se connecter avec mon mot de passe');
    await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
  });

  test('with the identity service out of reach', async ({ app, page }) => {
    await page.route('**/oauth/authorize*', (route) => route.abort());
    await app.open();
    await expect(app.notice).toContainText('La connexion n’a pas abouti');
    // The route has to be freed before the next attempt, or that one would be aborted as well.
    await page.unrouteAll();
    await app.press('J’ai compris');
    await app.press('Se connecter avec mon mot de passe');
    await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
  });

  test('with the identity service down', async ({ app, page }) => {
    // Without `times` the fault isn't limited to one request, so a silent retry by the app
    // wouldn't get a token either.
    await app.setKeeper({ faults: [{ route: 'auth.token', status: 503 }] });
    await app.open();
    await app.signIn('camille');
    await expect(app.notice).toContainText('La connexion n’a pas abouti');
    await app.press('J’ai compris');
    await expect(page.getByRole('button', { name: 'Se connecter avec mon mot de passe' })).toBeVisible();
  });
});

test('notices for everybody stand above the choices', async ({ app, page }) => {
  await app.setKeeper({
    signInMessages: [{ type: 'INFORMATIVE', title: 'Maintenance dimanche', content: 'De 6 h à 9 h.' }],
  });
  await app.open();
  // Closing the identity page by hand is the short way to the choices; it raises the notice that
  // is dismissed next.
  await app.press('Fermer');
  await app.press('J’ai compris');
  await expect(page.locator('.on-brand').getByText('Maintenance dimanche')).toBeVisible();
  await app.isReadable();
});

test('a record that does not load is told, and somebody else can sign in', async ({ app }) => {
  await app.isKnownTo(CAMILLE.id);
  await app.open();
  await app.signIn('paul');
  await expect(app.notice).toContainText('Un imprévu est survenu');
  await app.press('J’ai compris');
  await app.press('Se connecter avec mon mot de passe');
  await app.signIn('camille');
  await app.isAtHomeOf(CAMILLE);
});

test('a record that never answers ends the sign-in with a notice', async ({ app, page }) => {
  // Installed before the app opens, so that the time limit of the sign-in runs on this clock.
  await page.clock.install();
  const record = app.api('employee.getUserData');
  await record.hold();
  await app.open();
  await app.signIn('camille');
  // The request must be under way before the clock moves. Otherwise the 30 seconds could pass
  // before the app has begun to wait for the record.
  await expect.poll(() => record.requests.length).toBe(1);
  await page.clock.fastForward(30_000);
  await expect(app.notice).toContainText('Un imprévu est survenu');
});

test('messages that never come do not hold up the sign-in', async ({ app, page }) => {
  await page.clock.install();
  await app.isKnownTo(CAMILLE.id);
  const messages = /\/messages\?featureCode=EP$/;
  // The handler neither answers nor passes the request on, so it stays pending.
  await page.route(messages, () => undefined);
  await app.open();
  // The clock may move only once the messages have been asked for, so that the jump of 10 seconds
  // falls into the wait for them.
  await Promise.all([page.waitForRequest(messages), app.signIn('camille')]);
  await page.clock.fastForward(10_000);
  await app.isAtHomeOf(CAMILLE);
});

test('the offer of the quick sign-in takes no second tap while the phone asks', async ({ app, page }) => {
  await app.open();
  await app.signIn('camille');
  await app.press('Activer la connexion rapide');
  await expect(page.locator('.phone-question')).toBeVisible();
  // Both choices are disabled while the question is open, so neither can be tapped a second time.
  await expect(page.locator('app-login-biometric-prompt-page [aria-disabled=true]')).toHaveCount(2);
});

test('the quick sign-in that was put off is not offered again while the next step opens', async ({
  app,
  page,
}) => {
  await app.open();
  await app.signIn(NOE.name);
  const choices = page.locator('app-login-biometric-prompt-page button');
  await expect(choices).toHaveCount(2);
  // Both clicks are dispatched in one go, the last button first, which leaves the page no time to
  // change in between. Ordinary Playwright clicks would wait for the button to be ready and so
  // miss this case.
  await choices.evaluateAll((buttons) => {
    for (const button of buttons.reverse()) button.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  });
  await expect(app.heading('Vos informations de naissance')).toBeVisible();
  await expect(page.locator('.phone-question')).toHaveCount(0);
});

test('the offer of the quick sign-in stays after a question that was dismissed', async ({ app, page }) => {
  await app.open();
  await app.signIn('camille');
  await app.press('Activer la connexion rapide');
  await app.press('Annuler');
  // Dismissing the question counts neither as a yes nor as a no: the page stays, and the offer can
  // be accepted on a second try.
  await expect(page).toHaveURL('/loginBiometricPrompt');
  await app.press('Activer la connexion rapide');
  await app.press('Autoriser');
  await expect(app.heading('Toute votre épargne au même endroit')).toBeVisible();
});

test('a token that is refused at once is retried only once', async ({ app }) => {
  // The fault has no limit, so each new token is refused too. An app that kept retrying would
  // never reach the notice.
  await app.setKeeper({ faults: [{ route: 'auth.me', status: 401 }] });
  await app.open();
  await app.signIn('camille');
  await expect(app.notice).toContainText('La connexion n’a pas abouti');
});

test('a message for the employee waits on the home page', async ({ app }) => {
  await app.isKnownTo(INES.id);
  await app.open();
  await app.signIn(INES.name);
  // The message comes up first; the home page is checked after it has been dismissed.
  await expect(app.notice).toContainText('Vos relevés annuels sont arrivés');
  await app.press('J’ai compris');
  await app.isAtHomeOf(INES);
});

test('a blocking message stops the sign-in', async ({ app }) => {
  await app.isKnownTo(BRUNO.id);
  await app.open();
  await app.signIn('bruno');
  await expect(app.notice).toContainText('Votre espace est fermé');
  await app.isReadable();
  await app.press('J’ai compris');
  // The identity session has ended, so the form shows.
  await app.signIn('camille');
  await expect(app.heading('Toute votre épargne au même endroit')).toBeVisible();
});

test.describe('with a finger', () => {
  // Leaves a stored quick sign-in behind. The tests of this group begin with the employee signed
  // in and the pages loaded.
  test.beforeEach(async ({ app }) => {
    await app.open();
    await app.signIn('camille');
    await app.press('Activer la connexion rapide');
    await app.press('Autoriser');
    await app.press('Passer la présentation');
    await app.isAtHomeOf(CAMILLE);
    await app.hasFinishedLoading();
  });

  test('the biometric sign-in works after a restart', async ({ app, page }) => {
    await app.logOut();
    await expect(page.getByText('Se connecter avec mon empreinte digitale')).toBeVisible();
    await app.isReadable();
    await app.press('Se connecter avec mon empreinte digitale');
    await app.press('Autoriser');
    await app.isAtHomeOf(CAMILLE);
    await expect(page.locator('app-saving-origin-card')).toBeAttached();
    // Waits for the app to come to rest before its session storage is wiped and it is opened
    // again.
    await app.isAtRest();

    // On reopening, the prompt shows by itself and uses the rotated refresh token.
    await page.evaluate(() => sessionStorage.clear());
    await app.open();
    await app.press('Autoriser');
    await app.isAtHomeOf(CAMILLE);
  });

  test('the next employee answers the phone’s question before any notice or page', async ({ app, page }) => {
    await app.logOut();
    await app.press('Se connecter avec mon mot de passe');
    // Waiting for the messages makes the check for a hidden notice meaningful: the message has
    // arrived by then and is being held back, not merely late.
    await Promise.all([page.waitForResponse(/\/messages\?featureCode=EP$/), app.signIn(INES.name)]);
    await expect(app.heading('Associer mon compte à cet appareil')).toBeVisible();
    await app.isReadable();
    await expect(page).toHaveURL('/login');
    await expect(app.notice).toBeHidden();
    // Declining answers the phone's question, and the notice that was waiting may now appear.
    await app.press('Annuler');
    await expect(app.notice).toContainText('Vos relevés annuels sont arrivés');
  });

  test('a blocked employee is not asked, and the stored sign-in stays', async ({ app, page }) => {
    await app.logOut();
    await app.press('Se connecter avec mon mot de passe');
    await app.signIn(BRUNO.name);
    await expect(app.notice).toContainText('Votre espace est fermé');
    await expect(page.locator('.phone-question')).toHaveCount(0);
    await app.press('J’ai compris');
    // The quick sign-in still leads to the first employee, so the blocked one has neither replaced
    // nor removed it.
    await app.press('Se connecter avec mon empreinte digitale');
    await app.press('Autoriser');
    await app.isAtHomeOf(CAMILLE);
  });

  test('dismissing the biometric prompt keeps the choices', async ({ app, page }) => {
    await app.logOut();
    await app.press('Se connecter avec mon empreinte digitale');
    await app.press('Annuler');
    await expect(page.getByRole('button', { name: 'Se connecter avec mon mot de passe' })).toBeVisible();
    // Dismissing the prompt is a choice and not a failure, so no notice is expected, unlike when
    // the identity page is closed.
    await expect(app.notice).toBeHidden();
  });

  test('a second sign-in cannot start while one is running', async ({ app, page }) => {
    await app.logOut();
    // Set after the logout, so that the delay slows the quick sign-in and not the preparation
    // above.
    await app.setKeeper({ faults: [{ route: 'auth.token', delay: 3000 }] });
    await app.press('Se connecter avec mon empreinte digitale');
    await app.press('Autoriser');
    // The buttons must be gone within 1.5 seconds, while the token takes 3, so the check can't
    // pass merely because the sign-in is over. The name matches part of a label and so covers both
    // ways of signing in.
    await expect(page.getByRole('button', { name: 'Se connecter' })).toHaveCount(0, { timeout: 1500 });
    await app.isAtHomeOf(CAMILLE);
  });

  test('a refresh token that is refused leads to the password', async ({ app }) => {
    await app.logOut();
    await app.tellKeeper('revoke-refresh-tokens');
    await app.press('Se connecter avec mon empreinte digitale');
    await app.press('Autoriser');
    await expect(app.notice).toContainText('Votre connexion enregistrée a expiré');
    await app.press('J’ai compris');
    await app.signIn('camille');
    // After the password the phone asks once more, since the stored sign-in was refused and has to
    // be replaced.
    await app.press('Autoriser');
    await app.isAtHomeOf(CAMILLE);
  });
});
