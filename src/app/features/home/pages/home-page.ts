/*
 * Greets the employee by first name above a fixed card that says there is nothing to show yet.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserProvider } from '@core/context/user-provider';
import { EmptyState } from '@design-system/feedback/empty-state';
import { TranslatePipe } from '@ngx-translate/core';

/** Where every sign-in ends. */
@Component({
  selector: 'app-home-page',
  imports: [EmptyState, TranslatePipe],
  template: `
    <header class="home-band on-brand">
      <p class="soft">{{ 'page.home.greeting' | translate }}</p>
      <h1 class="total">{{ employee()?.firstName }}</h1>
    </header>
    <main class="flex-1 overflow-auto page-column py-4">
      <app-empty-state
        class="tq5-component-card line px-6 py-8"
        title="page.home.empty-title"
        text="page.home.empty-content"
      />
    </main>
  `,
})
export class HomePage {
  /**
   * Undefined until userData$ has emitted, which is why the template reads the name with ?. and
   * leaves the heading empty until then.
   */
  protected readonly employee = toSignal(inject(UserProvider).userData$);
}
