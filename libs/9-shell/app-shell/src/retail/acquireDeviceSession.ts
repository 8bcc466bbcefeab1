import { getBrand, getRuntimeEnv, getSettings } from '@varantis/core-buildtime-config';
import { pamApiOrigin } from '@varantis/core-buildtime-config/pam-api';
import { getCountry, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import { z } from 'zod';

const AcquireDeviceSessionResponseSchema = z.object({ challenge: z.string() });
type AcquiredDeviceSession = z.infer<typeof AcquireDeviceSessionResponseSchema>;

export interface DeviceSession {
  slotId: string;
  deviceSessionId: string;
}

/** The retail service of the jurisdiction at hand; without one, the one for all of them. */
export function getRetailSbBase(): string {
  const origin = pamApiOrigin(getRuntimeEnv()) ?? getSettings().gatewayOrigin;
  const code = getCurrentJurisdiction()?.jurisdictionCode;
  if (!code) return `${origin}/sb`;
  const country = getCountry(code);
  const brand = getBrand() === 'brockfield-nevada' ? 'bq' : 'vrn';
  return `${origin}/regions/${country}/locations/${code}/brands/${brand}/sb`;
}

/** Hands the kiosk's session to the player. The kiosk then shows the same code as the app. */
export async function acquireDeviceSession({
  slotId,
  deviceSessionId,
  playerId,
}: DeviceSession & { playerId: string }): Promise<AcquiredDeviceSession> {
  const url = `${getRetailSbBase()}/devices/${pathSegment(slotId)}/sessions/${pathSegment(deviceSessionId)}/acquire`;
  const response = await ApiGatewayClient.post(url, undefined, {
    PlayerId: playerId,
    talvauthkey: getSettings().retailAuthKey,
  });
  return AcquireDeviceSessionResponseSchema.parse(await response.json());
}
