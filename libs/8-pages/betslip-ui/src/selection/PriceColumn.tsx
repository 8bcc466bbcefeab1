import type { BetslipPrice } from '@varantis/betslip-data/store';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Badge } from '@varantis/ui/Badge';
import { Price } from '@varantis/ui/sbk/Price';
import { View } from 'react-native';
import { getOddsString } from '@varantis/ui/sbk/Odds';

interface PriceColumnProps {
  /** The bet's or selection's id: the price's moves are its own. */
  id: string;
  odds?: BetslipPrice | null;
  isSuspended?: boolean;
  cashoutEligible?: boolean;
  /** By how the bet is paid or played. The mark's place stays: the switch that decides it is below. */
  losesCashout?: boolean;
  size?: 'md' | 'lg';
  /** Without arrow and flash: a flex price moves with every position of the slider. */
  isStill?: boolean;
}

/** The price at the right edge, where all figures of a slip stand under each other. */
export function PriceColumn({ id, odds, isSuspended, size, isStill, ...cashout }: PriceColumnProps) {
  const format = useValue(userPreferences$.oddsFormat);
  const text = odds ? getOddsString(odds, format) : undefined;
  return (
    <View className="shrink-0 items-end gap-[2px]">
      {text || isSuspended ? (
        <Price
          key={id}
          value={isSuspended ? '' : text}
          size={size}
          status={isSuspended ? 'suspended' : undefined}
          animation={!isStill}
          hideIndicators={isStill}
        />
      ) : null}
      {cashout.cashoutEligible ? (
        <View aria-hidden={cashout.losesCashout} className={cashout.losesCashout ? 'opacity-0' : undefined}>
          <Badge
            text="Cash Out"
            type="minimal"
            shape="square"
            size="xs"
            icon="icon_ui_checkmark_circle"
            iconColor="fg-primary"
            fgColor="fg-moderate"
            className="ring-border-subtle"
          />
        </View>
      ) : null}
    </View>
  );
}
