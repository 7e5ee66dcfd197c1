/*
 * Lists the funds of a composition as cards, with the cash and a donut button below them. The
 * lines come from the composition merged with the alert options, so a change to either redraws the
 * cards. Taps on a card or on the button are traced here and then handed to an opener, while a tap
 * on a bell is passed to the parent. With no funds the template renders nothing at all, and the
 * host's `empty:hidden` keeps it from taking up room in the parent's layout.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Dayjs } from 'dayjs';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import { Button } from '@design-system/buttons/button';
import { FundAlertsViewModel, FundByFcp } from '@features/funds/public';
import { FundFigures } from '@features/funds/public-ui/fund-figures';
import { FundSheetOpener } from '@features/funds/public-ui/fund-sheet-opener';
import type { SavingCompositionVm } from '../../composition/models/saving-composition';
import { investmentTrace } from '../builders/investment-trace';
import { injectFundAlertOptions } from '../data/fund-alert-options';
import { CashCard } from './cash-card';
import { FundDonutOpener } from './fund-donut-opener';
import { HeldFundCard } from './held-fund-card';
import { HoldingsHeading } from './holdings-heading';

/** The funds that a plan holds outside its directed schemes. */
@Component({
  selector: 'app-saving-investments-mobile-fund-list',
  imports: [Button, CashCard, FundFigures, HeldFundCard, HoldingsHeading, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (funds().length; as count) {
      @if (hideFundsHeader()) {
        <app-holdings-heading label="component.saving-investments.labels.funds-title" />
      }
      <p class="soft mb-2">
        {{ count }}
        {{
          (count > 1
            ? 'component.saving-investments.labels.funds'
            : 'component.saving-investments.labels.fund'
          ) | translate
        }}
      </p>
      <div class="grid grid-cols-1 gap-3 md:grid-cols-2">
        @for (fund of funds(); track fund.id) {
          @let quantity = showShares() ? fund.shares : fund.amount;
          <app-held-fund-card
            [name]="fund.title | translate"
            [hasSheet]="fund.id !== 0 && !showAt()"
            [alertOption]="enableFundLink() ? fund.fundAlertOption : undefined"
            (fundClick)="openFund(fund)"
            (alertClick)="createOrUpdateAlert.emit(fund)"
          >
            <app-fund-figures
              [label]="quantity ? 'component.saving-investments.labels.fund-amount' : undefined"
              [amount]="quantity"
              [unit]="selectedUnit()"
              [gainOrLoss]="(showGainOrLoss() && fund.gainOrLoss) || null"
            />
          </app-held-fund-card>
        }
        @if (composition().cash > 0) {
          <app-cash-card class="col-span-full" [amount]="composition().cash" />
        }
        <app-button
          class="col-span-full mt-1 md:min-w-80 md:justify-self-center"
          variant="outline"
          label="component.saving-composition.donut-button"
          (click)="openDonut()"
        />
      </div>
    }
  `,
})
export class SavingInvestmentsMobileFundList {
  readonly composition = input.required<SavingCompositionVm>();
  /**
   * When false, the cards get no alert option and a tap on a fund is only traced.
   */
  readonly enableFundLink = input(true);
  /**
   * Only labels the figures. Whether they are shares or amounts depends on `showShares`, so the
   * parent has to keep the two inputs in step.
   */
  readonly selectedUnit = input<ContextUnit>(ContextUnit.EUR);
  /**
   * Picks `shares` instead of `amount` as the quantity: a fund with amount 10 and 2 shares shows
   * 2. A quantity of 0 or none is passed on without a label.
   */
  readonly showShares = input(false);
  /**
   * A gain of 0 is treated like a missing one: both reach the figures as null.
   */
  readonly showGainOrLoss = input(false);
  /** Despite its name, `true` shows the heading. */
  readonly hideFundsHeader = input(false);
  /** The past day whose savings are shown. */
  readonly showAt = input<Dayjs>();

  /** From a bell. A fund's sheet opens the alert form by itself. */
  readonly createOrUpdateAlert = output<FundByFcp>();

  private readonly bus = inject(EventBus);
  private readonly sheets = inject(FundSheetOpener);
  private readonly donuts = inject(FundDonutOpener);
  private readonly alerts = inject(FundAlertsViewModel);
  /**
   * Has to be called in a field initialiser or constructor, since it injects the facade.
   */
  private readonly alertOptions = injectFundAlertOptions();

  /**
   * Each line leaves here with its `fundAlertOption` filled in, which the card's bell and the
   * alert form depend on. Use this list, not `composition().byFcp`, wherever a line is shown or
   * handed on.
   */
  protected readonly funds = computed(() =>
    this.alerts.fillFundsWithAlertOptions(this.alertOptions(), this.composition().byFcp),
  );

  /**
   * The trace comes before the guard, so a tap counts even when no sheet may open: links are off,
   * or a past day is shown. The sheet also receives the ids of all the listed funds, in their
   * order on screen.
   */
  protected openFund(fund: FundByFcp): void {
    this.trace('fiche de fonds');
    if (!this.enableFundLink() || this.showAt()) return;
    this.sheets.openLine(fund, {
      fundIds: this.funds().map(({ id }) => id),
      fundOrigin: FundSheetOrigin.FUND,
    });
  }

  /**
   * Passes on the two distributions that leave out the directed schemes, in line with the cards
   * above. Without a past day the second argument is undefined, so the donut gets no dated
   * subtitle.
   */
  protected openDonut(): void {
    this.trace('repartition de l epargne');
    const composition = this.composition();
    const day = this.showAt();
    this.donuts.open(
      {
        byFcps: composition.byFcpDistributionDonutWithoutDirectedSchemes,
        byAssetClasses: composition.byAssetsClassDistributionDonutWithoutDirectedSchemes,
      },
      day && {
        subtitle: 'component.saving-investments.show-at',
        subtitleParams: { archiveDate: day.format('L') },
      },
    );
  }

  private trace(label: string): void {
    const code = SavingTraceCode.SAVING_FUND_COMPOSITION_MOB;
    this.bus.publish('ACTION', investmentTrace(this.composition(), code, label));
  }
}
