/*
 * Turns an entry of any type into its tile and binds the matching action: the rewards page, the
 * picks launcher or the opening of a bonus. Both the carousel and the bonus grid draw their
 * entries through it, and differ in the `source` they pass.
 */
import { BONUS_TILE_HEIGHT, type BonusTileEntry } from '@varantis/reward-center-data/bonuses';
import { useRewardRoutes } from '@varantis/reward-center-data/routes';
import { useRouter } from 'expo-router';
import { useContext } from 'react';
import { View } from 'react-native';
import { useBonusPress, useLaunchVozizuz } from './press';
import { BonusTileSwitch, PickAndWinTile, RewardCreditsTile, BonusTileWidth } from './tiles';

/** The tile of any entry, with what a press on it does. `source` tells the game launcher where that was. */
export function BonusEntryTile({ entry, source }: { entry: BonusTileEntry; source: string }) {
  const router = useRouter();
  const routes = useRewardRoutes();
  const openBonus = useBonusPress(source);
  const launchPicks = useLaunchVozizuz();
  // The width comes by context from the surrounding grid, so that an empty place is as wide as the
  // tiles beside it.
  const width = useContext(BonusTileWidth);
  switch (entry.type) {
    case 'placeholder':
      return <View style={{ width, height: BONUS_TILE_HEIGHT }} />;
    case 'reward-credits':
      return <RewardCreditsTile onPress={() => router.navigate(routes.rewards)} />;
    case 'pick-and-win':
      return <PickAndWinTile {...entry} onPress={() => launchPicks(entry)} />;
    default:
      // Entries of type 'bonus' end here, the one type that carries `bonus` and `vertical`.
      return <BonusTileSwitch bonus={entry.bonus} vertical={entry.vertical} onPress={openBonus} />;
  }
}

export const renderBonusItem = (entry: BonusTileEntry) => <BonusEntryTile entry={entry} source="bonuses" />;
