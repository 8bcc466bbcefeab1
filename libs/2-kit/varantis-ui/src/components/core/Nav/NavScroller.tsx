/*
 * Lays out the scrolling form of the bar: a horizontal ScrollView between two optional page
 * buttons, with a fade over each end. The scroll object from useNavScroll ties them together: its
 * refs and listeners are attached to the ScrollView and the row, its edge observables go to the
 * buttons and the fades, and its turnPage answers the buttons. Hover is the only state kept here.
 */
import { useRef, useState, type ReactNode } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { cx } from '../../../styling/cx';
import { useVUITheme } from '../../../theme/useVUITheme';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { CarouselNextButton, CarouselPrevButton, OVER_SLIDES } from '../Carousel/CarouselControls';
import { GradientOverlay } from '../Carousel/GradientOverlay';
import { useMouseDrag } from '../Carousel/useMouseDrag';
import type { NavProps } from './types';
import type { useNavScroll } from './useNavScroll';

interface NavScrollerProps {
  nav: NavProps;
  scroll: ReturnType<typeof useNavScroll>;
  innerClassName: string;
  children: ReactNode;
}

/** The scrolling bar with its fades and, where a pointer rests on it, its two controls. */
export function NavScroller({ nav, scroll, innerClassName, children }: NavScrollerProps) {
  const { showControls = 'hover', overlay = true, controlSize = 'xs', controlButtonsHideAtEdge = true } = nav;
  const frame = useRef<View>(null);
  const [isHovered, setIsHovered] = useState(false);
  const { mode } = useVUITheme();
  const resolveRaw = useResolveRawColor();
  // Dragging with the mouse is on unless the owner turns it off.
  useMouseDrag(frame, nav.draggable ?? true);

  // 'hover' depends on pointer events that are attached on the web only, so elsewhere the buttons
  // appear just for true or 'always'.
  const areControlsShown =
    showControls === true || showControls === 'always' || (showControls === 'hover' && isHovered);
  const look = {
    hideAtEdge: controlButtonsHideAtEdge,
    controlSize,
    controlButtonType: 'tertiary',
    className: OVER_SLIDES,
  } as const;
  // A transparent background counts as none, since it gives a fade no colour to blend into.
  const surface = nav.bgColor && nav.bgColor !== 'neutrals-transparent' ? nav.bgColor : undefined;
  // A fade paints the bar's surface; over an unknown one it would show as a patch.
  const showFade = nav.showFade ?? Boolean(surface);
  // Without a surface the fade takes the base background. That matters only when the owner forces
  // `showFade` on.
  const fadeColor = resolveRaw(surface ?? 'bg-base', 'transparent');
  const hover = {
    // A finger fires pointer enter as well; leaving it out keeps a tap from bringing up the
    // buttons.
    onPointerEnter: (event: { nativeEvent: { pointerType?: string } }) =>
      setIsHovered(event.nativeEvent.pointerType !== 'touch'),
    onPointerLeave: () => setIsHovered(false),
  };
  // As an overlay the buttons float over the items and take no width. Otherwise they stand beside
  // the scroller, whose min-w-0 lets it shrink to make room.
  const controlFrame = overlay ? 'absolute inset-y-0 z-10 justify-center' : 'justify-center';

  // Hover is tracked on the outer frame, which also holds the buttons, so moving from the items
  // onto a button does not hide it. The buttons' own frames use box-none to let presses beside a
  // button through to the items. flexGrow on the content stretches a short row to the full width,
  // which items of equal width need in order to share it.
  return (
    <View ref={frame} className="w-full flex-row items-center" {...(Platform.OS === 'web' ? hover : {})}>
      {areControlsShown ? (
        <View className={cx(controlFrame, overlay && 'left-1')} pointerEvents="box-none">
          <CarouselPrevButton {...look} $isBeginning={scroll.edges.isBeginning} onPrev={() => scroll.turnPage(-1)} />
        </View>
      ) : null}
      <View className="min-w-0 flex-1">
        <ScrollView
          ref={scroll.scrollRef}
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          nestedScrollEnabled
          scrollEventThrottle={16}
          contentContainerStyle={{
            flexGrow: 1,
            paddingLeft: nav.leftPadding,
            paddingRight: nav.rightPadding,
            paddingTop: nav.topPadding,
            paddingBottom: nav.bottomPadding,
          }}
          {...scroll.listeners}
        >
          <View
            ref={scroll.rowRef}
            className={innerClassName}
            style={nav.itemSpacing === undefined ? undefined : { gap: nav.itemSpacing }}
            role="menubar"
            aria-label={nav.accessibilityLabel}
          >
            {children}
          </View>
        </ScrollView>
        {showFade ? (
          <>
            <GradientOverlay position="left" $atEdge={scroll.edges.isBeginning} fadeType={mode} fadeColor={fadeColor} />
            <GradientOverlay position="right" $atEdge={scroll.edges.isEnd} fadeType={mode} fadeColor={fadeColor} />
          </>
        ) : null}
      </View>
      {areControlsShown ? (
        <View className={cx(controlFrame, overlay && 'right-1')} pointerEvents="box-none">
          <CarouselNextButton {...look} $isEnd={scroll.edges.isEnd} onNext={() => scroll.turnPage(1)} />
        </View>
      ) : null}
    </View>
  );
}
