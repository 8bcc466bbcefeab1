// After a restart bets are told of before any is placed: by then, their player's leaving has to be heard.
import './interruption';
import { createOutcomes, type Outcome, RequestFailedError } from '@varantis/core-networking';
import { isRunningInTab, platformNow, playerScope, runInTab } from '@varantis/platform';
import { observe, when } from '@varantis/state';

import type { PlacementBet, PlacementRequest } from '../api';
import type { BetHistoryCard } from '../bets';
import { readOwner } from '../bets/betHeaders';
import { isBetReferralEnabled } from '../bets/display/betRules';
import { getBetConfig } from '../config';
import { betslipStore$ } from '../store/betslipStore';
import { placeWagerStore$, setPlacementState } from '../store/placeWagerStore';
import { getModelOf } from './buildPlacementRequest';
import { isRefusal, MAY_HAVE_BEEN_PLACED, NOT_PLACED } from './placementErrors';
import type { Placement } from './placementLock';
import { showPlacedCards } from './receipt';
import type { PlacedBets } from './receiptCards';
import { sendPlacement } from './sendPlacement';
import { findSentBets, noteKnownBets, peekKnownBets, SentBetsSchema, type SentBets } from './sentBets';

/** So long after the press the back-end may still take a bet, though no answer came. */
const MAY_TAKE_MS = 90_000;
/** A trader and the player's answer to an offer take longer. */
const WITH_TRADER_MS = 4 * 60_000;
/** The first look at the player's bets finds most: until then nobody needs to be worried. */
const FIRST_LOOK_MS = 3000;
/** While a tab waits for a trader. */
const WITH_TRADER = 'bet with a trader';

/** The bets as the back-end's answer has them, or as its list of bets shows them when there was none. */
type Taken =
  | { placed: PlacedBets; cards?: undefined; error?: undefined }
  | { placed?: undefined; cards: BetHistoryCard[]; error?: undefined };

/** A failure that proves that no bet was taken. */
class NotTaken extends Error {
  constructor(readonly reason: unknown) {
    super('The bets were not placed');
  }
}

/** What is bet on, at which lines, for how much and by what it is paid. Prices may move between two presses. */
const identityOf = ({ bets }: PlacementRequest): string =>
  JSON.stringify(
    bets.map((bet) => [
      bet.type,
      bet.teaserLevel,
      bet.betLegs?.map(({ type, legRefs }) => [type, legRefs]),
      bet.legs.map(({ selectionId, line, requestedLine }) => [selectionId, requestedLine ?? line]),
      bet.stakePerLine,
      [bet.freebetTokens?.selectedToken?.id, bet.rewardCreditsStakePerLine, bet.campaignId],
    ]),
  );

const summarise = (bet: PlacementBet): SentBets['bets'][number] => ({
  selectionIds: bet.legs.map(({ selectionId }) => selectionId).sort(),
  stakeCents: (bet.stakePerLine ?? 0) * (getModelOf(bet)?.numOfLines ?? 1),
});

function isSendingSame({ bets }: SentBets): boolean {
  const lost = new Set(bets.map((bet) => JSON.stringify(bet)));
  return Object.values(placements.open$.peek()).some(
    ({ state, request }) => state === 'sending' && request.bets.some((bet) => lost.has(JSON.stringify(bet))),
  );
}

async function readRecord(sent: SentBets): Promise<{ done: Taken } | undefined> {
  const cards = await findSentBets(sent, () => isSendingSame(sent));
  if (cards) return { done: { cards } };
  if (isBetReferralEnabled(getBetConfig()) && platformNow() < sent.sentAt + WITH_TRADER_MS) {
    throw new Error('A trader may still have it');
  }
  return undefined;
}

const placements = createOutcomes<SentBets, Taken>({
  name: 'bet',
  request: SentBetsSchema,
  owner: readOwner,
  mayTakeMs: MAY_TAKE_MS,
  readRecord,
  onLateOutcome: tellWhenFree,
  isToldByOneTab: true,
});

// A restart forgets the receipts that were shown while a bet was lost. Those of a trader's bets may alone have ids.
placeWagerStore$.receipt.onChange(({ value }) => {
  if (!value) return;
  const { betIds } = value;
  noteKnownBets(betIds);
  void placements.amendKept((sent) => ({ ...sent, known: [...sent.known, ...betIds] }));
});

const isLost = (key: string): boolean => {
  const state = placements.open$[key]!.get()?.state;
  return state !== undefined && state !== 'sending';
};

/** Whoever was told that nobody knows is told the end as well, as soon as no other bet is on the screen. */
function tellWhenFree(outcome: Outcome<SentBets, Taken>): void {
  if (outcome.state === 'left') return;
  const player = playerScope.mark();
  const isFree = () => ['notPlacing', 'error', 'timeout'].includes(placeWagerStore$.placementState.get());
  // A logout frees the screen too.
  void when(isFree, () => playerScope.isCurrent(player) && tell(outcome));
}

function tell(outcome: Exclude<Outcome<SentBets, Taken>, { state: 'left' }>): void {
  setPlacementState('notPlacing');
  if (outcome.state === 'done' && outcome.result.cards) {
    placeWagerStore$.assign({ error: null, errorCategory: null, errorMessage: null });
    placeWagerStore$.pressedSelectionIds.set(outcome.request.slip);
    setPlacementState('placing');
    showPlacedCards(outcome.result.cards);
    return;
  }
  // The slip says it above its button. Once that is empty, as after a restart, or holds the next bet, it takes the dialog.
  const isOnSlip = betslipStore$.straights.peek().some(({ selectionId }) => outcome.request.slip.includes(selectionId));
  const errorCategory = isOnSlip ? 'NetworkError' : 'IndeterminateError';
  placeWagerStore$.assign({ error: null, errorCategory, errorMessage: NOT_PLACED });
  setPlacementState('error');
}

