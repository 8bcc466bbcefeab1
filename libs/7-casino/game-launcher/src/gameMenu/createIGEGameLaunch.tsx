/*
 * Wraps the launcher's game view with a header centre, a control on the right and, if configured,
 * the menu over the game. All parts share one `IGEStore`: the menu button and the back handlers
 * write `menuOpen`, and the header, the button and the menu follow it. Deposits and retries don't
 * go through the store but leave as messages on the bus.
 */
import { walletDepositOpenTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { formatCurrency } from '@varantis/core-jurisdiction';
import { onEscape, onSystemBack } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Pressable } from '@varantis/ui/Pressable';
import { useThemeVar } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { View } from 'react-native';

import type { ComponentMap } from '../feature/componentMap';
import { GameLauncherHeaderLogo } from '../page/GameLauncherHeader';
import { IGEMenuBackButtonIcon } from './controls';
import { IGEMenu } from './IGEMenu';
import { bonusesRetryRequestedTopic } from './igeMachine';
import type { IGEStore } from './igeStore';

interface IGEOptions {
  ige: 'deposit' | 'menu';
  componentMap: ComponentMap;
}

/** What the player has by now: the menu lies over the game's own count. */
function Balances({ store }: { store: IGEStore }) {
  const real = useValue(store.realBalance);
  const bonus = useValue(store.bonusBalance);
  // Null means that no balance is known yet. Zero is a balance and is shown, whereas a bonus of
  // zero or null gets no line.
  if (real === null) return null;
  return (
    <View className="items-center">
      <Body size="sm-bold" color="fg-global-white">{`Balance ${formatCurrency(real)}`}</Body>
      {Boolean(bonus) && <Body size="xs" color="fg-global-white">{`Bonus ${formatCurrency(bonus!)}`}</Body>}
    </View>
  );
}

function MenuButton({ store }: { store: IGEStore }) {
  const isOpen = useValue(store.menuOpen);
  const white = useThemeVar('--color-fg-global-white') ?? '#fff';
  // The icon's arrow points to the right, the way the menu leaves. Mirrored while the menu is
  // closed, it points to where the menu will come from.
  return (
    <Pressable
      role="button"
      accessibilityLabel={isOpen ? 'Back to the game' : 'Game menu'}
      aria-expanded={isOpen}
      testID="ige-menu-button"
      hitSlop={8}
      onPress={() => store.menuOpen.set(!isOpen)}
      style={isOpen ? undefined : { transform: [{ scaleX: -1 }] }}
    >
      <IGEMenuBackButtonIcon color={white} size={28} />
    </Pressable>
  );
}

function Menu({ store, componentMap }: { store: IGEStore; componentMap: ComponentMap }) {
  // Reads the whole store, so any change in it renders the menu again; the header's parts
  // subscribe to single values instead.
  const { menuOpen, bonuses, leaderboards, bonusesLoading, bonusesError } = useValue(store);
  // Whoever steps back leaves the menu, and not the game below it.
  const answerBack = useCallback(() => {
    // With the menu closed nothing is registered, so a step back goes to whoever else listens for
    // it.
    if (!menuOpen) return undefined;
    const close = () => store.menuOpen.set(false);
    const stops = [onSystemBack(close), onEscape(close)];
    return () => stops.forEach((stop) => stop());
  }, [menuOpen, store]);
  // Tied to the screen's focus: the handlers go when the screen loses it, when the menu closes and
  // on unmount. `useCallback` is needed, since a new function on each render would register them
  // anew each time.
  useFocusEffect(answerBack);
  // `onClose` has nothing left to do: `menuOpen` is already false in the store when the slide out
  // begins.
  return (
    <IGEMenu
      {...{ menuOpen, bonuses, leaderboards, bonusesLoading, bonusesError, componentMap }}
      onClose={() => undefined}
      onRetry={() => messageBus.emit(bonusesRetryRequestedTopic, {})}
      onDeposit={() => messageBus.emit(walletDepositOpenTopic, {})}
    />
  );
}

/** The game with the operator's own controls around it: the way to a deposit, or a menu. */
export function createIGEGameLaunch(
  store: IGEStore,
  DefaultGameLaunch: ComponentMap['GameView'],
  { ige, componentMap }: IGEOptions,
): ComponentMap['GameView'] {
  // The props are for the launcher's own view, which still draws the game; `store$` is the
  // launcher's store and `store` the menu's.
  return function IGEGameLaunch({ store$ }) {
    const isPlayedForMoney = store$.useGameMode() === 'real';
    // Read before the early return below, because hooks must run in the same order on each render.
    const isMenuOpen = useValue(store.menuOpen);
    // Any mode but 'real' gets the view as it was, with no deposit button and no menu.
    if (!isPlayedForMoney) return <DefaultGameLaunch store$={store$} />;
    return (
      <DefaultGameLaunch
        store$={store$}
        center={
          <componentMap.IGEHeaderCenter>
            {isMenuOpen ? <Balances store={store} /> : <GameLauncherHeaderLogo height={28} color="#fff" />}
          </componentMap.IGEHeaderCenter>
        }
        right={ige === 'menu' ? <MenuButton store={store} /> : componentMap.DepositView && <componentMap.DepositView />}
        isCovered={isMenuOpen}
        over={ige === 'menu' && <Menu store={store} componentMap={componentMap} />}
      />
    );
  };
}
