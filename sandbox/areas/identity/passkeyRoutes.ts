/*
 * Registers passkeys for the signed-in player and verifies sign-ins made with them, following the
 * WebAuthn messages. A ceremony takes two requests: an options route files a random challenge in
 * `desk.ceremonies` under the player's globalId, and the matching complete route takes it out
 * again to learn whose ceremony it was. The credentials themselves live in
 * `player.identity.passkeys`, which registering and deleting replace with a new array. Completing
 * a sign-in only reports `verified`; it opens no session here.
 */
import { createHash, createPublicKey, randomBytes, verify } from 'node:crypto';
import type { Context, Hono } from 'hono';
import type { Operator } from '../../operator';
import { isoTime } from '../../world/clock';
import type { Player, PlayerPasskey } from '../../world/player';
import type { IdentityDesk } from './IdentityDesk';
import { GLOBAL } from './paths';

interface Credential {
  id: string;
  /**
   * Partial because one shape serves both ceremonies: registering reads publicKey, signing in
   * reads authenticatorData and signature, and both read clientDataJSON. The values are base64url
   * text.
   */
  response: Partial<Record<'clientDataJSON' | 'publicKey' | 'authenticatorData' | 'signature', string>>;
}

const MOST_PASSKEYS = 10;
/**
 * COSE identifiers for ES256 and RS256. Both hash with SHA-256, which isSigned has fixed, so an
 * algorithm with another hash needs a change there too.
 */
const ALGORITHMS = [-7, -257];

const bytes = (text = '') => Buffer.from(text, 'base64url');
const passkeysOf = (player: Player): PlayerPasskey[] => player.identity?.passkeys ?? [];

/** Passkeys belong to the address on which the app runs. */
function siteOf(c: Context): string {
  const address = c.req.header('origin') ?? c.req.url;
  return new URL(address).hostname;
}

/**
 * An authenticator signs its own data followed by the SHA-256 hash of clientDataJSON, so the same
 * bytes are joined here in that order. The client data is hashed as received, since parsing and
 * writing the JSON again could change its bytes. The stored key must be DER in SPKI form;
 * createPublicKey throws on other input.
 */
function isSigned({ response }: Credential, { publicKey }: PlayerPasskey): boolean {
  const key = createPublicKey({ key: bytes(publicKey), format: 'der', type: 'spki' });
  const clientData = createHash('sha256').update(bytes(response.clientDataJSON)).digest();
  const signed = Buffer.concat([bytes(response.authenticatorData), clientData]);
  return verify('sha256', signed, key, bytes(response.signature));
}

