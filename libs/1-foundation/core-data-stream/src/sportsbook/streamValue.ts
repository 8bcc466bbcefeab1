import { observable, whileObserved, type Observable } from '@varantis/state';

/**
 * An observable value behind a subscription: its first observer starts it, the end of the last one
 * stops it, and the next observer starts it again. Reading it once starts nothing.
 */
export function streamValue<Value extends object>(
  initial: Value,
  start: (set: (value: Value) => void) => () => void,
): Observable<Value> {
  const value$ = observable<object>(initial);
  whileObserved(value$, () => start((value) => value$.set(value)));
  return value$ as unknown as Observable<Value>;
}
