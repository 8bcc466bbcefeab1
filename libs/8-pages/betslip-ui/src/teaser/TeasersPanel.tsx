/*
 * Chooses between the teaser card, a loading skeleton and an empty text, with rules that differ by
 * platform. Web shows the card only for a teaser that can be bet on; elsewhere any teaser gets its
 * card, even a closed one.
 */
import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Platform } from 'react-native';
import { useTeaser } from '../numpad/bets';
import { CardSlot } from '../numpad/CardSlot';
import { TEASER } from '../numpad/target';
import { ParlaySkeletonList } from '../parlays/ParlayCardSkeleton';
import { BetPanel } from '../selection/BetPanel';
import { EmptyPanel } from '../selection/EmptyPanel';
import { TeaserCard } from './TeaserCard';

export function TeasersPanel() {
  const teaser = useTeaser();
  const isLoading = useValue(betslipStore$.isBetBuildingLoading);
  if (Platform.OS === 'web') {
    // Checked before the hint, which would otherwise flash up while the first teaser is being
    // built.
    if (!teaser && isLoading) return <ParlaySkeletonList />;
    if (!teaser?.bettable) return <EmptyPanel text="Add 2+ spread/total selections to create a teaser" />;
  }
  if (!teaser) return <EmptyPanel text="No teaser available" />;
  return (
    <BetPanel>
      <CardSlot id={TEASER.id}>
        <TeaserCard />
      </CardSlot>
    </BetPanel>
  );
}
