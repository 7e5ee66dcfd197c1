/*
 * Builds ready-made savings histories for several kinds of saver, with most days reckoned from the
 * today that is passed in. Small factories supply default plans and schemes; a builder then
 * creates a Portfolio, adds plans to it, and books payments and other events on what add returned.
 * The order matters: plans come before the payments into them, and payments before the steps that
 * look them up by id, release them or draw on them. Schemes are passed on as objects, not ids, so
 * one that is both listed in a plan and paid into is kept in a variable.
 */
import type { Day } from '../day';
import { addMonths, addYears, businessDayUntil, yearOf } from '../day';
import { FUNDS } from './funds';
import type { Plan, Scheme } from './ledger';
import { addPastIncomes } from './past-incomes';
import { addPastPaymentDemands, addPastTransfers } from './past-demands';
import { Portfolio } from './portfolio';

const { money, bonds, balance, shares, climate, corvane, ostrel, insurer } = FUNDS;
const { launchedThisYear, dormant, pricedOnce, withoutReport, documented, outsidePlan } = FUNDS;

/**
 * The id and convention have no defaults in the factories below, so a caller must give them. The
 * other plan fields are optional overrides.
 */
type PlanFields = Pick<Plan, 'id' | 'convention'> & Partial<Plan>;

/**
 * The caller's fields are spread last, so they win over the defaults. A list is replaced, not
 * merged: a plan that wants one more fund has to name the default ones again, as the company plan
 * of longTimeSaver does to gain corvane.
 */
export const pee = (fields: PlanFields): Plan => ({
  manager: 'KVO',
  code: 'PEE',
  shownCode: 'PEE',
  label: 'Plan d’épargne entreprise',
  family: 'PEE',
  lock: 5,
  funds: [money, bonds, balance, shares, climate],
  ...fields,
});

/**
 * The lock is the word 'retirement' here instead of a number of years, so code that reads lock has
 * to handle both forms. A plan of the old kind overrides version with 1, as in oldPlanSaver.
 */
const per = (fields: PlanFields): Plan => ({
  manager: 'KVO',
  code: 'PERCO',
  shownCode: 'PER',
  label: 'Plan d’épargne retraite',
  family: 'PER',
  version: 2,
  lock: 'retirement',
  funds: [money, bonds, balance, shares],
  ...fields,
});

/**
 * With no funds to pay into, such a plan gets its money in these builders through addExercise, not
 * yearly. Its family is PEE, so code that sorts plans by family treats it like one made by pee.
 */
const blocked = (fields: PlanFields): Plan => ({
  manager: 'KVO',
  code: 'RSP',
  shownCode: 'RSP',
  label: 'Compte courant bloqué',
  family: 'PEE',
  lock: 5,
  funds: [],
  ...fields,
});

/** The dates of a year of a blocked account. Its interest is announced the following April. */
const exercise = (today: Day, ago: number) => ({
  start: `${yearOf(today) - ago}-01-01`,
  end: `${yearOf(today) - ago}-12-31`,
});

/**
 * Counts calendar years, not spans of twelve months: with years 1 and on '12-31', the result is at
 * the end of last year even if today is in early January. The day goes through businessDayUntil,
 * so an operation id that contains a payment's day has to be built with this helper, not from the
 * bare month and day.
 */
const yearsAgo = (today: Day, years: number, on: string): Day =>
  businessDayUntil(`${yearOf(today) - years}-${on}`);

/** One grid of each kind. Without free management, the open one cannot be chosen. */
const grids = (planId: string, today: Day): [current: Scheme, ...others: Scheme[]] => {
  // The literal types kept by "as const" let the spreads below fit the unions in Scheme. The first
  // grid sets subscribed again after the spread, which is why it alone is true.
  const grid = { subtype: 'GRID', horizonType: 'PROJECT', subscribed: false } as const;
  // The subscribed grid has to stay first: longTimeSaver pays into element 0 and hands it on as
  // the current grid. The weights of a grid add up to 100, as in 5 + 20 + 75.
  return [
    {
      ...grid,
      id: `${planId}-1`,
      label: 'Grille dynamique',
      managementType: 'SEMI_OPEN',
      subscribed: true,
      retirementDate: addYears(today, 25),
      board: { unit: 'YEAR', periods: 30 },
      shares: [
        [money, 5],
        [bonds, 20],
        [shares, 75],
      ],
    },
    {
      ...grid,
      id: `${planId}-2`,
      label: 'Grille projet',
      managementType: 'EXCLUSIVE',
      retirementDate: addMonths(today, 30),
      board: { unit: 'MONTH', periods: 60 },
      shares: [
        [money, 40],
        [balance, 60],
      ],
    },
    {
      ...grid,
      id: `${planId}-3`,
      label: 'Grille ouverte',
      managementType: 'OPEN',
      retirementDate: addYears(today, 1),
      shares: [
        [money, 50],
        [bonds, 50],
      ],
    },
  ];
};

