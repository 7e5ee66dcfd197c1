/*
 * Lays out the name block of a fund beside its figures, using the shared inputs and rules of
 * `FundHeaderBase`. The screen size decides where the fund link stands, and clicks leave as
 * outputs without a payload, so the host must know which fund is meant. With an `amountLabel` the
 * percentage is left out, and the amount row goes too when neither amount nor percentage is above
 * 0, though gain and interest note can remain. Without one, the whole block of figures depends on
 * `hasAmount`.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { Link } from '@design-system/links/link';
import type { FundAlertOptionVm } from '../../alerts/models/fund-alert';
import { FundAlertIcon } from '../../public-ui/fund-alert-icon';
import { FundFigures } from './fund-figures';
import { FundFormMessage } from './fund-form-message';
import { FundHeaderBase } from './fund-header-base';
import { FundName } from './fund-name';

/** The header of the full line. On a phone a link opens the fund's sheet, on larger screens the name does. */
@Component({
  selector: 'app-fund-assets-header',
  imports: [FundAlertIcon, FundFigures, FundFormMessage, FundName, Link, TranslatePipe],
  host: { class: 'grid grid-cols-1 items-start gap-x-8 gap-y-1.5 md:grid-cols-2' },
  template: `
    @let isPhone = media.isMobile();
    <div class="grid grid-cols-1 gap-1.5">
      <app-fund-name [subTitle]="subTitle()" [detailLabel]="detailLabel()" [isHorsPE]="isHorsPE()">
        <p appFundTitle class="caps tq5-theme-p2-bold">
          @if (!isPhone && enableFundLink()) {
            <button
              type="button"
              class="caps easy-target text-left"
              [class]="showFundLink() ? 'brand underline underline-offset-4' : ''"
              (click)="fundClick.emit()"
            >
              {{ title() | translate }}
            </button>
          } @else {
            {{ title() | translate }}
          }
        </p>
        @if (fundAlertOption() && (isPhone || enableLink())) {
          <app-fund-alert-icon [alertOption]="fundAlertOption()" (click)="createOrUpdateAlert.emit()" />
        }
        @if (!isPhone && shareHolding()) {
          <p appFundMention class="brand tq5-theme-p2 font-semibold">
            {{ 'component.transaction.bo.fund.shareholding.stock-share' | translate }}
          </p>
        }
        @if (isPhone && showFundLink() && enableFundLink()) {
          <app-link (click)="fundClick.emit()">{{ 'component.fund.details-link' | translate }}</app-link>
        }
      </app-fund-name>
      @if (hideFormMessage(); as message) {
        <app-fund-form-message [message]="message" [isError]="hideFormInput()" />
      }
    </div>
    @if (amountLabel(); as label) {
      <app-fund-figures
        class="md:-mt-2"
        [label]="hasAmount(amount()) ? label : undefined"
        [amount]="amount()"
        [unit]="amountUnit()"
        [noSimpleInterest]="noSimpleInterest()"
        [gainOrLoss]="gain()"
      />
    } @else if (hasAmount(amount())) {
      <app-fund-figures
        class="md:-mt-2"
        label="component.fund.saving"
        [percent]="percent()"
        [amount]="amount()"
        [unit]="amountUnit()"
        [gainOrLoss]="gain()"
      />
    }
  `,
})
export class FundAssetsHeader extends FundHeaderBase {
  /**
   * Without it there is no alert icon. On larger screens the icon also needs `enableLink`; on a
   * phone it does not.
   */
  readonly fundAlertOption = input<FundAlertOptionVm>();
  /**
   * On a phone, false removes the link. On larger screens it only removes the link's styling: the
   * name stays a button that emits `fundClick`.
   */
  readonly showFundLink = input(true);
  readonly enableLink = input(true);
  readonly shareHolding = input<boolean | undefined>(false);
  /**
   * Hides nothing here: it only turns the form message into an error.
   */
  readonly hideFormInput = input<boolean>();
  /**
   * Null or empty text draws no message.
   */
  readonly hideFormMessage = input<string | null>();

  readonly fundClick = output();
  readonly createOrUpdateAlert = output();

  protected readonly media = inject(MediaProvider);
  /**
   * An id of 0 turns the link off, while an absent id does not, since `undefined !== 0`. The name
   * is then plain text on larger screens, and a phone shows no link.
   */
  protected readonly enableFundLink = computed(() => this.fundId() !== 0 && this.enableLink());
  /** Unlike on the other lines, a gain of 0 has no row. */
  protected readonly gain = computed(() => (this.showsGain() && this.gainOrLoss()) || null);
}
