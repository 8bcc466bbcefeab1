// After a restart bets are told of before any is placed: by then, their player's leaving has to be heard.
import './interruption';
import { createOutcomes, isUnanswered, type Outcome, RequestFailedError } from '@varantis/core-networking';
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
import { getBetIds, transformPlacementToReceipt, type PlacedBets } from './receiptCards';
import { sendPlacement, type Answer } from './sendPlacement';
import { findSentBets, noteKnownBets, peekKnownBets, SentBetsSchema, type SentBets } from './sentBets';

/** So long after the press the back-end may still take a bet, though no answer came. */
const MAY_TAKE_MS = 90_000;
/** A trader and the player's answer to an offer take longer. */
const WITH_TRADER_MS = 4 * 60_000;
/** The first look at the player's bets finds most: until then nobody needs to be worried. */
const FIRST_LOOK_MS = 3000;
/** Nobody says a refusal again: it can be read before the end of an earlier bet takes its place. */
const READING_MS = 5000;

const lockOf = ({ sentAt }: SentBets) => `bet sent at ${sentAt}`;
const sentHere = new Set<number>();

/** Lets the other tabs know that this one waits for the answer, or for a trader. */
function waitInTab<T>(sent: SentBets, work: () => Promise<T>): Promise<T> {
  sentHere.add(sent.sentAt);
  return runInTab(lockOf(sent), work);
}

/**
 * What this tab sent before a logout may be under way, too, but nobody waits for it any more. Nor does a tab that the
 * phone has put to sleep, though it keeps its locks.
 */
const isAwaitedElsewhere = async (sent: SentBets): Promise<boolean> =>
  !sentHere.has(sent.sentAt) && platformNow() < sent.sentAt + WITH_TRADER_MS && isRunningInTab(lockOf(sent));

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

/** What the back-end said, also when the player no longer waited for it. */
const answers = new WeakMap<SentBets, Answer>();