/**
 * What is not in shares goes to bonds, so the weights add up to 100 by construction: 60 gives 40
 * in bonds and 60 in shares. inShares must lie between 0 and 100, or one weight turns negative.
 */
const generationalFund = (id: string, label: string, inShares: number): Scheme => ({
  id,
  label,
  managementType: 'HORIZON',
  subtype: 'GENERATIONAL_FUND',
  horizonType: 'RETIREMENT',
  subscribed: false,
  shares: [
    [bonds, 100 - inShares],
    [shares, inShares],
  ],
});

/** The management modes of a contract with the insurer Brevalt, of which the first is the usual one. */
const insurerSchemes = (planId: string, retirementDate: Day): [usual: Scheme, other: Scheme] => [
  {
    id: `${planId}-1`,
    label: 'Pilotage Brevalt',
    managementType: 'EXCLUSIVE',
    subtype: 'GRID',
    horizonType: 'RETIREMENT',
    retirementDate,
    subscribed: true,
    isDefault: true,
    shares: [[insurer, 100]],
  },
  {
    id: `${planId}-2`,
    label: 'Profil équilibre',
    managementType: 'PROFILED',
    subtype: 'THIRD_PARTY',
    subscribed: false,
    shares: [[insurer, 100]],
  },
];

/** Eleven years in every plan that there is. */
export const longTimeSaver = (today: Day): Portfolio => {
  const portfolio = new Portfolio(today);
  // The label and the retirement date both use the year of today plus 8. Change them together, or
  // the scheme's name will no longer match its date.
  const dated: Scheme = {
    id: '1204-11-1',
    label: `Horizon ${yearOf(today) + 8}`,
    managementType: 'HORIZON',
    subtype: 'HORIZON',
    horizonType: 'PROJECT',
    retirementDate: `${yearOf(today) + 8}-06-01`,
    subscribed: true,
    shares: [
      [balance, 60],
      [shares, 40],
    ],
  };
  // This scheme has neither a horizon type nor a retirement date, so code that reads them from a
  // scheme must cope with their absence. It is not subscribed, yet it receives 30 percent of a
  // yearly payment below.
  const profiled: Scheme = {
    id: '1204-11-2',
    label: 'Profil prudent',
    managementType: 'PROFILED',
    subtype: 'GRID',
    subscribed: false,
    shares: [[bonds, 100]],
  };
  // The retirement date starts from a fixed day, so it falls in 2043 whatever today is, unlike
  // that of the dated scheme, which moves along with today.
  const guided: Scheme = {
    id: '1204-22-1',
    label: 'Pilotage retraite',
    managementType: 'CLASSIC',
    subtype: 'GRID',
    horizonType: 'RETIREMENT',
    retirementDate: addYears('1979-05-01', 64),
    subscribed: true,
    shares: [[shares, 100]],
  };
  const company = portfolio.add(
    pee({
      id: '1204-11',
      convention: 1,
      cash: 12_000,
      funds: [money, bonds, balance, shares, climate, corvane],
      schemes: [dated, profiled],
    }),
  );
  // Kept in a variable because the first grid is needed three times: in the plan's schemes, as the
  // target of a yearly payment, and in the plans given to the past demands.
  const groupGrids = grids('1204-12', today);
  const group = portfolio.add(
    pee({
      id: '1204-12',
      convention: 2,
      code: 'PEI',
      shownCode: 'PEI',
      label: 'Plan d’épargne interentreprises',
      funds: [
        money,
        bonds,
        balance,
        shares,
        corvane,
        launchedThisYear,
        documented,
        dormant,
        pricedOnce,
        outsidePlan,
      ],
      schemes: groupGrids,
      noFreeManagement: true,
    }),
  );
  const retirement = portfolio.add(
    per({ id: '1204-21', convention: 3, funds: [money, bonds, balance, shares, withoutReport] }),
  );
  const second = portfolio.add(per({ id: '1204-22', convention: 4, code: 'PERCOI', schemes: [guided] }));
  const account = portfolio.add(blocked({ id: '1204-31', convention: 5 }));

  // The weights add up to 100. Without "as const", TypeScript would widen the pairs to arrays of
  // mixed elements, which are no longer pairs of target and weight. The same split is used for
  // company and group, so its three funds must stay in the fund lists of both plans.
  const free = [
    [balance, 50],
    [shares, 30],
    [corvane, 20],
  ] as const;
  portfolio.yearly(company, { on: '05-16', from: 11, cents: 184_000, origin: 'RSB', into: free });
  portfolio.yearly(company, {
    on: '04-26',
    from: 11,
    cents: 212_550,
    origin: 'INT',
    into: [
      [dated, 70],
      [profiled, 30],
    ],
  });
  // Booked apart from the INT payment of the same day because it has its own origin and its own
  // target: it goes wholly into dated, while the other is split 70 to 30.
  portfolio.yearly(company, { on: '04-26', from: 11, cents: 60_000, origin: 'ABD', into: [[dated, 100]] });
  portfolio.yearly(company, {
    on: '11-13',
    from: 8,
    to: 1,
    cents: 50_000,
    origin: 'VVO',
    subCompartment: 'PEE_INVESTMENTS',
    into: [[money, 100]],
  });
  // The payments above run up to one year ago, so this is the day of the last one. The id must
  // match the one under which yearly recorded it, down to the plan id and the business day; if it
  // does not, the lookup finds nothing and the donation is silently left out.
  const lastPayment = yearsAgo(today, 1, '11-13');
  const payment = portfolio.operation(`INVESTMENT_DEMANDS-${company.id}-${lastPayment}`);
  if (payment) payment.donation = { cents: 2_000, charity: 'Forêts Vives' };
  // An amount that does not divide evenly: half of 33_333 is 16_666.5 cents, so this payment
  // brings the rounding of shares into play.
  portfolio.yearly(group, { on: '05-16', from: 11, cents: 33_333, origin: 'RSB', into: free });
  portfolio.yearly(group, {
    on: '05-16',
    from: 2,
    cents: 20_000,
    origin: 'RSB',
    into: [[groupGrids[0], 100]],
  });

  for (const plan of [retirement, second]) {
    // The first retirement plan is paid into a plain fund only. The second is split between a
    // scheme and a fund, so it shows both kinds of holding side by side.
    const into =
      plan === retirement
        ? ([[balance, 100]] as const)
        : ([
            [guided, 50],
            [shares, 50],
          ] as const);
    portfolio.yearly(plan, { on: '05-16', from: 9, cents: 90_000, added: 45_000, origin: 'RSB', into });
    // Like payments on one day would read in the history as one payment listed twice.
    const [compulsoryDay, voluntaryDay] = plan === retirement ? ['01-15', '12-05'] : ['01-26', '12-12'];
    portfolio.yearly(plan, { on: compulsoryDay, from: 9, cents: 25_000, origin: 'VOB', into });
    // The three voluntary runs share their day and target but not their years: 9 to 7 years ago, 6
    // to 4, then from 3 on. The spans must meet without overlapping, or a year would get two
    // voluntary payments. Redemptions counts the first two sub-compartments as non-deductible, and
    // ALLOWABLE_PAYMENTS as deductible.
    const voluntary = { on: voluntaryDay, origin: 'VVO', into } as const;
    portfolio.yearly(plan, {
      ...voluntary,
      from: 9,
      to: 7,
      cents: 40_000,
      subCompartment: 'PERCO_INVESTMENTS',
    });
    portfolio.yearly(plan, {
      ...voluntary,
      from: 6,
      to: 4,
      cents: 30_000,
      subCompartment: 'PER_INVESTMENTS',
    });
    portfolio.yearly(plan, { ...voluntary, from: 3, cents: 70_000, subCompartment: 'ALLOWABLE_PAYMENTS' });
  }

  // The interest was added to the account: 2 percent of 150_000 is the 3_000 given as capitalised.
  // Nothing here derives one from the other, so a change to the amount or the rate needs a new
  // figure.
  portfolio.addExercise({
    plan: account,
    ...exercise(today, 3),
    cents: 150_000,
    capitalised: 3_000,
    rate: 2,
    treatment: 'CAPITALIZATION',
  });
  // The interest of this exercise was paid out instead of being added, hence a capitalised amount
  // of 0 in spite of a rate of 2.5.
  portfolio.addExercise({
    plan: account,
    ...exercise(today, 2),
    cents: 82_050,
    capitalised: 0,
    rate: 2.5,
    treatment: 'DISTRIBUTION',
  });

  portfolio.yearly(company, { on: '07-02', from: 4, cents: 4_120, origin: 'REV', into: [[corvane, 100]] });
  // The dividend was put into corvane, but the fund named as its issuer is shares. As with the
  // donation, the yearly payment must already be booked under this exact id, or the issuer is not
  // set.
  const dividend = portfolio.operation(`DIVIDENDS-${company.id}-${yearsAgo(today, 1, '07-02')}`);
  if (dividend) dividend.issuer = shares;
  addPastIncomes(portfolio, account);
  // Returns the fields that the side movements share, to be spread into each of them. All belong
  // to the company plan and to last calendar year.
  const lastYear = (on: string) => ({ day: yearsAgo(today, 1, on), plan: company });
  // These go straight into the list, not through yearly or record. The cents are signed, so a cost
  // such as the -1_800 has to be entered as a negative amount.
  portfolio.sideMovements.push(
    { ...lastYear('12-31'), nature: 'FRS', origin: 'VVO', cents: -1_800 },
    { ...lastYear('11-30'), nature: 'VER', origin: 'VVO', cents: 1_250, regularized: true },
    { ...lastYear('07-02'), nature: 'RGT', origin: 'REV', cents: -2_340 },
    // The app has no label for this one, and leaves it off the chart.
    { ...lastYear('12-31'), nature: 'OTHER', origin: 'REV', cents: 12 },
  );
  const adjusted = yearsAgo(today, 3, '02-07');
  portfolio.record({
    id: `UNIT_ADJUSTMENTS-${adjusted}`,
    kind: 'UNIT_ADJUSTMENTS',
    askedOn: adjusted,
    status: 'COMPLETED',
    nature: 'SPLIT',
    split: { fund: corvane, ratio: 2 },
  });
  // A dividend that was called off: an amount of 0, which the history does not list.
  const calledOff = yearsAgo(today, 2, '01-15');
  // The id has no plan in it, unlike the DIVIDENDS id looked up above, so the two forms cannot
  // collide even on the same day.
  portfolio.record({
    id: `DIVIDENDS-${calledOff}`,
    kind: 'DIVIDENDS',
    askedOn: calledOff,
    status: 'CANCELED',
    nature: 'REV',
    asked: { cents: 0 },
  });
  const opened = yearsAgo(today, 1, '06-01');
  portfolio.record({
    id: `AVAILABILITIES-${opened}`,
    kind: 'AVAILABILITIES',
    askedOn: opened,
    status: 'MAINTAIN_ALL',
    nature: 'AVAILABILITY',
  });
  // The helpers for past demands get the very objects used above, so what they book lands in the
  // same plans and in the subscribed grid.
  const plans = { company, group, retirement, account, grid: groupGrids[0] };
  addPastPaymentDemands(portfolio, plans);
  addPastTransfers(portfolio, plans);
  // Both steps draw on funds that the company plan already holds through the yearly payments, so
  // they have to stay after those. The bonds that receive the move are in that plan's fund list
  // too.
  portfolio.redeem(company, shares, yearsAgo(today, 2, '09-12'), 50);
  portfolio.move(company, corvane, bonds, yearsAgo(today, 1, '10-03'));
  return portfolio;
};

