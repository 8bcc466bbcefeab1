/*
 * Shows a small pill on a bet that opens the sheet of its offers. What is staked or applied is
 * read from the bet on each render, while the check for usable credits and the cool-off come from
 * observables that render it again. The sheet is mounted only while open, so each opening starts
 * it with fresh state.
 */
import { type Bet, coolOffState$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import type { BetRef } from '../numpad/target';
import { appliedOfferId, offersOf } from './offers';
import { OffersSheet } from './OffersSheet';
import { canStakeCredits } from './rewardCredits';

interface OffersButtonProps {
  betRef: BetRef & { betType: 'straight' | 'parlay' | 'teaser' };
  bet: Bet;
  betName: string;
}

/** What is applied to a bet, or how much is on offer. Small enough to stand under the price without moving the card. */
export function OffersButton({ betRef, bet, betName }: OffersButtonProps) {
  const [isOpen, setIsOpen] = useState(false);
  const hasCredits = useValue(() => canStakeCredits(betRef));
  const offers = offersOf(bet);
  // `offersOf` keeps an applied offer on the list, so this finds it even when it is no longer
  // offered.
  const applied = offers.find(({ id }) => id === appliedOfferId(bet));
  const credits = bet.rewardCreditsStakePerLine;
  const isCoolOff = useValue(coolOffState$.isActive);
  const isApplied = credits > 0 || applied !== undefined;
  // A cool-off hides the pill only while nothing is applied: what is already on the bet must stay
  // visible and removable.
  if (!isApplied && (isCoolOff || (offers.length === 0 && !hasCredits))) return null;

  const text = credits > 0 ? 'Credits' : applied ? 'Applied' : 'Bonuses';
  // Credits come first here as in `text`, so that the spoken and the visible wording name the same
  // thing.
  const spoken = credits > 0 ? `${credits} Reward Credits applied` : applied ? `${applied.title} applied` : 'Bonuses';
  return (
    <>
      <Pressable
        role="button"
        aria-label={`${spoken}, ${betName}`}
        aria-haspopup="dialog"
        testID="betslip-offers"
        hitSlop={{ top: 8, bottom: 12, left: 16, right: 12 }}
        className={cx(
          'h-5 flex-row items-center gap-2xs rounded-full px-xs active:opacity-60',
          isApplied ? 'bg-bg-primary' : 'bg-bg-primary-minimal',
        )}
        onPress={() => setIsOpen(true)}
      >
        <Icon
          name={applied?.iconName ?? 'icon_ui_gift'}
          size="xs"
          color={isApplied ? 'fg-on-primary' : 'fg-primary'}
          decorative
        />
        <Body size="xs-bold" color={isApplied ? 'fg-on-primary' : 'fg-primary'}>
          {text}
        </Body>
      </Pressable>
      {isOpen ? <OffersSheet betRef={betRef} bet={bet} onClose={() => setIsOpen(false)} /> : null}
    </>
  );
}
