import { Injectable } from '@angular/core';
import type { SavingEvolutionGraphBottomSheet, SavingEvolutionMovement } from '../models/saving-evolution';

@Injectable({ providedIn: 'root' })
export class SavingEvolutionBottomSheetViewModel {
  buildSavingEvolutionBottomSheet(
    movements: readonly SavingEvolutionMovement[],
  ): SavingEvolutionGraphBottomSheet {
    return {
      title: movements.length > 1 ? 'component.common.operations' : 'component.common.operation',
      movementsViewData: movements.map(({ label, date, value }) => ({ title: label, date, value })),
    };
  }
}
