import { authState } from '@varantis/core-auth';
import { isRetailMode } from '@varantis/core-buildtime-config';
import { availableJurisdictions, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { takeJurisdictionFromLink } from './jurisdictionFromLink';

/**
 * Makes the region of a link the current one; true when it did. A link can't take the player to a
 * state that this edition doesn't serve. Devices in a shop belong to the shop's state and take any.
 */
export function resolveDeeplinkJurisdiction(regionCode: string | null | undefined): boolean {
  const code = regionCode?.toLowerCase();
  if (!code || !(availableJurisdictions.includes(code) || isRetailMode())) return false;
  // A session is worth nothing in another state, so a player gets the link's page in their own.
  if (authState.sessionToken.peek()) return code === getCurrentJurisdiction()?.jurisdictionCode;
  takeJurisdictionFromLink(code);
  return true;
}
