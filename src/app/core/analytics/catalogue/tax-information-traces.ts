import { ValueOf, valueSet } from '../../models/value-set';
import type { Trace } from '../trace';
import { at, click, createTableTrace, page, traceTable, view } from '../trace-table';

export const TaxInformationTraceCode = valueSet(
  'TAX_INFORMATION',
  'TAX_INFORMATION_DOWNLOAD_DOCUMENT',
  'TAX_INFORMATION_TAB_CLICK',
);
export type TaxInformationTraceCode = ValueOf<typeof TaxInformationTraceCode>;

const VIEW = view('profil');
const DOWNLOAD = click('download', 'telecharger - [${downloadedDocumentLabel}]');
const TAB_CLICK = click('navigation', 'je consulte l historique');
const qrz = at('profil', 'informations fiscales');

/** These entries have no page name. */
export const TaxInformationMobileTraces = traceTable<TaxInformationTraceCode>({
  TAX_INFORMATION: { qrz, ...VIEW },
  TAX_INFORMATION_DOWNLOAD_DOCUMENT: { qrz, ...DOWNLOAD },
  TAX_INFORMATION_TAB_CLICK: { qrz, ...TAB_CLICK },
});

export const TaxInformationWebTraces = traceTable(
  page(at('Vos services', 'informations fiscales'), 'informations Fiscales', {
    TAX_INFORMATION: VIEW,
    TAX_INFORMATION_DOWNLOAD_DOCUMENT: DOWNLOAD,
    TAX_INFORMATION_TAB_CLICK: TAB_CLICK,
  }),
);

export class TaxInformationTraceBuilder {
  static createTrace(
    isAppMobile: boolean,
    code?: TaxInformationTraceCode,
    downloadedDocumentLabel?: string,
  ): Trace {
    const tables = { mobile: TaxInformationMobileTraces, web: TaxInformationWebTraces };
    return code ? createTableTrace(tables, isAppMobile, code, { downloadedDocumentLabel }) : {};
  }
}
