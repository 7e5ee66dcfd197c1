/*
 * Checks that two pages agree on what the employer still gives: the remaining amount of the GLOBAL
 * origin must equal the sum of the simulated maximizations. A second test reads the allowances
 * straight from the visitor's world on the first day of a year.
 */
import type { ItemsList } from '@core/models/common';
import type { EmployerContributionOrigin } from '@core/models/employer-contribution';
import type { EmployerContributionComputation } from '@core/models/payment';
import { Visitor } from '../testing';

it.each(['camille', 'ines', 'georges', 'hugo', 'lucie'])(
  'promises %s the same on the contribution page and in a payment',
  async (name) => {
    const visitor = await new Visitor({ today: '2026-03-10' }).signIn(name);
    const { items } = await visitor.get<ItemsList<EmployerContributionOrigin>>(
      'employerContribution.employerContributionOrigins',
    );
    const { ceilingType, maximizations = [] } = await visitor.answer<EmployerContributionComputation>(
      'POST',
      'investment.investmentGlobalVoluntaryInvestmentEmployerContributionSimulations',
      { body: {} },
    );
    const total = items.find(({ origin }) => origin === 'GLOBAL');
    const codes = total?.productFamilies?.map(({ code }) => code) ?? [];
    // With no codes, the filter below could drop every maximization, and a promise of 0 would then
    // match a remaining amount of 0.
    expect(codes).not.toHaveLength(0);
    // Under a mutual ceiling every maximization counts; otherwise only those whose product is a
    // family listed under GLOBAL. One without a contribution adds 0.
    const promised = maximizations
      .filter(({ product }) => ceilingType === 'MUTUAL_CONTRIBUTION' || codes.includes(String(product)))
      .reduce((sum, { employerContribution }) => sum + (employerContribution?.value ?? 0), 0);
    expect(total?.remaining?.amount?.value).toBe(promised);
  },
);

it('counts a payment of 1 January in the new year, though the old year’s prices buy it', async () => {
  const visitor = await new Visitor({ today: '2027-01-01' }).signIn('camille');
  const payments = visitor.world.accounts.find(({ name }) => name === 'camille')?.payments;
  payments?.useUpContribution('PEE');
  expect(payments?.allowances()).toMatchObject([
    { plan: { family: 'PEE' }, left: 0 },
    { plan: { family: 'PER' }, left: 90_000 },
  ]);
});
