/*
 * The wordings of the reports, for pages that hand one to a trace:
 *
 *   import * as TraceLabels from '@core/analytics/labels';
 *   TraceLabels.mobile.clic.jeReponds
 *
 * In this form a page loads only the part that it names. The tables of the catalogue hold their texts themselves.
 */
export { common } from './labels/common';
export { mobile } from './labels/mobile';
export { web } from './labels/web';
