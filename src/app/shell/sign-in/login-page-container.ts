import { Component, inject, input } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { TranslatePipe } from '@ngx-translate/core';

/** The brand's ground, with the choices of the page on a white sheet. */
@Component({
  selector: 'app-login-page-container',
  imports: [TranslatePipe],
  styleUrl: './login-page-container.css',
  template: `
    <div class="top on-brand">
      <ng-content select="app-alert" />
      <div class="brand"><img alt="Velmora logo" [src]="logo" /></div>
      @if (isWaiting()) {
        <p class="patience" role="status">{{ 'component.login.in-progress' | translate }}</p>
      }
    </div>
    @if (!isWaiting()) {
      <main>
        <ng-content />
        <p class="version soft text-xs">
          {{ 'page.about.version' | translate: { version: context.version } }}
        </p>
      </main>
    }
  `,
  host: { '[class.waiting]': 'isWaiting()' },
})
export class LoginPageContainer {
  protected readonly context = inject(ContextProvider);
  protected readonly logo = EnvironmentHelper.getImagesUrl('logo.svg');

  /** Nothing to choose for now: somebody is signing in. */
  readonly isWaiting = input(false);
}
