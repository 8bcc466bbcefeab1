/*
 * Plays an event's live stream, or shows what stands in the way. The mapping picks Genius or
 * another provider, and only that source is enabled, once the viewer is logged in and not out of
 * bounds. Each render reduces login, location, fetch and player errors to one state, which selects
 * spinner, overlay or player and also drives the keepalive, the retry after a bet and the
 * monitoring reports. The parent owns the full-screen flag, which is cleared when the player
 * leaves the screen.
 */
import { placeWagerStore$ } from '@varantis/betslip-data/store';
import { authState, AuthStatus } from '@varantis/core-auth';
import { getSettings } from '@varantis/core-buildtime-config';
import { useGeoCompliance } from '@varantis/core-geolocation/store';
import { useValue } from '@varantis/state';
import { router, useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StreamingPlayer, type GeniusMessage } from '../videoPlayers';
import { BET_RETRY_DELAY_MS, FULLSCREEN_THROTTLE_MS, StreamErrorCode } from '../streamAvailability/constants';
import type { FullscreenState } from './fullscreenTypes';
import { GeniusFullscreenModal } from './GeniusFullscreenModal';
import { LiveStreamMonitoring } from '../streamAvailability/LiveStreamMonitoring';
import { StreamErrorOverlay, StreamLoadingIndicator, type StreamState } from './overlays';
import { isShownByArea, resolveStreamType } from '../streamAvailability/providers';
import type { LiveScoreboardProviderResponse } from '../streamAvailability/schemas';
import { useLivestreamKeepalive } from './useLivestreamKeepalive';
import { useGeniusStreamToken, useStreamAddress } from './useStreamSource';

export interface LiveStreamViewProps extends FullscreenState {
  eventId: string;
  sportId: string;
  mapping: LiveScoreboardProviderResponse | undefined;
}

const FILL = { width: '100%', height: '100%' } as const;
/** A live stream has no end; a recording that stands in for one starts over. */
const LIVE = { shouldPlay: true, loop: true };

/** While `isGated`, a placed bet calls `onBet`, and `retry` once the streaming service can know of it. */
function useRetryAfterBet(isGated: boolean, onBet: () => void, retry: () => void): void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The timer fires seconds after it was set. The effect event makes it call the retry of the
  // latest render, and keeps the callbacks out of the effect's dependencies.
  const retryNow = useEffectEvent(retry);
  const betPlaced = useEffectEvent(onBet);
  useEffect(() => {
    if (!isGated) return undefined;
    return placeWagerStore$.placementState.onChange(({ value, getPrevious }) => {
      const previous = getPrevious();
      // Only a change into 'placedSuccess' from another known state counts, so a success that was
      // already there starts nothing.
      if (value !== 'placedSuccess' || !previous || previous === 'placedSuccess') return;
      betPlaced();
      clearTimeout(timer.current);
      timer.current = setTimeout(() => retryNow(), BET_RETRY_DELAY_MS);
    });
  }, [isGated]);
  // Apart from the observation, which ends as soon as the wait begins.
  useEffect(() => () => clearTimeout(timer.current), []);
}

