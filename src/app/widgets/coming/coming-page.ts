import { Component } from '@angular/core';
import { EmptyState } from '@design-system/feedback/empty-state';

/** Stands for every page that a later version brings. */
@Component({
  selector: 'app-coming-page',
  imports: [EmptyState],
  template: `
    <main class="page-column flex-1 overflow-auto py-4">
      <app-empty-state
        class="tq5-component-card line px-6 py-8"
        variant="h2"
        title="page.not-there-yet.title"
        text="page.not-there-yet.content"
      />
    </main>
  `,
})
export class ComingPage {}
