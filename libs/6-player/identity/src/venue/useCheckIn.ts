/*
 * Builds the press handler that starts a check-in at a venue. It counts the press, settles the
 * Bluetooth permission, then whether Bluetooth is switched on, and only then moves the shared
 * tethered state on to the beacon view. A step that fails ends the run early and leaves the view
 * as it was.
 */
import {
  CtaTexts,
  Locations,
  TetheredMonitoringAction,
  reportJourneyEvent,
  trackCTAClick,
} from '@varantis/sign-up-journey/analytics';
import { tetheredRegActions } from './tetheredReg';
import { useBluetoothPermission } from './useBluetoothPermission';

const metric = TetheredMonitoringAction.BT_PERMISSION;
const screen = 'tethered';

/** Readies Bluetooth, without which no beacon is found, and begins the check-in. */
export function useCheckIn(): () => Promise<void> {
  const { permission, enabled, requestPermission, promptEnable, openAppSettings } = useBluetoothPermission();
  return async () => {
    const isReady = permission === 'granted' && enabled;
    trackCTAClick({
      ctaText: isReady ? CtaTexts.IM_AT_A_SPORTSBOOK : CtaTexts.ENABLE_BLUETOOTH,
      location: Locations.VISIT_LOCATION_MAP,
    });
    if (permission !== 'granted') {
      const answer = await requestPermission();
      const isGranted = answer === 'granted';
      reportJourneyEvent({ metric, result: isGranted ? 'Success' : 'Failed-BusinessRules', screen });
      if (answer === 'blocked') void openAppSettings();
      if (!isGranted) return;
    }
    // The prompt appears only while Bluetooth is off, and a refusal ends the check-in.
    if (!enabled && !(await promptEnable())) return;
    tetheredRegActions.setView('mapAndBeaconDetection');
  };
}
