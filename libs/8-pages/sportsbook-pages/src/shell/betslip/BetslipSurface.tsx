import {
  betslipStore$,
  clearCloseFullBetslipRequest,
  clearOpenFullBetslipRequest,
  closeFullBetslipRequest$,
  openFullBetslipRequest$,
  setMaxSelectionsAlertPending,
} from '@varantis/betslip-data/store';
import {
  BetPlacementSheet,
  BetslipDrawer,
  FullBetslipOverlay,
  MaxSelectionsModal,
  PlacementErrorModal,
  useBetslipDrawer,
} from '@varantis/betslip-ui/hosts';
import { linkOpenedTopic, messageBus } from '@varantis/core-data-stream';
import { useObserveEffect, useValue } from '@varantis/state';
import type { DrawerHandleMethods } from '@varantis/ui/Drawer';
import { useSegments } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { WayToStake } from '../desktop/WayToStake';
import { BETSLIP_ID } from '../skipTargets';
import type { SportsbookLayout } from '../useSportsbookLayout';
import { useBetslipPlayer } from './useBetslipPlayer';

/** The betslip of a phone: its drawer, the full betslip, and above both what becomes of a placed bet. */
export function BetslipSurface({ layout }: { layout: SportsbookLayout }) {
  const player = useBetslipPlayer();
  const insets = { ...useSafeAreaInsets(), bottom: 0 };
  const [isFullOpen, setIsFullOpen] = useState(false);
  useObserveEffect(() => {
    if (!openFullBetslipRequest$.get()) return;
    clearOpenFullBetslipRequest();
    setIsFullOpen(true);
  });
  useObserveEffect(() => {
    if (!closeFullBetslipRequest$.get()) return;
    clearCloseFullBetslipRequest();
    setIsFullOpen(false);
  });
  // The login, and every other page outside the tabs, would open below the slip. It is back when they close.
  const isInTabs = useSegments()[0] === '(tabs)';
  const { open, callbacks } = useBetslipDrawer({
    onLogIn: player.onLoginPress,
    onNavigateToBetslip: () => setIsFullOpen(true),
    onConfirmIdentity: player.onConfirmIdentityPress,
  });
  const drawer = useRef<DrawerHandleMethods>(null);
  const makeWay = () => {
    setIsFullOpen(false);
    drawer.current?.close();
  };
  const viewOpenBets = () => {
    // A bet whose fate is unknown is still on the slip, which would cover the list.
    makeWay();
    player.onViewOpenBets();
  };
  const onLink = useEffectEvent(({ pathname }: { pathname: string }) => {
    if (!pathname.endsWith('/betslip')) makeWay();
  });
  useEffect(() => messageBus.on(linkOpenedTopic, (link) => onLink(link)), []);
  const host = { ...player, onViewOpenBets: viewOpenBets, onAction: callbacks.onAction };
  return (
    <>
      <View
        id={BETSLIP_ID}
        tabIndex={Platform.OS === 'web' ? -1 : undefined}
        className="absolute inset-x-0 top-0 overflow-hidden outline-none"
        style={{ bottom: layout.tabBarHeight }}
        pointerEvents="box-none"
      >
        {/* The tab bar below it already keeps clear of the system's bar. */}
        <SafeAreaInsetsContext value={insets}>
          <BetslipDrawer
            {...host}
            drawer={drawer}
            open={open}
            isFullBetslipOpen={isFullOpen}
            onModeChange={layout.handleDrawerModeChange}
            onViewAllBets={callbacks.onViewAllBets}
          />
        </SafeAreaInsetsContext>
      </View>
      {/* A desktop's browser has this layout too, once its text is enlarged. */}
      {Platform.OS === 'web' && open && <WayToStake />}
      <FullBetslipOverlay {...host} visible={isFullOpen && isInTabs} onDismiss={() => setIsFullOpen(false)} />
      <BetPlacementSheet onViewOpenBets={viewOpenBets} />
      <PlacementErrorModal onViewOpenBets={viewOpenBets} />
      <MaxSelectionsAlert />
    </>
  );
}

/** Also due where nothing is on the slip: a link may bring more than it holds. */
export function MaxSelectionsAlert() {
  const isOpen = useValue(betslipStore$.maxSelectionsAlertPending);
  return <MaxSelectionsModal open={isOpen} onDismiss={() => setMaxSelectionsAlertPending(false)} />;
}
