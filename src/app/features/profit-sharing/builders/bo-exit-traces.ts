/*
 * Builds the analytics traces for the overlay shown when leaving the reply: one for its display
 * and one for each of its two buttons. The trace code depends on whether the profit sharing is
 * mandatory, and both clicks share one code and differ by label.
 */
import { BoTraceBuilder, boTraceCode } from '@core/analytics/catalogue/profit-sharing-traces';
import * as TraceLabels from '@core/analytics/labels';
import type { Trace } from '@core/analytics/trace';

function click(
  isMobile: boolean,
  mandatory: boolean,
  label: 'abandonnerLeParcours' | 'reprendreLeParcours',
): Trace {
  // Mobile and web have separate label tables, so a label must exist in both.
  const clicLabel = isMobile ? TraceLabels.mobile.clic[label] : TraceLabels.web.clic[label];
  return BoTraceBuilder.createBoCompleteTrace(isMobile, boTraceCode('BO_WITHDRAWAL_ACTION', mandatory), {
    clicLabel,
  });
}

/** Of the exit overlay. Apart from `BoPlaceUtils`, whose users would all load the trace tables. */
export class BoExitTraces {
  static getNavigationTrace(isMobile: boolean, mandatory: boolean): Trace {
    return BoTraceBuilder.createBoCompleteTrace(isMobile, boTraceCode('BO_WITHDRAWAL', mandatory));
  }

  static getWithdrawalTrace(isMobile: boolean, mandatory: boolean): Trace {
    return click(isMobile, mandatory, 'abandonnerLeParcours');
  }

  static getContinueTrace(isMobile: boolean, mandatory: boolean): Trace {
    return click(isMobile, mandatory, 'reprendreLeParcours');
  }
}
