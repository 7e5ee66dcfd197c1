import type { Locator } from '@playwright/test';
import { expect, GEORGES, test } from '../support';
import {
  chooseAge,
  estimatePage,
  fillForm,
  formPage,
  openForm,
  saveEstimate,
  select,
  synthesisPage,
  validateButton,
} from './simulation';

const SIMULATIONS = 'retirement.pensionSimulations';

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
  await select(app, form.getByRole('button', { name: /Par mois$/ }), 'Par an');
  await birthDate.fill('19/07/1970');

  await validateButton(form).click();
  const estimate = estimatePage(app);
  await expect(estimate.getByTestId('last-salary')).toHaveText(/3\s200\s€ \/ mois/);
  expect(app.api(SIMULATIONS).requests.at(-1)?.postDataJSON()).toMatchObject({
    saver: { birthDate: '1970-07-19' },
  });
  await expect(form.locator('app-date-field input').first(), 'the typed date stays').toHaveValue(
    '19/07/1970',
  );
  await expect(validateButton(estimate)).toBeDisabled();
  await chooseAge(app, 65);
  const pension = await centsIn(estimate.getByTestId('pension'));
  await app.isReadable();
  await saveEstimate(app);

  const bar = (id: string) => centsIn(synthesisPage(app).getByTestId(`bar-${id}`));
  expect([
    await bar('last-estimated-salary'),
    await bar('selected-pension'),
    await bar('income-delta'),
  ]).toEqual([320_000, pension, 320_000 - pension]);
  await expect(synthesisPage(app)).toContainText('65 ans');
});
