import { useNavigationContainerRef } from 'expo-router';
import { useEffect, useState } from 'react';

/**
 * Inside a tab, phone and desktop have navigators of their own. One that a link opened at a deeper page keeps that
 * to itself until the player moves on, so the next one would begin at the tab's first page.
 */
export function useKeptPages(isDesktop: boolean): void {
  const container = useNavigationContainerRef();
  const [left, setLeft] = useState<{ isDesktop: boolean; state?: ReturnType<typeof container.getRootState> }>({
    isDesktop,
  });
  // Asked while the old navigators are still there to answer.
  if (left.isDesktop !== isDesktop) setLeft({ isDesktop, state: container.getRootState() });
  useEffect(() => {
    if (left.state) container.resetRoot(left.state);
  }, [container, left]);
}
