import { usePageScroll } from '@varantis/sportsbook-shared';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWindowDimensions, type LayoutChangeEvent, type ScrollView, type ScrollViewProps } from 'react-native';

/** The first prices wait for no other group. */
const FIRST_GROUPS = 1;
/** Groups are drawn this many window heights down from the top of the window. */
const WINDOWS_AHEAD = 2;
/** The bar follows the scrolling again once a jump has been still for so long. */
const JUMP_REST_MS = 300;

/**
 * The scrolling of a page of groups under a sticky bar: how many groups are drawn, which one is at the top,
 * and the jump to one. Offsets are summed from heights, because a browser reports no view that only moves.
 */
export function useGroupScroll(ids: readonly string[]) {
  const column = usePageScroll();
  const scrollRef = useRef<ScrollView>(null);
  const { height: windowHeight } = useWindowDimensions();
  const [drawnCount, setDrawnCount] = useState(FIRST_GROUPS);
  const [currentId, setCurrentId] = useState<string>();
  const page = useRef({
    heights: new Map<string, number>(),
    aboveBar: 0,
    scrollTop: 0,
    wantedId: undefined as string | undefined,
    jumpedAt: -Infinity,
  });

  /** Where each measured group starts, and then where the last of them ends. */
  function offsets(): number[] {
    const tops = [page.current.aboveBar];
    for (const id of ids.slice(0, drawnCount)) {
      const height = page.current.heights.get(id);
      if (height === undefined) break;
      tops.push(tops.at(-1)! + height);
    }
    return tops;
  }

  function scrollTo(top: number, animated: boolean): void {
    page.current.jumpedAt = performance.now();
    if (column) column.scrollTo(top, animated ? 'smooth' : 'auto');
    else scrollRef.current?.scrollTo({ y: top, animated });
  }

  /** Draws what has come within reach, and makes the jump that waited for it. */
  function catchUp(): void {
    const tops = offsets();
    if (tops.length <= Math.min(drawnCount, ids.length)) return;
    const wantedTop = tops[ids.indexOf(page.current.wantedId ?? '')];
    const reach = (wantedTop ?? page.current.scrollTop) + WINDOWS_AHEAD * windowHeight;
    if (drawnCount < ids.length && tops.at(-1)! < reach) return setDrawnCount(drawnCount + 1);
    if (wantedTop === undefined) return;
    page.current.wantedId = undefined;
    scrollTo(wantedTop, Math.abs(wantedTop - page.current.scrollTop) < WINDOWS_AHEAD * windowHeight);
  }

  function onScrolled(scrollTop: number): void {
    page.current.scrollTop = scrollTop;
    const now = performance.now();
    if (now - page.current.jumpedAt < JUMP_REST_MS) page.current.jumpedAt = now;
    else if (!page.current.wantedId) {
      const passed = offsets().filter((top) => top <= scrollTop + windowHeight / 4).length;
      setCurrentId(ids[Math.min(Math.max(passed, 1), ids.length) - 1]);
    }
    catchUp();
  }
  const onColumnScrolled = useEffectEvent(onScrolled);
  useEffect(() => column?.subscribe(() => onColumnScrolled(column.getScrollTop())), [column]);

  // A group that was drawn before, and kept its height, reports no layout.
  const onDrawn = useEffectEvent(catchUp);
  useEffect(() => onDrawn(), [drawnCount, ids]);

  // A covered page measures 0 in the browser.
  const measured =
    (keep: (height: number) => void) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      if (layout.width === 0) return;
      keep(layout.height);
      catchUp();
    };

  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) => onScrolled(nativeEvent.contentOffset.y);

  return {
    drawnCount,
    currentId,
    scrollProps: { ref: scrollRef, onScroll, scrollEventThrottle: 50 },
    onAboveBarLayout: (event: LayoutChangeEvent) => measured((height) => (page.current.aboveBar = height))(event),
    onGroupLayout: (id: string, event: LayoutChangeEvent) =>
      measured((height) => page.current.heights.set(id, height))(event),
    jumpTo(id: string) {
      const index = ids.indexOf(id);
      if (index < 0) return;
      page.current.wantedId = id;
      setCurrentId(id);
      if (index < drawnCount) catchUp();
      else setDrawnCount(index + 1);
    },
    /** For other groups: back up to the bar, never down. */
    startOver() {
      setDrawnCount(FIRST_GROUPS);
      if (page.current.scrollTop > page.current.aboveBar) scrollTo(page.current.aboveBar, false);
    },
  };
}
