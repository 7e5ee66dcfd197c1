import { FormControl, Validators } from '@angular/forms';
import type {
  MinimumInvestmentRule,
  TaxFreeOpportunity,
  VoluntaryInvestmentOption,
} from '@core/models/payment';
import type { InvestmentCode, TaxDeductibility } from '@core/models/payment-values';
import { FormValidators } from '@design-system/forms/form-validators';
import type { FundByFcp } from '@features/funds/public';

/** An empty text and null both stand for no amount. */
export type AmountControl = FormControl<number | '' | null>;

export const createAmountControl = (value: AmountControl['value']): AmountControl =>
  new FormControl(value, [Validators.min(0), FormValidators.decimalValidator]);

type SchemeFields = Pick<
  VoluntaryInvestmentOption,
  'retirementDate' | 'horizonType' | 'subtype' | 'managementType' | 'subscribed' | 'directedSchemeId'
>;

/** One line of the fund placement: a fund, a managed allocation or a blocked account. */
export interface InvestmentOptionVm extends SchemeFields {
  investmentOptionId: string;
  fundDetailByFcp: FundByFcp;
  employerContribution: boolean;
  formControl: AmountControl;
  shareHolding: boolean;
  valorization?: string;
  type?: InvestmentCode;
  isDirectedScheme?: boolean;
  isDirectedSchemeDisabled?: boolean;
  isDirectedSchemeHide?: boolean;
  directedSchemeDisabledMessage?: string;
  directedSchemeLabel?: string;
}

export interface InvestmentProductVm {
  id: string;
  code: string;
  displayableCode?: string;
  partnerContractId?: string;
  withdrawalRecurringDay?: number;
  minimumInvestmentRules?: MinimumInvestmentRule[];
  title: string;
  isInsurance: boolean;
  specialDisplaySubtype: boolean;
  blockingPeriodLabel?: string;
  investmentOptions: InvestmentOptionVm[];
  taxFreeType?: TaxFreeOpportunity;
  mandateOnly: boolean;
  cardOnly: boolean;
  /** Nothing in the plan takes money: its card cannot be opened. */
  productDisabled: boolean;
  directedSchemeId?: string;
  /** Of a subscribed scheme only. */
  retirementDate?: string;
  retirementDateLabel?: string;
  directedScheme?: VoluntaryInvestmentOption;
}

export interface TaxDeductibilityVm {
  madelin: boolean;
  standard: boolean;
  /** Each plan offers exactly one type, or keeps the answer of a saved payment. */
  blocked: boolean;
  selectedDeductibilityType?: TaxDeductibility;
}

export interface MinimumInvestmentWarning {
  display: true;
  /** Translation key. */
  text: string;
  minimumRuleValue: number;
}
