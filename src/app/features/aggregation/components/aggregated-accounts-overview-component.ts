/*
 * Sums up the linked accounts in one clickable card that leads to their management. The count from
 * the facade decides whether the card exists at all and which wording it carries.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Icon } from '@design-system/text/icon';
import { AggregatorFacade } from '../data/aggregator-facade';

/**
 * A count of 0 is falsy, so no card is rendered, and the empty host then hides itself and leaves
 * no gap in the surrounding grid. A count of 1 picks the singular text, while 3 picks the plural
 * one with the number filled in.
 */
@Component({
  selector: 'app-aggregated-accounts-overview-component',
  imports: [Card, ExternalLinks, Icon, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (count(); as externalAccounts) {
      <app-card shadow="line" [interactive]="true" (click)="aggregator.manageAccounts()"
        ><div class="card-text">
          <p class="brand flex items-center justify-between gap-2 font-bold">
            {{ 'component.aggregator.add-account' | translate }}
            <app-icon class="flex-none" name="keyboard_arrow_right" />
          </p>
          <div class="divider"></div>
          <p
            [appExternalLinks]="
              (externalAccounts === 1
                ? 'component.saving-detail.aggregated-accounts.paragraph-1'
                : 'component.saving-detail.aggregated-accounts.paragraph-1n'
              ) | translate: { externalAccounts }
            "
          ></p></div
      ></app-card>
    }
  `,
})
export class AggregatedAccountsOverviewComponent {
  protected readonly aggregator = inject(AggregatorFacade);
  /**
   * Undefined before the first emission, which the template treats like 0.
   */
  protected readonly count = toSignal(this.aggregator.aggregatedExternalAccountsLength$);
}
