/*
 * Rebuilds the state of the placement page from a reply already recorded, so that it can be
 * edited. The products are grouped by code, then mapped twice: once to what the page displays and
 * once to what was entered, the two being linked by a shared id. Charities become one extra
 * product at the end of the entries. The totals are then derived from these rebuilt entries, while
 * the reply type comes from the original reply.
 */
import { inject, Injectable } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { BcaInterestMode } from '@core/models/saving-values';
import { Texts } from '@design-system/formatters/texts';
import { createFundByFcp } from '@features/funds/public';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { BoPlaceEdit, BoPlaceProduct, ID_CHARITIES } from '../models/bo-place';
import type { BoAmount, BoPlaceReply, BoPlaceReplyProduct } from '../models/bo-reply';
import type {
  ProfitSharingReplyPaymentVM,
  ProfitSharingReplyProductVM,
  ProfitSharingReplyVM,
} from '../models/profit-sharing-vm';
import { BoPlaceUtils } from './bo-place-utils';
import { buildDonationProduct } from './donation-product';
import { groupByCode } from './group-by-code';

/**
 * The display side of a product: it carries titles and funds but no entered amounts. Those are in
 * the matching result of replyProduct, found through the same id.
 */
function placeProduct(record: ProfitSharingReplyProductVM): BoPlaceProduct {
  const { id, productCode, displayableCode, displayableLabel } = record;
  return {
    id,
    productCode,
    displayableCode,
    displayableLabel,
    title: ProductLabelHelper.formatProductTitle(productCode, displayableCode, displayableLabel),
    funds: record.investmentOptions.map((option) => ({
      investmentId: option.id,
      byFcp: createFundByFcp({ id: option.fundId ?? 0, title: option.label }),
      isDirectedScheme: false,
      interestDistribution: [],
    })),
    charities: [],
    shareHolding: false,
  };
}

function replyProduct(record: ProfitSharingReplyProductVM): BoPlaceReplyProduct {
  const options = record.investmentOptions;
  // The first option sets the unit for the whole product. The comparison is with undefined so that
  // a rate of 0 still counts as a percentage; a product without options falls back to euros.
  const inPercent = options[0]?.rate !== undefined;
  // The first option that names a distribution mode speaks for the product. A mode other than the
  // two tested below is left undefined.
  const mode = options.find((option) => option.interestDistribution)?.interestDistribution;
  return {
    id: record.id,
    code: record.productCode,
    conventionNumber: record.conventionNumber,
    unit: inPercent ? ContextUnit.PERCENT : ContextUnit.EUR,
    advised: options.some(({ adviceId }) => adviceId),
    funds: options.map(({ id, fundId, amount, rate }) => ({
      id: fundId,
      investmentId: id,
      amount: (inPercent ? rate : amount) ?? 0,
    })),
    charities: [],
    selectedInterestDistribution:
      mode === BcaInterestMode.CAPITALIZATION || mode === BcaInterestMode.DISTRIBUTION ? mode : undefined,
  };
}

/** The API may give an amount and a rate together: the figure kept is the one in the unit of the placement. */
function amountsOf(reply: BoPlaceReply, payment?: ProfitSharingReplyPaymentVM): BoAmount {
  // The first product's unit stands for the whole reply. Without products it is undefined, and no
  // placement figure is set.
  const unit = reply.products[0]?.unit;
  const total = BoPlaceUtils.getBoPlaceTotalEntered(reply);
  const placed =
    unit && (unit === ContextUnit.EUR ? { netPlacementAmount: total } : { placementRate: total });
  if (!payment) return { ...placed };
  // With both an amount of 200 and a rate of 40, a reply in euros keeps 200 and one in percent
  // keeps 40. Without a rate, the amount is used whatever the unit.
  const inEuros = payment.rate === undefined || (unit === ContextUnit.EUR && payment.amount !== undefined);
  return {
    ...placed,
    ...(inEuros ? { netRegulationAmount: payment.amount } : { regulationRate: payment.rate }),
  };
}

@Injectable({ providedIn: 'root' })
export class BoPlaceEditViewmodel {
  private readonly texts = inject(Texts);

  buildPlaceEdit(reply: ProfitSharingReplyVM): BoPlaceEdit {
    // An id of its own pairs each product with its entry, whatever ids the API repeats or leaves out.
    const groups = groupByCode(reply.products.map((product) => ({ ...product, id: crypto.randomUUID() })));
    // Uses the grouped copies, not the reply's own products, because only these carry the new ids
    // that the display side also receives.
    const products = groups.flat().map(replyProduct);
    const charities = reply.charities.map(({ id, amount }) => ({ id, amount: amount ?? 0 }));
    // Added last so that a regular product, when there is one, stays first and sets the unit in
    // amountsOf. A reply made of charities alone is therefore counted in euros.
    if (charities.length) products.push({ id: ID_CHARITIES, unit: ContextUnit.EUR, funds: [], charities });

    return {
      boPlace: {
        id: reply.id,
        profitSharingId: reply.profitSharingId,
        processingOperationName: reply.processingOperationName,
        validityDate: reply.validityDate,
        productsGroupByCode: groups.map((group) => group.map(placeProduct)),
        shareHolding: false,
        donationProduct: buildDonationProduct(
          reply.charities.map(({ id, label }) => ({ id, label })),
          this.texts,
        ),
      },
      boPlaceReply: { products },
      boAmount: amountsOf({ products }, reply.payment),
      replyType: BoPlaceUtils.getReplyTypeWithProfitSharingReply(reply),
      date: reply.date,
    };
  }
}
