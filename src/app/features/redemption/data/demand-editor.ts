import { inject, Injectable } from '@angular/core';
import type { RedeemableSaving, RedeemableSavingCompartment } from '../models/redeemable-savings';
import { RedemptionMode } from '../models/redemption-values';
import { toggleSelectAllSavingsForRedeemableSaving } from '../rules/placement-rules';
import { filterRedeemableSavingDataWithoutVoluntaryPayments, withOrigins } from '../rules/savings-tree';
import { RedemptionStore } from './redemption-store';

/** Writes the employee's entries into the tree, which is also the cache of the loaded savings. */
@Injectable({ providedIn: 'root' })
export class DemandEditor {
  private readonly store = inject(RedemptionStore);

  /** The web API has no input mode for this: it is a detailed demand for all of every remaining option. */
  selectAllWithoutVoluntaryPayments(): void {
    const whole = this.store.state.setAsideSavingData ?? this.store.state.redeemableSavingData;
    if (!whole) return;
    const selection = structuredClone(filterRedeemableSavingDataWithoutVoluntaryPayments(whole));
    for (const saving of selection.redeemableSavings) toggleSelectAllSavingsForRedeemableSaving(true, saving);
    this.store.patchState({
      setAsideSavingData: whole,
      redeemableSavingData: selection,
      excludeDeductibleVoluntaryPayments: true,
      redemptionInputMode: 'QUALIFIED',
      redemptionMode: RedemptionMode.DETAILED,
    });
  }

  restoreRedeemableSavingData(): void {
    const whole = this.store.state.setAsideSavingData;
    if (whole) this.store.patchState({ redeemableSavingData: whole, setAsideSavingData: undefined });
  }

  /** The plan's other origins stay: a working copy shows none that is excluded. */
  writeOrigins(savingId: string, origins: readonly RedeemableSavingCompartment[]): void {
    const data = this.store.state.redeemableSavingData;
    if (!data) return;
    const write = (saving: RedeemableSaving) =>
      saving.id === savingId ? withOrigins(saving, origins) : saving;
    this.store.patchState({
      redeemableSavingData: { ...data, redeemableSavings: data.redeemableSavings.map(write) },
    });
  }

  updateCompartmentOnSelectedRedeemableSaving(compartment: RedeemableSavingCompartment): void {
    const saving = this.store.state.selectedRedeemableSaving;
    if (saving) this.store.patchState({ selectedRedeemableSaving: withOrigins(saving, [compartment]) });
  }

  updateImportantNoteAboutTax(importantNoteAboutTax: string | null): void {
    const data = this.store.state.redeemableSavingData;
    if (data) this.store.patchState({ redeemableSavingData: { ...data, importantNoteAboutTax } });
  }
}
