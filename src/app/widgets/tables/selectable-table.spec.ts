/*
 * Mounts a small page with three rows, the last two inside a group and the third disabled, and
 * clicks the real inputs. What the table emits is collected in `chosen`, while the inputs
 * themselves show what is checked.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { SelectableTable, SelectableTableGroup, SelectableTableItem } from './selectable-table';

@Component({
  imports: [SelectableTable, SelectableTableGroup, SelectableTableItem],
  template: `
    <app-selectable-table [multiple]="multiple()" (itemSelect)="chosen.push($event)">
      <app-selectable-table-item name="a.b" />
      <app-selectable-table-group>
        <app-selectable-table-item name="c" />
        <app-selectable-table-item name="d" [disabled]="true" />
      </app-selectable-table-group>
    </app-selectable-table>
  `,
})
class Page {
  readonly multiple = signal(false);
  readonly chosen: string[][] = [];
}

describe('a table to choose from', () => {
  function open(multiple: boolean) {
    TestBed.configureTestingModule({ providers: [provideTestApp()] });
    const fixture = TestBed.createComponent(Page);
    const page = fixture.componentInstance;
    page.multiple.set(multiple);
    const inputs = (): HTMLInputElement[] => {
      fixture.detectChanges();
      return Array.from((fixture.nativeElement as HTMLElement).querySelectorAll('input'));
    };
    // Each click looks the inputs up afresh after change detection, so it meets the state that the
    // click before it left.
    const press = (...rows: number[]) => rows.forEach((row) => inputs()[row]?.click());
    const checked = () => inputs().map((input) => input.checked);
    return { page, press, checked };
  }

  // Row 2 is disabled, so its click fires no change: two emissions for three presses, and "c"
  // stays checked.
  it('names the one row that was pressed last', () => {
    const { page, press, checked } = open(false);
    press(0, 1, 2);
    expect(page.chosen).toEqual([['a.b'], ['c']]);
    expect(checked()).toEqual([false, true, false]);
  });

  it('names several rows from the first to the last', () => {
    const { page, press, checked } = open(true);
    // The second press gives a.b before c although c was chosen first, because the names follow
    // the rows and not the presses.
    press(1, 0, 1, 0);
    expect(page.chosen).toEqual([['c'], ['a.b', 'c'], ['a.b'], []]);

    press(0);
    expect(checked()).toEqual([true, false, false]);
    // Switching the mode empties the choice, so a.b does not stay checked as a radio button.
    page.multiple.set(false);
    expect(checked()).toEqual([false, false, false]);
  });
});
