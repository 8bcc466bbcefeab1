import type { UpsellOffer } from '@varantis/betslip-data/bets';
import { BetTrackingEventType, safeSendBetTrackingEvent, setPendingUpsellTracking } from '@varantis/core-analytics';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { platformNow } from '@varantis/platform';
import { useEffect, useEffectEvent } from 'react';

/** The offer that was last reported as seen, by whichever card. */
let seenOfferId: string | undefined;

function trackingOf({ title, selectedSelectionId, legs }: UpsellOffer) {
  const selectionIds = legs.map(({ selectionId }) => selectionId);
  return {
    domainCode: getCurrentJurisdiction()?.jurisdictionCode ?? '',
    betTrackingMetadata: [
      {
        trackingId: selectedSelectionId ?? selectionIds[0] ?? '',
        name: title ?? '',
        selectionIds,
        time: platformNow(),
        position: 0,
        pageContext: 'betslip',
        type: 'BETSLIP_QUICK_PICK_CARD',
      },
    ],
  };
}

/** The record of a press waits for the bet that may follow it. */
export function trackUpsellClick(offer: UpsellOffer): void {
  const tracking = trackingOf(offer);
  safeSendBetTrackingEvent({ eventType: BetTrackingEventType.UPSELL_CLICK, ...tracking });
  setPendingUpsellTracking(tracking);
}

/** Reports an offer once, however often its card is hidden and shown again. */
export function useUpsellImpression(offer: UpsellOffer | undefined, isVisible: boolean): void {
  const offerId = offer?.cannedParlayId;
  const report = useEffectEvent(() => {
    if (!offer) return;
    safeSendBetTrackingEvent({ eventType: BetTrackingEventType.UPSELL_IMPRESSION, ...trackingOf(offer) });
  });
  useEffect(() => {
    if (!offerId) seenOfferId = undefined;
    if (!offerId || !isVisible || seenOfferId === offerId) return;
    seenOfferId = offerId;
    report();
  }, [offerId, isVisible]);
}
