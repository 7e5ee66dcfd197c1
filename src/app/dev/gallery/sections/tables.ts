/*
 * Shows plain tables beside selectable ones, with single and grouped multiple choice. The same
 * three rows fill every table, and each selectable table writes its emitted names into its own
 * signal, which the name of its state displays.
 */
import { Component, signal } from '@angular/core';
import { SelectableTable, SelectableTableGroup, SelectableTableItem } from '@widgets/tables/selectable-table';
import { Table } from '@widgets/tables/table';
import { GalleryState } from '../state';

/**
 * $last disables the third row of each selectable list, so every group ends with a row that is
 * off. Grouped names carry the group as prefix, for example 'PER Quillane Monétaire', because the
 * same rows occur in both groups and would otherwise share a name.
 */
@Component({
  imports: [GalleryState, SelectableTable, SelectableTableGroup, SelectableTableItem, Table],
  template: `
    <app-gallery-state name="app-table: blue header, rows that answer the pointer; spaced rows">
      <app-table headerBackgroundColor="blue" [hoverable]="true">
        <p slot="header" class="font-semibold">Demandes en cours</p>
        @for (row of rows; track row) {
          <p class="p-3">{{ row }}</p>
        }
      </app-table>
      <app-table class="mt-4" [spacedContent]="true">
        @for (row of rows; track row) {
          <p class="p-3">{{ row }}</p>
        }
      </app-table>
    </app-gallery-state>
    <app-gallery-state [name]="'app-selectable-table, one choice: ' + one()">
      <app-selectable-table
        aria-label="Fonds à transférer"
        headerBackgroundColor="blue"
        (itemSelect)="one.set($event.join())"
      >
        <p slot="header" class="font-semibold">PEE · Plan d’épargne entreprise</p>
        @for (row of rows; track row) {
          <app-selectable-table-item [name]="row" [disabled]="$last">{{ row }}</app-selectable-table-item>
        }
      </app-selectable-table>
    </app-gallery-state>
    <app-gallery-state [name]="'several choices, in groups: ' + several()">
      <app-selectable-table
        aria-label="Fonds à transférer"
        [multiple]="true"
        [spacedContent]="true"
        (itemSelect)="several.set($event.join())"
      >
        @for (group of ['PEE', 'PER']; track group) {
          <app-selectable-table-group>
            <ng-template #content
              ><b>{{ group }}</b></ng-template
            >
            @for (row of rows; track row) {
              <app-selectable-table-item [name]="group + ' ' + row" [disabled]="$last">{{
                row
              }}</app-selectable-table-item>
            }
          </app-selectable-table-group>
        }
      </app-selectable-table>
    </app-gallery-state>
  `,
})
export default class TablesSection {
  /**
   * The texts serve as tracking keys and selection names, so they must be distinct. The second is
   * long to try out wrapping.
   */
  protected readonly rows = [
    'Quillane Actions Monde',
    'Quillane Mitarbeiterbeteiligungsfonds Nachhaltigkeit',
    'Quillane Monétaire',
  ];
  protected readonly one = signal('');
  /**
   * join() puts a comma between names: the first row chosen in both groups reads 'PEE Quillane
   * Actions Monde,PER Quillane Actions Monde'.
   */
  protected readonly several = signal('');
}
