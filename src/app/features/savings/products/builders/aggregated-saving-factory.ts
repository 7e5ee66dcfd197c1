/*
 * Turns the holdings that are not kept at 'KVO' into a tree of products, companies, funds and
 * shareholdings. Records are filtered, grouped by product code, then by company label, and each
 * company is split into its funds and its shares. `buildAmounts` serves both the product and the
 * company level, so shares still being acquired stay out of the sums of both, though they remain
 * listed among the shareholdings.
 */
import { deburr, partition } from 'es-toolkit';
import { DateHelper } from '@core/helpers/date-helper';
import type { AggregatedDataSourceCode } from '@core/models/aggregation-values';
import type { Amount } from '@core/models/common';
import { AssetClass, InvestmentPeriodUnit } from '@core/models/fund-values';
import type { InvestmentRecord } from '@core/models/saving';
import { createFundByFcp, FundByFcp, FundPerformances } from '@features/funds/public';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import type {
  AggregatedAmounts,
  AggregatedProductInvestments,
  AggregatedShareholdings,
  CompanyInvestments,
  HeldShares,
} from '../models/outside-savings';
import { Group, groupsByProduct, groupsOf, sumOfAmounts } from './product-groups';

const MAX_RISK = 7;

/** What cannot be shown without them. */
type Holding = InvestmentRecord & Required<Pick<InvestmentRecord, 'product' | 'investmentOption'>>;
type Option = Holding['investmentOption'];

export class AggregatedSavingFactory {
  /** The holdings outside the keeper, by product and company. */
  static buildProductsInvestments(items: readonly InvestmentRecord[]): AggregatedProductInvestments[] {
    // A record without a data source passes as outside, since undefined differs from 'KVO'. The
    // type guard is what lets the later steps read `product` and `investmentOption` unchecked.
    const outside = items.filter(
      (item): item is Holding => item.dataSource?.code !== 'KVO' && !!item.product && !!item.investmentOption,
    );
    return groupsByProduct(outside, ({ product }) => product.displayableCode).map((group) => {
      // Groups are never empty, so the first holding exists. It lends its product id and label to
      // all holdings that share the displayable code.
      const [{ product }] = group;
      return {
        id: product.id,
        label: ProductLabelHelper.formatProductTitle(
          product.displayableCode,
          product.family?.code,
          product.displayableLabel,
        ),
        amounts: buildAmounts(group),
        companiesInvestments: groupsOf(group, ({ companyLabel }) => companyLabel).map(buildCompany),
      };
    });
  }
}

const isShare = ({ investmentOption }: Holding): boolean => investmentOption.type === 'SHARE';

const isBeingAcquired = (item: Holding): boolean =>
  isShare(item) && item.amounts?.lockedIn?.availability?.type === 'ACQUISITION_IN_PROGRESS';

function buildAmounts(items: Holding[]): AggregatedAmounts {
  const owned = items.filter((item) => !isBeingAcquired(item));
  // One numeric gain is enough, and 0 counts as one; without any, the gain stays undefined instead
  // of posing as zero. As for the total, a fund of 500 beside a share of 200 being acquired gives
  // 500.
  const hasGains = owned.some(({ amounts }) => typeof amounts?.gainsOrLosses?.value === 'number');
  return {
    total: sumOfAmounts(owned),
    available: sumOfAmounts(owned, 'available'),
    gainsOrLosses: hasGains ? sumOfAmounts(owned, 'gainsOrLosses') : undefined,
  };
}

function buildCompany(items: Group<Holding>): CompanyInvestments {
  // Manager, date, source and product are taken from the first holding and stand for the whole
  // company.
  const [{ companyLabel, accountManagerCompany, accountingDate, dataSource, product }] = items;
  // Shares are left out of the funds only when the company holds nothing else. In a mix they
  // appear both here and in the shareholdings.
  const funds = items.every(isShare) ? [] : items.map(buildFund);
  // `join` writes a missing part as an empty text, so no manager code, company `X` and source `Y`
  // give `-X-Y`. `fundsContainsShares` looks at the unit count of the built funds, not at the type
  // 'SHARE'.
  return {
    companyLabel,
    accountManagerCompany,
    associatedAccountId: [accountManagerCompany?.code, companyLabel, dataSource?.code].join('-'),
    lastUpdateDate: accountingDate,
    globalAmounts: buildAmounts(items),
    dataSource: dataSource?.code as AggregatedDataSourceCode,
    isAvailableAtRetirement: product.family?.code === 'PER',
    funds,
    fundsContainsShares: funds.some(({ shares }) => shares),
    shareholdings: buildShareholdings(items.filter(isShare)),
  };
}

