/*
 * Draws the screen shown after a bet has gone through: a success heading, one ticket per receipt
 * card, and the ways out. The receipt comes from `placeWagerStore$`, and its cards go to tickets
 * that cope with absent fields, each inside its own error boundary. A press on Share goes through
 * `useShareReceipt`, which makes the link, and its result opens the share drawer at the bottom.
 * Leaving goes through `closeReceiptAndSlip` or `betAgain`, which set the receipt to null and free
 * the placement state.
 */
import { centsToCurrencyString } from '@varantis/betslip-data/math';
import { betslipStore$, placeWagerStore$ } from '@varantis/betslip-data/store';
import { useFlag } from '@varantis/feature-flags';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { useValue } from '@varantis/state';
import { Button, NewButtons } from '@varantis/ui/Button';
import { Link } from '@varantis/ui/Link';
import { SuccessMark } from '@varantis/ui/SuccessMark';
import { Body, Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { getOddsString } from '@varantis/ui/sbk/Odds';
import { isBonusBet } from '../betCard/betHistory';
import { BoostIcon } from '../betCard/rows';
import { WelcomeOfferBanner } from '../welcomeOffer/WelcomeOfferBanner';
import { betAgain, closeReceiptAndSlip } from './afterReceipt';
import { AutoAcceptReminder } from './AutoAcceptReminder';
import { cardId, type ReceiptCard } from './shareRecord';
import { ShareBetContent } from './ShareBetContent';
import { useShareReceipt } from './useShareReceipt';

function Figure({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View>
      <Body size="xs" color="fg-moderate">
        {label}
      </Body>
      <Body size="md-bold" className="tabular-nums">
        {children}
      </Body>
    </View>
  );
}

/** Without it, a bonus bet that pays no more than its stake would look like a mistake. */
const paidWith = (card: ReceiptCard): string =>
  isBonusBet(card) ? 'Bonus Bet' : card.rewardCreditsTotal ? 'Credits Used' : 'Wager';

/**
 * One entry of a super parlay: a group with legs of its own, or a plain leg. The ticket casts to
 * it to look for inner `parlayLegs`, which entries from `card.parlayLegs` needn't have.
 */
type Group = NonNullable<ReceiptCard['superParlayLegs']>[number];

interface ReceiptTicketProps {
  card: ReceiptCard;
  isSharing: boolean;
  /**
   * Left undefined when the bet can't be shared, and the ticket then has no Share button.
   */
  onShare?: () => void;
}

/**
 * Treats the card's fields as optional: a part whose value is absent is left out, and the title
 * falls back to 'Your bet'. A null among the legs still throws here, which the boundary around the
 * ticket catches.
 */
function ReceiptTicket({ card, isSharing, onShare }: ReceiptTicketProps) {
  const format = useValue(userPreferences$.oddsFormat);
  const currency = useValue(betslipStore$.currency);
  const odds = card.price ? getOddsString(card.price, format) : undefined;
  // An empty `superParlayLegs` has to fall through to `parlayLegs`, hence the check of its length
  // and not just `??`. With neither, the list is empty and the legs block isn't drawn.
  const legs = (card.superParlayLegs?.length ? card.superParlayLegs : card.parlayLegs) ?? [];
  const beforeBoost = card.profitBoost?.preBoostPotentialReturns;
  const title = card.betTitle ?? 'Your bet';
  // The event's name stands in both, and once is enough.
  const isOneEvent = legs.every((leg) => leg.eventMetadata?.eventId === card.eventMetadata?.eventId);
  // For a bet without legs `every` is true on the empty list, so its own event is named. With legs
  // from other events no single name fits, and it stays undefined.
  const eventName = isOneEvent ? card.eventMetadata?.eventName : undefined;
  // Cuts the event's name out of a text and turns the separators into dots. With the event 'Owls
  // at Foxes', 'Spread | Owls at Foxes | Final' becomes 'Spread | Final' and then 'Spread ·
  // Final'. A text that is just the name ends up empty, and null gives undefined; no line is drawn
  // for either.
  const withoutEvent = (text: string | null | undefined) =>
    (eventName && text ? text.replace(` | ${eventName}`, '').replace(eventName, '') : text)?.replaceAll(' | ', ' · ');
  const subtitle = withoutEvent(card.betSubtitle);
  // Stake and payout are tested with `== null`, so a 0 is still drawn while an absent one is not.
  // A tax differs: it needs an amount other than 0, and is hidden when `taxApplied` is false but
  // shown when that field is absent.
  return (
    <View role="listitem" className="gap-sm rounded-lg border border-border-subtle bg-bg-layer-one p-md">
      <View className="flex-row items-start gap-sm">
        <View className="min-w-0 flex-1">
          <Body size="lg-bold">{title}</Body>
          {subtitle ? <Body size="sm">{subtitle}</Body> : null}
          {eventName ? (
            <Body size="xs" color="fg-moderate">
              {eventName}
            </Body>
          ) : null}
        </View>
        {odds ? (
          <Body size="lg-bold" className="tabular-nums">
            {odds}
          </Body>
        ) : null}
      </View>
      {legs.length > 0 && (
        <View className="gap-xs border-l-2 border-border-subtle pl-sm">
          {legs.map((leg, index) => (
            <View key={leg.selectionMetadata?.selectionId ?? index}>
              <Body size="sm-bold">{leg.title ?? 'Selection'}</Body>
              {withoutEvent(leg.subtitle) ? (
                <Body size="xs" color="fg-moderate">
                  {withoutEvent(leg.subtitle)}
                </Body>
              ) : null}
              {(leg as Group).parlayLegs?.map((part, at) => (
                <Body key={part.selectionMetadata?.selectionId ?? at} size="sm">
                  {[part.title, part.selectionMetadata?.marketName].filter(Boolean).join(' · ')}
                </Body>
              ))}
            </View>
          ))}
        </View>
      )}
      <View className="flex-row flex-wrap items-end gap-x-md gap-y-sm border-t border-border-subtle pt-sm">
        {card.totalStake == null ? null : (
          <Figure label={paidWith(card)}>{centsToCurrencyString(card.totalStake, currency)}</Figure>
        )}
        {card.taxPassthroughs?.map(({ taxCode, taxName, taxAmount, taxApplied }) =>
          taxAmount && taxApplied !== false ? (
            <Figure key={taxCode} label={taxName || 'Tax'}>
              {centsToCurrencyString(taxAmount, currency)}
            </Figure>
          ) : null,
        )}
        {card.potentialReturns == null ? null : (
          <Figure label={card.betType === 'flex' ? 'Max Payout' : 'Total Payout'}>
            {beforeBoost == null ? null : (
              <>
                <Body size="sm" color="fg-subtle" className="line-through">
                  {centsToCurrencyString(beforeBoost, currency)}
                </Body>{' '}
                <BoostIcon boostType={card.profitBoost?.boostType ?? 'profit-boost'} />{' '}
              </>
            )}
            {centsToCurrencyString(card.potentialReturns, currency)}
          </Figure>
        )}
        {onShare && (
          <View className="ml-auto">
            <Button
              text="Share"
              type="secondary"
              size="sm"
              leftIcon="icon_ui_share"
              loading={isSharing}
              accessibilityLabel={`Share ${title}`}
              onPress={onShare}
            />
          </View>
        )}
      </View>
      <Body size="xs" color="fg-subtle">
        Bet ID {cardId(card)}
      </Body>
    </View>
  );
}

/** In place of a card that can't be had or drawn. */
const Whereabouts = ({ betIds }: { betIds: readonly string[] }) => (
  <Body size="sm" className="text-center">
    You find it under My Bets{betIds.some(Boolean) ? `, as ${betIds.join(', ')}` : ''}.
  </Body>
);

/** What was placed. Both ways out free the button for the next bet. */
export function BetReceipt({ onViewOpenBets }: { onViewOpenBets?: () => void }) {
  const receipt = useValue(placeWagerStore$.receipt);
  // After a restart the slip is empty.
  const hasSelections = useValue(() => betslipStore$.selectionCount.get() > 0);
  // Share needs both this flag and a `deepLink.url` on the card.
  const { value: canShare } = useFlag('ff_enableShareBet');
  // One share state serves the whole list, and `busyId` is matched against `cardId` to find the
  // ticket that shows it.
  const { shared, busyId, hasFailed, share, closeShare } = useShareReceipt();
  const cards = (receipt?.receiptCards ?? []) as ReceiptCard[];
  // There may be more ids than cards, so the larger number counts: no cards with the ids 7 and 8
  // still reads '2 bets placed'. A count of 0 or 1 gives 'Bet placed'.
  const count = Math.max(cards.length, receipt?.betIds.length ?? 0);
  // The boundary per card limits a throwing ticket to itself and puts the bet's id in its place.
  // The `question` given to the buttons is the joined bet ids, so it changes with the next
  // receipt, and a second tap on Done meant for the old one doesn't close the new one.
  return (
    <View className="min-h-0 flex-1" testID="bet-receipt">
      <ScrollView className="min-h-0 flex-1" contentContainerClassName="gap-md p-md">
        <View className="items-center gap-xs py-sm" role="status" accessibilityLiveRegion="assertive">
          <SuccessMark />
          <Heading size="xl-bold" role="heading" aria-level={2}>
            {count > 1 ? `${count} bets placed` : 'Bet placed'}
          </Heading>
          <Body size="sm" color="fg-moderate">
            Good luck!
          </Body>
        </View>
        {receipt?.welcomeOffer && (
          <WelcomeOfferBanner
            badgeType="activated"
            bannerHeadline={receipt.welcomeOffer.headline}
            bannerImageUrl={receipt.welcomeOffer.imageUrl}
          />
        )}
        <View role="list" className="gap-sm">
          {cards.map((card) => (
            <ComponentErrorBoundary
              key={cardId(card)}
              context="BetReceipt"
              resetKey={card}
              fallback={<Whereabouts betIds={[cardId(card)]} />}
            >
              <ReceiptTicket
                card={card}
                isSharing={busyId === cardId(card)}
                onShare={canShare && card.deepLink?.url ? () => void share(card) : undefined}
              />
            </ComponentErrorBoundary>
          ))}
        </View>
        {cards.length === 0 && <Whereabouts betIds={receipt?.betIds ?? []} />}
        <AutoAcceptReminder />
        {hasFailed && (
          <Body size="sm" color="status-negative" role="alert" className="text-center">
            This bet could not be shared. Please try again.
          </Body>
        )}
        {onViewOpenBets && (
          <Link
            size="sm-bold"
            className="self-center"
            onPress={() => {
              closeReceiptAndSlip();
              onViewOpenBets();
            }}
          >
            View My Bets
          </Link>
        )}
      </ScrollView>
      {/* A bet that was found late shows its receipt as soon as the one before is closed. */}
      <NewButtons
        question={receipt?.betIds.join()}
        className="flex-row-reverse flex-wrap gap-sm border-t border-border-subtle p-md"
      >
        <View className="min-w-40 flex-1">
          <Button text="Done" fluid onPress={closeReceiptAndSlip} />
        </View>
        {hasSelections && (
          <View className="min-w-40 flex-1">
            <Button text="Keep Selections" type="secondary" fluid onPress={betAgain} />
          </View>
        )}
      </NewButtons>
      <ShareBetContent
        location="receipt"
        open={shared !== null}
        bet={shared?.bet}
        shareMessage={shared?.message ?? ''}
        onClose={closeShare}
      />
    </View>
  );
}
