import { resetAltLine } from '@varantis/betslip-data';
import type { StraightModel } from '@varantis/betslip-data/store';
import { View } from 'react-native';
import { BuyableLine } from '../buyingPoints/BuyableLine';
import { MarketLine } from './MarketLine';

/** What is bet on, with the points that can be bought for it, and its market. */
export const SelectionLines = ({ straight }: { straight: StraightModel }) => (
  <View className="min-w-0 flex-1">
    <BuyableLine straight={straight} />
    <MarketLine
      marketName={straight.marketName}
      mainLine={straight.requestedLine == null ? undefined : straight.line}
      selectionType={straight.selectionType}
      onResetAltLine={() => resetAltLine(straight.selectionId)}
    />
  </View>
);
