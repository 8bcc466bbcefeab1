import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';

interface PageScrollController {
  element: HTMLElement;
  scrollTo(top: number, behavior?: ScrollBehavior): void;
  getScrollTop(): number;
  /** Returns the function that removes the listener. */
  subscribe(listener: () => void): () => void;
  /** Comes back up to the offset; never scrolls down. */
  snapToStickyNav(top: number, behavior?: ScrollBehavior): void;
}

const PageScrollContext = createContext<PageScrollController | null>(null);

/** The scrolling content column of the desktop site. Null on the phone, where each page scrolls by itself. */
export const usePageScroll = (): PageScrollController | null => useContext(PageScrollContext);

function controllerOf(element: HTMLElement): PageScrollController {
  // `scroll`, because a ScrollView replaces its element's `scrollTo` by one that takes other arguments.
  const scrollTo = (top: number, behavior: ScrollBehavior = 'auto') => element.scroll({ top, behavior });
  return {
    element,
    scrollTo,
    getScrollTop: () => element.scrollTop,
    subscribe(listener) {
      element.addEventListener('scroll', listener, { passive: true });
      return () => element.removeEventListener('scroll', listener);
    },
    snapToStickyNav(top, behavior) {
      if (element.scrollTop > top) scrollTo(top, behavior);
    },
  };
}

export function PageScrollProvider({ element, children }: { element: HTMLElement | null; children?: ReactNode }) {
  const controller = useMemo(() => element && controllerOf(element), [element]);
  return <PageScrollContext value={controller}>{children}</PageScrollContext>;
}

/** How far the page has to scroll to bring `node` to its top. */
export const offsetInPage = (node: Element, { element }: PageScrollController): number =>
  node.getBoundingClientRect().top - element.getBoundingClientRect().top + element.scrollTop;

/** The visible height of a scrolling element; null where it can't be watched. */
export function useScrollportHeight(element: HTMLElement | null | undefined): number | null {
  const [height, setHeight] = useState<number | null>(null);
  useEffect(() => {
    if (!element || typeof ResizeObserver === 'undefined') return undefined;
    const measure = () => setHeight(element.clientHeight);
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    measure();
    return () => observer.disconnect();
  }, [element]);
  return element ? height : null;
}
