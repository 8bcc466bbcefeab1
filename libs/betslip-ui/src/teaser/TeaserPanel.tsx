/*
 * Shows the one teaser card in a slot with the fixed teaser id, or a short notice when the slip
 * has no teaser.
 */
import { useTeaser } from '../numpad/bets';
import { CardSlot } from '../numpad/CardSlot';
import { TEASER } from '../numpad/target';
import { BetPanel } from '../selection/BetPanel';
import { EmptyPanel } from '../selection/EmptyPanel';
import { TeaserCard } from './TeaserCard';

export function TeaserPanel() {
  if (!useTeaser()) return <EmptyPanel text="No teaser available" />;
  return (
    <BetPanel>
      <CardSlot id={TEASER.id}>
        <TeaserCard />
      </CardSlot>
    </BetPanel>
  );
}
