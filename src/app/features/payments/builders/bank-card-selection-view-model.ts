/*
 * Maps saved bank cards to what the card list displays: a short expiry text, an expired flag and
 * two icons. The list method hands each card to the single-card method, which calls the small
 * helpers. Nothing is kept between calls, but the expired flag depends on today's date.
 */
import { Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import type { SavedBankCard } from '@core/models/payment';
import type { BankCardVm } from '../models/payment-mode';

const BRAND_ICONS = new Map([
  ['VISA', 'tq5:card_visa'],
  ['MASTERCARD', 'tq5:card_mastercard'],
]);

@Injectable({ providedIn: 'root' })
export class BankCardSelectionViewModel {
  buildBankCards(cards?: readonly SavedBankCard[] | null): BankCardVm[] {
    // A null or missing list gives an empty array.
    return (cards ?? []).map((card) => this.buildBankCard(card));
  }

  buildBankCard({ id, cardNumber, effectiveBrand, expirationDate, label }: SavedBankCard): BankCardVm {
    return {
      id,
      cardNumber,
      effectiveBrand,
      label,
      expirationDate: this.buildExpirationDate(expirationDate),
      isExpired: this.isExpired(expirationDate),
      icon: effectiveBrand && this.buildIcon(effectiveBrand),
      defaultIcon: EnvironmentHelper.getImagesUrl('icon_card_cb.svg'),
    };
  }

  buildExpirationDate(date: SavedBankCard['expirationDate']): string {
    return date ? `${date.month}/${String(date.year).slice(-2)}` : '';
  }

  buildIcon(brand: string): string | undefined {
    // The brand must match a key exactly, capitals included; another brand gives undefined, and
    // the default icon is still there.
    return BRAND_ICONS.get(brand);
  }

  /** A card is good until the end of its month. */
  private isExpired(date: SavedBankCard['expirationDate']): boolean {
    if (!date) return false;
    const today = DateHelper.createDate();
    // Both sides count months, and today.month() starts at 0, hence the + 1. A card for 6/2030
    // gives 24366: June 2030 gives 24366 too, so it is still good, and July gives 24367.
    return date.year * 12 + date.month < today.year() * 12 + today.month() + 1;
  }
}
