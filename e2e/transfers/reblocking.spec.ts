/*
 * Checks what reblocking sends, shows and forgets: the posted body, the deletion of a saved
 * demand, a list that fails to load, and the layout on a small screen. The page helpers drive the
 * screens, while `app.api` watches, holds or fails the calls behind them. A call has to be held or
 * failed before the step that triggers it, or the answer would already have arrived.
 */
import { openHistory, openTransaction } from '../history/history-list';
import { expect, test } from '../support';
import { deleteAndLeave } from './deletion';
import {
  chooseFund,
  confirmAmounts,
  continueOn,
  demandCards,
  fundsPage,
  issuingPage,
  openPlan,
  place,
  plansPage,
  REBLOCKING,
  recapPage,
  typeAmount,
} from './reblocking';

const euros = (value: number) => ({ value, currencyCode: 'EUR' });

test('a reblocking into two plans is sent once, with the tax answer on one of them', async ({
  app,
  page,
}) => {
  await app.enter();
  await app.goTo(REBLOCKING);
  await continueOn(await chooseFund(app, 'Équilibre'));
  await place(app, /^PER /, 'Obligations', '100,50');
  await openPlan(app, /^PEE /);
  await typeAmount(app, 'Actions Monde', '99999');
  // An amount that is too high removes the button instead of disabling it, so `confirmAmounts`
  // could not go on from here.
  await expect(fundsPage(app).getByRole('button', { name: /^Valider/ })).toHaveCount(0);
  await typeAmount(app, 'Actions Monde', '50');
  await app.isReadable();
  await confirmAmounts(app);
  await continueOn(plansPage(app));

  const tax = page.locator('app-reblocking-deductibility-page');
  await expect(tax).toContainText('100,50');
  // The answer alone is not enough to continue: a deductible payment also needs the kind picked in
  // the dialog below.
  await expect(tax.getByRole('button', { name: 'Continuer' })).toBeDisabled();
  await tax.getByText('Oui, je le déduis').click();
  await tax.getByTestId('select').click();
  await page.getByRole('dialog').getByText('Madelin').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await continueOn(tax);

  const send = recapPage(app).getByRole('button', { name: 'Continuer' });
  await expect(recapPage(app)).toContainText('Déductible de votre revenu');
  await expect(send).toBeDisabled();
  await recapPage(app).getByText('hors plan d’épargne retraite').click();
  await app.isReadable();
  const demands = app.api('transfer.relockingInvestments', 'POST');
  // Held before the double click, so the first answer is still pending when the second press
  // lands. Released earlier, the page could have moved on and the test would no longer prove
  // anything about double sending.
  const answer = await demands.hold();
  await app.sendWithoutScripts(async () => {
    await send.dblclick();
    await answer.reached;
    answer.release();
    await expect(app.heading('Votre réinvestissement est enregistré')).toBeVisible();
  });
  // One element in the list means one request for two presses. The PEE comes first although the
  // PER was filled first, and the tax answer stands only on the PER. The typed '100,50' becomes
  // the number 100.5.
  expect(demands.requests.map((request): unknown => request.postDataJSON())).toEqual([
    {
      issuingProduct: { id: '1204-11', issuingInvestmentOption: { id: '1204-11.3103' } },
      receivingProducts: [
        { id: '1204-11', receivingInvestmentOptions: [{ id: '1204-11.3104', amount: euros(50) }] },
        {
          id: '1204-21',
          frenchTaxFreeOpportunity: 'MADELIN_LAW',
          receivingInvestmentOptions: [{ id: '1204-21.3102', amount: euros(100.5) }],
        },
      ],
    },
  ]);
  // Going back after the end must lead to the operations, not to the recap that was just sent.
  await page.evaluate(() => window.simulatedPhone?.pressBack());
  await expect(page).toHaveURL('/operations');
});

test('a saved reblocking opens from the history and is deleted; the other stays listed', async ({ app }) => {
  await app.tellKeeper('add-reblockings');
  await app.enter();
  await openHistory(app);
  await openTransaction(app, /^Réinvestissement de l’épargne/);
  await expect(recapPage(app)).toContainText('Déductible de votre revenu');
  await app.press('Supprimer la demande');
  await app.notice.getByRole('button', { name: 'Confirmer la suppression' }).click();
  await expect(issuingPage(app)).toContainText('a été supprimée');
  // A list with one pattern checks the count as well as the text: of the demands, exactly one is
  // left. That is also why the click below needs no `first()`.
  await expect(demandCards(app)).toHaveText([/Suivre la demande/]);
  await app.isReadable();
  await demandCards(app).click();
  await expect(recapPage(app)).toContainText('80,00');
  await expect(recapPage(app).locator('footer')).toHaveCount(0);
});

test('a deletion that ends after the employee went back is told, and the plans still open', async ({
  app,
}) => {
  const demands = app.api('transfer.relockingInvestments', 'GET');
  await app.tellKeeper('add-reblockings');
  await app.enter();
  // The failure is set after entering and before the page asks for the list. It must be mended
  // before 'Réessayer', or the second try would fail too.
  await demands.fail();
  await app.goTo(REBLOCKING);
  await expect(issuingPage(app)).toContainText(/Vos demandes en cours.*ne peuvent pas être affichées/);
  await demands.mend();
  await app.press('Réessayer');
  await demandCards(app).first().click();
  // Comes back with the deletion still unanswered and its page left; the release then lets it end
  // while the first page is showing.
  const deletion = await deleteAndLeave(app, recapPage(app), 'transfer.relockingInvestment');
  deletion.release();
  // Stricter than visible: the message must be on screen without scrolling.
  await expect(issuingPage(app).getByText('a été supprimée')).toBeInViewport();
  await chooseFund(app, 'Équilibre');
});

test('on a small phone with large text, the amount that stays in sight leaves the plans within reach', async ({
  app,
  page,
}) => {
  await app.enter();
  await app.goTo(REBLOCKING);
  await continueOn(await chooseFund(app, 'Équilibre'));
  await page.setViewportSize({ width: 320, height: 568 });
  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  // The click is the check. Playwright scrolls to the button and waits until nothing covers it, so
  // an amount that stayed on top of the plans would make this time out.
  await openPlan(app, /^PER /);
});
