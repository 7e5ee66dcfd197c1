import { booleanAttribute, Component, input, output } from '@angular/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { TranslatePipe } from '@ngx-translate/core';

/** The logo in its rings, for the brand's dark ground; below it the content and the legal line. */
@Component({
  selector: 'app-login-form-header-component',
  imports: [TranslatePipe],
  styleUrl: './login-form-header.css',
  template: `
    <div class="brand" [class.waiting]="isWaiting()"><img alt="Velmora" [src]="logo" /></div>
    <ng-content />
    @if (!hideLegalInfos()) {
      <button type="button" class="legal" (click)="legalInfoClicked.emit()">
        {{ 'component.login.legalInfo' | translate }}
      </button>
    }
  `,
})
export class LoginFormHeader {
  readonly hideLegalInfos = input(false, { transform: booleanAttribute });
  /** Animates the rings. */
  readonly isWaiting = input(false);
  readonly legalInfoClicked = output();

  /** Preloaded by index.html. */
  protected readonly logo = EnvironmentHelper.getImagesUrl('logo.svg');
}
