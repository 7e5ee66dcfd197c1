/*
 * Draws the card of one fund: its name, an optional alert icon, an optional link to the details
 * and the content of the host. It opens nothing itself; clicks leave through two outputs, and the
 * host decides what follows. The card is a group labelled with the fund's name, so assistive
 * technology can tell several cards apart.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { Link } from '@design-system/links/link';
import { Paragraph } from '@design-system/text/paragraph';
import type { FundAlertOptionVm } from '@features/funds/public';
import { FundAlertIcon } from '@features/funds/public-ui/fund-alert-icon';

/** A fund that the employee holds. The host places its figures inside. */
@Component({
  selector: 'app-held-fund-card',
  imports: [Card, FundAlertIcon, Link, Paragraph, TranslatePipe],
  host: { class: 'block', role: 'group', '[attr.aria-label]': 'name()' },
  template: `
    <app-card class="h-full" shadow="line">
      <div class="card-text grid grid-cols-1 gap-1">
        <div class="flex items-start justify-between gap-4">
          <app-paragraph class="caps min-w-0 py-0.5" variant="p2" weight="bold" (click)="fundClick.emit()">
            {{ name() }}
          </app-paragraph>
          @if (alertOption(); as option) {
            <app-fund-alert-icon [alertOption]="option" (click)="alertClick.emit()" />
          }
        </div>
        @if (hasSheet()) {
          <app-link class="block w-fit max-w-full" variant="p1" (click)="fundClick.emit()">
            {{ 'component.fund.details-link' | translate }}
          </app-link>
        }
        <ng-content />
      </div>
    </app-card>
  `,
})
export class HeldFundCard {
  /** Shown as it is. */
  readonly name = input.required<string>();
  /**
   * Hides only the link when false; the name stays clickable, so a host without a sheet must
   * handle or ignore `fundClick`.
   */
  readonly hasSheet = input(true);
  /**
   * Without an option no icon is drawn, and `alertClick` can then not fire.
   */
  readonly alertOption = input<FundAlertOptionVm>();

  /** From the link, and from the name also where there is no sheet. */
  readonly fundClick = output();
  readonly alertClick = output();
}
