/*
 * Turns the payment form into request bodies for voluntary investments, card payments, employer
 * contribution simulations and mandates. The three payment bodies build their plans through the
 * same product and option builders, so amounts and tax types come out alike whichever way the
 * money is paid. The functions are pure: they keep no state and leave the form as it is.
 */
import type { Amount } from '../../models/common';
import type {
  BankCardInvestmentDemand,
  EmployerContributionRequest,
  InvestmentDemandStatusChange,
  MandateRequest,
  PaidOption,
  PaidProduct,
  PaymentOrigin,
  VoluntaryInvestmentDemand,
} from '../../models/payment';
import type { InvestmentCode, InvestmentDemandStatus, TaxDeductibility } from '../../models/payment-values';

export interface PaymentFormOption {
  investmentOptionId: string;
  amount: number;
}

export interface PaymentFormProduct {
  id: string;
  /** Whether the payment into this plan can be taken off the taxed income, and how. */
  taxFreeType?: { status?: boolean; types?: readonly TaxDeductibility[] } | null;
  investmentOptions: PaymentFormOption[];
}

/** What the employee has filled in to pay into their plans. */
export interface PaymentForm {
  /** In months; none for a single payment. */
  periodicity?: number | null;
  taxFreeOpportunity?: TaxDeductibility | null;
  products: PaymentFormProduct[];
}

export interface MandateForm {
  bban: string;
  bic: string;
  ibanContryCode: string;
  ibanKey: string;
}

const CURRENCY = 'EUR';

/** The employee's answer holds for the plans that leave a choice; any other has a single type. */
export const taxTypeFor = (
  { taxFreeType }: Pick<PaymentFormProduct, 'taxFreeType'>,
  answer?: TaxDeductibility | null,
): TaxDeductibility | undefined => {
  const { status, types = [] } = taxFreeType ?? {};
  // With the answer 'MADELIN_LAW', a plan whose types are ['STANDARD'] gets 'STANDARD', while one
  // that lists both types, or none, gets 'MADELIN_LAW'. Without an answer or a true status there
  // is no type, even if the plan lists a single one.
  return answer && status ? (types.length === 1 ? types[0] : answer) : undefined;
};

const euros = (value: number): Amount => ({ value, currencyCode: CURRENCY });

export class InvestmentQueryBuilder {
  static buildVoluntaryInvestmentDemandRequest(
    { periodicity, taxFreeOpportunity, products }: PaymentForm,
    mandate: { id: string },
    paymentOrigin?: PaymentOrigin | null,
  ): VoluntaryInvestmentDemand {
    // A period of 3 gives 'RECURRING' and 3; null, undefined and 0 all give 'ONE_TIME' and 0, so
    // the type and the period agree.
    return {
      type: periodicity ? 'RECURRING' : 'ONE_TIME',
      mandateId: mandate.id,
      periodicity: periodicity ?? 0,
      products: products.map((product) => this.buildBankCardInvestmentProduct(product, taxFreeOpportunity)),
      ...(paymentOrigin && { paymentOrigin }),
    };
  }

  /**
   * Plans without options are left out here, unlike in the two payment bodies. No tax answer is
   * handed on, so no plan carries a tax type.
   */
  static buildEmployerContributionSimulationRequest({ products }: PaymentForm): EmployerContributionRequest {
    return {
      origin: 'VOLUNTARY_INVESTMENT',
      products: products
        .filter(({ investmentOptions }) => investmentOptions.length > 0)
        .map((product) => this.buildBankCardInvestmentProduct(product)),
    };
  }

  static buildBankCardInvestmentDemandRequest(
    { taxFreeOpportunity, products }: PaymentForm,
    method?: { type: InvestmentCode } | null,
    card?: { id?: string } | null,
    paymentOrigin?: PaymentOrigin | null,
  ): BankCardInvestmentDemand {
    // The alias and the origin become keys only when they have a value; `type` is a key even
    // without a method, then undefined.
    return {
      type: method?.type,
      products: products.map((product) => this.buildBankCardInvestmentProduct(product, taxFreeOpportunity)),
      ...(card?.id && { alias: card.id }),
      ...(paymentOrigin && { paymentOrigin }),
    };
  }

  static buildBankCardInvestmentProduct(
    product: PaymentFormProduct,
    answer?: TaxDeductibility | null,
  ): PaidProduct {
    const taxFreeOpportunity = taxTypeFor(product, answer);
    // The tax type is spread in so that the key is missing, not undefined, when none applies.
    return {
      id: product.id,
      investmentOptions: product.investmentOptions.map((option) =>
        this.buildBankCardInvestmentDemandOption(option),
      ),
      ...(taxFreeOpportunity && { taxFreeOpportunity }),
    };
  }

  static buildBankCardInvestmentDemandOption({ investmentOptionId, amount }: PaymentFormOption): PaidOption {
    return { id: investmentOptionId, amount: euros(amount) };
  }

  static buildMandatePostQuery({ bban, bic, ibanContryCode, ibanKey }: MandateForm): MandateRequest {
    // The key is text in the form and a number in the body: '05' becomes 5. The form's spelling
    // `ibanContryCode` ends here.
    return { bban, bic, ibanCountryCode: ibanContryCode, ibanKey: Number(ibanKey) };
  }

  /** Suspends a recurring payment, or lets it go on. */
  static buildVoluntaryInvestmentDemand(
    demand: { id: string },
    status: InvestmentDemandStatus,
  ): InvestmentDemandStatusChange {
    // The demand's id goes out as `mandateId`, and the product list is empty, so the body tells no
    // more than whose status changes and to what.
    return { products: [], mandateId: demand.id, status };
  }
}
