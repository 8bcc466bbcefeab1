import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { Carousel, type CarouselRef } from 'react-native-reanimated-carousel';

import { OUT_OF_REACH } from '../promoTile/flipper';
import { CasinoGameTile } from '../tile/CasinoGameTile';
import { useTileImageFocus } from '../tile/CasinoTileImage';
import type { CasinoGameTileProps } from '../tile/types';
import { Arrow, leaveScrollingToThePage } from './carouselParts';
import { HORIZONTAL_PADDING_TOTAL, TILE_GAP, useTileLayoutWidth } from './layout';
import { type SliderHandle, useCarouselLoop, useDeferredMount, useSliderMute } from './sliderHooks';
import { fitPicture } from './trays';

const VIDEO_SLIDER_FIXED_ASPECT_RATIO = 1.325;
const SIDE = HORIZONTAL_PADDING_TOTAL / 2;
/** The next slide looks in from the right. */
const PEEK = 24;
const WIDEST = 480;
const SCROLL = { type: 'timing', duration: 300 } as const;

interface SlidesProps {
  tiles: readonly CasinoGameTileProps[];
  tileWidth: number;
  rowWidth: number;
  showArrows: boolean;
}

function Slides({ tiles, tileWidth, rowWidth, showArrows }: SlidesProps) {
  const carousel = useRef<CarouselRef>(null);
  const handle = useRef<SliderHandle>(null);
  useImperativeHandle(handle, () => ({
    slideTo: (index, animated) => carousel.current?.scrollTo({ index, animated }),
  }));
  const loop = useCarouselLoop({ realCount: tiles.length, carouselRef: handle });
  const { isMuted, handleToggleMute, mute } = useSliderMute();
  const isFocused = useTileImageFocus();
  // Whoever comes back to the lobby isn't greeted by a sound.
  useEffect(() => {
    if (!isFocused) mute();
  }, [isFocused, mute]);

  const slides = loop.shouldLoop ? Array.from({ length: loop.loopCopies }, () => tiles).flat() : [...tiles];
  const layout = { width: tileWidth, aspectRatio: VIDEO_SLIDER_FIXED_ASPECT_RATIO };
  const inSight = Math.ceil(rowWidth / (tileWidth + TILE_GAP));
  const hasVideo = tiles.some(({ background }) => background.type === 'video');
  return (
    <>
      <Carousel
        ref={carousel}
        data={slides}
        keyExtractor={({ id }, index) => `${id}-${index}`}
        defaultIndex={loop.startIndex}
        loop={false}
        itemSize={tileWidth + TILE_GAP}
        renderWindowSize={2 * inSight + 1}
        style={{ width: rowWidth, height: tileWidth / VIDEO_SLIDER_FIXED_ASPECT_RATIO, overflow: 'visible' }}
        contentContainerStyle={{ overflow: 'visible' }}
        animation={SCROLL}
        scrollEnabled={loop.shouldLoop}
        onSnapToItem={loop.handleItemChange}
        onConfigurePanGesture={leaveScrollingToThePage}
        renderItem={({ item, index }) => {
          const place = index - loop.activeLoopIndex;
          const isActive = place === 0;
          return (
            <View
              style={{ width: tileWidth }}
              testID={isActive ? 'video-slide-active' : undefined}
              {...(place >= 0 && place < inSight ? null : OUT_OF_REACH)}
            >
              <CasinoGameTile
                {...fitPicture(item, layout)}
                aspectRatio={VIDEO_SLIDER_FIXED_ASPECT_RATIO}
                paused={!isActive}
                muted={isMuted || !isActive}
              />
            </View>
          );
        }}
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
      {showArrows && loop.shouldLoop && (
        <>
          <Arrow side="left" onPress={() => carousel.current?.prev()} />
          <Arrow side="right" onPress={() => carousel.current?.next()} />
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
  const tileWidth = Math.min(useTileLayoutWidth() - HORIZONTAL_PADDING_TOTAL - PEEK, WIDEST);
  const [rowWidth, setRowWidth] = useState(0);
  const isDue = useDeferredMount();
  if (tiles.length === 0) return null;
  const height = tileWidth / VIDEO_SLIDER_FIXED_ASPECT_RATIO;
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