function ViewerStream({ eventId, sportId, mapping, isFullscreen, onFullscreenChange }: LiveStreamViewProps) {
  const authStatus = useValue(authState.status);
  const isFocused = useIsFocused();
  // Not the status of the moment: a refused player must not get the video during every new check.
  const isOutOfBounds = useGeoCompliance().lastStableStatus === 'out-of-bounds';
  const mayAsk = authStatus === AuthStatus.AUTHENTICATED && !isOutOfBounds;

  const listedType = resolveStreamType(mapping?.provider, mapping?.streams);
  // A listed type decides; without one, a sport shown by area is taken for Genius. With the
  // provider 'bet_radar' and a first stream from 'IMG' the type is 'img', so the address is
  // fetched.
  const isGenius = listedType ? listedType === 'genius' : isShownByArea(sportId);
  const stream = mapping?.streams?.[0];
  const genius = useGeniusStreamToken(eventId, sportId, mayAsk && isGenius);
  const address = useStreamAddress(stream, mayAsk && !isGenius);
  const source = isGenius ? genius : address;
  const streamType = isGenius ? 'genius' : (address.streamType ?? 'betRadar');

  const [isRetrying, setIsRetrying] = useState(false);
  const [playerError, setPlayerError] = useState<Error | null>(null);
  // While isRetrying is set the state stays 'loading', which hides the old error. playerError must
  // be cleared here, or a stream fetched anew would still count as failed.
  async function retry() {
    setIsRetrying(true);
    await source.refetch();
    setPlayerError(null);
    setIsRetrying(false);
  }

  // The first match wins, so the order matters: an unsettled login shows no login prompt, and
  // login and location come before the state of a source that was not asked. Demands for a bet are
  // picked out before the last line, which makes a 'streamError' of whatever can't be played.
  function currentState(): StreamState {
    if (authStatus === AuthStatus.LOADING) return 'loading';
    if (authStatus !== AuthStatus.AUTHENTICATED) return 'notLoggedIn';
    if (isOutOfBounds) return 'badLocation';
    if (isRetrying || source.isLoading) return 'loading';
    if (isGenius && genius.errorCode === StreamErrorCode.ANY_BET_REQUIRED) return 'betHistoryInsufficient';
    if (isGenius && genius.errorCode === StreamErrorCode.EVENT_BET_REQUIRED) return 'eventBetRequired';
    const isPlayable = isGenius ? genius.tokenData : address.url;
    return isPlayable && !source.error && !playerError ? 'playing' : 'streamError';
  }
  const state = currentState();
  // A covered page stays mounted, and would go on playing unseen.
  const showsPlayer = state === 'playing' && isFocused;

  // Follows state and not showsPlayer, so the keepalive stays on while another page covers this
  // one.
  useLivestreamKeepalive(state === 'playing');
  useRetryAfterBet(
    state === 'betHistoryInsufficient' || state === 'eventBetRequired',
    () => setIsRetrying(true),
    retry,
  );
  // The cleanup runs when the player goes away, through an error, a covered page or unmounting.
  // Without it the next player would open in full screen.
  useEffect(() => (showsPlayer ? () => onFullscreenChange(false) : undefined), [showsPlayer, onFullscreenChange]);

  // Genius is left out of the first report because its own player_started message makes one in
  // onGeniusMessage.
  const reportEntering = useEffectEvent((entered: StreamState) => {
    if (entered === 'playing' && !isGenius) LiveStreamMonitoring.playerStarted({ eventId, sportId, streamType });
    if (entered !== 'streamError') return;
    LiveStreamMonitoring.playerError({
      eventId,
      error: source.error ?? playerError ?? new Error('unknown'),
      streamType,
    });
  });
  // Depends on state alone, so entering a state reports once, however often the view is drawn.
  useEffect(() => reportEntering(state), [state]);

  // Minus infinity lets the first toggle through, however early it comes. After one at 1000 ms,
  // another at 1200 is dropped and one at 1600 works.
  const toggledAt = useRef(Number.NEGATIVE_INFINITY);
  function onGeniusMessage({ type }: GeniusMessage) {
    if (type === 'player_started') LiveStreamMonitoring.playerStarted({ eventId, sportId, streamType: 'genius' });
    if (type !== 'fullscreen_toggle' || performance.now() - toggledAt.current < FULLSCREEN_THROTTLE_MS) return;
    toggledAt.current = performance.now();
    onFullscreenChange((isOn) => !isOn);
  }

  if (state === 'loading') return <StreamLoadingIndicator />;
  if (!showsPlayer)
    return <StreamErrorOverlay state={state} onLogin={() => router.navigate('/login')} onReload={retry} />;

  const player = {
    whileStarting: <StreamLoadingIndicator />,
    // Moves the state to 'streamError', so the failed player is unmounted until a retry clears the
    // error.
    onError: ({ message }: { message: string }) => setPlayerError(new Error(message)),
    style: FILL,
  };
  if (!isGenius) {
    const url = address.url ?? '';
    return (
      <StreamingPlayer key={url} streamType="hls" streamId={stream?.id ?? ''} source={url} config={LIVE} {...player} />
    );
  }
  const { tokenData, fixtureId } = genius;
  return (
    <GeniusFullscreenModal isFullscreen={isFullscreen} onFullscreenChange={onFullscreenChange}>
      <StreamingPlayer
        key={tokenData}
        streamType="genius"
        streamId={fixtureId ?? ''}
        genius={{ customerId: getSettings().geniusCustomerId, config: { tokenData }, onGeniusMessage }}
        {...player}
      />
    </GeniusFullscreenModal>
  );
}

/** Fills its parent with the event's video, or with the reason why it can't be watched. */
export function LiveStreamView(props: LiveStreamViewProps) {
  // A pending retry or a failed player is not the next player's.
  return <ViewerStream key={useValue(authState.playerId)} {...props} />;
}
