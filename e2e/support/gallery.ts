/*
 * Takes the family names from the section files, so `cards.ts` would give `cards`, and opens one,
 * waiting for its section, then a quiet network.
 */
import { readdirSync } from 'node:fs';
import type { Page } from '@playwright/test';

/** The families of parts that the gallery shows. */
export const families = readdirSync('src/app/dev/gallery/sections').map((file) => file.replace('.ts', ''));

export async function openFamily(page: Page, family: string, language = 'fr'): Promise<void> {
  await page.goto(`/dev/gallery/${family}?lang=${language}`);
  await page.locator(`section#${family}`).waitFor();
  await page.waitForLoadState('networkidle');
}
