import { createHeadlessFeature, listen, reportError } from '@varantis/casino-bridge/runner';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';
import { invalidateBonuses } from '@varantis/reward-center-data/bonusBalance';
import { invalidateVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { observe } from '@varantis/state';
import { createMachine } from 'xstate';
import { z } from 'zod';

import { ziqniConnectionChangedTopic, ziqniPushReceivedTopic } from '../vendor/topics';
import { findRCBoost, isClaimedStatusCode } from './missionRules';
import { type MissionService, missionService } from './missionService';
import { awardStateIn, mapZiqniPushToPatch } from './pushes';
import {
  applyStagePatch,
  dominaraBuilder$,
  type Mission,
  resetDominaraBuilderData,
  setMission,
  type StagePatch,
} from './store';
import {
  awardClaimedTopic,
  awardClaimFailedTopic,
  dataRefreshRequestedTopic,
  entryTileClaimRequestedTopic,
  progressClaimRequestedTopic,
} from './topics';

export const DominaraBuilderConfigSchema = z.object({
  brand: z.enum(['vog', 'vrn', 'qmk', 'bq']),
  jurisdiction: z.string(),
  missionConstraint: z.string().default('mission'),
  subscriptionKey: z.string().default('dominara-builder-active'),
  casinoJurisdictions: z.array(z.string()).default([]),
  boostedRCCapEnabled: z.boolean().default(false),
});

export type DominaraBuilderConfig = z.output<typeof DominaraBuilderConfigSchema>;

/** Where the player is, as the rules of the mission ask for it. */
export const placeOf = ({ jurisdiction, casinoJurisdictions }: DominaraBuilderConfig) => ({
  jurisdiction,
  isCasinoJurisdiction: casinoJurisdictions.includes(jurisdiction),
});

const CLAIM_CONFIRMATION_TIMEOUT_MS = 5000;
const CLAIMED = 55;

/** A slow answer looks like no mission at all. It doesn't wipe a track that still runs. */
function isWorthKeeping(held: Mission | null): boolean {
  if (!held || held.stages.length === 0) return false;
  const end = Date.parse(held.endDate ?? '');
  return Number.isNaN(end) || end > platformNow();
}

const MINUTE_MS = 60_000;
/** A longer timer would come hours late on a phone that has slept. */
const LONGEST_WAIT_MS = 10 * MINUTE_MS;

/** Asks for the next month's track soon after this one has ended, as the app may stay open over it. */
function followMonth(refresh: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let end = Number.NaN;
  const plan = () => {
    clearTimeout(timer);
    const mission = dominaraBuilder$.mission.get();
    // Between two months, or when the vendor is slow, the answer is empty: the old end still counts.
    if (mission?.stages.length !== 0) end = Date.parse(mission?.endDate ?? '');
    if (Number.isNaN(end)) return;
    // The vendor may take a moment to begin the month.
    const msLeft = () => end + MINUTE_MS - platformNow();
    const check = () => {
      if (msLeft() <= 0) refresh();
      plan();
    };
    timer = setTimeout(check, Math.min(msLeft() > 0 ? msLeft() : MINUTE_MS, LONGEST_WAIT_MS));
  };
  const stop = observe(plan);
  return () => {
    stop();
    clearTimeout(timer);
  };
}

/** What was claimed stands in the wallet or among the bonuses, also when word of it comes late or from elsewhere. */
function followClaims(): () => void {
  // A claim may pass through states of its own before it counts.
  let unclaimed = new Set<string | undefined>();
  return observe(() => {
    const awards = (dominaraBuilder$.mission.get()?.stages ?? []).flatMap(({ award }) => award ?? []);
    const isNew = awards.some(({ id, statusCode }) => unclaimed.has(id) && isClaimedStatusCode(statusCode));
    unclaimed = new Set(awards.filter(({ statusCode }) => !isClaimedStatusCode(statusCode)).map(({ id }) => id));
    if (!isNew) return;
    invalidateVarantisRewards();
    invalidateBonuses();
  });
}

export function createDominaraBuilderDataMachine(
  { subscriptionKey, missionConstraint }: DominaraBuilderConfig,
  service: MissionService = missionService,
) {
  let load = 0;
  /** What is pushed while a load is under way: its answer may be older. */
  let news: StagePatch[] = [];
  /** How to drop each claim that is under way, by its award. */
  const claims = new Map<string, () => void>();

  function take(patch: StagePatch): void {
    const accumulation = dominaraBuilder$.accumulation.peek();
    if (patch.optInStatus && patch.entityId === accumulation?.entityId) {
      dominaraBuilder$.accumulation.set({ ...accumulation, points: patch.optInStatus.points });
    }
    if (!applyStagePatch(patch)) return;
    const { numeric } = findRCBoost(dominaraBuilder$.mission.peek()?.stages ?? []);
    dominaraBuilder$.boost.set({ numeric });
  }

  async function refresh(): Promise<void> {
    if (dominaraBuilder$.connection.peek() !== 'connected') return;
    const own = (load += 1);
    news = [];
    dominaraBuilder$.status.set('loading');
    const [subscription, mission, accumulation] = await Promise.allSettled([
      service.fetchSubscriptionStatus(subscriptionKey),
      service.fetchMission(missionConstraint),
      service.fetchAccumulation(),
    ]);
    // Another load has begun, or the player has left.
    if (own !== load) return;
    if (subscription.status === 'fulfilled') dominaraBuilder$.subscription.set(subscription.value);
    if (accumulation.status === 'fulfilled') dominaraBuilder$.accumulation.set(accumulation.value);
    const isEmpty = mission.status === 'rejected' || mission.value.stages.length === 0;
    if (mission.status === 'fulfilled' && !(isEmpty && isWorthKeeping(dominaraBuilder$.mission.peek()))) {
      setMission(mission.value);
      dominaraBuilder$.assign({
        terms: mission.value.termsData ?? null,
        boost: { numeric: findRCBoost(mission.value.stages).numeric },
      });
    }
    for (const patch of news) take(patch);
    dominaraBuilder$.status.set(isEmpty ? 'error' : 'ready');
  }

  /** The vendor's answer or its push, whichever comes first, tells how it ended. */
  function handleClaim(awardId: string): void {
    if (!awardId || claims.has(awardId)) return;
    const drop = () => {
      claims.delete(awardId);
      clearTimeout(timer);
      unsubscribe();
    };
    const finish = (reason?: 'claim_timeout' | 'claim_rpc_error') => {
      // The first word counts, and none does once the player has left.
      if (claims.get(awardId) !== drop) return;
      drop();
      if (reason) {
        messageBus.emit(awardClaimFailedTopic, { awardId, reason });
        // It may have gone through all the same, here or on another device.
        void refresh();
        return;
      }
      const stage = dominaraBuilder$.mission.peek()?.stages.find(({ award }) => award?.id === awardId);
      if (stage) applyStagePatch({ entityId: stage.tailEntityId, award: { statusCode: CLAIMED } });
      messageBus.emit(awardClaimedTopic, { awardId });
    };
    const timer = setTimeout(() => finish('claim_timeout'), CLAIM_CONFIRMATION_TIMEOUT_MS);
    const unsubscribe = messageBus.on(ziqniPushReceivedTopic, ({ data }) => {
      if (isClaimedStatusCode(awardStateIn(data, awardId))) finish();
    });
    claims.set(awardId, drop);
    service.claimAward([awardId]).then(
      () => finish(),
      () => finish('claim_rpc_error'),
    );
  }

  let player: string | undefined;
  function follow(next: string | undefined): void {
    if (next === player) return;
    player = next;
    load += 1;
    for (const drop of claims.values()) drop();
    const { connection } = dominaraBuilder$.peek();
    resetDominaraBuilderData();
    dominaraBuilder$.connection.set(connection);
  }

  return createMachine({
    id: 'dominaraBuilderData',
    invoke: {
      src: listen(() => [
        messageBus.on(sessionStateTopic, (session) =>
          follow(session.status === 'loggedIn' ? session.playerId : undefined),
        ),
        messageBus.on(ziqniConnectionChangedTopic, ({ state }) => {
          const isConnected = state === 'connected';
          dominaraBuilder$.connection.set(isConnected ? 'connected' : 'disconnected');
          if (isConnected) void refresh();
          // Nobody tries any longer, so nobody is to wait.
          else if (state === 'error') dominaraBuilder$.status.set('error');
          // Whoever pressed "Try Again" sees that somebody does.
          else if (state === 'connecting' && dominaraBuilder$.status.peek() === 'error') {
            dominaraBuilder$.status.set('idle');
          }
        }),
        messageBus.on(dataRefreshRequestedTopic, ({ ifEmpty }) => {
          // The app may stay open until the next month.
          const isHeld = isWorthKeeping(dominaraBuilder$.mission.peek());
          const isUnderWay = dominaraBuilder$.status.peek() === 'loading';
          if (!ifEmpty || (!isHeld && !isUnderWay)) void refresh();
        }),
        messageBus.on(entryTileClaimRequestedTopic, ({ awardId }) => handleClaim(awardId)),
        messageBus.on(progressClaimRequestedTopic, ({ awardId }) => handleClaim(awardId)),
        messageBus.on(ziqniPushReceivedTopic, ({ data }) => {
          const patch = mapZiqniPushToPatch(data);
          if (!patch) return;
          if (dominaraBuilder$.status.peek() === 'loading') news.push(patch);
          take(patch);
        }),
        followMonth(() => void refresh()),
        followClaims(),
        () => follow(undefined),
      ]),
    },
  });
}

/** Made once: a new run ends the last one. */
export const createDominaraBuilderDataFeature = createHeadlessFeature({
  schema: DominaraBuilderConfigSchema,
  name: 'Dominara Builder — Data',
  modules: [
    async ({ featureConfiguration, addStateMachine }) => {
      const { boostedRCCapEnabled, brand } = featureConfiguration;
      dominaraBuilder$.assign({ boostedRCCapEnabled, brand });
      addStateMachine(createDominaraBuilderDataMachine(featureConfiguration));
    },
  ],
});

export const reportDataFailure = (error: unknown): void =>
  reportError(error, 'dominara_builder.data_initialization_error');
