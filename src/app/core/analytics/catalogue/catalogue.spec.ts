/*
 * Guards the trace tables against lost, doubled or misspelt entries. One test runs for each area
 * of the catalogue and compares its set of codes with its tables, using counts written out by
 * hand. Adding or removing a code or an entry therefore means changing the numbers here too.
 */
import * as aggregator from './aggregator-traces';
import * as dashboard from './dashboard-traces';
import * as directedScheme from './directed-scheme-traces';
import * as employerContribution from './employer-contribution-traces';
import * as fund from './fund-traces';
import * as help from './help-traces';
import * as investment from './investment-traces';
import * as menu from './menu-traces';
import * as profile from './profile-traces';
import * as profitSharing from './profit-sharing-traces';
import * as redemption from './redemption-traces';
import * as saving from './saving-traces';
import * as timeSavings from './time-savings-traces';

describe('The catalogue', () => {
  // A row holds the area's name, its set of codes, the number of distinct codes, the tables, and
  // the number of entries per table in the same order. The numbers need not agree: the directed
  // schemes have 16 codes but 15 entries, and the profile's 31 codes are split 18 and 13 over two
  // tables.
  it.each([
    ['aggregation', aggregator.AggregatorTraceCode, 37, [aggregator.AggregatorWebTraces], [37]],
    ['dashboard', dashboard.DashboardTraceCode, 19, [dashboard.DashboardWebTraces], [19]],
    [
      'directed schemes',
      directedScheme.DirectedSchemeTraceCode,
      16,
      [directedScheme.DirectedSchemeTraces],
      [15],
    ],
    [
      'employer contribution',
      employerContribution.EmployerContributionTraceCode,
      3,
      [
        employerContribution.EmployerContributionMobileTraces,
        employerContribution.EmployerContributionWebTraces,
      ],
      [3, 3],
    ],
    ['funds', fund.FundTraceCode, 8, [fund.FundMobileTraces, fund.FundWebTraces], [8, 7]],
    [
      'payments',
      investment.InvestmentTraceCode,
      81,
      [investment.InvestmentMobileTraces, investment.InvestmentWebTraces],
      [55, 73],
    ],
    ['help', help.HelpTraceCode, 20, [help.HelpTraces], [20]],
    ['side menu', menu.MenuTraceCode, 10, [menu.MenuMobileTraces], [10]],
    [
      'profile',
      profile.ProfileTraceCode,
      31,
      [profile.ProfileTraces, profile.ProfileContactTraces],
      [18, 13],
    ],
    [
      'profit sharing',
      profitSharing.BoTraceCode,
      64,
      [profitSharing.BoMobileTraces, profitSharing.BoWebTraces],
      [57, 57],
    ],
    ['redemption', redemption.RedemptionTraceCode, 30, [redemption.RedemptionTraces], [30]],
    ['savings', saving.SavingTraceCode, 43, [saving.SavingMobileTraces, saving.SavingWebTraces], [30, 26]],
    [
      'time savings',
      timeSavings.CetTraceCode,
      24,
      [timeSavings.CetMobileTraces, timeSavings.CetWebTraces],
      [16, 21],
    ],
  ])('of %s is complete, and every entry has a code of its set', (_, codeSet, codes, tables, entries) => {
    const values = Object.values(codeSet);
    // Two names with the same value would make the set smaller than the expected count.
    expect(new Set(values).size).toBe(codes);
    // An object holds a key once, so a code entered twice in a table shows up as a missing entry.
    expect(tables.map((table) => Object.keys(table).length)).toEqual(entries);
    // Compares with the values of the set, not its names, because the tables are keyed by value.
    for (const code of tables.flatMap((table) => Object.keys(table))) expect(values).toContain(code);
  });
});
