/*
 * Lets the player switch a parlay to flex and then choose how its payouts are spread. The toggle
 * and the slider are drawn from FlexState: a press or a move goes to the betslip's data, and the
 * result comes back through the props. While flex is on, the bands show the payouts, and the
 * slider joins them when there is more than one option. Moves are also reported to analytics, and
 * the first one made with the hint in sight ends that hint.
 */
import { flexRefusal, toggleFlexParlay, updateFlexSliderPosition } from '@varantis/betslip-data';
import { trackFlexPayoutSliderMove, trackFlexSliderMove } from '@varantis/betslip-data/analytics';
import { dollarsToPennies } from '@varantis/betslip-data/math';
import { dismissFlexSliderTooltip, isFlexSliderTooltipDismissed } from '@varantis/betslip-data/preferences';
import { betslipStore$, type FlexState, type ParlayModel } from '@varantis/betslip-data/store';
import { authState, parseSessionToken } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { haptic } from '@varantis/ui/haptics';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Slider } from '@varantis/ui/Slider';
import { Toggle } from '@varantis/ui/Toggle';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { selectedFreebet } from '../offers/offers';
import { FlexBands } from './FlexBands';
import { FlexInfoSheet } from './FlexInfoSheet';

function reportMove({ correlationId, defaultSliderIndex, payoutSliderOptions }: FlexState, index: number): void {
  // A default of 0 is kept, since only a missing one falls back to the middle. With 5 options that
  // is floor(5 / 2) = 2, reported as 3; with 4 options it is 2 as well, the upper of the two in
  // the middle.
  const middle = defaultSliderIndex ?? Math.floor(payoutSliderOptions.length / 2);
  const move = {
    correlationId,
    playerId: parseSessionToken(authState.sessionToken.peek())?.externalId ?? undefined,
    // Counted from 1.
    sliderNewPosition: index + 1,
    sliderMiddleMark: middle + 1,
  };
  trackFlexPayoutSliderMove(move);
  trackFlexSliderMove(move);
}

/** Chooses between a high payout for all picks and a safer one that also pays for a few less. */
function FlexPayoutSlider({ parlayId, flex }: { parlayId: string; flex: FlexState }) {
  // Starts without the hint, so a player who dismissed it earlier doesn't see it flash up while
  // the stored answer is being read.
  const [hasHint, setHasHint] = useState(false);
  useEffect(() => {
    void isFlexSliderTooltipDismissed().then((isDismissed) => setHasHint(!isDismissed));
  }, []);

  function move(index: number) {
    haptic('selection');
    updateFlexSliderPosition(parlayId, index);
    // This flex is still the one from the last render. That does no harm, as the report takes the
    // new position from index and only the ids, default and options from flex.
    reportMove(flex, index);
    // Only a move made while the hint shows has anything to dismiss, so later moves don't write
    // the preference again.
    if (!hasHint) return;
    setHasHint(false);
    void dismissFlexSliderTooltip();
  }

  // Positions are indexes into the options: three options give 0, 1 and 2. The section draws the
  // slider only for two or more, so max is at least 1.
  return (
    <View className="px-xs">
      <Slider
        value={flex.selectedSliderIndex}
        min={0}
        max={flex.payoutSliderOptions.length - 1}
        step={1}
        onChange={move}
        accessibilityLabel="Flex payout"
      />
      <View className="flex-row justify-between">
        <Body size="xs" color="fg-moderate">
          Safer
        </Body>
        {hasHint ? (
          <Body size="xs" color="fg-primary">
            Slide to change your payouts
          </Body>
        ) : null}
        <Body size="xs" color="fg-moderate">
          Higher payout
        </Body>
      </View>
    </View>
  );
}

/** Switches a parlay to flex and shows what it then pays. */
export function FlexParlaySection({ parlay, flex }: { parlay: ParlayModel; flex: FlexState }) {
  const currency = useValue(betslipStore$.currency);
  const [isExplained, setIsExplained] = useState(false);
  // A flex parlay that is already on is not locked when it stops being bettable, so the player can
  // still switch it off; its bands then show as a skeleton. Off and not bettable, the toggle is
  // disabled and the refusal is shown below it.
  const isLocked = !flex.enabled && !flex.bettable;
  return (
    <View className="gap-xs">
      <View className="min-h-8 flex-row items-center gap-2xs">
        <Body size="sm-bold">Flex Parlay</Body>
        <Pressable role="button" aria-label="About Flex Parlay" hitSlop={12} onPress={() => setIsExplained(true)}>
          <Icon name="icon_ui_info_outline" size="sm" color="fg-moderate" decorative />
        </Pressable>
        <Body size="xs" color="fg-moderate" numberOfLines={1} className="flex-1">
          {flex.enabled || isLocked ? '' : 'Win even if a pick loses'}
        </Body>
        <Toggle
          controlled
          size="sm"
          selected={flex.enabled}
          disabled={isLocked}
          accessibilityLabel="Flex Parlay"
          onToggle={() => toggleFlexParlay(parlay.id)}
        />
      </View>
      {isLocked ? (
        <Body size="xs" color="fg-moderate" className="-mt-xs">
          {flexRefusal(flex)}
        </Body>
      ) : null}
      {flex.enabled ? (
        <>
          <FlexBands
            bands={flex.bands}
            wagerCents={dollarsToPennies(parlay.wager)}
            currency={currency}
            isBonusBet={Boolean(selectedFreebet(parlay))}
            showSkeleton={!flex.bettable}
          />
          {flex.payoutSliderOptions.length > 1 ? <FlexPayoutSlider parlayId={parlay.id} flex={flex} /> : null}
        </>
      ) : null}
      <FlexInfoSheet visible={isExplained} onClose={() => setIsExplained(false)} />
    </View>
  );
}
