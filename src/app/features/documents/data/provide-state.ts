/*
 * Registers the slice of the documents feature with the NgRx store.
 */
import { provideState } from '@ngrx/store';
import { transactionDocumentsFeature } from './transaction-documents-slice';

export const provideDocumentsState = () => provideState(transactionDocumentsFeature);
