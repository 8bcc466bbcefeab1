/*
 * Takes a number of Reward Credits from a text field and stakes them on the bet. The text is
 * cleaned and capped while it is typed, then read as a number that drives the description and the
 * "Apply" button. Nothing reaches the bet before a button is pressed; both buttons go through
 * `stake`, which closes the modal as well.
 */
import { MIN_REWARD_CREDITS_TO_BET, rcToCentsString } from '@varantis/betslip-data/bonuses';
import { getSlipSymbol } from '@varantis/betslip-data/store';
import { toAsciiDigits } from '@varantis/platform';
import { Field } from '@varantis/ui/Field';
import { Input } from '@varantis/ui/Input';
import { Overlay } from '@varantis/ui/Overlay';
import { useState } from 'react';
import { View } from 'react-native';
import { findBet } from '../numpad/bets';
import { stakeCredits } from '../numpad/stakeEntry';
import type { BetRef } from '../numpad/target';
import { creditsText } from './BetWithRewardCreditsButton';

interface RewardCreditsModalProps {
  bet: BetRef;
  available: number;
  onClose: () => void;
}

const LABEL_ID = 'reward-credits-label';

/** Where there is no numpad, credits are typed here. */
export function RewardCreditsModal({ bet, available, onClose }: RewardCreditsModalProps) {
  // Zero also when the bet is not found; the field then starts empty rather than with "0".
  const staked = findBet(bet)?.rewardCreditsStakePerLine ?? 0;
  const [text, setText] = useState(staked ? String(staked) : '');
  // "2.5" is no 25 credits.
  const credits = /^\d+$/.test(text) ? Number(text) : 0;

  // With 0 it clears the credits, and the wager string is rewritten to match, which is how "Clear"
  // works.
  function stake(amount: number) {
    stakeCredits(bet, amount);
    onClose();
  }

  return (
    <Overlay
      open
      size="sm"
      showClose
      ctaInline
      onOpenChange={(isOpen) => !isOpen && onClose()}
      content={{
        title: 'Bet with Reward Credits',
        primaryCta: 'Apply',
        primaryButton: { disabled: credits < MIN_REWARD_CREDITS_TO_BET, onPress: () => stake(credits) },
        secondaryCta: staked > 0 ? 'Clear' : undefined,
        secondaryButton: { onPress: () => stake(0) },
      }}
    >
      {/* Room for the ring of the focused field. */}
      <View className="pb-2xs">
        <Field
          label="Reward Credits"
          labelId={LABEL_ID}
          description={
            credits > 0
              ? `A stake of ${getSlipSymbol()}${rcToCentsString(credits)}`
              : creditsText(available, 'available')
          }
        >
          <Input
            value={text}
            inputMode="numeric"
            aria-labelledby={LABEL_ID}
            autoFocus
            onChange={(typed) => {
              // The commas of "1,250" group thousands.
              const next = toAsciiDigits(typed).replace(/[a-z\s]|,(?=\d{3}\b)/gi, '');
              // With 500 available, "1,250" becomes "1250" and then "500". Text that is no number,
              // such as "2.5.1", compares as false and stays as typed, but counts as 0 credits
              // above.
              setText(Number(next) > available ? String(available) : next);
            }}
          />
        </Field>
      </View>
    </Overlay>
  );
}
