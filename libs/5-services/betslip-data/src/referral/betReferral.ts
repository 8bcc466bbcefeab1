import { controlledAcceptBetReferral, controlledRejectBetReferral } from '../controlled-bet-referral';
import { authState } from '@varantis/core-auth';
import { sportsbookConfig } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import {
  jurisdictionScope,
  millisecondsSince,
  platformNow,
  type PlayerMark,
  playerScope,
  settleWithin,
} from '@varantis/platform';

import { trackBetReferral, trackBetReferralSocketDiagnostic } from '../analytics';
import { refreshBets } from '../bets';
import { getCurrentPlayerId } from '../placement/placementHeaders';
import { resetPlacementLock } from '../placement/placementLock';
import { acceptOnce, followWithoutTrader, keepWithTrader, type ReferredBets } from '../placement/placementOutcomes';
import { fireAnalyticsEvent, reportOutcome } from '../placement/placementReports';
import { showPlacedCards, showReceipt } from '../placement/receipt';
import type { PlacedBets } from '../placement/receiptCards';
import { readPlacedBets } from '../placement/sendPlacement';
import { peekBets } from '../store/betslipStore';
import type { StraightModel } from '../store/models';
import { placeWagerStore$, setPlacementState } from '../store/placeWagerStore';
import {
  betAuthStore$,
  resetBetAuth,
  setCorrelationId,
  setExpirationDate,
  setOfferData,
  setOfferTimerId,
  setReferralData,
  setReferralTimerId,
  stopReferralTimers,
  transitionBetAuth,
  type ReferralState,
} from './betAuthStore';
import { summariseOffers } from './betSummaries';
import { createBetReferralSocket, type BetReferralSocket } from './createBetReferralSocket';
import type { ReferralBet, ReferralMessage, ReferralMessageType } from './messages';

/** How long a trader and a player have when the desk names no end. */
const REVIEW_MS = 120_000;
const OFFER_MS = 30_000;
/** The desk's own word on the end of a wait comes first. */
const GRACE_MS = 3000;
/** The refusal is only a courtesy, and the player wants to go on. */
const REJECT_MS = 5000;

/** One bet's review. After a wait, nothing goes on for one that is no longer the current. */
interface Referral {
  startedAt: number;
  sent: ReferredBets;
  /** Nothing can become of the bet any more, or what becomes of it is being found out. */
  isSettled: boolean;
  /** From then on the device keeps the bet no longer. */
  release: () => Promise<unknown>;
  player: PlayerMark;
  socket?: BetReferralSocket;
  isDisposed: boolean;
  /** The player accepts or rejects once. */
  isDecided: boolean;
}

let current: Referral | undefined;

const durationOf = ({ startedAt }: Referral): number => millisecondsSince(startedAt);

const fireAnalytics = (event: string, extra: Record<string, unknown> = {}): void =>
  fireAnalyticsEvent(event, {
    correlationId: betAuthStore$.correlationId.peek() ?? '',
    timestamp: platformNow(),
    ...extra,
  });

const report = (
  referral: Referral,
  result: Parameters<typeof reportOutcome>[1]['result'],
  failureReason?: string,
): void =>
  reportOutcome(peekBets(), {
    result,
    failureReason,
    duration: durationOf(referral),
    correlationId: betAuthStore$.correlationId.peek() ?? undefined,
  });

const trackReferralPlacementFailure = (referral: Referral, reason: string): void =>
  report(referral, 'Failed-BusinessRules', reason);

function buildReferralExtraInfo(straights: readonly StraightModel[]): string | undefined {
  if (straights.length === 0) return undefined;
  const isLive = straights.some(({ eventStarted }) => eventStarted);
  return `${isLive ? 'live' : 'prematch'},${straights.length > 1 ? 'parlay' : 'straight'}`;
}

/** Lets go of all that the referral holds. Its state stays on screen. */
function dispose(referral: Referral): void {
  if (referral.isDisposed) return;
  referral.isDisposed = true;
  stopReferralTimers();
  placeWagerStore$.cachedPlacementRequest.set(null);
  referral.socket?.disconnect();
}

/** The next bet can be placed. */
function end(state?: 'notPlacing'): void {
  current = undefined;
  resetBetAuth();
  if (state) setPlacementState(state);
  resetPlacementLock();
}

/** The wait is over, and only the player's way out is left: the placement stays "referring" until they take it. */
function close(referral: Referral, state: ReferralState, reason: string): void {
  if (!transitionBetAuth(state)) return;
  void settle(referral);
  dispose(referral);
  trackReferralPlacementFailure(referral, reason);
}

function settle(referral: Referral): Promise<unknown> {
  referral.isSettled = true;
  return referral.release();
}

/** The app hears the trader no more, who may still take the bet: the player's bets tell. */
async function followOn(referral: Referral): Promise<void> {
  if (referral.isSettled) return;
  await settle(referral);
  if (!playerScope.isCurrent(referral.player)) return;
  await followWithoutTrader(referral.sent, () => current === referral && end('notPlacing'));
}

