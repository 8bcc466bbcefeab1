/*
 * Draws the bar of the quick bet drawer in two states. Closed, it shows the number of selections
 * and, when there is exactly one, its name and its odds if they can still be had. Open, it shows
 * the quick bet's title and a button to the full betslip. Count, selection and odds format come
 * from the stores through useValue, while the parent decides whether the drawer is open and what a
 * press does.
 */
import { betslipStore$ } from '@varantis/betslip-data/store';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Badge } from '@varantis/ui/Badge';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { getOddsString } from '@varantis/ui/sbk/Odds';

/**
 * The bar itself is drawn one lower, at 56 - 1 = 55, so room reserved by this constant is one more
 * than the bar fills.
 */
export const BETSLIP_DRAWER_COLLAPSED_HEIGHT = 56;

interface DrawerHeaderProps {
  isOpen: boolean;
  onPress: () => void;
  onViewAllBets: () => void;
}

/** The bar on the tab bar: what is on the slip, and a press away from all of it. */
export function DrawerHeader({ isOpen, onPress, onViewAllBets }: DrawerHeaderProps) {
  const count = useValue(betslipStore$.selectionCount);
  const format = useValue(userPreferences$.oddsFormat);
  // Undefined for an empty slip and for several selections, which leaves out both the name and the
  // odds. With two selections the count already decides, and the first straight is not read at
  // all.
  const single = useValue(() =>
    betslipStore$.selectionCount.get() === 1 ? betslipStore$.straights[0]?.get() : undefined,
  );
  // A suspended selection can't be had at its last price.
  const odds = single?.odds && !single.isSuspended && !isOpen ? getOddsString(single.odds, format) : undefined;
  return (
    <View className="w-full flex-row items-center" style={{ height: BETSLIP_DRAWER_COLLAPSED_HEIGHT - 1 }}>
      <View className="absolute inset-x-0 top-1.5 items-center">
        <View className="h-1 w-9 rounded-full bg-fg-subtle" />
      </View>
      <Pressable
        role="button"
        accessibilityLabel={isOpen ? 'Close quick bet' : `Open betslip, ${count} selection${count === 1 ? '' : 's'}`}
        aria-expanded={isOpen}
        testID="betslip-bar"
        className="vui-focus-inset h-full min-w-0 flex-1 flex-row items-center gap-sm px-md"
        onPress={onPress}
      >
        <View>
          <Badge type="strong" shape="round" status="accent" text={count} />
        </View>
        <Body size="md-bold">{isOpen ? 'Quick Bet' : 'Betslip'}</Body>
        {single && !isOpen ? (
          <Body size="sm" color="fg-moderate" numberOfLines={1} className="min-w-0 shrink">
            {single.selectionName}
          </Body>
        ) : null}
        <View className="ml-auto flex-row items-center gap-xs">
          {odds ? (
            <Body size="md-bold" className="tabular-nums">
              {odds}
            </Body>
          ) : null}
          <Icon
            name={isOpen ? 'icon_ui_chevron_down' : 'icon_ui_chevron_up'}
            size="sm"
            color="fg-moderate"
            decorative
          />
        </View>
      </Pressable>
      {isOpen && (
        <View className="pr-md">
          <Button text="Full Betslip" type="secondary" size="sm" onPress={onViewAllBets} />
        </View>
      )}
    </View>
  );
}
