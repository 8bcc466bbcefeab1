import { isObservable, type Observable, useValue } from '@varantis/state';

/** A prop that may be handed over as it is or as an observable of it. */
export type ObservableProp<T> = T | Observable<T>;

/** The current value of such a prop; the caller is drawn again when the observable changes. */
export function useObservableProp<T>(prop: ObservableProp<T>): T {
  // The function form reads only observables: a plain record must not be searched for observables.
  return useValue(() => (isObservable(prop) ? (prop as unknown as { get(): T }).get() : (prop as T)));
}
