/*
 * Shows donuts, a gauge, a tank and repartition bars with fixed figures, and times how long a
 * donut of 50 slices takes to draw. Colours come from StyleProvider and are read while the class
 * fields initialise, so the order of the fields matters: the styles, then the colours, then the
 * fund slices, then the models built from them. The timing works apart from these models. A click
 * replaces the data of one more donut again and again, forces Angular and the browser to finish
 * their work, and writes the best times to a signal.
 */
import { ApplicationRef, Component, inject, signal } from '@angular/core';
import { StyleProvider } from '@core/context/style-provider';
import { ContextUnit } from '@core/models/context-unit';
import { Button } from '@design-system/buttons/button';
import { Card } from '@design-system/cards/card';
import { Donut } from '@widgets/charts/donut';
import type { DonutCaptionPosition, DonutData, DonutModel } from '@widgets/charts/donut-model';
import { HorizontalRepartitionBarComponent } from '@widgets/charts/horizontal-repartition-bar-component';
import { RepartitionBarColor } from '@widgets/charts/repartition-bar';
import { GalleryState } from '../state';

/**
 * The amounts add up to 31407.12, which the plan donut repeats as fixed text in its middle. A
 * change here has to be carried over there by hand.
 */
const FUNDS: readonly [label: string, amount: number][] = [
  ['Actions Monde', 12480.11],
  ['Équilibre', 9071.94],
  ['Obligations Euro', 5316.27],
  ['Monétaire', 3010.3],
  ['Actionnariat', 1528.5],
];

/**
 * The tank and the empty ring are tracked by index because the models carry no identifier. The
 * second repartition bar takes two of the three thirds, so about 33.3 percent of it stays
 * unfilled.
 */
@Component({
  imports: [Button, Card, Donut, GalleryState, HorizontalRepartitionBarComponent],
  template: `
    <app-gallery-state name="app-donut with captions at its side and a figure in the middle" surface="white">
      <app-donut [donut]="plan" [wrapCaptionsXs]="false" />
    </app-gallery-state>

    <app-gallery-state name="two rings; captions at the sides and below">
      <app-card
        ><div class="card-text"><app-donut [donut]="availability" /></div
      ></app-card>
    </app-gallery-state>

    <app-gallery-state name="captions below, with amounts; slices explain themselves" surface="white">
      <app-donut [donut]="explained" />
    </app-gallery-state>

    <app-gallery-state name="long names, large amounts, a slice that is hardly there">
      @for (position of positions; track position) {
        <app-card class="mb-3"
          ><div class="card-text">
            <app-donut [donut]="{ datas: extremes, donutCaptionsPosition: position }" /></div
        ></app-card>
      }
    </app-gallery-state>

    <app-gallery-state name="a gauge" surface="white"><app-donut [donut]="gauge" /></app-gallery-state>
    <app-gallery-state name="a tank; a ring without savings" surface="white">
      <div class="flex flex-wrap items-center gap-6">
        @for (donut of others; track $index) {
          <app-donut [donut]="donut" />
        }
      </div>
    </app-gallery-state>

    <app-gallery-state
      name="app-horizontal-repartition-bar-component: full, with a rest, lower and without border"
    >
      <div class="grid gap-3">
        <app-horizontal-repartition-bar-component [repartitionBars]="thirds" />
        <app-horizontal-repartition-bar-component [repartitionBars]="thirds.slice(0, 2)" />
        <app-horizontal-repartition-bar-component size="sm" [withBorder]="false" [repartitionBars]="thirds" />
      </div>
    </app-gallery-state>

    <app-gallery-state name="the time that 50 slices take" surface="white">
      <app-button variant="outline" label="Draw" (click)="measure()" />
      <output class="ml-4" data-testid="drawing-times">{{ times() }}</output>
      @if (many(); as donut) {
        <app-donut class="mt-4" [donut]="donut" />
      }
    </app-gallery-state>
  `,
})
export default class ChartsSection {
  private readonly app = inject(ApplicationRef);
  private readonly styles = inject(StyleProvider);
  /**
   * One colour is requested per fund, which makes five. The code below reads fixed positions up to
   * index 4, so fewer funds would leave some of those reads without a colour.
   */
  private readonly colors = this.styles.getDonutColors(FUNDS.length);

