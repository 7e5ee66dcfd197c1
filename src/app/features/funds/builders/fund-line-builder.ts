/*
 * Converts savings positions, available products, profit-sharing options and payment options into
 * the one fund line model that the screens share. The first two can hold a fund several times, so
 * they are grouped and summed by fund id, after the available products have been brought to the
 * shape of a savings position. The last two map one option to one line through a common set of
 * fields. Alert texts are added only to lines from the first two.
 */
import { inject, Injectable } from '@angular/core';
import { isNil } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import { AssetClass, InvestmentPeriodUnit } from '@core/models/fund-values';
import type { BlockingPeriod, OfferedFund, VoluntaryInvestmentProduct } from '@core/models/payment';
import type { ProfitSharingInvestmentOption, ProfitSharingProduct } from '@core/models/profit-sharing';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import type { FundAlertOptionVm, FundAlertVm } from '../alerts/models/fund-alert';
import { createFundByFcp, FundByFcp, FundPerformances, FundValuePart } from '../models/fund-by-fcp';
import type { AvailableProductFundVm, AvailableProductVm } from '../models/fund-synthesis';
import type { PositionFund, PositionProduct, SavedPosition } from '../models/saved-position';
import { FundTexts } from './fund-texts';

/** The legal lock of a company savings plan, which needs no mention. */
const USUAL_BLOCKING_YEARS = 5;

/**
 * Adds an optional blocking period to an offered fund, so that `offerFields` can serve payments
 * and profit sharing alike.
 */
export type PaymentOption = OfferedFund & { blockingPeriod?: BlockingPeriod };
export type PaymentProduct = Pick<
  VoluntaryInvestmentProduct,
  'code' | 'displayableCode' | 'displayableLabel'
>;
export type ProfitSharingPlan = Pick<
  ProfitSharingProduct,
  'productCode' | 'displayableCode' | 'displayableLabel'
>;

/** Builds fund lines from each of the API's four descriptions of a fund. */
@Injectable({ providedIn: 'root' })
export class FundLineBuilder {
  private readonly texts = inject(FundTexts);
  private readonly countKey = inject(CountKeyPipe);

  /**
   * The sentences are made after the summing, since they need the title and unit value of the
   * finished line.
   */
  fromSavings(positions: readonly SavedPosition[]): FundByFcp[] {
    return sumByFund(positions).map((line) => ({ ...line, ...this.alertSentences(line) }));
  }

  fromAvailableProducts(
    products: readonly AvailableProductVm[],
    options: readonly FundAlertOptionVm[],
    alerts: readonly FundAlertVm[],
  ): FundByFcp[] {
    // Each fund keeps its product beside it, because the product's codes and label end up on the
    // line.
    const positions = products.flatMap((product) =>
      product.funds.map((fund) => ({ product, fund: asPositionFund(fund) })),
    );
    return sumByFund(positions).map((line) => {
      const fundAlertOption = options.find(({ fundId }) => fundId === line.id);
      // A fund without an option cannot be matched to an alert setting, so its line goes out
      // without any alert fields.
      if (!fundAlertOption) return line;
      // Takes the first alert of the fund in list order, whatever its status.
      const alert = alerts.find(({ fundId }) => fundId === line.id);
      // The order of the spreads matters: later ones overwrite fields of the line. Without an
      // alert the last spread adds nothing.
      return {
        ...line,
        fundAlertOption,
        ...this.alertSentences(line),
        ...(alert &&
          this.texts.alertValues(
            alert.referenceValuationAmount?.value ?? undefined,
            alert.lastValuationAmount?.value ?? undefined,
          )),
      };
    });
  }

  /**
   * The option's number serves as the id; a missing or non-numeric one becomes 0, so several such
   * lines can share that id.
   */
  fromProfitSharing(option: ProfitSharingInvestmentOption, product: ProfitSharingPlan): FundByFcp {
    return createFundByFcp({
      ...this.offerFields(option, product.productCode),
      id: Number(option.number) || 0,
      productCode: product.productCode,
      displayableProductCode: product.displayableCode,
      displayableProductLabel: product.displayableLabel,
      minimumInvestmentPeriod: option.minimumInvestmentPeriod,
      periodUnit: option.periodUnit,
    });
  }

  /**
   * The product may be absent: its codes and label are then `null`, and the blocking period text
   * is built with an empty product code. A missing fund id becomes 0.
   */
  fromPayment(option: PaymentOption, product: PaymentProduct | null | undefined): FundByFcp {
    return {
      ...this.offerFields(option, product?.code),
      id: option.fundId ?? 0,
      productCode: product?.code ?? null,
      displayableProductCode: product?.displayableCode ?? null,
      displayableProductLabel: product?.displayableLabel ?? null,
      minimumInvestmentPeriod: option.minimumInvestmentPeriod?.value ?? null,
      periodUnit: option.minimumInvestmentPeriod?.periodUnit ?? null,
    };
  }

