/*
 * Offers two buttons that report the user's decision through outputs and carries out nothing
 * itself, so the parent has to cancel or send the update. Both buttons carry a directive that
 * disables them after a click, which guards against a second emission from a double click.
 */
import { Component, output } from '@angular/core';
import { Button } from '@design-system/buttons/button';
import { DisableAfterClick } from '@design-system/directives/disable-after-click';
import { TranslatePipe } from '@ngx-translate/core';

/** Confirms or drops the choice, outside the phone app. */
@Component({
  selector: 'app-directed-scheme-update-validation-footer-component',
  imports: [Button, DisableAfterClick, TranslatePipe],
  host: { class: 'flex flex-wrap items-center justify-end gap-3' },
  template: `
    <p class="min-w-0 grow font-semibold">
      {{ 'component.directed-scheme-update.validate-modification' | translate }}
    </p>
    <div class="flex flex-wrap justify-end gap-3">
      <app-button
        variant="outline"
        label="component.directed-scheme-update.validate-modification-cancel"
        appDisableAfterClick
        (click)="cancelValidation.emit()"
      />
      <app-button
        label="component.directed-scheme-update.validate-modification-confirm"
        appDisableAfterClick
        (click)="confirmValidation.emit()"
      />
    </div>
  `,
})
export class DirectedSchemeUpdateValidationFooterComponent {
  /**
   * Carries no value: the parent already holds the choice that is to be dropped.
   */
  readonly cancelValidation = output();
  /**
   * Signals intent only; whether the update may really be sent is for the listener to decide.
   */
  readonly confirmValidation = output();
}
