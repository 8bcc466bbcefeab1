import type { World } from '../../world/world';

/** "PAM/v3/<universe>/<player>/<name>" */
const PLAYER_TOPIC = /^PAM\/v3\/[^/]+\/([^/]+)\/([^/]+)$/;

export const playerOfTopic = (topic: string): string | undefined => PLAYER_TOPIC.exec(topic)?.[1];

/** A player's session needs the token of that very player. */
export function refusePlayer(world: World, principal?: string, credentials?: string): string | undefined {
  const account = world.sessionOf(credentials)?.account;
  return account && account.playerId === principal?.split('/')[1] ? undefined : 'credentials refused';
}

export function refuseForeignTopic(topic: string, principal?: string): string | undefined {
  const player = playerOfTopic(topic);
  return player && player !== principal?.split('/')[1] ? 'another player' : undefined;
}

/** The wallet is told at once: after a reconnection the app does not ask for it over HTTP. */
export function playerValue(world: World, topic: string): unknown {
  const [, id = '', name] = PLAYER_TOPIC.exec(topic) ?? [];
  const account = name === 'Wallet' ? world.accountByPlayerId(id) : undefined;
  if (!account) return undefined;
  const { cash, heldCash } = world.ledger.balanceCents(account);
  return { balance: cash + heldCash, playableBalance: cash, nonPlayableBalance: heldCash };
}
