import { Component, inject, input } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { TranslatePipe } from '@ngx-translate/core';

/** The brand's ground, with the choices of the page on a white sheet. */
@Component({
  selector: 'app-login-page-container',
  imports: [TranslatePipe],
  styleUrl: './login-page-container.css',
  template: `
    <div class="top on-brand">
      <ng-content select="app-alert" />
      <ng-content select="app-login-form-header-component" />
    </div>
    @if (!isWaiting()) {
      <main>
        <ng-content />
        @if (showVersion() && context.version) {
          <p class="version soft text-xs">
            {{ 'page.about.version' | translate: { version: context.version } }}
          </p>
        }
      </main>
    }
  `,
})
export class LoginPageContainer {
  protected readonly context = inject(ContextProvider);

  readonly showVersion = input(true);
  /** Nothing to choose for now: somebody is signing in. */
  readonly isWaiting = input(false);
}
