import { expect, type Locator } from '@playwright/test';
import type { App } from '../support/app';
import type { HeldAnswers } from '../support/api-route';

/** Deletes the demand that a recap shows, and goes back while the keeper's answer is on its way. */
export async function deleteAndLeave(
  app: App,
  recap: Locator,
  place: 'transfer.transfers/:transferId' | 'transfer.relockingInvestment',
): Promise<HeldAnswers> {
  const answer = await app.api(place, 'DELETE').hold();
  await recap.getByRole('button', { name: /^Supprimer/ }).click();
  await app.notice.getByRole('button', { name: /^(Supprimer|Confirmer)/ }).click();
  await answer.reached;
  await app.page.goBack();
  await expect(recap).toHaveCount(0);
  return answer;
}
