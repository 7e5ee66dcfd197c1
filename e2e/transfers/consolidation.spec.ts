/*
 * Tests the demand to bring savings from elsewhere together, from the choice of contract to the
 * posted body. One test sends two demands in a row, first with papers and after a failed upload,
 * then with an identity document, and compares both bodies. The other has links sent to a user
 * without the rights and expects a notice and no change of page.
 */
import type { ConsolidationDemandRequest } from '@core/models/transfer';
import { expect, GEORGES, NOE, test } from '../support';
import { attachPapers, openContacts, proveIdentity, SEND } from './consolidation';

const ASK = 'Faire ma demande';

test('an article-83 contract after a failed upload, then a demand that carries nothing of it', async ({
  app,
  page,
}) => {
  test.slow();
  await app.enter(GEORGES);
  const demands = app.api('transfer.postConsolidationDemand');
  const uploads = app.api('transfer.consolidationDocuments');
  // A function, because the list of requests grows during the test and has to be read afresh each
  // time.
  const sent = () => demands.requests.map((request) => request.postDataJSON() as ConsolidationDemandRequest);

  await openContacts(app, /article 83/);
  await expect(page.locator('app-document-contact-component')).toHaveCount(2);
  await app.isReadable();
  await app.press(ASK);
  await page.getByText('J’ai quitté l’entreprise').click();
  await app.press('Continuer');
  await expect(page, 'only this reason needs an identity document').toHaveURL(/kyc$/);
  // Back to the reasons: the other one leads straight to the papers, without an identity document.
  await page.goBack();
  await page.getByText('Mon entreprise a mis fin').click();
  await app.press('Continuer');
  await attachPapers(app);

  await uploads.fail();
  await app.press(SEND);
  await page.getByRole('alertdialog').getByRole('button').last().click();
  // The papers go up before the demand, so a failed upload must leave no demand behind.
  expect(sent()).toEqual([]);
  await uploads.mend();
  await app.sendWithoutScripts(async () => {
    await app.press(SEND);
    await expect(page.getByText('Nous avons reçu votre demande')).toBeVisible();
  });
  // The list must have exactly one entry, so the failed first attempt is not among the demands.
  expect(sent()).toMatchObject([
    {
      attachmentDocuments: [
        { type: 'RECEIVER_ACCOUNT_MANAGER_CONSOLIDATION_FORM' },
        { type: 'ISSUING_ACCOUNT_MANAGER_LAST_STATEMENT' },
      ],
      documentContext: 'ART83_TERMINATION_OF_COMPANY_CONTRACT',
    },
  ]);
  await page.goBack();
  await app.isAtHomeOf(GEORGES);

  await openContacts(app, /individuel/);
  await app.press(ASK);
  await proveIdentity(app);
  await app.press(SEND);
  await expect(page.getByText('Nous avons reçu votre demande')).toBeVisible();
  // toEqual, unlike toMatchObject above, also refuses extra keys, so any paper or context left
  // over from the first demand would show.
  expect(sent()[1]).toEqual({
    attachmentDocuments: [],
    documentContext: 'DEFAULT',
    receiverAccountManagerCompanyCode: 'KVO',
  });
});

test('without the rights, links open neither transfers nor the consolidation', async ({ app, page }) => {
  await app.enter(NOE);
  const notice = page.getByRole('alertdialog');
  for (const menuId of ['SC_EP_OP_POR', 'SC_EP_OP_TRANSFER']) {
    await app.publish('EXTERNAL_LINKS_NAVIGATE', menuId);
    await notice.getByRole('button').last().click();
    // The notice must be gone before the next link, or the second round could find the first one's
    // notice.
    await expect(notice).toBeHidden();
    await expect(page).toHaveURL('/saving');
  }
});
