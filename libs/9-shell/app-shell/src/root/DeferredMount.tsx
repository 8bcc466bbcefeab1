import { whenIdle } from '@varantis/platform';
import { useEffect, useState, type ReactNode } from 'react';

/** Draws its children once the app has nothing better to do. */
export function DeferredMount({ children }: { children: ReactNode }) {
  const [isIdle, setIsIdle] = useState(false);
  useEffect(() => whenIdle(() => setIsIdle(true)), []);
  return isIdle ? children : null;
}
