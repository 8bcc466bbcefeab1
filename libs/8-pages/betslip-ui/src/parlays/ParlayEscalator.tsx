/*
 * Shows a boost that grows with the legs as a bar of segments with a line of text below. The boost
 * percentages and whether the maximum is reached come from the derived state; the number of
 * segments and how many are filled are worked out here from the included legs. Below the maximum
 * the text is a button that opens the offers sheet, which is mounted only while open.
 */
import { deriveParlayEscalatorState } from '@varantis/betslip-data/bonuses';
import type { ParlayModel } from '@varantis/betslip-data/store';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { OffersSheet } from '../offers/OffersSheet';

/**
 * Rounding also drops floating-point noise: 0.07 * 100 gives 7.000000000000001, shown as 7%. The
 * space at the end parts the number from the words after it, as JSX drops line breaks.
 */
const percent = (fraction: number) => `${Math.round(fraction * 100)}% `;

/** How far a boost that grows with the legs has come, and what the next leg adds. A press shows its terms. */
export function ParlayEscalator({ parlay }: { parlay: ParlayModel }) {
  const [isOpen, setIsOpen] = useState(false);
  const { selectedBonus: bonus, legs } = parlay;
  const state = deriveParlayEscalatorState(bonus);
  // No state means no such boost on this bet, and the whole block is left out.
  if (!state) return null;
  const legCount = legs?.filter(({ included }) => included).length ?? 0;
  const minLegs = bonus?.minLegs ?? 2;
  const hasLegs = legCount >= minLegs;
  // One segment for each leg count from `minLegs` to `maxLegs`: 3 to 10 gives 8. Without a
  // `maxLegs` the next leg stands in for it, so 5 legs with a minimum of 3 give 4 segments. There
  // is at least one, even while legs are missing.
  const stages = Math.max(1, (bonus?.maxLegs ?? legCount + 1) - minLegs + 1);
  // The first segment fills at `minLegs`: with 3 to 10, 2 legs fill none and 5 legs fill 3. Until
  // `isMaxReached` says so the last one stays empty, so the bar can't look full before the text
  // says that it is.
  const reached = hasLegs && state.isMaxReached ? stages : Math.min(stages - 1, Math.max(0, legCount - minLegs + 1));
  const current = (
    <Body size="xs-bold" color="fg-primary">
      {percent(state.currentBoostPercentage)}
    </Body>
  );
  return (
    <View className="gap-2xs" testID="betslip-parlay-escalator-badge">
      <View className="flex-row gap-[2px]" aria-hidden>
        {Array.from({ length: stages }, (_, stage) => (
          <View
            key={stage}
            className={cx(
              'h-[3px] flex-1 rounded-full',
              stage < reached ? 'bg-bg-primary-strong' : 'bg-bg-layer-three',
            )}
          />
        ))}
      </View>
      {hasLegs && state.isMaxReached ? (
        <Body size="xs" color="fg-moderate">
          {current}
          Profit Boost applied! Max boost reached
        </Body>
      ) : (
        <Pressable
          role="button"
          hitSlop={{ top: 8, bottom: 8 }}
          className="flex-row items-center active:opacity-60"
          onPress={() => setIsOpen(true)}
        >
          {hasLegs ? (
            <Body size="xs" color="fg-moderate" className="shrink">
              {current}
              {'Profit Boost applied! Add a valid leg for '}
              <Body size="xs-bold" color="fg-primary">
                {percent(state.nextBoostPercentage)}
              </Body>
            </Body>
          ) : (
            <Body size="xs" color="fg-moderate" className="shrink">
              Your Profit Boost needs at least {minLegs} valid legs
            </Body>
          )}
          <Icon name="icon_ui_chevron_right" size="xs" color="fg-primary" decorative />
        </Pressable>
      )}
      {isOpen ? (
        <OffersSheet betRef={{ betType: 'parlay', id: parlay.id }} bet={parlay} onClose={() => setIsOpen(false)} />
      ) : null}
    </View>
  );
}
