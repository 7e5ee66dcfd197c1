/*
 * Shows the select in its different conditions and the option sheets that open from the bottom of
 * the screen. Each sheet entry is used twice: its component and data are drawn in place as a
 * still, and the same pair is opened for real by the button. Whatever a real sheet returns on
 * closing goes into one signal, which appears in the name of every sheet state.
 */
import { Component, inject, signal, Type } from '@angular/core';
import { FormControl } from '@angular/forms';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { Button } from '@design-system/buttons/button';
import { BottomSheetManagementOptions } from '@design-system/pickers/bottom-sheet-management-options';
import { BottomSheetOptions } from '@design-system/pickers/bottom-sheet-options';
import { Select } from '@design-system/pickers/select';
import { of } from 'rxjs';
import { GalleryState } from '../state';
import { GalleryStill } from '../still';

@Component({
  imports: [Button, GalleryState, GalleryStill, Select],
  template: `
    <app-gallery-state name="app-select: chosen, empty, disabled, with headings">
      <div class="grid gap-4">
        <app-select label="Pays" itemValueProperty="code" [items]="countries" [control]="country" />
        <app-select
          label="Pays de naissance"
          itemValueProperty="code"
          [items]="countries"
          [control]="empty"
        />
        <app-select label="Devise" itemValueProperty="code" [items]="countries" [control]="fixed" />
        <app-select label="Origine" itemValueProperty="value" [items]="origins" [control]="origin" />
      </div>
    </app-gallery-state>
    <div class="grid grid-cols-1 items-start gap-x-4 md:grid-cols-2">
      @for (sheet of sheets; track sheet) {
        <app-gallery-state [name]="sheet.name + '; last result: ' + result()">
          <app-gallery-still look="sheet" [component]="sheet.component" [data]="sheet.data" />
          <app-button class="mt-3" variant="outline" label="Ouvrir" (click)="open(sheet)" />
        </app-gallery-state>
      }
    </div>
  `,
})
export default class PickersSection {
  private readonly bottomSheet = inject(MatBottomSheet);

  /**
   * Codes are the index plus one, so France is 1 and Luxembourg is 6.
   */
  protected readonly countries = ['France', 'Allemagne', 'Belgique', 'Espagne', 'Italie', 'Luxembourg'].map(
    (label, code) => ({ label, code: code + 1 }),
  );
  /**
   * Holds the string '1' while the country codes are numbers; the disabled control below holds the
   * number 1, so both types are exercised.
   */
  protected readonly country = new FormControl('1');
  protected readonly empty = new FormControl();
  protected readonly fixed = new FormControl({ value: 1, disabled: true });
  /**
   * Mixes plain, disabled, heading and indented rows. The second sheet reuses this list, so it
   * must be initialised before sheets.
   */
  protected readonly origins = [
    { value: 'all', label: 'Toutes les origines' },
    { value: 'incentive', label: 'Intéressement' },
    { value: 'profit', label: 'Participation', disabled: true },
    { value: 'voluntary', label: 'Versements volontaires', heading: true },
    { value: 'deductible', label: 'Déductibles', indented: true },
    { value: 'other', label: 'Non déductibles', indented: true },
  ];
  protected readonly origin = new FormControl('all');
  /**
   * Starts as 'none', which differs from the 'nothing' written when a sheet closes without a
   * value.
   */
  protected readonly result = signal('none');

  /**
   * Data is typed loosely because its shape depends on the component beside it. Options made with
   * of() replay to every subscriber, so the still and an opened sheet both receive them.
   */
  protected readonly sheets: readonly { name: string; component: Type<unknown>; data: object }[] = [
    {
      name: 'app-bottom-sheet-options',
      component: BottomSheetOptions,
      data: {
        title: 'Plafond de déduction',
        options: of([
          {
            value: 'MADELIN_LAW',
            title: 'Plafond des indépendants',
            label: 'Selon votre bénéfice imposable',
          },
          { value: 'STANDARD', title: 'Plafond général', label: 'Selon vos revenus professionnels' },
          ...[2026, 2025, 2024].map((value) => ({ value })),
        ]),
        // Marks the first of the three year options, which carry a value but neither title nor
        // label.
        isPresent: (value: unknown) => value === 2026,
      },
    },
    {
      name: 'a heading, indented and disabled options',
      component: BottomSheetOptions,
      data: { title: 'Origine', options: of(this.origins), isPresent: (value: unknown) => value === 'all' },
    },
    {
      name: 'app-bottom-sheet-management-options',
      component: BottomSheetManagementOptions,
      data: {
        title: 'Durée de l’alerte',
        options: [
          { value: 1, label: 'Un mois' },
          { value: 12, label: 'Un an', content: 'Jusqu’au 27/03/2027' },
        ],
      },
    },
  ];

  /**
   * Takes the element type from sheets, so a new entry needs no separate type.
   */
  protected open({ component, data }: (typeof this.sheets)[number]): void {
    const sheet = this.bottomSheet.open<unknown, unknown, unknown>(component, { data });
    // The stream emits once and completes, so no unsubscribing is needed. Undefined is handled
    // apart because JSON.stringify would not return a string for it; a returned 12 shows as 12,
    // and a returned text keeps its quotes.
    sheet
      .afterDismissed()
      .subscribe((value) => this.result.set(value === undefined ? 'nothing' : JSON.stringify(value)));
  }
}