/** One company later: the same person has just begun there, and has a retirement plan with the other insurer. */
export const newAccount = (today: Day): Portfolio => {
  const portfolio = new Portfolio(today);
  const plan = portfolio.add(pee({ id: '2210-11', convention: 1 }));
  portfolio.yearly(plan, {
    on: '05-16',
    from: 3,
    cents: 61_250,
    added: 30_625,
    origin: 'INT',
    into: [[balance, 100]],
  });
  // The default funds are replaced by the insurer alone, so the payments below can only name that
  // fund. The version and the lock still come from per.
  const insured = portfolio.add(
    per({
      id: '2210-23',
      convention: 3,
      code: 'PERCOI',
      shownCode: 'PERO',
      label: 'Plan d’épargne retraite obligatoire',
      manager: 'BRQ',
      contract: 'BRQ-51260',
      funds: [insurer],
    }),
  );
  portfolio.yearly(insured, { on: '03-31', from: 3, cents: 42_000, origin: 'VOB', into: [[insurer, 100]] });
  // Needs the payments above. They begin three years ago, so some are already there on the release
  // day of last year.
  portfolio.releaseOldest(insured, 1, yearsAgo(today, 1, '06-01'));
  return portfolio;
};

/** Part of the savings is with a partner insurer, which reports no gains. */
export const insuredSaver = (today: Day): Portfolio => {
  const portfolio = new Portfolio(today);
  // Made before the plan because the first scheme is used twice: listed in the plan, and paid into
  // each year.
  const schemes = insurerSchemes('3307-22', addYears('1984-12-01', 64));
  const company = portfolio.add(pee({ id: '3307-11', convention: 1 }));
  const retirement = portfolio.add(
    per({
      id: '3307-21',
      convention: 2,
      schemes: [generationalFund('3307-21-1', 'Génération équilibrée', 60)],
    }),
  );
  const insured = portfolio.add(
    per({
      id: '3307-22',
      convention: 3,
      code: 'PERCOI',
      shownCode: 'PERO',
      label: 'Plan d’épargne retraite obligatoire',
      manager: 'BRV',
      contract: 'BRV-880214',
      cash: 24_000,
      funds: [insurer],
      schemes,
    }),
  );
  portfolio.yearly(company, {
    on: '05-16',
    from: 6,
    cents: 142_000,
    added: 71_000,
    origin: 'INT',
    into: [
      [balance, 60],
      [shares, 40],
    ],
  });
  portfolio.yearly(retirement, {
    on: '05-16',
    from: 6,
    cents: 60_000,
    added: 30_000,
    origin: 'RSB',
    into: [[balance, 100]],
  });
  // With from and to both 2, this is a single payment, made two years ago. Its sub-compartment
  // puts it in the deductible compartment of Redemptions, apart from the yearly RSB payments.
  portfolio.yearly(retirement, {
    on: '10-09',
    from: 2,
    to: 2,
    cents: 45_000,
    added: 22_500,
    origin: 'VVO',
    subCompartment: 'ALLOWABLE_PAYMENTS',
    into: [[balance, 100]],
  });
  portfolio.yearly(insured, {
    on: '03-31',
    from: 7,
    cents: 96_000,
    origin: 'VOB',
    into: [[schemes[0], 100]],
  });
  for (const plan of [retirement, insured]) portfolio.releaseOldest(plan, 1, yearsAgo(today, 2, '06-01'));
  return portfolio;
};

