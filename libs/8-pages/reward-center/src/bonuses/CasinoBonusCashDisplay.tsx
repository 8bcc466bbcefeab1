/*
 * Shows the casino bonus balance as a large figure that opens an explanation when pressed. The
 * balance comes from a query, and the popup is steered by local state alone. A casino-only build
 * gets a brand-coloured icon and a larger heading; other builds use the plain info icon.
 */
import { QmkGradientInfoIcon, VogGradientInfoIcon } from '@varantis/casino-ui/badges';
import { getBrand, isCasinoOnly } from '@varantis/core-buildtime-config';
import { formatCurrency } from '@varantis/core-jurisdiction';
import { useCasinoBonusBalance } from '@varantis/reward-center-data/bonusBalance';
import { Display } from '@varantis/ui/Display';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { BonusBalanceInfoPopup } from '../bonusBalance';
import { GoldDivider } from './GoldDivider';

/** An "i" in the colours of the casino's brand. */
const GradientInfoIcon = ({ size = 14 }: { size?: number }) =>
  getBrand() === 'quenmark-online-casino' ? <QmkGradientInfoIcon size={size} /> : <VogGradientInfoIcon size={size} />;

/** The player's bonus money in the casino, with an explanation behind it. */
export function CasinoBonusCashDisplay({ showBorder = false }: { showBorder?: boolean }) {
  const [isExplained, setIsExplained] = useState(false);
  // Until the query has data the figure reads as zero, so the layout needs no loading state.
  const { data: balance = 0 } = useCasinoBonusBalance();
  // In the centred row, the margin of 12 below the gradient icon lifts it by half of that, 6,
  // against the figure. The popup stays mounted and is shown through `open`.
  return (
    <View className="w-full items-center">
      <Pressable
        role="button"
        accessibilityLabel="Casino Bonus Cash information"
        testID="casino-bonus-cash-button"
        className="min-h-11 flex-row items-center gap-2xs active:opacity-80"
        onPress={() => setIsExplained(true)}
      >
        <Display size="lg-bold" testID="casino-bonus-cash-value">
          {formatCurrency(balance)}
        </Display>
        {isCasinoOnly ? (
          <View style={{ marginBottom: 12 }}>
            <GradientInfoIcon size={14} />
          </View>
        ) : (
          <Icon name="icon_ui_info_outline" size="sm" decorative />
        )}
      </Pressable>
      <Heading size={isCasinoOnly ? 'sm-bold' : 'xs-bold'}>Casino Bonus Cash</Heading>
      {showBorder && <GoldDivider />}
      <BonusBalanceInfoPopup open={isExplained} onClose={() => setIsExplained(false)} />
    </View>
  );
}
