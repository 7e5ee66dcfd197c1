/*
 * Checks what a placement accepts, what it keeps when the employee goes back and forth, and what
 * is sent in the end. The first test stays with one amount and its ceiling, the second goes from
 * fund entries to the body of the POST, and the third goes one level deeper, through the origins
 * of a plan. Entries pass from fund to origin, if there is one, then to plan and recap, and each
 * level has to be validated before the next one counts them.
 */
import { expect, test } from '../support';
import { amountField, askButton, fundCard, isAt, openPlacement, placeCards, selectAll } from './placement';
import { openBlockedChoice } from './release';
import { answerExclusion, choosePart, submitRecap } from './road';

test('one amount stays within the ceiling, and can be raised after going back', async ({ app, page }) => {
  await app.enter();
  await openPlacement(app, 'Un seul montant');
  const warning = await page.getByTestId('maximum-lower-than-total-alerts').innerText();
  // Takes the ceiling from the page's own warning: "limitée à 7 200,00" would give "7 200", as
  // `\s` also matches the non-breaking spaces of French numbers. The field then gets "7 200,01",
  // one cent too much. If the warning does not match, the ceiling is empty and the expected
  // message is not found.
  const [, ceiling = ''] = /limitée à ([\d\s]+),00/.exec(warning) ?? [];
  await amountField(app).fill(`${ceiling},01`);
  await expect(page.getByText(`Tapez ${ceiling},00 € au plus`)).toBeVisible();
  await expect(askButton(app)).toBeDisabled();
  await amountField(app).fill('300');
  await app.press(/^Demander 300,00/);
  await expect(page.locator('app-redemption-recap-amount')).toContainText('300,00');

  await app.press('Retour');
  await isAt(app, 'simple');
  await amountField(app).fill('500');
  await expect(askButton(app)).toBeEnabled();
  // Leaves the amount for the choice of mode, so that the same mode is opened a second time.
  await app.press('Retour');
  await app.press('Un seul montant');
  await amountField(app).fill('500');
  await app.press(/^Demander 500,00/);
  await expect(page.locator('app-redemption-recap-amount')).toContainText('500,00');
});

test('funds are asked in euros, in units and with a floor value, and sent so', async ({ app, page }) => {
  await app.enter();
  const demands = app.api('redemption.redemptionDemands', 'POST');
  await openPlacement(app, 'Fonds par fonds');
  await app.press(/^PEE /);
  await isAt(app, 'fund');
  await selectAll(app);
  await expect(page.getByRole('checkbox', { name: 'Tout retirer' })).toBeChecked();
  // The same press toggles: the first call asked for everything, this one clears it, and with
  // nothing asked the button is disabled.
  await selectAll(app);
  await expect(askButton(app)).toBeDisabled();

  const [balanced, shares] = [fundCard(app, /^Quillane Équilibre$/), fundCard(app, 'Actions Monde')];
  await balanced.getByLabel('Montant à retirer').fill('120,5');
  await shares.getByLabel('Montant à retirer').fill('50');
  // Euros and units exclude each other within a fund: entering 2 units empties the 50 euros typed
  // just before.
  await shares.getByLabel('Parts à retirer').fill('2');
  await expect(shares.getByLabel('Montant à retirer')).toHaveValue('');
  await app.press('Ajouter des valeurs planchers');
  await balanced.getByLabel('Valeur plancher').fill('999');
  await app.press(/^Les valeurs planchers/);
  await page.getByText('Comprendre la valeur plancher').click();
  await expect(app.heading('Combien de temps mon retrait')).toBeVisible();
  await app.press('Retour');
  await isAt(app, 'fund');
  // The explanation is a page of its own, so coming back has to bring both the entries and the
  // remark on the floor value.
  await expect(balanced.getByText('dépasse le double')).toBeVisible();
  await expect(balanced.getByLabel('Montant à retirer')).toHaveValue('120,5');
  await app.isReadable();
  await askButton(app).click();
  await isAt(app, 'product');
  // Two funds are counted: one asked in euros, one in units.
  await expect(placeCards(app).first()).toContainText(/choisis\s*2\//);

  await askButton(app).click();
  const recap = page.locator('app-redemption-recap-amount');
  await recap.getByRole('button').click();
  // The `s` flag lets the dots run across line breaks, so the pattern also fixes the order of the
  // two funds.
  await expect(recap).toContainText(/Équilibre\s*120,50.*999,00.*Actions Monde\s*2,0+\sparts/s);
  await submitRecap(app);
  const investmentOptions = [
    { allocationUnitType: 'AMOUNT', amount: { value: 120.5 }, floorValue: 999 },
    { allocationUnitType: 'UNIT', units: 2 },
  ];
  // `toMatchObject` ignores further properties but compares the length of arrays: there must be
  // one product, one compartment and just these two options. "120,5" has become the number 120.5,
  // and the 50 euros that were replaced have left no option behind.
  expect(demands.requests.at(-1)?.postDataJSON()).toMatchObject({
    inputMode: 'QUALIFIED',
    products: [{ compartments: [{ investmentOptions }] }],
  });
});

test('what is asked by origin counts only once its plan is validated', async ({ app, page }) => {
  await app.enter();
  await openBlockedChoice(app);
  await answerExclusion(app, 'include');
  await choosePart(app, 'Fonds par fonds');
  // A locator is looked up again at each use, so this one still works after the list has been left
  // and reopened.
  const plan = placeCards(app)
    .filter({ hasText: /^\s*PER/ })
    .first();
  await plan.click();
  await isAt(app, 'origin');
  await selectAll(app);
  // Going back instead of validating drops the selection, which is why the plans have nothing to
  // ask for afterwards.
  await app.press('Retour');
  await isAt(app, 'product');
  await expect(askButton(app)).toBeDisabled();

  await plan.click();
  await app.press(/^Versements volontaires non déduits/);
  await isAt(app, 'fund');
  await expect(page.getByText('Ajouter des valeurs planchers')).toBeHidden();
  await page.getByLabel('Montant à retirer').first().fill('25');
  await app.press(/^Demander 25,00/);
  await isAt(app, 'origin');
  // "Demander 25,00" only brings the amount from the funds to the origins. This press hands it to
  // the plan, whose card then shows it.
  await app.press('Valider');
  await isAt(app, 'product');
  await expect(plan).toContainText(/demandé\s*25,00/);
  await app.press('Retour');
  await expect(page).toHaveURL('/redemption/blocked/mode');
});