export function passkeyRoutes(app: Hono, operator: Operator, desk: IdentityDesk): void {
  const { world } = operator;
  const passkey = `${GLOBAL}/identity/passkey`;
  const ownPlayer = (c: Context) => world.sessionOf(c.req.header('authorization'))?.player;

  function begin(player: Player): string {
    const challenge = randomBytes(32).toString('base64url');
    // Keyed by challenge rather than by player, so `end` can find the owner from the client data
    // alone and one player can have several ceremonies open.
    desk.ceremonies.set(challenge, player.globalId);
    return challenge;
  }

  /** Whose ceremony this ends. A challenge counts once. */
  function end({ response }: Credential, type: string): string | undefined {
    const data = JSON.parse(bytes(response.clientDataJSON).toString() || '{}') as Record<string, string>;
    const owner = desk.ceremonies.get(data.challenge ?? '');
    // Removed before the type is compared, so a challenge sent back for the wrong kind of ceremony
    // is used up as well.
    desk.ceremonies.delete(data.challenge ?? '');
    return data.type === type ? owner : undefined;
  }

  const descriptors = (player: Player) =>
    passkeysOf(player).map(({ credentialId }) => ({ type: 'public-key', id: credentialId, transports: null }));

  app.post(`${passkey}/register/options`, (c) => {
    const player = ownPlayer(c);
    if (!player) return c.json({ message: 'no session' }, 401);
    return c.json({
      publicKey: {
        rp: { name: 'Sandbox operator', id: siteOf(c) },
        user: {
          id: Buffer.from(player.globalId).toString('base64url'),
          name: player.username,
          displayName: `${player.profile.firstName} ${player.profile.lastName}`,
        },
        challenge: begin(player),
        pubKeyCredParams: ALGORITHMS.map((alg) => ({ type: 'public-key', alg })),
        timeout: 60_000,
        excludeCredentials: descriptors(player),
        authenticatorSelection: {
          authenticatorAttachment: null,
          residentKey: 'preferred',
          userVerification: 'preferred',
        },
        attestation: null,
      },
      mfaId: null,
    });
  });

  app.post(`${passkey}/register/complete`, async (c) => {
    const player = ownPlayer(c);
    if (!player) return c.json({ message: 'no session' }, 401);
    const { credential, label } = await c.req.json<{ credential: Credential; label: string }>();
    const own = passkeysOf(player);
    // The limit and the label are checked before `end` is called, so a refusal for either leaves
    // the challenge open and the client can retry with another label.
    if (own.length >= MOST_PASSKEYS) {
      return c.json({ PasskeyLimitReached: { message: 'You have reached the maximum number of passkeys.' } }, 403);
    }
    if (own.some((entry) => entry.label === label)) {
      return c.json({ PasskeyDuplicateLabel: { message: 'You already have a passkey with this name.' } }, 409);
    }
    if (end(credential, 'webauthn.create') !== player.globalId) {
      return c.json({ PasskeyRefused: { message: 'This passkey could not be verified.' } }, 400);
    }
    const { publicKey = '' } = credential.response;
    const entry = { credentialId: credential.id, createdAt: isoTime(world.clock.now()), label, publicKey };
    // The spread keeps the other identity fields, such as demographics, which a bare assignment
    // would drop.
    player.identity = { ...player.identity, passkeys: [...own, entry] };
    return c.json({ credentialId: entry.credentialId, createdAt: entry.createdAt, label });
  });

  app.get(`${passkey}/credentials`, (c) => {
    const player = ownPlayer(c);
    if (!player) return c.json({ message: 'no session' }, 401);
    return c.json({ credentials: passkeysOf(player).map(({ publicKey: _key, ...entry }) => entry) });
  });

  app.delete(`${passkey}/credentials/:id`, (c) => {
    const player = ownPlayer(c);
    if (!player) return c.json({ message: 'no session' }, 401);
    const left = passkeysOf(player).filter(({ credentialId }) => credentialId !== c.req.param('id'));
    // Equal lengths mean that the filter removed nothing, so the id was not among the player's own
    // passkeys.
    if (left.length === passkeysOf(player).length) return c.json({ message: 'No such passkey.' }, 404);
    player.identity = { ...player.identity, passkeys: left };
    return c.body(null, 204);
  });

  app.post(`${passkey}/authenticate/options`, async (c) => {
    const { username = '' } = await c.req.json<{ username?: string }>();
    const player = world.playerByUsername(username);
    if (!player || passkeysOf(player).length === 0) return c.json({ message: 'No passkeys.' }, 404);
    const publicKey = {
      challenge: begin(player),
      timeout: 60_000,
      rpId: siteOf(c),
      allowCredentials: descriptors(player),
      userVerification: 'preferred',
    };
    return c.json({ publicKey, mfaId: null });
  });

  app.post(`${passkey}/authenticate/complete`, async (c) => {
    const { credential } = await c.req.json<{ credential: Credential }>();
    const player = world.playerByGlobalId(end(credential, 'webauthn.get'));
    // The challenge leads to the player, and the credential is looked for only among that player's
    // passkeys. If it isn't there, the signature is not checked and `verified` is false.
    const used = player && passkeysOf(player).find(({ credentialId }) => credentialId === credential.id);
    return c.json({ verified: Boolean(used && isSigned(credential, used)) });
  });
}
