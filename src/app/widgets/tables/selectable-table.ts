import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  contentChild,
  contentChildren,
  inject,
  input,
  linkedSignal,
  output,
  TemplateRef,
} from '@angular/core';
import { Icon } from '@design-system/text/icon';
import { Table, TableHeaderBackground } from './table';

let tables = 0;

/** A row of an `app-selectable-table`. A press anywhere on it chooses it. */
@Component({
  selector: 'app-selectable-table-item',
  imports: [Icon],
  host: { class: 'tq5-component-selectable-table-item block' },
  template: `
    <label class="choice h-full items-stretch gap-0" [class.cursor-default]="disabled()">
      <span
        class="tq5-component-selectable-table-item-option-cell p-3"
        [class]="disabled() ? 'disabled bg-grey-A400' : ''"
      >
        <input
          [type]="table.multiple() ? 'checkbox' : 'radio'"
          [name]="table.choiceName"
          [checked]="table.isChosen(name())"
          [disabled]="disabled()"
          (change)="table.choose(name())"
        />
        <span class="mark" [class.round]="!table.multiple()">
          @if (table.multiple()) {
            <app-icon name="check" size="sm" />
          }
        </span>
      </span>
      <span class="tq5-component-selectable-table-item-content-cell min-w-0 flex-1 p-3"><ng-content /></span>
    </label>
  `,
})
export class SelectableTableItem {
  /** Tells the row from the others of its table. */
  readonly name = input.required<string>();
  readonly disabled = input(false);
  protected readonly table = inject(SelectableTable);
}

/** Rows that belong together, under a label when the page gives a template `#content`. */
@Component({
  selector: 'app-selectable-table-group',
  imports: [NgTemplateOutlet],
  host: { class: 'flex flex-col xl:flex-row' },
  template: `
    @if (content(); as content) {
      <div class="tq5-component-selectable-table-group-cell p-3 xl:w-[22%]">
        <ng-container [ngTemplateOutlet]="content" />
      </div>
    }
    <div class="min-w-0 flex-1 divide-y divide-grey-50" [class.space-y-1]="spacedContent()">
      <ng-content />
    </div>
  `,
})
export class SelectableTableGroup {
  readonly spacedContent = input(false);
  protected readonly content = contentChild<TemplateRef<unknown>>('content');
}

/** A table in which one row, or several, can be chosen. Give it an `aria-label` when no heading names the choice. */
@Component({
  selector: 'app-selectable-table',
  imports: [Table],
  host: { class: 'block', '[attr.role]': "multiple() ? 'group' : 'radiogroup'" },
  template: `
    <app-table [headerBackgroundColor]="headerBackgroundColor()" [spacedContent]="spacedContent()">
      <ng-content select="[slot=header]" ngProjectAs="[slot=header]" />
      <ng-content />
    </app-table>
  `,
})
export class SelectableTable {
  readonly multiple = input(false);
  readonly headerBackgroundColor = input<TableHeaderBackground>('none');
  readonly spacedContent = input(false);
  /** The names of the chosen rows, from the first to the last. */
  readonly itemSelect = output<string[]>();

  readonly choiceName = `app-selectable-table-${tables++}`;
  private readonly items = contentChildren(SelectableTableItem, { descendants: true });
  private readonly chosen = linkedSignal({
    source: this.multiple,
    computation: (): readonly string[] => [],
  });

  isChosen(name: string): boolean {
    return this.chosen().includes(name);
  }

  /** Pressed once more, one of several is given up again. */
  choose(name: string): void {
    const isWanted = (other: string): boolean =>
      other === name ? !this.isChosen(name) : this.multiple() && this.isChosen(other);
    const names = this.items()
      .map((item) => item.name())
      .filter(isWanted);
    this.chosen.set(names);
    this.itemSelect.emit(names);
  }
}
