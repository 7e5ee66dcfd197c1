/*
 * Offers a button that emits `postpone` and leaves the postponing itself to the host. While the
 * facade's flag is false, the element has no content and `empty:hidden` takes it out of the
 * layout.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Button } from '@design-system/buttons/button';
import { DisableAfterClick } from '@design-system/directives/disable-after-click';
import { ControlsFacade } from '../data/controls-facade';

/** Shows only while the controls can be postponed. */
@Component({
  selector: 'app-later-button',
  imports: [Button, DisableAfterClick],
  host: { class: 'grid empty:hidden' },
  template: `
    @if (canBeSkipped()) {
      <app-button
        variant="ghost"
        label="page.common.take-care-later"
        appDisableAfterClick
        (click)="postpone.emit()"
      />
    }
  `,
})
export class LaterButton {
  readonly postpone = output();

  /**
   * Undefined until the stream first emits, which hides the button just as false does.
   */
  protected readonly canBeSkipped = toSignal(inject(ControlsFacade).canBeSkipped$);
}
