import { inventEvents, type SportEvent } from './event';
import { inventPlayers, type Player } from './player';

/** A login that has not ended. Areas that check a player's rights look it up here. */
export interface PlayerSession {
  /** The token's `sid` claim. */
  id: string;
  token: string;
  player: Player;
  startedAt: number;
}

export class World {
  players: Player[] = [];
  events: SportEvent[] = [];
  sessions = new Map<string, PlayerSession>();

  constructor() {
    this.reset();
  }

  /** Back to the first morning: tests begin with it. */
  reset(): void {
    this.players = inventPlayers();
    this.events = inventEvents(Date.now());
    this.sessions.clear();
  }

  playerByUsername(username: string): Player | undefined {
    const wanted = username.trim().toLowerCase();
    return this.players.find((player) => player.username === wanted);
  }

  playerById(id: string): Player | undefined {
    return this.players.find((player) => [player.playerId, player.externalId, player.globalId].includes(id));
  }

  /** The session behind a bearer token, or behind the header "Authorization" as it came. */
  sessionOf(token: string | undefined | null): PlayerSession | undefined {
    const bare = (token ?? '').replace(/^Bearer /i, '');
    return [...this.sessions.values()].find((session) => session.token === bare);
  }
}
