/*
 * Checks transfers from the choice of savings to the posted body, then what saved demands show and
 * where their deletion leads. Most tests follow the issuing helpers up to the receiving plans and
 * the receiving helpers from there to the ending. What matters most is read from the request
 * itself, since a correct screen does not prove a correct demand. Answers are held or rewritten
 * before the step that asks for them.
 */
import { typeRetirementDate } from '../funds/scheme-screen';
import { cardsOf, openHistory } from '../history/history-list';
import { expect, INES, test } from '../support';
import {
  chooseFund,
  chooseGroup,
  choosePlan,
  demandCards,
  floorValueBox,
  openTransfers,
  startTransfer,
} from './issuing';
import {
  chooseUnit,
  confirmShares,
  continueOf,
  endPage,
  floorValueField,
  fundsPage,
  openRecap,
  openReceivingPlan,
  plansPage,
  recapPage,
  sendDemand,
  shareField,
} from './receiving';

test('Camille moves 250.50 € into two funds, once however often she presses', async ({ app, page }) => {
  await app.enter();
  await startTransfer(app, /^PEE /, 'Équilibre');
  await expect(continueOf(plansPage(app))).toBeDisabled();
  await openReceivingPlan(app, /^PEE /);
  await confirmShares(app, { Obligations: '200', Climat: '50,5' });
  // Once one plan has received shares the other is closed: a transfer has a single receiving plan.
  await expect(plansPage(app).getByRole('button', { name: /^PEI / })).toBeDisabled();
  await openRecap(app);
  await expect(recapPage(app)).toContainText(/Total placé\s*250,50\s€/);
  await app.isReadable();

  const demands = app.api('transfer.postTransfer', 'POST');
  // Holds the answer so that both presses fall while the first request is pending; the count below
  // must still be one.
  const held = await demands.hold();
  await page.getByRole('button', { name: 'Valider ma demande' }).dblclick();
  await held.reached;
  held.release();
  await expect(endPage(app)).toContainText('Elle sera exécutée au prix du');
  expect(demands.requests).toHaveLength(1);

  // Back from the ending skips the steps already done, so the same transfer cannot be sent from
  // there again.
  await page.goBack();
  await expect(page).toHaveURL('/operations');
  await expect(page.getByRole('button', { name: /^Modifier mes placements/ })).toContainText('1 opération');
  await openTransfers(app);
  await expect(demandCards(app)).toHaveText([/Équilibre/]);
});

test('the part available now stays chosen through a change of date, with its floor value', async ({
  app,
  page,
}) => {
  await app.enter();
  await openTransfers(app);
  await choosePlan(app, /^PEE /);
  // Matches "Disponible" but not "Disponible le" followed by a date, which would be a part that is
  // still locked.
  await chooseGroup(app, /Disponible(?! le)/);
  await chooseFund(app, 'Équilibre');
  await floorValueBox(app).click();
  await app.press('Continuer');
  await floorValueField(app).fill('500');
  await app.press('Valider');
  // 'Annuler' stays on the field with its value, so 'Valider' has to be pressed again. The second
  // notice is accepted and 500 is kept.
  await app.notice.getByRole('button', { name: 'Annuler' }).click();
  await app.press('Valider');
  await app.notice.getByRole('button', { name: 'Garder cette valeur' }).click();

  await plansPage(app).getByText('Modifier', { exact: true }).nth(1).click();
  await app.press('Changer la date de Grille dynamique');
  const date = `01/06/${new Date().getFullYear() + 12}`;
  await typeRetirementDate(page.getByRole('dialog'), date);
  await app.press('Choisir cette date');
  await expect(page.getByRole('dialog')).toBeHidden();
  await app.press('Valider');
  await expect(page).toHaveURL(/receiving-product-choice$/);
  await expect(plansPage(app)).toContainText(date);

  // The unit is chosen on the plans page here and also holds for the funds: the 100 typed next is
  // a percentage, the whole part.
  await chooseUnit(app, plansPage(app), '%');
  await openReceivingPlan(app, /^PEE /);
  await confirmShares(app, { Obligations: '100' });
  await openRecap(app);
  await expect(recapPage(app).locator('app-product-availability-component')).toHaveText('Disponible');
  await expect(recapPage(app)).toContainText(/Valeur plancher\s: 500,00\s€/);
  // Only the named properties are compared. They show that the part and the floor value outlived
  // the change of date.
  expect(await sendDemand(app)).toMatchObject({
    issuingProduct: { issuingInvestmentOption: { availability: { isAvailable: true }, floorValue: 500 } },
  });
  await expect(endPage(app)).toContainText('dès que votre valeur plancher sera atteinte');
});

