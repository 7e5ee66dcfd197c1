/*
 * Translates between the recorded reply and the split being edited. Reading deduces one unit for
 * the whole reply and groups its products by family, after which the entries can be merged into
 * the current options. Writing flattens the families again and leaves out what is empty. Option
 * values carry no unit themselves, so the unit passed for writing must be the one they were
 * entered in.
 */
import { inject, Injectable } from '@angular/core';
import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import type { CetReplyOption, DaysReply, DaysReplyRequest } from '@core/models/time-savings';
import { createFundByFcp } from '@features/funds/public';
import type {
  CetInterrogationOption,
  CetInterrogationOptions,
  CetInterrogationProduct,
  CetInterrogationReplies,
  CetInvestableDaysType,
} from '../models/cet';
import { CetFactory } from './cet-factory';
import { CetProductFactory } from './cet-product-factory';
import { groupByFamily, withEntriesOf } from './product-families';

type ReplyProduct = NonNullable<DaysReply['products']>[number];
type ReplyDays = NonNullable<DaysReply['transferableDaysTypeBreakdown']>[number];

/**
 * Days are tested before the rate, and a zero counts as absent: 0 days with a rate of 20 means
 * percent. A missing share, or one with neither, is read as euros.
 */
function unitOf(share?: CetReplyOption): ContextUnit {
  if (share?.daysToInvest) return ContextUnit.DAY;
  return share?.rate ? ContextUnit.PERCENT : ContextUnit.EUR;
}

/**
 * The same number goes into exactly one field, chosen by the unit; the currency matters for
 * amounts only.
 */
function shareOf(
  { id, value }: CetInterrogationOption,
  unit: ContextUnit,
  currencyCode?: string,
): CetReplyOption {
  if (unit === ContextUnit.PERCENT) return { id, rate: value };
  return unit === ContextUnit.DAY ? { id, daysToInvest: value } : { id, amount: { value, currencyCode } };
}

/**
 * The recorded amount covers all the days, so it is divided to get the value of one: 1500 for 10
 * days gives 150. With no days or no amount the value is undefined, which also avoids dividing by
 * zero. The recorded quantity is taken as transferred in full.
 */
const daysTypeOf = ({ id, label, quantity = 0, amount }: ReplyDays): CetInvestableDaysType => ({
  id,
  label,
  quantity,
  quantityToTransfer: quantity,
  valorizationValue:
    quantity && typeof amount?.value === 'number'
      ? Decimal.div(amount.value, quantity).toNumber()
      : undefined,
  valorizationCurrencyCode: amount?.currencyCode,
});

/** Reads the recorded reply, and writes the one to send. */
@Injectable({ providedIn: 'root' })
export class CetReplyFactory {
  private readonly cetFactory = inject(CetFactory);
  private readonly products = inject(CetProductFactory);

  /**
   * Only the first reply is read, and the first option of its first product settles the unit for
   * all of them.
   */
  buildInterrogationReplies(replies?: readonly DaysReply[] | null): CetInterrogationReplies | undefined {
    const reply = replies?.[0];
    if (!reply) return undefined;
    return {
      interrogationId: reply.interrogationId,
      date: this.cetFactory.buildDisplayedDate(reply.date, false),
      totalDaysToInvest: reply.totalDaysToInvest,
      contextUnit: unitOf(reply.products?.[0]?.investmentOptions?.[0]),
      options: {
        investableDaysTypes: (reply.transferableDaysTypeBreakdown ?? []).map(daysTypeOf),
        productFamilies: groupByFamily(
          (reply.products ?? []).map((one) => this.buildInterrogationRepliesProduct(one)),
        ),
        additionalInformation: [],
      },
    };
  }

  /**
   * Lines at 0 are removed first, then the products left without a line, so a product with values
   * 0 and 20 is sent with one line and a product with only zeros is not sent. The currency of the
   * first days type is applied to all amounts.
   */
  buildInterrogationPostReply(options: CetInterrogationOptions, unit: ContextUnit): DaysReplyRequest {
    const { investableDaysTypes: daysTypes, productFamilies } = options;
    const currency = daysTypes[0]?.valorizationCurrencyCode;
    return {
      totalDaysToInvest: AmountHelper.sum(daysTypes.map((one) => one.quantityToTransfer)),
      daysTypes: daysTypes
        .map(({ id, quantityToTransfer: quantity }) => ({ id, quantity }))
        .filter(({ quantity }) => quantity > 0),
      products: productFamilies
        .flatMap(({ products }) => products)
        .map(({ id, options: lines }) => ({
          id,
          investmentOptions: lines
            .filter(({ value }) => value > 0)
            .map((line) => shareOf(line, unit, currency)),
        }))
        .filter(({ investmentOptions }) => investmentOptions.length),
    };
  }

  /**
   * Without a reply the options come back as the same object; a reply without options gives
   * undefined.
   */
  aggregateInterrogationOptionsWithReplies(
    options?: CetInterrogationOptions,
    replies?: CetInterrogationReplies,
  ): CetInterrogationOptions | undefined {
    return options && replies ? withEntriesOf(replies.options, options) : options;
  }

  private buildInterrogationRepliesProduct(product: ReplyProduct): CetInterrogationProduct {
    const { id, code, family, displayableCode } = product;
    const options = (product.investmentOptions ?? []).map((option) =>
      this.buildInterrogationRepliesOption(option),
    );
    return { id, code, family, displayableCode, label: this.products.buildProductLabel(product), options };
  }

  /**
   * The first non-zero figure is kept, in the same order of days, rate and amount that decides the
   * unit. Changing one order without the other could pair a value with the wrong unit. With 0
   * days, no rate and an amount of 250, the value is 250.
   */
  private buildInterrogationRepliesOption(
    option: NonNullable<ReplyProduct['investmentOptions']>[number],
  ): CetInterrogationOption {
    const { id, type, subtype, directedSchemeId } = option;
    return {
      id,
      type,
      subtype,
      directedSchemeId,
      value: [option.daysToInvest, option.rate, option.amount?.value].find(Boolean) ?? 0,
      fundDetail: createFundByFcp({ id: option.fundId ?? 0, title: option.label }),
    };
  }
}
