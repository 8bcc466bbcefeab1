/*
 * Draws one game large. On desktop web the picture stands beside its label, title, text and a
 * button; elsewhere the tray from casino-ui gets the tile alone, and the label and text go unused
 * here.
 */
import { CasinoFeaturedTray, fitPicture } from '@varantis/casino-ui/rows';
import { CasinoGameTile, type CasinoGameTileProps } from '@varantis/casino-ui/tile';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Button } from '@varantis/ui/Button';
import { Body, Display } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * Goes to both fitPicture and the tile, so that the picture and its frame keep one shape: 640 wide
 * is about 327 high.
 */
const WIDE_SHAPE = 1.957;
/**
 * The width asked of the picture and the most its box takes. With 1000 to share, the limit of 55%
 * makes the box 550 wide.
 */
const PICTURE_WIDTH = 640;

interface FeaturedGameProps {
  tile: CasinoGameTileProps;
  label: string;
  text?: string;
}

/** The game that the casino puts first. A wide window has space for words beside the picture. */
export function FeaturedGame({ tile, label, text }: FeaturedGameProps) {
  const isDesktop = useIsDesktopWeb();
  if (!isDesktop) return <CasinoFeaturedTray tile={tile} />;
  const fitted = fitPicture(tile, { width: PICTURE_WIDTH, aspectRatio: WIDE_SHAPE });
  return (
    <View testID="casino-featured-tray" className="flex-row items-center gap-xl px-md">
      <View style={{ width: PICTURE_WIDTH, maxWidth: '55%' }}>
        <CasinoGameTile {...fitted} aspectRatio={WIDE_SHAPE} />
      </View>
      <View className="min-w-0 flex-1 items-start gap-md">
        <View className="gap-2xs">
          <Body size="md-bold" color="fg-primary" className="uppercase">
            {label}
          </Body>
          <Display size="3xl-bold">{tile.title}</Display>
          {!!text && (
            <Body size="lg" color="fg-moderate">
              {text}
            </Body>
          )}
        </View>
        <Button text="See the Game" size="lg" onPress={() => tile.onPress(tile.id)} />
      </View>
    </View>
  );
}
