/*
 * Pairs onboarding codes with their analytics entries, in one table for the phone and one for the
 * web, and builds the trace for a code from its entry. Both kinds of trace go out on channel BOTH.
 * TraceBuilder copies the entry before it fills in the step, so the shared tables keep their
 * placeholder for the next call.
 */
import { ValueOf, valueSet } from '../models/value-set';
import { AnalyticsData, Trace, TraceChannel } from './trace';
import { TraceBuilder } from './trace-builder';
import { at, click, page, traceTable, view } from './trace-table';

export const OnboardingTraceCode = valueSet(
  'ONBOARDING_STEP',
  'ONBOARDING_SKIP',
  'ONBOARDING_DONE',
  'OPERATION',
);
export type OnboardingTraceCode = ValueOf<typeof OnboardingTraceCode>;

export const OnboardingMobileTraces = traceTable(
  page(at('transverse'), 'onboarding etape ${step}', 'information', {
    ONBOARDING_STEP: view(),
    ONBOARDING_SKIP: click('navigation', 'je passe intro'),
    ONBOARDING_DONE: click('navigation', 'j ai compris'),
  }),
  page(at('operations'), 'vos operations', 'operation', { OPERATION: view() }),
);

/**
 * There is no OPERATION entry here, so the web method takes its codes from this table's keys
 * instead of OnboardingTraceCode.
 */
export const OnboardingWebTraces = traceTable(
  page(at('transverse'), 'tutoriel', 'information', {
    ONBOARDING_STEP: view(),
    ONBOARDING_SKIP: click('navigation', 'plus tard'),
    ONBOARDING_DONE: click('navigation', 'decouvrir'),
  }),
);

export class OnboardingTraceBuilder {
  /**
   * Step 4 gives the page name "onboarding etape 4"; OPERATION has no placeholder, so its step
   * changes nothing.
   */
  static createTraceForOnboardingMobile(code: OnboardingTraceCode, step: number): Trace {
    return createTrace(OnboardingMobileTraces[code], step);
  }

  static createTraceForOnboardingWeb(code: keyof typeof OnboardingWebTraces): Trace {
    return createTrace(OnboardingWebTraces[code]);
  }
}

/**
 * The class above may use this constant because its methods run only after the module has been
 * evaluated. On the web the step is undefined, which leaves the texts as they are.
 */
const createTrace = (analyticsData: AnalyticsData, step?: number): Trace =>
  TraceBuilder.createTrace({ analyticsData }, TraceChannel.BOTH, { step });
