/*
 * Puts the fund components in front of a developer in fixed states, with no loading of real data.
 * Sample funds are built once at module level and handed to the class, whose fields the template
 * binds to cards, donuts and a chart. The donut inputs and the chart columns are derived from the
 * same few funds, so a change to one fund shows up in several states. Only the performance period
 * and the form controls change after creation; the rest is computed once, while the fields are
 * initialised from top to bottom.
 */
import { Component, inject, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { FormValidators } from '@design-system/forms/form-validators';
import {
  createFundByFcp,
  FundSynthesisViewModel,
  type FundByFcp,
  type PerformancePeriod,
} from '@features/funds/public';
import { ContextUnitSwitchComponent } from '@features/funds/public-ui/context-unit-switch-component';
import { FundAssets } from '@features/funds/public-ui/fund-assets';
import { FundAssetsLight } from '@features/funds/public-ui/fund-assets-light';
import { FundDonut } from '@features/funds/public-ui/fund-donut';
import { FundSynthesisChart } from '@features/funds/public-ui/fund-synthesis-chart';
import { GridAssets } from '@features/funds/public-ui/grid-assets';
import { InvestmentOption } from '@features/funds/public-ui/option/investment-option';
import { InvestmentOptionBadges } from '@features/funds/public-ui/option/investment-option-badges';
import { InvestmentOptionFundDetail } from '@features/funds/public-ui/option/investment-option-fund-detail';
import { InvestmentOptionFundHorizon } from '@features/funds/public-ui/option/investment-option-fund-horizon';
import { InvestmentOptionFundSharePeriodicity } from '@features/funds/public-ui/option/investment-option-fund-share-periodicity';
import { InvestmentOptionFundShareValue } from '@features/funds/public-ui/option/investment-option-fund-share-value';
import { InvestmentOptionGridDetail } from '@features/funds/public-ui/option/investment-option-grid-detail';
import { InvestmentOptionSelect } from '@features/funds/public-ui/option/investment-option-select';
import { OnDesktop } from '../on-desktop';
import { GalleryState } from '../state';

/**
 * The spread comes last, so a value in fields replaces the defaults of 5 and 'YEAR'. CLIMATE
 * passes neither and stays at 5 years, BONDS passes 3 and becomes 3 years, MONEY passes 6 and
 * 'MONTH' and becomes 6 months.
 */
const fund = (id: number, title: string, fields: Partial<FundByFcp>): FundByFcp =>
  createFundByFcp({ id, title, periodUnit: 'YEAR', minimumInvestmentPeriod: 5, ...fields });

/**
 * The only sample with performances, one positive and one negative, so both signs can be seen. The
 * fundId in fundAlertOption repeats the fund's own id and has to follow it if the id changes.
 */
const WORLD = fund(1, 'Actions Monde', {
  assetsClass: 'ACTION',
  levelOfRisk: 5,
  amount: 12480.11,
  shares: 255.2,
  gainOrLoss: 2915.6,
  performances: { percentagePerformance1year: 15.77, percentagePerformance3years: -2.4 },
  fundAlertOption: { fundId: 1 },
});
/**
 * Carries a loss and its own share value and periodicity. It has no performances, which is why its
 * state in the template turns showPerf off.
 */
const SHARES = fund(2, 'Corvane Actionnariat', {
  assetsClass: 'AUTRE',
  otherAssetsClass: 'Titres non cotés de l’entreprise',
  levelOfRisk: 7,
  amount: 879.87,
  gainOrLoss: -329.25,
  planStatus: 'HORS_PE',
  valuePart: { amount: 12.3456, date: '27/03/2026' },
  periodicity: 'component.fund.valorization.WEEKLY',
});
/**
 * Given no amount on purpose: it feeds the state without savings and is left out of held.
 */
const CLIMATE = fund(3, 'Actions Climat', { assetsClass: 'ACTION', levelOfRisk: 5 });
const BONDS = fund(4, 'Obligations', {
  assetsClass: 'OBLIGATIONS',
  levelOfRisk: 2,
  minimumInvestmentPeriod: 3,
  amount: 5316.27,
});
/**
 * Both period fields must be set together here; with minimumInvestmentPeriod alone the default
 * unit would turn 6 months into 6 years.
 */
const MONEY = fund(5, 'Monétaire', {
  assetsClass: 'MONETAIRE',
  levelOfRisk: 1,
  minimumInvestmentPeriod: 6,
  periodUnit: 'MONTH',
});

/**
 * Each call returns a new control, so the states do not share what is typed. Validators.min
 * accepts an empty value, so the default null raises no minimum error, while -12 fails min(0) at
 * once.
 */
const amount = (value: number | null = null): FormControl =>
  new FormControl(value, [Validators.min(0), FormValidators.decimalValidator]);

/**
 * The first state closes a loop: period goes in as defaultPerfUnit, and perfDateUnitChange writes
 * the reader's choice back to the same signal. Everything else flows one way, from the class to
 * the components.
 */
@Component({
  imports: [
    Card,
    ContextUnitSwitchComponent,
    FundAssets,
    FundAssetsLight,
    FundDonut,
    FundSynthesisChart,
    GalleryState,
    GridAssets,
    InvestmentOption,
    InvestmentOptionBadges,
    InvestmentOptionFundDetail,
    InvestmentOptionFundHorizon,
    InvestmentOptionFundSharePeriodicity,
    InvestmentOptionFundShareValue,
    InvestmentOptionGridDetail,
    InvestmentOptionSelect,
    OnDesktop,
  ],
  template: `
    <app-gallery-state name="app-fund-assets with an entry">
      <app-fund-assets
        [detail]="world"
        [amountUnit]="euros"
        [formUnit]="euros"
        [control]="controls.full"
        [defaultPerfUnit]="period()"
        (perfDateUnitChange)="period.set($event)"
      />
    </app-gallery-state>
    <app-gallery-state name="app-fund-assets without performances, closed to payments">
      <app-fund-assets
        hideFormMessage="Ce fonds ne reçoit plus de versements."
        [detail]="shares"
        [amountUnit]="euros"
        [showPerf]="false"
        [shareHolding]="true"
        [hideFormInput]="true"
      />
    </app-gallery-state>
    <app-gallery-state name="app-fund-assets-light, with a wrong amount">
      <app-card>
        <app-fund-assets-light
          labelForm="Votre entreprise complète ce versement"
          [detail]="world"
          [amountUnit]="euros"
          [formUnit]="euros"
          [control]="controls.light"
          [showLabelForm]="true"
        />
      </app-card>
    </app-gallery-state>
    <app-gallery-state name="app-fund-assets-light without savings">
      <app-card><app-fund-assets-light [detail]="climate" [amountUnit]="euros" /></app-card>
    </app-gallery-state>
    <app-gallery-state name="app-grid-assets">
      <app-card>
        <app-grid-assets
          customMessage="Votre épargne est <b>sécurisée peu à peu</b> à l’approche de votre retraite."
          [detail]="grid"
          [amountUnit]="euros"
          [formUnit]="euros"
          [control]="controls.grid"
          [displayDirectedSchemeUpdateButton]="true"
          [selectedProduct]="product"
        />
      </app-card>
    </app-gallery-state>
    <app-gallery-state name="app-investment-option with selection, badges and, from 1280 px, indicators">
      <app-investment-option name="Obligations">
        <app-investment-option-select>
          <input type="checkbox" class="size-6 accent-primary-600" aria-label="Obligations" />
        </app-investment-option-select>
        <app-investment-option-badges [badges]="[{ text: 'component.fund.hors-pe', color: 'tertiary' }]" />
        <app-investment-option-fund-detail>
          <app-investment-option-fund-share-periodicity periodicity="daily" />
          <app-investment-option-fund-share-value date="2026-03-27" [amount]="12.5" />
          <app-investment-option-fund-horizon [period]="{ amount: 3, type: 'year' }" />
        </app-investment-option-fund-detail>
      </app-investment-option>
    </app-gallery-state>
    <app-gallery-state name="app-investment-option-grid-detail, open and disabled">
      @for (disabled of [false, true]; track disabled) {
        <app-investment-option class="mb-3" [name]="grid.title">
          <app-investment-option-grid-detail productCode="PER" dateType="retirement" [disabled]="disabled" />
        </app-investment-option>
      }
    </app-gallery-state>
    <app-gallery-state name="app-context-unit-switch-component outside the phone app">
      <app-context-unit-switch-component appOnDesktop />
    </app-gallery-state>
    <app-gallery-state name="app-fund-donut" surface="white">
      <app-fund-donut [byFcps]="held" [byAssetsClasses]="classes" />
    </app-gallery-state>
    <app-gallery-state name="app-fund-donut in a dialog" surface="white">
      <app-fund-donut [datas]="dialogData" />
    </app-gallery-state>
    <app-gallery-state name="app-fund-donut outside the phone app">
      <app-fund-donut
        appOnDesktop
        urlFunds="/funds"
        [byFcps]="held"
        [byAssetsClasses]="classes"
        [customCaption]="true"
        [isTotalSaving]="true"
        [displayFundsLink]="true"
      />
    </app-gallery-state>
    <app-gallery-state name="app-fund-synthesis-chart" surface="white">
      <app-fund-synthesis-chart [fundSynthesisChartDatas]="columns" />
    </app-gallery-state>
  `,
})
export default class FundsSection {
  /**
   * A template can read only members of its class, so the enum value needs a field here, as do the
   * module constants below.
   */
  protected readonly euros = ContextUnit.EUR;
  protected readonly period = signal<PerformancePeriod>('one');
  /**
   * One control per component that takes an amount: full starts empty, light starts at -12 to give
   * the wrong amount its state is named after, and grid starts at 150.
   */
  protected readonly controls = { full: amount(), light: amount(-12), grid: amount(150) };

  protected readonly world = WORLD;
  protected readonly shares = SHARES;
  protected readonly climate = CLIMATE;
  /**
   * Built without the fund helper, so the default period of 5 years is not applied to it. Its
   * title also names the two options in the open and disabled state.
   */
  protected readonly grid = createFundByFcp({ id: 0, title: 'Gestion pilotée Équilibre', amount: 8200 });
  protected readonly product = {
    directedSchemeId: '1',
    retirementDate: '2045-01-01',
    retirementDateLabel: 'component.directed-scheme.retirement-date',
  };

  /**
   * Must stay above classes, dialogData and columns, which read it while the fields are being
   * initialised.
   */
  protected readonly held = [WORLD, SHARES, BONDS];
  /**
   * Makes one entry per fund and does no grouping. That works because the three held funds have
   * different classes: ACTION with 12480.11, AUTRE with 879.87 and OBLIGATIONS with 5316.27.
   * Adding CLIMATE to held would give two ACTION entries instead of one with fundIds [1, 3].
   * Inside the callback, amount is the fund's figure and hides the control factory of the same
   * name.
   */
  protected readonly classes = this.held.map(({ id, assetsClass, amount }) => ({
    assetsClass,
    amount,
    fundIds: [id],
  }));
  /**
   * Gathers in one object what the other donuts receive as separate inputs. The key is
   * byAssetClasses, whereas the input is called byAssetsClasses, so the two are easily confused.
   */
  protected readonly dialogData = {
    byFcps: this.held,
    byAssetClasses: this.classes,
    traceOrigin: FundSheetOrigin.FUND,
    isDialog: true,
  };
  /**
   * inject works here because field initialisers run in an injection context; moved to a later
   * callback it would throw. The chart gets five funds, the three held ones plus CLIMATE and
   * MONEY, which were given no amount.
   */
  protected readonly columns = inject(FundSynthesisViewModel).buildFundSynthesisChartDataFunds([
    ...this.held,
    CLIMATE,
    MONEY,
  ]);
}
