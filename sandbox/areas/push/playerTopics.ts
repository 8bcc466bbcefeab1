import type { World } from '../../world/world';

/** "PAM/v3/<universe>/<player>/<name>" */
const PLAYER_TOPIC = /^PAM\/v3\/([^/]+)\/([^/]+)\/([^/]+)$/;
/** "casino-notices/<key>/<player>" */
const CASINO_TOPIC = /^casino-notices\/[^/]*\/([^/]+)$/;

export const playerOfTopic = (topic: string): string | undefined => PLAYER_TOPIC.exec(topic)?.[2];

/** A player's session names an account as "<universe>/<player>", and needs the token of that very account. */
export function refusePlayer(world: World, principal?: string, credentials?: string): string | undefined {
  const account = world.sessionOf(credentials)?.account;
  return account && principal === `${account.universe}/${account.playerId}` ? undefined : 'credentials refused';
}

export function refuseForeignTopic(topic: string, principal?: string): string | undefined {
  const [, universe, player] = PLAYER_TOPIC.exec(topic) ?? [];
  const casinoPlayer = CASINO_TOPIC.exec(topic)?.[1];
  if (casinoPlayer) return principal?.endsWith(`/${casinoPlayer}`) ? undefined : 'another player';
  return player && principal !== `${universe}/${player}` ? 'another player' : undefined;
}

/** The wallet is told at once: after a reconnection the app does not ask for it over HTTP. */
export function playerValue(world: World, topic: string): unknown {
  const [, , id = '', name] = PLAYER_TOPIC.exec(topic) ?? [];
  const account = name === 'Wallet' ? world.accountByPlayerId(id) : undefined;
  if (!account) return undefined;
  const { cash, heldCash } = world.ledger.balanceCents(account);
  return { balance: cash + heldCash, playableBalance: cash, nonPlayableBalance: heldCash };
}