const msUntil = (date: string | null | undefined, otherwise: number): number => {
  const ms = Date.parse(date ?? '') - platformNow();
  return Number.isNaN(ms) ? otherwise : Math.max(0, ms) + GRACE_MS;
};

function waitForTrader(referral: Referral, expiresAt?: string | null): void {
  stopReferralTimers();
  if (expiresAt) setExpirationDate(expiresAt);
  const wait = msUntil(betAuthStore$.expirationDate.peek(), REVIEW_MS);
  const giveUp = () => {
    void followOn(referral);
    close(referral, 'timeout', 'Referral timed out');
  };
  setReferralTimerId(setTimeout(giveUp, wait));
}

function waitForPlayer(referral: Referral, expiresAt?: string | null): void {
  stopReferralTimers();
  setExpirationDate(expiresAt ?? new Date(platformNow() + OFFER_MS).toISOString());
  const wait = msUntil(expiresAt, OFFER_MS);
  setOfferTimerId(setTimeout(() => close(referral, 'offerExpired', 'Referral offer expired'), wait));
}

/** A trader may change their offer for as long as the player has not answered it. */
function showOffer(referral: Referral, message: ReferralMessage): void {
  const betslip = message.body?.referredBetslip;
  const stakesCents = betslip?.offers?.map(({ totalStake }) => totalStake) ?? [];
  const [first, ...further] = summariseOffers(message);
  const isChange = betAuthStore$.referralState.peek() === 'offerReceived';
  if (!first || !(isChange || transitionBetAuth('offerReceived'))) return;
  referral.sent = { ...referral.sent, stakesCents };
  setOfferData(first.submitted, first.offered, further);
  waitForPlayer(referral, betslip?.expiresAt);
}

type PlacedBet = Partial<ReferralBet> & { id?: unknown; betSlipId?: unknown };

/** What a placed bet lacks and the referred one has. Also known as `mergeExternalBetType`. */
function mergeReferralBetData(placed: readonly PlacedBet[], referred?: readonly PlacedBet[] | null): PlacedBet[] {
  const idOf = ({ id, betSlipId }: PlacedBet) => id ?? betSlipId;
  return placed.map((bet) => {
    const match = idOf(bet) === undefined ? undefined : referred?.find((other) => idOf(other) === idOf(bet));
    if (!match) return bet;
    const externalBetType = bet.externalBetType ?? match.externalBetType;
    const betLegs = match.betLegs ?? bet.betLegs;
    return { ...bet, ...(externalBetType && { externalBetType }), ...(betLegs !== undefined && { betLegs }) };
  });
}

async function finish(referral: Referral, placed: PlacedBets): Promise<void> {
  const snapshot = peekBets();
  const isUnderWay = () => current === referral;
  const betIds = await showReceipt({ placed, straights: snapshot.straights, isUnderWay });
  if (betIds) end();
  else if (playerScope.isCurrent(referral.player)) void refreshBets();
  reportOutcome(snapshot, {
    result: 'Success',
    duration: durationOf(referral),
    correlationId: placed.correlationId ?? undefined,
  });
}

/** The trader has placed the bet. */
function handleAccepted(referral: Referral, message: ReferralMessage): Promise<void> {
  const raw = (message.__raw as { body?: { placedBets?: PlacedBet[]; bets?: PlacedBet[] } } | undefined)?.body;
  const referred = message.body?.referredBetslip?.bets;
  const bets = mergeReferralBetData(raw?.placedBets ?? raw?.bets ?? referred ?? [], referred);
  return finish(referral, {
    bets: bets.map((bet) => (bet.id === undefined && bet.betSlipId ? { ...bet, id: bet.betSlipId } : bet)),
    correlationId: message.header?.id,
  });
}

function handleSocketMessage(referral: Referral, message: ReferralMessage): void {
  const expiresAt = message.body?.referredBetslip?.expiresAt;
  switch (message.header?.type as ReferralMessageType) {
    case 'RECEIVED':
      if (transitionBetAuth('waitingForTraderReview')) waitForTrader(referral, expiresAt);
      return;
    case 'IN_REVIEW':
      if (transitionBetAuth('inReview')) waitForTrader(referral, expiresAt);
      return;
    case 'OFFER':
      showOffer(referral, message);
      return;
    case 'OFFER_EXPIRED':
      close(referral, 'offerExpired', 'Referral offer expired');
      return;
    case 'ACCEPTED':
      // The desk may say it twice, since the app subscribes twice.
      if (!transitionBetAuth('accepted')) return;
      void settle(referral);
      dispose(referral);
      void handleAccepted(referral, message);
      return;
    case 'REJECTED':
      close(referral, 'rejection', 'Trader rejected the bet');
      return;
    case 'TIMED_OUT':
      close(referral, 'timeout', 'Referral timed out');
      return;
    default:
  }
}

