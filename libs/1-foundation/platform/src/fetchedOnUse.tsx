import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { retryPause } from './retryPause';

interface Download<Props> {
  Component?: ComponentType<Props>;
  failure?: { error: unknown };
}

/**
 * A component whose code is fetched when it is first drawn. Unlike React's `lazy` it doesn't suspend, so the frame
 * around it stands, and it doesn't remember a failed download for ever: it tries again until one succeeds. What the
 * player waits for says so instead, by a view of its own or, with "throw", by the error boundary around it. There the
 * next mount is the next try.
 */
export function fetchedOnUse<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  placeholder: ReactNode = null,
  onFailure: 'retry' | 'throw' | ((tryAgain: () => void) => ReactNode) = 'retry',
) {
  let fetched: Download<Props> = {};
  return function FetchedOnUse(props: Props) {
    const [{ Component, failure }, setDownload] = useState(fetched);
    useEffect(() => {
      if (Component || failure) return;
      let isMounted = true;
      let timer: ReturnType<typeof setTimeout> | undefined;
      const attempt = (failures: number) =>
        void load().then(
          (loaded) => setDownload((fetched = { Component: loaded })),
          (error: unknown) => {
            if (!isMounted) return;
            if (onFailure !== 'retry') setDownload({ failure: { error } });
            else timer = setTimeout(() => attempt(failures + 1), retryPause(failures));
          },
        );
      attempt(0);
      return () => {
        isMounted = false;
        clearTimeout(timer);
      };
    }, [Component, failure]);
    if (failure) {
      if (typeof onFailure === 'function') return onFailure(() => setDownload({}));
      throw failure.error;
    }
    return Component ? <Component {...props} /> : placeholder;
  };
}
