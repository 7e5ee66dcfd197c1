/*
 * Lists the traces for downloading a savings statement, the click and its error. The error's page
 * name is the placeholder `${error}`, to be filled in before sending.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import { at, click, page, traceTable, view } from '../trace-table';

export const DownloadStatementTraceKey = valueSet(
  'DOWNLOAD_ARCHIVE_SAVINGS_CLICK_ACTION',
  'DOWNLOAD_ARCHIVE_SAVINGS_ERROR',
);
export type DownloadStatementTraceKey = ValueOf<typeof DownloadStatementTraceKey>;

/**
 * Gives the place twice, through `at` and as event fields, so the two must be changed together.
 */
const TOTAL_SAVINGS = {
  ...at('votre epargne', 'votre epargne en detail', 'epargne totale'),
  event_site_section: 'votre epargne',
  event_categorie: 'votre epargne en detail',
  event_sous_categorie: 'epargne totale',
};

export const DownloadStatementTraces = traceTable<DownloadStatementTraceKey>(
  page(TOTAL_SAVINGS, 'epargne totale', {
    DOWNLOAD_ARCHIVE_SAVINGS_CLICK_ACTION: click('download', 'telecharger releve a date'),
  }),
  page(at('vos operations'), '${error}', { DOWNLOAD_ARCHIVE_SAVINGS_ERROR: view('erreur') }),
);
