/*
 * Lists the reachable account managers under a translated heading for each type, taking the groups
 * from the facade in the order they arrive. Rows are tracked by index, since group types and
 * manager labels may repeat.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { AggregatorFacade } from '../data/aggregator-facade';

/** The managers whose accounts the provider can reach. */
@Component({
  selector: 'app-account-managers-dialog-component',
  imports: [TranslatePipe],
  host: { class: 'block' },
  template: `
    <div class="grid gap-5 rounded-lg bg-grey-A200 p-4">
      @for (group of groups(); track $index) {
        <section>
          <h3 class="mb-1 font-bold">{{ group.typeLabel | translate }}</h3>
          <ul class="grid gap-x-6 gap-y-1 md:grid-cols-2">
            @for (manager of group.accountManagers; track $index) {
              <li>{{ manager }}</li>
            }
          </ul>
        </section>
      } @empty {
        <p>{{ 'component.aggregator.account-managers-dialog.no-account-managers' | translate }}</p>
      }
    </div>
  `,
})
export class AccountManagersDialogComponent {
  /**
   * Undefined until the facade first emits; the loop treats that like an empty list and shows the
   * fallback text.
   */
  protected readonly groups = toSignal(inject(AggregatorFacade).accountManagersByType$);
}
