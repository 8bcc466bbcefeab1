/*
 * Shows a carousel with one tile in the middle and a smaller, fainter neighbour on either side.
 * The measured width sets the tile's size and the room beside it, and the strip isn't mounted
 * until that width is known. Two functions then share the motion, both driven by a slide's
 * progress, which is 0 in the middle and -1 or 1 for the neighbours: one sets position and
 * stacking, the other shift, scale and opacity.
 */
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { CasinoGameTile } from '../tile/CasinoGameTile';
import type { CasinoGameTileProps } from '../tile/types';
import { Arrow } from './Arrow';
import { type Progress, SlideStrip, type SlideStripHandle } from './SlideStrip';
import { HORIZONTAL_PADDING_TOTAL, useTileLayoutWidth } from './layout';
import { fitPicture } from './trays';

const ASPECT_RATIO = 1.29;
const CENTER_SCALE = 1;
const SIDE_SCALE = 0.9;
/** Neighbours are pushed outward by a tenth of a tile. */
const INNER_SHIFT_RATIO = -0.1;
const GAP = 8;
const WIDE_LAYOUT = 1094;
const AROUND = [-1, 0, 1];
const FARTHER = [-2, -1, 0, 1, 2];
/**
 * One on each side is enough, since a slide two steps away has an opacity of 0.
 */
const IN_SIGHT = { before: 1, after: 1 };

interface ZoomSlideItemProps {
  item: CasinoGameTileProps;
  animationValue: Progress;
  tileWidth: number;
  tileHeight: number;
  aspectRatio: number;
}

function ZoomSlideItem({ item, animationValue, tileWidth, tileHeight, aspectRatio }: ZoomSlideItemProps) {
  const look = useAnimatedStyle(() => {
    // Negative, so the left neighbour moves left and the right one right: with a tile 200 wide
    // they shift by -20 and 20.
    const shift = tileWidth * INNER_SHIFT_RATIO;
    // The shift stands before the scale, so it isn't shrunk along with the tile.
    return {
      transform: [
        { translateX: interpolate(animationValue.value, AROUND, [shift, 0, -shift]) },
        { scale: interpolate(animationValue.value, AROUND, [SIDE_SCALE, CENTER_SCALE, SIDE_SCALE]) },
      ],
      // A neighbour lets through what lies behind it: the next slide but one must be gone.
      opacity: interpolate(animationValue.value, FARTHER, [0, 0.6, 1, 0.6, 0]),
    };
  });
  return (
    <Animated.View style={[{ width: tileWidth, height: tileHeight }, look]}>
      <CasinoGameTile {...fitPicture(item, { width: tileWidth, aspectRatio })} aspectRatio={aspectRatio} />
    </Animated.View>
  );
}

interface CasinoZoomCarouselProps {
  tiles: readonly CasinoGameTileProps[];
  /** How many tile widths the row holds. */
  slidesToShow?: number;
  aspectRatio?: number;
  showArrows?: boolean;
  testID?: string;
}

/** One game in the middle, with its neighbours smaller and half behind it. */
export function CasinoZoomCarousel(props: CasinoZoomCarouselProps) {
  const { tiles, aspectRatio = ASPECT_RATIO, showArrows = false, testID = 'casino-zoom-carousel' } = props;
  const layoutWidth = useTileLayoutWidth();
  const [measured, setMeasured] = useState(0);
  const carousel = useRef<SlideStripHandle>(null);

  // A caller's value wins over the one for the layout. The width is divided by it below, so it has
  // to be above zero.
  const slides = props.slidesToShow ?? (layoutWidth < WIDE_LAYOUT ? 1.5 : 1.75);
  // Zero until the first layout, which keeps the strip from mounting.
  const width = Math.min(measured, layoutWidth - HORIZONTAL_PADDING_TOTAL);
  // For a width of 358 and 1.5 slides, 350 / 1.5 makes the tile 233.3 wide and about 181 high at
  // 1.29, with 58.3 left on each side.
  const tileWidth = width > 0 ? (width - GAP) / slides : 0;
  const tileHeight = tileWidth / aspectRatio;
  const sidePadding = width > 0 ? (width - tileWidth - GAP) / 2 : 0;

  // The left neighbour starts at 0, the middle tile at sidePadding and the right neighbour at
  // twice that, so they overlap instead of standing side by side.
  const place = useCallback(
    (value: number) => {
      'worklet';
      // Gives 2 in the middle, 0 for a neighbour and, as interpolate runs on past its range, -2 at
      // two steps. It serves as elevation too, which also orders views on Android.
      const order = Math.round(interpolate(value, AROUND, [0, 2, 0]));
      return {
        transform: [{ translateX: interpolate(value, AROUND, [0, sidePadding, 2 * sidePadding]) }],
        zIndex: order,
        elevation: order,
      };
    },
    [sidePadding],
  );

  // Stays below the hooks, which may not be skipped on any render.
  if (tiles.length === 0) return null;
  // The strip loops only with more tiles than the slides rounded up: at 1.5 or 1.75 that takes at
  // least three.
  return (
    <View
      testID={testID}
      // A layer of its own: far slides have an order below zero and would slip behind the page.
      className="z-0 mx-[16px] mb-xs items-center"
      onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
    >
      {width > 0 && (
        <SlideStrip
          key={tiles.length}
          ref={carousel}
          count={tiles.length}
          loop={tiles.length > Math.ceil(slides)}
          step={tileWidth + GAP}
          inSight={IN_SIGHT}
          place={place}
          style={{ width, height: tileHeight, overflow: 'hidden' }}
          renderSlide={(index, progress) => (
            <ZoomSlideItem
              item={tiles[index]!}
              animationValue={progress}
              tileWidth={tileWidth}
              tileHeight={tileHeight}
              aspectRatio={aspectRatio}
            />
          )}
        />
      )}
      {showArrows && (
        <>
          <Arrow side="left" onPress={() => carousel.current?.slideBy(-1)} />
          <Arrow side="right" onPress={() => carousel.current?.slideBy(1)} />
        </>
      )}
    </View>
  );
}
