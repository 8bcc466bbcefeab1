import { createOutcomes, type Outcome, RequestFailedError } from '@varantis/core-networking';
import { platformNow } from '@varantis/platform';
import { observe, when } from '@varantis/state';
import { z } from 'zod';

import type { PlacementBet, PlacementRequest } from '../api';
import { fetchMyBets, type BetHistoryCard } from '../bets';
import { readOwner } from '../bets/betHeaders';
import { getBetConfig } from '../config';
import { betslipStore$ } from '../store/betslipStore';
import { placeWagerStore$, setPlacementState } from '../store/placeWagerStore';
import { getModelOf } from './buildPlacementRequest';
import { MAY_HAVE_BEEN_PLACED, NOT_PLACED } from './placementErrors';
import type { Placement } from './placementLock';
import { showPlacedCards } from './receipt';
import { sendPlacement } from './sendPlacement';

/** So long after the press the back-end may still take a bet, though no answer came. */
const MAY_TAKE_MS = 90_000;
/** A trader and the player's answer to an offer take longer. */
const WITH_TRADER_MS = 4 * 60_000;
/** The back-end dates a bet by a clock that the app knows to the second. */
const CLOCK_MS = 3000;
const NEWEST = 20;
/** The first look at the player's bets finds most: until then nobody needs to be worried. */
const FIRST_LOOK_MS = 3000;

const LostBetsSchema = z.object({
  sentAt: z.number(),
  bets: z.array(z.object({ selectionIds: z.array(z.string()), stakeCents: z.number() })),
  /** All that was on the betslip at the press. */
  slip: z.array(z.string()),
});
type SentBets = z.output<typeof LostBetsSchema>;

/** The bets as the back-end's answer has them, or as its list of bets shows them when there was none. */
type Taken = { response: Response; cards?: undefined } | { response?: undefined; cards: BetHistoryCard[] };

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

/** A card may name its selections only leg by leg. */
function selectionsOf({ selectionIds, selectionMetadata, parlayLegs, superParlayLegs }: BetHistoryCard): string[] {
  if (selectionIds) return selectionIds;
  const groups = (superParlayLegs ?? []).flatMap((group) => (group.parlayLegs?.length ? group.parlayLegs : [group]));
  const legs = groups.length > 0 ? groups : (parlayLegs ?? [{ selectionMetadata }]);
  return legs.flatMap((leg) => leg.selectionMetadata?.selectionId ?? []);
}

async function readRecord({ sentAt, bets }: SentBets): Promise<{ done: Taken } | undefined> {
  const pages = await Promise.all(['open', 'settled'].map((status) => fetchMyBets({ status, pageSize: NEWEST })));
  const left = pages
    .flatMap((page) => page.bets)
    .filter(({ placedAt }) => Date.parse(placedAt ?? '') >= sentAt - CLOCK_MS);
  const cards = bets.flatMap(({ selectionIds, stakeCents }) => {
    const isIt = (card: BetHistoryCard) =>
      card.totalStake === stakeCents && [...selectionsOf(card)].sort().join() === selectionIds.join();
    const at = left.findIndex(isIt);
    return at < 0 ? [] : left.splice(at, 1);
  });
  // The back-end takes all bets of a request or none.
  if (cards.length === bets.length) return { done: { cards } };
  if (getBetConfig().betReferralEnabled && platformNow() < sentAt + WITH_TRADER_MS) {
    throw new Error('A trader may still have it');
  }
  return undefined;
}

const placements = createOutcomes<SentBets, Taken>({
  name: 'bet',
  request: LostBetsSchema,
  owner: readOwner,
  mayTakeMs: MAY_TAKE_MS,
  readRecord,
  onLateOutcome: tellWhenFree,
});

const isLost = (key: string): boolean => {
  const state = placements.open$[key]!.get()?.state;
  return state !== undefined && state !== 'sending';
};

/** Whoever was told that nobody knows is told the end as well, as soon as no other bet is on the screen. */
function tellWhenFree(outcome: Outcome<SentBets, Taken>): void {
  if (outcome.state === 'left') return;
  const isFree = () => ['notPlacing', 'error', 'timeout'].includes(placeWagerStore$.placementState.get());
  void when(isFree, () => tell(outcome));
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
  // The slip says it above its button. Once that is empty, as after a restart, it takes the dialog.
  const errorCategory = betslipStore$.selectionCount.peek() > 0 ? 'NetworkError' : 'IndeterminateError';
  placeWagerStore$.assign({ error: null, errorCategory, errorMessage: NOT_PLACED });
  setPlacementState('error');
}

/** `isUnknown`: no answer came, and the player hears of the end later. */
export type Sent = Taken | { response?: undefined; cards?: undefined; error: unknown; isUnknown: boolean };

const UNKNOWN: Sent = { error: new RequestFailedError(), isUnknown: true };

/** Sends the bets, unless the same ones are on their way and nobody knows yet what became of them. */
export async function sendOnce(placement: Placement, request: PlacementRequest): Promise<Sent> {
  const key = identityOf(request);
  const slip = placeWagerStore$.pressedSelectionIds.peek();
  const sent: SentBets = { sentAt: platformNow(), bets: request.bets.map(summarise), slip };
  const outcome = placements.send(key, sent, async () => {
    const { response, error, isUnknown } = await sendPlacement(placement, request);
    if (response) return { response };
    throw isUnknown ? new RequestFailedError(error) : new NotTaken(error);
  });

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
    void outcome.then((late) => late.request === sent && tellWhenFree(late));
    return UNKNOWN;
  }
  if (first.state === 'done') return first.result;
  if (first.state !== 'failed') return UNKNOWN;
  return { error: first.error instanceof NotTaken ? first.error.reason : first.error, isUnknown: false };
}

const hasLostBets = () => Object.keys(placements.open$.peek()).some(isLost);

/** Goes on with the bets whose fate was unknown, and says so unless the first look finds them. */
export async function resumePlacements(): Promise<void> {
  await placements.resume();
  if (!hasLostBets()) return;
  await new Promise((resolve) => setTimeout(resolve, FIRST_LOOK_MS));
  if (!hasLostBets() || placeWagerStore$.placementState.peek() !== 'notPlacing') return;
  placeWagerStore$.assign({ error: null, errorCategory: 'IndeterminateError', errorMessage: MAY_HAVE_BEEN_PLACED });
  setPlacementState('error');
}
