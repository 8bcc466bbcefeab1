/*
 * Lays out the main view of the game: header, scrolling track, a fixed button row below, and the
 * two drawers on top. One content state, worked out from the game data and from whether the player
 * is a guest, chooses both the middle part and the main button. The view changes nothing itself;
 * taps go out as bus messages, which the navigation machine and other listeners act on.
 */
import { DesktopMaxWidthContainer } from '@varantis/casino-ui/rows';
import { messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { GradientText } from '@varantis/ui/GradientText';
import { Loading } from '@varantis/ui/Loading';
import { Pressable } from '@varantis/ui/Pressable';
import { StatusMessage } from '@varantis/ui/StatusMessage';
import { Body, Display, Heading } from '@varantis/ui/Typography';
import { Icon } from '@varantis/ui/Icon';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CongratsDrawer } from '../congrats/CongratsDrawer';
import { startPlayingDestination } from '../data/config';
import { dominaraBuilder$ } from '../data/store';
import {
  dataRefreshRequestedTopic,
  howItWorksOpenRequestedTopic,
  navigateRequestedTopic,
  pageCloseTopic,
  pageExitTappedTopic,
} from '../data/topics';
import { howItWorks$ } from '../howItWorks/howItWorks';
import { HowItWorksDrawer } from '../howItWorks/HowItWorksDrawer';
import { CtaButton } from '../look/CtaButton';
import { VRDB_GOLD_TEXT_GRADIENT } from '../look/palette';
import { progressTrack$ } from '../track/progressTrack';
import { ProgressTrackContainer } from '../track/ProgressTrackContainer';
import { wantVendor } from '../vendor/connection';
import { PageBackground } from './PageBackground';
import { PageHeader } from './PageHeader';
import { RcBoostCard } from './RcBoostCard';

type ContentState = 'body' | 'invitation' | 'waiting' | 'error';

type GameData = ReturnType<typeof dominaraBuilder$.get>;

/** A held mission shows whatever else goes on. */
function contentStateOf(
  { mission, subscription, status }: Pick<GameData, 'mission' | 'subscription' | 'status'>,
  isGuest: boolean,
): ContentState {
  // Comes before the mission check, so a guest gets the invitation even if a mission is still held
  // in the store.
  if (isGuest) return 'invitation';
  // A mission without stages has nothing to draw and counts as none. One with stages wins even
  // when the latest status is neither idle nor loading.
  if (mission && mission.stages.length > 0) return 'body';
  // Null means that the subscription is not known yet, which must not look like "not opted in".
  // That case falls through to the status: null with "loading" gives "waiting".
  if (subscription !== null && subscription !== 'SUBSCRIBED') return 'invitation';
  // A subscribed player whose loading has ended without a usable mission lands on "error", which
  // offers a retry.
  return status === 'idle' || status === 'loading' ? 'waiting' : 'error';
}

/**
 * Two messages with two jobs: the first reports the tap, and the second is the one that the
 * navigation machine turns into CLOSE. Without the second the page would stay.
 */
function close(): void {
  messageBus.emit(pageExitTappedTopic, {});
  messageBus.emit(pageCloseTopic, {});
}

/**
 * Asks for the vendor again before asking for the data, as `Game` does so just once, when it
 * mounts.
 */
function tryAgain(): void {
  wantVendor();
  messageBus.emit(dataRefreshRequestedTopic, {});
}

const openHowItWorks = () => messageBus.emit(howItWorksOpenRequestedTopic, {});

/**
 * The label sits on the outer view and the two lines are hidden from screen readers, so the title
 * is read as one heading and not in pieces.
 */
function Wordmark() {
  return (
    <View
      className="h-[100px] items-center justify-center"
      accessibilityRole="header"
      accessibilityLabel="Build Your Dominara"
    >
      <Heading size="md-bold" color="fg-global-white" aria-hidden>
        BUILD YOUR
      </Heading>
      {/* A gradient's text takes the left side of a column. */}
      <View className="flex-row" aria-hidden>
        <GradientText colors={VRDB_GOLD_TEXT_GRADIENT}>
          <Display size="3xl-bold">DOMINARA</Display>
        </GradientText>
      </View>
    </View>
  );
}

