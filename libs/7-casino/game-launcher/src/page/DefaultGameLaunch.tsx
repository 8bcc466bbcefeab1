/*
 * Lays out the page of a game on black: header, game, loading sign or error, and time bar.
 * DefaultGameLaunch reads the store for the frame and hands the remaining props to the memoised
 * GameContent, which reads the same store for itself. While it is mounted the screen may turn, and
 * on its way out it is locked upright again.
 */
import { messageBus, orientationLockedTopic, orientationUnlockedTopic } from '@varantis/core-data-stream';
import { OUT_OF_REACH } from '@varantis/platform';
import { GameTimeBar } from '@varantis/responsible-gaming/footers/session';
import { getThemeMode, useThemeVar, useVUITheme } from '@varantis/ui/theme';
import { Loading } from '@varantis/ui/Loading';
import * as Device from 'expo-device';
import * as ScreenOrientation from 'expo-screen-orientation';
import { memo, useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ComponentMap, HeaderSlots } from '../feature/componentMap';
import type { GameLauncherStore } from '../launcher/launcherStore';
import type { PagePosts } from '../launcher/pagePosts';
import { GameLauncherHeader, GameLauncherHeaderLogo } from './GameLauncherHeader';
import { GamePage } from './GamePage';

/** The app stands upright but for a game, which may be turned. */
function useGameOrientation(enabled = true): void {
  // Each unlock has its lock: the cleanup runs on unmount and also when enabled turns false. If it
  // was false from the start, neither is sent.
  useEffect(() => {
    if (!enabled) return undefined;
    const ignore = () => {};
    // A refused lock is swallowed so that it does not end as an unhandled rejection. The message
    // below does not wait for the answer and goes out either way.
    ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.DEFAULT).catch(ignore);
    messageBus.emit(orientationUnlockedTopic, {});
    return () => {
      ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP).catch(ignore);
      messageBus.emit(orientationLockedTopic, {});
    };
  }, [enabled]);
}

/**
 * Read once, as a device does not change its type. It puts the time bar above the game on a tablet
 * and below it elsewhere.
 */
const isTablet = Device.deviceType === Device.DeviceType.TABLET;

/**
 * The store, posts and componentMap must keep their identity from one render to the next, or memo
 * takes them for new and draws the page again.
 */
interface ContentProps {
  store$: GameLauncherStore;
  posts: PagePosts;
  componentMap: Pick<ComponentMap, 'Error'>;
  preventFullscreen?: boolean;
}

/** Apart from the ticking clock beside it, which must never touch the page. */
const GameContent = memo(({ store$, posts, componentMap, preventFullscreen }: ContentProps) => {
  // Subscribed here and not passed down, so a new state redraws the content even when its props
  // are unchanged.
  const uiState = store$.useUiState();
  const error = store$.useError();
  const { theme } = useVUITheme();
  // Takes the place of GamePage, which is unmounted by it. A later state mounts the page afresh.
  if (uiState === 'error') return <componentMap.Error message={error} />;
  return (
    <View className="flex-1">
      <GamePage store={store$} posts={posts} preventFullscreen={preventFullscreen} />
      {uiState === 'loadingIframe' && (
        <View pointerEvents="none" className="absolute inset-0 items-center justify-center">
          {/* The game's surroundings are black in any theme. */}
          <Loading variant={getThemeMode(theme) === 'dark' ? 'default' : 'inverse'} />
        </View>
      )}
    </View>
  );
});
GameContent.displayName = 'GameContent';

interface DefaultGameLaunchProps extends ContentProps, HeaderSlots {
  /** Where the surrounding view has a way out of its own. */
  hideHeader?: boolean;
  timeBarBgColor?: string;
  /** The game's page alone. */
  bareContent?: boolean;
}

export function DefaultGameLaunch(props: DefaultGameLaunchProps) {
  // What is picked out here concerns the frame alone. Kept out of content, a new slot or a change
  // of isCovered leaves GameContent's props equal.
  const { hideHeader, bareContent, timeBarBgColor, center, right, over, isCovered, ...content } = props;
  useGameOrientation();
  // Width over height means landscape: 844 by 390 gives the header its low form, 390 by 844 the
  // tall one.
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const uiState = content.store$.useUiState();
  const mode = content.store$.useGameMode();
  const black = useThemeVar('--color-fg-global-black');
  // The bar stands from loadingIframe on, so going over to 'playing' does not mount it anew. Mode
  // 'demo' has none in any state, and an error takes it away.
  const isTimed = !bareContent && mode !== 'demo' && (uiState === 'playing' || uiState === 'loadingIframe');
  // Either prop drops both the header and the safe-area padding, which are then the surrounding
  // view's concern. The time bar goes with bareContent but stays with hideHeader.
  const isInline = Boolean(hideHeader || bareContent);
  const timeBar = isTimed && <GameTimeBar color="fg-global-white" bgColor={timeBarBgColor ?? black} />;
  return (
    <View
      className="flex-1 bg-fg-global-black"
      // At the sides too: a phone that lies has its camera or its buttons there.
      style={
        isInline
          ? undefined
          : {
              paddingTop: insets.top,
              paddingBottom: insets.bottom,
              paddingLeft: insets.left,
              paddingRight: insets.right,
            }
      }
    >
      {!isInline && (
        <GameLauncherHeader
          isLandscape={width > height}
          center={center ?? <GameLauncherHeaderLogo height={28} />}
          right={right ?? false}
        />
      )}
      {isTablet && timeBar}
      <View className="flex-1 overflow-hidden">
        <View className="flex-1" {...(isCovered && OUT_OF_REACH)}>
          <GameContent {...content} />
        </View>
        {over}
      </View>
      {!isTablet && timeBar}
    </View>
  );
}
