/*
 * Builds the request for a transfer simulation, and turns either its answer or a recorded demand
 * into a timeline for display. Both sources end in the same TransferTimeline shape, so
 * buildTimelineRafters, the last step, need not know where the data came from. A timeline covers
 * one issuing option: where several can come in, anything but exactly one gives null. Rafters come
 * out in the order saved, sold, invested, with today inserted by date. Nothing is kept between
 * calls.
 */
import { inject, Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import { ParisTime } from '@core/helpers/paris-time';
import type {
  CreatedTransfer,
  TransferIssuingOption,
  TransferRecord,
  TransferSimulation,
  TransferSimulationRequest,
  TransferStep,
} from '@core/models/transfer';
import type { RelockingKind } from '@core/models/transfer-values';
import type { TimelineRafter } from '@widgets/timeline/timeline-rafter';
import {
  TimelineEventStatus,
  TimelineEventStatusOrder,
  type TransferTimeline,
  type TransferTimelineEvent,
} from '../models/transfer-demand';
import { listOf } from './list-of';
import { TimelineFactory } from './timeline-factory';
import { isFilled } from './transfer-shares';

/** What the options of a transfer and of a reblocking have in common. */
interface SimulatedOption {
  id: string;
  productId: string;
  simulationTransferType: RelockingKind;
  /**
   * Absent when there is no floor. Zero counts as a floor value, because the timeline checks the
   * type and not the truthiness.
   */
  triggerFloorValue?: number;
}

interface SimulatedProduct {
  id: string;
  value: number;
  options: readonly { id: string; value: number }[];
}

type RecordedDemand = Pick<TransferRecord, 'date' | 'receivingProducts'>;

/**
 * A step without a date gives an undated event. Recorded investments sort it last, and the today
 * rafter never comes after it.
 */
const eventOf = ({ date, status }: TransferStep, optionLabels: string[]): TransferTimelineEvent => ({
  date: date ? DateHelper.createDate(date) : undefined,
  status,
  optionLabels,
});

/** When a transfer or a reblocking is recorded, sold and invested again. */
@Injectable({ providedIn: 'root' })
export class TransferTimelineFactory {
  private readonly timelines = inject(TimelineFactory);

  buildPostTransferEventSimulation(
    issuingOptions: readonly SimulatedOption[],
    receivingProducts: readonly SimulatedProduct[],
  ): TransferSimulationRequest | null {
    // Taking two elements is enough to tell exactly one option from several: with options A and B,
    // the second is set and the result is null.
    const [option, another] = issuingOptions;
    if (!option || another || !receivingProducts.length) return null;
    return {
      issuingProduct: {
        id: option.productId,
        issuingInvestmentOption: { id: option.id, floorValue: option.triggerFloorValue },
      },
      receivingProducts: receivingProducts.filter(isFilled).map(({ id, options }) => ({
        id,
        receivingInvestmentOptions: options.filter(isFilled).map((filled) => ({ id: filled.id })),
      })),
      date: DateHelper.formatYYYYMMDD(ParisTime.today()),
      transferType: option.simulationTransferType,
    };
  }

  buildTimelineFromEventSimulation(
    option: SimulatedOption,
    { divestment, investments, transferDate }: TransferSimulation,
  ): TransferTimeline {
    return {
      divestment: eventOf(divestment, [divestment.issuingInvestmentOption.label]),
      investments: (investments ?? []).map((step) =>
        eventOf(
          step,
          step.receivingInvestmentOptions.map(({ label }) => label),
        ),
      ),
      newDemand: true,
      hasTriggerFloorValue: typeof option.triggerFloorValue === 'number',
      transferDate: DateHelper.createDate(transferDate),
    };
  }

  buildTimelineSingleIssuingOption(
    demand: RecordedDemand & Pick<CreatedTransfer, 'issuingProduct'>,
  ): TransferTimeline | null {
    return this.buildRecordedTimeline(demand, demand.issuingProduct.issuingInvestmentOption);
  }

  buildTimelineMultipleIssuingOptions(
    demand: RecordedDemand & Pick<TransferRecord, 'issuingProducts'>,
  ): TransferTimeline | null {
    // Options are counted across all products, not per product: two products with one option each
    // make two, hence null.
    const [option, another] = listOf(demand.issuingProducts).flatMap((product) =>
      listOf(product.issuingInvestmentOptions),
    );
    return option && !another ? this.buildRecordedTimeline(demand, option) : null;
  }

  buildTimelineRafters(timeline: TransferTimeline | null | undefined): TimelineRafter[] | null {
    if (!timeline) return null;
    // The start of the day matters: an event dated today at midnight is not before it, so it lands
    // after the today rafter.
    const today = DateHelper.createDate().startOf('day');
    const savedToday = timeline.transferDate.isSame(today, 'day');
    // A demand saved today gets no rafter of its own. The flag goes to the today rafter instead,
    // so the same day is not shown twice.
    const rafters = [
      ...(savedToday ? [] : [this.timelines.buildSavedDemandTimelineRafter(timeline.transferDate)]),
      this.buildDivestmentTimelineRafter(timeline),
      ...this.buildInvestmentListTimelineRafters(timeline.investments),
    ];
    // Finds the first rafter that is not in the past; an undated one qualifies, since negating
    // undefined gives true. Saved three days ago, sold yesterday and invested tomorrow gives index
    // 2, so today goes between the sale and the investment. With everything in the past the index
    // is -1 and today goes last.
    const next = rafters.findIndex(({ rafterSortDate }) => !rafterSortDate?.isBefore(today));
    rafters.splice(next < 0 ? rafters.length : next, 0, this.timelines.buildTodayTimelineRafter(savedToday));
    // Set after the insertion, because today itself may be the last rafter.
    return rafters.map((rafter, index) => ({ ...rafter, isLastRafter: index === rafters.length - 1 }));
  }

  /**
   * Shared end of both recorded paths. An option without a divestment gives no timeline at all,
   * whereas a receiving option without an investment is merely left out.
   */
  private buildRecordedTimeline(
    demand: RecordedDemand,
    option: TransferIssuingOption,
  ): TransferTimeline | null {
    const divestment = this.buildTransferDivestmentEvent(option);
    if (!divestment) return null;
    return {
      divestment,
      investments: this.buildTransferInvestmentsEvents(demand),
      newDemand: false,
      hasTriggerFloorValue: typeof option.floorValue === 'number',
      transferDate: DateHelper.createDate(demand.date),
    };
  }

  private buildTransferDivestmentEvent({ divestment, label }: TransferIssuingOption) {
    return divestment && eventOf(divestment, [label]);
  }

  /**
   * Options invested on the same date with the same status become one event that lists their
   * labels. If A and B agree on both, one event carries A and B; if only the status differs, there
   * are two events.
   */
  private buildTransferInvestmentsEvents({ receivingProducts }: RecordedDemand): TransferTimelineEvent[] {
    const events = new Map<string, TransferTimelineEvent>();
    const options = listOf(receivingProducts).flatMap((product) =>
      listOf(product.receivingInvestmentOptions),
    );
    for (const { investment, label } of options) {
      if (!investment) continue;
      // A missing date joins as an empty part, so undated investments merge by status alone.
      const key = [investment.date, investment.status].join();
      const labels = events.get(key)?.optionLabels ?? [];
      events.set(key, eventOf(investment, ObjectUtils.uniq([...labels, label])));
    }
    // Earlier dates come first. On equal dates the higher TimelineEventStatusOrder wins, which is
    // why b stands before a in the second comparison.
    return [...events.values()].sort(
      (a, b) =>
        compareNumbers(a.date?.valueOf(), b.date?.valueOf()) ||
        compareNumbers(TimelineEventStatusOrder[b.status], TimelineEventStatusOrder[a.status]),
    );
  }

  private buildDivestmentTimelineRafter({
    divestment,
    hasTriggerFloorValue,
  }: TransferTimeline): TimelineRafter {
    const key = hasTriggerFloorValue ? 'divestment-floor-value' : 'divestment';
    return {
      ...this.buildEventRafter(divestment),
      label: this.timelines.buildLabel(key, divestment.optionLabels[0]),
      hasDoubleSize: true,
    };
  }

  private buildInvestmentListTimelineRafters(events: readonly TransferTimelineEvent[]): TimelineRafter[] {
    return events.map((event) => {
      const labels = event.optionLabels;
      // An event without labels takes the plural text as well, but gets no item list.
      const isSingle = labels.length === 1;
      return {
        ...this.buildEventRafter(event),
        label: this.timelines.buildLabel(isSingle ? 'reinvest-one' : 'reinvest-multiple', labels[0]),
        hasDoubleSize: isSingle,
        itemList:
          labels.length > 1 ? { header: 'component.timeline.see-funds', itemList: labels } : undefined,
      };
    });
  }

  /**
   * The raw date is kept beside its label because the place of the today rafter is worked out from
   * it.
   */
  private buildEventRafter({ date, status }: TransferTimelineEvent): TimelineRafter {
    return {
      ...this.timelines.buildTimelineRafterColorByStatus(status === TimelineEventStatus.EXECUTED),
      rafterDate: this.timelines.buildTimelineEventDateLabel(date, status === TimelineEventStatus.ESTIMATED),
      rafterSortDate: date,
    };
  }
}

/** An absent number sorts last. */
export function compareNumbers(a = Infinity, b = Infinity): number {
  // Equality is tested first because Infinity minus Infinity is NaN, which would upset the sort.
  // Two absent numbers give 0, and 5 against an absent one gives -1. The defaults replace
  // undefined only, not null.
  return a === b ? 0 : Math.sign(a - b);
}
