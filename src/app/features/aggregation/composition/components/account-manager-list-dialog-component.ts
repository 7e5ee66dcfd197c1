/*
 * Shows each group of managers under its translated label, in the order in which the data gives
 * them.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AccountManagersDialogData } from '../models/account-managers-dialog';

/** The managers whose accounts can be shown, by type. */
@Component({
  selector: 'app-account-manager-list-dialog',
  imports: [TranslatePipe],
  host: { class: 'grid gap-5' },
  template: `
    @for (group of datas()?.items; track group.label) {
      <section>
        <h3 class="mb-1 font-bold">{{ group.label | translate }}</h3>
        <ul class="grid grid-cols-2 gap-x-6 gap-y-1">
          @for (manager of group.items; track $index) {
            <li>{{ manager.company?.label }}</li>
          }
        </ul>
      </section>
    }
  `,
})
export class AccountManagerListDialogComponent {
  /**
   * Until this is set the dialog stays empty. Group labels need to differ, being the tracking key,
   * while managers are tracked by position and may repeat.
   */
  readonly datas = input<AccountManagersDialogData>();
}
