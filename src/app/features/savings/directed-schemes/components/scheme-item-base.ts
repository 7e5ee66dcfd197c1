import { computed, Directive, input, output } from '@angular/core';
import type { SavingsInvestmentOptionVm } from '../../models/savings';
import { isProfiledScheme, SchemeReference } from '../models/scheme-reference';
import { shownGainOf } from './scheme-fund-lines';

/** What the phone and the wide-screen view of one scheme share. */
@Directive()
export abstract class SchemeItemBase {
  readonly directedScheme = input.required<SavingsInvestmentOptionVm>();
  readonly showGainOrLoss = input(true);

  readonly navRetirementDateChange = output<SchemeReference>();

  protected readonly gain = computed(() =>
    this.showGainOrLoss() ? shownGainOf(this.directedScheme()) : null,
  );
  /** A profiled scheme shows none, even when it has one. */
  protected readonly retirementDate = computed(() =>
    isProfiledScheme(this.directedScheme()) ? undefined : this.directedScheme().retirementDate,
  );

  protected onChangeRetirementDate(): void {
    this.navRetirementDateChange.emit({ directedSchemeId: this.directedScheme().directedSchemeId });
  }
}