/** `isUnknown`: no answer came, and the player hears of the end later. */
type Sent = Taken | { placed?: undefined; cards?: undefined; error: unknown; isUnknown: boolean };

const UNKNOWN: Sent = { error: new RequestFailedError(), isUnknown: true };

/** `makeWay` is called when the end comes late, before the player hears of it. */
async function follow(key: string, sent: SentBets, call: () => Promise<Taken>, makeWay = () => {}): Promise<Sent> {
  const outcome = placements.send(key, sent, call);
  let stopWaiting = () => {};
  let firstLook: ReturnType<typeof setTimeout> | undefined;
  const lost = new Promise<undefined>((resolve) => {
    stopWaiting = observe(() => {
      if (isLost(key)) firstLook ??= setTimeout(() => resolve(undefined), FIRST_LOOK_MS);
    });
  });
  const first = await Promise.race([outcome, lost]);
  stopWaiting();
  clearTimeout(firstLook);
  if (!first) {
    // Only for its own: an earlier press, or the app's start, sees to the others.
    void outcome.then((late) => {
      if (late.request !== sent) return;
      makeWay();
      tellWhenFree(late);
    });
    return UNKNOWN;
  }
  if (first.state === 'done') return first.result;
  if (first.state !== 'failed') return UNKNOWN;
  return { error: first.error instanceof NotTaken ? first.error.reason : first.error, isUnknown: false };
}

/** Sends the bets, unless the same ones are on their way and nobody knows yet what became of them. */
export function sendOnce(placement: Placement, request: PlacementRequest): Promise<Sent> {
  const slip = placeWagerStore$.pressedSelectionIds.peek();
  const sentAt = platformNow();
  const sent = { sentAt, bets: request.bets.map(summarise), slip, known: peekKnownBets(sentAt) };
  return follow(identityOf(request), sent, async () => {
    const lost = placement.left.then(() => ({ placed: undefined, error: undefined, isUnknown: true }));
    const { placed, error, isUnknown } = await Promise.race([sendPlacement(placement, request), lost]);
    if (placed) return { placed };
    throw isUnknown ? new RequestFailedError(error) : new NotTaken(error);
  });
}

/** Bets that went to a trader, as they were sent. */
export interface ReferredBets {
  request: PlacementRequest;
  sentAt: number;
  /** What the trader would take, bet by bet, once there is an offer. */
  stakesCents?: readonly (number | null | undefined)[];
}

const describeReferred = ({ request, sentAt, stakesCents }: ReferredBets): SentBets => ({
  sentAt,
  bets: request.bets.map((bet, index) => {
    const asked = summarise(bet);
    return { ...asked, stakeCents: stakesCents?.[index] ?? asked.stakeCents };
  }),
  slip: placeWagerStore$.pressedSelectionIds.peek(),
  known: peekKnownBets(sentAt),
});

/**
 * Keeps bets on the device while a trader has them, so that a restart goes on with them. Returns the end of that,
 * which comes before anything else is found out about them.
 */
export function keepWithTrader(referred: ReferredBets): () => Promise<unknown> {
  let end = () => {};
  const review = new Promise<void>((resolve) => (end = resolve));
  const outcome = placements.send(identityOf(referred.request), describeReferred(referred), async () => {
    await runInTab(WITH_TRADER, () => review);
    return { cards: [] };
  });
  return () => {
    end();
    return outcome;
  };
}

/** Takes a trader's offer for these bets. Until its fate is known they can't be placed anew. */
export function acceptOnce(
  referred: ReferredBets,
  accept: () => Promise<PlacedBets>,
  makeWay: () => void,
): Promise<Sent> {
  const sent = describeReferred(referred);
  const call = async (): Promise<Taken> => {
    try {
      return { placed: await accept() };
    } catch (error) {
      if (!isRefusal(error)) throw error;
      // An offer is also gone once it was taken: by this request, if it was sent again on the way.
      const cards = await findSentBets(sent).catch((unread) => Promise.reject(new RequestFailedError(unread)));
      if (cards) return { cards };
      throw error;
    }
  };
  return follow(identityOf(referred.request), sent, call, makeWay);
}

/** Nobody hears the trader any more, who may still take the bets. Until that is known they can't be placed anew. */
export async function followWithoutTrader(referred: ReferredBets, makeWay: () => void): Promise<void> {
  const sent = describeReferred(referred);
  const lost = () => Promise.reject(new RequestFailedError());
  const outcome = await placements.send(identityOf(referred.request), sent, lost);
  if (outcome.request !== sent) return;
  makeWay();
  tellWhenFree(outcome);
}

const hasLostBets = () => Object.keys(placements.open$.peek()).some(isLost);

/** Goes on with the bets whose fate was unknown, and says so unless the first look finds them. */
export async function resumePlacements(): Promise<void> {
  await placements.resume();
  if (!hasLostBets()) return;
  await new Promise((resolve) => setTimeout(resolve, FIRST_LOOK_MS));
  // Nothing is lost while another tab hears the trader, and that tab tells the player.
  if (await isRunningInTab(WITH_TRADER)) return;
  if (!hasLostBets() || placeWagerStore$.placementState.peek() !== 'notPlacing') return;
  placeWagerStore$.assign({ error: null, errorCategory: 'IndeterminateError', errorMessage: MAY_HAVE_BEEN_PLACED });
  setPlacementState('error');
}
