/*
 * Chooses the film and poster for a notice. A HEAD request asks whether the brand's web build has
 * the film; if the answer is not ok, is no video or does not come, the packaged pair is used. The
 * effect makes this check once `isWanted` is true, and its cleanup cancels it.
 */
import { getBrand, getRuntimeEnv, getSettings } from '@varantis/core-buildtime-config';
import { fetchWithTimeout } from '@varantis/core-networking';
import { useEffect, useState } from 'react';

const LONGEST_CHECK_MS = 5000;

interface VideoSource {
  video: string | number;
  poster: string | number;
}

export const packaged: VideoSource = {
  video: require('./responsible-gaming-video.mp4') as number,
  poster: require('./responsible-gaming-video-thumbnail.webp') as number,
};

function getWebOrigin(): string {
  const { sportsbookWebOrigin, sportsbookWebTestOrigin, sportsbookWebCertOrigin } = getSettings();
  // Only `test` and `cert` have an origin of their own; any other environment gets
  // `sportsbookWebOrigin`. The trailing slash is cut because the path added to it starts with one.
  const own: Partial<Record<string, string>> = { test: sportsbookWebTestOrigin, cert: sportsbookWebCertOrigin };
  return (own[getRuntimeEnv()] ?? sportsbookWebOrigin).replace(/\/$/, '');
}

/** The operator's current film, or the one that came with the app when that can't be had. Null until it is settled. */
export function useVideoSource(isWanted: boolean): VideoSource | null {
  const [source, setSource] = useState<VideoSource | null>(null);
  useEffect(() => {
    if (!isWanted) return undefined;
    const check = new AbortController();
    const base = `${getWebOrigin()}/us/build/${getBrand()}/assets/common/responsible-gaming-video`;
    // A cancelled check may still come to an end, and must not set a source then.
    const settle = (next: VideoSource) => {
      if (!check.signal.aborted) setSource(next);
    };
    fetchWithTimeout(`${base}.mp4`, { method: 'HEAD', timeoutMs: LONGEST_CHECK_MS, signal: check.signal }).then(
      // Some hosts have a page for every address.
      ({ ok, headers }) =>
        settle(
          ok && headers.get('content-type')?.startsWith('video/')
            ? { video: `${base}.mp4`, poster: `${base}-thumbnail.webp` }
            : packaged,
        ),
      () => settle(packaged),
    );
    return () => check.abort();
  }, [isWanted]);
  return source;
}
