import { type CasinoGameTileProps, HeartIcon, ModeType } from '@varantis/casino-ui/tile';

import { LiveDealerMinBet, LiveDealerTileOverlay } from './views';

/** A lobby's tile as that of a live table: its lowest bet on top, its seats along the bottom. */
export function asLiveTable(tile: CasinoGameTileProps, minBet?: string): CasinoGameTileProps {
  const { favorite, onFavoritePress, ...rest } = tile;
  return {
    ...rest,
    mode: { type: ModeType.LIVE_DEALER, bet: <LiveDealerMinBet gameId={tile.id} fallback={minBet} /> },
    footerContent: (
      <LiveDealerTileOverlay gameId={tile.id}>
        {favorite && onFavoritePress && (
          <HeartIcon key={tile.id} state={favorite} onPress={() => onFavoritePress(tile.id)} />
        )}
      </LiveDealerTileOverlay>
    ),
  };
}
