import { useEffect, useRef, type RefObject } from 'react';

/** For an outcome that comes late: whether the view that asked for it is still there to tell it. */
export function useIsShown(): Readonly<RefObject<boolean>> {
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
}
