/*
 * Sums up the purchase in rows: what is being bought, what the bonus consists of and what it
 * costs. Each part reads the store by itself, so PurchaseRows needs no props and follows the
 * current choice. A part whose sale or offer is missing renders nothing.
 */
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Heading } from '@varantis/ui/Heading';
import { View } from 'react-native';

import { Picture } from '../shared/Picture';
import { chosenOffer$, redemption$ } from './redemptionStore';

/** The picks belong to a promotion, which the listing itself doesn't name. */
const PICKS_TITLE = 'Pick & Win';

function GameInfoRow() {
  const sale = useValue(redemption$.sale);
  if (!sale) return null;
  const [name, about] =
    sale.type === 'BONUS_SPINS'
      ? [sale.listing.gameName, sale.listing.supplierName]
      : [PICKS_TITLE, 'Varantis Rewards'];
  return (
    <View className="flex-row items-center gap-md">
      <Picture uri={sale.listing.featuredImageUrl} className="rounded-md" style={{ width: 84, height: 56 }} />
      <View className="flex-1">
        <Heading size="md-bold">{name}</Heading>
        <Body size="sm" color="fg-moderate">
          {about}
        </Body>
      </View>
    </View>
  );
}

/**
 * A total gets a line above it and a bold label, which sets it apart from the rows that describe
 * the bonus.
 */
const Row = ({ label, value, isTotal }: { label: string; value: string; isTotal?: boolean }) => (
  <View className={`flex-row justify-between gap-md py-xs ${isTotal ? 'border-t border-fg-minimal pt-sm' : ''}`}>
    <Body size={isTotal ? 'md-bold' : 'md'} color={isTotal ? undefined : 'fg-moderate'}>
      {label}
    </Body>
    <Body size="md-bold">{value}</Body>
  </View>
);

/**
 * The field picksValue tells the two kinds of offer apart, for TypeScript as well. Spins need a
 * second row, since their number says little without the value of each.
 */
function RedemptionInfoRows() {
  const offer = useValue(chosenOffer$);
  if (!offer) return null;
  if ('picksValue' in offer) return <Row label="Your bonus" value={offer.picksText} />;
  return (
    <View>
      <Row label="Your bonus" value={offer.spinsText} />
      <Row label="Value of each spin" value={offer.denominationText} />
    </View>
  );
}

/**
 * Shows the creditAmount of the chosen offer, the same field from which the machine takes the
 * credits to spend. 1000 reads as "1,000".
 */
function TotalCreditsRow() {
  const offer = useValue(chosenOffer$);
  return offer ? (
    <Row isTotal label="Total" value={`${offer.creditAmount.toLocaleString('en-US')} Reward Credits`} />
  ) : null;
}

export const PurchaseRows = () => (
  <View className="gap-sm">
    <GameInfoRow />
    <View>
      <RedemptionInfoRows />
      <TotalCreditsRow />
    </View>
  </View>
);
