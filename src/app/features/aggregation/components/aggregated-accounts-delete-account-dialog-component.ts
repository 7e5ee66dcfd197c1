/*
 * Forms the body of the deletion dialog: the question, the products affected if there are any, and
 * a closing remark. It only displays; the buttons and their results belong to whoever opens the
 * dialog.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

@Component({
  selector: 'app-aggregated-accounts-delete-account-dialog-component',
  imports: [TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-4' },
  template: `
    @let company = datas().company;
    <p>
      {{
        'component.aggregator.account-manager-list.delete-dialog.message1'
          | translate: { company, name: datas().name }
      }}
    </p>
    @if (datas().products.length) {
      <div>
        <p>{{ 'component.aggregator.account-manager-list.delete-dialog.message3' | translate }}</p>
        <ul class="font-bold">
          @for (product of datas().products; track $index) {
            <li>{{ product }}</li>
          }
        </ul>
      </div>
    }
    <p class="soft text-right text-sm">
      {{ 'component.aggregator.account-manager-list.delete-dialog.message2' | translate: { company } }}
    </p>
  `,
})
export class AggregatedAccountsDeleteAccountDialogComponent {
  /**
   * Filled by the account card when it opens the dialog. An empty product list hides the list
   * together with its introduction.
   */
  readonly datas = input.required<{
    products: string[];
    /** The account manager. */
    company: string;
    /** Tells apart two accounts at one manager. */
    name: string;
  }>();
}