/** A retirement plan of the old kind, and nothing else. */
export const oldPlanSaver = (today: Day): Portfolio => {
  // The joining day below takes its year from the day two months back. When today is in February
  // that is December, so the saver joined at the start of last year; when today is in June, at the
  // start of this one.
  const portfolio = new Portfolio(today);
  // Over two months ago, so that there is an evolution to show.
  portfolio.joined = {
    from: 'Imprimerie Delorme',
    day: businessDayUntil(`${yearOf(addMonths(today, -2))}-01-02`),
  };
  // Left for free management. Only a scheme with money and a date leads from the savings to the choice of schemes.
  const former: Scheme = {
    id: '2210-21-3',
    label: 'Pilotage sécurité',
    managementType: 'CLASSIC',
    subtype: 'GRID',
    horizonType: 'RETIREMENT',
    retirementDate: `${yearOf(today) + 3}-06-01`,
    subscribed: false,
    shares: [[bonds, 100]],
  };
  const plan = portfolio.add(
    per({
      id: '2210-21',
      convention: 1,
      shownCode: 'PERCO',
      label: 'Plan d’épargne pour la retraite collectif',
      version: 1,
      schemes: [
        generationalFund('2210-21-1', 'Génération prudente', 30),
        generationalFund('2210-21-2', 'Génération équilibrée', 60),
        former,
      ],
    }),
  );
  portfolio.yearly(plan, {
    on: '05-16',
    from: 10,
    cents: 210_000,
    added: 90_000,
    origin: 'RSB',
    into: [[balance, 100]],
  });
  // Half goes into bonds and half into a scheme that itself holds only bonds. The two still appear
  // as separate options in a redemption, because a holding in a scheme is identified by the
  // scheme, not by the fund.
  portfolio.yearly(plan, {
    on: '12-05',
    from: 10,
    cents: 80_000,
    origin: 'VVO',
    subCompartment: 'PERCO_INVESTMENTS',
    into: [
      [bonds, 50],
      [former, 50],
    ],
  });
  return portfolio;
};

