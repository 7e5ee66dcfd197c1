import { BehaviorSubject, distinctUntilChanged, map, Observable } from 'rxjs';

/** Immutable state, replaced at each change; subscribers get the current value first. */
export abstract class ObservableStore<S extends object> {
  private readonly subject: BehaviorSubject<S>;
  readonly state$: Observable<S>;

  protected constructor(initialState: S) {
    this.subject = new BehaviorSubject(initialState);
    this.state$ = this.subject.asObservable();
  }

  get state(): S {
    return this.subject.value;
  }

  setState(state: S): void {
    this.subject.next(state);
  }

  patchState(changes: Partial<S>): void {
    this.setState({ ...this.state, ...changes });
  }

  /** One field, each time it changes. */
  select<K extends keyof S>(field: K): Observable<S[K]> {
    return this.state$.pipe(
      map((state) => state[field]),
      distinctUntilChanged(),
    );
  }
}