/** Before the trader's first word the referral waits on without a connection, until its time is up. */
function handleSocketError(referral: Referral): void {
  if (referral.isDisposed) return;
  const correlationId = betAuthStore$.correlationId.peek() ?? undefined;
  if (betAuthStore$.referralState.peek() !== 'betReferred') {
    dispose(referral);
    void followOn(referral);
    transitionBetAuth('error');
    fireAnalytics('referral_error', { errorSource: 'socket' });
  }
  trackBetReferralSocketDiagnostic({ event: 'socket_error_on_connect', correlationId });
}

function connect(referral: Referral): void {
  const accountId = authState.playerId.peek() ?? '';
  if (!accountId) trackBetReferralSocketDiagnostic({ event: 'no_account_id' });
  try {
    const socket = createBetReferralSocket({
      url: sportsbookConfig.betReferralSocketUrl(getCurrentJurisdiction()?.jurisdictionCode),
      accountId,
      getAuthToken: () => authState.sessionToken.peek(),
    });
    referral.socket = socket;
    socket.onMessage((message) => handleSocketMessage(referral, message));
    socket.onError(() => handleSocketError(referral));
    socket.connect();
  } catch {
    trackBetReferralSocketDiagnostic({ event: 'socket_creation_failed' });
  }
}

/** Takes over a placement that went to a trader, with its lock. */
export function startBetReferral(message: ReferralMessage | undefined, sent: ReferredBets): void {
  if (current) dispose(current);
  const referral: Referral = {
    startedAt: performance.now(),
    sent,
    isSettled: false,
    release: keepWithTrader(sent),
    player: playerScope.mark(),
    isDisposed: false,
    isDecided: false,
  };
  current = referral;
  resetBetAuth();
  transitionBetAuth('betReferred');
  if (message) {
    setReferralData(message);
    setCorrelationId(message.header?.id ?? '');
  }
  waitForTrader(referral, message?.body?.referredBetslip?.expiresAt);
  connect(referral);
}

/** The referral whose offer can still be answered. From here on it can't be answered again. */
function decide(): Referral | undefined {
  const referral = current;
  if (!referral || referral.isDecided) return undefined;
  referral.isDecided = true;
  dispose(referral);
  return referral;
}

/** Once the offer has expired there is nothing to accept. */
export async function acceptOffer(): Promise<void> {
  if (betAuthStore$.referralState.peek() !== 'offerReceived') return;
  const referral = decide();
  if (!referral) return;
  const { correlationId, referralData } = betAuthStore$.peek();
  await settle(referral);
  const sent = await acceptOnce(
    referral.sent,
    async () => readPlacedBets(await controlledAcceptBetReferral(getCurrentPlayerId())),
    () => current === referral && end('notPlacing'),
  );
  const { placed, cards } = sent;
  if (!placed && !cards) {
    if (current === referral) {
      transitionBetAuth(sent.isUnknown ? 'error' : 'offerExpired');
      fireAnalytics('referral_error');
      report(referral, 'Failed-UnexpectedError', 'Accept offer API failed');
    }
    // Without a response the bet may have been placed.
    if (playerScope.isCurrent(referral.player)) void refreshBets();
    return;
  }
  fireAnalytics('referral_accepted');
  trackBetReferral({
    event: 'accepted',
    playerId: getCurrentPlayerId(),
    duration: durationOf(referral),
    extraInformation: buildReferralExtraInfo(peekBets().straights),
  });
  if (cards) {
    if (current !== referral) return;
    showPlacedCards(cards);
    report(referral, 'Success');
    end();
    return;
  }
  const bets = mergeReferralBetData(placed.bets as PlacedBet[], referralData?.body?.referredBetslip?.bets);
  await finish(referral, { ...placed, bets, correlationId });
}

export async function rejectOffer(): Promise<void> {
  const referral = decide();
  if (!referral) return;
  void settle(referral);
  await settleWithin(() => controlledRejectBetReferral(getCurrentPlayerId()), REJECT_MS, undefined);
  if (current !== referral) return;
  transitionBetAuth('rejected');
  fireAnalytics('referral_rejected');
  trackBetReferral({ event: 'rejected', playerId: getCurrentPlayerId() });
  report(referral, 'Cancelled', 'User rejected referral offer');
  end('notPlacing');
}

/** The player leaves. The trader isn't told, and may still place the bet. */
export function cancelReferral(): void {
  const referral = current;
  if (!referral) return;
  dispose(referral);
  void followOn(referral);
  report(referral, 'Cancelled', 'User cancelled referral');
  end('notPlacing');
  void refreshBets();
}

/** The placement's lock and state are for the placement to clear, which also tells the player. */
function forget(): void {
  if (current) dispose(current);
  // The device keeps the bet: its player has left. Other tabs, and the next login, no longer take it for heard.
  void current?.release();
  current = undefined;
  resetBetAuth();
}

playerScope.register({ name: 'bet referral', reset: forget });
jurisdictionScope.register({ name: 'bet referral', reset: forget });
