/*
 * Turns the API's interrogations and their options into the models that the pages show, with
 * dates, limits and valuations already written as text. One path picks a single interrogation from
 * a list; the other builds the products, groups them by family and works out from the family
 * limits whether days can still be placed. The two meet when the options supply the gateway flags
 * that an interrogation lacks. Apart from its injected helpers the service keeps no state, so each
 * call depends only on its arguments.
 */
import { inject, Injectable } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { DateInput } from '@core/helpers/date-helper';
import { escapeHtml } from '@core/helpers/escape-html';
import { ParisTime } from '@core/helpers/paris-time';
import type { InvestmentCode, ProductFamily } from '@core/models/payment-values';
import {
  type DaysInterrogation,
  type DaysInterrogationOptions,
  InterrogationChannel,
} from '@core/models/time-savings';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { DaysUnitPipe } from '@design-system/formatters/days-unit-pipe';
import type {
  CetDayQuantityCard,
  CetFamilyDaysLimit,
  CetInterrogation,
  CetInterrogationOptions,
  CetInvestableDaysType,
} from '../models/cet';
import { isGateway } from '../models/gateway';
import { CetProductFactory } from './cet-product-factory';
import { CetTexts } from './cet-texts';
import { groupByFamily } from './product-families';

type DaysType = NonNullable<DaysInterrogationOptions['investableDaysTypes']>[number];

/**
 * Suffixes of the translation keys for a valuation; a type not listed here uses the key without a
 * suffix.
 */
const VALUATIONS: Readonly<Partial<Record<string, string>>> = { NET: '-net', GROSS: '-gross' };

const webChannelOf = ({ channels }: Partial<DaysInterrogation>) =>
  channels?.find(({ label }) => label === InterrogationChannel.WEB);

/**
 * Both ways of learning the gateway go through here, so an interrogation gets the two flags
 * together or not at all.
 */
const gatewayFlags = (type: InvestmentCode) => ({
  isGatewayTwoOrFour: isGateway(type, 2, 4),
  isGatewayOneOrSix: isGateway(type, 1, 6),
});

/** The interrogation and its options, as the pages show them. */
@Injectable({ providedIn: 'root' })
export class CetFactory {
  private readonly products = inject(CetProductFactory);
  private readonly texts = inject(CetTexts);
  private readonly contextNumber = inject(ContextNumberPipe);
  private readonly daysUnit = inject(DaysUnitPipe);

  /** The one with that id and no other; without an id, the first that is open on the web. */
  buildInterrogation(
    interrogations: readonly DaysInterrogation[],
    id?: number,
  ): CetInterrogation | undefined {
    // The test is against undefined, not falsiness: NaN finds nothing instead of opening the first
    // interrogation. An explicit id skips the web check, so a closed one can still be shown.
    const chosen = interrogations.find((one) =>
      id === undefined ? one.webInterrogationOpened && webChannelOf(one) : one.id === id,
    );
    if (!chosen) return undefined;
    const { type, lastReply } = chosen;
    // An interrogation chosen by id may have no web channel; the deadline and its text are then
    // both undefined.
    const deadline = webChannelOf(chosen)?.closingDate;
    return {
      id: chosen.id,
      type,
      status: lastReply?.status ?? 'ABSENT',
      daysToInvest: lastReply?.daysToInvest,
      amountToInvest: lastReply?.amountToInvest?.value ?? undefined,
      investableDays: chosen.investableDays,
      investableAmount: chosen.investableAmount?.value ?? undefined,
      deadline,
      displayedDeadlineDate: this.buildDisplayedDate(deadline),
      ...gatewayFlags(type),
    };
  }

  buildInterrogationOptions(answer?: DaysInterrogationOptions | null): CetInterrogationOptions | undefined {
    if (!answer) return undefined;
    // A product without an option cannot take any day.
    const products = (answer.products ?? []).filter(({ investmentOptions }) => investmentOptions?.length);
    // Families come from the products kept above, so a family whose plans all lack options is not
    // counted against the limits further down.
    const productFamilies = groupByFamily(
      products.map((one) => this.products.buildInterrogationProduct(one)),
    );
    // What is left unsaid limits nothing: the API then judges the reply.
    const additionalInformation = answer.additionalInformation?.daysFamilyProducts?.flatMap(
      ({ remainingDaysToInvest, ...limit }) =>
        remainingDaysToInvest === undefined
          ? []
          : {
              ...limit,
              remainingDaysToInvest,
              displayedDescription: this.buildDisplayedDescription(
                limit.family,
                limit.maxDaysToInvest,
                remainingDaysToInvest,
              ),
            },
    );
    const limits = additionalInformation ?? [];
    // Fewer limits than families means that at least one family has none: with PEE and PER on
    // offer and a limit for PEE only, 1 < 2.
    const isGatewayWithoutLimit = isGateway(answer.type, 1, 2) || limits.length < productFamilies.length;
    // Counting alone is not enough, as two limits may name a family that is not on offer, so each
    // product's family is looked up too. One family without limit is enough to lift the overall
    // total.
    const isUnlimited =
      isGatewayWithoutLimit || products.some(({ family }) => this.isProductWithoutLimit(family, limits));
    // Remaining days of 5 and 10 give a total of 15; 0 and 0 give 0 and nothing to invest. When
    // unlimited, the total stays undefined, which callers must tell apart from 0.
    const remaining = limits.map((limit) => limit.remainingDaysToInvest);
    return {
      interrogationId: answer.interrogationId,
      investableAmount: answer.investableAmount?.value ?? undefined,
      isGatewayWithoutLimit,
      allRemainingDaysToInvest: isUnlimited ? undefined : AmountHelper.sum(remaining),
      isPossibleToInvest: isUnlimited || remaining.some((days) => days > 0),
      investableDaysTypes: (answer.investableDaysTypes ?? []).map((one) =>
        this.buildDaysType(one, answer.type),
      ),
      additionalInformation,
      productFamilies,
    };
  }

