interface SessionTokenClaims {
  universe: string | null;
  externalId: string | null;
  sub: string | null;
  gid: string | null;
  iss: string | null;
  expiration: string | number | null;
  jti: string | null;
  sid: string | null;
}

const CLAIMS = {
  universe: 'uni',
  externalId: 'eid',
  sub: 'sub',
  gid: 'gid',
  iss: 'iss',
  expiration: 'expiration',
  jti: 'jti',
  sid: 'sid',
} as const satisfies Record<keyof SessionTokenClaims, string>;

const FIELDS = Object.keys(CLAIMS) as (keyof SessionTokenClaims)[];

function readPayload(token: string | null | undefined): Record<string, unknown> {
  const parts = token?.split('.') ?? [];
  if (parts.length !== 3) return {};
  try {
    const base64 = parts[1]!.replace(/-/g, '+').replace(/_/g, '/');
    const payload: unknown = JSON.parse(atob(base64.padEnd(Math.ceil(base64.length / 4) * 4, '=')));
    return payload !== null && typeof payload === 'object' ? (payload as Record<string, unknown>) : {};
  } catch {
    return {};
  }
}

/**
 * Reads the claims and checks nothing: neither signature nor expiry. The token is the platform's
 * word to the app, and only the platform decides whether it still holds.
 */
export function parseSessionToken(token: string | null | undefined): SessionTokenClaims {
  const payload = readPayload(token);
  const claims = FIELDS.map((field) => [field, payload[CLAIMS[field]] ?? null]);
  return Object.fromEntries(claims) as unknown as SessionTokenClaims;
}

/** The platform session that a token belongs to; nothing when the token can't be read. */
export function parseSessionIdFromToken(token: string | null | undefined): string | undefined {
  return parseSessionToken(token).sid ?? undefined;
}