/** A plan of the whole group, in shares that have lost value. */
export const groupSaver = (today: Day): Portfolio => {
  const portfolio = new Portfolio(today);
  const plan = portfolio.add(
    pee({
      id: '3307-13',
      convention: 1,
      shownCode: 'PEG',
      label: 'Plan d’épargne groupe',
      funds: [money, balance, ostrel],
    }),
  );
  const account = portfolio.add(blocked({ id: '3307-31', convention: 2 }));
  portfolio.yearly(plan, { on: '06-20', from: 4, cents: 175_000, origin: 'RSB', into: [[ostrel, 100]] });
  // Early in the year: all that the employer adds in a year has then been received.
  portfolio.yearly(plan, { on: '01-15', from: 4, cents: 120_000, origin: 'INT', into: [[ostrel, 100]] });
  // The employer's part is half of the 120_000 paid on the same day. It is a payment of its own
  // here, with origin ABD, not an added amount on the INT payment.
  portfolio.yearly(plan, { on: '01-15', from: 4, cents: 60_000, origin: 'ABD', into: [[ostrel, 100]] });
  portfolio.addExercise({
    plan: account,
    ...exercise(today, 2),
    cents: 96_400,
    capitalised: 0,
    rate: 2,
    treatment: 'DISTRIBUTION',
  });
  // This dividend and the earlier one were paid out, so they are only recorded and no yearly
  // payment puts them into a fund. They differ in who paid, which both status and nature express.
  const day = yearsAgo(today, 1, '07-03');
  portfolio.record({
    id: `DIVIDENDS-${day}`,
    kind: 'DIVIDENDS',
    askedOn: day,
    status: 'PAID',
    nature: 'PAID',
    paidOut: { fund: ostrel, cents: 9_480 },
  });
  const earlier = yearsAgo(today, 2, '07-03');
  portfolio.record({
    id: `DIVIDENDS-${earlier}`,
    kind: 'DIVIDENDS',
    askedOn: earlier,
    status: 'PAID_BY_COMPANY',
    nature: 'PAID_BY_COMPANY',
    paidOut: { fund: ostrel, cents: 6_210 },
  });
  return portfolio;
};

