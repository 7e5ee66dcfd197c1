import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { Button } from '@design-system/buttons/button';
import { ControlsFacade } from '../data/controls-facade';

/** Shows only while the controls can be postponed. */
@Component({
  selector: 'app-later-button',
  imports: [Button],
  host: { class: 'grid empty:hidden' },
  template: `
    @if (canBeSkipped()) {
      <app-button
        variant="ghost"
        label="page.common.take-care-later"
        [disabled]="isWriting()"
        (click)="postpone.emit()"
      />
    }
  `,
})
export class LaterButton {
  readonly postpone = output();

  protected readonly canBeSkipped = toSignal(inject(ControlsFacade).canBeSkipped$);
  protected readonly isWriting = inject(QueryProgressIndicator).isWriting;
}