function MissionContent() {
  // Reduces the award's id to a yes or no, since the message does not say which claim failed.
  const hasClaimError = useValue(() => progressTrack$.claimErrorAwardId.get() !== null);
  return (
    <View className="gap-lg">
      <ProgressTrackContainer />
      <View className="w-full max-w-[600px] gap-md self-center px-md">
        {hasClaimError && (
          <StatusMessage
            status="negative"
            text="We couldn’t confirm your claim. Please try again."
            textColor="fg-global-white"
          />
        )}
        <RcBoostCard />
      </View>
    </View>
  );
}

function Content({ state }: { state: ContentState }) {
  if (state === 'body') return <MissionContent />;
  // The spinner's box is 201 high and the message below is at least that, so the layout moves
  // little when one replaces the other.
  if (state === 'waiting') {
    return (
      <View className="h-[201px] items-center justify-center">
        <Loading type="spinner" />
      </View>
    );
  }
  // Only "error" and "invitation" get this far. The invitation has no button here, because the
  // main button at the foot of the page already reads "Get Started".
  const isError = state === 'error';
  return (
    <View className="min-h-[201px] max-w-[600px] items-center justify-center gap-md self-center px-lg">
      <Heading size="lg-bold" color="fg-global-white" className="text-center">
        {isError ? 'We can’t show your Progress Track' : 'A new Progress Track every month'}
      </Heading>
      <Body color="fg-global-white" className="text-center">
        {isError
          ? 'Your progress is safe. Please try again in a moment.'
          : 'Opt in, play your favorites and collect a reward at every stage.'}
      </Body>
      {isError && <Button className="self-center" type="secondary" size="md" text="Try Again" onPress={tryAgain} />}
    </View>
  );
}

export function PageRoot() {
  const insets = useSafeAreaInsets();
  const state = useValue(() => contentStateOf(dominaraBuilder$.get(), howItWorks$.ctaStatus.get() === 'guest'));
  const endDate = useValue(() => dominaraBuilder$.mission.get()?.endDate ?? null);
  const brand = useValue(dominaraBuilder$.brand);
  // Returning from the boost explanation mounts this view anew and sends the request again.
  // `ifEmpty` sets it apart from the player's own retry, which goes without it.
  useEffect(() => messageBus.emit(dataRefreshRequestedTopic, { ifEmpty: true }), []);
  // The brand decides the destination, whose name is also that of the service method which leaves
  // the page.
  const startPlaying = () => messageBus.emit(navigateRequestedTopic, { destination: startPlayingDestination(brand) });
  // The foot of the page keeps at least 24 of padding: a bottom inset of 34 gives 34, and an inset
  // of 0 gives 24.
  return (
    <View className="flex-1 bg-[#431019]" testID="tier-game-page">
      <PageBackground />
      <DesktopMaxWidthContainer>
        <View className="h-full" style={{ paddingTop: insets.top }}>
          <PageHeader endDate={endDate} onClose={close} />
          <ScrollView contentContainerStyle={{ paddingBottom: 24 }}>
            <Wordmark />
            {/* What rises above the track needs room. */}
            <View className="pt-xl">
              <Content state={state} />
            </View>
          </ScrollView>
          <View
            className="w-full max-w-[600px] gap-xs self-center px-md pt-sm"
            style={{ paddingBottom: Math.max(insets.bottom, 24) }}
          >
            <CtaButton
              text={state === 'invitation' ? 'Get Started' : 'Start Playing'}
              onPress={state === 'invitation' ? openHowItWorks : startPlaying}
            />
            <Pressable
              role="button"
              accessibilityLabel="How It Works"
              onPress={openHowItWorks}
              className="min-h-11 flex-row items-center justify-center gap-2xs active:opacity-80"
            >
              <Icon name="ui_info_outline" size={16} color="fg-global-white" decorative />
              <Body size="sm-bold" color="fg-global-white">
                How It Works
              </Body>
            </Pressable>
          </View>
        </View>
      </DesktopMaxWidthContainer>
      <HowItWorksDrawer />
      <CongratsDrawer />
    </View>
  );
}
