/*
 * Runs `enter` for each sample employee; no notice may remain afterwards.
 */
import { EMPLOYEES, expect, test } from '.';

for (const employee of EMPLOYEES)
  test(`app.enter() brings ${employee.firstName} to the home page`, async ({ app }) => {
    await app.enter(employee);
    await expect(app.notice).toBeHidden();
  });
