import { ObservableStore } from '@core/store/observable-store';

/** A store in which, field by field, the write asked for last wins, in whatever order the answers arrive. */
export abstract class OrderedStore<S extends object> extends ObservableStore<S> {
  private clock = 0;
  private readonly writtenAt = new Map<string, number>();

  /** Call it when the request leaves, and the function that it returns when the answer has come. */
  reserveWrite(): (changes: Partial<S>) => void {
    const askedAt = ++this.clock;
    return (changes) => {
      const fresh = Object.entries(changes).filter(([field]) => askedAt >= (this.writtenAt.get(field) ?? 0));
      for (const [field] of fresh) this.writtenAt.set(field, askedAt);
      if (fresh.length) this.setState({ ...this.state, ...Object.fromEntries(fresh) });
    };
  }

  override patchState(changes: Partial<S>): void {
    this.reserveWrite()(changes);
  }
}
