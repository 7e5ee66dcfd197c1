import { Decimal } from 'decimal.js';
import { ContextUnit } from '@core/models/context-unit';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { BoPlaceUtils } from '../builders/bo-place-utils';
import type { BoPathState } from '../models/bo-path-state';
import type { BoPlaceProduct } from '../models/bo-place';
import type { BoAmount, BoPlaceReply, BoPlaceReplyProduct, BoUnit } from '../models/bo-reply';
import { BoPathReader } from './bo-path-reader';

export type ReplyProductChanges = Partial<
  Pick<BoPlaceReplyProduct, 'funds' | 'charities' | 'donationType' | 'selectedInterestDistribution'>
>;

function startOf(replyType: ProfitSharingReplyType, netAmount?: number): Partial<BoPathState> {
  switch (replyType) {
    case ProfitSharingReplyType.RECEIVE_ALL:
      return {
        boAmount: { netRegulationAmount: netAmount, regulationRate: 100 },
        selectedUnit: netAmount === undefined ? ContextUnit.PERCENT : ContextUnit.EUR,
      };
    case ProfitSharingReplyType.INVEST_ALL:
      return { boAmount: { netPlacementAmount: netAmount, placementRate: 100 }, selectedUnit: null };
    default:
      return { boAmount: {} };
  }
}

/** The part of `BoFacade` that records what the employee enters. Each command stores new records and sends nothing. */
export abstract class BoPathEditor extends BoPathReader {
  initReply(replyType: ProfitSharingReplyType): void {
    this.store.patchState({
      replyType,
      ...startOf(replyType, this.getBo()?.netAmount),
      boPlaceAllReply: { products: [] },
    });
  }

  setFromEdit(fromEdit: boolean): void {
    this.store.patchState({ fromEdit });
  }

  /** Rules in euros hold for a split in percent too, where the bonus's amount is known. */
  setBoAmount(boAmount: BoAmount): void {
    const { placementRate, netPlacementAmount } = boAmount;
    const bonus = this.getBo()?.netAmount;
    const isWorthUnknown =
      placementRate === undefined || netPlacementAmount !== undefined || bonus === undefined;
    const worth = isWorthUnknown ? undefined : Decimal.mul(bonus, placementRate).div(100).toNumber();
    this.store.patchState({
      boAmount: worth === undefined ? boAmount : { ...boAmount, netPlacementAmount: worth },
    });
  }

  /** Stores a split. In another unit than the last one, what was placed is dropped. */
  setSplit(unit: BoUnit, regulation: number, placement: number): void {
    this.setBoAmount(
      unit === ContextUnit.EUR
        ? { netRegulationAmount: regulation, netPlacementAmount: placement }
        : { regulationRate: regulation, placementRate: placement },
    );
    this.setSelectedUnit(unit, unit !== this.getSelectedUnit());
  }

  /** Keeps only the figures in that unit. */
  resetBoAmount(unit: BoUnit): void {
    const amount = this.getBoAmount();
    if (!amount) return;
    const { netPlacementAmount, netRegulationAmount, placementRate, regulationRate } = amount;
    this.setBoAmount(
      unit === ContextUnit.EUR
        ? { netPlacementAmount, netRegulationAmount }
        : { placementRate, regulationRate },
    );
  }

  setSelectedUnit(selectedUnit: BoUnit, resetReply = false): void {
    if (resetReply) this.resetBoPlaceReply();
    this.store.patchState({ selectedUnit });
  }

  /** A product without a unit takes the selected one. */
  setSelectedProduct(product: BoPlaceProduct): void {
    this.store.patchState({ selectedProduct: this.withUnit(product) });
  }

  /** Writes a product's entry into the reply. It counts as advised while one of its funds comes from an advice. */
  updateReplyProduct(product: BoPlaceProduct, changes: ReplyProductChanges): void {
    this.updateReply((reply) => {
      const changed = { ...BoPlaceUtils.getOrCreateReplyProduct(reply, this.withUnit(product)), ...changes };
      const entry = { ...changed, advised: changed.funds.some(({ adviceId }) => adviceId) };
      const index = reply.products.findIndex(({ id }) => id === product.id);
      return {
        ...reply,
        products: index < 0 ? [...reply.products, entry] : reply.products.with(index, entry),
      };
    });
  }

  setShareHoldingAccept(shareHoldingAccept: boolean): void {
    this.updateReply((reply) => ({ ...reply, shareHoldingAccept }));
  }

  /** Empties every product; the contribution simulated on them goes too. */
  resetBoPlaceReply(): void {
    this.updateReply((reply) => ({
      ...reply,
      products: reply.products.map((product) => ({ ...product, funds: [], charities: [], advised: false })),
    }));
    this.resetComputedContribution();
  }

  resetComputedContribution(): void {
    this.store.patchState({ computedContribution: null });
  }

  resetPaymentSender(): void {
    this.store.patchState({ paymentSender: null, paymentMethods: null });
  }

  private withUnit(product: BoPlaceProduct): BoPlaceProduct {
    return { ...product, unit: product.unit ?? this.getSelectedUnit() ?? undefined };
  }

  private updateReply(change: (reply: BoPlaceReply) => BoPlaceReply): void {
    const reply = this.getBoPlaceReply();
    if (reply) this.store.patchState({ boPlaceAllReply: change(reply) });
  }
}
