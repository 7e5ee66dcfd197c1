/*
 * Renders the simulation box for three pairs of amount left and amount to earn, and checks which
 * message it ends with, or that it stays empty. The overview comes from the real factory, so its
 * isRemaining and deadline are built as in the program.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { EmployerContributionOverviewFactory } from '../builders/employer-contribution-overview-factory';
import { originOf } from '../testing/samples';
import { SimulationComponent } from './simulation-component';

it.each([
  [400, 400, 'simulation.remaining'],
  [0, 0, 'simulation.done'],
  // A payment has earned it since the overview was loaded.
  [400, 0, ''],
])('with %d left and %d to earn, the box says "%s"', async (left, contributionAmount, text) => {
  TestBed.configureTestingModule({ providers: provideTestApp() });
  // The far-off date keeps the warning about a passed deadline out of these cases.
  const overview = TestBed.inject(EmployerContributionOverviewFactory).create(
    originOf('GLOBAL', { left, card: '2099-12-31' }),
    true,
  );
  const { element } = await render(SimulationComponent, {
    productContribution: {
      overview,
      contributionAmount,
      optimalInvestmentAmount: contributionAmount * 2,
      hasSimulation: true,
      hasMutualContribution: false,
    },
  });
  // For the third case the pattern is just "$", which matches whatever the text is. There the
  // count of children is the check that matters.
  expect(element.textContent.trim()).toMatch(new RegExp(`${text}$`));
  expect(element.children).toHaveLength(text ? 1 : 0);
});
