import { useQuery } from '@tanstack/react-query';
import { useFlag } from '@varantis/feature-flags';
import { hasBetRadarProvider, hasGeniusProvider, hasImgProvider, isShownByArea } from './providers';
import { dmaLocationQueryOptions, dmaValidationQueryOptions } from './streamQueries';
import { useViewer } from './useViewer';

export type StreamMetadata = Readonly<Record<string, unknown>> | null | undefined;

/** Without a mark of one of these no provider shows the event, and nobody has to ask whether it may be watched. */
export const hasStreamMark = (metadata: StreamMetadata): boolean =>
  Boolean(metadata?.streamProvider || metadata?.geniusStreamingAvailable);

function useDMAValidation(
  sportId: string,
  eventId: string,
  enabled: boolean,
): { isValid: boolean | null; isLoading: boolean; error: Error | null } {
  const { playerId, sessionToken } = useViewer();
  const isRestricted = isShownByArea(sportId);
  const isAsked = enabled && isRestricted;
  // Every event row runs this: one that needs no check must not be redrawn by another row's response.
  const gate = { enabled: isAsked, subscribed: isAsked };
  const location = useQuery({ ...dmaLocationQueryOptions(), ...gate });
  const dma = location.data?.dma ?? '';
  const validation = useQuery({
    // Each key makes an entry in the cache, even if it is never asked for.
    ...dmaValidationQueryOptions(sportId, isAsked ? eventId : '', dma, playerId, sessionToken),
    ...gate,
    enabled: isAsked && dma !== '',
  });

  if (!isRestricted) return { isValid: true, isLoading: false, error: null };
  return {
    isValid: validation.data?.streamingAvailable ?? null,
    isLoading: location.isLoading || validation.isLoading,
    error: location.error ?? validation.error,
  };
}

/** Whether the event's video may be offered. It sends no request unless the viewer's area has to be checked. */
export function useStreamVerdict(metadata: StreamMetadata, eventId: string, sportId: string) {
  const isNflOn = useFlag('ff_enableNflGeniusLiveStream').value;
  const isSportradarOn = useFlag('ff_sportradarStreaming').value;
  const provider = metadata?.streamProvider;
  const geniusMark = metadata?.geniusStreamingAvailable;
  const isGenius = geniusMark === true || geniusMark === 'true' || hasGeniusProvider(provider);
  const area = useDMAValidation(sportId, eventId, isGenius && isNflOn);

  function isAvailable(): boolean {
    if (hasBetRadarProvider(provider)) return isSportradarOn;
    if (hasImgProvider(provider)) return true;
    if (!isGenius) return false;
    return !isShownByArea(sportId) || (isNflOn && area.isValid === true && !area.error);
  }
  return { isAvailable: isAvailable(), isChecking: area.isLoading };
}

export const useStreamAvailability = (metadata: StreamMetadata, eventId: string, sportId: string): boolean =>
  useStreamVerdict(metadata, eventId, sportId).isAvailable;
