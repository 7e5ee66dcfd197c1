import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserProvider } from '@core/context/user-provider';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';

/** Where every sign-in ends. */
@Component({
  selector: 'app-home-page',
  imports: [Heading, Paragraph, TranslatePipe],
  template: `
    <header class="home-band on-brand">
      <p class="soft">{{ 'page.home.greeting' | translate }}</p>
      <h1 class="total">{{ employee()?.firstName }}</h1>
    </header>
    <main>
      <section class="tq5-component-card line items-center p-6">
        <svg viewBox="0 0 72 72" width="72" height="72" fill="none" aria-hidden="true">
          <circle cx="36" cy="36" r="34" class="dots" />
          <circle cx="36" cy="36" r="23" class="ring" />
          <circle cx="36" cy="36" r="12" class="ring" />
          <circle cx="36" cy="36" r="4" class="pith" />
        </svg>
        <app-heading class="mt-4" variant="h3" align="center">{{
          'page.home.empty-title' | translate
        }}</app-heading>
        <app-paragraph color="grey" align="center">{{ 'page.home.empty-content' | translate }}</app-paragraph>
      </section>
    </main>
  `,
})
export class HomePage {
  protected readonly employee = toSignal(inject(UserProvider).userData$);
}
