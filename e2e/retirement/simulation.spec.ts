/*
 * Checks the quick and the complete simulation of a pension, including a result without ages, a
 * statement that is turned down and a new estimate beside a committed plan. Amounts are read from
 * the pages as whole cents, so that the estimate and the synthesis can be compared exactly. The
 * recorded requests show what the form sent, or that nothing was sent. The employee who signs in
 * decides what is already filled in and where the entry leads.
 */
import type { Locator } from '@playwright/test';
import { expect, GEORGES, HUGO, test } from '../support';
import {
  careerDetailPage,
  careerPage,
  chooseAge,
  chooseSimulation,
  chooseStatement,
  estimatePage,
  fillForm,
  formPage,
  incomeField,
  INTRO,
  openForm,
  openYear,
  saveEstimate,
  select,
  sendStatement,
  synthesisPage,
  uploadPage,
  validateButton,
} from './simulation';
import { openTile } from './space';

const SIMULATIONS = 'retirement.pensionSimulations';

/**
 * Keeps the digits and the comma and reads the comma as the decimal point, so "1 234,56 €" becomes
 * 1234.56 and then 123456. Rounding removes the floating-point error of the multiplication. A
 * minus sign is dropped with the rest, and a text with neither digits nor comma gives 0.
 */
const centsIn = async (amount: Locator): Promise<number> =>
  Math.round(Number((await amount.innerText()).replace(/[^\d,]/g, '').replace(',', '.')) * 100);

test('a quick simulation with a salary per year ends in a synthesis that agrees with the estimate', async ({
  app,
}) => {
  await app.enter(GEORGES);
  await openForm(app, 'quick');
  const form = formPage(app);
  const birthDate = form.getByRole('textbox', { name: 'Date de naissance' });
  await expect(birthDate).toHaveValue('19/07/1963');
  await expect(validateButton(form)).toBeDisabled();
  await fillForm(app, '38400');
  // The amount is already typed when the unit changes, and must then count as a yearly one: 38 400
  // / 12 gives the 3 200 per month expected on the estimate.
  await select(app, form.getByRole('button', { name: /Par mois$/ }), 'Par an');
  await birthDate.fill('19/07/1970');

  await validateButton(form).click();
  const estimate = estimatePage(app);
  await expect(estimate.getByTestId('last-salary')).toHaveText(/3\s200\s€ \/ mois/);
  // The date is typed with the day first and sent with the year first. It also has to be the typed
  // one, not the date of 1963 that the form proposed.
  expect(app.api(SIMULATIONS).requests.at(-1)?.postDataJSON()).toMatchObject({
    saver: { birthDate: '1970-07-19' },
  });
  await expect(form.locator('app-date-field input').first(), 'the typed date stays').toHaveValue(
    '19/07/1970',
  );
  // An estimate cannot be saved until an age is chosen.
  await expect(validateButton(estimate)).toBeDisabled();
  await chooseAge(app, 65);
  const pension = await centsIn(estimate.getByTestId('pension'));
  await app.isReadable();
  await app.fitsLargeText();
  await saveEstimate(app);

  const bar = (id: string) => centsIn(synthesisPage(app).getByTestId(`bar-${id}`));
  // The salary of 3 200 € is 320 000 cents, and the third bar is what the pension lacks to reach
  // it. A pension of 2 000 €, for example, would leave 120 000.
  expect([
    await bar('last-estimated-salary'),
    await bar('selected-pension'),
    await bar('income-delta'),
  ]).toEqual([320_000, pension, 320_000 - pension]);
  await expect(synthesisPage(app)).toContainText('65 ans');

  // The introduction lies below, but is no longer for him.
  await app.press('Mettre à jour ma simulation');
  await expect(app.heading('Simulation rapide')).toBeVisible();
  await app.press(/^Retour$/);
  await expect(app.page).toHaveURL('/retirement');
});

