/*
 * Turns calls from the pages and the tax form into analytics events on the EventBus. A public
 * method picks a screen and its labels, has simple or complete assemble the trace, and hands the
 * result to publish. BoFacade is read anew at each call, so a trace reflects the allocation and
 * the reply type of that moment.
 */
import { inject, Injectable } from '@angular/core';
import {
  BoTraceBuilder,
  boTraceCode,
  withoutEventName,
} from '@core/analytics/catalogue/profit-sharing-traces';
import * as TraceLabels from '@core/analytics/labels';
import type { Trace } from '@core/analytics/trace';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { BoFacade } from '../../data/bo-facade';

/**
 * Both types are derived from the signatures of the trace functions, so a change there surfaces
 * here at compile time.
 */
type Screen = Parameters<typeof boTraceCode>[0];
type Values = Parameters<typeof BoTraceBuilder.createBoCompleteTrace>[2];

const { common, mobile } = TraceLabels;
/**
 * Partial, so a reply type without an entry, such as RECEIVE_ALL, yields undefined as its
 * allocationType.
 */
type Names = Readonly<Partial<Record<ProfitSharingReplyType, string>>>;
const WEB_NAMES: Names = { INVEST_ALL: 'Je_place', MIXED: 'Je_place_et_je_percois' };
const MOBILE_NAMES: Names = {
  INVEST_ALL: mobile.pageName.jePlace,
  MIXED: mobile.pageName.jePlaceEtJePercois,
};

/** The traces of the recap, the tax simulation and the ending. Without an allocation nothing goes out. */
@Injectable({ providedIn: 'root' })
export class BoRecapTracer {
  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly facade = inject(BoFacade);

  traceRecapView(): void {
    this.publish('VIEW', this.simple('BO_RECAP'));
  }

  traceInfoClick(): void {
    const values = { clicLabel: common.recapInfobulle, allocationType: WEB_NAMES[this.replyType] };
    this.publish('ACTION', this.complete('BO_RECAP_ACTION', values));
  }

  traceReplySent(): void {
    this.publish('ACTION', this.simple('BO_RECAP_ACTION', mobile.clic.jeValideMaReponse));
  }

  /**
   * Takes its label from MOBILE_NAMES, where traceInfoClick uses WEB_NAMES, and passes the trace
   * through withoutEventName before it is published.
   */
  traceEndingView(): void {
    const trace = this.complete('BO_RECAP_VALIDATE', { allocationType: MOBILE_NAMES[this.replyType] });
    this.publish('VIEW', withoutEventName(trace));
  }

  traceTaxView(): void {
    this.publish('VIEW', this.complete('BO_TAX'));
  }

  traceTaxValidation(): void {
    this.publish('ACTION', this.complete('BO_TAX_ACTION', { clicLabel: mobile.clic.jeValideMaSimulation }));
  }

  /**
   * A reply type that is not known yet counts as NO_RESPONDED, which has no entry in either table
   * of names.
   */
  private get replyType(): ProfitSharingReplyType {
    return this.facade.getReplyType() ?? ProfitSharingReplyType.NO_RESPONDED;
  }

  /**
   * The trace is built before publish checks for an allocation, so this has to cope with a missing
   * one; it then uses false as the mandatory flag.
   */
  private codeOf(screen: Screen) {
    return boTraceCode(screen, !!this.facade.getBo()?.mandatory);
  }

  /**
   * Passes the reply type itself to the builder, whereas complete sends just the values it is
   * given.
   */
  private simple(screen: Screen, clicLabel?: string): Trace {
    return BoTraceBuilder.createBoSimpleTrace(
      this.media.isAppMobile(),
      this.codeOf(screen),
      this.replyType,
      clicLabel,
    );
  }

  private complete(screen: Screen, values?: Values): Trace {
    return BoTraceBuilder.createBoCompleteTrace(this.media.isAppMobile(), this.codeOf(screen), values);
  }

  private publish(type: 'VIEW' | 'ACTION', trace: Trace): void {
    if (this.facade.getBo()) this.bus.publish(type, trace);
  }
}
