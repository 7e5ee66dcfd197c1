/*
 * Checks the reducer alone, by folding two actions into a state and comparing the whole result.
 */
import { DateHelper } from '@core/helpers/date-helper';
import type { TransactionDocument } from '../models/transaction-document';
import { TransactionDocumentsActions, transactionDocumentsFeature } from './transaction-documents-slice';

const document = (label: string): TransactionDocument => ({
  date: DateHelper.createDate('2024-03-05'),
  label,
  type: 'ANNUAL_STATEMENT',
  downloadLink: null,
  downloadableFileName: label,
});

it('shows a page that is held without forgetting the others', () => {
  const [first, second] = [[document('first')], [document('second')]];
  const availableDocuments = new Map([
    [1, first],
    [2, second],
  ]);
  const page = { pageNumber: 2, totalPages: 2, totalElements: 2, pageSize: 1 };
  // The second action carries rows only, so the map and the page set by the first must survive it.
  // The explicit undefined makes the reducer start from its initial state; without that argument
  // `reduce` would take the first action for the state.
  const state = [
    TransactionDocumentsActions.addDocumentsFromCurrentPageLoaded({
      currentDocuments: second,
      availableDocuments,
      page,
    }),
    TransactionDocumentsActions.addDocumentsFromCurrentPageLoaded({ currentDocuments: first }),
  ].reduce(transactionDocumentsFeature.reducer, undefined);
  // Neither action sets the period, so it keeps its initial value of 1.
  expect(state).toEqual({ currentDocuments: first, availableDocuments, page, currentPeriod: 1 });
});
