import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { View } from 'react-native';
import { skipToBetslip, skipToContent } from '../skipTargets';

const LINK = 'vui-keyboard-only absolute top-sm left-md z-20 shadow-lg';

/** The first stops of the Tab key, past the header, the side bar and some hundred prices. Nobody else sees them. */
export function SkipLinks({ hasBetslipColumn }: { hasBetslipColumn: boolean }) {
  const hasSelections = useValue(() => betslipStore$.selectionCount.get() > 0);
  return (
    <>
      <View className={LINK}>
        <Button text="Skip to Content" size="md" onPress={skipToContent} />
      </View>
      {(hasBetslipColumn || hasSelections) && (
        <View className={LINK}>
          <Button text="Skip to Betslip" size="md" onPress={skipToBetslip} />
        </View>
      )}
    </>
  );
}
