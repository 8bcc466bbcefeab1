/*
 * Shows one placed bet as a card, from its result down to its reference number, and a skeleton for
 * the time of loading. deriveBetHistoryCardProps turns the bet and the odds format into what the
 * rows display, while the bet itself decides which sections appear. One toggle, shared by the leg
 * carousel and the summary row, opens the details. Cash-out and box score are components of their
 * own, so their hooks run just while the bet calls for them.
 */
import type { BetHistoryCard as Bet } from '@varantis/betslip-data/bets';
import { useNow } from '@varantis/platform';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { BoxScoreContainer } from '@varantis/sportsbook-shared/boxScore';
import { rulesOf } from '@varantis/sportsbook-shared/liveScores';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Card } from '@varantis/ui/Card';
import { GradientBorder } from '@varantis/ui/GradientBorder';
import { Skeleton } from '@varantis/ui/Skeleton';
import { showToast } from '@varantis/ui/Toast';
import { Body } from '@varantis/ui/Typography';
import { setStringAsync } from 'expo-clipboard';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { CashOutButton, useCashoutButton } from '../cashout';
import { AvatarCarousel } from './AvatarCarousel';
import { deriveBetHistoryCardProps, hasBoxScore, isMultiLeg, isSettled, legCount } from './betHistory';
import { reportBetOpened, useCashoutReports } from './betReports';
import { LegList, type OnLegPress } from './LegList';
import { PayoutSummary } from './PayoutSummary';
import {
  BetResetBadge,
  InjuryProtectionBanner,
  RefRow,
  ResultRow,
  TeamBackdrop,
  TitleRow,
  WagerSummaryRow,
  WIN_GRADIENT_COLORS,
} from './rows';

export interface BetHistoryCardProps {
  bet: Bet;
  /** Index of the card in its list. */
  position?: number;
  /** Whether the list offers cash-outs. */
  enableCashout?: boolean;
  /**
   * Bet Again and Share each appear when their handler is given, so a list leaves one out by not
   * passing it.
   */
  onBetAgain?: (bet: Bet) => void;
  /**
   * Has an effect only together with onBetAgain: the button stays in place but cannot be pressed.
   */
  betAgainDisabled?: boolean;
  onShare?: (bet: Bet) => void;
  /**
   * Serves the legs in the open details and, away from the event page, the box score too.
   */
  onLegPress?: OnLegPress;
  /** The card stands on the page of its match, to which the score would lead otherwise. */
  isOnEventPage?: boolean;
}

/**
 * The toast waits for the clipboard, so it never reports a copy that did not happen.
 */
async function copyBetId(id: string): Promise<void> {
  await setStringAsync(id);
  showToast('Bet ID copied');
}

/**
 * Mounted for unsettled bets only. One hook result feeds both the reports and the button, so what
 * is reported matches what the player sees. A leg count of 0 is passed on as 1, and without an
 * accountId the hook stays disabled even where the list offers cash-outs.
 */
function CashOut({ bet, position, isEnabled }: { bet: Bet; position?: number; isEnabled: boolean }) {
  const { eventMetadata } = bet;
  const hook = useCashoutButton({
    betId: bet.id,
    position,
    betType: bet.betType,
    universe: bet.universe,
    retailVenueName: bet.retailVenueName,
    eventStartTime: eventMetadata?.startTime,
    sportId: eventMetadata?.sportId,
    competitionId: eventMetadata?.competitionId,
    numberOfLegs: legCount(bet) || 1,
    cashWagerAmount: bet.totalStake,
    // Under it the values are pushed.
    isEnabled: isEnabled && Boolean(bet.accountId),
  });
  useCashoutReports(bet, hook);
  return <CashOutButton hook={hook} />;
}

/**
 * How often the clock of the box score moves on, in milliseconds: a start may show up to ten
 * seconds late.
 */
const START_CHECK_MS = 10_000;

/**
 * The score of the match that the bet is on. It can be pressed only when there is a handler and
 * both ids are known, as the handler needs the two of them.
 */
