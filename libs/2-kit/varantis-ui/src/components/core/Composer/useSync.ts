import { SyncPauseContext } from '@varantis/core-data-stream/sportsbook';
import { isObservable, type Observable, observable, observe } from '@varantis/state';
import { useContext, useMemo, useState, useSyncExternalStore } from 'react';

type Fields = Record<string, unknown>;

const neverPaused$ = observable(false);

const read = (value: unknown): unknown =>
  isObservable(value) ? (value as unknown as Observable<unknown>).get() : value;

const readAll = (sync: unknown): Fields => {
  const fields = read(sync);
  if (typeof fields !== 'object' || fields === null) return {};
  return Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, read(value)]));
};

const isSame = (a: Fields, b: Fields) => Object.keys({ ...a, ...b }).every((name) => a[name] === b[name]);

/**
 * Watching `sync` is what subscribes its topic, so it begins only once the component is mounted. `useValue`
 * watches from the render on, and a render that React throws away would keep the topic for good.
 */
function follow(sync: unknown, isPaused$: Observable<boolean>, held: { fields: Fields }) {
  let fields = isPaused$.peek() ? held.fields : readAll(sync);
  return {
    read: () => fields,
    subscribe: (redraw: () => void) =>
      observe(({ num: run }) => {
        if (isPaused$.get()) return;
        const next = readAll(sync);
        // Later runs can't be compared: a store changes its value in place.
        if (run > 0 || !isSame(fields, next)) fields = next;
        held.fields = fields;
        redraw();
      }),
  };
}

/**
 * Lays the live values of `sync` (a store, or a record of stores by prop name) over a component's
 * props. While its screen is out of focus nothing is watched and the last values stay.
 */
export const useSync = <P extends object>(props: P & { sync?: unknown }): P => {
  const isPaused$ = useContext(SyncPauseContext) ?? neverPaused$;
  const [held] = useState<{ fields: Fields }>(() => ({ fields: {} }));
  const { sync } = props;
  const store = useMemo(() => follow(sync, isPaused$, held), [sync, isPaused$, held]);
  const live = useSyncExternalStore(store.subscribe, store.read, store.read);
  const known = Object.entries(live).filter(([, value]) => value !== undefined);
  return { ...props, ...Object.fromEntries(known) };
};
