/*
 * Assembles the carousel around whichever component draws the strip. The children become a flat
 * list, the scroll hook measures them through the strip's layout and scroll callbacks, and its
 * state feeds the fades, the controls and the pagination. Those parts get observables and read
 * them themselves, so this component need not subscribe to the scroll position. Presses on
 * controls and dots go back to the hook, which moves the strip through the ref they share.
 */
import { Children, isValidElement, useId, useRef, useState, type ComponentType, type ReactElement } from 'react';
import { Platform, View, type ViewStyle } from 'react-native';
import { cx } from '../../../styling/cx';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { useVUITheme } from '../../../theme/useVUITheme';
import { CarouselNextButton, CarouselPrevButton, OVER_SLIDES } from './CarouselControls';
import { CarouselPagination } from './CarouselPagination';
import { CarouselWrapper } from './CarouselWrapper';
import { GradientOverlay } from './GradientOverlay';
import type { CarouselLength, CarouselProps, StrategyProps } from './types';
import { useCarouselScroll } from './useCarouselScroll';
import { useMouseDrag } from './useMouseDrag';

/** 8, "8" and "8px" are the same length. */
const toPoints = (length: CarouselLength = 0) => (typeof length === 'number' ? length : parseFloat(length) || 0);

/**
 * The frame spans the full height so that the button sits in the middle. Its views use "box-none",
 * so touches beside the button still reach the slides.
 */
const controlFrame = 'absolute inset-y-0 z-10 justify-center';

interface CarouselBaseProps extends Omit<CarouselProps, 'renderStrategy'> {
  /** Draws the slides. */
  Strip: ComponentType<StrategyProps>;
}

export function CarouselBase({ Strip, ...props }: CarouselBaseProps) {
  const { itemSpacing = 0, showControls = 'hover', showFade = false, centerSlides = false } = props;
  const generatedId = useId();
  const frame = useRef<View>(null);
  const [isHovered, setIsHovered] = useState(false);
  const { mode } = useVUITheme();
  const resolveRaw = useResolveRawColor();
  useMouseDrag(frame, props.draggable ?? true);

  // Slide indexes count only elements: an element, null, a text and another element make two
  // slides, with indexes 0 and 1. A fragment counts as one slide, since toArray does not open it.
  const slides = Children.toArray(props.children).filter((child): child is ReactElement => isValidElement(child));
  // The hook needs the side paddings as numbers to work out where slides start and end. The same
  // values go into contentStyle, so the computed positions match the layout.
  const leftPadding = toPoints(props.leftPadding);
  const rightPadding = toPoints(props.rightPadding);
  const scroll = useCarouselScroll({
    slides,
    spacing: itemSpacing,
    leftPadding,
    rightPadding,
    onImpression: (slide, index) => {
      props.handleItemImpression?.(slide, index);
      props.onItemImpression?.(slide, index);
    },
  });

  const contentStyle: ViewStyle = {
    paddingLeft: leftPadding,
    paddingRight: rightPadding,
    paddingTop: toPoints(props.topPadding),
    paddingBottom: toPoints(props.bottomPadding),
    ...(centerSlides ? { flexGrow: 1, justifyContent: 'center' } : {}),
  };
  // true means the same as "always"; false and "none" keep the controls away even under a pointer.
  const areControlsShown =
    showControls === true || showControls === 'always' || (showControls === 'hover' && isHovered);
  // Only the default button type gets the extra surface; a caller who names a type gets that
  // button's own look, even when naming "tertiary".
  const look = {
    hideAtEdge: props.hideAtEdge ?? true,
    controlSize: props.controlSize ?? 'sm',
    controlButtonType: props.controlButtonType ?? 'tertiary',
    className: props.controlButtonType ? undefined : OVER_SLIDES,
  } as const;
  const fade = { fadeType: props.fadeType ?? mode, fadeColor: props.fadeColor ?? resolveRaw('bg-base', '') };
  const hover = {
    // A touch also enters, but it must not bring up the hover controls.
    onPointerEnter: (event: { nativeEvent: { pointerType?: string } }) =>
      setIsHovered(event.nativeEvent.pointerType !== 'touch'),
    onPointerLeave: () => setIsHovered(false),
  };

  return (
    <CarouselWrapper
      id={props.id ?? generatedId}
      role="group"
      itemsDescription={props.itemsDescription}
      className={cx('w-full', props.className)}
      testID={props.testID}
    >
      <View
        ref={frame}
        onLayout={(event) => scroll.setViewportWidth(event.nativeEvent.layout.width)}
        {...(Platform.OS === 'web' ? hover : {})}
      >
        <Strip
          childArray={slides}
          totalItems={slides.length}
          nativeScroll={scroll.nativeScroll}
          listRef={scroll.stripRef}
          itemSpacing={itemSpacing}
          slideStyle={props.slideStyle}
          contentStyle={contentStyle}
          itemsDescription={props.itemsDescription}
          initialNumToRender={props.initialNumToRender}
          windowSize={props.windowSize}
          scrollEventThrottle={props.scrollEventThrottle}
          snapProps={centerSlides ? { snapToOffsets: scroll.snapOffsets, decelerationRate: 'fast' } : undefined}
        />
        {showFade ? (
          <>
            <GradientOverlay {...fade} position="left" $atEdge={scroll.state.isBeginning} />
            <GradientOverlay {...fade} position="right" $atEdge={scroll.state.isEnd} />
          </>
        ) : null}
        {areControlsShown ? (
          <>
            <View className={cx(controlFrame, 'left-2')} pointerEvents="box-none">
              <CarouselPrevButton {...look} $isBeginning={scroll.state.isBeginning} onPrev={scroll.onPrev} />
            </View>
            <View className={cx(controlFrame, 'right-2')} pointerEvents="box-none">
              <CarouselNextButton {...look} $isEnd={scroll.state.isEnd} onNext={scroll.onNext} />
            </View>
          </>
        ) : null}
      </View>
      <CarouselPagination
        visible={props.showPagination ?? false}
        mode={props.paginationMode}
        totalItems={slides.length}
        $activeIndex={scroll.state.activeIndex}
        $startCount={scroll.state.startCount}
        $endCount={scroll.state.endCount}
        onDotPress={scroll.onDotPress}
      />
    </CarouselWrapper>
  );
}
