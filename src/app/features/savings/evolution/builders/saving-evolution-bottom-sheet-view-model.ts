/*
 * Shapes the movements of a marked day for the sheet that lists them.
 */
import { Injectable } from '@angular/core';
import type { SavingEvolutionGraphBottomSheet, SavingEvolutionMovement } from '../models/saving-evolution';

/** The key of a text with the parameter `count`. */
export const operationCountKey = (count: number): string =>
  `component.transaction.types.${count > 1 ? 'operations' : 'operation'}-count`;

@Injectable({ providedIn: 'root' })
export class SavingEvolutionBottomSheetViewModel {
  buildSavingEvolutionBottomSheet(
    movements: readonly SavingEvolutionMovement[],
  ): SavingEvolutionGraphBottomSheet {
    // The title is only a key, singular for 0 or 1 movement; whoever translates it must supply
    // `count`, which the sheet takes from the length of `movementsViewData`.
    return {
      title: operationCountKey(movements.length),
      movementsViewData: movements.map(({ label, date, value }) => ({ title: label, date, value })),
    };
  }
}
