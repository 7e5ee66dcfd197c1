/*
 * Opens a bonus's timeline from the history, the road shared by the picture tests and the checks.
 */
import type { Locator } from '@playwright/test';
import { cardsOf, openHistory } from '../history/history-list';
import { expect } from '../support';
import type { App } from '../support/app';

export const timelinePage = ({ page }: App): Locator => page.locator('app-profit-sharing-timeline-page');

/** The newest bonus of the history whose card holds the text. */
export async function openTimeline(app: App, text: string | RegExp): Promise<void> {
  await openHistory(app);
  // The title has to begin with one of the three kinds, which leaves out other operations that
  // hold the same text.
  const card = cardsOf(app, /^\s*(Participation|Intéressement|Supplément)/).filter({ hasText: text });
  await card.getByRole('heading').getByRole('button').first().click();
  await expect(timelinePage(app).getByRole('listitem').first()).toBeVisible();
}
