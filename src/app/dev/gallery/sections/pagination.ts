/*
 * Renders a pagination control at several positions, from a lone page to page 500 of 1000. An
 * emitted page is assigned to its entry's current, which feeds both the control and the state's
 * name.
 */
import { Component } from '@angular/core';
import { Pagination } from '@design-system/pagination/pagination';
import { GalleryState } from '../state';

@Component({
  imports: [GalleryState, Pagination],
  template: `
    @for (state of states; track $index) {
      <app-gallery-state [name]="'page ' + state.current + ' of ' + state.total">
        <app-pagination
          [current]="state.current"
          [total]="state.total"
          (currentChange)="state.current = $event"
        />
      </app-gallery-state>
    }
  `,
})
export default class PaginationSection {
  /**
   * Entries must stay mutable, since the template writes to them.
   */
  protected readonly states = [
    { current: 1, total: 1 },
    { current: 7, total: 7 },
    { current: 4, total: 8 },
    { current: 6, total: 10 },
    { current: 10, total: 20 },
    { current: 500, total: 1000 },
  ];
}
