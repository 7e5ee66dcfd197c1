/*
 * Takes the pictures of a complete simulation, from the introduction to the synthesis. It is one
 * journey in a fixed order: the form leads to the upload of a statement, the upload to the career,
 * and the career to the estimate.
 */
import { expect, GEORGES, test } from '../support';
import {
  careerPage,
  chooseAge,
  chooseSimulation,
  estimatePage,
  fillForm,
  formPage,
  INTRO,
  openYear,
  saveEstimate,
  sendStatement,
  validateButton,
} from './simulation';

test('the complete simulation', async ({ app }) => {
  await app.enter(GEORGES);
  await app.goTo(INTRO);
  await app.picture('simulation-intro');
  await app.press('Commencer');
  await expect(app.heading('Simulation rapide')).toBeVisible();
  await app.picture('simulation-choice');
  await chooseSimulation(app, 'complete');
  await fillForm(app);
  await app.picture('simulation-form');
  await validateButton(formPage(app)).click();
  await app.press(/^Où trouver mon relevé/);
  await app.picture('simulation-upload');
  await sendStatement(app);
  await expect(careerPage(app)).toBeVisible();
  await app.picture('simulation-career');
  await openYear(app, '2003');
  await app.picture('simulation-career-year');
  // The year opened a page above the career, and the button to the estimate is pressed after
  // returning from it.
  await app.press('Retour');
  await app.press('Voir mon estimation');
  await chooseAge(app, 64);
  // The pension is awaited after the choice of an age, so that the picture holds the figure.
  await expect(estimatePage(app).getByTestId('pension')).toBeVisible();
  await app.picture('simulation-estimate');
  await saveEstimate(app);
  await app.picture('simulation-synthesis');
});
