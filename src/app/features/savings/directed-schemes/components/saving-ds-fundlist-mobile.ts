/*
 * Shows the funds of one directed scheme as cards, with a count above and a button for the
 * distribution donut below. The scheme's funds become fund lines through injectSchemeFundLines,
 * and each line is then paired with its gain. From a card the employee can open the fund's sheet
 * or ask for an alert, and the donut uses the same lines as the cards. An empty list shows a count
 * of 0 and no button.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { TraceView } from '@core/analytics/directives/trace-view';
import { ContextUnit } from '@core/models/context-unit';
import { Button } from '@design-system/buttons/button';
import type { FundByFcp } from '@features/funds/public';
import { FundFigures } from '@features/funds/public-ui/fund-figures';
import { FundSheetOpener } from '@features/funds/public-ui/fund-sheet-opener';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { SavingInvestmentOptionsViewmodel } from '../../builders/saving-investment-options-viewmodel';
import { FundDonutOpener } from '../../investments/components/fund-donut-opener';
import { HeldFundCard } from '../../investments/components/held-fund-card';
import type { FundAlertMap } from '../../investments/data/fund-alert-options';
import type { AdhesionFundVm } from '../../models/savings';
import { injectSchemeFundLines, shownGainOf } from './scheme-fund-lines';

/** The funds of one directed scheme. */
@Component({
  selector: 'app-saving-ds-fundlist-mobile',
  imports: [Button, FundFigures, HeldFundCard, TraceView, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let count = cards().length;
    <p class="soft mb-2">
      {{ count }}
      {{
        (count > 1
          ? 'component.saving-directed-scheme.labels.funds'
          : 'component.saving-directed-scheme.labels.fund'
        ) | translate
      }}
    </p>
    <div class="grid grid-cols-1 gap-3 md:grid-cols-2">
      @for (card of cards(); track $index) {
        @let line = card.line;
        <app-held-fund-card
          [name]="line.title"
          [hasSheet]="!!line.id"
          [alertOption]="line.fundAlertOption"
          (fundClick)="onDetail(line)"
          (alertClick)="createOrUpdateAlert.emit(line)"
        >
          <app-fund-figures
            [label]="
              line.shares || line.amount
                ? 'component.saving-directed-scheme.labels.epargne-sur-ce-fonds'
                : undefined
            "
            [amount]="(showShares() ? line.shares : line.amount) || null"
            [unit]="unit()"
            [gainOrLoss]="showGainOrLoss() ? card.gain : null"
          />
        </app-held-fund-card>
      }
      @if (cards().length) {
        <app-button
          class="col-span-full mt-1 md:min-w-80 md:justify-self-center"
          variant="outline"
          label="component.saving-composition.donut-button"
          [appTraceView]="distributionTrace"
          (click)="onClickToOpenFundDonut()"
        />
      }
    </div>
  `,
})
export class SavingDsFundlistMobile {
  readonly adhesionFundList = input<readonly AdhesionFundVm[]>([]);
  /**
   * Picks both the figure and its unit. A figure of 0 is passed as null, and a fund with neither
   * shares nor amount also loses its label.
   */
  readonly showShares = input(false);
  /**
   * Off by default, unlike in the lists of schemes, so gains appear only when the caller asks for
   * them.
   */
  readonly showGainOrLoss = input(false);
  readonly mapFundAlerts = input<FundAlertMap>(new Map());

  /** From a bell. A fund's sheet opens the alert form by itself. */
  readonly createOrUpdateAlert = output<FundByFcp>();

  private readonly sheets = inject(FundSheetOpener);
  private readonly donuts = inject(FundDonutOpener);
  private readonly options = inject(SavingInvestmentOptionsViewmodel);
  /**
   * Both inputs are handed over as signals, so the lines follow later changes. The field has to
   * stay below them, because it reads them while the component is built.
   */
  private readonly lists = injectSchemeFundLines(this.adhesionFundList, this.mapFundAlerts);

  protected readonly distributionTrace = SavingTraceBuilder.createSavingMobileTrace(
    SavingTraceCode.SAVING_FUND_COMPOSITION,
  );
  protected readonly unit = computed(() => (this.showShares() ? ContextUnit.PART : ContextUnit.EUR));
  /**
   * The line and the gain are matched by position, since the gain is taken from the source fund.
   * This needs byFcps to keep the order and the length of adhesionFundList: a sort or a filter on
   * one side only would put gains on the wrong funds.
   */
  protected readonly cards = computed(() => {
    // Gains of 5, 0 and none become 5, null and 0: the exact 0 is hidden and the missing one is
    // shown as 0.
    const gains = this.adhesionFundList().map(shownGainOf);
    return this.lists().byFcps.map((line, index) => ({ line, gain: gains[index] }));
  });

  /**
   * A line without an id has no sheet, which the card is told through hasSheet.
   */
  protected onDetail(line: FundByFcp): void {
    this.sheets.open(line.title, {
      fundId: line.id,
      fundIds: this.options.getAdhesionFundIds(this.adhesionFundList()),
      fundOrigin: FundSheetOrigin.FUND,
      productLabel: ProductLabelHelper.getFundDetailProductLabel(line),
    });
  }

  protected onClickToOpenFundDonut(): void {
    // The lines are read at the moment of the click, so the donut matches the cards on the screen.
    this.donuts.open(this.lists());
  }
}