function EventBoxScore({ bet, onPress }: { bet: Bet; onPress?: OnLegPress }) {
  const { eventId, eventName, sportId, startTime, competitionType, competitionName } = bet.eventMetadata ?? {};
  // Without a start time this is NaN. Every comparison with NaN is false, so such a match counts
  // neither as started nor as in play; the 0 below is for the clock alone.
  const startsAt = Date.parse(startTime ?? '');
  // The match may begin while the page is open.
  const now = useNow(START_CHECK_MS, startsAt || 0);
  // Narrower than started below: once the bet is settled, a match that has begun still counts as
  // started, but the card no longer asks for the in-play height.
  const isInPlay = startsAt <= now && !isSettled(bet);
  return (
    <BoxScoreContainer
      height={(isInPlay && rulesOf(sportId).cardHeight) || undefined}
      event={{
        id: eventId ?? '',
        name: eventName ?? '',
        sportId: sportId ?? '',
        startTime: startTime ?? undefined,
        started: startsAt <= now,
        competitionType: competitionType ?? undefined,
        competitionName: competitionName ?? undefined,
      }}
      onClick={onPress && sportId && eventId ? () => onPress(sportId, eventId) : undefined}
    />
  );
}

/**
 * With neither handler there is no row at all, since an empty one would still take up a gap in the
 * card. The buttons share the width equally, and one alone fills it.
 */
function Actions({ bet, onBetAgain, betAgainDisabled, onShare }: BetHistoryCardProps) {
  if (!onBetAgain && !onShare) return null;
  return (
    <View className="flex-row gap-xs">
      {onBetAgain && (
        <View className="flex-1">
          <Button
            type="tertiary"
            size="xs"
            fluid
            text="Bet Again"
            accessibilityLabel="Bet Again"
            leftIcon="icon_ui_arrows_circling"
            disabled={betAgainDisabled}
            onPress={() => onBetAgain(bet)}
          />
        </View>
      )}
      {onShare && (
        <View className="flex-1">
          <Button
            type="tertiary"
            size="xs"
            fluid
            text="Share"
            accessibilityLabel="Share"
            leftIcon="icon_ui_share_arrow"
            onPress={() => onShare(bet)}
          />
        </View>
      )}
    </View>
  );
}

/** A won bet has a golden edge. */
const Frame = ({ hasWon, children }: { hasWon: boolean; children: ReactNode }) =>
  hasWon ? (
    <GradientBorder fluid colors={WIN_GRADIENT_COLORS} direction="diagonal" borderRadius={12} borderWidth={1.5}>
      {children}
    </GradientBorder>
  ) : (
    children
  );

