/*
 * Sends analytics traces for the history list: a change of the type filter, a change of the year
 * filter and a tap that opens an operation. Each public method chooses a code and a label, then
 * hands them to one shared step, which has a complete trace built and puts it on the event bus as
 * a VIEW event. The class keeps no state between calls.
 */
import { inject, Injectable } from '@angular/core';
import {
  TransactionHistoryTraceBuilder,
  TransactionHistoryTraceCode,
} from '@core/analytics/catalogue/transaction-history-traces';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import type { TransactionKind } from '@core/models/transaction-values';
import { HistoryTexts } from '../../builders/history-texts';

/** What the list reports besides its page view. */
@Injectable({ providedIn: 'root' })
export class HistoryTraces {
  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly french = inject(TraceTranslate);
  private readonly texts = inject(HistoryTexts);

  /**
   * The empty type stands for no filter and is looked up as ALL, so '' reads the text
   * `component.history.transaction-type.ALL`.
   */
  traceTypeFilterAction(type: TransactionKind | ''): void {
    this.publish(TransactionHistoryTraceCode.TRANSACTION_HISTORY_FILTER, this.typeLabel(type || 'ALL'));
  }

  /** Unlike the types, "all years" goes out in the employee's language. */
  traceDateFilterAction(year: string): void {
    this.publish(
      TransactionHistoryTraceCode.TRANSACTION_HISTORY_FILTER,
      year || this.texts.get('all-history'),
    );
  }

  /**
   * The label is the same for every operation; the type goes in the separate nature argument,
   * which the two filter traces leave undefined.
   */
  sendGoToTimelineTrace(type: TransactionKind): void {
    const label = 'je consulte le suivi de mon operation';
    this.publish(TransactionHistoryTraceCode.TRANSACTION_HISTORY_TIMELINE, label, this.typeLabel(type));
  }

  private typeLabel(type: string): string {
    return this.french.instant(`component.history.transaction-type.${type}`);
  }

  private publish(code: TransactionHistoryTraceCode, label: string, nature?: string): void {
    const isMobile = this.media.isAppMobile();
    this.bus.publish(
      'VIEW',
      TransactionHistoryTraceBuilder.createTransactionHistoryCompleteTrace(isMobile, code, label, nature),
    );
  }
}
