import { useEffect, useState, type ComponentType, type ReactNode } from 'react';

const FIRST_RETRY_MS = 1000;
const LONGEST_RETRY_MS = 30_000;

/**
 * A component whose code is fetched when it is first drawn. Unlike `lazy` it neither suspends nor
 * throws, so the frame around it stands, and a failed download is tried again.
 */
export function fetchedOnUse<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  placeholder: ReactNode = null,
) {
  let fetched: { Component?: ComponentType<Props> } = {};
  return function FetchedOnUse(props: Props) {
    const [{ Component }, setFetched] = useState(fetched);
    useEffect(() => {
      if (Component) return;
      let isMounted = true;
      let timer: ReturnType<typeof setTimeout> | undefined;
      const attempt = (pauseMs: number) =>
        void load().then(
          (loaded) => setFetched((fetched = { Component: loaded })),
          () => {
            if (isMounted) timer = setTimeout(() => attempt(Math.min(pauseMs * 2, LONGEST_RETRY_MS)), pauseMs);
          },
        );
      attempt(FIRST_RETRY_MS);
      return () => {
        isMounted = false;
        clearTimeout(timer);
      };
    }, [Component]);
    return Component ? <Component {...props} /> : placeholder;
  };
}
