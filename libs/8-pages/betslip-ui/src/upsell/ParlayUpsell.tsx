/*
 * Offers to turn a slip with a single selection into a parlay, either as a full card or as a small
 * pill. The outer component decides whether a suggestion is allowed, the next one fetches offers
 * for that selection and reports the first as seen, and the card or pill only draws it. A press
 * records the click, adds the offer's legs to the slip and asks for the full slip to open on the
 * parlay segment.
 */
import { addSelections } from '@varantis/betslip-data';
import { type UpsellOffer, useUpsellQuickPicksQuery } from '@varantis/betslip-data/bets';
import { centsToCurrencyString } from '@varantis/betslip-data/math';
import {
  betslipStore$,
  coolOffState$,
  requestOpenFullBetslip,
  setFullBetslipSegment,
  type StraightModel,
} from '@varantis/betslip-data/store';
import { mapUpsellToSelections } from '@varantis/betslip-data/sharing';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { getOddsString } from '@varantis/ui/sbk/Odds';
import { useStraight, useStraightSelectionIds } from '../numpad/bets';
import { trackUpsellClick, useUpsellImpression } from './upsellTracking';

function accept(offer: UpsellOffer): void {
  trackUpsellClick(offer);
  // Read before anything is added, so the offer's new legs don't count as present. The selection
  // the offer was built around is added to the set as well, even if the slip no longer holds it.
  // Peek is enough, as this runs on a press and has nothing to redraw.
  const present = new Set(betslipStore$.straights.peek().map(({ selectionId }) => selectionId));
  if (offer.selectedSelectionId) present.add(offer.selectedSelectionId);
  addSelections(mapUpsellToSelections(offer, present), offer.betType === 'flex');
  // The segment is set before the slip is asked to open, so that it can open on the parlay.
  setFullBetslipSegment('parlay');
  requestOpenFullBetslip();
}

function MakeItAParlayCard({ offer, onPress }: { offer: UpsellOffer; onPress: () => void }) {
  const format = useValue(userPreferences$.oddsFormat);
  const currency = useValue(betslipStore$.currency);
  const { title, legs, price, potentialPayout, potentialPayoutStake } = offer;
  // The market name steps in only for a display name that is null or undefined. An empty one is
  // dropped by the filter, so no stray dots appear between the names.
  const names = legs.map(({ selectionDisplayName, marketName }) => selectionDisplayName ?? marketName).filter(Boolean);
  // Both amounts are in cents; the order of the two lists has to match.
  const [stake, payout] = [potentialPayoutStake, potentialPayout].map((cents) =>
    centsToCurrencyString(cents, currency),
  );
  return (
    <Pressable
      role="button"
      className="flex-row items-center gap-sm rounded-md border border-border-subtle bg-bg-layer-one p-sm active:opacity-60"
      onPress={onPress}
    >
      <Icon name="icon_ui_parlay" size="md" color="fg-primary" decorative />
      <View className="min-w-0 flex-1">
        <Body size="sm-bold" numberOfLines={2}>{`Make it a parlay: ${title || `${legs.length} legs`}`}</Body>
        <Body size="xs" color="fg-moderate">
          {names.join(' · ')}
        </Body>
        <Body size="xs" className="tabular-nums">{`${stake} pays ${payout}`}</Body>
      </View>
      <Heading size="md-bold" className="tabular-nums">
        {getOddsString(price, format)}
      </Heading>
      <Icon name="icon_ui_chevron_right" size="sm" color="fg-moderate" decorative />
    </Pressable>
  );
}

/** The same beside the quick amounts, where it moves no key when it arrives. */
function ParlayPill({ offer, onPress }: { offer: UpsellOffer; onPress: () => void }) {
  const format = useValue(userPreferences$.oddsFormat);
  const odds = getOddsString(offer.price, format);
  // The pill shows only the odds, so its label also carries the title or, if that is empty, the
  // number of legs. At 36 points high, the 4 extra points above and below make 44 to press on.
  return (
    <Pressable
      role="button"
      aria-label={`Make it a parlay: ${offer.title || `${offer.legs.length} legs`}, ${odds}`}
      className="h-9 flex-row items-center gap-2xs rounded-full bg-bg-primary-minimal px-sm active:opacity-60"
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={onPress}
    >
      <Icon name="icon_ui_parlay" size="xs" color="fg-primary" decorative />
      <Body size="sm-bold" color="fg-primary" className="tabular-nums">{`Parlay ${odds}`}</Body>
    </Pressable>
  );
}

/**
 * Kept apart from ParlayUpsell so that the query runs only once a suggestion is allowed; hooks
 * can't be put behind a condition within one component.
 */
function Upsell({ straight, isPill }: { straight: StraightModel; isPill: boolean }) {
  const { selectionId, sportId = '', competitionId = '', eventId, eventStarted } = straight;
  const { data } = useUpsellQuickPicksQuery({
    selectionId,
    sportId,
    competitionId,
    eventId,
    isInPlay: eventStarted ?? undefined,
  });
  const offer = data?.[0];
  // Called even without an offer: that clears the last reported id, so an offer that later returns
  // is reported again.
  useUpsellImpression(offer, true);
  const Suggestion = isPill ? ParlayPill : MakeItAParlayCard;
  return offer ? <Suggestion offer={offer} onPress={() => accept(offer)} /> : null;
}

/**
 * Suggests a parlay around a slip's only selection. With more of them the player is building one already, and
 * nobody is invited to bet who may not.
 */
export function ParlayUpsell({ isPill = false }: { isPill?: boolean }) {
  // A second id is all it takes to know there is more than one selection, so the rest are not
  // looked at.
  const [first, second] = useStraightSelectionIds();
  const straight = useStraight(first ?? '');
  const isCoolOff = useValue(coolOffState$.isActive);
  // A selection without a competition gets no suggestion either. When a second one arrives or a
  // cool-off begins, the inner component is unmounted, and its query with it.
  return straight?.competitionId && !second && !isCoolOff ? <Upsell straight={straight} isPill={isPill} /> : null;
}
