import { Component, inject, output } from '@angular/core';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { Button } from '@design-system/buttons/button';
import { TranslatePipe } from '@ngx-translate/core';

/** Confirms or drops the choice, outside the phone app. */
@Component({
  selector: 'app-directed-scheme-update-validation-footer-component',
  imports: [Button, TranslatePipe],
  host: { class: 'flex flex-wrap items-center justify-end gap-3' },
  template: `
    <p class="min-w-0 grow font-semibold">
      {{ 'component.directed-scheme-update.validate-modification' | translate }}
    </p>
    <div class="flex flex-wrap justify-end gap-3">
      <app-button
        variant="outline"
        label="component.directed-scheme-update.validate-modification-cancel"
        [disabled]="isWriting()"
        (click)="cancelValidation.emit()"
      />
      <app-button
        label="component.directed-scheme-update.validate-modification-confirm"
        [disabled]="isWriting()"
        (click)="confirmValidation.emit()"
      />
    </div>
  `,
})
export class DirectedSchemeUpdateValidationFooterComponent {
  readonly cancelValidation = output();
  readonly confirmValidation = output();

  protected readonly isWriting = inject(QueryProgressIndicator).isWriting;
}
