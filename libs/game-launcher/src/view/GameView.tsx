/*
 * Draws a running game with its header, time bar and page, and frees the screen's orientation
 * while it is mounted. `GameView` reads the window, the insets and the store, and lays out the
 * parts around `GameContent`. That part reads the same store by itself and shows either the page
 * or an error. The buttons change nothing directly: they send messages on the bus, and the view
 * goes when the store's state or the host takes it away.
 */
import { BrandLogo, useBrandedAssets } from '@varantis/branded';
import { walletDepositOpenTopic } from '@varantis/casino-bridge/topics';
import { GameError } from '@varantis/casino-ui/badges';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import {
  gameCloseRequestedTopic,
  messageBus,
  orientationLockedTopic,
  orientationUnlockedTopic,
} from '@varantis/core-data-stream';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { GameTimeBar } from '@varantis/responsible-gaming/footers/session';
import { getThemeMode, useThemeVar, useVUITheme } from '@varantis/ui/theme';
import { Icon } from '@varantis/ui/Icon';
import { Loading } from '@varantis/ui/Loading';
import { Pressable } from '@varantis/ui/Pressable';
import * as Device from 'expo-device';
import * as ScreenOrientation from 'expo-screen-orientation';
import { memo, useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LauncherError } from '../guard/errors';
import type { GameLauncherStore } from '../launcher/launcherStore';
import type { PagePosts } from '../launcher/pagePosts';
import { GamePage } from './GamePage';

/** The app stands upright but for a game, which may be turned. */
function useGameOrientation(): void {
  // The empty dependency list ties this to mounting: freed once when the game view appears, locked
  // again when it goes. A new render in between leaves the orientation alone.
  useEffect(() => {
    const ignore = () => {};
    // Where a platform refuses the lock the promise rejects, and without `ignore` that would be an
    // unhandled rejection. The message below doesn't wait for the outcome.
    ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.DEFAULT).catch(ignore);
    messageBus.emit(orientationUnlockedTopic, {});
    return () => {
      // `lockAsync` isn't awaited, as a cleanup can't wait. The rest of the app hears of the lock
      // right away, even if the screen has yet to turn.
      ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP).catch(ignore);
      messageBus.emit(orientationLockedTopic, {});
    };
  }, []);
}

/**
 * Read once when the module loads, since a device doesn't change its kind. It decides on which
 * side of the game the time bar stands.
 */
const isTablet = Device.deviceType === Device.DeviceType.TABLET;

/**
 * Only a request. Nothing in this view unmounts it.
 */
const close = () => messageBus.emit(gameCloseRequestedTopic, {});

const BackButton = ({ color }: { color: string }) => (
  <Pressable
    role="button"
    accessibilityLabel="Back"
    testID="game-launcher-back-button"
    onPress={close}
    hitSlop={10}
    className="h-[24px] min-w-[24px] items-center justify-center"
  >
    <Icon name="icon_ui_chevron_left" size="sm" color={color} />
  </Pressable>
);

/** More money without leaving the game. */
const DepositButton = () => (
  <Pressable
    role="button"
    accessibilityLabel="Deposit funds"
    testID="ige-deposit-button"
    onPress={() => messageBus.emit(walletDepositOpenTopic, {})}
    hitSlop={8}
    className="items-center justify-center rounded-sm border border-fg-global-white p-2xs"
  >
    <Icon name="icon_ui_dollar-sign" size={20} color="fg-global-white" />
  </Pressable>
);

interface HeaderProps {
  isLandscape: boolean;
  hasDeposit: boolean;
}

function HeaderLogo() {
  // Both hooks stand before the branch, so their order holds when the jurisdiction changes while
  // the header is shown.
  const { LogoSVG } = useBrandedAssets();
  const { jurisdictionCode } = useCurrentJurisdiction();
  // The sportsbook's casino has a name of its own there.
  if (!isCasinoOnly && jurisdictionCode === 'mi') {
    return (
      <Icon name="brand_varantis_orlenza" size={96} color="fg-global-white" accessibilityLabel="Varantis Orlenza" />
    );
  }
  return <BrandLogo logoSvg={LogoSVG} width={110} height={28} primaryColor="#fff" />;
}

