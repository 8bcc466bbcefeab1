/*
 * Shows a looping row of game tiles in which only the current one plays. The outer component works
 * out the tile's size, measures the row and shows a skeleton until the deferred mount is due and
 * the width is known; only then does it mount the strip. Inside, one mute state serves all the
 * slides, and the arrows move the strip through its ref.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { CasinoGameTile } from '../tile/CasinoGameTile';
import { useTileImageFocus } from '../tile/CasinoTileImage';
import type { CasinoGameTileProps } from '../tile/types';
import { Arrow } from './Arrow';
import { HORIZONTAL_PADDING_TOTAL, TILE_GAP, useTileLayoutWidth } from './layout';
import { SlideStrip, type SlideStripHandle } from './SlideStrip';
import { useDeferredMount, useSliderMute } from './sliderHooks';
import { fitPicture } from './trays';

/**
 * Width over height: a tile 480 wide is about 362 high.
 */
const VIDEO_SLIDER_FIXED_ASPECT_RATIO = 1.325;
const SIDE = HORIZONTAL_PADDING_TOTAL / 2;
/** The next slide looks in from the right. */
const PEEK = 24;
const WIDEST = 480;

interface SlidesProps {
  tiles: readonly CasinoGameTileProps[];
  tileWidth: number;
  /**
   * As measured on screen, and above zero by the time the slides are mounted.
   */
  rowWidth: number;
  showArrows: boolean;
}

function Slides({ tiles, tileWidth, rowWidth, showArrows }: SlidesProps) {
  const carousel = useRef<SlideStripHandle>(null);
  const { isMuted, handleToggleMute, mute } = useSliderMute();
  const isFocused = useTileImageFocus();
  // Whoever comes back to the lobby isn't greeted by a sound.
  useEffect(() => {
    // Nothing here turns the sound back on when focus returns; that is left to the button.
    if (!isFocused) mute();
  }, [isFocused, mute]);

  const layout = { width: tileWidth, aspectRatio: VIDEO_SLIDER_FIXED_ASPECT_RATIO };
  // Counts slides that are even partly visible: a step of 400 in a row of 1000 gives 2.5, rounded
  // up to 3, so two are kept after the current one.
  const inSight = Math.ceil(rowWidth / (tileWidth + TILE_GAP));
  // A row without a video gets no sound button.
  const hasVideo = tiles.some(({ background }) => background.type === 'video');
  // Both paused and muted hang on isCurrent, so sound that is turned on comes from the current
  // slide alone. A single tile neither loops nor gets arrows.
  return (
    <>
      <SlideStrip
        ref={carousel}
        count={tiles.length}
        loop={tiles.length > 1}
        step={tileWidth + TILE_GAP}
        inSight={{ before: 0, after: inSight - 1 }}
        style={{ width: rowWidth, height: tileWidth / VIDEO_SLIDER_FIXED_ASPECT_RATIO }}
        renderSlide={(index, _progress, isCurrent) => (
          <View style={{ width: tileWidth }} testID={isCurrent ? 'video-slide-active' : undefined}>
            <CasinoGameTile
              {...fitPicture(tiles[index]!, layout)}
              aspectRatio={VIDEO_SLIDER_FIXED_ASPECT_RATIO}
              paused={!isCurrent}
              muted={isMuted || !isCurrent}
            />
          </View>
        )}
      />
      {hasVideo && (
        <Pressable
          role="button"
          accessibilityLabel={isMuted ? 'Turn sound on' : 'Turn sound off'}
          onPress={handleToggleMute}
          hitSlop={6}
          className="absolute z-10 size-[36px] items-center justify-center rounded-full bg-fg-global-black/70"
          style={{ top: 8, left: 8 }}
        >
          <Icon name={isMuted ? 'icon_ui_mute' : 'icon_ui_volume'} size="sm" color="fg-global-white" />
        </Pressable>
      )}
      {showArrows && tiles.length > 1 && (
        <>
          <Arrow side="left" onPress={() => carousel.current?.slideBy(-1)} />
          <Arrow side="right" onPress={() => carousel.current?.slideBy(1)} />
        </>
      )}
    </>
  );
}

interface CasinoVideoSliderProps {
  tiles: readonly CasinoGameTileProps[];
  showArrows?: boolean;
}

/** Games in motion, in a circle. The first one in sight plays, with sound for whoever asks for it. */
export default function CasinoVideoSlider({ tiles, showArrows = false }: CasinoVideoSliderProps) {
  // Takes off the padding and the peek, so that the next slide has room to show. If 600 points are
  // left, the tile stops at 480.
  const tileWidth = Math.min(useTileLayoutWidth() - HORIZONTAL_PADDING_TOTAL - PEEK, WIDEST);
  // Zero until the first layout.
  const [rowWidth, setRowWidth] = useState(0);
  const isDue = useDeferredMount();
  // Has to come after the hooks, which React needs in the same order on every render.
  if (tiles.length === 0) return null;
  // Given to the wrapper as well as the skeleton, so the row keeps its height when the slides take
  // over.
  const height = tileWidth / VIDEO_SLIDER_FIXED_ASPECT_RATIO;
  // Keyed by the number of tiles, Slides mounts anew when that number changes, but not when a list
  // of the same length replaces the old one.
  return (
    <View testID="casino-video-slider" className="w-full overflow-hidden" style={{ paddingHorizontal: SIDE }}>
      <View style={{ height }} onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}>
        {isDue && rowWidth > 0 ? (
          <Slides
            // Its first slide is found anew.
            key={tiles.length}
            tiles={tiles}
            tileWidth={tileWidth}
            rowWidth={rowWidth}
            showArrows={showArrows}
          />
        ) : (
          <Skeleton className="rounded-lg" style={{ width: tileWidth, height }} />
        )}
      </View>
    </View>
  );
}