test('an estimate without ages leads back to the form, and back leads to the retirement tab', async ({
  app,
  page,
}) => {
  await app.enter(HUGO);
  // The replacement asks for this flag through its callback, so clearing it later lets the second
  // attempt have a regular result.
  let isEmpty = true;
  await app.api(SIMULATIONS).replace({ careerInformation: {}, pensionSimulations: [] }, () => isEmpty);
  await openTile(app, 'Épargner pour ma retraite');
  await app.press('Mettre à jour ma simulation');
  await chooseSimulation(app, 'quick');
  await validateButton(formPage(app)).click();
  await expect(app.heading('Aucune pension n’a pu être estimée')).toBeVisible();
  await app.press('Revoir ma situation');

  isEmpty = false;
  await formPage(app).getByRole('textbox', { name: 'Date de naissance' }).fill('01/01/1950');
  await validateButton(formPage(app)).click();
  await expect(estimatePage(app)).toContainText('Vous avez déjà atteint l’âge du taux plein');

  // The page without a result is not met again on the way back: from the estimate it goes to the
  // form, to the choice of a simulation, and out to the retirement tab.
  for (const address of ['**/form', '**/home', '/retirement']) {
    await app.press(/^Retour$/);
    await page.waitForURL(address);
  }
});

test('a complete simulation takes only a real statement, and shows its career', async ({ app, page }) => {
  await app.enter(GEORGES);
  await openForm(app, 'complete');
  await fillForm(app);
  await validateButton(formPage(app)).click();
  const upload = uploadPage(app);
  // The helper derives the type from the name, so this file counts as an image and is turned down
  // on the page, before anything can be sent.
  await chooseStatement(app, 'releve.png', 'a picture');
  await expect(upload.locator('app-field-error')).toBeVisible();
  await expect(validateButton(upload)).toBeDisabled();

  // The name makes this one pass as a PDF, and the button can be pressed. The content does not
  // begin like a PDF, and the file is refused after all.
  await chooseStatement(app, 'faux.pdf', 'a text');
  await validateButton(upload).click();
  await expect(page.getByText('Ce fichier n’a pas pu être lu')).toBeVisible();
  await expect(page.getByText('Analyse terminée')).toBeHidden();
  // The refusal comes before any simulation is requested.
  expect(app.api(SIMULATIONS).requests).toEqual([]);
  await page.keyboard.press('Escape');
  // The refused file is removed, so that the next statement starts from an empty upload.
  await app.press('Supprimer faux.pdf');

  await sendStatement(app);
  // The summer job of 1981 is not the first period of the keeper's list.
  await expect(careerPage(app).locator('app-career-chart')).toContainText('1981');
  await openYear(app, '1981');
  await expect(careerDetailPage(app).locator('app-career-period-summary')).toHaveText(
    /MARTIN & FILS.*11\s807\sF/,
  );
  await app.press('Retour');
  await app.press('Voir mon estimation');
  await chooseAge(app, 67);
  await saveEstimate(app);
});

test('a new estimate keeps the chosen age with its new pension, and the committed plan', async ({
  app,
  page,
}) => {
  await app.enter();
  // A step that is opened before the project is loaded leads to where the project stands.
  await app.goTo('/retirement/planning/simulation-synthesis', '/retirement/planning/tracking');
  await expect(page.getByText('Votre objectif est de')).toContainText(/350\s000/);
  // The project is loaded by now, so the same address opens the synthesis itself.
  await app.goTo('/retirement/planning/simulation-synthesis');
  const savedPension = () => centsIn(synthesisPage(app).getByTestId('bar-selected-pension'));
  const before = await savedPension();
  await app.press('Mettre à jour ma simulation');
  await chooseSimulation(app, 'quick');
  // The form proposes the salary of the project. The space between the thousands is optional in
  // the pattern, so 3840 and 3 840 both match.
  await expect(incomeField(app)).toHaveValue(/^3\s?840/);
  await incomeField(app).fill('5000');
  await validateButton(formPage(app)).click();

  const card = estimatePage(app).locator('app-retirement-planning-estimation-card-age-component');
  await expect(card).toContainText('64 ans');
  // The card may still show the old pension for a moment. An income raised from 3840 to 5000 must
  // give a higher one, so the figure is read only after it has passed the old value.
  await expect.poll(() => centsIn(card.getByTestId('pension'))).toBeGreaterThan(before);
  const pension = await centsIn(card.getByTestId('pension'));
  await saveEstimate(app);
  expect(await savedPension()).toBe(pension);
  // The introduction still leads to the tracking page, which shows that the plan stayed committed.
  await app.goTo(INTRO, '/retirement/planning/tracking');
});
