/*
 * Builds the analytics traces of the start page, so that components pass only what varies: the
 * kind of allocation, a click label or a reply type. The mandatory flag goes into the trace code
 * through `boTraceCode`. `withSheetTraces` instead attaches traces to alerts, which carry them
 * until their sheet opens.
 */
import { BoTraceBuilder, BoTraceCode, boTraceCode } from '@core/analytics/catalogue/profit-sharing-traces';
import * as TraceLabels from '@core/analytics/labels';
import type { Trace } from '@core/analytics/trace';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import type { Alert } from '@design-system/alerts/alert';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';

const { mobile, web } = TraceLabels;

const initCode = (mandatory: boolean): BoTraceCode => boTraceCode('BO_INIT_ACTION', mandatory);

export const initClickTrace = (mandatory: boolean, clicLabel: string): Trace =>
  BoTraceBuilder.createBoCompleteTrace(true, initCode(mandatory), { clicLabel });

/**
 * Takes its label from the mobile set for a mandatory allocation and from the web set otherwise.
 */
export const calculationTrace = (mandatory: boolean): Trace =>
  BoTraceBuilder.createBoCompleteTrace(true, boTraceCode('BO_INIT_ACTION_TYPE', mandatory), {
    clicLabel: mandatory ? mobile.clic.calculParticipation : web.clic.calculInteressement,
  });

/**
 * A click is told either by its label or by the reply type chosen, not by a bare string.
 */
export const choiceClickTrace = (
  mandatory: boolean,
  click: { clicLabel: string } | { replyType: ProfitSharingReplyType },
): Trace => BoTraceBuilder.createBoCompleteTrace(true, boTraceCode('BO_CHOICE_ACTION', mandatory), click);

/** The start page's messages, with the traces that their sheets publish. */
export function withSheetTraces(
  alerts: ContributionAlerts,
  mandatory: boolean,
  replyType: ProfitSharingReplyType = ProfitSharingReplyType.NO_RESPONDED,
): ContributionAlerts {
  // An absent group stays undefined. A present one is copied, so the alert passed in keeps its own
  // fields unchanged.
  const traced = (group: Alert | undefined, label: string): Alert | undefined =>
    group && {
      ...group,
      bottomSheetTrace: BoTraceBuilder.createBoSimpleTrace(true, initCode(mandatory), replyType, label),
    };
  return {
    ...alerts,
    informativeMessages: traced(alerts.informativeMessages, mobile.clic.boutonEntreprise),
    warningMessages: traced(alerts.warningMessages, mobile.clic.boutonInformation),
  };
}
