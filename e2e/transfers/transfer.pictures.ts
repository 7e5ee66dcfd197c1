/*
 * Takes the pictures of the transfer screens, from the floor value to the ending, then of saved
 * demands and of the link to the directed scheme. Each test brings a screen into the state to show
 * and names the picture. The pages follow one another in a single session, so a picture has to be
 * taken before the step that leaves its page.
 */
import { expect, GEORGES, test } from '../support';
import { demandCards, openTransfers, startTransfer } from './issuing';
import {
  chooseUnit,
  confirmShares,
  floorValueField,
  fundsPage,
  openRecap,
  openReceivingPlan,
  plansPage,
  recapPage,
  sendDemand,
  shareField,
} from './receiving';

test('from the floor value to the ending', async ({ app, page }) => {
  await app.enter();
  await startTransfer(app, /^PEE /, 'Équilibre', { floorValue: true });
  await floorValueField(app).fill('42,5');
  await app.picture('floor-value');
  await app.press(/^Comment fonctionne/);
  await expect(page.locator('app-floor-value-about-component')).toBeVisible();
  await app.picture('floor-value-about');
  await app.press('Retour');
  await app.press('Valider');
  await openReceivingPlan(app, /^PEE /);
  await chooseUnit(app, fundsPage(app), '%');
  // One above 100 %, to show the field in error; leaving the field comes before the picture.
  // `confirmShares` then overwrites it with 25, and 15 for the other fund makes 40 %.
  await shareField(app, 'Monétaire').fill('101');
  await shareField(app, 'Monétaire').blur();
  await app.picture('receiving-funds');
  await confirmShares(app, { Monétaire: '25', Climat: '15' });
  await app.picture('receiving-plans');
  await openRecap(app);
  await app.picture('recap');
  // Checked before sending, which leaves the recap.
  await app.fitsLargeText();
  await sendDemand(app);
  await app.picture('ending');
});

test('a company’s fund, and saved demands', async ({ app }) => {
  await app.tellKeeper('add-transfers');
  await app.enter();
  await startTransfer(app, /^PEI /, 'Corvane', { floorValue: true });
  await app.picture('floor-value-share');
  await app.press('Passer cette étape');
  await expect(plansPage(app)).toBeVisible();
  await openTransfers(app);
  // Places count from zero, so these are the second and fourth cards. 'Retour' at the end of each
  // round brings the list back for the next.
  for (const [index, name] of [
    [1, 'saved'],
    [3, 'saved-two-funds'],
  ] as const) {
    await demandCards(app).nth(index).click();
    await expect(recapPage(app)).toBeVisible();
    await app.picture(`recap-${name}`);
    await app.press('Retour');
  }
});

test('the link to the directed scheme, with several plans', async ({ app }) => {
  await app.enter();
  await app.goTo('/directed-scheme');
  await expect(app.heading('Choisissez d’abord un plan')).toBeVisible();
  await app.picture('scheme-link-several');
});

// With a single plan there is nothing to choose, so the link leads directly to the scheme.
test('the link to the directed scheme, with one plan', async ({ app, page }) => {
  await app.enter(GEORGES);
  await app.goTo('/directed-scheme');
  await expect(page.getByText('Génération prudente').first()).toBeVisible();
  await app.picture('scheme-link-one');
});
