/**
 * What the features of the leaderboards say to each other. Cards and pages publish the player's presses here; the
 * machines of the features that are mounted act on them.
 */
import { z } from 'zod';

import {
  BoardDetailsSchema,
  BoardEntrySchema,
  BoardInfoSchema,
  BoardStatusSchema,
  MyRankSchema,
  PlayerBoardStatsSchema,
  RankDirectionSchema,
} from '../api/records';
import { leaderboards } from './boardDisplayed';

export { boardDisplayed } from './boardDisplayed';

export {
  kycCheckRequiredTopic as kycCheckRequired,
  kycStatusUpdatedTopic as kycStatusUpdated,
} from '@varantis/casino-bridge/topics';

/**
 * Puts a topic on the shared channel. The type parameter keeps the exact shape, so that the
 * payload's type follows from the schema. A topic with an empty shape still takes an object, `{}`,
 * as its message.
 */
const topic = <Shape extends z.ZodRawShape>(name: string, shape: Shape) =>
  leaderboards.topic(name, { schema: z.object(shape) });

const id = z.string();
const boards = z.array(BoardInfoSchema);
const range = { start: z.number(), end: z.number() };
/**
 * Nullable is not optional: both ids must be stated, as in `{ gameId: null, collectionId: 'x',
 * boardName: 'y' }`, and leaving one out fails the schema.
 */
const playTarget = { gameId: id.nullable(), collectionId: id.nullable(), boardName: z.string() };

export const listLoaded = topic('list.loaded', {
  activeBoards: boards,
  openBoards: boards,
  endedBoards: boards,
  timestamp: z.number(),
});
export const listHistoryLoaded = topic('list.history-loaded', { historyBoards: boards, timestamp: z.number() });
/**
 * The publisher names the page to open, so a listener needn't work it out from the status.
 */
export const listBoardSelected = topic('list.board-selected', {
  boardId: id,
  boardName: z.string(),
  status: BoardStatusSchema,
  destination: z.enum(['details', 'competition', 'completed']),
});
export const listHistoryToggled = topic('list.history-toggled', { showHistory: z.boolean() });
export const listTierModalOpened = topic('list.tier-modal-opened', {
  targetTier: z.string().nullable(),
  currentCredits: z.number().nullable(),
  creditsNeeded: z.number().nullable(),
});
export const listTierModalClosed = topic('list.tier-modal-closed', {});
export const listViewAllClicked = topic('list.view-all-clicked', {});
/**
 * Carries the board's id besides the play target, which the same press on a details or competition
 * page leaves out.
 */
export const listCtaClicked = topic('list.cta-clicked', { boardId: id, ...playTarget });
export const listHowToPlayClicked = topic('list.how-to-play-clicked', {});

/**
 * The press itself. followOptIns doesn't pass it on: machines that use it hear of the join from
 * `opt-in.started` onwards, as pending and then as succeeded, failed or dismissed.
 */
export const optInClicked = topic('opt-in.clicked', { boardId: id });
export const optInStarted = topic('opt-in.started', { boardId: id });
/**
 * The stats may be missing, so a listener has to manage with the board's id alone. followOptIns
 * hands on the id and the stats, but not the player's id or name.
 */
export const optInSuccess = topic('opt-in.success', {
  boardId: id,
  playerId: id,
  userName: z.string(),
  stats: PlayerBoardStatsSchema.optional(),
});
/**
 * The reason stays with those who listen to this topic directly, since followOptIns passes on no
 * more than the board's id.
 */
export const optInFailed = topic('opt-in.failed', { boardId: id, reason: z.string() });
export const optInDismissed = topic('opt-in.dismissed', { boardId: id });

/** A page that couldn't be loaded is to try again. */
export const boardReloadRequested = topic('board.reload-requested', {});

export const detailsViewed = topic('details.viewed', { boardId: id, boardName: z.string() });
export const detailsLoaded = topic('details.loaded', { boardId: id, details: BoardDetailsSchema });
export const detailsFireworksFinished = topic('details.fireworks-finished', {});
export const detailsCtaClicked = topic('details.cta-clicked', playTarget);

export const competitionDetailsLoaded = topic('competition.details-loaded', {
  boardId: id,
  details: BoardDetailsSchema,
});
/**
 * myRank must be present even when there is none, and is null then. The scores are a list here,
 * whereas the ranking store keeps a map of them beside its list of leaders.
 */
export const competitionScoresUpdated = topic('competition.scores-updated', {
  boardId: id,
  scores: z.array(BoardEntrySchema),
  myRank: MyRankSchema.nullable(),
  timestamp: z.number(),
});
/**
 * Both ranks are plain numbers, so a first rank with nothing before it can't be told this way; the
 * ranking store allows null for its previous rank.
 */
export const competitionRankChanged = topic('competition.rank-changed', {
  boardId: id,
  oldRank: z.number(),
  newRank: z.number(),
  direction: RankDirectionSchema,
});
/**
 * Has the fields of the ranking store's VisibleRange, start and end, and so fits setVisibleRange
 * as it is.
 */
export const competitionVisibleRangeChanged = topic('competition.visible-range-changed', range);
/**
 * From here to the finished animation the messages are empty. They name no board, so a listener
 * must know by itself which one is on show.
 */
export const competitionScrollStart = topic('competition.scroll-start', {});
export const competitionScrollEnd = topic('competition.scroll-end', {});
export const competitionJumpToTop = topic('competition.jump-to-top', {});
export const competitionJumpToPlayer = topic('competition.jump-to-player', {});
export const competitionScrollToIndexComplete = topic('competition.scroll-to-index-complete', {});
export const competitionAnimationComplete = topic('competition.animation-complete', {});
export const competitionCtaClicked = topic('competition.cta-clicked', playTarget);

/**
 * rankChange can be null here, but the ranking store takes a direction and has 'none' for no
 * change, so a null must be turned into a direction before it is stored.
 */
export const completedLoaded = topic('completed.loaded', {
  boardId: id,
  details: BoardDetailsSchema,
  myRank: MyRankSchema.nullable(),
  rankChange: RankDirectionSchema.nullable(),
});
/**
 * Names its board, unlike the message of the same kind for a competition.
 */
export const completedAnimationComplete = topic('completed.animation-complete', { boardId: id });
export const completedVisibleRangeChanged = topic('completed.visible-range-changed', range);
export const completedJumpToTop = topic('completed.jump-to-top', {});
export const completedJumpToPlayer = topic('completed.jump-to-player', {});
export const completedScrollToIndexComplete = topic('completed.scroll-to-index-complete', {});
