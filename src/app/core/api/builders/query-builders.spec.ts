/*
 * Checks the payment and mandate bodies against literal expectations. One helper makes a plan as
 * the form holds it, the other the same plan as it is sent, so each test states just what differs:
 * the tax type, the period, the card or the origin.
 */
import type { TaxDeductibility } from '../../models/payment-values';
import { InvestmentQueryBuilder, PaymentForm } from './investment-query-builder';

/**
 * Without a status the plan has no tax information at all, which differs from a status of false.
 * Option ids derive from the plan's: 'a' gets 'a-0'.
 */
const product = (id: string, status?: boolean, amounts = [10.5]) => ({
  id,
  taxFreeType: status === undefined ? null : { status },
  investmentOptions: amounts.map((amount, i) => ({ investmentOptionId: `${id}-${i}`, amount })),
});
/**
 * Mirrors the default single amount of 10.5, so it fits plans built without amounts of their own.
 */
const sentProduct = (id: string, more = {}) => ({
  id,
  investmentOptions: [{ id: `${id}-0`, amount: { value: 10.5, currencyCode: 'EUR' } }],
  ...more,
});

describe('the bodies of payments', () => {
  const form: PaymentForm = {
    taxFreeOpportunity: 'STANDARD',
    products: [product('a', true), product('b', false), product('c')],
  };
  // One answer for three plans: 'a' alone has a true status, so 'b' and 'c' go out without a tax
  // type.
  const products = [sentProduct('a', { taxFreeOpportunity: 'STANDARD' }), sentProduct('b'), sentProduct('c')];

  it('name the tax choice only for plans that offer one, and a period only when there is one', () => {
    const build = (periodicity?: number) =>
      InvestmentQueryBuilder.buildVoluntaryInvestmentDemandRequest({ ...form, periodicity }, { id: 'm' });
    expect(build()).toEqual({ type: 'ONE_TIME', periodicity: 0, mandateId: 'm', products });
    expect(build(3)).toMatchObject({ type: 'RECURRING', periodicity: 3 });
    // Plan 'a' still offers the choice; the missing answer alone removes the tax type.
    const withoutChoice = { ...form, taxFreeOpportunity: null };
    expect(InvestmentQueryBuilder.buildBankCardInvestmentDemandRequest(withoutChoice).products).toEqual(
      ['a', 'b', 'c'].map((id) => sentProduct(id)),
    );
  });

  it('give each plan a tax type that it offers', () => {
    const taxFreeType = (...types: TaxDeductibility[]) => ({ status: true, types });
    const { products } = InvestmentQueryBuilder.buildBankCardInvestmentDemandRequest({
      taxFreeOpportunity: 'MADELIN_LAW',
      products: [
        { ...product('a'), taxFreeType: taxFreeType('STANDARD', 'MADELIN_LAW') },
        { ...product('b'), taxFreeType: taxFreeType('STANDARD') },
      ],
    });
    // Plan 'b' offers just 'STANDARD', which wins over the answer 'MADELIN_LAW'.
    expect(products.map(({ taxFreeOpportunity }) => taxFreeOpportunity)).toEqual(['MADELIN_LAW', 'STANDARD']);
  });

  it('by card hold the saved card and the origin of the money only when given', () => {
    // The builder reaches its helpers through `this`, which a detached static method would lose
    // without the binding.
    const build = InvestmentQueryBuilder.buildBankCardInvestmentDemandRequest.bind(InvestmentQueryBuilder);
    const origin = { codes: ['SAVINGS'] };
    // Compares the keys because `toEqual` treats an undefined property as absent and would miss a
    // stray `alias`.
    expect(Object.keys(build(form, { type: 'ONE_TIME' }))).toEqual(['type', 'products']);
    expect(build(form, { type: 'ONE_TIME' }, { id: 'card' }, origin)).toEqual({
      type: 'ONE_TIME',
      products,
      alias: 'card',
      paymentOrigin: origin,
    });
  });

  it('ask for a simulation of the plans that receive something', () => {
    // Plan 'b' has no amounts and disappears; plan 'a' loses its tax type although the form holds
    // an answer.
    const request = InvestmentQueryBuilder.buildEmployerContributionSimulationRequest({
      taxFreeOpportunity: 'STANDARD',
      products: [product('a', true), product('b', true, [])],
    });
    expect(request).toEqual({ origin: 'VOLUNTARY_INVESTMENT', products: [sentProduct('a')] });
  });

  it('send the check digits of a mandate as a number', () => {
    const form = { bban: 'b', bic: 'c', ibanContryCode: 'FR', ibanKey: '05' };
    const mandate = { bban: 'b', bic: 'c', ibanCountryCode: 'FR', ibanKey: 5 };
    expect(InvestmentQueryBuilder.buildMandatePostQuery(form)).toEqual(mandate);
  });
});
