/*
 * Brings together the donut and the details of available and locked savings, and keeps track of
 * the open tab. Details arrive as inputs and are reduced to undefined when they hold no dates, so
 * that an empty list counts like a missing one. Opening a tab, including the first one at start,
 * goes through one method that stores the index and, in the app, publishes a view.
 */
import { Component, computed, inject, input, type OnInit, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { AppEnvironment } from '@core/config/app-environment';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { Button } from '@design-system/buttons/button';
import { Link } from '@design-system/links/link';
import { Tab } from '@design-system/tabs/tab';
import { Tabs } from '@design-system/tabs/tabs';
import type { AvailabilityAmounts, AvailabilityDetail, NextAvailability } from '../models/availability';
import { AvailabilityDetailContainer } from './availability-detail-container';
import { AvailabilityDonuts } from './availability-donuts';
import { AvailabilitySummary } from './availability-summary';

/**
 * A missing detail and one with 0 date groups both give undefined, so one check covers both.
 */
const unlessEmpty = (detail?: AvailabilityDetail) =>
  detail?.availabilitiesByDate.length ? detail : undefined;

/** The donut above a tab for the available savings and one for the locked savings. */
@Component({
  selector: 'app-availability-container',
  imports: [
    AvailabilityDetailContainer,
    AvailabilityDonuts,
    AvailabilitySummary,
    Button,
    Link,
    Tab,
    Tabs,
    TranslatePipe,
  ],
  host: { class: 'block' },
  templateUrl: './availability-container.html',
})
export class AvailabilityContainer implements OnInit {
  readonly availability = input<AvailabilityAmounts>();
  readonly availabilityNext = input<NextAvailability>();
  readonly availableAssetsDetail = input<AvailabilityDetail>();
  readonly blockedAssetsDetail = input<AvailabilityDetail>();
  readonly centerDonut = input(false);
  readonly applyPadding = input(false);
  readonly showLayer = input(false);
  readonly earlyUnlockingNavigate = output();
  /** A release date, or `RETIREMENT`. */
  readonly availableDateNavigate = output<string>();

  private readonly bus = inject(EventBus);
  protected readonly media = inject(MediaProvider);

  protected readonly earlyUnlockingCase = AppEnvironment.config.links.earlyUnlockingCase;
  protected readonly selectedTab = signal(0);
  /**
   * True only when neither the app nor the mobile flag is set.
   */
  protected readonly isStacked = computed(() => !this.media.isAppMobile() && !this.media.isMobile());
  protected readonly available = computed(() => unlessEmpty(this.availableAssetsDetail()));
  protected readonly blocked = computed(() => unlessEmpty(this.blockedAssetsDetail()));

  /**
   * The first tab is open without a press, so its view has to be published here. Inputs are set by
   * now, which they are not yet in the constructor.
   */
  ngOnInit(): void {
    this.showTab(0);
  }

  /** The trace follows the tab's position, also when the locked savings are the only tab. */
  protected showTab(index: number): void {
    this.selectedTab.set(index);
    // The index is stored before this check, so tabs still switch outside the app; only the trace
    // is skipped.
    if (!this.media.isAppMobile()) return;
    // Index 0 gives the available code whatever it shows: with locked savings as the only tab, the
    // trace still says available.
    const code =
      SavingTraceCode[index === 0 ? 'SAVING_AVAILABILITY_AVAILABLE' : 'SAVING_AVAILABILITY_BLOCKED'];
    this.bus.publish('VIEW', SavingTraceBuilder.createSavingMobileTrace(code, 'toutes vos disponibilites'));
  }
}
