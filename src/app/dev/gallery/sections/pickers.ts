import { Component, inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { Button } from '@design-system/buttons/button';
import { BottomSheetManagementOptions } from '@design-system/pickers/bottom-sheet-management-options';
import { BottomSheetOptions } from '@design-system/pickers/bottom-sheet-options';
import { Select } from '@design-system/pickers/select';
import { of } from 'rxjs';
import { GalleryState } from '../state';

@Component({
  imports: [Button, GalleryState, Select],
  template: `
    <app-gallery-state name="app-select: chosen, empty, disabled">
      <div class="grid gap-4">
        <app-select label="Pays" itemValueProperty="code" [items]="countries" [control]="country" />
        <app-select
          label="Pays de naissance"
          itemValueProperty="code"
          [items]="countries"
          [control]="empty"
        />
        <app-select label="Devise" itemValueProperty="code" [items]="countries" [control]="fixed" />
      </div>
    </app-gallery-state>
    <app-gallery-state [name]="'sheets; last result: ' + result()">
      <div class="grid gap-2 md:grid-cols-2">
        <app-button variant="outline" label="app-bottom-sheet-options" (click)="openOptions()" />
        <app-button
          variant="outline"
          label="app-bottom-sheet-management-options"
          (click)="openManagement()"
        />
      </div>
    </app-gallery-state>
  `,
})
export default class PickersSection {
  private readonly bottomSheet = inject(MatBottomSheet);

  protected readonly countries = ['France', 'Allemagne', 'Belgique', 'Espagne', 'Italie', 'Luxembourg'].map(
    (label, code) => ({ label, code: code + 1 }),
  );
  protected readonly country = new FormControl('1');
  protected readonly empty = new FormControl();
  protected readonly fixed = new FormControl({ value: 1, disabled: true });
  protected readonly result = signal('none');

  protected openOptions(): void {
    const options = of([
      { value: 'MADELIN_LAW', title: 'Plafond des indépendants', label: 'Selon votre bénéfice imposable' },
      { value: 'STANDARD', title: 'Plafond général', label: 'Selon vos revenus professionnels' },
      ...Array.from({ length: 20 }, (_, age) => ({ value: 2026 - age })),
    ]);
    const data = { title: 'Plafond de déduction', options };
    this.show(this.bottomSheet.open(BottomSheetOptions, { data }).afterDismissed());
  }

  protected openManagement(): void {
    const options = [
      { value: 1, label: 'Un mois' },
      { value: 12, label: 'Un an', content: 'Jusqu’au 27/03/2027' },
    ];
    const data = { title: 'Durée de l’alerte', options };
    this.show(this.bottomSheet.open(BottomSheetManagementOptions, { data }).afterDismissed());
  }

  private show(closed: ReturnType<ReturnType<MatBottomSheet['open']>['afterDismissed']>): void {
    closed.subscribe((value) => this.result.set(value === undefined ? 'nothing' : JSON.stringify(value)));
  }
}
