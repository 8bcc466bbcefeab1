import { useEffect, useEffectEvent } from 'react';

/** Calls back after the browser's own "back" or "forward" has changed the page. */
export function useBrowserBack(onChange: (path: string) => void): void {
  const change = useEffectEvent(onChange);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    // The router listens to the same event.
    const listen = () => {
      timer = setTimeout(() => change(window.location.pathname), 0);
    };
    window.addEventListener('popstate', listen);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('popstate', listen);
    };
  }, []);
}
