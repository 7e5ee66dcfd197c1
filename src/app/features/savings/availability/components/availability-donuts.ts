/*
 * Draws available and locked savings as a double ring, with captions and an optional link below.
 * The model is computed from the inputs, the styles and the kind of screen, and a placeholder
 * stands in until there are amounts. The slices come from the builders; this component adds the
 * layout and a caption for the next release. Pressing the link publishes two traces and then
 * navigates.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import {
  SavingTraceBuilder,
  SavingTraceCode,
  SavingTraceOrigin,
} from '@core/analytics/catalogue/saving-traces';
import { MediaProvider } from '@core/context/media-provider';
import { StyleProvider } from '@core/context/style-provider';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { Card } from '@design-system/cards/card';
import { DisableComponent } from '@design-system/directives/disable-component';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Texts } from '@design-system/formatters/texts';
import { Link } from '@design-system/links/link';
import { Donut } from '@widgets/charts/donut';
import type { DonutData, DonutModel } from '@widgets/charts/donut-model';
import { webChartTrace } from '../../builders/chart-traces';
import { DonutPlaceholder } from '../../components/donut-placeholder';
import { SavingFacade } from '../../data/saving-facade';
import { injectShowsPastSavings } from '../../data/shows-past-savings';
import { availabilitySlices, nextReleaseSlices } from '../builders/availability-slices';
import type { AvailabilityAmounts, NextAvailability } from '../models/availability';

/** Available and locked savings as a ring; a thin inner arc marks what is released next. */
@Component({
  selector: 'app-availability-donuts',
  imports: [
    Card,
    DisableComponent,
    Donut,
    DonutPlaceholder,
    Link,
    LocalDateFormatPipe,
    NgTemplateOutlet,
    TranslatePipe,
  ],
  host: { class: 'block', '[class.p-4]': 'applyPadding()' },
  template: `
    @if (showTitle()) {
      <h2 class="tq5-component-heading mb-2" [class.opacity-30]="componentDisabled()">
        {{ 'component.availability.your-availabilities' | translate }}
      </h2>
    }
    @if (showEstimateDate() && (current()?.validityDate | localDateFormat); as date) {
      <p class="soft mb-3 text-sm">{{ 'component.common.estimated-at' | translate }}{{ date }}</p>
    }
    <ng-template #chart>
      @if (donut(); as model) {
        <app-donut [donut]="model" />
      } @else {
        <app-donut-placeholder />
      }
      @if (linkNavigation(); as address) {
        <app-link class="mt-3 block" icon="tq5:link" (click)="openLink(address)">{{
          'component.availability-donuts.link' | translate
        }}</app-link>
      }
    </ng-template>
    @if (showLayer()) {
      <app-card appDisableComponent shadow="line" [componentDisabled]="componentDisabled()">
        <ng-container [ngTemplateOutlet]="chart" />
      </app-card>
    } @else {
      <ng-container [ngTemplateOutlet]="chart" />
    }
  `,
})
export class AvailabilityDonuts {
  /**
   * Without amounts no model is built and the placeholder is drawn; the title and the link do not
   * depend on them.
   */
  readonly current = input<AvailabilityAmounts>();
  /**
   * May be missing while the amounts are there: the inner ring then has a coloured arc of 0 and no
   * caption for the next release.
   */
  readonly next = input<NextAvailability>();
  readonly showTitle = input(true);
  readonly showEstimateDate = input(false);
  readonly donutsWidth = input(124);
  readonly donutsWidthTablet = input(124);
  readonly donutsWidthMobile = input(94);
  /**
   * Changes more than the position: captions are stacked in a column, and the caption of the next
   * release is dropped.
   */
  readonly centerDonut = input(false);
  readonly applyPadding = input(false);
  /**
   * Decides whether the chart sits in a card. The card is also what receives the disabled state,
   * so without it only the title is dimmed.
   */
  readonly showLayer = input(false);
  /** An address, opened by a link below the ring. */
  readonly linkNavigation = input<string>();

  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly pages = inject(PageStack);
  private readonly savings = inject(SavingFacade);
  private readonly styles = inject(StyleProvider);
  private readonly texts = inject(Texts);

  /**
   * Depends on whether past savings are shown, not on an input, so a parent cannot switch it.
   */
  protected readonly componentDisabled = injectShowsPastSavings();
  /**
   * Recomputed when a signal read below changes. The early return keeps the builders from being
   * called without amounts.
   */
  protected readonly donut = computed((): DonutModel | undefined => {
    const current = this.current();
    if (!current) return undefined;
    // A missing answer about PER counts as no, which selects the general retirement label.
    const slices = availabilitySlices(current, this.styles, {
      hasPER: !!this.savings.getHasPER(),
      isAppMobile: this.media.isAppMobile(),
      layout: this.centerDonut() ? 'column' : 'row',
    });
    // The next caption joins the outer ring's data because captions are listed there, while the
    // arc it describes belongs to the second set. Both sets are built from the same amounts, which
    // keeps the inner arc aligned with the outer slices.
    return {
      donutType: 'CHART',
      donutCaptionsPosition: this.centerDonut() ? 'BEETWEEN' : 'RIGHT',
      width: this.donutsWidth(),
      widthTablet: this.donutsWidthTablet(),
      widthMobile: this.donutsWidthMobile(),
      captionMargin: '1px',
      captionFlexPercent: '100',
      innerSizePercent: 85,
      innerSizePercentRank2: 80,
      datas: [...slices, ...this.nextCaption()],
      datasRank2: nextReleaseSlices(current, this.next() ?? {}, this.styles),
    };
  });

  /**
   * Both traces are published before the navigation starts, while this component is still on
   * screen.
   */
  protected openLink(address: string): void {
    this.bus.publish(
      'ACTION',
      SavingTraceBuilder.createSavingContextualTrace(
        SavingTraceOrigin.TOTAL,
        SavingTraceCode.SAVING_ACTION_AVAILABILITY,
      ),
    );
    // The reports know the label in this spelling.
    this.bus.publish('ACTION', webChartTrace('toutes vos disponibilities'));
    // The outcome of the navigation is deliberately not awaited; nothing here depends on it.
    void this.pages.forward(address);
  }

  /**
   * Gives a list of one entry or none, so that the caller can spread it without a check.
   */
  private nextCaption(): DonutData[] {
    const next = this.next();
    // The arc itself does not look at showNext; only this caption does.
    if (this.centerDonut() || !next?.showNext) return [];
    const color = this.styles.readAccentPaletteProperty(700, true) ?? undefined;
    const label = this.texts.get('component.availability-donuts.next');
    // The entry is kept out of the ring: its amount is already part of the locked slices and would
    // be drawn twice. Without a date the label stands alone, followed by a space.
    return [
      {
        libelle: `${label} ${next.date?.format('L') ?? ''}`,
        amount: next.amount,
        libelleColor: color,
        amountColor: color,
        showInDonut: false,
        displayInline: true,
      },
    ];
  }
}
