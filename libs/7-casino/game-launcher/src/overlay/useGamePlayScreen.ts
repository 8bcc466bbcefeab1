import { gameCloseRequestedTopic, gameForceCloseRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { type ComponentType, createElement, useEffect, useEffectEvent, useRef } from 'react';
import { BackHandler } from 'react-native';

import { GameLoader } from '../page/GameLoader';
import { useGameLauncherRegistry } from './registry';

interface RouterLike {
  canGoBack: () => boolean;
  back: () => void;
  dismissTo: (path: string) => void;
}

interface NavigationLike {
  addListener: (event: 'beforeRemove', listener: (event: { preventDefault: () => void }) => void) => () => void;
}

interface GamePlayScreenOptions {
  target: string;
  router: RouterLike;
  navigation: NavigationLike;
  fallbackRoute: string;
  /** The game's page is the one in front. */
  isFocused: boolean;
  /** A link has led to a page of the app's tabs, over the game. */
  isElsewhere: boolean;
}

/** A second press of the back button in this time leaves the game without asking it. */
const FORCE_WITHIN_MS = 1000;

// A quick-play game may still run below the page.
const target = 'global';
const GeoCheckingLoader = () => createElement(GameLoader, { isGeolocationVerified: false, target });
export const PendingGameLoader = () => createElement(GameLoader, { withLoadingText: true, target });

/** The full-screen page of a game: the wait for it, the game, and every way out of it. */
export function useGamePlayScreen(options: GamePlayScreenOptions): {
  Renderer: ComponentType | null;
  PendingRenderer: ComponentType | null;
} {
  const { target, router, navigation, fallbackRoute, isFocused, isElsewhere } = options;
  const entry = useGameLauncherRegistry(target);
  const uiState = useValue(() => entry?.store.uiState$.get() ?? 'idle');
  const phase = useValue(() => entry?.guardStore$.phase.get() ?? 'idle');
  const isLocating = useValue(() => entry?.guardStore$.geoCheckPending.get() ?? false);
  const isOpen = uiState !== 'idle';
  const isUnderWay = isOpen || phase !== 'idle';

  const isBeingLeft = useRef(false);
  const hasBeenUsed = useRef(false);
  const leave = useEffectEvent(() => {
    if (isBeingLeft.current) return;
    // After a reload, or a step ahead in the browser, there is no game, and the page before may be any.
    if (hasBeenUsed.current && router.canGoBack()) router.back();
    else router.dismissTo(fallbackRoute);
  });
  // The game has closed, the launch was stopped, or there never was one.
  useEffect(() => {
    if (isUnderWay) hasBeenUsed.current = true;
    else if (isFocused) leave();
  }, [isUnderWay, isFocused]);

  const isGameOpen = useEffectEvent(() => (entry?.store.uiState$.peek() ?? 'idle') !== 'idle');
  const isUnderWayNow = useEffectEvent(() => isGameOpen() || entry?.guardStore$.phase.peek() === 'preparing');
  const closeGame = useEffectEvent(() => {
    if (isUnderWayNow()) messageBus.emit(gameCloseRequestedTopic, { target });
  });
  // Nobody is to play on unseen. A browser's back takes the page away without asking.
  useEffect(() => {
    if (isElsewhere) closeGame();
  }, [isElsewhere]);
  useEffect(() => () => closeGame(), []);

  // Asked at each press: a listener that came anew with the page would hear it before those of what lies over the game.
  const hearsBack = useEffectEvent(() => isFocused && isGameOpen());
  const presses = useRef(0);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (!hearsBack()) return false;
      presses.current += 1;
      if (presses.current >= 2) {
        messageBus.emit(gameForceCloseRequestedTopic, { target });
        return true;
      }
      messageBus.emit(gameCloseRequestedTopic, { target });
      clearTimeout(timer);
      timer = setTimeout(() => (presses.current = 0), FORCE_WITHIN_MS);
      return true;
    });
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [target]);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        // Whoever leaves the page leaves the game, and is not taken back a second time when it closes.
        isBeingLeft.current = true;
        closeGame();
        if (!isGameOpen()) return;
        event.preventDefault();
        isBeingLeft.current = false;
      }),
    [navigation, target],
  );

  return {
    Renderer: isOpen ? (entry?.Renderer ?? null) : null,
    PendingRenderer: isOpen || !isUnderWay ? null : isLocating ? GeoCheckingLoader : PendingGameLoader,
  };
}