/** One placed bet, in the lists of My Bets. Its details open below its summary. */
export function BetHistoryCard(props: BetHistoryCardProps) {
  const { bet, enableCashout = false, onLegPress } = props;
  // Read through useValue, so a change of the preference redraws the odds of the cards on screen.
  const oddsFormat = useValue(userPreferences$.oddsFormat);
  // A list gives the card another bet when this one has scrolled away.
  const [expandedId, setExpandedId] = useState<string>();
  // Comparing ids closes the card by itself when it is handed another bet. If bet A was open and
  // the card now holds bet B, the kept id no longer matches and B starts out closed, with no
  // effect to reset it.
  const isExpanded = expandedId === bet.id;
  const toggle = () => {
    // Reported on opening and not on closing. It has to look at the state from before the change,
    // which isExpanded still holds here.
    if (!isExpanded) reportBetOpened(bet);
    setExpandedId(isExpanded ? undefined : bet.id);
  };

  const { eventMetadata, injuryProtectionMessage, betResetCampaign } = bet;
  // Whatever is not named here lands in wager and is spread into WagerSummaryRow, so a field added
  // to the derived props reaches that row unless it is taken out on this line.
  const { settled, result, selectionName, marketName, odds, ...wager } = deriveBetHistoryCardProps(bet, oddsFormat);
  const { competitionType, sportId } = eventMetadata ?? {};
  // When a bet turns to won, Frame puts a border around the card and React mounts the content
  // anew. The expanded id lives above Frame and so survives. The card drops its own border then,
  // or there would be two. Opening a multi-leg bet swaps the carousel for the full leg list, so
  // the legs never show twice.
  return (
    <Frame hasWon={result === 'won'}>
      <Card noPad rounded="lg" bg="bg-layer-one" showBorder={result !== 'won'} borderColor="fg-minimal">
        <TeamBackdrop
          eventName={eventMetadata?.eventName}
          awayTeam={eventMetadata?.awayTeamName}
          homeTeam={eventMetadata?.homeTeamName}
          competitionType={competitionType}
        >
          <ResultRow settled={settled} result={result} />
        </TeamBackdrop>
        <View className="gap-sm p-sm">
          <TitleRow
            titleIcon={bet.titleIcon}
            selectionName={selectionName}
            marketName={marketName}
            odds={odds}
            sportId={sportId}
            competitionType={competitionType}
            betId={bet.id}
          />
          {betResetCampaign?.campaignName ? <BetResetBadge campaignName={betResetCampaign.campaignName} /> : null}
          {bet.betType === 'straight' && bet.supplementaryInfo ? (
            <Body size="xs" color="fg-moderate">
              {bet.supplementaryInfo}
            </Body>
          ) : null}
          {hasBoxScore(bet) && <EventBoxScore bet={bet} onPress={props.isOnEventPage ? undefined : onLegPress} />}
          {isMultiLeg(bet) && !isExpanded && (
            <AvatarCarousel parlayLegs={bet.parlayLegs} superParlayLegs={bet.superParlayLegs} onPress={toggle} />
          )}
          <WagerSummaryRow {...wager} betId={bet.id} isExpanded={isExpanded} onToggleExpand={toggle} />
          {isExpanded && (
            <View className="gap-sm">
              {isMultiLeg(bet) && (
                <LegList
                  parlayLegs={bet.parlayLegs}
                  superParlayLegs={bet.superParlayLegs}
                  oddsFormat={oddsFormat}
                  onLegPress={onLegPress}
                />
              )}
              <PayoutSummary bet={bet} />
            </View>
          )}
          {injuryProtectionMessage && result !== 'lost' ? (
            <InjuryProtectionBanner message={injuryProtectionMessage} />
          ) : null}
          {!isSettled(bet) && <CashOut bet={bet} position={props.position} isEnabled={enableCashout} />}
          <Actions {...props} />
          <RefRow
            id={bet.id}
            placedAt={bet.placedAt}
            universe={bet.universe}
            retailVenueName={bet.retailVenueName}
            onCopyId={(id) => void copyBetId(id)}
          />
        </View>
      </Card>
    </Frame>
  );
}

/**
 * For the skeleton rows whose blocks sit at both edges, as they do in the loaded card.
 */
const ends = 'flex-row items-center justify-between';

/** In the shape of a card, row by row. */
export const BetHistoryCardSkeleton = () => (
  <Card noPad rounded="lg" bg="bg-layer-one" showBorder borderColor="fg-minimal">
    <View className="gap-sm p-sm">
      <View className={ends}>
        <Skeleton width={100} height={20} rounded="sm" />
        <Skeleton width={48} height={20} rounded="sm" />
      </View>
      <View className="flex-row items-center gap-xs">
        <Skeleton width={24} height={24} rounded="full" />
        <View className="flex-1 gap-2xs">
          <Skeleton width="60%" height={14} rounded="sm" />
          <Skeleton width="40%" height={12} rounded="sm" />
        </View>
        <Skeleton width={40} height={14} rounded="sm" />
      </View>
      <View className={ends}>
        <Skeleton width={60} height={14} rounded="sm" />
        <Skeleton width={80} height={14} rounded="sm" />
        <Skeleton width={22} height={22} rounded="full" />
      </View>
      <Skeleton width="100%" height={22} rounded="full" />
      <View className={ends}>
        <Skeleton width={120} height={10} rounded="sm" />
        <Skeleton width={16} height={16} rounded="full" />
      </View>
    </View>
  </Card>
);
