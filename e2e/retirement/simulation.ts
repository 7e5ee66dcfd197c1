/*
 * Holds the locators and steps that tests of the pension simulation share. Pages are found by the
 * tag name of their component, so equal buttons on two pages can be told apart. The steps follow
 * the order of the simulation: the form, for the complete kind also the statement and the career,
 * then an age and the saving. Most expect their page to be open already, and several wait for the
 * next page before they return.
 */
import type { Locator } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';

export const INTRO = '/retirement/planning/intro';

/**
 * The name is fixed first and the app is given later, so one constant serves every test. With
 * "form" the result finds app-retirement-planning-form-page.
 */
const pageOf =
  (name: string) =>
  ({ page }: App): Locator =>
    page.locator(`app-retirement-planning-${name}-page`);

export const formPage = pageOf('form');
export const uploadPage = pageOf('upload-career-statement');
export const careerPage = pageOf('career-history');
export const careerDetailPage = pageOf('career-history-detail');
export const estimatePage = pageOf('estimation');
export const synthesisPage = pageOf('simulation-synthesis');

export const validateButton = (page: Locator): Locator => page.getByTestId('validate-button');

export async function select(app: App, field: Locator, choice: string | RegExp): Promise<void> {
  await field.click();
  await app.page.getByRole('dialog').getByRole('button', { name: choice }).click();
  // The dialog must be gone before the next choice, which would otherwise find the buttons of this
  // one.
  await expect(app.page.getByRole('dialog')).toBeHidden();
}

/** From the choice of a simulation to the form. */
export async function chooseSimulation(app: App, kind: 'quick' | 'complete'): Promise<void> {
  await app.press(kind === 'quick' ? 'J’obtiens ma simulation' : 'J’estime ma retraite');
  await expect(formPage(app)).toBeVisible();
}

/** For an employee without a project. */
export async function openForm(app: App, kind: 'quick' | 'complete'): Promise<void> {
  await app.goTo(INTRO);
  await app.press('Commencer');
  await chooseSimulation(app, kind);
}

export const incomeField = (app: App): Locator =>
  formPage(app).getByRole('textbox', { name: 'Revenu actuel' });

/**
 * The date of birth is left as the form proposes it. The income counts per month unless the caller
 * changes the unit afterwards.
 */
export async function fillForm(app: App, income = '3200'): Promise<void> {
  const form = formPage(app);
  await form.getByRole('textbox', { name: 'Date de votre premier emploi' }).fill('01/09/1987');
  await select(app, form.getByRole('button', { name: /^Catégorie professionnelle/ }), 'Salarié non cadre');
  await incomeField(app).fill(income);
  await form.getByRole('radio', { name: /^Stable/ }).click();
}

/**
 * The choices carry more text after the age, so the pattern fixes only their start: 64 matches "64
 * ans - " and whatever follows. The \s also accepts a non-breaking space.
 */
export const chooseAge = (app: App, age: number): Promise<void> =>
  select(
    app,
    estimatePage(app).getByRole('button', { name: /^Âge de départ/ }),
    new RegExp(`^${age}\\sans - `),
  );

export async function saveEstimate(app: App): Promise<void> {
  await validateButton(estimatePage(app)).click();
  await expect(synthesisPage(app)).toBeVisible();
}

/** The quick simulation of an employee without a project, up to its synthesis. */
export async function simulateQuickly(app: App, age = 67): Promise<void> {
  await openForm(app, 'quick');
  await fillForm(app);
  await validateButton(formPage(app)).click();
  await chooseAge(app, age);
  await saveEstimate(app);
}

/**
 * Replaces the chosen file by one made in memory. Its type follows from the name alone, whatever
 * the content is, and the ending is compared in lower case: "a.PDF" would be passed as an image.
 */
export const chooseStatement = (app: App, name: string, content: string): Promise<void> =>
  uploadPage(app)
    .locator('input[type=file]')
    .setInputFiles({
      name,
      mimeType: name.endsWith('.pdf') ? 'application/pdf' : 'image/png',
      buffer: Buffer.from(content),
    });

/** From the upload page to the career, whose waiting overlay stays until it is closed. */
export async function sendStatement(app: App): Promise<void> {
  // The marker that opens a PDF is all the content this file needs to be accepted.
  await chooseStatement(app, 'releve.pdf', '%PDF-1.4');
  await validateButton(uploadPage(app)).click();
  await app.page.waitForURL('**/career-history');
  await app.press('Fermer et continuer');
}

export async function openYear(app: App, year: string): Promise<void> {
  await app.press('Voir le détail par année');
  await careerDetailPage(app).getByRole('textbox', { name: 'Année' }).fill(year);
  // Filling leaves the focus in the field; Tab takes it out, as after typing by hand.
  await app.page.keyboard.press('Tab');
}
