/*
 * Fills a dialog with an icon and one translated message, without inputs, buttons or a result. The
 * message carries `mat-dialog-title`, so it also names the surrounding Material dialog for screen
 * readers. The paragraph is empty in the template because the text is bound to `appExternalLinks`
 * instead of being interpolated.
 */
import { Component } from '@angular/core';
import { MatDialogTitle } from '@angular/material/dialog';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';

@Component({
  selector: 'app-identity-verification-try-again-dialog-component',
  imports: [ExternalLinks, Icon, MatDialogTitle, TranslatePipe],
  host: { class: 'flex min-h-full flex-col items-center justify-center gap-6 text-center' },
  template: `
    <span class="grid size-24 place-items-center rounded-full bg-primary-A400 text-primary-600">
      <app-icon name="tq5:documentAnalysis" size="xl" />
    </span>
    <p
      mat-dialog-title
      class="max-w-100 text-pretty"
      [appExternalLinks]="'component.kyc.identity-verification.try-again-dialog.message' | translate"
    ></p>
  `,
})
export class IdentityVerificationTryAgainDialogComponent {}
