import { Slot, usePathname, useSegments } from 'expo-router';
import { useEffect, useRef } from 'react';
import { ScrollView } from 'react-native';

/**
 * The pages of a tab in a wide browser window: one at a time, and scrolled as a whole, so that a
 * page needs no scroll view of its own there.
 */
export function DesktopWebSlot() {
  const pathname = usePathname();
  const scroll = useRef<ScrollView>(null);
  const isCovered = useSegments()[0] !== '(tabs)';
  const shown = useRef(pathname);
  // The address changes for a modal too: the page below it keeps its place.
  useEffect(() => {
    if (isCovered || pathname === shown.current) return;
    shown.current = pathname;
    scroll.current?.scrollTo({ y: 0, animated: false });
  }, [isCovered, pathname]);
  return (
    <ScrollView ref={scroll} className="w-full flex-1" contentContainerClassName="w-full grow">
      <Slot />
    </ScrollView>
  );
}