function buildShareholdings(shares: Holding[]): AggregatedShareholdings | undefined {
  if (!shares.length) return undefined;
  // The presence of an available amount decides, not its value: an available amount of 0 still
  // counts as acquired. The rest is listed as pending, with its locked-in amount.
  const [acquired, pending] = partition(shares, ({ amounts }) => !!amounts?.available);
  const held = ({ unit, lastValue }: Holding, amount: Amount | undefined): HeldShares => ({
    totalUnits: unit,
    unitAmount: lastValue?.amount?.value,
    totalAmount: amount?.value,
  });
  return {
    acquired: acquired.map((item) => held(item, item.amounts?.available)),
    acquisitionInProgress: pending.map((item) => ({
      ...held(item, item.amounts?.lockedIn),
      availabilityDate: item.amounts?.lockedIn?.availability?.date,
    })),
  };
}

function buildFund({ product, investmentOption: option, amounts, unit }: Holding): FundByFcp {
  // A risk of 5 is kept, while 0 or 9 becomes undefined. Below, a missing amount turns into 0 but
  // a missing gain into null, so an unknown gain isn't mistaken for none.
  const risk = option.levelOfRisk;
  return createFundByFcp({
    // An outside fund has no fund sheet.
    id: 0,
    title: option.label,
    planStatus: option.id,
    displayableProductCode: product.displayableCode,
    displayableProductLabel: product.displayableLabel,
    ...assetsClassOf(option),
    ...holdingPeriodOf(option),
    levelOfRisk: risk && risk <= MAX_RISK ? risk : undefined,
    performances: performancesOf(option),
    amount: amounts?.total?.value ?? 0,
    gainOrLoss: amounts?.gainsOrLosses?.value ?? null,
    shares: unit,
  });
}

function assetsClassOf({ assetClass: text }: Option): Partial<FundByFcp> {
  if (!text) return {};
  // Accents are stripped before the comparison, but case still matters. A text that matches no
  // class falls under `AUTRE`, and its original spelling is kept in `otherAssetsClass`.
  const assetsClass = Object.values(AssetClass).find((name) => name === deburr(text)) ?? AssetClass.AUTRE;
  return { assetsClass, otherAssetsClass: assetsClass === AssetClass.AUTRE ? text : undefined };
}

function holdingPeriodOf({ minimumInvestmentPeriod: period }: Option): Partial<FundByFcp> {
  // Without a unit, or with a value of 0, only the label is passed on. Otherwise the label is
  // dropped, and a unit outside the known ones is read as years.
  if (!period?.value || !period.unit) return { minimumInvestmentPeriodLabel: period?.label };
  const periodUnit = Object.values(InvestmentPeriodUnit).find((unit) => unit === period.unit);
  return { minimumInvestmentPeriod: period.value, periodUnit: periodUnit ?? InvestmentPeriodUnit.YEAR };
}

function performancesOf({ percentagePerformances }: Option): FundPerformances | undefined {
  const dated = (percentagePerformances ?? []).filter(({ since }) => since);
  if (!dated.length) return undefined;
  const thisYear = DateHelper.createDate().year();
  // Compares calendar years, not elapsed time: if this year is 2030, `over(3)` takes the first
  // performance that starts on any day of 2027. Without a match the figure stays undefined.
  const over = (years: number) =>
    dated.find(({ since }) => DateHelper.createDate(since).year() === thisYear - years)?.value;
  return {
    percentagePerformance1year: over(1),
    percentagePerformance3years: over(3),
    percentagePerformance5years: over(5),
  };
}
