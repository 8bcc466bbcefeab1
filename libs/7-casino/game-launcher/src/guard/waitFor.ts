/** The launch was overtaken, closed or turned down: there is nothing to tell. */
export class Stopped extends Error {}

interface Wait {
  /** Of the launch that waits, which may end before the answer comes. */
  signal: AbortSignal;
  milliseconds: number;
  timeout: () => Error;
}

type Unsubscribe = () => void;

/** Waits for what `subscribe` hears, be it at once or later. */
export async function waitFor<T>(
  { signal, milliseconds, timeout }: Wait,
  subscribe: (answer: (value: T) => void, stop: () => void) => Unsubscribe[],
): Promise<T> {
  if (signal.aborted) throw new Stopped();
  const cleanUps: Unsubscribe[] = [];
  try {
    return await new Promise<T>((resolve, reject) => {
      const stop = () => reject(new Stopped());
      const timer = setTimeout(() => reject(timeout()), milliseconds);
      signal.addEventListener('abort', stop);
      cleanUps.push(
        () => clearTimeout(timer),
        () => signal.removeEventListener('abort', stop),
        ...subscribe(resolve, stop),
      );
    });
  } finally {
    for (const cleanUp of cleanUps) cleanUp();
  }
}
