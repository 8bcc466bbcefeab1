/*
 * Carries the home default and the odds change behavior to and from the user-preferences service;
 * without a jurisdiction no request goes out. A read checks the player's record against a schema
 * and hands a known value to the setters of userPreferences, which also keep it on the device.
 * Both sync functions give way to a choice made while the answer was under way.
 */
import { authState, parseSessionToken } from '@varantis/core-auth';
import { ApiGatewayClient, fetchChecked, pathSegment } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { z } from 'zod';
import type { HomeDefault, OddsChangeBehavior } from '@varantis/sportsbook-shared';
import { trackOddsSettingSaveFailed } from '../analytics';
import { buildUserPreferencesUrl } from './preferencesUrl';
import { HomeDefaultSchema, OddsChangeBehaviorSchema } from './schemas';
import { setHomeDefault, setOddsChangeBehavior, watchChoice } from './userPreferences';

const JSON_BODY = { 'Content-Type': 'application/json' };

// A value of one preference that nobody knows must not hide the other.
const answerSchema = z.object({
  userPreferences: z
    .object({ homeDefault: HomeDefaultSchema.optional().catch(undefined) })
    .optional()
    .catch(undefined),
  bettingPreferences: z
    .object({ acceptPriceChangeType: OddsChangeBehaviorSchema.optional().catch(undefined) })
    .optional()
    .catch(undefined),
});

const externalIdOfSession = () => parseSessionToken(authState.sessionToken.peek()).externalId;

/** Rejects when the request fails. */
export async function postHomeDefault(userChoice: HomeDefault): Promise<void> {
  const url = buildUserPreferencesUrl('home-default');
  if (!url) return;
  const playerId = authState.playerId.peek();
  // Spreading a null or empty id adds nothing, so the header is left out when there is no player
  // id.
  const headers = { ...JSON_BODY, ...(playerId && { PlayerId: playerId }) };
  await ApiGatewayClient.post(url, JSON.stringify({ userChoice }), headers);
}

/** Never rejects: the choice stands on the device either way. */
export async function patchBettingPreferences(acceptPriceChangeType: OddsChangeBehavior): Promise<void> {
  const externalId = externalIdOfSession();
  if (!externalId) return;
  const url = buildUserPreferencesUrl(`${pathSegment(externalId)}/betting-preferences`);
  if (!url) return;
  const headers = { ...JSON_BODY, PlayerId: externalId };
  // The failure is reported and ends here, so unlike with postHomeDefault the caller can't tell
  // that the save failed.
  await ApiGatewayClient.put(url, JSON.stringify({ acceptPriceChangeType }), headers).catch(trackOddsSettingSaveFailed);
}

/** The player's record, or nothing when it can't be had or arrives after they have left. */
async function readPreferences(id: string, headers?: Record<string, string>) {
  const url = id ? buildUserPreferencesUrl(pathSegment(id)) : null;
  if (!url) return undefined;
  // Must be taken before the request: a mark made after the wait would belong to whoever is
  // playing by then, and the check below would let the previous player's answer through.
  const player = playerScope.mark();
  const answer = await fetchChecked(() => ApiGatewayClient.get(url, headers), answerSchema);
  // A late "acceptAll" would make the next player accept every price.
  return answer.kind === 'ok' && playerScope.isCurrent(player) ? answer.data : undefined;
}

export async function syncHomeDefaultFromServer(userId: string): Promise<void> {
  // Has to come before the await, because it remembers the count from which a choice made during
  // the request is recognised.
  const isUnchanged = watchChoice('homeDefault');
  const homeDefault = (await readPreferences(userId))?.userPreferences?.homeDefault;
  if (homeDefault && isUnchanged()) setHomeDefault(homeDefault);
}

export async function syncOddsChangeBehaviorFromServer(userId: string): Promise<void> {
  // The external id of the session goes first and the given user id only fills in for it. Path and
  // header then carry the same id.
  const id = externalIdOfSession() ?? userId;
  const isUnchanged = watchChoice('oddsChangeBehavior');
  const behavior = (await readPreferences(id, { PlayerId: id }))?.bettingPreferences?.acceptPriceChangeType;
  if (behavior && isUnchanged()) setOddsChangeBehavior(behavior);
}
