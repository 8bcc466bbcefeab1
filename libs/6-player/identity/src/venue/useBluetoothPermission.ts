/*
 * Keeps the phone's Bluetooth state in tetheredReg$ while a screen needs it, and offers the
 * prompts that can change it. The state is read on mounting and whenever the app becomes active
 * again; in between, a listener reports switching on and off.
 */
import { useValue } from '@varantis/state';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { bluetooth } from './bluetooth';
import { tetheredReg$, tetheredRegActions } from './tetheredReg';

async function readState(mayKeep: () => boolean): Promise<void> {
  const [isAllowed, enabled] = await Promise.all([bluetooth.checkPermissions(), bluetooth.isEnabled()]);
  // Asked after the wait, so an answer that arrives once the screen is gone is dropped.
  if (mayKeep()) tetheredRegActions.setBluetoothState({ permission: isAllowed ? 'granted' : 'denied', enabled });
}

/**
 * "blocked" is stored as "denied"; only the returned answer tells a caller that the settings are
 * the way left.
 */
async function requestPermission() {
  const answer = await bluetooth.requestPermissions();
  tetheredRegActions.setBluetoothState({ permission: answer === 'granted' ? 'granted' : 'denied' });
  return answer;
}

async function promptEnable(): Promise<boolean> {
  const isSwitchedOn = await bluetooth.requestEnabled();
  // Stores what the device reports after the player agreed, not the answer itself. A refusal
  // leaves the state untouched.
  if (isSwitchedOn) tetheredRegActions.setBluetoothState({ enabled: await bluetooth.isEnabled() });
  return isSwitchedOn;
}

/** Whether the phone can find a venue's beacons, and what to ask the player for when it can't. */
export function useBluetoothPermission() {
  useEffect(() => {
    let isOver = false;
    let unsubscribe: (() => void) | undefined;
    const isShown = () => !isOver;
    readState(isShown).then(
      () => {
        // The screen may have gone during the first read; subscribing now would leave a listener
        // that nobody removes.
        if (isOver) return;
        unsubscribe = bluetooth.subscribeToStateChanges((enabled) => tetheredRegActions.setBluetoothState({ enabled }));
      },
      () => {},
    );
    // The player may have been in the system's settings.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') readState(isShown).catch(() => {});
    });
    // unsubscribe is still unset when the first read hasn't finished; isOver then prevents the
    // late subscription.
    return () => {
      isOver = true;
      unsubscribe?.();
      subscription.remove();
    };
  }, []);
  const { permission, enabled } = useValue(tetheredReg$.bluetoothState);
  return { permission, enabled, requestPermission, promptEnable, openAppSettings: bluetooth.openAppSettings };
}
