import { SPORT } from '@varantis/sportsbook-shared/api';
import type { StreamInfo } from './schemas';

export type StreamType = 'genius' | 'betRadar' | 'img';

const tagContains = (word: string) => (tag: unknown) => typeof tag === 'string' && tag.toLowerCase().includes(word);

export const hasGeniusProvider = tagContains('genius');
export const hasBetRadarProvider = tagContains('bet_radar');
export const hasImgProvider = tagContains('img');
export const hasNonGeniusStreamProvider = (tag: unknown) => hasBetRadarProvider(tag) || hasImgProvider(tag);

/**
 * American football comes from Genius even where no stream is listed, and may be shown only in the designated market
 * areas that are cleared for the event.
 */
export const isShownByArea = (sportId: string): boolean => sportId === SPORT.FOOTBALL;

/** Only the first stream is ever played. */
export function resolveStreamType(
  provider: string | null | undefined,
  streams?: readonly StreamInfo[] | null,
): StreamType | null {
  if (hasGeniusProvider(provider)) return 'genius';
  const first = streams?.[0]?.provider;
  if (hasBetRadarProvider(first)) return 'betRadar';
  if (hasImgProvider(first)) return 'img';
  return hasGeniusProvider(first) ? 'genius' : null;
}

export function extractGeniusFixtureId(
  provider: string | null | undefined,
  id: string | null | undefined,
  streams?: readonly StreamInfo[] | null,
): string | null {
  if (hasGeniusProvider(provider) && id) return id;
  return streams?.find((stream) => hasGeniusProvider(stream.provider))?.id ?? null;
}
