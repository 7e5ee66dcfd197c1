import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Tooltip } from '@design-system/feedback/tooltip';

/** The name block of a fund line. Its content follows the notes; the alert icon stands beside the name. */
@Component({
  selector: 'app-fund-name',
  imports: [Tooltip, TranslatePipe],
  host: { class: 'flex items-start justify-between gap-2' },
  template: `
    <div class="grid min-w-0 justify-items-start gap-1 *:max-w-full">
      <ng-content select="[appFundTitle]">
        <p class="caps tq5-theme-p2-bold">{{ name() | translate }}</p>
      </ng-content>
      @if (subTitle(); as subTitle) {
        <p class="soft tq5-theme-p2 italic">{{ subTitle | translate }}</p>
      }
      <ng-content select="[appFundMention]" />
      @if (detailLabel(); as label) {
        <p class="soft tq5-theme-p2">{{ label | translate }}</p>
      }
      <ng-content />
      @if (isHorsPE()) {
        <app-tooltip title="component.fund.hors-pe" content="component.fund.hors-pe-info">
          <span class="badge sm tertiary whitespace-normal">{{ 'component.fund.hors-pe' | translate }}</span>
        </app-tooltip>
      }
    </div>
    <ng-content select="app-fund-alert-icon" />
  `,
})
export class FundName {
  /**
   * Only the fallback: it is not drawn when the host projects an `appFundTitle` element.
   */
  readonly name = input('');
  readonly subTitle = input<string | null>();
  readonly detailLabel = input<string | null>();
  readonly isHorsPE = input(false);
}
