import { useEffect, useRef } from 'react';

/** Once for each screen, however often its effects run. */
export function useOnFirstShow(work: () => void): void {
  const isDone = useRef(false);
  useEffect(() => {
    if (isDone.current) return;
    isDone.current = true;
    work();
  });
}
