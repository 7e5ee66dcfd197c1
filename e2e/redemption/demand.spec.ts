/*
 * Checks withdrawals from the first page to the recorded demand, and the ways in which one is
 * refused. The keeper is told about rights, details and refusals before the step that meets them,
 * while failing, lost or held answers are set on the request itself. demandsOf gives access to
 * what was posted, so a test can check both what the page says and what was really sent.
 */
import type { RedemptionDemandRequest } from '@core/models/redemption';
import { confirmCode } from '../profile/identity-code';
import { expect, INES, test } from '../support';
import type { App } from '../support/app';
import { completeRecap, openRedemption, openRedemptionHome, startAvailable, submitRecap } from './road';

const ALL = 'Toute mon épargne disponible';
const SUBMIT = 'Valider ma demande';

const demandsOf = (app: App) => app.api('redemption.redemptionDemands', 'POST');
/**
 * Gives undefined as long as nothing has been sent, so it is read after submitRecap.
 */
const lastBody = (app: App) => demandsOf(app).requests.at(-1)?.postDataJSON() as RedemptionDemandRequest;

test('all available savings leave; the deducted payments, which stay blocked, are no matter', async ({
  app,
  page,
}) => {
  await app.enter();
  await openRedemptionHome(app);
  await app.isReadable();
  await startAvailable(app);
  await app.press(ALL);
  await expect(page.getByText('***7 843')).toBeVisible();
  await expect(page.getByText('déduits de votre revenu imposable')).toBeHidden();
  await expect(page.locator('app-redemption-taxation-recap-component')).not.toContainText('PER');
  // The deducted payments stay out of the recap, so no question about them holds the demand back.
  await expect(page.getByRole('button', { name: SUBMIT })).toBeEnabled();
  await app.isReadable();

  await submitRecap(app);
  expect(lastBody(app)).toMatchObject({ type: 'AVAILABLE', inputMode: 'TOTAL' });
  // Back from the ending leads home, and opening the withdrawal again shows the demand that was
  // made.
  await page.goBack();
  await expect(page).toHaveURL('/saving');
  await openRedemption(app);
  await expect(page.getByText('le retrait de toute votre épargne disponible')).toBeVisible();
});

test('missing bank details are given first; a refusal keeps the recap, a lost answer sends nothing twice', async ({
  app,
  page,
  context,
}) => {
  await app.tellKeeper('forget-bank-details');
  await app.switchKeeper('imposesTransfer');
  await app.enter();
  // The wait starts before the step that sends the request, as an answer that came earlier would
  // be missed. finished then waits for the whole body. The same is done for the new details below.
  const payout = page.waitForResponse(/paymentMethods/);
  await openRedemptionHome(app);
  await (await payout).finished();
  await app.press(/^Mon épargne disponible/);
  await app.press('Indiquer mes coordonnées bancaires');
  await page.getByTestId('iban').fill('FR7630006000011234567890189');
  const newPayout = page.waitForResponse(/paymentMethods/);
  await app.press('Recevoir mon code de sécurité');
  await confirmCode(app);
  await (await newPayout).finished();
  await startAvailable(app);
  await app.press(ALL);
  await expect(page.getByText('***0 189')).toBeVisible();

  await completeRecap(app);
  // Refuses the next demand and no later one, so the same recap can be sent again without filling
  // it in.
  await app.switchKeeper('refusesNextDemandREDEEMABLE_ASSETS_LIMIT');
  await app.press(SUBMIT);
  await expect(app.notice).toContainText('vous pouvez retirer au plus');
  await app.notice.getByRole('button').click();

  await context.setOffline(true);
  await app.press(SUBMIT);
  await expect(app.notice).toContainText('pas connecté à Internet');
  await app.notice.getByRole('button').click();
  await context.setOffline(false);

  // Here the demand arrives and its answer is lost, which is why the page below shows it as
  // recorded.
  await demandsOf(app).lose();
  await app.press(SUBMIT);
  await expect(app.notice).toContainText('peut-être déjà enregistrée');
  await app.notice.getByRole('button').click();
  await expect(page.getByText('le retrait de toute votre épargne disponible')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('/operations');
  // One request for each press: refused, offline, then lost. A fourth would mean that the app had
  // tried again by itself.
  expect(demandsOf(app).requests).toHaveLength(3);
});

test('once the keeper is chosen, no amount holds the insurer’s money', async ({ app, page }) => {
  const keeper = page.locator('#go-to-kvo-manager-page-card-mobile');
  const insurer = page.locator('#go-to-insurer-manager-page-card-mobile');
  await app.enter(INES);
  await openRedemption(app);
  await page.getByText('Modifier ma demande').click();
  await app.press(/^Mon épargne disponible/);
  // The amount is read once, so the card must have finished loading.
  await expect(keeper).toHaveAttribute('aria-busy', 'false');
  const atKeeper = (await keeper.locator('.amount').textContent()) ?? '';
  await keeper.click();
  // The total offered has to be the keeper's own amount, without the insurer's share.
  await expect(page.getByRole('button', { name: ALL })).toContainText(atKeeper);

  await page.goBack();
  // Going back loads the savings again. Once the third request is out, the insurer's card is
  // awaited before the click.
  await expect.poll(() => app.api('redemption.redeemableSavings').requests).toHaveLength(3);
  await expect(insurer).toHaveAttribute('aria-busy', 'false');
  await insurer.click();
  // The insurer's road leads to a form to download, not to amounts.
  await expect(page.locator('#brv-redemption-form-file-download-button')).toBeVisible();
});

test('without a right, a link to any step is refused and leads back', async ({ app, page }) => {
  await app.tellKeeper('withdraw-redemption-rights');
  await app.enter();
  // The second argument is the page where the visit ends, since the link itself is refused.
  await app.goTo('/redemption/available/recap', '/saving');
  await expect(app.notice).toContainText('Page indisponible');
  await app.press('J’ai compris');
  await expect(page).toHaveURL('/saving');
  await expect(app.notice).toBeHidden();
});

test('a closed door says why and leads back', async ({ app, page }) => {
  await app.enter();
  for (const [code, reason] of [
    ['RETRACTION', 'Vous avez annulé un versement'],
    ['NO_ASSETS', 'Votre compte ne permet pas'],
  ] as const) {
    // The code completes the switch's name, as in refusesCurrentDemandRETRACTION.
    await app.switchKeeper(`refusesCurrentDemand${code}`);
    await openRedemption(app);
    await expect(app.notice).toContainText(reason);
    await app.press('J’ai compris');
    await expect(page).toHaveURL('/operations');
    // Switched off again, so that the next turn meets its own reason alone.
    await app.switchKeeper(`refusesCurrentDemand${code}`, false);
  }

  // A load that fails after the move to the home page.
  await app.api('transaction.paymentMethods').fail();
  // Holding the answer lets the home page open first. The failure arrives on release, and must
  // lead back like the others.
  const payout = await app.api('transaction.paymentMethods').hold();
  await openRedemptionHome(app);
  payout.release();
  await app.press('J’ai compris');
  await expect(page).toHaveURL('/operations');
});
