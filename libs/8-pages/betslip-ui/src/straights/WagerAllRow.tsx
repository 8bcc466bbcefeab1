/*
 * Draws one stake row that is aimed at all straights at once through WAGER_ALL instead of a single
 * bet. It holds no amount itself: both figures come from the shared wagerAll$, while the count
 * only goes into the label and the bet's name. StraightsPanel shows it from two selections up.
 */
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { StandardInputRow } from '../numpad/StandardInputRow';
import { wagerAll$ } from '../numpad/stakeEntry';
import { WAGER_ALL } from '../numpad/target';

/** One stake for every straight. Its figures are those that all of them share. */
export function WagerAllRow({ count }: { count: number }) {
  const { wager, toWin } = useValue(wagerAll$);
  return (
    <View className="gap-xs rounded-md border border-border-subtle bg-bg-layer-one p-sm">
      <View className="flex-row justify-between gap-xs">
        <Body size="sm-bold" className="flex-1">
          Enter amount across all straight bets
        </Body>
        <Body size="sm-bold" color="fg-primary" className="tabular-nums">{`x${count}`}</Body>
      </View>
      <StandardInputRow
        bet={WAGER_ALL}
        betName={`all ${count} straight bets`}
        wager={{ value: wager, testID: 'wager-all-wager' }}
        toWin={{ value: toWin, testID: 'wager-all-to-win' }}
      />
    </View>
  );
}
