/*
 * Filters and sorts document rows in memory, without changing the array it is given.
 */
import type { Sort } from '@angular/material/sort';
import type { TransactionDocument } from '../models/transaction-document';

export function documentFieldsContainsResearch(
  { label, enterprise, emitter }: TransactionDocument,
  text: string,
): boolean {
  const wanted = text.trim().toLowerCase();
  return [label, enterprise, emitter].some((field) => field?.toLowerCase().includes(wanted));
}

const TEXT_COLUMNS: Partial<Record<string, 'label' | 'enterprise' | 'emitter' | 'partnerContractId'>> = {
  label: 'label',
  enterprise: 'enterprise',
  emitter: 'emitter',
  'partner-contract-id': 'partnerContractId',
};

export function sortDocuments(
  documents: readonly TransactionDocument[],
  { active, direction }: Sort,
): readonly TransactionDocument[] {
  if (!direction) return documents;
  // A column missing from the map, such as date, has no field and is compared by date.
  const field = TEXT_COLUMNS[active];
  const sign = direction === 'asc' ? 1 : -1;
  // Sorts a copy, as sort() works in place. A missing text counts as empty, so it comes first in
  // ascending order.
  return [...documents].sort(
    (a, b) => sign * (field ? (a[field] ?? '').localeCompare(b[field] ?? '') : a.date.diff(b.date)),
  );
}
