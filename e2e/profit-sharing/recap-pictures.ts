/*
 * Takes the pictures of a reply from the split to its ending, then of a reply that receives
 * everything, and of the share offers. Each test drives the app through the shared steps of the
 * placement, recap and reply helpers, and stops at a screen to photograph it. The first test is
 * one continuous reply, so each step needs the screen the step before it left open.
 */
import { expect, test } from '../support';
import { GEORGES, HUGO } from '../support/employees';
import { FUND, placeOn, PLAN, split, splitPage, withoutAdvice } from './placement';
import { openRecap, recapPage, sendReply } from './recap';
import { ALLOCATION, openReply } from './reply';

test('from the split to the ending', async ({ app, page }) => {
  // The picture comes first, then the two checks run on the same screen. Screens that need no
  // check call app.picture directly.
  const look = async (name: string) => {
    await app.picture(name);
    await app.isReadable();
    await app.fitsLargeText();
  };
  await withoutAdvice(app);
  await app.enter();
  await openReply(app, ALLOCATION.incentive, 'Je place et je perçois');
  await splitPage(app).getByRole('textbox', { name: 'Je perçois' }).fill('300');
  // Leaves the field, so that the picture shows the split after the entry rather than during it.
  await page.keyboard.press('Tab');
  await look('split');
  await app.press('Estimer mon impôt');
  await page.getByRole('textbox', { name: 'parts' }).fill('2,25');
  await look('tax-simulation');
  await app.press('Retour');
  // Retour left the tax form without sending it, so the split is given again and this time leads
  // on to the placement.
  await split(app, '300');
  // The amounts must use up the whole allocation: 300 received + 61,20 + 1479,15 placed = 1840,35.
  await placeOn(app, PLAN.company, { [FUND.company]: '61,20', [FUND.money]: '1479,15' });
  await look('placement');
  await openRecap(app);
  await recapPage(app).getByText('Total placé').click();
  await recapPage(app).getByText('J’ai lu et j’accepte').click();
  await look('recap');
  await app.press('Fermer');
  await look('exit');
  // sendReply looks for its button on the recap, which Fermer has just closed.
  await app.press('Reprendre ma réponse');
  await sendReply(app);
  await look('ending');
});

test('all received, and the foundation', async ({ app, page }) => {
  await app.enter(GEORGES);
  await openReply(app, /480,00/, 'Je perçois');
  await expect(page.locator('app-payment-methods')).toBeVisible();
  await app.picture('recap-received');
  await sendReply(app);
  await expect(page.getByRole('dialog')).toBeVisible();
  await app.picture('foundation');
});

// The key names both the test and its pictures, such as social-shares-card. With undefined, enter
// gets no employee, as in a plain enter().
for (const [name, employee] of Object.entries({ shares: undefined, 'social-shares': HUGO })) {
  test(`an offer of ${name}`, async ({ app, page }) => {
    await app.enter(employee);
    await expect(page.locator('app-shareholding-dashboard-card-component')).toBeVisible();
    await app.picture(`${name}-card`);
    await app.press('Je participe');
    await expect(page.getByTestId('total-shareholding')).toBeVisible();
    await app.picture(`${name}-offer`);
    await app.isReadable();
    await app.fitsLargeText();
  });
}

test('an offer whose price is being fixed', async ({ app, page }) => {
  await app.switchKeeper('sharePriceFixing');
  await app.enter(HUGO);
  await app.picture('price-fixing-card');
  await page.locator('app-shareholding-dashboard-card-component').getByRole('button').click();
  await expect(app.identity.getByRole('heading', { name: 'Actionnariat salarié' })).toBeVisible();
  // The service's page lies in the in-app browser, which is closed before the app itself moves on
  // to the offer.
  await page.locator('.in-app-browser button').click();
  await app.goTo('/shareholding/operation');
  await expect(page.getByTestId('total-shareholding')).toBeVisible();
  await app.picture('price-fixing-offer');
});
