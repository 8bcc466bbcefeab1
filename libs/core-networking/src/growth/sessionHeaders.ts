export interface SessionIdentity {
  /** The bare token, without "Bearer". */
  sessionToken: string | null | undefined;
  /** The token's own claim `eid`; not the player id of the auth state. */
  externalId: string | null | undefined;
}

let readSession: () => SessionIdentity = () => ({ sessionToken: '', externalId: '' });

/** The auth library lies above this one, so start-up says where the session is read. */
export function registerSessionReader(reader: () => SessionIdentity): void {
  readSession = reader;
}

/** Empty without a session, but present: the growth services want both. */
export function getSessionHeaders(): { SessionId: string; PlayerId: string } {
  const { sessionToken, externalId } = readSession();
  return { SessionId: sessionToken ?? '', PlayerId: sessionToken ? (externalId ?? '') : '' };
}