  /**
   * The order runs against the list: with five funds the first gets 5 and the last gets 1.
   */
  private readonly funds: DonutData[] = FUNDS.map(([libelle, amount], index) => ({
    libelle,
    amount,
    color: this.colors[index],
    order: FUNDS.length - index,
  }));

  /**
   * The middle shows the text given here; nothing in this class computes it from the slices.
   */
  protected readonly plan: DonutModel = {
    datas: this.funds,
    typeUnit: null,
    captionMargin: '3px',
    captionFlexPercent: '100',
    width: 128,
    middleAmount: '31 407,12',
    middleLibelle: 'EUR',
    showMiddleLibelle: true,
  };
  protected readonly availability = this.buildAvailability();
  /**
   * Copies each slice before adding a tooltip, because the plan donut uses the same objects and
   * must not gain one. The tooltip is markup: 'Monétaire' becomes '<b>MONÉTAIRE</b>'.
   */
  protected readonly explained: DonutModel = {
    datas: this.funds.map((fund) => ({ ...fund, tooltip: `<b>${fund.libelle?.toUpperCase()}</b>` })),
    donutCaptionsPosition: 'BOTTOM',
    captionMargin: '3px',
    captionFlexPercent: '100',
    enableTooltip: true,
  };
  protected readonly positions: DonutCaptionPosition[] = ['RIGHT', 'BEETWEEN'];
  /**
   * The third amount is about 0.01 percent of the total, 21111.11 of 211132222.10, which tests a
   * slice too thin to see next to two very large ones.
   */
  protected readonly extremes: DonutData[] = [
    { libelle: 'Quillane Diversifié Responsable Actions Internationales 2045', amount: 123_456_789.01 },
    { libelle: 'Actionnariat', amount: 87_654_321.98, amountClasses: 'amount-lg', layout: 'column' },
    { libelle: 'Monétaire', amount: 21_111.11 },
  ].map((data, index) => ({ ...data, color: this.colors[index] }));
  /**
   * The two slices, 890 and 110, add up to the 1000 given as amountInLabel.
   */
  protected readonly gauge: DonutModel = {
    donutType: 'GAUGE',
    width: 75,
    innerSizePercent: 85,
    donutCaptionsPosition: 'BEETWEEN',
    captionMargin: '1px',
    captionFlexPercent: '100',
    datas: [
      { libelle: 'Montant net', amount: 890, amountInLabel: 1000, color: this.colors[1], layout: 'column' },
      { libelle: 'Impôt estimé', amount: 110, color: this.colors[4], layout: 'column' },
    ],
  };
  /**
   * The last model has no slices at all, which is the case of a ring without savings.
   */
  protected readonly others: DonutModel[] = [
    {
      donutType: 'TANK',
      width: 124,
      showCaptions: false,
      datas: [
        { libelle: 'Objectif', amount: 100, color: this.colors[1] },
        { libelle: 'Épargne', amount: 25, color: this.colors[0] },
      ],
    },
    { width: 75, datas: [] },
  ];

  protected readonly thirds = [
    { ratio: 100 / 3, bgColor: RepartitionBarColor.ACTION },
    { ratio: 100 / 3, bgColor: RepartitionBarColor.OBLIGATIONS },
    { ratio: 100 / 3, bgColor: RepartitionBarColor.MONETAIRE },
  ];

  protected readonly many = signal<DonutModel | undefined>(undefined);
  protected readonly times = signal('');