test('what cannot be sent says why; units have four decimals; an unticked floor value is gone', async ({
  app,
  page,
}) => {
  await app.enter();
  await startTransfer(app, /^PEE /, 'Équilibre', { floorValue: true });
  await floorValueField(app).fill('40');
  await app.press('Valider');
  // Going back before the plans are showing would leave from the wrong page.
  await expect(plansPage(app)).toBeVisible();
  await page.goBack();
  await expect(floorValueField(app)).toHaveValue('40');
  // Leaves the floor value and chooses the fund afresh without ticking the box. The exact
  // comparison at the end then proves that the 40 is not sent.
  await page.goBack();
  await page.locator('app-issuing-product-entry').getByRole('button', { name: /^PEE / }).click();
  await chooseFund(app, 'Équilibre');
  await app.press('Continuer');

  await openReceivingPlan(app, /^PEI /);
  const funds = fundsPage(app);
  await chooseUnit(app, funds, '%');
  // One per cent in each field keeps the shares small, so that it is the number of funds that goes
  // over the limit. `all()` does not wait; the change of unit just before has shown that the page
  // is up.
  for (const field of await funds.getByRole('textbox').all()) await field.fill('1');
  await expect(funds.getByRole('status')).toContainText('7 fonds au plus');
  await expect(continueOf(funds)).toBeDisabled();

  await chooseUnit(app, funds, 'parts');
  // Changing the unit empties the fields: the 1 % must not turn into one unit.
  await expect(shareField(app, 'Obligations')).toHaveValue('');
  await shareField(app, 'Obligations').fill('99999');
  await expect(funds.getByRole('status')).toContainText('Nombre de parts dépassé');
  await expect(continueOf(funds)).toBeDisabled();
  // Replaces the 99999 and makes the button usable again. '1,2345' must reach the body as 1.2345,
  // with no decimal lost.
  await confirmShares(app, { Obligations: '1,2345' });
  await openRecap(app);
  expect(await sendDemand(app)).toEqual({
    issuingProduct: { id: '1204-11', issuingInvestmentOption: { id: '1204-11.3103' } },
    receivingProduct: { id: '1204-12', receivingInvestmentOptions: [{ id: '1204-12.3102', unit: 1.2345 }] },
  });
});

test('the history opens the demand that was pressed last, and that one is deleted', async ({ app, page }) => {
  await app.tellKeeper('add-transfers');
  await app.enter();
  await openHistory(app);
  await cardsOf(app)
    .filter({ hasText: /Arbitrage.*400,00/ })
    .click();
  await expect(recapPage(app)).toContainText('Quillane Équilibre');
  await app.press(/^Retour$/);
  // The first recap must be gone before the next card is pressed, or the checks below could read
  // the old one.
  await expect(recapPage(app)).toHaveCount(0);

  await cardsOf(app)
    .filter({ hasText: /Arbitrage.*Actions Monde.*Enregistré/ })
    .click();
  await expect(recapPage(app)).toContainText('Quillane Actions Monde');
  await app.press('Supprimer ma demande');
  // The first press asks, this one confirms.
  await app.press('Supprimer la demande');
  await expect(page).toHaveURL(/home$/);
  // Checks the count, the order and the text: the three others remain, and the one opened last is
  // gone.
  await expect(demandCards(app)).toHaveText([/Équilibre/, /Monétaire/, /Équilibre/]);
});

test('a saved transfer says which units are sold first, however late that is known', async ({ app }) => {
  await app.tellKeeper('add-transfers');
  await app.enter();
  // Held before the page asks for it, so the recap opens without knowing the order of sale. It
  // must show the rest meanwhile and add the sentence after the release.
  const choice = await app.api('transfer.transferableProducts').hold();
  await openTransfers(app);
  await demandCards(app).first().click();
  await expect(recapPage(app)).toContainText('Bon à savoir');
  choice.release();
  await expect(recapPage(app)).toContainText('Vos parts les plus anciennes sont vendues en premier');
});

test('a retirement plan tells what is available from what is locked', async ({ app, page }) => {
  await app.enter(INES);
  await openTransfers(app);
  await choosePlan(app, /^PER /);
  await page.getByRole('tab', { name: 'Par disponibilité' }).click();
  // A list of strings asks for exactly these two texts, in this order.
  await expect(page.getByRole('tabpanel').locator('app-product-availability-component')).toHaveText([
    'Disponible',
    'Disponible à la retraite',
  ]);
});

test('without a transfer right, a deletion leads back to a history without the demand', async ({
  app,
  page,
}) => {
  await app.tellKeeper('add-transfers');
  // Set before entering, so that the rights are already changed when the app first reads them. The
  // real answer is fetched and only the three transfer rights are replaced; the quotes in the
  // pattern keep longer names that merely contain one of them as they are.
  await page.route(/employees.*\/authorizations/, async (route) => {
    const rights = await (await route.fetch()).text();
    const body = rights.replace(/"(EP_OP_ARB|EP_OP_DMDTRF|ARBITRATION_AND_TRANSFER)"/g, '"WITHDRAWN"');
    await route.fulfill({ contentType: 'application/json', body });
  });
  await app.enter();
  await openHistory(app);
  const demand = cardsOf(app).filter({ hasText: /Arbitrage.*400,00/ });
  await demand.click();
  await app.press('Supprimer ma demande');
  await app.press('Supprimer la demande');
  await expect(app.notice).toContainText('Votre demande est supprimée');
  // With the right, a deletion leads to the transfers' home page; without it that page is not
  // where the employee ends up.
  await expect(page).toHaveURL(/history$/);
  // Looked up again here, so it tells whether the history was renewed after the deletion.
  await expect(demand).toHaveCount(0);
});
