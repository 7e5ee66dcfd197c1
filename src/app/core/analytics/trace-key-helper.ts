import type { TraceTable } from './trace';

export class TraceKeyHelper {
  /** Stamps each entry with its code, for debugging. */
  static injectKey(table: Partial<TraceTable>): void {
    for (const [code, entry] of Object.entries(table)) if (entry) entry.key = code;
  }
}