/**
 * The outer columns take equal shares of the width, so the logo stays in the middle even when
 * there is no deposit button. A phone on its side has little height, hence 49 in place of 70.
 */
const GameLauncherHeader = ({ isLandscape, hasDeposit }: HeaderProps) => (
  <View
    testID="game-launcher-header-bar"
    className={`flex-row items-center bg-fg-global-black ${isLandscape ? 'px-md py-xs' : 'p-md'}`}
    style={{ height: isLandscape ? 49 : 70 }}
  >
    <View className="flex-1 items-start">
      <BackButton color="fg-global-white" />
    </View>
    <HeaderLogo />
    <View className="flex-1 items-end">{hasDeposit && <DepositButton />}</View>
  </View>
);

/**
 * `GameViewProps` extends this, and what `GameView` doesn't take out for itself is passed on to
 * `GameContent`.
 */
interface ContentProps {
  store: GameLauncherStore;
  posts: PagePosts;
  preventFullscreen?: boolean;
}

/**
 * Title for a failure without words of its own; `GO_BACK` is the description that goes with it.
 */
const TITLE = 'Our Apologies. The casino has failed to load.';
const REFUSED = 'You can’t play right now';
const GO_BACK = 'There was an error loading your game. Please go back and relaunch the game.';

/** Apart from the ticking clock beside it, which must never touch the page. */
const GameContent = memo(({ store, posts, preventFullscreen }: ContentProps) => {
  // `memo` holds back renders that come from the parent, so the state is read here by hooks.
  // Passed down as a prop, it would have to be kept stable by the parent.
  const uiState = store.useUiState();
  const error = store.useError();
  const { theme } = useVUITheme();
  if (uiState === 'error') {
    // A refusal in words, such as during a break from play, is no reason to try again.
    const reason = error instanceof LauncherError ? error.errorMessage : undefined;
    // An empty message counts as none for both texts: '' gives `TITLE` with `GO_BACK`, while 'On a
    // break' gives `REFUSED` with those words.
    return (
      <GameError title={reason ? REFUSED : TITLE} description={reason || GO_BACK} isGeolocationVerified hideClose />
    );
  }
  return (
    <View className="flex-1">
      <GamePage store={store} posts={posts} preventFullscreen={preventFullscreen} />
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

export interface GameViewProps extends ContentProps {
  /** Where the surrounding view has a way out of its own. */
  hideHeader?: boolean;
  /**
   * The theme's black when left out.
   */
  timeBarBgColor?: string;
  /** Shows the way to a deposit. */
  hasDeposit?: boolean;
}

/**
 * `content` is a new object at each render, but it is spread below, so `memo` compares `store`,
 * `posts` and `preventFullscreen` one by one. A prop added there must keep its identity between
 * renders, or the page renders along with its surroundings.
 */
export function GameView({ hideHeader, timeBarBgColor, hasDeposit = false, ...content }: GameViewProps) {
  useGameOrientation();
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const uiState = content.store.useUiState();
  const mode = content.store.useGameMode();
  const black = useThemeVar('--color-fg-global-black');
  // A demo game is never timed. In any other mode the bar is there from the loading of the page
  // on: 'loadingIframe' and 'playing' give true, 'error' gives false.
  const isTimed = mode !== 'demo' && (uiState === 'playing' || uiState === 'loadingIframe');
  // Without the header the insets go too, as the surrounding view is then expected to keep clear
  // of the edges.
  const isInline = Boolean(hideHeader);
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
      {!isInline && <GameLauncherHeader isLandscape={width > height} hasDeposit={hasDeposit && mode === 'real'} />}
      {isTablet && timeBar}
      <GameContent {...content} />
      {!isTablet && timeBar}
    </View>
  );
}
