/*
 * Asks the regional service whether a player is dormant, and holds the phase of the invitation
 * that may follow. The phase goes from idle to queued to showing; it can fall back to queued, and
 * a reset of the player scope returns it to idle.
 */
import { getRegionPamBaseUrl, requirePamJurisdictionCode } from '@varantis/core-buildtime-config';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { hasStateRule } from '@varantis/core-jurisdiction/states';
import { ApiGatewayClient } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

const LONGEST_WAIT_MS = 5000;

export const dormancyReactivationEnabled = (code: string | null | undefined): boolean => hasStateRule(code, 'dormancy');

const buildDormancyStatusUrl = (jurisdictionCode: string | null | undefined, playerId: string): string =>
  `${getRegionPamBaseUrl(requirePamJurisdictionCode(jurisdictionCode))}/dormancy/v1/universe/${getCurrentApiUniverse() ?? ''}/players/${playerId}`;

const isDormant = (body: unknown): boolean => (body as { status?: unknown } | null)?.status === 'dormant';

/** Without an answer in time the player takes the ordinary way with their documents. */
export async function fetchDormancyStatus(jurisdictionCode: string, playerId: string): Promise<boolean> {
  // The address is built inside the `try` too, so whatever is thrown there, in the request or in
  // the parsing ends as false.
  try {
    const url = buildDormancyStatusUrl(jurisdictionCode, playerId);
    const answer = await ApiGatewayClient.get(url, undefined, { timeoutMs: LONGEST_WAIT_MS });
    return isDormant(await answer.json());
  } catch {
    return false;
  }
}

/** The invitation to reactivate waits here until nothing else is on display. */
export const dormancyReactivation$ = observable<{ phase: 'idle' | 'queued' | 'showing' }>({ phase: 'idle' });

const { phase } = dormancyReactivation$;

export const dormancyReactivationActions = {
  // Works from idle alone, so a second call can't take a showing invitation back.
  queue: (): void => void (phase.peek() === 'idle' && phase.set('queued')),
  markShowing: (): void => phase.set('showing'),
  // A phase that was reset in the meantime stays idle, since only a showing one is queued again.
  requeue: (): void => void (phase.peek() === 'showing' && phase.set('queued')),
  reset: (): void => phase.set('idle'),
};

playerScope.register({ name: 'dormancy reactivation', reset: dormancyReactivationActions.reset });
