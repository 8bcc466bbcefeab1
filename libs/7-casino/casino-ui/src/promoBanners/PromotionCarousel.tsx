/*
 * Draws promotions as a strip of banner tiles under a heading that appears on wide windows. The
 * carousel component turns each item into a slide of fixed size, and the tile inside hands the
 * item's id back through onItemPress. The theme decides whether the tiles glow, and the slides
 * grow in height to make room for it.
 */
import { Carousel } from '@varantis/ui/Carousel';
import { useVUITheme } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import type { ComponentProps } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { DESKTOP_BREAKPOINT } from '../skeletons/lists';
import { CasinoTile } from '../tile/CasinoGameTile';
import { BackgroundType, type CasinoTileProps } from '../tile/types';

interface CasinoPromoTileProps extends Omit<CasinoTileProps, 'onPress'> {
  /** The promotion's id. */
  testId: string;
  /**
   * Takes the place of the tile's own handler: testId is passed back as the argument, so it has to
   * be the promotion's id and not just a label for tests.
   */
  onPress: (promotionId: string) => void;
}

/** A promotion's banner, drawn as the lobby draws a game. */
const CasinoPromoTile = ({ testId, title = 'Promotion', onPress, ...rest }: CasinoPromoTileProps) => (
  <CasinoTile {...rest} title={title} testId={testId} aspectRatio={2.7} onPress={() => onPress(testId)} />
);

/**
 * At the tile's aspect ratio of 2.7, a width of 307 gives a height of about 113.7, which fits the
 * 115 below. Change the three together.
 */
const SLIDE_WIDTH = 307;
const SLIDE_HEIGHT = 115;
/** Above and below a tile that glows. */
const GLOW_SPACE = 5;
/**
 * Used in one theme only; in the others the tile gets no glow colours and the slide no extra room.
 */
const RED_GLOW = ['#b91431', '#7a1f2e', '#bd112f', '#912739'];

interface PromotionCarouselProps {
  items?: readonly { id: string; banner: string; title?: string }[];
  /**
   * Called with the id of the pressed item. Ids also serve as slide keys, so they must be unique
   * within items.
   */
  onItemPress: (promotionId: string) => void;
  onItemImpression?: ComponentProps<typeof Carousel>['onItemImpression'];
}

export function PromotionCarouselComponent({ items = [], onItemPress, onItemImpression }: PromotionCarouselProps) {
  const { theme } = useVUITheme();
  const { width } = useWindowDimensions();
  // Has to stay below the hooks, which must run in the same order on each render even when items
  // goes from empty to filled.
  if (items.length === 0) return null;
  const glowColors = theme === 'vrn-orlenza-dark' ? RED_GLOW : undefined;
  // With a glow the slide is 115 + 2 × 5 = 125 high and padded by 5 at both ends, so the tile
  // keeps its 115; without one the slide is 115 and unpadded.
  const space = glowColors ? GLOW_SPACE : 0;
  return (
    <View className="w-full items-start p-xs">
      {width >= DESKTOP_BREAKPOINT && (
        <Body size="lg-bold" role="heading" aria-level={2} className="pb-xs">
          Promotions
        </Body>
      )}
      <Carousel
        showControls="hover"
        itemSpacing={8}
        showFade
        showPagination={false}
        itemsDescription="Promotions"
        onItemImpression={onItemImpression}
      >
        {items.map(({ id, banner, title }) => (
          <View
            key={`promo-item-${id}`}
            style={{ width: SLIDE_WIDTH, height: SLIDE_HEIGHT + 2 * space, paddingVertical: space }}
          >
            <CasinoPromoTile
              testId={id}
              title={title}
              background={{ type: BackgroundType.IMAGE, url: banner }}
              glowColors={glowColors}
              onPress={onItemPress}
            />
          </View>
        ))}
      </Carousel>
    </View>
  );
}
