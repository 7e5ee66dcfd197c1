/*
 * Works out from the savings, the profit sharings and the employee's rights which ways of funding
 * an account to list, and whether to show the card at all. The inputs flow into `options`, which
 * remembers what was open before; `isShown` combines it with the check for an empty account. The
 * outputs carry the employee's choice to the parent.
 */
import { computed, Directive, inject, input, linkedSignal, output } from '@angular/core';
import { isNotNil } from 'es-toolkit';
import { UserProvider } from '@core/context/user-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import { FeatureCode } from '@core/models/feature-code';
import type { ProfitSharing } from '@core/models/profit-sharing';
import type { SavingsVm } from '@features/savings/public';
import type { HowToFundMyAccountOptions } from '../models/how-to-fund-my-account-options';

type Allocation = Pick<ProfitSharing, 'type' | 'lowerShares'>;

/** Which ways to fund the account are open, and whether it is empty. Both cards extend it. */
@Directive()
export abstract class HowToFundBase {
  readonly saving = input<SavingsVm>();
  /** Absent when their load has failed. */
  readonly profitSharings = input<readonly Allocation[]>();
  readonly hasDayOff = input(false);
  readonly navProfitSharing = output();
  readonly navPayment = output();
  readonly navDaysOff = output();

  private readonly user = inject(UserProvider);

  /**
   * Unknown is not empty: both amounts have to be there and add up to zero. With 0 and 100, or
   * with 0 and a missing cash amount, the result is false, as it is before the savings arrive.
   */
  private readonly hasEmployeeNoAsset = computed(() => {
    const { amount, cashAmount } = this.saving()?.additionalInformation ?? {};
    const values = [amount?.value, cashAmount?.value];
    return values.every(isNotNil) && AmountHelper.sum(values) === 0;
  });

  /** Days off apart, a way that was open once stays listed for the life of the card. */
  protected readonly options = linkedSignal<HowToFundMyAccountOptions, HowToFundMyAccountOptions>({
    // A mandatory profit sharing counts only if `lowerShares` is exactly false; when it is
    // missing, the way stays closed. Absent profit sharings are read as an empty list.
    source: () => {
      const allocations = this.profitSharings() ?? [];
      return {
        hasMandatoryProfitSharing: allocations.some(
          ({ type, lowerShares }) => type === 'MANDATORY_PROFIT_SHARING' && lowerShares === false,
        ),
        hasComplementaryProfitSharing: allocations.some(
          ({ type }) => type === 'COMPLEMENTARY_PROFIT_SHARING',
        ),
        hasAuthorization: this.user.isAuthorized(FeatureCode.EP_OP_VLIB),
        hasDayOff: this.hasDayOff(),
      };
    },
    // On the first run there is no previous value, so `now` is compared with itself. If a
    // complementary profit sharing was found and a reload then fails, `now` says false and
    // `before` true, and the way stays listed. `hasDayOff` follows its input in both directions.
    computation: (now, previous) => {
      const before = previous?.value ?? now;
      return {
        hasMandatoryProfitSharing: now.hasMandatoryProfitSharing || before.hasMandatoryProfitSharing,
        hasComplementaryProfitSharing:
          now.hasComplementaryProfitSharing || before.hasComplementaryProfitSharing,
        hasAuthorization: now.hasAuthorization || before.hasAuthorization,
        hasDayOff: now.hasDayOff,
      };
    },
  });

  /**
   * One open way is enough, but the account has to be empty too.
   */
  protected readonly isShown = computed(
    () => Object.values(this.options()).includes(true) && this.hasEmployeeNoAsset(),
  );
}
