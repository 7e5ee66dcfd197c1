/*
 * Drives the keeper's page in one tab and watches its effect on the app in another of the same
 * browser context. The controls are used in turn on one keeper, so each step builds on the state
 * left by the last until the reset.
 */
import { expect, test } from '../support';

test('the keeper’s page makes a route fail, closes for maintenance, and resets both', async ({
  app,
  page,
  context,
}) => {
  const controls = await context.newPage();
  const outcome = controls.getByRole('status');
  await controls.goto('/__keeper');
  await controls.getByLabel('Route').fill('employee.nothing');
  // A route name that the keeper does not know is refused, and Enter submits as the button does.
  await controls.getByLabel('Route').press('Enter');
  await expect(outcome).toContainText('Refused');

  await controls.getByLabel('Route').fill('employee.getUserData');
  await controls.getByLabel('Misbehaviour').selectOption('answers 500');
  await controls.getByRole('button', { name: 'Disturb this route' }).click();
  // The button to mend appears once the fault is in place, so the app is opened only after it.
  await expect(controls.getByRole('button', { name: 'Mend' })).toBeVisible();
  await app.open();
  await app.signIn('camille');
  await expect(app.notice).toContainText('Un imprévu est survenu');

  await controls.getByText('Closed for maintenance').click();
  await expect(outcome).toHaveText('Closed for maintenance: on.');
  await page.reload();
  await expect(app.notice).toContainText(/maintenance/i);

  await controls.getByRole('button', { name: 'Reset everything' }).click();
  await expect(controls.getByLabel('Closed for maintenance')).not.toBeChecked();
  // Entering can succeed only if the reset lifted both the failing route and the maintenance.
  await app.enter();
});

test('the keeper’s page is readable for everybody', async ({ app, page }) => {
  await page.goto('/__keeper');
  await app.isReadable();
  await app.fitsLargeText();
});