  /** The placeholder of a failed load learns its gateway from the options. */
  aggregateBuildInterrogationOptions(
    interrogation: CetInterrogation,
    type?: InvestmentCode,
  ): CetInterrogation {
    // Flags that are already false count as known, hence the comparison with undefined. Such an
    // interrogation is returned as the same object.
    if (!type || interrogation.isGatewayTwoOrFour !== undefined) return interrogation;
    return { ...interrogation, ...gatewayFlags(type) };
  }

  /** In Paris time; a deadline also says so. */
  buildDisplayedDate(date?: DateInput, isDeadline = true): string | undefined {
    if (!date) return undefined;
    // Day and time are formatted separately because the translated text places them as two
    // parameters.
    const [day, time] = ['L', 'LT'].map((tokens) => ParisTime.format(date, tokens));
    return this.texts.get(isDeadline ? 'date-local-time' : 'date', { day, time });
  }

  private buildDisplayedDescription(
    family: ProductFamily,
    max: number,
    remaining: number,
  ): string | undefined {
    // The key below contains the family's name, and a description is written only for these two.
    if (family !== 'PEE' && family !== 'PER') return undefined;
    // With 0 days remaining the 'ko' text is chosen, otherwise the 'ok' one.
    return this.texts.get(`home.description.list.${family}.${remaining ? 'ok' : 'ko'}`, {
      remainingDays: this.contextNumber.transform(remaining, '1.1'),
      maxDays: this.contextNumber.transform(max, '1.1'),
    });
  }

  private isProductWithoutLimit(family: ProductFamily, limits: readonly CetFamilyDaysLimit[]): boolean {
    // Only the presence of a limit matters: one with 0 days left is still a limit and must not
    // make the family unlimited.
    return !limits.some((limit) => limit.family === family);
  }

  private buildDaysType(daysType: DaysType, gateway: InvestmentCode): CetInvestableDaysType {
    // Value and currency are copied from the card, so the day type used in calculations and the
    // card on screen start from the same figures.
    const card = this.createDayQuantityCard(daysType, gateway);
    const { valorizationValue, valorizationCurrencyCode } = card;
    const { id, type, label, quantity } = daysType;
    return {
      id,
      type,
      label,
      quantity,
      quantityToTransfer: 0,
      valorizationValue,
      valorizationCurrencyCode,
      card,
    };
  }

  private createDayQuantityCard(
    { type, label, quantity, valorization }: DaysType,
    gateway: InvestmentCode,
  ): CetDayQuantityCard {
    // NET leads to `valuation-net`, GROSS to `valuation-gross` and any other type to `valuation`,
    // for the desktop and mobile texts alike.
    const valuation = `valuation${VALUATIONS[type] ?? ''}`;
    // Gateways 2 and 4 show both total and valuation, 3 and 5 the total alone, and the rest
    // neither. `quantityToTransfer` starts at 0 here as in the day type built around the card.
    return {
      label,
      quantity,
      quantityToTransfer: 0,
      valorizationValue: valorization?.value ?? undefined,
      valorizationCurrencyCode: valorization?.currencyCode,
      step: 0.5,
      displayableTotal: this.texts.get('home.input.desktop.total', {
        amount: this.contextNumber.transform(quantity),
      }),
      displayableValuation: this.texts.get(`home.input.desktop.${valuation}`, {
        amountValue: this.contextNumber.transform(valorization?.value, '1.2-2'),
        amountCurrencyCode: escapeHtml(valorization?.currencyCode),
      }),
      displayableDays: this.daysUnit.transform(quantity, 'component.cet.days'),
      displayableMobileTotal: this.texts.get('home.input.mobile.total'),
      displayableMobileValuation: this.texts.get(`home.input.mobile.${valuation}`),
      isTotalDisplayed: isGateway(gateway, 2, 3, 4, 5),
      isValuationDisplayed: isGateway(gateway, 2, 4),
    };
  }
}
