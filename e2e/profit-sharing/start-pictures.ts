/*
 * Takes the pictures of the first screens of a reply: the cards, the start, the choice, a reply
 * already given, the lower share and the timeline. Each test enters as the employee whose
 * allocations lead to the screen wanted, opens a card by a text it holds, and waits for something
 * typical of the screen before the picture. That wait matters, as a picture taken earlier could
 * show a page still loading.
 */
import { changeToSecondAccount } from '../home/steps';
import { expect, HUGO, LUCIE, test } from '../support';
import {
  ALLOCATION,
  allocationCard,
  choicePage,
  choose,
  modifyPage,
  openAllocation,
  startPage,
} from './reply';
import { openTimeline } from './timeline';

test('start and choice', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/operations');
  // allocationCard takes the last visible group of cards, so home has to be out of sight before
  // the cards of this tab are looked for.
  await expect(page.locator('app-saving-dashboard-page')).toBeHidden();
  await expect(allocationCard(app, ALLOCATION.incentive)).toBeVisible();
  await app.picture('cards');
  await openAllocation(app, ALLOCATION.supplement);
  await expect(startPage(app)).toContainText('si je ne réponds pas');
  await app.picture('start');
  await app.isReadable();
  await app.fitsLargeText();
  // Each entry gives the picture's name and the button that opens the dialog. The anchors in the
  // last one keep it from matching a longer label.
  for (const [name, button] of [
    ['calculation', /calculée/],
    ['no-response', /si je ne réponds pas/],
    ['donation', /En savoir plus/],
    ['help', /^Aide$/],
  ] as const) {
    await app.press(button);
    await expect(page.getByRole('dialog')).toBeVisible();
    await app.picture(`start-${name}`);
    // The dialog is closed before the next turn, which presses a button on the page beneath.
    await page.keyboard.press('Escape');
  }
  await app.press('Répondre');
  await expect(choicePage(app).locator('app-bo-choice')).toBeVisible();
  await app.picture('choice');
  await app.isReadable();
  await app.fitsLargeText();
  // Brings the third choice into view for its picture.
  await app.press('Page 3/3');
  await app.picture('choice-receive');
  // This choice raises a warning first, which is the picture wanted, so nothing confirms it here.
  await choose(app, 'Je perçois');
  await app.picture('choice-warning');
});

test('a single choice', async ({ app }) => {
  await app.enter(HUGO);
  await openAllocation(app, '614,80');
  await app.press('Répondre');
  await expect(choicePage(app)).toContainText('parts sociales');
  await app.picture('choice-single');
});

test('the reply in force', async ({ app }) => {
  await app.enter();
  await openAllocation(app, ALLOCATION.answered);
  await expect(modifyPage(app).locator('app-bo-synthesis')).toBeVisible();
  await app.picture('modify');
});

test('no amount, and no choice', async ({ app }) => {
  await app.enter();
  await changeToSecondAccount(app);
  await openAllocation(app, 'intéressement');
  await expect(startPage(app)).toContainText('pas encore communiqué');
  await app.picture('start-no-amount');
  // Back to the cards, where the second allocation of the same account is opened.
  await app.press('Retour');
  await openAllocation(app, 'participation');
  await expect(modifyPage(app)).toContainText('versée d’office');
  await app.picture('modify-payment-required');
});

test('lower share', async ({ app, page }) => {
  await app.enter(LUCIE);
  // The currency sign is enough to find the card, provided that a single card shows an amount: the
  // key press fails on several matches.
  await openAllocation(app, '€');
  await expect(page.locator('app-payment-methods')).toBeVisible();
  await app.picture('lower-share');
  await app.fitsLargeText();
});

test('timeline', async ({ app }) => {
  await app.enter();
  await openTimeline(app, ALLOCATION.incentive);
  await app.picture('timeline-open');
  await app.isReadable();
  await app.fitsLargeText();
  // Switched between the two visits. openTimeline goes through the history again, so the second
  // timeline is opened after the change.
  await app.switchKeeper('bonusDeadlinePassed');
  await openTimeline(app, ALLOCATION.answered);
  await app.picture('timeline-closed');
});
