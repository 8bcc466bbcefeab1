/*
 * Draws the fixed words of a loyalty badge, chosen by its variant alone; the caller's text plays
 * no part. Most variants come from a table of word and colour, while one is built by hand.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Body } from '../Typography/Typography';
import { BadgeStyles } from './badgeStyles';
import type { BadgeVariant } from './types';

/**
 * The Record type makes the compiler ask for an entry when a variant is added to BadgeVariant,
 * except for the one handled apart.
 */
const contents: Record<Exclude<BadgeVariant, 'rewards-virelle'>, { text: string; color: string }> = {
  rewards: { text: 'VARANTIS REWARDS', color: 'text-rewards-background' },
  'rewards-gold': { text: 'GOLD', color: 'text-fg-global-black' },
  'rewards-platinum': { text: 'PLATINUM', color: 'text-fg-global-black' },
  'rewards-diamond': { text: 'DIAMOND', color: 'text-fg-global-black' },
  'rewards-auren': { text: 'AUREN', color: 'text-fg-global-black' },
  'rewards-zenith-crest': { text: 'ZENITH CREST', color: 'text-fg-global-white' },
};

interface BadgeVariantContentProps {
  variant?: BadgeVariant;
  bodySize?: 'xs-bold' | 'sm-bold';
}

/** The words of a loyalty badge. */
export const BadgeVariantContent = memo(function BadgeVariantContent({ variant, bodySize }: BadgeVariantContentProps) {
  // The word has two colours and so needs two text elements. The wrapper is `accessible` with one
  // label, so that a screen reader reads one word instead of two pieces, and the negative margin
  // draws the halves together.
  if (variant === 'rewards-virelle') {
    return (
      <View className={BadgeStyles().variantContent()} accessible aria-label="VIRELLE">
        <Body size={bodySize} color="text-fg-global-black">
          VIR
        </Body>
        <Body size={bodySize} color="text-rewards-zenith-crest" style={{ marginLeft: -1 }}>
          ELLE
        </Body>
      </View>
    );
  }
  // The own-key check makes an unknown variant draw nothing, even a name like 'toString' that a
  // plain lookup would find on the prototype.
  if (!variant || !Object.hasOwn(contents, variant)) return null;
  const { text, color } = contents[variant];
  return (
    <Body size={bodySize} color={color}>
      {text}
    </Body>
  );
});
BadgeVariantContent.displayName = 'BadgeVariantContent';
