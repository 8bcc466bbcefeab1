/*
 * Shows a trader's offer next to the bet as submitted and lets the player accept or reject it. The
 * first offer comes from the submitted and offered bet data, any more from `furtherOffers`, and
 * one answer covers them all. `Offer` lays out a bet's legs and terms, and `Term` marks what
 * changed. Once the offer has expired, the timer goes and the two answers give way to a return to
 * the betslip.
 */
import type { OfferedBet, ReferralBetSummary } from '@varantis/betslip-data/referral';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { BetAuthTimerView } from './BetAuthTimerView';
import { LegRow } from './LegRow';
import { ReferralFrame } from './ReferralFrame';

function Term({ label, before, now }: { label: string; before?: string; now: string }) {
  // Compares the finished texts: '$10.00' before and '$5.00' now is a change, and the old one is
  // shown struck out. Without a submitted value nothing is marked.
  const isChanged = before !== undefined && before !== now;
  // Read out as one sentence, since a struck-out number alone wouldn't tell a listener that it is
  // the old one.
  return (
    <View
      className="flex-1 items-center"
      accessible
      accessibilityLabel={`${label}: ${now}${isChanged ? `, before ${before}` : ''}`}
    >
      <Body size="xs" color="fg-moderate">
        {label}
      </Body>
      <Body size="lg-bold" color={isChanged ? 'status-alert-strong' : undefined} className="tabular-nums">
        {now}
      </Body>
      {isChanged ? (
        <Body size="xs" color="fg-moderate" className="tabular-nums line-through">
          {before}
        </Body>
      ) : null}
    </View>
  );
}

/**
 * `submitted` may be null, and the terms then stand without a comparison.
 */
const Offer = ({ submitted, offered }: OfferedBet) => (
  <View className="overflow-hidden rounded-lg border border-border-subtle bg-bg-layer-one">
    <Body size="sm-bold" className="px-sm py-xs">
      {offered.betTypeLabel}
    </Body>
    <View role="list">
      {offered.legs.map((leg, index) => (
        <View key={index} className="border-t border-border-subtle">
          <LegRow leg={leg} />
        </View>
      ))}
    </View>
    <View className="flex-row border-t border-border-subtle p-sm">
      <Term label="Wager" before={submitted?.wager} now={offered.wager} />
      {offered.odds ? <Term label="Odds" before={submitted?.odds} now={offered.odds} /> : null}
      <Term label="Total Payout" before={submitted?.payout} now={offered.payout} />
    </View>
  </View>
);

interface BetOfferViewProps {
  submittedBetData: ReferralBetSummary | null;
  offeredBetData: ReferralBetSummary | null;
  furtherOffers: readonly OfferedBet[];
  expirationDate: string | null;
  /**
   * Decided by the parent; the countdown reaching 0 doesn't change it here.
   */
  isExpired: boolean;
  onAccept: () => void;
  onReject: () => void;
  onReturnToBetslip: () => void;
}

/** What the trader would take, against what the player asked for. */
export function BetOfferView(props: BetOfferViewProps) {
  const { submittedBetData: submitted, offeredBetData: offered, furtherOffers, expirationDate, isExpired } = props;
  // Never reset here, so after an answer the chosen button keeps loading and the other stays
  // disabled until the parent moves on.
  const [answer, setAnswer] = useState<'accept' | 'reject'>();
  const decide = (choice: 'accept' | 'reject') => () => {
    setAnswer(choice);
    (choice === 'accept' ? props.onAccept : props.onReject)();
  };
  const buttons = isExpired ? (
    <View className="flex-1">
      <Button text="Return to Betslip" fluid onPress={props.onReturnToBetslip} />
    </View>
  ) : (
    <>
      <View className="min-w-28 flex-1">
        <Button
          text="Accept"
          fluid
          loading={answer === 'accept'}
          disabled={answer === 'reject'}
          onPress={decide('accept')}
        />
      </View>
      <View className="min-w-28 flex-1">
        <Button
          text="Reject"
          type="secondary"
          fluid
          loading={answer === 'reject'}
          disabled={answer === 'accept'}
          onPress={decide('reject')}
        />
      </View>
    </>
  );
  // With no first offer, just the further ones are listed.
  return (
    <ReferralFrame
      title={isExpired ? 'This offer has expired' : 'A trader made you an offer'}
      message={
        isExpired
          ? 'Your bet was not placed. Your selections are still in the betslip.'
          : `Your ${furtherOffers.length > 0 ? 'bets' : 'bet'} can be placed on these terms.`
      }
      buttons={buttons}
    >
      {expirationDate && !isExpired ? (
        <View className="items-center">
          <BetAuthTimerView expirationDate={expirationDate} size={112} />
        </View>
      ) : null}
      {offered && <Offer submitted={submitted} offered={offered} />}
      {furtherOffers.map((offer, index) => (
        <Offer key={index} {...offer} />
      ))}
    </ReferralFrame>
  );
}
