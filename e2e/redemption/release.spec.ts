/*
 * Walks the blocked course from the choice of a case to the demand that is sent. The first test
 * buys a home and changes its mind on the way: a file is removed, the answer on deducted payments
 * is reversed and a demand is refused, after which the files must still be there and the body of
 * the last POST must fit. The second test goes through cases that lead nowhere and the bounds of a
 * date.
 */
import dayjs from 'dayjs';
import { expect, GEORGES, test } from '../support';
import { documentBlock, giveHomeDetails, openCase, openedFiles, sendFiles, typeDate } from './release';
import { answerExclusion, completeRecap, openRedemption, startBlocked, submitRecap } from './road';

const ALL = /^Tout, épargne disponible comprise/;

test('savings are released to buy a home, with its documents', async ({ app, page }) => {
  await app.enter();
  await openCase(app, 'Résidence principale', 'Achat de la résidence principale');
  await page.locator('app-download-button').click();
  await expect.poll(() => openedFiles(app)).toEqual(['application/pdf']);
  await app.press('Continuer');
  await giveHomeDetails(app);
  await app.press('Continuer ma demande');
  await answerExclusion(app, 'exclude');
  await app.press(ALL);

  const next = page.getByRole('button', { name: 'Continuer' });
  const sale = documentBlock(app, 'Choisissez le document');
  await sale.getByText('L’acte de vente').click();
  // Both files are sent in one go. Removing one of them afterwards opens the block again, and
  // "Continuer" stays disabled until the rest has been sent.
  await sendFiles(sale, 'acte.pdf', 'erreur.pdf');
  await sendFiles(documentBlock(app, 'Le plan de financement'), 'plan.pdf');
  await expect(next).toBeEnabled();
  await app.isReadable();
  await app.press('Supprimer erreur.pdf');
  await expect(next).toBeDisabled();
  // Without names, nothing is added: the file that remains is sent as it is.
  await sendFiles(sale);
  await next.click();
  const taxNote = page.getByText('de versements déduits de votre revenu imposable. Ceux que vous retirez');
  await expect(app.heading('Vérifiez votre demande')).toBeVisible();
  // The first answer left the deducted payments out, so the tax note has no place. After the
  // second answer, which includes them, it must appear.
  await expect(taxNote).toBeHidden();
  // Two steps back: from the recap to the documents, then to the choice. The documents stay sent
  // meanwhile, as "Continuer" can be pressed again later without touching them.
  await app.press('Retour');
  await app.press('Retour');
  await answerExclusion(app, 'include');
  await app.press(ALL);
  await next.click();
  await expect(taxNote).toBeVisible();

  await app.switchKeeper('refusesNextDemandINVALID_NEW_NAME');
  // `submitRecap` cannot be used for this first try, as it expects the ending, and the keeper has
  // just been told to refuse.
  await completeRecap(app);
  await app.press('Valider ma demande');
  await app.notice.getByRole('button').click();
  await expect(page, 'a refused name leads to the documents, which stay').toHaveURL('/redemption/blocked/pj');
  await next.click();

  const files = page.locator('app-redemption-recap-uploaded-files-component');
  // A list of patterns fixes both number and order: two files, the plan first, and no trace of the
  // one that was removed.
  await expect(files.getByRole('listitem')).toHaveText([/plan\.pdf/, /acte\.pdf/]);
  await submitRecap(app);
  // The refused demand was posted too, so only the last request counts. The date is computed as in
  // `giveHomeDetails`, and the contribution typed as "12000" must leave as a number.
  expect(app.api('redemption.redemptionDemands', 'POST').requests.at(-1)?.postDataJSON()).toMatchObject({
    locked: {
      earlyReleaseId: 201,
      eventDate: dayjs().subtract(1, 'month').format('YYYY-MM-DD'),
      personalContribution: 12_000,
      attachments: [{ documentId: 20110 }, { documentId: 20101 }],
    },
  });
});

test('a refused case says why, and the legal age bounds the date of retirement', async ({ app, page }) => {
  await app.enter(GEORGES);
  await openRedemption(app);
  // This account has a demand in progress, which has to go before a new course can start.
  await app.press('supprimer votre demande');
  await app.press('Supprimer la demande');
  await startBlocked(app);
  await app.press('Fin du contrat de travail');
  await app.press('Fin des droits au chômage');
  await expect(app.notice).toContainText('vos droits au chômage n’ont pas expiré');
  await app.notice.getByRole('button').click();
  await app.press('Retour');

  await app.press('Déblocage exceptionnel');
  // The family and its case have the same name, so the search is limited to the list of cases.
  await page
    .locator('app-redemption-release-item-choice-component')
    .getByText('Déblocage exceptionnel')
    .click();
  await app.press('Continuer');
  await app.press('Calculer mon épargne éligible');
  await expect(page.getByText('Ce motif ne permet pas')).toBeVisible();
  await app.press('Choisir un autre motif');

  await app.press(/^Retraite/);
  await app.press('Âge légal de la retraite');
  await app.press('Continuer');
  const next = page.getByRole('button', { name: 'Calculer mon épargne éligible' });
  // The bound is tested on both sides, one day apart: 18 July 2025 is refused, 19 July is
  // accepted. A date in the future is refused as well.
  await typeDate(app, dayjs('2025-07-18'));
  await expect(page.getByText('vous aviez déjà 62 ans')).toBeVisible();
  await expect(next).toBeDisabled();
  await typeDate(app, dayjs('2025-07-19'));
  await expect(next).toBeEnabled();
  await typeDate(app, dayjs().add(2, 'day'));
  await expect(next).toBeDisabled();
});
