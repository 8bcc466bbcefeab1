import { offsetInPage, useIsDesktopWeb, usePageScroll } from '@varantis/sportsbook-shared';
import { type ReactNode, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

function useSnapToStickyNavOnChange(
  offset: { readonly current: number },
  dependencies: readonly unknown[],
  behavior: ScrollBehavior = 'auto',
): void {
  const controller = usePageScroll();
  useEffect(() => {
    controller?.snapToStickyNav(offset.current, behavior);
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [controller, behavior, ...dependencies]);
}

interface StickyPageNavProps {
  /** A new value brings a page that has scrolled past the bars back up to them. */
  snapKey?: string | number;
  behavior?: ScrollBehavior;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const STICKY = { position: 'sticky', top: 0, zIndex: 10 } as unknown as ViewStyle;

/** Keeps a page's bars at the top while the page scrolls on desktop web; elsewhere an ordinary view. */
export function StickyPageNav({ snapKey, behavior, style, children }: StickyPageNavProps) {
  const isDesktopWeb = useIsDesktopWeb();
  const controller = usePageScroll();
  const place = useRef<View>(null);
  // Measured on an empty view above the bars, and only when needed: stuck bars report where they stick, and
  // a browser sends no layout event when something above them grows.
  const offset = {
    get current() {
      return controller && place.current ? offsetInPage(place.current as unknown as Element, controller) : 0;
    },
  };
  useSnapToStickyNavOnChange(offset, [snapKey], behavior);
  return (
    <>
      {controller && <View ref={place} />}
      <View style={[isDesktopWeb && STICKY, style]}>{children}</View>
    </>
  );
}
