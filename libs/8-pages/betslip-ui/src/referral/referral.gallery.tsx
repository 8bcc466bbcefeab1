/*
 * Gallery states for the referral views, drawn from fixed bets without the live store. Each
 * entry's props go through the real describeReview into BetReferralView, so the choice of view is
 * the same as in the app. The callbacks do nothing.
 */
import type { BetAuthState } from '@varantis/betslip-data/referral';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { useState } from 'react';
import { View } from 'react-native';
import { BetReferralView } from './BetReferralModal';
import { describeReview } from './useBetAuthState';

const leg = (selectionName: string, odds: string, isChanged = false) => ({
  eventName: 'Portland Harriers at Boston Comets',
  marketName: 'Spread',
  selectionName,
  line: '-3.5',
  odds,
  isChanged,
});

/**
 * The spread supplies the event, market and line fields with empty names; the odds are then
 * overwritten by those of the whole bet.
 */
const submitted = {
  ...leg('', ''),
  odds: '+264',
  payout: '$9100.00',
  wager: '$2500.00',
  betTypeLabel: 'Parlay (2 legs)',
  legs: [leg('Boston Comets', '-110'), leg('Denver Peaks', '-110')],
};
/**
 * Wager, payout and total odds differ from the submitted bet, and so does the second leg, -110 to
 * -140, which is why it alone carries the changed flag.
 */
const offered = {
  ...submitted,
  odds: '+228',
  payout: '$4920.00',
  wager: '$1500.00',
  legs: [leg('Boston Comets', '-110'), leg('Denver Peaks', '-140', true)],
};

function Referral({
  referralState = 'betReferred',
  seconds = 90,
  furtherOffers = [],
}: Partial<BetAuthState> & { seconds?: number }) {
  // Computed once per mount, so a re-render does not push the deadline back. With seconds at 0 it
  // has already been reached when the view appears.
  const [expirationDate] = useState(() => new Date(Date.now() + seconds * 1000).toISOString());
  const review = describeReview({
    referralState,
    expirationDate,
    submittedBetData: submitted,
    offeredBetData: offered,
    furtherOffers,
  });
  return (
    <View className="h-[760px] bg-bg-default">
      <BetReferralView review={review} onReturnToBetslip={() => {}} onRouteToMyBets={() => {}} />
    </View>
  );
}

export const gallery: GalleryEntry = {
  name: 'BetReferral',
  component: Referral,
  states: {
    'in review': { referralState: 'inReview' },
    'out of time': { seconds: 0 },
    accepted: { referralState: 'accepted' },
    offer: { referralState: 'offerReceived', seconds: 25 },
    'offer for two bets': { referralState: 'offerReceived', seconds: 25, furtherOffers: [{ submitted, offered }] },
    'offer expired': { referralState: 'offerExpired' },
    refused: { referralState: 'rejection' },
    'no answer': { referralState: 'timeout' },
    lost: { referralState: 'error' },
  },
  width: 390,
};
