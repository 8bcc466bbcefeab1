import { isPrimitive, trackSelector, type ListenerParams, type Selector } from '@legendapp/state';
import { useState, useSyncExternalStore } from 'react';

/** Far longer than React takes from a component's first render to its mount. */
const GIVEN_UP_AFTER_MS = 5000;

/** They have rendered and not mounted yet. React may drop such a render, and tells nobody. */
const unmounted = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

function releaseUnmounted(): void {
  timer = undefined;
  for (const release of unmounted) release();
  unmounted.clear();
}

function awaitMount(release: () => void): void {
  unmounted.add(release);
  timer ??= setTimeout(releaseUnmounted, GIVEN_UP_AFTER_MS);
}

function endWait(release: () => void): void {
  if (!unmounted.delete(release) || unmounted.size > 0) return;
  clearTimeout(timer);
  timer = undefined;
}

/** How many selectors are running: one may set a value, and React forbids to redraw others during a render. */
let running = 0;

function createReader<T>() {
  let selector: Selector<T>;
  let shown: T;
  let version = 0;
  let stop: (() => void) | undefined;
  let redraw: (() => void) | undefined;

  function release(): void {
    stop?.();
    stop = undefined;
  }

  function read(): T {
    release();
    running += 1;
    try {
      const { value, dispose } = trackSelector(selector, update);
      stop = dispose;
      return value;
    } finally {
      running -= 1;
    }
  }

  function update({ value }: Pick<ListenerParams, 'value'>): void {
    const next = read();
    // Objects are changed in place: the same one may hold something new.
    if (next === shown && (isPrimitive(next) || next !== value)) return;
    version += 1;
    if (running > 0) queueMicrotask(() => redraw?.());
    else redraw?.();
  }

  return {
    render(wanted: Selector<T>): T {
      selector = wanted;
      shown = read();
      if (!redraw) awaitMount(release);
      return shown;
    },
    subscribe(onChange: () => void): () => void {
      endWait(release);
      redraw = onChange;
      // It was given up, or hidden for a while. Only after the first render does React compare the versions by itself.
      if (!stop && (read() !== shown || !isPrimitive(shown))) {
        version += 1;
        onChange();
      }
      return () => {
        release();
        redraw = undefined;
      };
    },
    getVersion: () => version,
  };
}

/**
 * What the selector reads, now and after each change.
 *
 * The package's own hook observes from the first render on and stops at the unmount. A render that React
 * drops, as it does whenever something more urgent interrupts the opening of a page, would observe for good.
 */
export function useValue<T>(selector: Selector<T>): T {
  // The compiler would call `render` only for another selector.
  'use no memo';
  const [reader] = useState(createReader<T>);
  const value = reader.render(selector);
  useSyncExternalStore(reader.subscribe, reader.getVersion, reader.getVersion);
  return value;
}
