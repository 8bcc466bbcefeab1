import {
  GeoCompliance,
  GeoComplianceCheckReason,
  GeoComplianceError,
  type CheckOutcome,
} from '@varantis/core-geolocation/store';
import type { TetheredRegistrationResponse } from '@varantis/core-geolocation/tethered';
import { withTimeout } from '@varantis/platform';
import { isProdRuntime, type TetheredRegistrationService } from './places';
import { tetheredReg$, tetheredRegActions } from './tetheredReg';

/** Longer than any location check takes: one that never answers must not keep the player waiting. */
const CHECK_LIMIT_MS = 60_000;

const unknown = (message: string, cause?: unknown) => new GeoComplianceError('UNKNOWN', message, cause);

/** A new packet that says where the device is now. */
export async function takeGeoPacket(noPacket: string): Promise<string> {
  const check = new Promise<CheckOutcome>((resolve) => {
    GeoCompliance.checkLocation(GeoComplianceCheckReason.LOCATION_CHECK_IN, resolve);
  });
  const outcome = await withTimeout(check, CHECK_LIMIT_MS, () => unknown('No geo compliance result'));
  if (outcome instanceof Error) throw outcome;
  if (!outcome) throw unknown('No geo compliance result');
  if (!outcome.packet) throw unknown(noPacket);
  tetheredRegActions.setGeoComplyEncodedToken({ data: outcome.packet, error: null });
  return outcome.packet;
}

export interface BeaconCheckRequest {
  universe: string;
  playerId: string;
  tetheredService: TetheredRegistrationService;
  /** The signed-in player and their session, for the location check. */
  authPlayerId: string | null;
  sessionToken: string | null;
}

export interface BeaconCheckResult {
  /** Without details there is no beacon in reach. */
  response: TetheredRegistrationResponse;
  packet?: string;
}

const BYPASS = { revShareCode: 'dev-bypass', location: 'dev-bypass', beaconZone: 'dev-bypass' };

/** Asks whether the player is at a venue. */
export async function runBeaconCheck(request: BeaconCheckRequest): Promise<BeaconCheckResult> {
  const { universe, playerId, tetheredService, authPlayerId, sessionToken } = request;
  if (!isProdRuntime() && tetheredReg$.devBypassBeacon.peek()) {
    tetheredRegActions.setGeoComplyEncodedToken({ data: null, error: null });
    return { response: { playerId, universe, details: BYPASS } };
  }
  if (!authPlayerId || !sessionToken) {
    throw unknown('Cannot run the tethered beacon check — no authenticated session');
  }
  try {
    GeoCompliance.setSession(authPlayerId, sessionToken);
  } catch (error) {
    const cause = error instanceof Error ? error : undefined;
    throw unknown('GeoCompliance is not initialized — cannot run the tethered beacon check', cause);
  }
  const packet = await takeGeoPacket('No geo packet available');
  return {
    response: await tetheredService.getRegistrationDetails({ universe, playerId, geoComplyPacket: packet }),
    packet,
  };
}
