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
  page(at('transverse'), 'onboarding etape ${step}', {
    ONBOARDING_STEP: view('information'),
    ONBOARDING_SKIP: click('navigation', 'je passe intro', 'information'),
    ONBOARDING_DONE: click('navigation', 'j ai compris', 'information'),
  }),
  page(at('operations'), 'vos operations', { OPERATION: view('operation') }),
);

export const OnboardingWebTraces = traceTable(
  page(at('transverse'), 'tutoriel', {
    ONBOARDING_STEP: view('information'),
    ONBOARDING_SKIP: click('navigation', 'plus tard', 'information'),
    ONBOARDING_DONE: click('navigation', 'decouvrir', 'information'),
  }),
);

export class OnboardingTraceBuilder {
  static createTraceForOnboardingMobile(code: OnboardingTraceCode, step: number): Trace {
    return createTrace(OnboardingMobileTraces[code], step);
  }

  static createTraceForOnboardingWeb(code: keyof typeof OnboardingWebTraces): Trace {
    return createTrace(OnboardingWebTraces[code]);
  }
}

const createTrace = (analyticsData: AnalyticsData, step?: number): Trace =>
  TraceBuilder.createTrace({ analyticsData }, TraceChannel.BOTH, { step });
