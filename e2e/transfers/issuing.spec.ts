/*
 * Tests the issuing side of a transfer, where the user picks the plan and the fund to take money
 * from. One test deletes a saved demand, one recovers from a failed load and checks that pages
 * keep their choices apart, and one follows a plan that can only be changed by form and e-mail.
 * They share no state, so each sets up its own user, demands and routes.
 */
import { expect, LUCIE, test } from '../support';
import {
  chooseFund,
  chooseGroup,
  choosePlan,
  demandCards,
  floorValueBox,
  fundCard,
  NEW_DEMAND,
  openTransfers,
} from './issuing';

test('a saved demand is deleted, with the time of the deletion; one under way cannot be', async ({
  app,
  page,
}) => {
  await app.tellKeeper('add-transfers');
  await app.enter();
  await app.goTo('/operations');
  await expect(page.getByRole('button', { name: /^Modifier mes placements/ })).toContainText('4');
  await app.press(/^Modifier mes placements/);
  await expect(demandCards(app)).toHaveCount(4);
  await app.isReadable();

  await demandCards(app).filter({ hasText: 'Voir la demande' }).first().click();
  // Wait for the recap first: the hidden buttons below would also pass on a page that has not
  // loaded yet.
  await expect(page.getByText('Vous déplacez')).toBeVisible();
  await expect(page.getByRole('button', { name: /^(Supprimer|Valider)/ })).toBeHidden();
  await page.goBack();

  await demandCards(app).filter({ hasText: 'Oui' }).click();
  const later = new Date(Date.now() + 5 * 60_000);
  // Moves the page's clock five minutes on, so the notice can show the right time only if it takes
  // it at the deletion and not when the page was loaded.
  await page.clock.setFixedTime(later);
  await app.press('Supprimer ma demande');
  await app.press('Supprimer la demande');
  const notice = page.getByRole('alert').filter({ hasText: 'a été supprimée' });
  await expect(notice).toBeInViewport();
  // Only the minutes are compared, with two digits: a deletion at 14:58 plus five minutes must end
  // in ":03.".
  await expect(notice).toContainText(`:${String(later.getMinutes()).padStart(2, '0')}.`);
  await expect(demandCards(app)).toHaveCount(3);
});

test('after a failed load the next visit works, and the floor value box of each page counts', async ({
  app,
  page,
}) => {
  await app.enter();
  await app.api('transfer.transferableProducts').fail();
  await openTransfers(app);
  await app.press(NEW_DEMAND);
  await page.getByRole('alertdialog').getByRole('button').last().click();
  await expect(page).toHaveURL(/home$/);
  // Requests still under way must end while the route fails, so that the next visit alone has to
  // load the plans.
  await app.isAtRest();
  await app.api('transfer.transferableProducts').mend();

  await choosePlan(app, /PEE/);
  await expect(page.getByRole('button', { name: 'Continuer' })).toBeDisabled();
  await fundCard(app, /Équilibre/)
    .getByText('Épargne', { exact: true })
    .click();
  await expect(fundCard(app, /Équilibre/).getByRole('radio')).toBeChecked();
  // Ticked on the page of the single funds. The page of the group has a box of its own, which must
  // stay empty below.
  await floorValueBox(app).click();
  await app.isReadable();
  await app.fitsLargeText();

  await chooseGroup(app, 'Disponible');
  // The fund chosen before must not count on this page, so going on is blocked until one is chosen
  // here.
  await expect(page.getByRole('button', { name: 'Continuer' })).toBeDisabled();
  await chooseFund(app, /Monétaire/);
  await expect(fundCard(app, /Monétaire/).getByRole('radio')).toBeChecked();
  await expect(fundCard(app, /Monétaire/)).not.toContainText('plus-values');
  await expect(page.getByRole('checkbox')).not.toBeChecked();
  await page.goBack();
  await expect(page.getByRole('tablist')).toBeVisible();
  // Back on the first page its fund and its ticked box still hold, and the box is what leads to
  // the floor value step.
  await app.press('Continuer');
  await expect(page).toHaveURL(/floor-value$/);
});

test('a plan at Brevalt is changed by a form and an e-mail', async ({ app, page }) => {
  await app.enter(LUCIE);
  await openTransfers(app);
  await choosePlan(app, /PER/);
  // The line breaks of the body must be encoded as %0D%0A and the spaces as %20, or the mail
  // program could cut or garble the text.
  await expect(page.getByRole('link', { name: /@brevalt/ })).toHaveAttribute(
    'href',
    /^mailto:[^?]+\?subject=Demande%20\S+&body=Bonjour%2C%0D%0A%0D%0A\S+$/,
  );
  await expect(page.getByRole('button', { name: 'Continuer' })).toBeHidden();
  // The wait starts before the press and is awaited after it, or a quick request could be missed.
  // It listens on the whole context, so a form that opens in a new tab is caught too.
  const form = page.context().waitForEvent('request', (request) => request.url().endsWith('.pdf'));
  await app.press(/^Formulaire \(volontaires/);
  expect((await form).url()).toContain(
    '/gl/files/msg_info/arbitrage_epargne_et_versements_volontaires_brevalt.pdf',
  );
  await app.press('Voir ou changer mon mode de gestion');
  await expect(page.getByRole('paragraph').filter({ hasText: 'Pilotage Brevalt' })).toBeVisible();
});