async function readRecord(sent: SentBets): Promise<{ done: Taken } | { refused: NotTaken } | undefined> {
  const answer = answers.get(sent);
  if (answer?.placed) {
    const betIds = getBetIds(answer.placed.bets);
    noteKnownBets(betIds);
    const cards = await transformPlacementToReceipt(answer.placed);
    return { done: { cards: cards.length > 0 ? cards : betIds.map((id) => ({ id })) } };
  }
  if (answer) return { refused: new NotTaken(answer.error) };
  if (await isAwaitedElsewhere(sent)) throw new Error('Another tab may still get the answer');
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

/** Ends that wait to be told. Whoever presses the same bets meanwhile hears of them, and places nothing twice. */
const untold = new Map<string, Outcome<SentBets, Taken>>();
playerScope.register({ name: 'untold ends of bets', reset: () => untold.clear() });

const isBusy = () => ['placing', 'referring', 'placedSuccess'].includes(placeWagerStore$.placementState.get());

/** Why another bet was refused, but not that nobody knows what became of it: the end of that is told, too. */
function getRefusal(): string | undefined {
  const { placementState, errorCategory, errorMessage } = placeWagerStore$.get();
  const isUnknown = errorCategory === 'IndeterminateError' && errorMessage !== NOT_PLACED;
  return placementState === 'error' && !isUnknown ? (errorMessage ?? '') : undefined;
}

/** Whoever was told that nobody knows is told the end as well, as soon as no other bet is on the screen. */
async function tellWhenFree(outcome: Outcome<SentBets, Taken>): Promise<void> {
  if (outcome.state === 'left') return;
  const { key } = outcome.request;
  untold.set(key, outcome);
  let refusal: string | undefined;
  // Whatever frees the screen may take it again at once, or still be clearing it.
  do {
    await when(() => !isBusy());
    refusal = getRefusal();
    if (refusal === undefined) continue;
    const isRead = new Promise((resolve) => setTimeout(resolve, READING_MS));
    await Promise.race([when(() => getRefusal() !== refusal), isRead]);
  } while (isBusy() || getRefusal() !== refusal);
  // A press has told it, or its player has left, which frees the screen too.
  if (untold.get(key) !== outcome) return;
  untold.delete(key);
  tell(outcome);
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
async function follow(sent: SentBets, call: () => Promise<Taken>, makeWay = () => {}): Promise<Sent> {
  const { key } = sent;
  const end = untold.get(key);
  const outcome = end ? Promise.resolve(end) : placements.send(key, sent, () => waitInTab(sent, call));
  let stopWaiting = () => {};
  let firstLook: ReturnType<typeof setTimeout> | undefined;
  const lost = new Promise<undefined>((resolve) => {
    stopWaiting = observe(() => {
      if (!isLost(key)) return;
      const giveUp = () => resolve(undefined);
      firstLook ??= setTimeout(() => {
        // An answer that has come meanwhile is told with the next look, which a silent list may hold up.
        const isAnswered = answers.has(placements.open$[key]!.request.peek());
        if (isAnswered) firstLook = setTimeout(giveUp, 2 * FIRST_LOOK_MS);
        else giveUp();
      }, FIRST_LOOK_MS);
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
      void tellWhenFree(late);
    });
    return UNKNOWN;
  }
  if (first.state === 'left') return UNKNOWN;
  // It may be that of an earlier press, which then has nothing more to tell.
  untold.delete(key);
  if (first.state === 'done') return first.result;
  if (first.error instanceof NotTaken) return { error: first.error.reason, isUnknown: false };
  // Without an answer, it was the player's list of bets that had the last word.
  return { error: isUnanswered(first.error) ? new Error(NOT_PLACED) : first.error, isUnknown: false };
}

const LEFT: Answer = { error: undefined, isUnknown: true };

/** Sends the bets, unless the same ones are on their way and nobody knows yet what became of them. */
export function sendOnce(placement: Placement, request: PlacementRequest): Promise<Sent> {
  const slip = placeWagerStore$.pressedSelectionIds.peek();
  const sentAt = platformNow();
  const key = identityOf(request);
  const sent = { key, sentAt, bets: request.bets.map(summarise), slip, known: peekKnownBets(sentAt) };
  return follow(sent, async () => {
    const answer = sendPlacement(placement, request);
    // A trader has decided nothing yet.
    void answer.then((one) => one.isUnknown || one.placed?.hasBetReferral || answers.set(sent, one));
    const { placed, error, isUnknown } = (await Promise.race([answer, placement.left])) ?? LEFT;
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
  key: identityOf(request),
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
  const sent = describeReferred(referred);
  const outcome = placements.send(sent.key, sent, async () => {
    await waitInTab(sent, () => review);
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
  return follow(sent, call, makeWay);
}

/** Nobody hears the trader any more, who may still take the bets. Until that is known they can't be placed anew. */
export async function followWithoutTrader(referred: ReferredBets, makeWay: () => void): Promise<void> {
  const sent = describeReferred(referred);
  const lost = () => Promise.reject(new RequestFailedError());
  const outcome = await placements.send(sent.key, sent, lost);
  if (outcome.request !== sent) return;
  makeWay();
  void tellWhenFree(outcome);
}

/** Goes on with the bets whose fate was unknown, and says so unless the first look finds them. */
export async function resumePlacements(): Promise<void> {
  await placements.resume();
  const lost = Object.entries(placements.open$.peek()).filter(([key]) => isLost(key));
  // Nothing is lost while another tab waits for the answer or hears the trader, and that tab tells the player.
  const areWaitedFor = await Promise.all(lost.map(([, { request }]) => isAwaitedElsewhere(request)));
  const own = lost.filter((_, index) => !areWaitedFor[index]);
  if (own.length === 0) return;
  await new Promise((resolve) => setTimeout(resolve, FIRST_LOOK_MS));
  if (!own.some(([key]) => isLost(key)) || placeWagerStore$.placementState.peek() !== 'notPlacing') return;
  placeWagerStore$.assign({ error: null, errorCategory: 'IndeterminateError', errorMessage: MAY_HAVE_BEEN_PLACED });
  setPlacementState('error');
}
