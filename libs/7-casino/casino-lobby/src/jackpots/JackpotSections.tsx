/*
 * Lays out a page of jackpots from two lists of the same games, one that tells which jackpot a
 * game belongs to and one with the tiles to draw. Shared jackpots come first, each as a framed
 * section with a slider of its games; the rest follow together in one tray of wide tiles.
 */
import { CasinoJackpotsTray, JACKPOT_LIGHTS } from '@varantis/casino-ui/jackpots';
import { CasinoSmallRectangularSlider, type SmallTile } from '@varantis/casino-ui/rows';
import { TiltNeon_400Regular } from '@expo-google-fonts/tilt-neon/400Regular';
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';

import { JackpotBadgeCasino } from './JackpotBadge';
import { groupByJackpot, type JackpotGame, useJackpotNames } from './jackpotGroups';
import { LinkedProgressiveSection } from './LinkedProgressive';

const NIGHT = ['#3a1a5c', '#160c26'] as const;

interface JackpotSectionsProps {
  games: readonly JackpotGame[];
  /** Of the same games. */
  tiles: readonly SmallTile[];
}

/** All jackpots with all their games: framed where several games share one, a wide tile where a game has its own. */
export function JackpotSections({ games, tiles }: JackpotSectionsProps) {
  const groups = groupByJackpot(games);
  // With jackpot A on games 1 and 2 and B on game 3, A becomes a section here and B a tile in
  // single.
  const shared = groups.filter(([, own]) => own.length > 1);
  // In the order of shared, so the sections below can look up their title by index.
  const names = useJackpotNames(shared.map(([id]) => id));
  // Keeps the order of the games. A game without a tile adds an empty list, which flatMap drops,
  // so no gap is drawn; the subtitle's number still counts it.
  const tilesOf = (own: readonly JackpotGame[]) =>
    own.flatMap(({ gameId }) => tiles.find(({ id }) => id === gameId) ?? []);
  // Takes the free spins flag off each tile and puts the jackpot's amount in as its badge, in
  // place of one the tile may have brought. The tiles are copied, so the caller's list stays
  // unchanged.
  const single = groups.flatMap(([jackpotId, own]) =>
    own.length > 1
      ? []
      : tilesOf(own).map(({ hasFreespins: _, ...tile }) => ({
          ...tile,
          badge: <JackpotBadgeCasino jackpotId={jackpotId} />,
        })),
  );
  return (
    <View className="gap-lg">
      {shared.map(([jackpotId, own], index) => (
        <LinkedProgressiveSection
          key={jackpotId}
          title={names[index]}
          subtitle={`Won in any of these ${own.length} games`}
          jackpotId={jackpotId}
          tickerFontAsset={TiltNeon_400Regular}
          lottieAssets={{ lights: JACKPOT_LIGHTS }}
          backgroundElement={<LinearGradient colors={NIGHT} style={{ flex: 1 }} />}
        >
          {/* In a wide window the first tiles stand under the amount. */}
          <View className="w-full max-w-[600px] self-center">
            <CasinoSmallRectangularSlider tiles={tilesOf(own)} />
          </View>
        </LinkedProgressiveSection>
      ))}
      <View className="w-full max-w-[640px] self-center px-md">
        <CasinoJackpotsTray tiles={single} />
      </View>
    </View>
  );
}
