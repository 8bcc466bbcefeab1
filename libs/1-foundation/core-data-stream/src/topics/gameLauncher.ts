/*
 * Declares the topics by which a game launch is requested, approved, completed or failed, and
 * those for the running game, its page and its closing. The correlationId links a request to its
 * approval, completion and later events; gameSessionId joins it from completion on. Where several
 * launchers may listen, target names the one meant. The zod schemas fix which of these a payload
 * must carry.
 */
import { z } from 'zod';

import { createChannel } from '../bus/createChannel';

/**
 * Its name is put before each topic's own, so "launch.requested" is known as
 * "gameLauncher.launch.requested".
 */
const channel = createChannel('gameLauncher');

/** Where a game was found, for analytics. A launch passes these on unchanged. */
const LaunchOrigin = z.object({
  game_launched_from: z.string().optional(),
  collection_name: z.string().optional(),
  collection_type: z.string().optional(),
  row: z.number().optional(),
  selected_quicklink: z.string().optional(),
  quicklink_position: z.number().optional(),
});

/**
 * Shared by request, approval and completion. Another word, such as "free", fails the schema.
 */
const Mode = z.enum(['real', 'demo']);

/**
 * A request without a correlationId fails the schema, as nothing could link the later steps to it.
 * The target may be missing here but not in the approval, so whoever approves has to settle on a
 * launcher first.
 */
export const launchRequestedTopic = channel.topic('launch.requested', {
  schema: LaunchOrigin.extend({
    gameId: z.string(),
    mode: Mode,
    /** The publishing feature, such as "promo-detail" or "quickplay". */
    source: z.string(),
    correlationId: z.string(),
    /** One launcher: full screen without it. */
    target: z.string().optional(),
  }),
});

/**
 * Needs a gameSessionId, so it fits a launch that got as far as a session; one that ended earlier
 * has none to give.
 */
export const gameClosedTopic = channel.topic('game.closed', {
  schema: z.object({
    correlationId: z.string(),
    gameId: z.string(),
    gameSessionId: z.string(),
    sessionDuration: z.number(),
    target: z.string().optional(),
  }),
});

/**
 * Shared by both iframe results and the reload request: a field added here becomes part of all
 * three.
 */
const game = z.object({ correlationId: z.string(), gameId: z.string() });

/** The guard's word to the launcher of its target. */
export const launchApprovedTopic = channel.topic('launch.approved', {
  schema: LaunchOrigin.extend({
    gameId: z.string(),
    mode: Mode,
    source: z.string(),
    correlationId: z.string(),
    target: z.string(),
    playerId: z.string().optional(),
    sessionToken: z.string().optional(),
    gameInfo: z.object({
      name: z.string(),
      supplierName: z.string(),
      supplierNameNormalized: z.string().optional(),
      gameType: z.string(),
    }),
  }),
});

/** The page's address is known; the game is about to show. */
export const launchCompletedTopic = channel.topic('launch.completed', {
  schema: LaunchOrigin.extend({
    correlationId: z.string(),
    gameId: z.string(),
    gameSessionId: z.string(),
    launcherUrl: z.string(),
    gameName: z.string(),
    supplierName: z.string(),
    gameType: z.string(),
    mode: Mode,
    playerId: z.string().optional(),
    target: z.string(),
  }),
});

/**
 * Carries no correlationId, so a listener tells launches apart by gameId and target. The game's
 * details are optional, which lets a failure be told before they are known.
 */
export const launchFailedTopic = channel.topic('launch.failed', {
  schema: LaunchOrigin.extend({
    gameId: z.string(),
    errorCode: z.string().optional(),
    gameName: z.string().optional(),
    gameType: z.string().optional(),
    supplierName: z.string().optional(),
    target: z.string(),
  }),
});

/**
 * Both results have the same payload, so a listener can match either one to its launch by
 * correlationId.
 */
export const iframeLoadedTopic = channel.topic('iframe.loaded', { schema: game });
export const iframeLoadErrorTopic = channel.topic('iframe.load-error', { schema: game });

/** Without a target it means the launcher that shows a game. */
export const gameCloseRequestedTopic = channel.topic('game.close-requested', {
  schema: z.object({ target: z.string().optional() }),
});
/**
 * Unlike the plain close request, this one must name its launcher; there is no fallback to the one
 * showing a game.
 */
export const gameForceCloseRequestedTopic = channel.topic('game.force-close-requested', {
  schema: z.object({ target: z.string() }),
});

/**
 * A balance that is not known is left out, which keeps it distinct from a balance of zero.
 */
export const gameTrackingStartedTopic = channel.topic('tracking.started', {
  schema: z.object({
    correlationId: z.string(),
    gameSessionId: z.string(),
    startTime: z.number(),
    initialRealBalance: z.number().optional(),
    initialBonusBalance: z.number().optional(),
  }),
});
/**
 * Matches its start by correlationId and gameSessionId. The differences are optional, as the
 * opening balances are.
 */
export const gameTrackingEndedTopic = channel.topic('tracking.ended', {
  schema: z.object({
    correlationId: z.string(),
    gameSessionId: z.string(),
    duration: z.number(),
    realBalanceDiff: z.number().optional(),
    bonusBalanceDiff: z.number().optional(),
  }),
});

/**
 * The errorCode is required here, while launch.failed may go without one.
 */
export const gameUnavailableTopic = channel.topic('game.unavailable', {
  schema: z.object({ gameId: z.string(), errorCode: z.string() }),
});
/**
 * Has only the game's id: a listener cannot tell from it which launcher or which request was
 * stopped.
 */
export const launchBlockedByGeoTopic = channel.topic('launch.blocked-by-geo', {
  schema: z.object({ gameId: z.string() }),
});

/** What the game's page asks for. */
export const depositRequestedTopic = channel.topic('deposit.requested', {
  schema: z.object({ correlationId: z.string(), origin: z.string() }),
});
/**
 * Names the launch as well as the game, so a reload can be tied to the launch already under way.
 */
export const gameReloadRequestedTopic = channel.topic('game.reload-requested', { schema: game });
/**
 * Tells of a move between tables and has no gameId; the correlationId is what still ties it to the
 * launch.
 */
export const gameChangedTopic = channel.topic('game.changed', {
  schema: z.object({
    correlationId: z.string(),
    previousTableId: z.string(),
    newTableId: z.string(),
    gameType: z.string(),
  }),
});

/** Between the game's page and the handler that knows its studio's words. */
export const providerMessageTopic = channel.topic('provider.message', {
  schema: z.object({ origin: z.string(), data: z.unknown().optional() }),
});
/**
 * The targetOrigin is required, so the publisher must say which origin the message is meant for;
 * data may be left out.
 */
export const iframePostMessageTopic = channel.topic('iframe.post-message', {
  schema: z.object({ data: z.unknown().optional(), targetOrigin: z.string() }),
});

/**
 * Neither orientation topic has anything to add, but an emitter still passes an empty object to
 * satisfy the schema.
 */
export const orientationUnlockedTopic = channel.topic('orientation.unlocked', { schema: z.object({}) });
export const orientationLockedTopic = channel.topic('orientation.locked', { schema: z.object({}) });