/** Everything is on its way: cash in an empty plan, and a retirement plan that already stands elsewhere. */
export const saverInTransit = (today: Day): Portfolio => {
  const portfolio = new Portfolio(today);
  // The plan has cash but no payments, so it holds no units of a fund.
  portfolio.add(pee({ id: '2210-12', convention: 1, cash: 184_216 }));
  const insured = portfolio.add(
    per({
      id: '2210-22',
      convention: 2,
      manager: 'BRV',
      contract: 'BRV-731150',
      funds: [insurer],
      // Under free management: her plan is changed by a form.
      schemes: insurerSchemes('2210-22', addYears('1987-02-01', 64)).map((one) => ({
        ...one,
        subscribed: false,
      })),
    }),
  );
  // Paid into the fund itself and not into a scheme, in line with the schemes above, which are all
  // marked as not subscribed.
  portfolio.yearly(insured, { on: '05-16', from: 5, cents: 88_000, origin: 'RSB', into: [[insurer, 100]] });
  return portfolio;
};

/**
 * Takes the plan id first and returns a function of today, so plainSaver(id) has the same shape as
 * the other builders and can be used wherever they are.
 */
export const plainSaver =
  (id: string) =>
  (today: Day): Portfolio => {
    const portfolio = new Portfolio(today);
    const plan = portfolio.add(pee({ id, convention: 1 }));
    portfolio.yearly(plan, {
      on: '05-16',
      from: 7,
      cents: 98_000,
      added: 49_000,
      origin: 'INT',
      into: [
        [balance, 70],
        [shares, 30],
      ],
    });
    return portfolio;
  };

/**
 * A portfolio without plans, for the case where lists are empty and totals are zero.
 */
export const nothingYet = (today: Day): Portfolio => new Portfolio(today);
