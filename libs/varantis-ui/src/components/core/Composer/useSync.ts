import { SyncPauseContext } from '@varantis/core-data-stream/sportsbook';
import { isObservable, type Observable, observable, useValue } from '@varantis/state';
import { useContext, useState } from 'react';

type Fields = Record<string, unknown>;

const neverPaused$ = observable(false);

const read = (value: unknown): unknown =>
  isObservable(value) ? (value as unknown as Observable<unknown>).get() : value;

const readAll = (sync: unknown): Fields => {
  const fields = read(sync);
  if (typeof fields !== 'object' || fields === null) return {};
  return Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, read(value)]));
};

/**
 * Lays the live values of `sync` (a store, or a record of stores by prop name) over a component's
 * props. While its screen is out of focus nothing is watched and the last values stay.
 */
export const useSync = <P extends object>(props: P & { sync?: unknown }): P => {
  const isPaused$ = useContext(SyncPauseContext) ?? neverPaused$;
  const [held] = useState<{ fields: Fields }>(() => ({ fields: {} }));
  const live = useValue(() => {
    if (!isPaused$.get()) held.fields = readAll(props.sync);
    return held.fields;
  });
  const known = Object.entries(live).filter(([, value]) => value !== undefined);
  return { ...props, ...Object.fromEntries(known) };
};
