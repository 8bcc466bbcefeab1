/*
 * Watches the racebook's location state and exchanges each passed check for a partner token. A
 * change of state, player or jurisdiction runs `logIn`, which skips a place already sent and posts
 * the rest to the region's gateway. Two guards protect the answer: the player scope drops replies
 * meant for an earlier player, and a running number tells the newest request from older ones. The
 * token is handed out only while the conditions for it still hold.
 */
import { useAuthState } from '@varantis/core-auth';
import { getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useRacebookGeo } from './racebookGeo';

/**
 * Keeps the HTTP status with the message, since an empty body can come with a successful status
 * such as 200.
 */
class RacebookSessionError extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

/** Gives the partner token with which the racebook's site knows the player. */
async function racebookLogin(request: { baseUrl: string; latitude: number; longitude: number }): Promise<string> {
  const { baseUrl, latitude, longitude } = request;
  const body = JSON.stringify({ location: { latitude, longitude } });
  // The gateway client itself raises every status that is not OK.
  const response = await ApiGatewayClient.post(`${baseUrl}/v2/racebook-sessions/`, body);
  const token = await response.text();
  if (!token) throw new RacebookSessionError(response.status, 'racebook-sessions empty response');
  return token;
}

interface Login {
  playerId?: string | null;
  token?: string;
  error?: unknown;
  isPending?: boolean;
}

/** Turns each passed racebook check into a partner token, which only the player who asked ever gets. */
export function useRacebookSessionLogin() {
  const { state, checkLocation } = useRacebookGeo();
  const { isAuthenticated, playerId } = useAuthState();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const [login, setLogin] = useState<Login>({});
  // The place last sent, kept in a ref because changing it must not cause a render.
  const lastKey = useRef<string>(undefined);
  const loginCount = useRef(0);
  const place = state.status === 'in-bounds' && state.metadata?.success ? state.metadata.data.coordinates : undefined;

  function logIn() {
    // Forgets the place once the check no longer stands, so a new pass at the same spot fetches a
    // new token.
    if (state.status !== 'in-bounds') lastKey.current = undefined;
    if (!isAuthenticated || !jurisdictionCode || state.status !== 'in-bounds') return;
    if (!place) {
      const error = new Error('Racebook: in-bounds packet missing coordinates');
      const context = createEventContext({ reason: 'missing_coordinates', jurisdiction: jurisdictionCode });
      monitoring.captureError(error, { domain: DOMAIN.BETTING, metric: 'racebook.session_login_error', context });
      setLogin((before) => ({ ...before, error }));
      return;
    }
    // For example `ms:32.3:-90.2`. A state update with the same place stops at the next line, and
    // so does one during a pending request.
    const key = `${jurisdictionCode}:${place.lat}:${place.lon}`;
    if (key === lastKey.current) return;
    lastKey.current = key;

    // Taken before the request, so that `update` can tell afterwards whether the player has
    // changed.
    const mark = playerScope.mark();
    const number = (loginCount.current += 1);
    const update = (change: Login) => {
      if (playerScope.isCurrent(mark)) setLogin((before) => ({ ...before, ...change }));
    };
    // If request 2 starts while 1 is open, the end of 1 leaves `isPending` true, because spreading
    // `false` adds no field.
    const isLatest = () => number === loginCount.current;
    update({ isPending: true, error: undefined });
    racebookLogin({ baseUrl: getRegionPamBaseUrl(jurisdictionCode), latitude: place.lat, longitude: place.lon }).then(
      (token) => update({ playerId, token, ...(isLatest() && { isPending: false }) }),
      (error: unknown) => {
        // A failure of an overtaken request says nothing about the newer one, so it must neither
        // show an error nor clear the newer key.
        if (!isLatest()) return;
        // Without this, a retry at the same coordinates would be taken for a repeat and send
        // nothing.
        lastKey.current = undefined;
        update({ error, isPending: false });
      },
    );
  }

  useEffect(() => {
    // Runs for a change of player: clears the key too, or the next player at the same place would
    // get no request.
    const reset = () => {
      lastKey.current = undefined;
      setLogin({});
    };
    return playerScope.register({ name: 'racebook session', reset });
  }, []);
  // Lets the effect call the `logIn` of the latest render without running again on each render.
  const followPlace = useEffectEvent(logIn);
  useEffect(() => followPlace(), [state, isAuthenticated, playerId, jurisdictionCode]);

  // Checked at render time, so the token disappears with the location pass or the login, before
  // any effect has run.
  const mayUseToken = isAuthenticated && state.status === 'in-bounds' && login.playerId === playerId;
  return {
    partnerToken: mayUseToken ? (login.token ?? null) : null,
    error: login.error,
    isPending: login.isPending ?? false,
    /** After a failure, without waiting for the next check. None while the location itself is the obstacle. */
    retry: state.status === 'in-bounds' ? () => (place ? logIn() : checkLocation('RACEBOOK_RETRY')) : undefined,
  };
}
