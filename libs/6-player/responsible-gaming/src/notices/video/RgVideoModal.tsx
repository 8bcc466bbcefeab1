/*
 * Keeps the app covered until the player has watched a film to its end, then offers the limits or
 * the way on. The modal owns which source plays and whether the film is over; the film component
 * owns one player and reports its end or failure upwards. A failure of the chosen source switches
 * to the packaged one, and a failure of that one ends the film without marking it as viewed.
 * Marking and closing are separate steps: the first records the viewing, the second takes the
 * overlay away.
 */
import { isCasinoOnly, shortBrandName } from '@varantis/core-buildtime-config';
import { isCanadianRegion, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Button, NewButtons } from '@varantis/ui/Button';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { Body, Heading } from '@varantis/ui/Typography';
import { useVideoPlayer, VideoView, type VideoPlayer } from 'expo-video';
import { useEffect, useEffectEvent, useState, type ComponentProps } from 'react';
import { Image, View } from 'react-native';
import { trackResponsibleGaming } from '../../analytics';
import { WaysOut } from '../../holding/WaysOut';
import { useAtRisk } from './useAtRisk';
import { packaged, useVideoSource } from './useVideoSource';

/** A film that stands still for so long will not go on. */
const LONGEST_WAIT_MS = 15_000;

/**
 * The source is never null here, because the modal draws the film once it has one.
 */
interface FilmProps {
  source: NonNullable<ReturnType<typeof useVideoSource>>;
  onEnd: () => void;
  /** It can't be played. */
  onFailed: () => void;
}

/**
 * Turns the player's events into state. It also calls a film failed that has been started but is
 * stuck loading, which the player itself may not report as an error.
 */
