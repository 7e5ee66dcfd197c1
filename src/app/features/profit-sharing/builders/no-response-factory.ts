/*
 * Explains the default investment as a header and one sentence for each part of a fund.
 * `buildNoResponseData` collects the sentences first, because their number chooses the header's
 * wording and whether the single sentence is joined to it. Each sentence passes through `detail`,
 * which formats the amount, the rate or both, with a fund label prepared beforehand.
 */
import { inject, Injectable } from '@angular/core';
import { ParisTime } from '@core/helpers/paris-time';
import { ContextUnit } from '@core/models/context-unit';
import type { DefaultInvestments } from '@core/models/profit-sharing';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import type { NoResponseData } from '../models/no-response-data';
import { hasLegalLabel } from './legal-part';

type Product = NonNullable<DefaultInvestments['items']>[number];
type Option = NonNullable<Product['investmentOptions']>[number];
type Information = Partial<NonNullable<DefaultInvestments['additionalInformation']>>;

const KEY = 'component.transaction.bo.bo-no-response';

/** Says, in plain text, where an allocation goes when the employee does not answer. */
@Injectable({ providedIn: 'root' })
export class NoResponseFactory {
  private readonly texts = inject(Texts);
  private readonly contextUnit = inject(ContextUnitPipe);

  buildNoResponseData(defaults?: Partial<DefaultInvestments> | null): NoResponseData | null {
    // Null means there is no default investment to describe, so callers must handle it.
    if (!defaults?.items?.length) return null;
    const information: Information = defaults.additionalInformation ?? {};
    const details = this.buildDetails(defaults.items, information);
    // Exactly one sentence counts as mono; an empty list takes the multiple form, with no details.
    const isMonoDetail = details.length === 1;

    // Without a deadline, `date` is empty and the `-no-date` variant of the key is used, so the
    // header does not mention a missing date.
    const date = information.replyDeadline && ParisTime.format(information.replyDeadline, 'L');
    const header = this.texts.get(
      `${KEY}.header-label-${isMonoDetail ? 'mono' : 'multi'}-details${date ? '' : '-no-date'}`,
      { date, treatmentLabel: this.texts.get(`${KEY}.header.${information.profitSharingType ?? 'unknown'}`) },
    );
    // A single sentence is appended straight to the header and the list stays empty, so it is not
    // shown twice.
    return isMonoDetail
      ? { isMonoDetail, noResponseHeaderLabel: header + details.join(''), noResponseDetails: [] }
      : { isMonoDetail, noResponseHeaderLabel: header, noResponseDetails: details };
  }

  /** The legal part of every fund comes before any derogatory part. */
  private buildDetails(products: readonly Product[], information: Information): string[] {
    const { legalAllocatedNetAmount: legal, derogationAllocatedNetAmount: derogatory } = information;
    // The label is worked out here because it needs the product, which is lost once the options
    // are flattened.
    const funds = products.flatMap((product) =>
      (product.investmentOptions ?? []).map((option) => ({
        ...option,
        label: this.fundLabel(product, option),
      })),
    );
    // These are amount objects, so this tests for absence, not zero. A total that is present but
    // worth 0 goes on to `tell`, which returns no sentence for it.
    if (!legal && !derogatory)
      return funds.map((fund) => this.detail(fund.derogatory, 'no-amount-base-label', fund.label));

    // Needs a positive total for the part, then keeps the funds that have that part. A fund with
    // both parts thus appears twice, once in each group.
    const tell = (part: 'legal' | 'derogatory', net: typeof legal, key: string): string[] =>
      (net?.value ?? 0) > 0
        ? funds.filter((fund) => fund[part]).map((fund) => this.detail(fund[part], key, fund.label))
        : [];
    // Affects the legal part's wording only; the derogatory sentences use the same key in both
    // cases.
    const isLegal = hasLegalLabel(information.profitSharingProcessing, information.profitSharingType);
    return [
      ...tell('legal', legal, isLegal ? 'legal-base-label' : 'base-label'),
      ...tell('derogatory', derogatory, 'derogatoire-base-label'),
    ];
  }

  /**
   * A value or rate of 0 is treated as missing. With both present they are combined into one text;
   * with one, it is used alone.
   */
  private detail(part: Option['legal'], key: string, fundLabel: string): string {
    const value = part?.amount?.value;
    const euros = value ? this.texts.euros(value) : '';
    const rate = part?.rate ? this.contextUnit.transform(part.rate, ContextUnit.PERCENT) : '';
    const amount =
      euros && rate ? this.texts.get(`${KEY}.rate-and-amount`, { rate, amount: euros }) : euros || rate;
    // With neither an amount nor a rate, the empty text is returned without looking up the
    // sentence.
    return amount && this.texts.get(`${KEY}.${key}`, { amount, fundLabel });
  }

  /**
   * `BCA` has a fixed text under the key `CCB`, without a fund name. The two listed types show the
   * option's label and the product's, skipping whichever is missing; other types get an empty
   * label.
   */
  private fundLabel({ displayableProductLabel }: Product, { type, label }: Option): string {
    if (type === 'BCA') return this.texts.get(`${KEY}.fund-type.CCB`);
    if (!['FUND', 'DIRECTED_SCHEME'].includes(type)) return '';
    return this.texts.get(`${KEY}.fund-type.${type}`, {
      fundLabel: [label, displayableProductLabel].filter(Boolean).join(' - '),
    });
  }
}
