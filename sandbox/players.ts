import { homeIn } from './world/homes';
import { createPlayer, inventPlayers, type Player } from './world/player';

/** The players that the README begins with. */
export const FIRST_TO_TRY = ['vera@sandbox.test', 'hazel@sandbox.test', 'gloria@sandbox.test'];

export function describePlayers(players: readonly Player[], names?: readonly string[]): string {
  const rows = players
    .filter(({ username }) => !names || names.includes(username))
    .map(({ username, about }) => `  ${username.padEnd(24)} ${about}`);
  return `Log in with the password Sandbox1! and the code 123456 as\n${rows.join('\n')}`;
}

/** Everybody one can log in as, told without a running sandbox. */
export function describeAllPlayers(edition: string): string {
  const players: Player[] = [];
  inventPlayers((seed) => {
    const player = createPlayer(seed, players.length + 1, homeIn(edition));
    players.push(player);
    return player;
  }, Date.now());
  return describePlayers(players);
}
