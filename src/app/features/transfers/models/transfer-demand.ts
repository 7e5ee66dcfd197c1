/*
 * Describes what the transfer pages show: the products to choose from, the demands already made,
 * and the timeline of a demand. A demand repeats its products with their options and may carry a
 * timeline, made of one sale and the investments that follow.
 */
import type { Dayjs } from 'dayjs';
import { ValueOf, valueSet } from '@core/models/value-set';
import type {
  IssuingOption,
  ReceivingProductVM,
  TransferableProductVM,
  TransferableUnitVM,
} from './transfer-options';

/** What may be transferred. */
export interface TransferableProductsChoiceVM {
  products: TransferableProductVM[];
  transferNotAvailable: boolean;
  transferFetchError: boolean;
  /** In which order units are sold. */
  disvestmentType?: string;
}

/** A transfer that the employee has asked for. */
export interface InvestmentChangeDemandVM {
  id: string;
  date: Dayjs;
  hasDateTime: boolean;
  title?: string;
  productCode?: string;
  isDeletable: boolean;
  /** Until when. */
  deadline?: Dayjs;
  floorValue?: number;
  hasAvailabilities: boolean;
  hasCompartment: boolean;
  nextValorization?: Dayjs | null;
  /**
   * Keeps only the id and title of a product, with options that may be whole, or split by
   * compartment or by availability.
   */
  issuingProducts: (Pick<TransferableProductVM, 'id' | 'title'> & { options: IssuingOption[] })[];
  receivingProducts: ReceivingProductVM[];
  timeline: TransferTimeline | null;
  unit?: TransferableUnitVM;
}

/**
 * The constant and the type share a name, so one import serves for values and for typing.
 */
export const TimelineEventStatus = valueSet('ESTIMATED', 'EXECUTED');
export type TimelineEventStatus = ValueOf<typeof TimelineEventStatus>;

/**
 * Ranks the statuses for comparison: in ascending order, ESTIMATED (0) comes before EXECUTED (1).
 */
export const TimelineEventStatusOrder: Readonly<Record<TimelineEventStatus, number>> = {
  ESTIMATED: 0,
  EXECUTED: 1,
};

export interface TransferTimelineEvent {
  date?: Dayjs;
  status: TimelineEventStatus;
  optionLabels: string[];
}

export interface TransferTimeline {
  divestment: TransferTimelineEvent;
  investments: TransferTimelineEvent[];
  /** Simulated, not yet asked for. */
  newDemand: boolean;
  hasTriggerFloorValue: boolean;
  transferDate: Dayjs;
}
