/*
 * Describes the page on the employer's contribution and its rules popin, with one table per
 * platform. The builder picks the table by platform and fills in the product.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import type { Trace } from '../trace';
import { at, click, createTableTrace, page, traceTable, view } from '../trace-table';

export const EmployerContributionTraceCode = valueSet(
  'EMPLOYER_CONTRIBUTION',
  'SHOW_CONTRIBUTION_RULES',
  'OPEN_NOTICE',
);
export type EmployerContributionTraceCode = ValueOf<typeof EmployerContributionTraceCode>;

const MOBILE = at('epargne', 'votre abondement');
const WEB = at('votre epargne', 'votre abondement');

/**
 * Holds the same codes and texts as the web table below; only the first part of the place differs,
 * `epargne` here and `votre epargne` there.
 */
export const EmployerContributionMobileTraces = traceTable(
  page(MOBILE, 'suivi de mon abondement', { EMPLOYER_CONTRIBUTION: view('consultation') }),
  page(MOBILE, 'popin regles d abondement ${product}', {
    SHOW_CONTRIBUTION_RULES: view('consultation'),
    OPEN_NOTICE: click('navigation', 'comprendre l abondement par tranche de versement'),
  }),
);

export const EmployerContributionWebTraces = traceTable(
  page(WEB, 'suivi de mon abondement', { EMPLOYER_CONTRIBUTION: view('consultation') }),
  page(WEB, 'popin regles d abondement ${product}', {
    SHOW_CONTRIBUTION_RULES: view('consultation'),
    OPEN_NOTICE: click('navigation', 'comprendre l abondement par tranche de versement'),
  }),
);

export class EmployerContributionTraceBuilder {
  static createTrace(isAppMobile: boolean, code: EmployerContributionTraceCode, product?: string): Trace {
    const tables = { mobile: EmployerContributionMobileTraces, web: EmployerContributionWebTraces };
    // `||` also replaces an empty string, so the popin is then named `popin regles d abondement
    // tous produits`. The main page's view has no placeholder for it.
    return createTableTrace(tables, isAppMobile, code, { product: product || 'tous produits' });
  }
}
