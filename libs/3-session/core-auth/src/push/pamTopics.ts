/*
 * Builds the topic paths of a player, takes them apart again and translates adapter states into
 * the statuses that the push state knows.
 */
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import type { PamConnectionStatus } from './pamDiffusionState';

export const PAM_TOPIC_NAMES = {
  SESSION: 'Session',
  WALLET: 'Wallet',
  KYC: 'KYC',
  PAYMENT: 'Payment',
} as const;

const PAM_SESSION_START_TOPICS = [
  PAM_TOPIC_NAMES.SESSION,
  PAM_TOPIC_NAMES.WALLET,
  PAM_TOPIC_NAMES.KYC,
  PAM_TOPIC_NAMES.PAYMENT,
] as const;

/**
 * Undefined while no universe is known; the path list is then empty.
 */
export function buildPamTopicPrefix(playerId: string): string | undefined {
  const universe = getCurrentApiUniverse();
  return universe ? `PAM/v3/${universe}/${playerId}` : undefined;
}

export function buildPamTopicPaths(playerId: string): string[] {
  const prefix = buildPamTopicPrefix(playerId);
  return prefix ? PAM_SESSION_START_TOPICS.map((name) => `${prefix}/${name}`) : [];
}

export const extractTopicName = (path: string | null | undefined): string => path?.split('/').at(-1) ?? '';

/**
 * The third segment: `PAM/v3/bq-ms/1` gives `bq-ms`, and a path that is too short gives an empty
 * string.
 */
export const extractUniverseFromPrefix = (prefix: string | null | undefined): string => prefix?.split('/')[2] ?? '';

const STATUS_OF: Record<string, PamConnectionStatus> = {
  connected: 'connected',
  connecting: 'connecting',
  paused: 'reconnecting',
  reconnecting: 'reconnecting',
  error: 'error',
};

/**
 * A state that the table does not list counts as disconnected.
 */
export const mapConnectionState = (state: string): PamConnectionStatus => STATUS_OF[state] ?? 'disconnected';
