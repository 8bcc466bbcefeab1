import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import type { Clock } from '../../world/clock';
import type { Player } from '../../world/player';
import type { World } from '../../world/world';

/** How the next logins of a player end, in place of what the player's record says. */
export const LoginOutcome = z.enum([
  'code-in-200',
  'code-in-403',
  'half-session',
  'empty',
  'TooManyFailedLoginAttempts',
  'AccountLockedPostMerge',
  'PasswordExpired',
  'IncorrectUsernameOrPassword',
  'AccountSuspended',
  'AccountDormant',
  'SelfExcluded',
  'PlayerLoginForbidden',
]);
export type LoginOutcome = z.infer<typeof LoginOutcome>;

interface Challenge {
  id: string;
  /** A user name, a phone number or an e-mail address. */
  owner: string;
  passed: boolean;
  /** How many proofs a profile change has with this one. */
  leg: number;
  /** What was asked for, and happens with the right code. */
  apply?: () => void;
}

/** What tests may choose about codes. */
export const CodeRules = z.strictObject({
  /** So many codes a player gets before the next one is refused. */
  most: z.number(),
  /** The wait that the refusal names, after which codes are sent again; with 0 it names none and lasts. */
  blockedForSeconds: z.number(),
  /** With 2, the ownership of a new e-mail address or phone number must be proved as well. */
  profileProofs: z.literal([1, 2]),
  /** Whether an account can be made without a checked phone number. */
  signupNeedsCode: z.boolean(),
  /** Where the first code of a login goes. */
  loginChannel: z.enum(['sms', 'email']),
});
type CodeRules = z.infer<typeof CodeRules>;

const CODE_RULES: CodeRules = {
  most: 5,
  blockedForSeconds: 300,
  profileProofs: 1,
  signupNeedsCode: false,
  loginChannel: 'sms',
};

/** What the identity service remembers between two calls. */
export class IdentityDesk {
  readonly outcomes = new Map<string, LoginOutcome>();
  rules = CODE_RULES;
  /** Challenges of passkeys, and whose they are. */
  readonly ceremonies = new Map<string, string>();
  private readonly proofs = new Map<string, number>();
  /** Whom a login or a hand-off has proved, by the token that says so. */
  private readonly proved = new Map<string, Player>();
  readonly withCodes = new Set<string>();
  readonly failures = new Map<string, number>();
  private readonly challenges = new Map<string, Challenge>();
  private readonly sent = new Map<string, { count: number; blockedUntil?: number }>();

  constructor(private readonly clock: Clock) {}

  reset(): void {
    for (const memory of [
      this.outcomes,
      this.failures,
      this.challenges,
      this.sent,
      this.proofs,
      this.ceremonies,
      this.proved,
    ])
      memory.clear();
    this.withCodes.clear();
    this.rules = CODE_RULES;
  }

  issue(player: Player): string {
    const token = `id-${randomUUID()}`;
    this.proved.set(token, player);
    return token;
  }
  ownerOf = (token: string | undefined): Player | undefined => this.proved.get(token ?? '');
  /** It opens one session. */
  withdraw = (token: string): boolean => this.proved.delete(token);

  /** Nothing when the owner has asked for too many codes. */
  challenge(owner: string, leg = 1): Challenge | undefined {
    const now = this.clock.now();
    if ((this.blockedUntil(owner) ?? Infinity) <= now) this.sent.delete(owner);
    const sent = this.sent.get(owner) ?? { count: 0 };
    this.sent.set(owner, sent);
    if (sent.count >= this.rules.most) {
      if (this.rules.blockedForSeconds) sent.blockedUntil ??= now + this.rules.blockedForSeconds * 1000;
      return undefined;
    }
    sent.count += 1;
    const challenge = { id: randomUUID(), owner, passed: false, leg };
    this.challenges.set(challenge.id, challenge);
    return challenge;
  }

  blockedUntil = (owner: string): number | undefined => this.sent.get(owner)?.blockedUntil;

  find = (id: string | undefined): Challenge | undefined => this.challenges.get(id ?? '');

  /** A passed challenge authorises one action, once. */
  spend(id: string | undefined): boolean {
    const challenge = this.find(id);
    if (!challenge?.passed) return false;
    this.challenges.delete(challenge.id);
    this.sent.delete(challenge.owner);
    return true;
  }

  /** The proof that a profile change brings along, for a challenge that was passed. */
  prove({ leg }: Challenge): string {
    const proof = randomUUID();
    this.proofs.set(proof, leg);
    return proof;
  }

  /** How many proofs have been given with this one; 0 for none. */
  legOf = (proof: string | undefined): number => this.proofs.get(proof ?? '') ?? 0;

  /** The change is applied: its proof opens nothing more. */
  settle(proof: string | undefined, owner: string): void {
    this.proofs.delete(proof ?? '');
    this.sent.delete(owner);
  }
}

const desks = new WeakMap<World, IdentityDesk>();

/** The world's one desk: a payment may ask for a code too. */
export function deskOf(world: World): IdentityDesk {
  const desk = desks.get(world) ?? new IdentityDesk(world.clock);
  desks.set(world, desk);
  return desk;
}
