/*
 * Works out a sample donation of fixed size, using the charities and company rates of the given
 * allocations. Rates arrive as percentages and are used as fractions. Without allocations there is
 * no example.
 */
import { Decimal } from 'decimal.js';
import type { ProfitSharing } from '@core/models/profit-sharing';
import type { BoDonationExample } from '../models/bo-donation-example';

const EXAMPLE = {
  donationAmount: 10,
  taxesRateAtSource: 0.075,
  marginalTaxRate: 0.11,
  csgRate: 0.024,
  crdsRate: 0.005,
};

/**
 * Drops missing, zero and negative rates, so 66 becomes 0.66 and 0 disappears. The first element
 * is then undefined when no usable rate exists.
 */
const fractionsAboveZero = (percents: readonly (number | undefined)[]): number[] =>
  percents.flatMap((percent) => (percent && percent > 0 ? Decimal.div(percent, 100).toNumber() : []));

export class BoDonationExampleTabViewmodel {
  static buildFromProfitSharings(
    allocations?: readonly Pick<ProfitSharing, 'charities' | 'companyContributionRate'>[] | null,
  ): BoDonationExample | null {
    if (!allocations?.length) return null;
    const charities = allocations.flatMap((allocation) => allocation.charities ?? []);
    // Only an explicit false counts; a charity that leaves the field out does not trigger it.
    const isTaxesDeductedAtSource = charities.some(
      ({ intermediaryPayment }) => intermediaryPayment === false,
    );
    const [companyContributionRate] = fractionsAboveZero(
      allocations.map((one) => one.companyContributionRate),
    );
    // The sort is ascending, so the example uses the lowest tax benefit among the charities.
    const [taxBenefitRate] = fractionsAboveZero(charities.map((one) => one.taxBenefitRate)).sort(
      (a, b) => a - b,
    );

    const donation = new Decimal(EXAMPLE.donationAmount);
    const social = Decimal.add(EXAMPLE.csgRate, EXAMPLE.crdsRate);
    // When tax is deducted at source, 0.075 minus 0.029 leaves 0.046, so 0.46 is taken from the 10
    // and 9.54 is given. A company rate of 100 percent then doubles it to 19.08. Otherwise the
    // full 10 is given.
    const withheld = isTaxesDeductedAtSource ? Decimal.sub(EXAMPLE.taxesRateAtSource, social) : 0;
    const given = donation.minus(donation.times(withheld));
    const companyContribution = companyContributionRate && given.times(companyContributionRate).toNumber();
    return {
      ...EXAMPLE,
      isTaxesDeductedAtSource,
      companyContributionRate,
      taxBenefitRate,
      socialContributions: social.toNumber(),
      addedTaxesForPayment: donation.times(EXAMPLE.marginalTaxRate).toNumber(),
      donationAmountAfterTaxes: given.toNumber(),
      companyContribution,
      amountTheCharityReceives: given.plus(companyContribution ?? 0).toNumber(),
      declaredDonationAmount: given.toNumber(),
      taxesReductionAmount: taxBenefitRate && given.times(taxBenefitRate).toNumber(),
    };
  }
}
