import { TimeSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';
import { LOGIN_ERROR_BODY_KEYS } from '../choices';
import { bodyAsText } from '../errors/loginErrors';
import { extractMfaIdFromUnknown } from '../identity/mfaWire';
import type { CsaInfo } from '../state/types';
import { PlayerIdSchema, SessionTokenSchema } from './identityValues';

// Ids come as numbers from some universes.
const text = z.union([z.string(), z.number()]).transform(String).nullish().catch(undefined);
const sessionToken = SessionTokenSchema.nullish().catch(undefined);
const playerId = PlayerIdSchema.nullish().catch(undefined);
const list = z.array(z.unknown()).nullish().catch([]);

/** Every part may be missing or of another kind: what can't be read counts as absent. */
const LoginResponseSchema = z
  .object({
    player: z
      .object({
        session: z
          .object({ id: text, accountId: playerId, externalAccessToken: sessionToken, startsAt: TimeSchema })
          .nullish()
          .catch(undefined),
        access_token: sessionToken,
        // One that can't be read is kept, or the player would be told that this is their first login.
        last_login_date_time: text,
        closed: z.unknown().optional(),
      })
      .nullish()
      .catch(undefined),
    identity: z
      .object({
        idToken: text,
        deviceFootprint: text,
        csaInfo: z.object({ registrations: list, ineligibleUniverses: list }).nullish().catch(undefined),
      })
      .nullish()
      .catch(undefined),
  })
  .catch({});

export interface OpenedSession {
  id: string;
  accountId: string;
  token: string;
  startsAt?: string;
  lastLoginDatetime: string | null;
  isClosed: boolean;
}

export interface LoginAnswer {
  /** Only a whole one: without token, player or session id there is nothing to be logged in with. */
  session: OpenedSession | null;
  csaInfo: CsaInfo | null;
  idToken?: string;
  deviceFootprint?: string;
  needsCode: boolean;
}

export function readLoginResponse(body: unknown): LoginAnswer {
  const { player, identity } = LoginResponseSchema.parse(body);
  const { id, accountId, externalAccessToken, startsAt } = player?.session ?? {};
  const token = externalAccessToken || player?.access_token;
  const session =
    id && accountId && token
      ? {
          id,
          accountId,
          token,
          startsAt: startsAt || undefined,
          lastLoginDatetime: player?.last_login_date_time || null,
          isClosed: player?.closed === true,
        }
      : null;
  const csa = identity?.csaInfo;
  return {
    session,
    csaInfo: csa
      ? { registrations: csa.registrations ?? [], ineligibleUniverses: csa.ineligibleUniverses ?? [] }
      : null,
    idToken: identity?.idToken || undefined,
    deviceFootprint: identity?.deviceFootprint || undefined,
    needsCode: extractMfaIdFromUnknown(body) !== null || bodyAsText(body).includes(LOGIN_ERROR_BODY_KEYS.REQUIRES_MFA),
  };
}
