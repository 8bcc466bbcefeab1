import { Slot, useGlobalSearchParams, useIsFocused, usePathname } from 'expo-router';
import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
} from 'react';
import { ScrollView, View } from 'react-native';
import { PageScrollProvider } from './pageScroll';

/** What the desktop layout puts below every page, inside the column that scrolls. */
export const PageFooterContext = createContext<ReactNode>(null);

/**
 * The pages of a tab in a wide browser window: one at a time, and scrolled as a whole, so that a
 * page needs no scroll view of its own there.
 */
export function DesktopWebSlot({ screenLayout }: { screenLayout: (page: { children: ReactElement }) => ReactElement }) {
  const footer = useContext(PageFooterContext);
  const [element, setElement] = useState<HTMLElement | null>(null);
  const holdElement = useCallback((view: ScrollView | null) => setElement(view?.getScrollableNode() ?? null), []);

  // The side bar leads from one competition or collection to the next without a change of path.
  const { sportId, competitionId, collectionName } = useGlobalSearchParams();
  const page = [usePathname(), sportId, competitionId, collectionName].join(' ');
  const isFocused = useIsFocused();
  const shown = useRef(page);
  // The URL changes for a modal and for another tab too: then the page keeps its place.
  useEffect(() => {
    if (!isFocused || page === shown.current) return;
    shown.current = page;
    element?.scroll({ top: 0 });
  }, [element, isFocused, page]);

  return (
    <ScrollView ref={holdElement} testID="page-scroll" className="w-full flex-1" contentContainerClassName="w-full">
      <PageScrollProvider element={element}>
        {/* The footer starts out of sight, so that a page which is still loading doesn't push it about. */}
        <View className="min-h-[calc(100vh-84px)] w-full">
          {/* The router hands it on to its navigator, though its types don't say so. */}
          <Slot {...({ screenLayout } as object)} />
        </View>
        {footer}
      </PageScrollProvider>
    </ScrollView>
  );
}
