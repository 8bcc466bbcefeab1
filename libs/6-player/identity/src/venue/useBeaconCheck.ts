/*
 * Checks a player in at a venue and, when a beacon is found, moves them on to the upload of their
 * documents. The mutation returns only the service's response; the geo packet travels through
 * tetheredReg$, where runBeaconCheck has put it by the time the success handler reads it. That
 * handler hands the packet to the KYC flow before navigating, so the next screen finds it. No
 * beacon and a thrown error are both reported as failures.
 */
import { useMutation } from '@tanstack/react-query';
import { useAuthState } from '@varantis/core-auth';
import type { TetheredRegistrationResponse } from '@varantis/core-geolocation/tethered';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import {
  TetheredMonitoringAction,
  reportJourneyError,
  reportJourneyEvent,
  trackError,
  trackLocationBeacon,
} from '@varantis/sign-up-journey/analytics';
import { kycActions } from '@varantis/sign-up-journey/flow';
import { verificationPath } from '../kyc/kycStatusToRoute';
import type { TetheredRegistrationService } from './places';
import { runBeaconCheck } from './runBeaconCheck';
import { tetheredReg$, tetheredRegActions } from './tetheredReg';

interface Visit {
  universe: string;
  playerId: string;
  tetheredService: TetheredRegistrationService;
}

function useTetheredRegistrationCheck(visit: Visit) {
  const { playerId: authPlayerId, sessionToken } = useAuthState();
  return useMutation({
    // The sign-in data is added here, so callers pass only the player, the universe and the
    // service.
    mutationFn: async () => (await runBeaconCheck({ ...visit, authPlayerId, sessionToken })).response,
  });
}

const metric = TetheredMonitoringAction.BEACON_CHECK;
const screen = 'tethered';

/**
 * Called without an error when the check ran but found no beacon; that case alone is marked as a
 * failure of the business rules.
 */
function reportFailure(error?: Error): void {
  const errorMessage = error?.message ?? 'No beacon detected';
  trackError({ errorMessage, errorLocation: 'beacon check' });
  reportJourneyError(error ?? new Error(errorMessage), {
    metric,
    screen,
    ...(!error && { result: 'Failed-BusinessRules' as const }),
  });
}

/** The check-in at a venue. A player who is there goes on to photograph their documents. */
export function useBeaconCheck({
  playerId,
  tetheredService,
  autoStart = false,
}: Omit<Visit, 'universe'> & { autoStart?: boolean }) {
  const router = useRouter();
  const universe = getCurrentApiUniverse() ?? '';
  const { mutate, isPending, isError, data } = useTetheredRegistrationCheck({ universe, playerId, tetheredService });

  function follow({ details }: TetheredRegistrationResponse): void {
    // The mutation counts as successful even without a beacon, so this case has to be caught here.
    if (!details) return reportFailure();
    const { revShareCode, location, beaconZone } = details;
    trackLocationBeacon({ tetheredLocation: location });
    const inRangeLocation = { revShareCode, location, beaconZone };
    reportJourneyEvent({ metric, result: 'Success', screen, context: { inRangeLocation } });
    // The developer's bypass stores null, which becomes an empty string here.
    const geoToken = tetheredReg$.geoComplyEncodedToken.data.peek() ?? '';
    kycActions.setCaptureContext({ type: 'tethered', geoToken });
    router.navigate(verificationPath('doc-upload'));
    // Whoever comes back wants to see the venues, and not to be checked in again.
    tetheredRegActions.setView('map');
  }

  // The latest run alone is followed, once, and only while the screen is there.
  const trigger = () => mutate(undefined, { onSuccess: follow, onError: reportFailure });
  // An effect event sees the latest trigger without being a dependency. With trigger in the list,
  // which is new at each render, the check would start over and over.
  const start = useEffectEvent(trigger);
  useEffect(() => {
    if (autoStart) start();
  }, [autoStart]);

  // A response whose details are null shows as an error too. Before the first answer both isError
  // and beaconMatched are false.
  return {
    isLoading: isPending,
    isError: isError || data?.details === null,
    beaconMatched: Boolean(data?.details),
    trigger,
  };
}