  private offerFields(
    option: Omit<PaymentOption, 'minimumInvestmentPeriod'>,
    productCode: string | undefined,
  ) {
    // A missing saving amount counts as 0, but a missing gain stays `null`, so that an unknown
    // gain differs from a gain of zero.
    return {
      title: option.label,
      subTitle: this.blockingPeriodText(option.blockingPeriod, productCode),
      assetsClass: option.assetClass,
      levelOfRisk: option.riskLevel,
      performances: performancesOf(option),
      amount: option.savingAmount?.value ?? 0,
      gainOrLoss: option.gainsOrLossesAmount?.value ?? null,
    };
  }

  private blockingPeriodText(period: BlockingPeriod | undefined, product = ''): string | undefined {
    // A lock until retirement has no number of years to mention, even if the period carries one.
    const years = period?.retirement ? undefined : period?.years;
    // A lock of 5 years gives no text, one of 3 years does, and so does 0, because only null and
    // undefined count as missing.
    if (isNil(years) || years === USUAL_BLOCKING_YEARS) return undefined;
    // The count selects the form of the key, and is passed again below to fill the text itself.
    const key = this.countKey.transform('component.transaction.bo.fund.blocking-period', years);
    return this.texts.get(key, { product, years });
  }

  private alertSentences({ title, valuePart }: FundByFcp) {
    return {
      fundAlertFormFundTitle: this.texts.fundName(title),
      fundAlertFormPartValue: this.texts.unitValue(valuePart),
    };
  }
}

/** One line per fund, described by its first position. */
function sumByFund(positions: readonly SavedPosition[]): FundByFcp[] {
  // Positions without a fund id all fall into the group 0 and become a single line.
  return Array.from(
    ObjectUtils.groupBy(positions, ({ fund }) => fund.fundId ?? 0),
    ([id, group]) => {
      const funds = group.map(({ fund }) => fund);
      // The gain is `null` only if no position has one; a single known gain, even 0, is enough for
      // a sum.
      const gains = funds.map((fund) => fund.gainsOrLossesAmount?.value);
      // Label, product, risk and unit value come from the group's first position, so the order of
      // the input decides which product a fund held in two plans shows. Two positions of 100 and
      // 50 give one line of 150.
      return createFundByFcp({
        id,
        ...describe(group[0].fund, group[0].product),
        amount: AmountHelper.sum(funds.map((fund) => fund.amount?.value)),
        shares: AmountHelper.sum(funds.map((fund) => fund.units)),
        gainOrLoss: gains.every(isNil) ? null : AmountHelper.sum(gains),
      });
    },
  );
}

/**
 * Leaves out the id and the summed figures, which belong to the whole group and are set by the
 * caller.
 */
function describe(fund: PositionFund, product: PositionProduct) {
  const period = fund.minimumInvestmentPeriod;
  return {
    title: fund.label,
    order: fund.displayOrderNumber ?? 0,
    productCode: product.code,
    displayableProductCode: product.displayableProductCode,
    displayableProductLabel: product.displayableProductLabel,
    assetsClass: fund.assetClass,
    levelOfRisk: fund.levelOfRisk,
    minimumInvestmentPeriod: period?.value,
    periodUnit: period?.unit && InvestmentPeriodUnit[period.unit],
    performances: performancesOf(fund),
    planStatus: fund.statusPlan,
    esgAllocationCode: fund.esgAllocationCode,
    valuePart: valuePartOf(fund),
  };
}

/**
 * Without an amount there is no unit value at all, even if a date is known; an amount of 0 is
 * kept.
 */
function valuePartOf({ lastValue }: PositionFund): FundValuePart | undefined {
  const amount = lastValue?.amount?.value;
  return isNil(amount) ? undefined : { amount, date: lastValue?.date };
}

/**
 * Copies just these three fields, so nothing else on the wider object passed in reaches the line.
 */
const performancesOf = (fund: FundPerformances): FundPerformances => ({
  percentagePerformance1year: fund.percentagePerformance1year,
  percentagePerformance3years: fund.percentagePerformance3years,
  percentagePerformance5years: fund.percentagePerformance5years,
});

/** The available products have their own field names, and give performances as amounts. */
const asPositionFund = (fund: AvailableProductFundVm): PositionFund => ({
  fundId: fund.id,
  label: fund.label,
  assetClass: fund.assetClass && AssetClass[fund.assetClass],
  levelOfRisk: fund.levelOfRisk,
  minimumInvestmentPeriod: fund.minimumInvestmentPeriod,
  percentagePerformance1year: fund.percentagePerformance1year?.value ?? null,
  percentagePerformance3years: fund.percentagePerformance3years?.value ?? null,
  percentagePerformance5years: fund.percentagePerformance5years?.value ?? null,
  statusPlan: fund.planStatus,
  lastValue: fund.lastValue,
  esgAllocationCode: fund.esgAllocationCode,
  amount: fund.savingAmount,
  units: fund.savingUnits,
  gainsOrLossesAmount: fund.gainsOrLossesAmount,
});
