/*
 * Turns the employee's rights and the amounts still to be earned into a list of links. A fixed
 * table pairs each operation with a right and a payment origin, and an entry is kept when the
 * right is granted and its origin has something left. Rights are read from the injected user at
 * each call, so no result is kept between calls.
 */
import { inject, Injectable } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import type { FeatureCode } from '@core/models/feature-code';
import type { TransactionNature } from '@core/models/transaction-values';
import type { ActionLinks } from '@design-system/alerts/action-link';
import type { EmployerContributionOverview } from '../models/overview';

interface Shortcut {
  /**
   * The right that is tested, which can differ from the page that opens: EP_OP_BOINT leads to
   * EP_OP_BORSP.
   */
  right: FeatureCode;
  origin: TransactionNature;
  label: string;
  icon: string;
  navigationUrl: FeatureCode;
}

/**
 * Table order is display order, whatever the order of the amounts. Labels must stay distinct,
 * since the card tracks its rows by them.
 */
const SHORTCUTS: readonly Shortcut[] = [
  {
    right: 'EP_OP_VLIB_NEW',
    origin: 'VOLUNTARY_INVESTMENT',
    label: 'component.common.action-link.i-make-payment',
    icon: 'tq5:investmentwitharrow',
    navigationUrl: 'EP_OP_VLIB',
  },
  // Both bonuses are answered from the same place.
  {
    right: 'EP_OP_BOINT',
    origin: 'COMPLEMENTARY_PROFIT_SHARING',
    label: 'component.common.action-link.i-put-profit-sharing',
    icon: 'tq5:interessement',
    navigationUrl: 'EP_OP_BORSP',
  },
  {
    right: 'EP_OP_BORSP',
    origin: 'MANDATORY_PROFIT_SHARING',
    label: 'component.common.action-link.i-put-participation',
    icon: 'tq5:participation',
    navigationUrl: 'EP_OP_BORSP',
  },
  {
    right: 'EP_OP_DMDTRFJTF',
    origin: 'GATEWAY_TIME',
    label: 'component.common.action-link.i-invest-day-off',
    icon: 'tq5:day-off',
    navigationUrl: 'EP_OP_DMDTRFJTF',
  },
];

/** The shortcuts to the operations that would still earn a contribution. */
@Injectable({ providedIn: 'root' })
export class ActionFactory {
  private readonly user = inject(UserProvider);

  create(
    byOrigins: readonly Pick<EmployerContributionOverview, 'origin' | 'remainingAmount'>[],
  ): ActionLinks | undefined {
    if (!this.user.authorizations.length) return undefined;
    // A missing amount counts as 0 here, so its origin gets no shortcut.
    const remaining = byOrigins
      .filter(({ remainingAmount = 0 }) => remainingAmount > 0)
      .map(({ origin }) => origin);
    return {
      title: 'component.employer-contribution.container.actions.title',
      links: SHORTCUTS.filter(({ right, origin }) => this.isGranted(right) && remaining.includes(origin)).map(
        ({ label, icon, navigationUrl }) => ({
          label,
          icon,
          navigationUrl,
          redirect: false,
          navigationUrlTarget: '_self',
        }),
      ),
    };
  }

  private isGranted(right: FeatureCode): boolean {
    // A new payment needs a way to pay besides its own right; the other shortcuts need just their
    // right.
    return this.user.isAuthorized(right) && (right !== 'EP_OP_VLIB_NEW' || this.hasWayToPay());
  }

  private hasWayToPay(): boolean {
    // Either the first two rights together or the third alone will do.
    return (
      this.user.isAuthorizedForAll(['EP_OP_VLIB_PON', 'EP_OP_VLIB_PONVCB']) ||
      this.user.isAuthorized('EP_OP_VLIB_REG')
    );
  }
}
