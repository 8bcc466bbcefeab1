/*
 * Draws the tabs that switch the slip between straights, parlays, teasers and multiples, and
 * disables those the store has no bet for. The active tab comes from resolvedSegment$, while a
 * press writes through setSegment, so the store decides what is shown after it. An item's id is
 * therefore also the segment's name.
 */
import { setSegment } from '@varantis/betslip-data';
import { betslipStore$, type BetslipSegment, resolvedSegment$ } from '@varantis/betslip-data/store';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Nav } from '@varantis/ui/Nav';
import { Platform, useWindowDimensions, View } from 'react-native';
import { useOptionalNumpadContext } from '../numpad/NumpadProvider';

/**
 * One selection is never enough, even with a parlay still in the store; two with an empty list
 * count once the pricing is running.
 */
function canShowParlays(): boolean {
  const hasSeveral = betslipStore$.selectionCount.get() > 1;
  const hasParlays = betslipStore$.parlays.get().length > 0;
  // While the first parlay is being priced, its tab already waits for it.
  return hasSeveral && (hasParlays || betslipStore$.isBetBuildingLoading.get());
}

export function SegmentTabs() {
  const numpad = useOptionalNumpadContext();
  const isDesktop = useIsDesktopWeb();
  const { width } = useWindowDimensions();
  const segment = useValue(resolvedSegment$);
  const hasParlays = useValue(canShowParlays);
  const hasMultiples = useValue(betslipStore$.multiLineAvailable);
  // No teaser at all gives undefined here, which the comparison turns into false.
  const hasTeaser = useValue(() => betslipStore$.teaser.get()?.bettable === true);
  const multiples = { id: 'roundRobins', label: 'Multiples', disabled: !hasMultiples };
  const teasers = { id: 'teasers', label: 'Teasers', disabled: !hasTeaser };
  return (
    <View testID="betslip-tabs">
      <Nav
        variant="pill"
        // The desktop's column is narrower than a phone, and on a small phone the names would be cut off.
        size={isDesktop || width < 380 ? 'xs' : 'sm'}
        type="minimal"
        simple
        equalWidth={!isDesktop}
        accessibilityLabel="Kinds of bets"
        items={[
          { id: 'straight', label: 'Straights' },
          { id: 'parlay', label: 'Parlays', disabled: !hasParlays },
          ...(Platform.OS === 'web' ? [teasers, multiples] : [multiples, teasers]),
        ]}
        activateItem={segment}
        onActiveItem={(id) => {
          // An open numpad is closed before the fields it may be typing into are swapped. Outside
          // a provider there is none to close.
          numpad?.dismiss();
          setSegment(id as BetslipSegment);
        }}
      />
    </View>
  );
}
