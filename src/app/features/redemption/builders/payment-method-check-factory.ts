/*
 * Decides which screen, if any, must come before a payout can go ahead. The payment method and the
 * user's profile are reduced to eight booleans, and that row is looked up in three tables:
 * blocking, redirect to bank details and redirect to profile. A row that matches no table means
 * that no screen is needed.
 */
import { inject, Injectable } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import type { PaymentMethod } from '@core/models/transaction';
import type { PaymentMethodCheck } from '../models/payment-method-check';

const T = true;
const F = false;
/** Matches either value. */
const _ = null;

type PaymentMethodCheckCase<Flag = boolean | null> = readonly [
  transferImposed: Flag,
  checkImposed: Flag,
  hasAddressChangeRequest: Flag,
  hasMobileNumber: Flag,
  hasBankDetails: Flag,
  hasPostalDetails: Flag,
  bankDetailsOpened: Flag,
  postalDetailsOpened: Flag,
];

// No combination matches more than one of the three tables.

const BLOCKING_SCREEN_CASES: readonly PaymentMethodCheckCase[] = [
  [F, F, F, T, F, F, F, F],
  [F, F, F, F, F, F, T, F],
  [F, F, F, F, F, F, F, F],
  [T, F, _, T, F, _, F, _],
  [T, F, _, F, F, _, F, _],
  [F, T, F, T, _, F, _, F],
  [F, T, F, F, _, F, _, F],
];

const REDIRECT_TO_BANK_DETAILS_SCREEN_CASES: readonly PaymentMethodCheckCase[] = [
  [T, F, _, T, F, _, T, _],
  [T, F, _, F, F, _, T, _],
];

/**
 * When nothing is imposed, the mobile number matters in one situation: with bank details opened
 * and postal details closed, having a number leads here, while having none leads to the blocking
 * table.
 */
const REDIRECT_TO_PROFILE_SCREEN_CASES: readonly PaymentMethodCheckCase[] = [
  [F, F, F, T, F, F, T, T],
  [F, F, F, T, F, F, F, T],
  [F, F, F, T, F, F, T, F],
  [F, F, F, F, F, F, T, T],
  [F, F, F, F, F, F, F, T],
  [F, T, F, T, _, F, _, T],
  [F, T, F, F, _, F, _, T],
];

/**
 * Cells are compared by position, so the columns of a table must stay in the order of the tuple.
 */
const caseMatch = (
  flags: PaymentMethodCheckCase<boolean>,
  table: readonly PaymentMethodCheckCase[],
): boolean => table.some((row) => row.every((wanted, column) => wanted === _ || wanted === flags[column]));

/** Whether the profile holds what the payout needs, and if not, whether the employee can add it in the app. */
@Injectable({ providedIn: 'root' })
export class PaymentMethodCheckFactory {
  private readonly user = inject(UserProvider);

  create({ isImposed, method, address }: PaymentMethod): PaymentMethodCheck {
    // The first two flags cannot both be true, since a payment has one method, and both are false
    // when nothing is imposed.
    const flags: PaymentMethodCheckCase<boolean> = [
      !!isImposed && (method === 'TRANSFER' || method === 'FOREIGN_TRANSFER'),
      !!isImposed && (method === 'CHECK' || method === 'FOREIGN_CHECK'),
      !!address?.changeRequest,
      this.user.hasMobileNumber(),
      !this.user.hasUnconfirmedIban(),
      !this.user.hasUnconfirmedAddress(),
      this.user.isBankAuth(),
      this.user.isAddrAuth(),
    ];
    const screens = {
      hasBlockingScreen: caseMatch(flags, BLOCKING_SCREEN_CASES),
      hasRedirectToBankDetailsScreen: caseMatch(flags, REDIRECT_TO_BANK_DETAILS_SCREEN_CASES),
      hasRedirectToProfileScreen: caseMatch(flags, REDIRECT_TO_PROFILE_SCREEN_CASES),
    };
    // An imposed TRANSFER with bank details matches no row, so hasNoScreen is true. Any further
    // key added to screens would count here as well.
    return { ...screens, hasNoScreen: !Object.values(screens).includes(true) };
  }
}