function useFilm(player: VideoPlayer, { onEnd, onFailed }: FilmProps) {
  const [isPlaying, setIsPlaying] = useState(false);
  const [hasStarted, setHasStarted] = useState(false);
  // The listeners attach after the first render, so a load that is already running has to be read
  // from the player.
  const [isLoading, setIsLoading] = useState(player.status === 'loading');
  // Effect events see the latest callbacks, so the effects below depend on neither and don't
  // subscribe again or restart the timer when the modal renders.
  const end = useEffectEvent(onEnd);
  const fail = useEffectEvent(onFailed);
  useEffect(() => {
    const subscriptions = [
      player.addListener('playingChange', (change) => setIsPlaying(change.isPlaying)),
      player.addListener('playToEnd', () => end()),
      player.addListener('statusChange', ({ status }) => {
        setIsLoading(status === 'loading');
        if (status === 'error') fail();
      }),
    ];
    // Runs on unmounting and when the player changes, so an old player can't end or fail the new
    // film.
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [player]);

  // Loading before the first press doesn't count, as the player is not waiting for anything yet.
  const isStalled = hasStarted && isLoading;
  useEffect(() => {
    if (!isStalled) return undefined;
    // The wait must be unbroken. After 10 seconds of loading and a moment of playing, the next
    // stall gets the full 15 seconds again.
    const timer = setTimeout(() => fail(), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, [isStalled]);
  return { isPlaying, hasStarted, start: () => setHasStarted(true) };
}

/**
 * One mounting stands for one source. The modal keys it by the video, so the fallback starts with
 * a new player, its poster showing and nothing started, and has to be pressed again.
 */
function Film(props: FilmProps) {
  const { source } = props;
  // The player belongs to this component and is released when it unmounts.
  const player = useVideoPlayer(source.video);
  const { isPlaying, hasStarted, start } = useFilm(player, props);

  const toggle = () => {
    // Pausing leaves hasStarted set, so the poster stays away and going on is not tracked as
    // another playback.
    if (isPlaying) return player.pause();
    if (!hasStarted) trackResponsibleGaming('rg_video_playback');
    // Set ahead of playing, so a film that is still loading when pressed comes under the stall
    // timer.
    start();
    player.play();
  };
  return (
    <>
      <View className="aspect-video w-full overflow-hidden rounded-md bg-neutrals-black">
        <VideoView
          // The web type check reads this file too, with the package's web types.
          player={player as ComponentProps<typeof VideoView>['player']}
          nativeControls={false}
          style={{ width: '100%', height: '100%' }}
        />
        {!hasStarted && (
          <Image
            source={typeof source.poster === 'string' ? { uri: source.poster } : source.poster}
            className="absolute inset-0 h-full w-full"
            accessibilityIgnoresInvertColors
          />
        )}
      </View>
      <Button fluid size="lg" text={isPlaying ? 'Pause Video' : 'Watch Video'} onPress={toggle} />
    </>
  );
}

/** The film that players who bet too much have to watch before they go on. */
export function RgVideoModal({ onSetGamingLimits }: { onSetGamingLimits: () => void }) {
  // The film stays due after it has been marked as viewed; close is what ends it. That keeps the
  // overlay up for the final choice.
  const { isDue, markViewed, close } = useAtRisk();
  const { jurisdictionCode, jurisdictionDisplay } = useCurrentJurisdiction();
  const [hasFailed, setHasFailed] = useState(false);
  const chosen = useVideoSource(isDue);
  // Once the chosen source has failed, the packaged one stays for as long as this component is
  // mounted.
  const source = hasFailed ? packaged : chosen;
  // Set by a film that ended and by a packaged one that failed. Either way the buttons replace the
  // film and the other ways out.
  const [isOver, setIsOver] = useState(false);
  // Stays closed while the source is still unknown, so no empty frame appears.
  const isOpen = isDue && source !== null;

  useEffect(() => {
    if (isOpen) trackResponsibleGaming('rg_video_popup_shown');
  }, [isOpen]);

  const end = () => {
    // A repeated end must not track or report a second viewing.
    if (isOver) return;
    setIsOver(true);
    trackResponsibleGaming('rg_video_completed');
    markViewed();
  };
  /** Nobody is to be locked out by a broken film. It counts as not seen, and is due again with the next login. */
  const fail = () => (source === packaged ? setIsOver(true) : setHasFailed(true));
  // Carries its own leading space, so a display of "Ohio" gives "Sportsbook Ohio." and Canada
  // gives "Sportsbook." without a gap.
  const state = isCanadianRegion(jurisdictionCode) ? '' : ` ${jurisdictionDisplay}`;
  return (
    <Overlay
      open={isOpen}
      stayOpen
      mustBeRead
      showClose={false}
      size="lg"
      maxHeight="100dvh"
      zIndex={LAYER_Z_INDEX.notice}
      accessibilityLabel="Have you set your Gaming Limits?"
      dataQa="rg-video-modal"
    >
      <Heading size="lg-bold" role="heading" className="text-center">
        {'Have you set your\nGaming Limits?'}
      </Heading>
      <Body className="text-center">
        {`To continue using the ${shortBrandName} application you are required to watch a `}
        <Body size="md-bold">Responsible Gaming</Body>
        {' video'}
      </Body>
      {source && !isOver && <Film key={String(source.video)} source={source} onEnd={end} onFailed={fail} />}
      {isOver ? (
        // They come up by themselves when the film ends, where the player may be about to press.
        <NewButtons className="gap-sm">
          <Button
            fluid
            size="lg"
            text="Set Gaming Limits"
            onPress={() => {
              // Closed first, or the overlay would lie over the limits that open next.
              close();
              onSetGamingLimits();
            }}
          />
          <Button fluid size="lg" type="secondary" text="Continue using app" onPress={close} />
        </NewButtons>
      ) : (
        <>
          <Body size="sm" color="fg-moderate" className="text-center">
            You must watch the video until the end
          </Body>
          <WaysOut isStuck={false} />
        </>
      )}
      <View className="gap-2xs">
        <Body size="sm">
          {'Use limits to '}
          <Body size="sm-bold">control</Body>
          {` your depositing and gaming activity with ${shortBrandName} ${isCasinoOnly ? 'Casino' : 'Sportsbook'}${state}.`}
        </Body>
        <Body size="sm">
          {'Limits can be set '}
          <Body size="sm-bold">Daily</Body>
          {', '}
          <Body size="sm-bold">Weekly</Body>
          {', or '}
          <Body size="sm-bold">Monthly</Body>.
        </Body>
        <Body size="sm">
          <Body size="sm-bold">Please note</Body>
          {
            ' that once a limit is set you may decrease it any time with immediate effect, but there will be a waiting period to increase any limits.'
          }
        </Body>
      </View>
    </Overlay>
  );
}
