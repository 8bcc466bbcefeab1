import type { Player } from '../../world/player';
import type { World } from '../../world/world';

/** "PAM/v3/<universe>/<player>/<name>" */
const PLAYER_TOPIC = /^PAM\/v3\/[^/]+\/([^/]+)\/([^/]+)$/;

export const idsOf = ({ playerId, externalId, globalId }: Player) => [playerId, externalId, globalId];

export const playerOfTopic = (topic: string): string | undefined => PLAYER_TOPIC.exec(topic)?.[1];

/** A player's session needs the token of that very player. */
export function refusePlayer(world: World, principal?: string, credentials?: string): string | undefined {
  const session = world.sessionOf(credentials);
  const wanted = principal?.split('/')[1];
  return session && wanted && idsOf(session.player).includes(wanted) ? undefined : 'credentials refused';
}

export function refuseForeignTopic(topic: string, principal?: string): string | undefined {
  const player = playerOfTopic(topic);
  return player && player !== principal?.split('/')[1] ? 'another player' : undefined;
}

/** The wallet is told at once: after a reconnection the app does not ask for it over HTTP. */
export function playerValue(world: World, topic: string): unknown {
  const [, id = '', name] = PLAYER_TOPIC.exec(topic) ?? [];
  const player = name === 'Wallet' ? world.playerById(id) : undefined;
  if (!player) return undefined;
  const { playableBalance, nonPlayableBalance } = player.wallet;
  return { balance: playableBalance + nonPlayableBalance, playableBalance, nonPlayableBalance };
}
