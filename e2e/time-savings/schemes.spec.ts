/*
 * Tests how the split of days follows a plan's scheme, meaning the way its money is managed. A
 * scheme can be changed in the savings or from the split itself, and the offer of plans, read from
 * the OPTIONS route, has to be renewed afterwards. The tests hold back or fail that renewal to see
 * that typed shares survive it and that a failed one is made up for later. What is finally posted
 * tells whether the shares ended up in the right plans.
 */
import type { Locator } from '@playwright/test';
import { acceptConditions, chooseMode, openSchemes, typeRetirementDate } from '../funds/scheme-screen';
import { PLANS } from '../savings/plan-pages';
import { expect, test } from '../support';
import type { App } from '../support/app';
import {
  chooseDays,
  continueButton,
  DAYS_STEP,
  daysPage,
  openPlan,
  optionsPage,
  place,
  pressBack,
  recapOf,
  REPLIES,
  sendReply,
  splitPage,
  typeShare,
} from './steps';

const OPTIONS = 'investment.transferableDaysInvestmentInterrogationOptions/:interrogationId';
const [PEI, PER, PERU] = [/^PEI /, /^PER /, /^PERU /];
const FUND = 'Équilibre';
const MANAGED = 'Pilotage équilibre';

/**
 * Several entries can bear the name of one plan; like openPlan, this takes the first.
 */
const planLine = (app: App, plan: RegExp): Locator =>
  splitPage(app).getByRole('group', { name: plan }).first();

/** Opens the plan that takes days only into its grid, from the split. */
async function openManagedPlan(app: App): Promise<void> {
  await planLine(app, PERU).getByText('Modifier').click();
  await typeRetirementDate(app.page, '01/06/2045');
  await chooseMode(app.page, MANAGED);
  await acceptConditions(app.page);
  // Anchored at both ends, since the options page has a longer button that starts with the same
  // word.
  await app.press(/^Valider$/);
}

test('a scheme changed in the savings is the one that takes days at the next visit', async ({
  app,
  page,
}) => {
  await app.enter();
  await app.goTo(DAYS_STEP);
  await chooseDays(app, { RTT: '2' });
  await place(app, PEI, 'Grille dynamique', '60');
  await place(app, PER, FUND, '40');

  await openSchemes(app, PLANS.interCompany);
  await chooseMode(page, 'Grille projet');
  await acceptConditions(page);
  await app.press(/^Valider$/);
  await expect(page).toHaveURL('/saving');

  await app.goTo(DAYS_STEP);
  await expect(daysPage(app).getByRole('textbox', { name: 'RTT' })).toHaveValue('2');
  await chooseDays(app);
  await expect(planLine(app, PER)).toContainText(/40\s%/);
  // The share in the former grid is gone with the scheme, while the PER has kept its 40 %. Only
  // the missing 60 % are placed again, now in the new grid.
  await place(app, PEI, 'Grille projet', '60');
  expect(await sendReply(app)).toMatchObject({
    products: [
      { id: '1204-12', investmentOptions: [{ id: '1204-12-2', rate: 60 }] },
      { id: '1204-21', investmentOptions: [{ rate: 40 }] },
    ],
  });
});

test('plans that arrive late take over what was typed, and only the changed one has a new date', async ({
  app,
}) => {
  await app.enter();
  await app.goTo(DAYS_STEP);
  await chooseDays(app, { RTT: '2' });
  await place(app, PEI, FUND, '40');
  // The hold must be in place before the scheme is confirmed, because that is what asks for the
  // plans again.
  const offer = await app.api(OPTIONS, 'GET').hold();
  await openManagedPlan(app);
  await expect(planLine(app, PERU)).toContainText('01/06/2045');
  await expect(splitPage(app).getByText('01/06/2045')).toHaveCount(1);

  await place(app, PER, FUND, '50');
  await openPlan(app, PEI);
  // The PEI held 40 and is being changed to 50 when the late plans arrive. The field must keep the
  // 50, which completes the split with the 50 on the PER.
  await typeShare(app, FUND, '50');
  offer.release();
  await app.isAtRest();
  await expect(optionsPage(app).getByRole('textbox', { name: FUND })).toHaveValue('50');
  await app.press(/^Valider /);
  await continueButton(app).click();
  await expect(recapOf(app)).toContainText(/50\s%.*50\s%/);
  await pressBack(app);
  await expect(planLine(app, PERU).getByRole('button', { name: PERU })).toBeEnabled();
  expect(await sendReply(app)).toMatchObject({ products: [{ id: '1204-12' }, { id: '1204-21' }] });
});

test('plans that could not be renewed are asked for at the next visit', async ({ app }) => {
  await app.enter();
  await app.goTo(DAYS_STEP);
  await chooseDays(app, { RTT: '2' });
  const offer = app.api(OPTIONS, 'GET');
  await offer.fail();
  // Counted before the change, so that the poll below sees the new request and not an earlier one.
  // Mending the route before that request was made would let it succeed, and nothing would be
  // tested.
  const before = offer.requests.length;
  await openManagedPlan(app);
  await expect(planLine(app, PERU)).toBeVisible();
  await expect.poll(() => offer.requests.length).toBeGreaterThan(before);
  await app.isAtRest();
  await offer.mend();

  // Opening a plan and going back makes the split appear anew, which is the visit that has to ask
  // again. Only with renewed plans can the managed plan take the 100 %.
  await openPlan(app, PER);
  await pressBack(app);
  await place(app, PERU, MANAGED, '100');
  expect(await sendReply(app)).toMatchObject({ products: [{ id: '1204-23' }] });
  expect(app.api(REPLIES, 'POST').requests).toHaveLength(1);
});