  /** Up to the moment at which every part has its place on the screen. The quickest of some: others use the machine too. */
  protected measure(): void {
    // The turn shifts amounts and colours by one slice, so the second draw has real changes to
    // apply. The amounts run from 1 to 7: slice 0 has 1 in turn 0 and 2 in turn 1.
    const draw = (turn: number): number => {
      const datas = Array.from({ length: 50 }, (_, index) => ({
        libelle: `Fonds ${index}`,
        amount: 1 + ((index + turn) % 7),
        color: this.colors[(index + turn) % 5],
      }));
      // The clock starts after the data is built, so that work is not counted.
      const start = performance.now();
      this.many.set({ datas, captionFlexPercent: '50', typeUnit: ContextUnit.PERCENT });
      // Runs change detection at once, inside the timed span, instead of waiting for Angular to
      // schedule it. Angular refuses a tick within a tick, so this must be called from an event
      // and not while a template is being checked.
      this.app.tick();
      // Asking for a measurement makes the browser compute the pending layout now. Without it,
      // that work would fall after the clock has stopped.
      document.body.getBoundingClientRect();
      return performance.now() - start;
    };
    const runs = Array.from({ length: 50 }, () => {
      // Removes the donut and applies the removal before the clock starts. Then draw(0) times the
      // creation of a donut, and draw(1) times an update of the one already there.
      this.many.set(undefined);
      this.app.tick();
      return [draw(0), draw(1)] as const;
    });
    // Takes the minimum for each turn on its own, so the two figures may come from different runs:
    // [8, 3] and [6, 4] give 6 and 3. The NaN defaults satisfy the types of indexed access.
    const [first = NaN, again = NaN] = [0, 1].map((turn) => Math.min(...runs.map((run) => run[turn] ?? NaN)));
    this.times.set(`${first.toFixed(1)} ms, again ${again.toFixed(1)} ms`);
  }

  /**
   * Both rings must describe the same total, 48920.57. In the first, 12846.30 is available, and
   * 18560.82 plus 17513.45 make up the blocked 36074.27. The blocked entry is therefore a caption
   * alone, with showInDonut false; drawn as a slice it would count that money twice. The second
   * ring splits the blocked sum another way, into 3120.45 and 32953.82.
   */
  private buildAvailability(): DonutModel {
    // The style readers may give null, while the model's colour fields are optional; the fallback
    // turns null into undefined.
    const open = this.styles.readMessagesColorBlue() ?? undefined;
    const kept = this.styles.readAccentPaletteProperty(200, true) ?? undefined;
    const retirement = this.styles.readAccentPaletteProperty(700, true) ?? undefined;
    const next = this.styles.availabilityDonutsSecondCircleColor ?? undefined;
    return {
      width: 104,
      innerSizePercent: 85,
      innerSizePercentRank2: 90,
      donutCaptionsPosition: 'BEETWEEN',
      captionMargin: '1px',
      captionFlexPercent: '100',
      datas: [
        {
          libelle: 'Épargne disponible',
          amount: 12846.3,
          color: open,
          hideColor: true,
          order: 4,
          layout: 'column',
          libelleClasses: 'soft',
          amountClasses: 'amount-lg',
          amountColor: open,
        },
        {
          libelle: 'Épargne bloquée',
          amount: 36074.27,
          iconName: 'tq5:locked_savings',
          showIconBackground: false,
          showInDonut: false,
          libelleClasses: 'soft',
        },
        {
          libelle: 'Plan d’épargne entreprise',
          amount: 18560.82,
          color: kept,
          order: 2,
          displayUnderDonut: true,
        },
        {
          libelle: 'Plan d’épargne retraite',
          amount: 17513.45,
          color: retirement,
          order: 1,
          displayUnderDonut: true,
        },
      ],
      datasRank2: [
        { amount: 12846.3, order: 2 },
        { amount: 3120.45, order: 1, color: next },
        { amount: 32953.82 },
      ],
    };
  }
}
