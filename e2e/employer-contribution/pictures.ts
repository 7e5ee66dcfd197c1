/*
 * Takes pictures of the employer contribution: one full walk from home to the rules, then the home
 * card and the page for three other situations. Each picture follows a wait or a step that brings
 * its screen up.
 */
import { CAMILLE, expect, HUGO, INES, test } from '../support';
import { blocksOf, contributionOf, homeCardOf, openContribution, rulesOf } from './contribution';

test('a contribution for each plan', async ({ app, page }) => {
  await app.enter();
  await expect(homeCardOf(app)).toBeVisible();
  await app.picture('home');
  await openContribution(app);
  // The text of the last block is awaited so that the picture does not show blocks still being
  // filled.
  await expect(blocksOf(app).last()).toContainText('Si vous versez');
  await app.picture('plans');
  await app.press('Obtenir mon abondement');
  await app.picture('shortcuts');
  await page.keyboard.press('Escape');
  await blocksOf(app).first().getByRole('button').click();
  await app.press('Comprendre la tranche atteinte');
  await app.picture('rules-reached-bracket');
  await page.getByRole('tab', { name: 'PER' }).click();
  await expect(rulesOf(app)).toContainText('tranches successives');
  await app.picture('rules-each-bracket');
});

// Each row gives the name of the pictures, the employee and a text that shows the page is ready:
// 'mutual' yields 'mutual-home' and 'mutual'.
for (const [name, employee, text] of [
  ['mutual', INES, 'Tous vos plans'],
  ['used-up', HUGO, 'Voir les règles'],
  ['without-plans', CAMILLE, 'Aucun de vos plans'],
] as const) {
  test(name, async ({ app }) => {
    // Switched before entering, because the home card is pictured first and must already show this
    // case.
    if (name === 'without-plans') await app.switchKeeper('contributionWithoutPlans');
    await app.enter(employee);
    await expect(homeCardOf(app)).toBeVisible();
    await app.picture(`${name}-home`);
    await openContribution(app);
    await expect(contributionOf(app)).toContainText(text);
    await app.picture(name);
  });
}
