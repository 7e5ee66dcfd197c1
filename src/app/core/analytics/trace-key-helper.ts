import type { TraceTable } from './trace';

export class TraceKeyHelper {
  /** Writes its code into every entry, so that people who read traces can tell which one they see. */
  static injectKey(table: Partial<TraceTable>): void {
    for (const [code, entry] of Object.entries(table)) if (entry) entry.key = code;
  }
}
